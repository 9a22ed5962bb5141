namespace Redoubt;

/// <summary>One shot for an armed target, which it never survives. Anything else is shot at again and again.</summary>
public sealed class BrainBossAttackingState : EnemyBossAttackingState
{
    private const float AttackPeriod = 4;

    private new BrainBossWeapon Weapon => (BrainBossWeapon)base.Weapon;

    protected override void startAttack()
    {
        TargetToAttack!.Attackers.onAttackStart(EnemyUnit, doShowHealthBar: true);
        shoot();
    }

    protected override void endAttack()
    {
        if (!HasTargetGenerationChanged) TargetToAttack!.Attackers.onAttackEnd(hideHealthBarDelay: 1);
    }

    protected override void onPeriodEnd()
    {
        if (IsTargetToAttackStillAlive && !TargetToAttack!.CanBeSuppressed && CanAttackOtherTargets) shoot();
        else endStateSuccessfully();
    }

    /// <summary>Behind its own shot the boss rests before it looks at the next one.</summary>
    protected override void lookForNewTarget()
    {
        if (!HasAttackStarted || Weapon.tryAbortShooting()) base.lookForNewTarget();
    }

    protected override void onObstacleRaised(AttackableTarget obstacle)
    {
        if (tryTurnToObstacle(obstacle)) Weapon.tryAbortShooting();
    }

    protected override void pauseAttack(float lengthOfPause)
    {
        if (IsPaused) return;
        base.pauseAttack(lengthOfPause);
        Weapon.tryAbortShooting();
    }

    private void shoot()
    {
        PeriodEndTime = TimeManager.TimeSinceLevelLoaded + AttackPeriod;
        Weapon.onAttackSequenceStart(TargetToAttack, TargetToAttack!.AttackPosition);
        UnitAnimationManager?.InflictingDamage = true;
    }
}
