/*
 * Runs the thinker's attack on the base state's clock: warn comes on entry, startAttack once the
 * delay is over, endAttack on any exit after that. startAttack fills one list, primary target at
 * index 0, and ties lightning to each entry; targets that can be suppressed are silenced and
 * watched through callbacks. Entries leave the list through letGo alone, which undoes what
 * startAttack did to them. Losing a secondary target shortens the list, while losing the primary
 * sends the boss looking for a new one.
 */
namespace Redoubt;

/// <summary>Silences an armed target and others around it for a time; anything else suffers until it is gone.</summary>
public sealed class ThinkerAttackingState : EnemyBossAttackingState
{
    private const float SecondsOfSilence = 10;

    /// <summary>
    /// Both delegates are kept in fields so that letGo removes the very ones startAttack added.
    /// </summary>
    private readonly Action<AttackableTarget> onTargetShieldStartAction;
    private readonly Action<AttackableTarget, bool> onTargetWeaponsFreeChangeAction;

    // The primary target first.
    private readonly List<AttackableTargetDesc> targetsBeingAttacked = [];

    public ThinkerAttackingState()
    {
        onTargetShieldStartAction = release;
        onTargetWeaponsFreeChangeAction = (target, _) => release(target);
    }

    private new ThinkerLightningWeapon Weapon => (ThinkerLightningWeapon)base.Weapon;

    private ThinkerEnemyUnit ThinkerEnemyUnit => field ??= UnitSceneObject.getComponent<ThinkerEnemyUnit>()!;

    protected override float WarningTime => ThinkerLightningWeapon.WarningTime;

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        // Runs backwards because letGo removes by index, and stops before 0 because the primary
        // isn't dropped here.
        for (var i = targetsBeingAttacked.Count - 1; i > 0; i--)
            if (!isAlive(targetsBeingAttacked[i])) letGo(i);
        var target = TargetToAttack!;
        // Damage is per second, scaled by the frame: 30 at a DeltaTime of 0.02 takes 0.6.
        if (!target.CanBeSuppressed)
            target.applyDamage(Weapon.getDamageToApply(target) * TimeManager.DeltaTime, Weapon, applyCreditsIfKilled: true, doShowHealthBar: false);
        // Asked again after the damage, as its effects may already have led to another state.
        return IsCurrent;
    }

    protected override void warn()
    {
        UnitAnimationManager?.InflictingDamage = true;
        Weapon.warn(TargetToAttack!);
    }

    protected override void startAttack()
    {
        var primary = TargetToAttack!;
        targetsBeingAttacked.Add(new(primary));
        // Without a silence to run out, time never ends the attack; a pause added to infinity
        // changes nothing either.
        PeriodEndTime = float.PositiveInfinity;
        if (primary.CanBeSuppressed)
        {
            PeriodEndTime = TimeManager.TimeSinceLevelLoaded + SecondsOfSilence;
            addSecondaryTargets(primary);
        }

        Weapon.onAttackSequenceStart(primary, primary.AttackPosition);
        foreach (var desc in targetsBeingAttacked)
        {
            var target = desc.AttackableTarget;
            Weapon.startLightningEffect(target);
            target.Attackers.onAttackStart(EnemyUnit, doShowHealthBar: true);
            if (!target.CanBeSuppressed) continue;

            // Listening comes last: the silence itself changes whether the weapons are free.
            target.suppressAnyOffensiveCapabilities();
            target.OnShieldStartCallback.add(onTargetShieldStartAction);
            target.OnWeaponsFreeChangedCallback.add(onTargetWeaponsFreeChangeAction);
        }
    }

    protected override void endAttack()
    {
        while (targetsBeingAttacked.Count > 0)
        {
            var target = targetsBeingAttacked[^1];
            letGo(targetsBeingAttacked.Count - 1);
            if (!target.HasGenerationChanged) EnemyUnit.onCompletedAttackingTarget(target.AttackableTarget);
        }
    }

    protected override void pauseAttack(float lengthOfPause)
    {
        // A pause during the warning is ignored, so the countdown to the attack runs on.
        if (IsPaused || !HasAttackStarted) return;
        base.pauseAttack(lengthOfPause);
        Weapon.pause();
    }

    protected override void resumeAttackAfterPause()
    {
        base.resumeAttackAfterPause();
        if (!IsStateActive || !HasAttackStarted) return;
        // Silence isn't taken up again after a pause: the state ends, and endAttack frees the
        // targets.
        if (TargetToAttack is { CanBeSuppressed: true }) endStateSuccessfully();
        else Weapon.resume();
    }

    protected override void onObstacleRaised(AttackableTarget obstacle)
    {
        // A wall before the primary ends this whole attack; otherwise only the secondary targets
        // behind it are let go.
        if (tryTurnToObstacle(obstacle)) return;
        for (var i = targetsBeingAttacked.Count - 1; i > 0; i--)
            if (calculateOverrideAttackPosition(obstacle, targetsBeingAttacked[i].AttackableTarget.Position - EnemyUnit.Position) is not null) letGo(i);
    }

    private static bool isAlive(AttackableTargetDesc target) => !target.HasGenerationChanged && target.AttackableTarget.CanBeAttacked;

    private void addSecondaryTargets(AttackableTarget primary)
    {
        var (limit, maxAngle) = ThinkerEnemyUnit.MultipleTargetAttackAttributes;
        var direction = primary.Position - EnemyUnit.Position;
        // The primary is already counted, so a limit of 2 allows three entries. Candidates are
        // taken in list order, not by nearness.
        for (var i = 0; i < EnemyUnit.TargetsInRange.Count && targetsBeingAttacked.Count <= limit; i++)
        {
            var target = EnemyUnit.TargetsInRange[i];
            if (target != primary && target.CanBeSuppressed && canAttack(target)
                && MathUtils.angleBetween(direction, target.Position - EnemyUnit.Position) <= maxAngle)
                targetsBeingAttacked.Add(new(target));
        }
    }

    /// <summary>Something has protected the target, or given it back its weapons.</summary>
    private void release(AttackableTarget target)
    {
        if (!IsStateActive) return;
        var index = targetsBeingAttacked.FindIndex(attacked => attacked.AttackableTarget == target);
        // Index -1, a target no longer held, is passed over.
        if (index == 0) lookForNewTarget();
        else if (index > 0) letGo(index);
    }

    private void letGo(int index)
    {
        var desc = targetsBeingAttacked[index];
        var target = desc.AttackableTarget;
        // Entry and listeners go before the silence is lifted, as that can change the weapons'
        // freedom and would call release again.
        targetsBeingAttacked.RemoveAt(index);
        target.OnShieldStartCallback.remove(onTargetShieldStartAction);
        target.OnWeaponsFreeChangedCallback.remove(onTargetWeaponsFreeChangeAction);
        Weapon.stopLightningEffect(target);
        // With another generation the object no longer stands for the target that was attacked, so
        // its attackers and weapons are left alone.
        if (desc.HasGenerationChanged) return;
        target.Attackers.onAttackEnd(hideHealthBarDelay: 1);
        if (target is { CanBeSuppressed: true, CanBeAttacked: true }) target.requestUnsuppressOffensiveCapabilities();
    }
}
