/*
 * Declares the clip controls as virtual methods with empty bodies: on this class itself they do
 * nothing, and a subclass overrides them to produce sound.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The sounds of one object on one channel.</summary>
public class AudioSourceController : CompRefEnhancedBehaviour
{
    public virtual void playClipOnce(AudioClip clip, float delay = 0) { }

    public virtual void playClipAndLoop(AudioClip clip, float delay = 0) { }

    public virtual void stopClip(AudioClip? clip) { }

    public virtual void pauseClip(AudioClip? clip) { }

    public virtual void unPauseClip(AudioClip? clip) { }
}
