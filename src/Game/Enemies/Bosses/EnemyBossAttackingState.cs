using System.Numerics;

namespace Redoubt;

/// <summary>A boss turns to its target, warns it, strikes, and keeps to it for a time. Walls that rise between them draw the attack.</summary>
public abstract class EnemyBossAttackingState : EnemyRangedAttackingState
{
    private const float SecondsToNoticeWall = 1.5f;

    /// <summary>A boss that was distracted by a wall takes its time for the next attack.</summary>
    private const float DelayAfterWall = 1;

    private float? delayBeforeAttackStart;
    private float startAttackTime;
    private float pauseStartTime;

    protected bool HasAttackStarted { get; private set; }

    /// <summary>Level time at which the attack, or a part of it, is over.</summary>
    protected float PeriodEndTime { get; set; }

    /// <summary>Seconds from the first sign of the attack to the attack itself.</summary>
    protected virtual float WarningTime => 0;

    public EnemyBossAttackingState withDelayBeforeAttackStart(float delay)
    {
        delayBeforeAttackStart = delay;
        return this;
    }

    public override void onStateEnter()
    {
        HasAttackStarted = false;
        base.onStateEnter();
        if (!IsCurrent) return;
        UnitAnimationManager?.Attacking = true;
        if (!isFacingTarget(out _)) return;
        startWatching(isNoticed: false);
        startAttackTime = TimeManager.TimeSinceLevelLoaded + (delayBeforeAttackStart ?? 0) + WarningTime;
        warn();
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate() || IsPaused) return false;
        var now = TimeManager.TimeSinceLevelLoaded;
        if (HasAttackStarted)
        {
            if (now < PeriodEndTime) return true;
            onPeriodEnd();
            return false;
        }

        if (now < startAttackTime) return false;
        if (!canAttack(TargetToAttack!))
        {
            endStateSuccessfully();
            return false;
        }

        delayBeforeAttackStart = null;
        HasAttackStarted = true;
        startAttack();
        return false;
    }

    /// <summary>Who can't fire at the moment is no danger, and who is shielded can't be harmed.</summary>
    protected bool canAttack(AttackableTarget target) =>
        target is not ({ CanBeSuppressed: true, IsShielded: true } or { CanBeSuppressed: true, IsWeaponsFree: false })
        && EnemyUnit.canAttackTarget(Weapon, target);

    /// <summary>The first sign of the attack.</summary>
    protected virtual void warn() { }

    protected abstract void startAttack();

    /// <summary>The attack had started and is over, whatever has ended it.</summary>
    protected abstract void endAttack();

    protected virtual void onPeriodEnd() => endStateSuccessfully();

    /// <summary>An obstacle has come into range during the attack.</summary>
    protected virtual void onObstacleRaised(AttackableTarget obstacle) => tryTurnToObstacle(obstacle);

    /// <summary>False when it doesn't stand between the boss and its target.</summary>
    protected bool tryTurnToObstacle(AttackableTarget obstacle)
    {
        if (calculateOverrideAttackPosition(obstacle, TargetToAttack!.Position - EnemyUnit.Position) is not { } aim) return false;
        var attack = (EnemyBossAttackingState)Weapon.getAttackingState(UnitStateManager);
        attack.withDelayBeforeAttackStart(SecondsToNoticeWall).withOverriddenAttackPosition(aim).withTargetToAttack(obstacle).executeNext();
        delayBeforeAttackStart = DelayAfterWall;
        endStateSuccessfully();
        return true;
    }

    protected override void onEnterMaxAttackRange(AttackableTarget target)
    {
        if (IsStateActive && HasAttackStarted && CanAttackOtherTargets && target.IsBlockingObstacle) onObstacleRaised(target);
    }

    protected override void onAttackAnimationComplete()
    {
        if (!InCache) UnitAnimationManager?.InflictingDamage = false;
    }

    /// <summary>A boss steps aside for nobody.</summary>
    protected override void onObstructionRaisedUnderneathWhenAttacking(AttackableTarget obstruction, Vector3 way)
    {
        (EnemyUnit as TowerAttackingEnemyUnit)?.doNotAttackTargetUntilMinimumElapsedTime(obstruction);
        endStateSuccessfully();
    }

    protected override void pauseAttack(float lengthOfPause)
    {
        if (!IsPaused) pauseStartTime = TimeManager.TimeSinceLevelLoaded;
        base.pauseAttack(lengthOfPause);
    }

    protected override void resumeAttackAfterPause()
    {
        base.resumeAttackAfterPause();
        var pause = TimeManager.TimeSinceLevelLoaded - pauseStartTime;
        startAttackTime += pause;
        PeriodEndTime += pause;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        if (HasAttackStarted)
        {
            HasAttackStarted = false;
            endAttack();
        }

        if (status != CompletionStatus.Interrupted) UnitAnimationManager?.Attacking = false;
        base.onStateExit(status);
    }
}
