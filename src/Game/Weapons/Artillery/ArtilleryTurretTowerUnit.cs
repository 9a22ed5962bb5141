using System.Numerics;

namespace Redoubt;

/// <summary>Its special attack is a barrage, from a second launcher with shells of another kind.</summary>
public sealed class ArtilleryTurretTowerUnit : TowerUnit
{
    private const int BarrageShots = 3;
    private const float TimeBetweenBarrageShots = 0.5f;
    private const float BarrageSide = 3;

    public override float? BarrageRadius => BarrageSide;

    public override bool attackSpecial(Vector3 attackPosition)
    {
        if (!base.attackSpecial(attackPosition)) return false;
        var weapon = SpecialAttackWeapon!;
        // It stays awake, for the sound of its last shot.
        weapon.SceneObject.Active = true;
        var barrage = UnitPrimaryStateManager!.getStateInstance<BallisticProjectileBarrageAttackingState>();
        barrage.withNumberOfShotsToFireInBarrage(BarrageShots).withTimeBetweenShots(TimeBetweenBarrageShots).withBarrageRadius(BarrageSide)
            .withRangeBoostFraction(SpecialAttackWeaponRangeBoostMultiplier).withLocation(attackPosition).withWeapon(weapon);
        executeSpecialAttackState(barrage);
        return true;
    }
}
