using Redoubt.Engine;

namespace Redoubt;

/// <summary>Plays one clip through a controller of its object, from the start unless told otherwise.</summary>
public abstract class ManagedAudioClipPlayer<T> : EnhancedBehaviour where T : AudioSourceController
{
    public AudioClip? audioClip;
    public bool loop;
    public float initialDelay;
    public bool playOnStart = true;

    /// <summary>Deactivates the object when the clip has been played once.</summary>
    public bool disableOnComplete;

    private T AudioSourceController => field ??= getRequiredComponent<T>();

    public void play()
    {
        if (audioClip is null) return;
        AudioSourceController.play(audioClip, loop, initialDelay, 0);
        if (!disableOnComplete) return;
        if (loop) logError("Cannot disable on complete because audio is looping - will never finished");
        else startRoutine(disableWhenComplete(initialDelay + audioClip.Length));
    }

    public void fadeOut(float fadePeriod) => AudioSourceController.fadeAllOutAudioSources(fadePeriod);

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (playOnStart) play();
    }

    private IEnumerator<Wait?> disableWhenComplete(float seconds)
    {
        yield return Yielders.getWaitScaled(seconds);
        SceneObject.Active = false;
    }
}

public sealed class SfxAudioClipPlayer : ManagedAudioClipPlayer<SfxAudioSourceController>;

public sealed class UiAudioClipPlayer : ManagedAudioClipPlayer<UiAudioSourceController>;
