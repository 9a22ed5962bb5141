namespace Redoubt;

/// <summary>Runs what a tower does. It begins folded, and folds again when there is nothing to do.</summary>
public sealed class TowerUnitPrimaryStateManager : UnitPrimaryStateManager<ITowerUnitPrimaryState>
{
    private const float IdleSeconds = 4;

    private readonly Action deactivateAfterIdleTimeoutAction;
    private TowerUnit towerUnit = null!;

    public TowerUnitPrimaryStateManager() => deactivateAfterIdleTimeoutAction = deactivateAfterIdleTimeout;

    /// <summary>Ready to run: the tower waits for enemies for a while, then folds.</summary>
    public IdleState getIdleStateWithTimeout() =>
        getStateInstance<IdleState>().withExitDelay(IdleSeconds, deactivateAfterIdleTimeoutAction);

    protected override void preCacheStates()
    {
        towerUnit = getRequiredComponent<TowerUnit>();
        preCache(new TowerIdleState(SceneObject, this), typeof(IdleState));
        preCache(new TowerDeactivatedState(SceneObject, this));
        preCache(towerUnit.getTowerDeactivatingState(), typeof(TowerBaseDeactivatingState));
        preCache(towerUnit.getTowerActivatingState(), typeof(TowerActivatingState));
        preCache(towerUnit.getTurningToAttackTargetState(), typeof(TurningToAttackTargetState));
        preCache(towerUnit.getTurningToAngleState(), typeof(TurningToAngleState));
    }

    /// <summary>States made for towers serve themselves, also those that a kind of tower has improved on.</summary>
    protected override Type getDerivedStateType(Type requested) =>
        typeof(ITowerUnitPrimaryState).IsAssignableFrom(requested) && !requested.IsAbstract
            ? requested
            : base.getDerivedStateType(requested);

    protected override void initialiseFirstState()
    {
        clearQueue();
        addToBottomOfQueue(getStateInstance<TowerDeactivatedState>());
    }

    protected override void fallbackToIdleState()
    {
        if (IsActiveAndEnabled) addToBottomOfQueue(getIdleStateWithTimeout());
    }

    private void deactivateAfterIdleTimeout()
    {
        // Whoever walks through the dead ground around the tower will soon be out of it.
        if (towerUnit.IsTargetTooNear) getIdleStateWithTimeout().executeImmediately();
        else towerUnit.getTowerDeactivatingState().doAttackTargetsEnteringRange(true).executeImmediately();
    }
}
