using System.Numerics;

namespace Redoubt;

/// <summary>A shot of a <see cref="TowerGun"/> from the trigger to its end. Several may be under way at once.</summary>
internal sealed class GunShot
{
    public AttackableTargetDesc Target { get; set; }

    public bool HasLeftBarrel { get; set; }

    /// <summary>Level time at which the shot leaves the barrel, then that at which it arrives.</summary>
    public float NextTime { get; set; }

    public float FlightTime { get; set; }

    public Vector3 Start { get; set; }

    public Vector3 End { get; set; }

    /// <summary>What is seen to fly.</summary>
    public CompRefEnhancedBehaviour? Visual { get; set; }

    /// <summary>Those on its way.</summary>
    public List<AttackableTargetDesc> SideTargets { get; } = [];

    public void clear()
    {
        Target = default;
        Visual = null;
        HasLeftBarrel = false;
        SideTargets.Clear();
    }
}
