/*
 * Holds a unit in front of its target and lets it bite until the target is lost or the base class
 * ends the state. Entering registers with the target, halts and turns the unit and begins the
 * first bite; managedUpdate then times one blow within each bite, and leaving takes back what
 * entering has set up.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

internal sealed class BitingState : AttackingTargetState<TrialBite>
{
    /// <summary>
    /// Made once, so registering and deregistering use the same delegate.
    /// </summary>
    private readonly Action<AttackableTarget> onTargetLostAction;
    private AttackableTarget? attacked;
    private float biteStart;
    private bool hasStruck;

    public BitingState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager) =>
        onTargetLostAction = onPrimaryTargetCanNoLongerBeAttacked;

    public override void onStateEnter()
    {
        base.onStateEnter();
        // The base may already have switched to another state; an attack begun now would not be
        // ended by this one.
        if (UnitStateManager.CurrentState != this) return;
        attacked = TargetToAttack!;
        attacked.registerOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        attacked.onAttackStart(Unit!, doShowHealthBar: true);
        Unit!.Velocity = default;
        Unit.CurrentAngleAroundYAxis = Unit.getAngleOfLookPositionAroundYAxis(attacked.Position);
        UnitAnimationManager?.Attacking = true;
        beginBite();
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        var elapsed = TimeManager.TimeSinceLevelLoaded - biteStart;
        if (!hasStruck && elapsed >= Weapon.BlowAt)
        {
            hasStruck = true;
            // The blow may end this state.
            Weapon.strike(attacked!);
            // Leaves at once, as attacked may be null after the blow.
            return true;
        }

        if (elapsed >= Weapon.SecondsPerBite) beginBite();
        return true;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        UnitAnimationManager?.InflictingDamage = false;
        UnitAnimationManager?.Attacking = false;
        // Null if entering was broken off before a target was taken.
        attacked?.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        if (!HasTargetGenerationChanged) attacked?.onAttackEnd(2);
        attacked = null;
    }

    protected override void lookForNewTarget() => endStateSuccessfuly();

    private void beginBite()
    {
        // Counts from now, not from when the bite was due, so a slow frame delays later bites
        // instead of crowding them.
        biteStart = TimeManager.TimeSinceLevelLoaded;
        hasStruck = false;
        UnitAnimationManager?.InflictingDamage = true;
    }
}
