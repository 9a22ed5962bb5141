/*
 * Plays a child's flip-book on each impact, once the base class has dealt with the decal.
 */
namespace Redoubt;

/// <summary>An impact drawn as a flip-book.</summary>
public sealed class SpriteAnimationImpactEffect : FixedDurationImpactEffect
{
    private SimpleSpriteAnimationManager? simpleSpriteAnimationManager;

    public override void onImpact()
    {
        base.onImpact();
        // Nothing waits for the last picture: Duration comes from animationDuration.
        simpleSpriteAnimationManager?.play(onAnimationCompleteCallback: null);
    }

    protected override void onCreated()
    {
        base.onCreated();
        simpleSpriteAnimationManager = SceneObject.getComponentInChildren<SimpleSpriteAnimationManager>(includeInactive: true);
    }
}
