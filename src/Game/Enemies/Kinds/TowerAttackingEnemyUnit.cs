/*
 * Keeps a cooldown for each tower in a dictionary. When an attack on a player tower completes and
 * the tower can still be attacked, an entry with the end of its rest is written, and
 * isAllowedToAttack refuses that target until then. tryAttackTower diverts the unit from its
 * current state into an attack on the best target in range.
 */
namespace Redoubt;

/// <summary>An enemy that attacks towers in passing, and then leaves each of them alone for a while.</summary>
public class TowerAttackingEnemyUnit : EnemyUnit
{
    /// <summary>Seconds.</summary>
    public float minTimeBeforeATowerCanBeAttackedAgain = 60;

    private readonly Dictionary<AttackableTarget, (AttackableTargetDesc Tower, float Time)> targetToEarliestAttackTime = new(3);

    public MultiTargetAttackAttributes MultipleTargetAttackAttributes { get; set; }

    public override bool isAllowedToAttack(AttackableTarget target)
    {
        if (!canIAttackLayer(target.SecondaryLayerAsInt)) return false;
        // Without an entry, only a tower in the middle of a special attack is refused.
        if (!targetToEarliestAttackTime.TryGetValue(target, out var earliest))
            return target.Unit is not TowerUnit { IsSpecialAttackInProgress: true };
        // Another tower may have taken its place.
        if (!earliest.Tower.HasGenerationChanged && earliest.Time >= TimeManager.TimeSinceLevelLoaded) return false;
        targetToEarliestAttackTime.Remove(target);
        return true;
    }

    /// <summary>While it waits for something else, to which it comes back.</summary>
    public bool tryAttackTower()
    {
        if (!IsWeaponsFree || CurrentPrimaryWeapon is not { } weapon
            || getBestTarget(weapon, TargetsInRange) is not { IsBlockingObstacle: false } tower) return false;
        weapon.getAttackingState(UnitPrimaryStateManager!).withTargetToAttack(tower).divertVia();
        return true;
    }

    public override void onCompletedAttackingTarget(AttackableTarget? target)
    {
        if (target is { CanBeAttacked: true } && target.isInSecondaryLayer(SecondaryLayer.PlayerTowerUnit))
            doNotAttackTargetUntilMinimumElapsedTime(target);
    }

    /// <summary>
    /// With the default of 60, an attack that completes at 100 seconds bars the target up to and
    /// including 160. A second call starts the rest anew.
    /// </summary>
    public void doNotAttackTargetUntilMinimumElapsedTime(AttackableTarget target) =>
        targetToEarliestAttackTime[target] =
            (new(target), TimeManager.TimeSinceLevelLoaded + minTimeBeforeATowerCanBeAttackedAgain);

    public override void onRelease()
    {
        base.onRelease();
        targetToEarliestAttackTime.Clear();
    }
}
