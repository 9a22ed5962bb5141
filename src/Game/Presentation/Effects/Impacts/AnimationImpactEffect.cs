/*
 * Rewinds the animator and shows the sprite on each impact; both are looked up once on creation,
 * among inactive children too, and either may be absent.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>An impact shown by an animator, which begins anew each time.</summary>
public sealed class AnimationImpactEffect : FixedDurationImpactEffect
{
    private Animator? animator;
    private SpriteRenderer? spriteRenderer;

    public override void onImpact()
    {
        base.onImpact();
        animator?.rebind();
        spriteRenderer?.Enabled = true;
    }

    protected override void onCreated()
    {
        base.onCreated();
        animator = SceneObject.getComponentInChildren<Animator>(includeInactive: true);
        spriteRenderer = SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: true);
    }
}
