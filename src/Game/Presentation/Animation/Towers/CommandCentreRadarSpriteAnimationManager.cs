/*
 * Chains two plays on first activation: the end of openAnimation, whether complete or cut short,
 * is what starts rotateAnimation.
 */
namespace Redoubt;

/// <summary>The radar unfolds, then turns for ever.</summary>
public sealed class CommandCentreRadarSpriteAnimationManager : UnitSingleSpriteAnimationManager
{
    public SpriteAnimation? openAnimation;
    public SpriteAnimation? rotateAnimation;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        SpriteRenderer?.Enabled = true;
        play(openAnimation, _ => play(rotateAnimation));
    }
}
