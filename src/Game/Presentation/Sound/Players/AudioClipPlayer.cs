using Redoubt.Engine;

namespace Redoubt;

/// <summary>Plays one clip on a source of its own, so no pause of the battle reaches it.</summary>
public sealed class AudioClipPlayer : EnhancedBehaviour
{
    public AudioClip? audioClip;

    /// <summary>One is made when none is given.</summary>
    public AudioSource? audioSource;

    public bool loop;
    public float volume = 0.2f;
    public float initialDelay;
    public bool playOnStart = true;

    private bool isInitialised;
    private Tween volumeFade;

    public void play()
    {
        volumeFade.kill();
        var source = audioSource ??= SceneObject.add<AudioSource>();
        if (!isInitialised) (source.Clip, source.Loop) = (audioClip, loop);
        isInitialised = true;
        source.Volume = volume;
        source.Enabled = true;
        source.play(initialDelay);
    }

    public void stop()
    {
        volumeFade.kill();
        audioSource?.stop();
        audioSource?.Enabled = false;
    }

    /// <summary>By the game's time, so it halts in a pause.</summary>
    public void fadeOut(float fadePeriod)
    {
        if (audioSource is null) return;
        volumeFade.kill();
        volumeFade = Tweens.to(audioSource, static source => source.Volume, static (source, value) => source.Volume = value, 0, fadePeriod)
            .withEase(Ease.Linear).onComplete(stop);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (playOnStart) play();
    }
}
