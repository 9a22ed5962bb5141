using System.Numerics;

namespace Redoubt;

/// <summary>
/// The main attack of a tower: it keeps the turret on the target, fires when the weapon's timer is due, and goes on to another
/// target when that is lost. Weapons without a timer fire as their own state wants.
/// </summary>
/// <remarks>Turning is a diversion, so the state enters again after each turn.</remarks>
public abstract class TowerPrimaryAttackingState : AttackingTargetState
{
    private readonly Action<AttackableTarget> onApproachingEnemyAction;
    private readonly Action<AttackableTarget?> onSearchForNewTargetCompleteAction;
    private readonly Action onInflictingDamageCompleteAction;
    private readonly Action lookForNewTargetAction;

    protected TowerPrimaryAttackingState()
    {
        onApproachingEnemyAction = onEnemyEnterMaxAttackRangeAndCommandCentreIsInRange;
        onSearchForNewTargetCompleteAction = onSearchForNewTargetComplete;
        onInflictingDamageCompleteAction = onInflictingDamageComplete;
        lookForNewTargetAction = lookForNewTarget;
    }

    protected TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    /// <summary>From a shot until its animation has ended.</summary>
    protected bool IsInflictingDamage { get; private set; }

    protected virtual bool CanTurn => !IsInflictingDamage;

    /// <summary>Not by weapons that aim at where their target will be.</summary>
    protected virtual bool IsNoticedByTarget => true;

    private ObstructionWatch ObstructionWatch => field ??= new(TowerUnit);

    private FireCycle FireCycle => field ??= new(TowerUnit, onWeaponReadyToFire);

    private float SecondsToFireAhead => Weapon.getSecondsToFireAheadOfTarget(TargetToAttack!.Position);

    private Vector3 AimPoint =>
        TargetToAttack!.getPredictedAttackablePosition(SecondsToFireAhead);

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (TargetToAttack is not null) return true;
        logError("Target to attack must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        if (TargetToAttack is not { } target || !TowerUnit.isTargetInRanged(target))
        {
            abortState();
            return;
        }

        base.onStateEnter();
        if (!IsCurrent) return;
        TowerUnit.OnTargetingModeChangeCallback.add(lookForNewTargetAction);
        if (PlayerUnitManager.IfPresent?.isPriorityTarget(target) == true)
            TowerUnit.CurrentPriorityTarget = target;
        UnitAnimationManager?.Attacking = true;
        if (!TowerUnit.isRotationAngleCorrectToLookAtPosition(AimPoint))
        {
            turnToFaceTarget();
            return;
        }

        Weapon.onAttackSequenceStart(target, target.AttackPosition);
        startWatching(target);
        if (TowerUnit is { CurrentSecondaryWeapon: { } secondWeapon, UnitSecondaryStateManager: { } secondStates })
        {
            // One may still wait from before the last turn.
            secondStates.clearQueuedStates();
            secondWeapon.getAttackingState(secondStates).withParentState(this).executeImmediately();
        }

        if (IsCurrent && Weapon is TimeDrivenWeapon timed) FireCycle.begin(timed);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (!IsTargetToAttackStillAlive)
        {
            lookForNewTarget();
            return false;
        }

        if (!IsStateExitPending && CanTurn
            && !TowerUnit.isAnimationAngleInSyncWithActual(TowerUnit.getAngleOfLookPositionAroundYAxis(AimPoint)))
            followTarget();
        return IsCurrent && !isTargetObstructed();
    }

    /// <summary>The target has moved out of the direction that the tower shows.</summary>
    protected virtual void followTarget() => turnToFaceTarget();

    /// <summary>For weapons that go on firing meanwhile.</summary>
    protected void turnWhileFiring()
    {
        var angle = TowerUnit.CurrentAngleAroundYAxis;
        var step = TowerUnit.MaxTurnSpeed * TimeManager.DeltaTime;
        var delta = MathUtils.angleDelta(angle, TowerUnit.getAngleOfLookPositionAroundYAxis(TargetToAttack!.Position));
        TowerUnit.CurrentAngleAroundYAxis = angle + Math.Clamp(delta, -step, step);
    }

    /// <summary>One shot of a weapon with a timer.</summary>
    protected virtual void fire(AttackableTarget target) { }

    /// <summary>From now on the animation of a shot runs.</summary>
    protected void startInflictingDamage()
    {
        IsInflictingDamage = true;
        UnitAnimationManager?.InflictingDamage = true;
    }

    protected override void onPrimaryTargetCanNoLongerBeAttacked(AttackableTarget primaryTarget)
    {
        if (IsStateActive) lookForNewTarget();
    }

    protected override void lookForNewTarget()
    {
        if (CanAttackOtherTargets && IsStateActive)
            TowerUnit.getBestInRangeTargetAsync(Weapon, onSearchForNewTargetCompleteAction);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        stopWatching();
        if (IsInflictingDamage) onInflictingDamageComplete();

        // Not when it will go on after a turn.
        if (!UnitStateManager.isInQueue(this)) TowerUnit.CurrentPriorityTarget = null;
        if (status != CompletionStatus.Interrupted) UnitAnimationManager?.Attacking = false;
        Weapon.onAttackSequenceEnd();
        base.onStateExit(status);
        TowerUnit.OnTargetingModeChangeCallback.remove(lookForNewTargetAction);
        FireCycle.end();
    }

    private void turnToFaceTarget() => TowerUnit.getTurningToAttackTargetState()
        .withTurnSpeed(TowerUnit.MaxTurnSpeed)
        .withTargetToLookAt(TargetToAttack!)
        .usingPredictedTargetPositionInSeconds(SecondsToFireAhead)
        .divertVia();

    private void onWeaponReadyToFire()
    {
        if (!IsTargetToAttackStillAlive)
        {
            FireCycle.stayLoaded();
            FireCycle.goOn();
            lookForNewTarget();
            return;
        }

        startInflictingDamage();
        fire(TargetToAttack!);
    }

    /// <summary>The animation of a shot has ended.</summary>
    private void onInflictingDamageComplete()
    {
        IsInflictingDamage = false;
        UnitAnimationManager?.InflictingDamage = false;
        FireCycle.goOn();
    }

    private void startWatching(AttackableTarget target)
    {
        TargetWatch.begin(target, IsNoticedByTarget);
        ObstructionWatch.begin();
        if (TowerUnit.IsInRangeOfUnitToProtect) TowerUnit.OnEnterMaxAttackRangeAndVisibleCallback.add(onApproachingEnemyAction);
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.InflictingDamage).add(onInflictingDamageCompleteAction);
    }

    private void stopWatching()
    {
        TargetWatch.end();
        ObstructionWatch.end();
        TowerUnit.OnEnterMaxAttackRangeAndVisibleCallback.remove(onApproachingEnemyAction);
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.InflictingDamage).remove(onInflictingDamageCompleteAction);
    }

    /// <summary>Once it was found free, the line of fire is tested every frame for as long as obstacles are in range.</summary>
    private bool isTargetObstructed()
    {
        if (!ObstructionWatch.IsCheckDue || Weapon.canTargetBeHit(TargetToAttack!)) return false;
        lookForNewTarget();
        if (!IsCurrent) return true;
        ObstructionWatch.postpone();
        return false;
    }

    private void onSearchForNewTargetComplete(AttackableTarget? target)
    {
        if (!IsStateActive || !IsCurrent) return;
        if (target is not null)
        {
            attack(target);
            return;
        }

        UnitAnimationManager?.Attacking = false;
        UnitStateManager.clearQueuedStates();
        ((TowerUnitPrimaryStateManager)UnitStateManager).getIdleStateWithTimeout().executeImmediately();
    }

    /// <summary>Beside the command centre, who is nearer to it comes first.</summary>
    private void onEnemyEnterMaxAttackRangeAndCommandCentreIsInRange(AttackableTarget approaching)
    {
        if (!IsStateActive || TowerUnit.IsSpecialAttackInProgress || TowerUnit.CurrentPriorityTarget is not null
            || TowerUnit.TargetingMode != TargetingMode.Default) return;
        if (approaching.getTotalRemainingDistanceAlongCurrentPath() > TargetToAttack!.getTotalRemainingDistanceAlongCurrentPath())
            return;
        UnitStateManager.clearQueuedStates();
        attack(approaching);
    }

    private void attack(AttackableTarget target) =>
        Weapon.getAttackingState(UnitStateManager).withTargetToAttack(target).executeImmediately();
}
