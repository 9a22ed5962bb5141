/*
 * Holds what the enemy attacks share: standing still on entry, freezing for a time, and reporting
 * the end of an attack to the unit. On entry the unit first walks off a wall if it has to,
 * otherwise it stops. PauseEndTime is the mark of a pause, and the tween endOfPause clears it when
 * the time is up. Derived states extend pauseAttack and resumeAttackAfterPause with their own
 * sounds or shots.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>An enemy stands and attacks.</summary>
public abstract class EnemyAttackingState : AttackingTargetState, IPauseableAttackingState
{
    private readonly Action resumeAttackAfterPauseAction;
    private Tween endOfPause;

    protected EnemyAttackingState() => resumeAttackAfterPauseAction = resumeAttackAfterPause;

    /// <summary>Level time; none while the attack goes on.</summary>
    public float? PauseEndTime { get; set; }

    public bool IsPaused => PauseEndTime is not null;

    protected EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    protected EnemySpriteAnimationManager? EnemySpriteAnimationManager => field ??= UnitSceneObject.getComponent<EnemySpriteAnimationManager>();

    public void pause(float pausePeriodSeconds)
    {
        // A pause that comes during another is dropped, so it neither adds to the first nor
        // restarts it.
        if (IsPaused) return;
        pauseAttack(pausePeriodSeconds);
        // Asked again because pauseAttack is virtual: the timer starts when PauseEndTime has
        // really been set.
        if (IsPaused) endOfPause = Tweens.after(pausePeriodSeconds, resumeAttackAfterPauseAction).boundTo(EnemyUnit);
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // If the base entry has already led on to another state, the unit's movement belongs to
        // that one and is left alone.
        if (!IsCurrent) return;
        if (EnemyUnit.findWayOutOfWall(TargetToAttack) is { } way)
        {
            UnitStateManager.getStateInstance<MovingToPositionState>()
                .withPosition(EnemyUnit.Position + way).withAverageSpeed(EnemyUnit.Speed).divertVia();
            return;
        }

        Unit!.Velocity = default;
        UnitAnimationManager?.Speed = 0;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        // The instance may serve another attack later, and a tween left running would end that
        // attack's pause too early.
        endOfPause.kill();
        PauseEndTime = null;
    }

    protected virtual void pauseAttack(float lengthOfPause)
    {
        if (IsPaused) return;
        PauseEndTime = TimeManager.TimeSinceLevelLoaded + lengthOfPause;
        EnemySpriteAnimationManager?.pauseCurrentAnimation();
    }

    protected virtual void resumeAttackAfterPause()
    {
        PauseEndTime = null;
        EnemySpriteAnimationManager?.resumeCurrentAnimation();
    }

    /// <summary>Who loses sight of the command centre doesn't look for anything else.</summary>
    protected override void onExitAttackRange(AttackableTarget targetExitingAttackRange)
    {
        if (!IsStateActive || targetExitingAttackRange != TargetToAttack) return;
        if (!targetExitingAttackRange.isInSecondaryLayer(SecondaryLayer.CommandCentre)) base.onExitAttackRange(targetExitingAttackRange);
        // Some places in the crowd lie a little out of range, and who has flown to one over the building would idle there for ever.
        else if (!EnemyUnit.PlaceInCrowd.IsTaken || !targetExitingAttackRange.CanBeAttacked)
            UnitStateManager.getIdleState().executeImmediately();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        // An interrupted attack isn't reported as completed, and its pause with the running timer
        // stays as it is.
        if (status == CompletionStatus.Interrupted) return;
        EnemyUnit.onCompletedAttackingTarget(TargetToAttack);
        if (!IsPaused) return;
        endOfPause.kill();
        EnemySpriteAnimationManager?.resumeCurrentAnimation();
        PauseEndTime = null;
    }
}
