using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Plays the music of all scenes: the pieces of one list after the other, for ever, until another list takes its place. Lists
/// fade into each other; within one, each piece is played to its end. It outlives the scenes, and no pause holds it.
/// </summary>
public sealed class GlobalMusicManager : SingletonManager
{
    private readonly List<AudioClip> startedClips = [];
    private MusicAudioSourceController player = null!;
    private AudioClipList? playlist;

    public static GlobalMusicManager Instance => GlobalMusicManager.IfPresent ?? create();

    public AudioClip? LastPlayedAudioClip { get; private set; }

    /// <summary>When one of the pieces plays already, it is played to its end, and the list goes on after it.</summary>
    public void play(AudioClipList music, bool startWithFirstClip, float crossFadeTime)
    {
        if (music.Count == 0) return;
        playlist = music;
        if (LastPlayedAudioClip is { } current && music.contains(current)) return;
        start(music.Clips[startWithFirstClip ? 0 : GameRandom.Looks.Next(music.Count)], crossFadeTime);
    }

    /// <summary>Silence, until somebody plays something else.</summary>
    public void fadeOut(float seconds)
    {
        player.fadeAllOutAudioSources(seconds);
        (playlist, LastPlayedAudioClip) = (null, null);
    }

    protected override void onCreated()
    {
        base.onCreated();
        player = SceneObject.add<MusicAudioSourceController>();
    }

    protected override void onFrame()
    {
        if (playlist is { Count: > 1 } && !player.isPlaying(LastPlayedAudioClip!))
            start(playlist.getNextClipInSequence(LastPlayedAudioClip!)!, 0);
        freeEndedClips();
    }

    private static GlobalMusicManager create()
    {
        var holder = new SceneObject("Global Music Manager (Persistent)");
        Scenes.makePermanent(holder);
        return holder.add<GlobalMusicManager>();
    }

    /// <summary>Without a cross-fade the last piece has come to its own end.</summary>
    private void start(AudioClip clip, float crossFadeTime)
    {
        var fadeInTime = player.IsAnyClipPlaying ? crossFadeTime : 0;
        if (crossFadeTime > 0) player.fadeAllOutAudioSources(crossFadeTime);
        // Only a piece without a successor begins anew.
        player.play(clip, playlist!.Count == 1, 0, fadeInTime);
        LastPlayedAudioClip = clip;
        if (!startedClips.Contains(clip)) startedClips.Add(clip);
    }

    /// <summary>Minutes of music take much memory.</summary>
    private void freeEndedClips()
    {
        for (var i = startedClips.Count - 1; i >= 0; i--)
        {
            if (player.isPlaying(startedClips[i])) continue;
            startedClips[i].unload();
            startedClips.RemoveAt(i);
        }
    }
}
