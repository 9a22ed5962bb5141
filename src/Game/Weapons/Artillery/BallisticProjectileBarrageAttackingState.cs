/*
 * Spreads a barrage over the impact locations, one for each shot, or two if the launcher has
 * several barrels.
 */
using System.Numerics;

namespace Redoubt;

public sealed class BallisticProjectileBarrageAttackingState : BarrageAttackingState
{
    protected override int ImpactLocationsPerShot => Weapon.MultiShot is null ? 1 : 2;

    protected override float ProjectileBlastRadius => Weapon.ProjectileBlastRadius;

    private new BallisticProjectileLauncher Weapon => (BallisticProjectileLauncher)base.Weapon;

    protected override void fire(int shot)
    {
        // With two per shot, shot 1 takes indexes 2 and 3; if only three locations exist, both go
        // to index 2.
        var first = getLocation(shot * ImpactLocationsPerShot);
        var second = getLocation(shot * ImpactLocationsPerShot + ImpactLocationsPerShot - 1);
        if ((first ?? second) is { } location) Weapon.fire(location, second ?? location);
    }

    private Vector3? getLocation(int index) => index < ImpactLocations.Count ? ImpactLocations[index] : null;
}
