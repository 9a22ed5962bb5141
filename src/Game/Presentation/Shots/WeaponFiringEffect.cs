using System.Numerics;

namespace Redoubt;

/// <summary>What a shot looks like between the gun and its target. Taken from the pool for each shot; returns by itself.</summary>
public abstract class WeaponFiringEffect : CompRefEnhancedBehaviour
{
    public abstract void apply(Vector3 startPosition, Vector3 targetPosition, Weapon firingWeapon);
}
