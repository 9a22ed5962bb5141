using System.Numerics;

namespace Redoubt;

/// <summary>A point of a level's path, and what happens to units there.</summary>
public sealed class UnitPathPoint : CompRefEnhancedBehaviour
{
    /// <summary>Applied to every enemy that arrives here.</summary>
    public List<EnemyUnitAction> PointArrivalActionsToApply { get; } = [];

    /// <summary>Set when units that head for this point jump to it.</summary>
    public TeleportDesc? TeleportToHere { get; set; }

    /// <summary>The effects that show a unit's arrival by teleport; they return to the pool by themselves.</summary>
    public EffectBundle? getTeleportArrivalEffectInstance(Vector3 position)
    {
        var effects = SceneVfxManager.Instance;
        return ResourceManager.Instance.loadInstance(
            TeleportToHere is { FastTeleport: true } ? effects.TeleportArriveFastEffectBundle : effects.TeleportArriveEffectBundle,
            position);
    }
}
