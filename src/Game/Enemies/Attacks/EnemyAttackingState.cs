using Redoubt.Engine;

namespace Redoubt;

/// <summary>An enemy stands and attacks.</summary>
/// <typeparam name="T">The kind of weapon.</typeparam>
public abstract class EnemyAttackingState<T> : AttackingTargetState<T>, IPauseableAttackingState where T : Weapon
{
    private Routine? pauseRoutine;

    protected EnemyAttackingState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager)
    {
        EnemyUnit = unitSceneObject.getComponent<EnemyUnit>()!;
        EnemySpriteAnimationManager = unitSceneObject.getComponent<EnemySpriteAnimationManager>();
    }

    /// <summary>Level time; none while the attack goes on.</summary>
    public float? PauseEndTime { get; set; }

    public bool IsPaused => PauseEndTime is not null;

    protected EnemyUnit EnemyUnit { get; }

    protected EnemySpriteAnimationManager? EnemySpriteAnimationManager { get; }

    public virtual void pause(float pausePeriodSeconds)
    {
        if (!IsPaused) pauseRoutine = EnemyUnit.startRoutine(runPause(pausePeriodSeconds));
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (UnitStateManager.CurrentState != this) return;
        Unit!.Velocity = default;
        UnitAnimationManager?.Speed = 0;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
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
        pauseRoutine = null;
        EnemySpriteAnimationManager?.resumeCurrentAnimation();
    }

    /// <summary>Who loses sight of the command centre doesn't look for anything else.</summary>
    protected override void onExitAttackRange(AttackableTarget targetExitingAttackRange)
    {
        if (!IsStateActive || targetExitingAttackRange != TargetToAttack) return;
        if (targetExitingAttackRange.isInSecondaryLayer(SecondaryLayer.CommandCentre)) UnitStateManager.executeImmediately<IdleState>();
        else base.onExitAttackRange(targetExitingAttackRange);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        if (status == CompletionStatus.Interrupted) return;
        EnemyUnit.onCompletedAttackingTarget(TargetToAttack);
        if (pauseRoutine is null) return;
        pauseRoutine.stop();
        pauseRoutine = null;
        if (IsPaused) EnemySpriteAnimationManager?.resumeCurrentAnimation();
        PauseEndTime = null;
    }

    private IEnumerator<Wait?> runPause(float seconds)
    {
        pauseAttack(seconds);
        while (TimeManager.TimeSinceLevelLoaded < PauseEndTime) yield return null;
        resumeAttackAfterPause();
    }
}
