using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Runs a unit's states one at a time. When one ends the next in the queue enters within the same call, or the unit's
/// idle state when none waits.
/// </summary>
/// <remarks>The state manager of each kind of unit says how its units idle and die.</remarks>
public abstract class UnitStateManager : CachedInstancedQueue<State>, IUpdateableBehaviour
{
    // States may end in their own entry, so a loop of states that refuse each other would never return.
    private const int NestedTransitionsLimit = 20;

    private const int UsualDiversionsInFrame = 3;
    private const int MostDiversionsInFrame = 5;

    private readonly Action<CompletionStatus> onCurrentStateExited;
    private ComponentAggregator? references;
    private PerFrameTracker? diversions;
    private int nestedTransitions;
    private bool isNextStateDueInNextFrame;
    private bool isEnabledCached;

    protected UnitStateManager() => onCurrentStateExited = dispatchAfterExit;

    public State? CurrentState => BeingExecuted;

    public SceneObject Owner => SceneObject;

    /// <summary>The unit has something else to do first than to idle.</summary>
    public virtual bool HasInitialState => false;

    /// <summary>Called with each state just before it enters.</summary>
    public Callback<State> OnStateChangeListener { get; } = new();

    internal ComponentAggregator References =>
        references ??= getComponent<ComponentAggregator>() ?? SceneObject.add<ComponentAggregator>();

    public bool isEnabled() => isEnabledCached;

    public void managedUpdate()
    {
        if (isNextStateDueInNextFrame)
        {
            isNextStateDueInNextFrame = false;
            dispatchNext();
            idleWhenNothingRuns();
        }

        CurrentState?.managedUpdate();
    }

    /// <summary>Ready to be set up: a parked state, reset, or a new one.</summary>
    public T getStateInstance<T>() where T : State, new() => getInstance<T>();

    /// <summary>What the unit does when it has nothing to do.</summary>
    public virtual IdleState getIdleState() => getStateInstance<IdleState>();

    /// <summary>None for units that just vanish.</summary>
    public virtual DyingState? getDyingState() => null;

    public void executeNext(State newState) => forceNextState(newState, doInterruptCurrentState: false);

    public void executeImmediately(State newState) => forceNextState(newState, doInterruptCurrentState: true);

    public T executeImmediately<T>() where T : State, new()
    {
        var state = getStateInstance<T>();
        executeImmediately(state);
        return state;
    }

    /// <summary>Runs the new state now and the current one again after it.</summary>
    public void divertViaState(State newState)
    {
        if (Log.IsDevelopment) countDiversion(newState);
        var diverted = CurrentState;
        if (diverted is not null) addFirst(diverted);
        addFirst(newState);
        if (diverted is null) idleWhenNothingRuns();
        else if (CurrentState == diverted) interruptCurrentState();
    }

    /// <summary>Drops everything that waits or runs in favour of the new state.</summary>
    public void abortCurrentStateAndExecute(State newState)
    {
        clearQueuedStates();
        var isIdle = CurrentState is null;
        addToBottomOfQueue(newState);
        if (isIdle || abortCurrentStateAndDispatchNext() || !Log.IsDevelopment) return;
        Log.warning(formatLogMessage($"New state for action could not be executed immediately - current state [{CurrentState}] "
            + "could not be aborted.  Request has been queued"));
    }

    public void endCurrentStateSuccessfully() => requestCurrentStateExit(CompletionStatus.Successful);

    /// <summary>False when the current state can't be interrupted; it goes on then.</summary>
    public bool interruptCurrentState()
    {
        if (CurrentState is { CanInterrupt: false } current)
        {
            if (Log.IsDevelopment) Log.warning(formatLogMessage($"Cannot interrupt current state [{current.GetType().FullName}]"));
            return false;
        }

        requestCurrentStateExit(CompletionStatus.Interrupted);
        return true;
    }

    /// <summary>False when the current state can't be aborted; it goes on then.</summary>
    public bool abortCurrentStateAndDispatchNext()
    {
        if (CurrentState is { CanAbort: false } current)
        {
            logError($"Cannot abort current state [{current.GetType().FullName}]");
            return false;
        }

        requestCurrentStateExit(CompletionStatus.Aborted);
        return true;
    }

    /// <summary>The first request counts; later ones are ignored until the state has ended.</summary>
    public void requestCurrentStateExit(CompletionStatus status) => CurrentState?.requestStateExit(status, onCurrentStateExited);

    public override void abortCurrentItemBeingExecutedAndDispatchNext() => abortCurrentStateAndDispatchNext();

    public override void onWorkItemExecutionEnded(CompletionStatus status)
    {
        base.onWorkItemExecutionEnded(status);
        idleWhenNothingRuns();
    }

    public void clearQueuedStates() => clearQueue();

    public void clearQueuedStatesExceptNext() => clearQueuedExceptNext();

    public override void onRelease()
    {
        base.onRelease();
        clearQueuedStates();
        if (CurrentState is { IsStateExitPending: false }) abortCurrentStateAndDispatchNext();
    }

    /// <summary>Unit kinds make the states here that their units always need.</summary>
    protected virtual void preCacheStates() { }

    /// <summary>Starts what the unit does first.</summary>
    protected virtual void initialiseFirstState() => fallbackToIdleState();

    protected virtual void fallbackToIdleState()
    {
        if (IsActiveAndEnabled) addToBottomOfQueue(getIdleState());
    }

    protected override T createInstance<T>()
    {
        var state = base.createInstance<T>();
        state.attachTo(this);
        return state;
    }

    protected override void execute(State state)
    {
        nestedTransitions++;
        try
        {
            OnStateChangeListener.invoke(state);
            state.onStateEnter();
        }
        finally
        {
            nestedTransitions--;
        }
    }

    /// <summary>While the unit sleeps its states wait.</summary>
    protected override void dispatchNext()
    {
        // A state that is no longer valid is dropped in favour of the one behind it.
        while (IsActiveAndEnabled && CurrentState is null && ItemsQueuedCount > 0 && !isNextStateDueInNextFrame)
        {
            if (nestedTransitions < NestedTransitionsLimit)
            {
                base.dispatchNext();
                continue;
            }

            isNextStateDueInNextFrame = true;
            logException($"Too many states ended as soon as they began.  [{peekNext()}] has to wait for the next frame");
        }
    }

    protected override void onCreated()
    {
        base.onCreated();
        preCacheStates();
    }

    protected override void onEnabled()
    {
        dispatchNext();
        if (CurrentState is null) initialiseFirstState();
        isEnabledCached = true;
    }

    protected override void onDisabled()
    {
        clearQueuedStates();
        CurrentState?.exitState(CompletionStatus.Aborted);
        // Exit handlers may have queued something.
        clearQueuedStates();
        BeingExecuted = null;
        isNextStateDueInNextFrame = false;
        isEnabledCached = false;
    }

    protected override void onPhysicsStep() => CurrentState?.managedFixedStep();

    private void forceNextState(State newState, bool doInterruptCurrentState)
    {
        var current = CurrentState;
        if (newState == current)
            logError("Trying to force next state to current state - data will might get lost on internal state reset");
        addFirst(newState);
        if (current is null) idleWhenNothingRuns();
        else if (doInterruptCurrentState && CurrentState == current) interruptCurrentState();
    }

    /// <summary>Units that can't make up their mind stand still, and nothing else tells why.</summary>
    private void countDiversion(State newState)
    {
        switch (++(diversions ??= new()).Count)
        {
            case UsualDiversionsInFrame + 1:
                Log.warning(formatLogMessage($"Diverted again and again in one frame, now from [{CurrentState}] to [{newState}]"));
                break;
            case MostDiversionsInFrame + 1:
                logError($"Does nothing but divert in this frame, now from [{CurrentState}] to [{newState}]");
                break;
        }
    }

    private void dispatchAfterExit(CompletionStatus status)
    {
        BeingExecuted = null;
        onWorkItemExecutionEnded(status);
    }

    private void idleWhenNothingRuns()
    {
        if (CurrentState is null && !isNextStateDueInNextFrame) fallbackToIdleState();
    }
}
