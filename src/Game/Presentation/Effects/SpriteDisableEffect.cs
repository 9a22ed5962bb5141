using Redoubt.Engine;

namespace Redoubt;

/// <summary>Stays: a unit shows itself again at its next use.</summary>
public sealed class SpriteDisableEffect : Effect
{
    public override void apply(SceneObject target)
    {
        target.getComponentInChildren<SpriteRenderer>(includeInactive: false)?.Enabled = false;
        onEffectComplete();
    }
}
