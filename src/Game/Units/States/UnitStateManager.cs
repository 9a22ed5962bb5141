using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Runs a unit's states one at a time. When one ends the next in the queue enters within the same call, or the unit's
/// idle state when none waits.
/// </summary>
public abstract partial class UnitStateManager : CachedInstancedQueue<State>, IUpdateableBehaviour
{
    // States may end in their own entry, so a loop of states that refuse each other would never return.
    private const int NestedTransitionsLimit = 20;

    private readonly Action<CompletionStatus> onCurrentStateExited;
    private int nestedTransitions;
    private bool isNextStateDueInNextFrame;
    private bool isEnabledCached;

    protected UnitStateManager() => onCurrentStateExited = dispatchAfterExit;

    public State? CurrentState => BeingExecuted;

    public SceneObject Owner => SceneObject;

    /// <summary>The unit has something else to do first than to idle.</summary>
    public virtual bool HasInitialState => false;

    /// <summary>Called with each state just before it enters.</summary>
    public Action<State>? OnStateChangeListener { get; set; }

    public bool isEnabled() => isEnabledCached;

    public void managedUpdate()
    {
        if (isNextStateDueInNextFrame)
        {
            isNextStateDueInNextFrame = false;
            if (CurrentState is null) dispatchNextOrIdle();
        }

        CurrentState?.managedUpdate();
    }

    /// <summary>The unit kind's version of the state, ready to be set up.</summary>
    public T getStateInstance<T>() where T : State => getInstance<T>();

    public State getStateInstance(Type stateType) => getInstance(stateType);

    public void executeNext(State newState) => forceNextState(newState, doInterruptCurrentState: false);

    public T executeNext<T>() where T : State
    {
        var state = getStateInstance<T>();
        executeNext(state);
        return state;
    }

    public void executeImmediately(State newState) => forceNextState(newState, doInterruptCurrentState: true);

    public State executeImmediately(Type stateType)
    {
        var state = getStateInstance(stateType);
        executeImmediately(state);
        return state;
    }

    public T executeImmediately<T>() where T : State
    {
        var state = getStateInstance<T>();
        executeImmediately(state);
        return state;
    }

    /// <summary>Runs the new state now and the current one again after it.</summary>
    public void divertViaState(State newState)
    {
        var diverted = CurrentState;
        if (diverted is not null) addFirst(diverted);
        addFirst(newState);
        if (diverted is null) idleWhenNothingRuns();
        else if (CurrentState == diverted) interruptCurrentState();
    }

    /// <summary>Drops everything that waits or runs in favour of the new state.</summary>
    public virtual void abortCurrentStateAndExecute(State newState)
    {
        clearQueue();
        var isIdle = CurrentState is null;
        addToBottomOfQueue(newState);
        if (isIdle || abortCurrentStateAndDispatchNext() || !Log.IsDevelopment) return;
        Log.warning(formatLogMessage($"New state for action could not be executed immediately - current state [{CurrentState}] "
            + "could not be aborted.  Request has been queued"));
    }

    public T abortCurrentStateAndExecute<T>() where T : State
    {
        var state = getStateInstance<T>();
        abortCurrentStateAndExecute(state);
        return state;
    }

    public void endCurrentStateSuccessfuly() => requestCurrentStateExit(CompletionStatus.Successful);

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
    public virtual bool abortCurrentStateAndDispatchNext()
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

    public void clearQueuedStates() => clearQueue();

    public void clearQueuedStatesExceptNext() => clearQueuedExceptNext();

    public override void onRelease()
    {
        base.onRelease();
        clearQueue();
        if (CurrentState is { IsStateExitPending: false }) abortCurrentStateAndDispatchNext();
    }

    /// <summary>Starts what the unit does first.</summary>
    protected virtual void initialiseFirstState() => fallbackToIdleState();

    protected virtual void fallbackToIdleState()
    {
        if (IsActiveAndEnabled) addToBottomOfQueue(getStateInstance<IdleState>());
    }

    protected virtual void forceNextState(State newState, bool doInterruptCurrentState)
    {
        var current = CurrentState;
        if (newState == current)
            logError("Trying to force next state to current state - data will might get lost on internal state reset");
        addFirst(newState);
        if (current is null) idleWhenNothingRuns();
        else if (doInterruptCurrentState && CurrentState == current) interruptCurrentState();
    }

    protected override void execute(State state)
    {
        nestedTransitions++;
        try
        {
            OnStateChangeListener?.Invoke(state);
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
        while (IsActiveAndEnabled && BeingExecuted is null && ItemsQueuedCount > 0 && !isNextStateDueInNextFrame)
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
        clearQueue();
        CurrentState?.exitState(CompletionStatus.Aborted);
        // Exit handlers may have queued something.
        clearQueue();
        BeingExecuted = null;
        isNextStateDueInNextFrame = false;
        isEnabledCached = false;
    }

    protected override void onPhysicsStep() => CurrentState?.managedFixedStep();

    private void dispatchAfterExit(CompletionStatus status)
    {
        BeingExecuted = null;
        dispatchNextOrIdle();
    }

    private void dispatchNextOrIdle()
    {
        dispatchNext();
        idleWhenNothingRuns();
    }

    private void idleWhenNothingRuns()
    {
        if (CurrentState is null && !isNextStateDueInNextFrame) fallbackToIdleState();
    }
}
