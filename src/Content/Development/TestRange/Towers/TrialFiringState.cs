/*
 * Carries one attack on one target from entry to exit. Entering registers two callbacks, for a
 * target that can no longer be attacked and for one leaving the range, and exiting takes both
 * back. In between, each update turns the unit a limited step and fires once it is aimed and the
 * pause is over. A target out of reach leads to a fresh attack on the best other one, or to the
 * end of the state.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Keeps the gun on its target and fires whenever it points there.</summary>
internal sealed class TrialFiringState : AttackingTargetState<TrialGun>
{
    private const float AimTolerance = 9;

    private readonly Action<AttackableTarget> onTargetLostAction;
    private readonly Action<AttackableTarget> onExitAttackRangeAction;
    private AttackableTarget? attacked;
    private float nextShotTime;
    private float shotEndTime;

    public TrialFiringState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager)
    {
        onTargetLostAction = onPrimaryTargetCanNoLongerBeAttacked;
        onExitAttackRangeAction = onExitAttackRange;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // The base entry may already have led to another state; attacked then stays null, so the
        // exit allows for that.
        if (UnitStateManager.CurrentState != this) return;
        attacked = TargetToAttack!;
        attacked.registerOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        OffensiveUnit!.registerOnExitMaxAttackRangeCallbacks(onExitAttackRangeAction);
        attacked.onAttackStart(Unit!, doShowHealthBar: true);
        UnitAnimationManager?.Attacking = true;
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        var now = TimeManager.TimeSinceLevelLoaded;
        if (now >= shotEndTime) UnitAnimationManager?.InflictingDamage = false;
        var turn = Unit!.getAngleDeltaToTarget(Weapon.getAimingPoint(attacked!));
        var step = OffensiveUnit!.MaxTurnSpeed * TimeManager.DeltaTime;
        // A MaxTurnSpeed of 90 and a DeltaTime of 0.02 allow 1.8: a turn of 30 is cut to that.
        Unit.CurrentAngleAroundYAxis += Math.Clamp(turn, -step, step);
        // The angle is the one from before this step, so the last bit of turning counts only at
        // the next update.
        if (MathF.Abs(turn) > AimTolerance || now < nextShotTime) return true;
        if (!OffensiveUnit.isTargetInRangeAndCanBeAttacked(attacked!))
        {
            lookForNewTarget();
            return false;
        }

        shotEndTime = now + Weapon.FiringTime;
        UnitAnimationManager?.InflictingDamage = true;
        Weapon.fire(attacked!);
        // Read after firing, since fire raises the shot count that decides between a short pause
        // and a burst's rest.
        nextShotTime = now + Weapon.SecondsToNextShot;
        return true;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        UnitAnimationManager?.InflictingDamage = false;
        UnitAnimationManager?.Attacking = false;
        attacked?.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        OffensiveUnit!.deRegisterOnExitMaxAttackRangeCallbacks(onExitAttackRangeAction);
        if (!HasTargetGenerationChanged) attacked?.onAttackEnd(2);
        attacked = null;
    }

    protected override void lookForNewTarget()
    {
        if (OffensiveUnit!.getBestInRangeTarget(Weapon) is { } next && next != TargetToAttack)
            Weapon.getAttackingState(UnitStateManager).withTargetToAttack(next).executeImmediately();
        else
            endStateSuccessfuly();
    }
}
