/*
 * Turns an order for a special attack at a position into a barrage. Once the base class accepts
 * the order, a volley still running in the secondary state manager is aborted, and a barrage state
 * from the primary one is filled in and executed. An order without a position is only logged and
 * refused.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>Fires volleys of rockets beside its gun. Its special attack rains them on a place.</summary>
public sealed class MachineGunWithRocketsTowerUnit : TowerUnit
{
    private const int BarrageRockets = 18;
    private const float TimeBetweenBarrageRockets = 0.15f;
    private const float BarrageSide = 2;

    public override float? BarrageRadius => BarrageSide;

    public override bool attackSpecial(Vector3 attackPosition)
    {
        // A refused order leaves the current volley untouched, so this has to come before the
        // abort.
        if (!base.attackSpecial(attackPosition)) return false;
        (UnitSecondaryStateManager?.CurrentState as TowerMissileAttackingState)?.abortCurrentVolleyAndExit();
        var barrage = UnitPrimaryStateManager!.getStateInstance<TowerMissileBarrageAttackingState>();
        barrage.withNumberOfShotsToFireInBarrage(BarrageRockets).withTimeBetweenShots(TimeBetweenBarrageRockets).withBarrageRadius(BarrageSide)
            .withRangeBoostFraction(SpecialAttackWeaponRangeBoostMultiplier).withLocation(attackPosition).withWeapon(SpecialAttackWeapon!);
        SpecialAttack.execute(barrage);
        return true;
    }

    public override bool attackSpecial()
    {
        logError("Position required in order to perform special attack");
        return false;
    }
}
