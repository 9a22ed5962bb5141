using Redoubt.Engine;

namespace Redoubt;

/// <summary>The tower unfolds, then attacks who is in range.</summary>
public class TowerActivatingState : State, ITowerUnitPrimaryState
{
    private readonly TowerUnit towerUnit;
    private readonly Action<AnimationPlaybackState> onActivationAnimationPlaybackEndedAction;
    private readonly Action<AttackableTarget?> onSearchForNewTargetCompleteAction;
    private bool attackInRangeTargetsAutomatically = true;
    private bool isActivationAnimationPlaying;

    public TowerActivatingState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager)
    {
        towerUnit = unitSceneObject.getRequiredComponent<TowerUnit>();
        onActivationAnimationPlaybackEndedAction = onActivationAnimationPlaybackEnded;
        onSearchForNewTargetCompleteAction = onSearchForNewTargetComplete;
    }

    protected override bool CanExitState => base.CanExitState && !isActivationAnimationPlaying;

    /// <summary>Only unfold: something else follows.</summary>
    public TowerActivatingState doNotAutomaticallyAttackInRangeTargets()
    {
        attackInRangeTargetsAutomatically = false;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        isActivationAnimationPlaying = true;
        if (UnitAnimationManager is TowerSpriteAnimationManager animation)
            animation.playActivationAnimation(onActivationAnimationPlaybackEndedAction);
        else onActivationAnimationPlaybackEnded(default);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        attackInRangeTargetsAutomatically = true;
        isActivationAnimationPlaying = false;
    }

    protected virtual void onActivationAnimationPlaybackEnded(AnimationPlaybackState animationPlaybackStateOnEnd)
    {
        isActivationAnimationPlaying = false;
        if (InCache || UnitStateManager.CurrentState != this) return;
        if (IsStateExitPending || !attackInRangeTargetsAutomatically)
        {
            endStateSuccessfuly();
            return;
        }

        towerUnit.activateTower();
        towerUnit.getBestInRangeTargetAsync(towerUnit.CurrentPrimaryWeapon, onSearchForNewTargetCompleteAction);
    }

    private void onSearchForNewTargetComplete(AttackableTarget? target)
    {
        if (!IsStateActive || UnitStateManager.CurrentState != this) return;
        if (target is not null)
            towerUnit.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target).executeNext();
        endStateSuccessfuly();
    }
}
