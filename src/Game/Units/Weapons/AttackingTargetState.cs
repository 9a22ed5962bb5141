using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Attacks a target for as long as it lives its present life. Derived states begin the watch on it when they face it and end it
/// at their exit, and fire in the per-frame step when the base answers true.
/// </summary>
public abstract class AttackingTargetState : AttackingState, ITargetSubject
{
    private AttackableTargetDesc? targetToAttackDesc;

    public AttackableTarget? TargetToAttack
    {
        get => targetToAttackDesc?.AttackableTarget;
        protected set => targetToAttackDesc = value is null ? null : new(value);
    }

    /// <summary>Also true when there is no target.</summary>
    public bool HasTargetGenerationChanged =>
        targetToAttackDesc is not { } desc || !desc.AttackableTarget.exists() || desc.HasGenerationChanged;

    public bool IsTargetToAttackStillAlive => !HasTargetGenerationChanged && TargetToAttack!.CanBeAttacked;

    protected bool CanAttackOtherTargets { get; private set; } = true;

    /// <summary>A state of another manager with whose end this attack ends.</summary>
    protected State? ParentState { get; private set; }

    protected TargetWatch TargetWatch => field ??= new(OffensiveUnit!, onExitAttackRange, onPrimaryTargetCanNoLongerBeAttacked);

    public AttackingTargetState withTargetToAttack(AttackableTarget? target)
    {
        TargetToAttack = target;
        return this;
    }

    public AttackingTargetState withParentState(State parentState)
    {
        ParentState = parentState;
        return this;
    }

    public AttackingTargetState withDoNotAttackOtherTargets()
    {
        CanAttackOtherTargets = false;
        return this;
    }

    /// <summary>May end the state at once, so overrides go on only while it is still the current one.</summary>
    public override void onStateEnter()
    {
        if (TargetToAttack is { } target
            && (!target.Attackers.IsAcceptingMore || target is { IsShielded: true, IsBlockingObstacle: false }))
        {
            abortState();
            return;
        }

        base.onStateEnter();
        if (IsCurrent && !IsTargetToAttackStillAlive) abortState();
    }

    /// <summary>While the weapons are held the attack goes on without firing, but who stops the unit is fired at all the same.</summary>
    public override bool managedUpdate() =>
        base.managedUpdate() && (OffensiveUnit is { IsWeaponsFree: true } || TargetToAttack is { IsBlockingObstacle: true });

    public override void resetInternalState()
    {
        base.resetInternalState();
        CanAttackOtherTargets = true;
        ParentState = null;
        TargetToAttack = null;
    }

    protected virtual void onPrimaryTargetCanNoLongerBeAttacked(AttackableTarget primaryTarget)
    {
        if (IsStateActive) endStateSuccessfully();
    }

    protected virtual void onExitAttackRange(AttackableTarget targetExitingAttackRange)
    {
        if (IsStateActive && targetExitingAttackRange == TargetToAttack) lookForNewTarget();
    }

    /// <summary>The target has left the range: attack another one, turn to it, or end.</summary>
    protected abstract void lookForNewTarget();
}
