using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A sound: which clips, on which channel, by which rules. It belongs to the component that holds it and plays on the
/// channel's controller of its owner.
/// </summary>
public class Audio
{
    public AudioClipList? audioClipList;
    public AudioChannel audioPlayBackChannel;

    /// <summary>Requests within so many seconds of the last start are ignored.</summary>
    public float? suppressLocalPlaybackBeforeSeconds;

    public GlobalAudioPlaybackRules? globalAudioPlaybackRules;

    private AudioSourceController? audioSourceController;
    private SceneObject? lastOwner;
    private AudioClip? playingClip;
    private float? lastPlayStartTime;

    /// <summary>From an accepted start until <see cref="stop"/>, so it tells of looping sounds only.</summary>
    public bool IsPlaying => playingClip is not null;

    /// <summary>None when nothing was started: there is no clip, or it is held back.</summary>
    public AudioClipDesc? play(SceneObject owner, int startingClipIndex = 0, float fadeInTime = 0, float? delay = null) =>
        audioClipList is { Count: > 0 } ? play(owner, audioClipList.getAtIndex(startingClipIndex), false, fadeInTime, delay) : null;

    public AudioClipDesc? playRandom(SceneObject owner, float fadeInTime = 0, float? delay = null) =>
        audioClipList is { Count: > 0 } ? play(owner, audioClipList.getRandomAudioClip(), false, fadeInTime, delay) : null;

    public AudioClipDesc? playRandomLooped(SceneObject owner, float fadeInTime = 0) =>
        audioClipList is { Count: > 0 } ? play(owner, audioClipList.getRandomAudioClip(), true, fadeInTime, null) : null;

    public void stop()
    {
        if (!IsPlaying) return;
        audioSourceController?.stopClip(playingClip);
        playingClip = null;
    }

    private AudioClipDesc? play(SceneObject owner, AudioClip? clip, bool loop, float fadeInTime, float? delay)
    {
        if (clip is null) return null;
        if (lastOwner != owner || !audioSourceController.exists()) audioSourceController = findController(lastOwner = owner);
        if (audioSourceController is null || !canPlayAudio(clip)) return null;
        var seconds = delay ?? 0;
        playingClip = clip;
        var source = audioSourceController.play(clip, loop, seconds, fadeInTime);
        return new AudioClipDesc(clip, seconds + clip.Length, source);
    }

    private bool canPlayAudio(AudioClip clip)
    {
        var now = TimeManager.TimeSinceLevelLoaded;
        if (now - lastPlayStartTime < suppressLocalPlaybackBeforeSeconds) return false;
        if (globalAudioPlaybackRules is { } rules
            && AudioManager.IfPresent?.canPlayBasedOnGlobalRules(rules, clip) is false) return false;
        lastPlayStartTime = now;
        return true;
    }

    private AudioSourceController? findController(SceneObject owner) => audioPlayBackChannel switch
    {
        AudioChannel.Voice => owner.getRequiredComponent<VoiceAudioSourceController>(),
        AudioChannel.UI => owner.getRequiredComponent<UiAudioSourceController>(),
        AudioChannel.Turret => owner.getRequiredComponent<TurretAudioSourceController>(),
        AudioChannel.SoundFx => owner.getRequiredComponent<SfxAudioSourceController>(),
        AudioChannel.Music => owner.getRequiredComponent<MusicAudioSourceController>(),
        _ => owner.getRequiredComponent<EnemyAudioSourceController>(),
    };
}
