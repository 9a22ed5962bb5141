/*
 * Starts a clip through the object's controller of type T, on first activation or when play is
 * called.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Plays one clip through a controller of its object, from the start unless told otherwise.</summary>
public abstract class ManagedAudioClipPlayer<T> : EnhancedBehaviour where T : AudioSourceController
{
    public AudioClip? audioClip;
    public bool loop;
    public bool playOnStart = true;

    /// <summary>
    /// Looked up at first use and then kept, so play works before the first activation too.
    /// </summary>
    private T AudioSourceController => field ??= getRequiredComponent<T>();

    public void play()
    {
        if (audioClip is null) return;
        AudioSourceController.play(audioClip, loop, 0, 0);
    }

    /// <summary>
    /// Reaches every sound that is playing on the controller, also those that others started there.
    /// </summary>
    public void fadeOut(float fadePeriod) => AudioSourceController.fadeAllOutAudioSources(fadePeriod);

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (playOnStart) play();
    }
}

public sealed class SfxAudioClipPlayer : ManagedAudioClipPlayer<SfxAudioSourceController>;

public sealed class UiAudioClipPlayer : ManagedAudioClipPlayer<UiAudioSourceController>;
