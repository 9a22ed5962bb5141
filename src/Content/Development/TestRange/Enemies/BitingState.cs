/*
 * Runs a trial enemy's stay at its target, either as a series of bites or as a wait for a place
 * further forward. onStateEnter() chooses between them, and managedUpdate() drives the choice by
 * the level clock. A wait never turns into biting: it ends the state, and the enemy enters anew
 * after moving up.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Attacks its target, or waits behind others until there is a place at it.</summary>
internal sealed class BitingState : AttackingTargetState<TrialBite>
{
    private const float SecondsBetweenLooks = 0.3f;

    /// <summary>
    /// Kept in a field so that registering and deregistering pass the same delegate.
    /// </summary>
    private readonly Action<AttackableTarget> onTargetLostAction;
    private AttackableTarget? attacked;
    private float biteStart;
    private bool hasStruck;
    private float nextLook;

    public BitingState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager) =>
        onTargetLostAction = onPrimaryTargetCanNoLongerBeAttacked;

    public bool IsWaiting { get; private set; }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // The base call may already have led to another state, which must not get this one's
        // callback and attack.
        if (UnitStateManager.CurrentState != this) return;
        attacked = TargetToAttack!;
        attacked.registerOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        Unit!.Velocity = default;
        var enemy = (TrialEnemy)Unit;
        enemy.CurrentAngleAroundYAxis = enemy.getAngleToAttack(attacked);
        // Only a unit without a ranged weapon waits, when its row isn't the first.
        IsWaiting = enemy.IsOutOfReach;
        if (IsWaiting)
        {
            (UnitAnimationManager as EnemySpriteAnimationManager)?.showIdle();
            return;
        }

        attacked.onAttackStart(Unit, doShowHealthBar: true);
        UnitAnimationManager?.Attacking = true;
        beginBite();
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (IsWaiting) return !tryMoveUp();
        var elapsed = TimeManager.TimeSinceLevelLoaded - biteStart;
        // With 0.6 seconds per bite and the blow at 0.35, it falls in the first update from 0.35
        // on. After a long frame the blow still comes before the next bite, which then starts an
        // update later.
        if (!hasStruck && elapsed >= Weapon.BlowAt)
        {
            hasStruck = true;
            // The blow may end this state.
            Weapon.strike(attacked!);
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
        attacked?.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        // Pairs with onAttackStart, which a waiting unit hasn't called.
        if (!HasTargetGenerationChanged && !IsWaiting) attacked?.onAttackEnd(2);
        attacked = null;
    }

    protected override void lookForNewTarget() => endStateSuccessfuly();

    private bool tryMoveUp()
    {
        if (TimeManager.TimeSinceLevelLoaded < nextLook) return false;
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
        // On success the walk is already queued as the next state, so this one can end.
        if (!((TrialEnemy)Unit!).tryMoveUp(attacked!)) return false;
        endStateSuccessfuly();
        return true;
    }

    private void beginBite()
    {
        biteStart = TimeManager.TimeSinceLevelLoaded;
        hasStruck = false;
        UnitAnimationManager?.InflictingDamage = true;
    }
}
