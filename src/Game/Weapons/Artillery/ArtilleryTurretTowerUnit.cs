using System.Numerics;

namespace Redoubt;

/// <summary>
/// Its special attack comes from its second weapon: a barrage of shells of another kind, or a shock wave around the tower.
/// </summary>
public sealed class ArtilleryTurretTowerUnit : TowerUnit
{
    private const int BarrageShots = 3;
    private const float TimeBetweenBarrageShots = 0.5f;
    private const float BarrageSide = 3;

    public override float? BarrageRadius => SpecialAttackWeapon is BallisticProjectileLauncher ? BarrageSide : null;

    /// <summary>A barrage.</summary>
    public override bool attackSpecial(Vector3 attackPosition)
    {
        if (!base.attackSpecial(attackPosition)) return false;
        var weapon = SpecialAttackWeapon!;
        // It stays awake, for the sound of its last shot.
        weapon.SceneObject.Active = true;
        var barrage = UnitPrimaryStateManager!.getStateInstance<BallisticProjectileBarrageAttackingState>();
        barrage.withNumberOfShotsToFireInBarrage(BarrageShots).withTimeBetweenShots(TimeBetweenBarrageShots).withBarrageRadius(BarrageSide)
            .withRangeBoostFraction(SpecialAttackWeaponRangeBoostMultiplier).withLocation(attackPosition).withWeapon(weapon);
        SpecialAttack.execute(barrage);
        return true;
    }

    /// <summary>A shock wave.</summary>
    public override bool attackSpecial()
    {
        if (!base.attackSpecial()) return false;
        var weapon = SpecialAttackWeapon!;
        weapon.SceneObject.Active = true;
        var attack = UnitPrimaryStateManager!.getStateInstance<ShockWaveAttackingState>();
        attack.withWeapon(weapon);
        SpecialAttack.execute(attack);
        return true;
    }
}
