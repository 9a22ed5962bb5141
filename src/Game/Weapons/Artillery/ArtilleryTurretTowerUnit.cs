using System.Numerics;

namespace Redoubt;

/// <summary>Its special attack is a barrage of a second launcher, whose shells are of another kind.</summary>
public sealed class ArtilleryTurretTowerUnit : TowerUnit
{
    private const int BarrageShots = 3;
    private const float TimeBetweenBarrageShots = 0.5f;

    private readonly Action<CompletionStatus> onSpecialAttackStateCompleteAction;

    public ArtilleryTurretTowerUnit() => onSpecialAttackStateCompleteAction = onSpecialAttackStateComplete;

    public override float? BarrageRadius => 3;

    public override bool attackSpecial(Vector3 attackPosition)
    {
        if (!base.attackSpecial(attackPosition)) return false;
        var weapon = SpecialAttackWeapon!;
        weapon.SceneObject.Active = true;
        var barrage = UnitPrimaryStateManager!.getStateInstance<BallisticProjectileBarrageAttackingState>();
        barrage.withNumberOfShotsToFireInBarrage(BarrageShots).withTimeBetweenShots(TimeBetweenBarrageShots)
            .withBarrageRadius(BarrageRadius!.Value)
            .withRangeBoostFraction(SpecialAttackWeaponRangeBoostMultiplier)
            .withLocation(attackPosition).withWeapon(weapon).withStateExitCallback(onSpecialAttackStateCompleteAction);
        executeSpecialAttackState(barrage);
        return true;
    }

    private void onSpecialAttackStateComplete(CompletionStatus status)
    {
        // A turn only interrupts it.
        if (status != CompletionStatus.Interrupted && SpecialAttackWeapon != CurrentPrimaryWeapon)
            SpecialAttackWeapon!.SceneObject.Active = false;
    }
}
