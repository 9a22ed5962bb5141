namespace Redoubt;

/// <summary>Folds a tower whose weapons are held, for a time or until all who asked for it let go.</summary>
public sealed class TowerSilence(TowerUnit tower)
{
    private int timedRequests;

    /// <param name="period">Seconds, or 0 for one that doesn't end by itself.</param>
    public void begin(float period)
    {
        var states = tower.UnitPrimaryStateManager!;
        Action? onEnd = period > 0 ? endTimedRequests : null;
        if (period > 0) timedRequests++;
        switch (states.CurrentState)
        {
            case DyingState:
            // Its death ends the special attack, which would hold the tower to rest it.
            case var _ when states.getFirstQueued<DyingState>() is not null:
                return;
            case TowerBaseDeactivatingState folding:
                // What was to come after it would unfold the tower again.
                states.clearQueuedStates();
                holdFolded(folding, period, onEnd);
                return;
            case TowerDeactivatedState folded:
                if (onEnd is not null) folded.changeExitDelay(period, onEnd);
                return;
            case var _ when states.peekNext() is TowerBaseDeactivatingState folding:
                // It still turns to its rest, or ends a shot.
                states.clearQueuedStatesExceptNext();
                holdFolded(folding, period, onEnd);
                return;
        }

        states.clearQueuedStates();
        var deactivating = tower.getTowerDeactivatingState().doAttackTargetsEnteringRange(false);
        if (onEnd is not null) deactivating.withDeactivationPeriod(period, onEnd);
        states.abortCurrentStateAndExecute(deactivating);
    }

    public void release() => timedRequests = 0;

    /// <summary>A new time takes the place of the one before, whose end is then never told.</summary>
    private void endTimedRequests()
    {
        for (; timedRequests > 0; timedRequests--) tower.requestUnsuppressOffensiveCapabilities();
    }

    private static void holdFolded(TowerBaseDeactivatingState folding, float period, Action? onEnd)
    {
        if (onEnd is not null) folding.doAttackTargetsEnteringRange(false).withDeactivationPeriod(period, onEnd);
    }
}
