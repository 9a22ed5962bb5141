using Redoubt.Engine;

namespace Redoubt;

/// <summary>Stays: a unit shows itself again at its next use.</summary>
public sealed class SpriteAlphaEffect : Effect
{
    public float targetAlpha;

    public override void apply(SceneObject target)
    {
        target.getComponentInChildren<SpriteRenderer>(includeInactive: false)?.Alpha = targetAlpha;
        onEffectComplete();
    }
}
