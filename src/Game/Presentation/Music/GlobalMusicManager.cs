using Redoubt.Engine;

namespace Redoubt;

/// <summary>Plays the music of all scenes, and lets one piece fade into the next.</summary>
public sealed class GlobalMusicManager : SingletonManager
{
    private AudioSource current = null!;
    private AudioSource previous = null!;
    private Tween fadeIn;
    private Tween fadeOut;

    public static GlobalMusicManager Instance => GlobalManagerRegistry.getManager<GlobalMusicManager>() ?? create();

    /// <summary>Does nothing when the clip plays already.</summary>
    public void play(AudioClip clip, float crossFadeTime)
    {
        if (current.Clip == clip && current.IsPlaying) return;
        (current, previous) = (previous, current);
        fadeIn.kill();
        fadeOut.kill();
        var isAlone = !previous.IsPlaying;
        var leaving = previous;
        fadeOut = fadeVolume(leaving, 0, crossFadeTime).onComplete(() =>
        {
            leaving.stop();
            // Minutes of music take much memory.
            leaving.Clip?.unload();
        });
        current.Clip = clip;
        current.Loop = true;
        current.Volume = isAlone ? 1 : 0;
        current.play();
        fadeIn = fadeVolume(current, 1, crossFadeTime);
    }

    protected override void onCreated()
    {
        base.onCreated();
        current = SceneObject.add<AudioSource>();
        previous = SceneObject.add<AudioSource>();
        current.Group = previous.Group = AudioManager.AudioMixerSettings.MusicAudioMixerGroup;
    }

    private static GlobalMusicManager create()
    {
        var player = new SceneObject("Global Music Manager (Persistent)");
        Scenes.makePermanent(player);
        return player.add<GlobalMusicManager>();
    }

    private static Tween fadeVolume(AudioSource source, float volume, float time) =>
        Tweens.to(source, static source => source.Volume, static (source, value) => source.Volume = value, volume, time).inRealTime();
}
