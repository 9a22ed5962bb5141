/*
 * Hands its one assigned flip-book to the inherited player, either by itself on first activation
 * or when a caller asks.
 */
namespace Redoubt;

/// <summary>Plays one flip-book, such as an explosion.</summary>
public sealed class SimpleSpriteAnimationManager : SingleSpriteAnimationManager
{
    public SpriteAnimation? spriteAnimation;
    public bool playOnStart = true;

    /// <summary>
    /// Without a flip-book nothing starts, and the callback is not called.
    /// </summary>
    public void play(Action<AnimationPlaybackState>? onAnimationCompleteCallback)
    {
        if (spriteAnimation is not null) play(spriteAnimation, onAnimationCompleteCallback);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (playOnStart) play(onAnimationCompleteCallback: null);
    }
}
