using Redoubt.Engine;

namespace Redoubt;

/// <summary>Plays one clip on a source of its own, so no pause of the battle reaches it.</summary>
public sealed class AudioClipPlayer : EnhancedBehaviour
{
    private const float Volume = 0.2f;

    public AudioClip? audioClip;

    /// <summary>One is made when none is given.</summary>
    public AudioSource? audioSource;

    public bool loop;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        var source = audioSource ?? SceneObject.add<AudioSource>();
        (source.Clip, source.Loop, source.Volume) = (audioClip, loop, Volume);
        source.play();
    }
}
