using Redoubt.Engine;

namespace Redoubt;

/// <summary>Particles around a unit that comes or goes, as large as it is.</summary>
public sealed class TeleportParticleEffect : ParticleEffect
{
    /// <summary>Of the unit for which the particles are made.</summary>
    private const float AuthoredWidth = 1.1f;

    public override void apply(SceneObject? target)
    {
        if (target?.getComponent<Unit>() is { } unit && unit.getSelectionReticleSize().X is > 0 and var width)
            LocalScale = new(width / AuthoredWidth);
        base.apply(target);
    }
}
