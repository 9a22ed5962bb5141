namespace Redoubt;

/// <summary>Runs what a tower does. It begins folded, and folds again when there is nothing to do.</summary>
public sealed class TowerUnitPrimaryStateManager : UnitPrimaryStateManager
{
    private const float IdleSeconds = 4;

    private readonly Action deactivateAfterIdleTimeoutAction;
    private TowerUnit towerUnit = null!;

    public TowerUnitPrimaryStateManager() => deactivateAfterIdleTimeoutAction = deactivateAfterIdleTimeout;

    public override IdleState getIdleState() => getStateInstance<TowerIdleState>();

    public override DyingState getDyingState() => getStateInstance<TowerUnitDyingState>();

    /// <summary>Ready to run: the tower waits for enemies for a while, then folds.</summary>
    public IdleState getIdleStateWithTimeout() =>
        getIdleState().withExitDelay(IdleSeconds, deactivateAfterIdleTimeoutAction);

    protected override void preCacheStates()
    {
        towerUnit = getRequiredComponent<TowerUnit>();
        addToCache(getIdleState());
        preCache<TowerDeactivatedState>();
        addToCache(towerUnit.getTowerDeactivatingState());
        addToCache(towerUnit.getTowerActivatingState());
        addToCache(towerUnit.getTurningToAttackTargetState());
        addToCache(towerUnit.getTurningToAngleState());
    }

    protected override void initialiseFirstState()
    {
        clearQueuedStates();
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
