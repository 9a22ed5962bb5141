using System.Numerics;

namespace Redoubt;

/// <summary>
/// Follows its targets without a jerk. Its special attack is a pool of napalm that its second weapon pours at a place, or a
/// second weapon that takes over for a time.
/// </summary>
public sealed class FlameThrowerTowerUnit : TowerUnit
{
    private const float SmallestTurn = 0.1f;

    /// <summary>The jet follows every degree, though the picture doesn't.</summary>
    public override bool isAnimationAngleInSyncWithActual(float actualAngleAroundYAxisToFaceTarget) =>
        MathF.Abs(MathUtils.angleDelta(CurrentAngleAroundYAxis, actualAngleAroundYAxisToFaceTarget)) < SmallestTurn;

    /// <summary>A pool of napalm.</summary>
    public override bool attackSpecial(Vector3 attackPosition)
    {
        if (!base.attackSpecial(attackPosition)) return false;
        UnitPrimaryStateManager!.clearQueuedStates();
        SpecialAttack.swapWeapons(doBoostRange: true);
        var attack = UnitPrimaryStateManager.getStateInstance<NapalmFountainAttackingState>();
        attack.withLocation(attackPosition).withWeapon(CurrentPrimaryWeapon!);
        SpecialAttack.execute(attack);
        return true;
    }

    /// <summary>A quicker weapon, for a time.</summary>
    public override bool attackSpecial()
    {
        if (!base.attackSpecial()) return false;
        SpecialAttack.swapWeapons(doBoostRange: true);
        SpecialAttack.endAfterItsTime(onSpecialAbilityEnd: null);
        return true;
    }
}
