using System.Numerics;

namespace Redoubt;

/// <summary>A weapon that a tower gets, where it sits, and how the tower ranks targets for it.</summary>
public sealed class UnitWeaponDesc
{
    /// <summary>Without one the tower has no such weapon.</summary>
    public Template? WeaponTemplate { get; init; }

    /// <summary>In the tower's own space.</summary>
    public Vector3 WeaponOffset { get; set; }

    public TowerTargetPrioritisationHierarchy? SharedTargetPrioritisationHierarchy { get; init; }

    /// <summary>Used without a shared hierarchy.</summary>
    public TargetPrioritisationStrategy[] TargetPrioritisationStrategies { get; init; } = [];
}
