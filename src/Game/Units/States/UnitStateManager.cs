using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Runs a unit's states one at a time. When one ends the next in the queue enters within the same call, or the unit's
/// idle state when none waits. States that are done with are parked and used again.
/// </summary>
/// <remarks>The state manager of each kind of unit says how its units idle and die.</remarks>
public abstract class UnitStateManager : EnhancedBehaviour, IUpdateableBehaviour
{
    private const int SuspiciousDepth = 6;
    private const int DepthLimit = 20;

    // States may end in their own entry, so a loop of states that refuse each other would never return.
    private const int NestedTransitionsLimit = 20;

    // The first one is the next. A queue holds a few states, so moving them along is cheaper than a node for each.
    private readonly List<State> queue = [];
    private readonly Dictionary<Type, Queue<State>> parkedStates = [];
    private readonly Action<CompletionStatus> onCurrentStateExited;
    private ComponentAggregator? references;
    private int nestedTransitions;
    private bool isNextStateDueInNextFrame;
    private bool isEnabledCached;

    protected UnitStateManager() => onCurrentStateExited = dispatchAfterExit;

    public State? CurrentState { get; private set; }

    public SceneObject Owner => SceneObject;

    public int ItemsQueuedCount => queue.Count;

    /// <summary>The unit has something else to do first than to idle.</summary>
    public virtual bool HasInitialState => false;

    /// <summary>Called with each state just before it enters.</summary>
    public Action<State>? OnStateChangeListener { get; set; }

    internal ComponentAggregator References =>
        references ??= getComponent<ComponentAggregator>() ?? SceneObject.add<ComponentAggregator>();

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

    /// <summary>Ready to be set up: a parked state, reset, or a new one.</summary>
    public T getStateInstance<T>() where T : State, new()
    {
        if (!getParked(typeof(T)).TryDequeue(out var parked)) return create<T>();
        parked.resetInternalState();
        parked.onLoadFromCache();
        return (T)parked;
    }

    /// <summary>What the unit does when it has nothing to do.</summary>
    public virtual IdleState getIdleState() => getStateInstance<IdleState>();

    /// <summary>None for units that just vanish.</summary>
    public virtual DyingState? getDyingState() => null;

    public bool isInQueue(State state) => queue.Contains(state);

    public State? peekNext() => queue.Count > 0 ? queue[0] : null;

    /// <summary>The first one, from the front, of the class or a class derived from it.</summary>
    public T? getFirstQueued<T>() where T : State
    {
        for (var i = 0; i < queue.Count; i++)
            if (queue[i] is T found) return found;
        return null;
    }

    /// <summary>Runs the state after everything that waits already. One that is not valid is refused.</summary>
    public void addToBottomOfQueue(State state)
    {
        if (!state.isValidForExecution())
        {
            logError($"Rejecting state [{state}] because it is not valid");
            return;
        }

        queue.Add(state);
        if (CurrentState is null) dispatchNext();
    }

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

    public void clearQueuedStates() => keepFirstQueued(0);

    public void clearQueuedStatesExceptNext() => keepFirstQueued(1);

    public void removeFromQueue(State state)
    {
        if (queue.Remove(state)) parkUnlessInUse(state);
    }

    public override void onRelease()
    {
        base.onRelease();
        clearQueuedStates();
        if (CurrentState is { IsStateExitPending: false }) abortCurrentStateAndDispatchNext();
    }

    /// <summary>Unit kinds make the states here that their units always need.</summary>
    protected virtual void preCacheStates() { }

    /// <summary>Makes states in advance, unless the unit has had such states already.</summary>
    protected internal void preCache<T>(int count = 1) where T : State, new()
    {
        if (parkedStates.ContainsKey(typeof(T))) return;
        for (var i = 0; i < count; i++) park(create<T>());
    }

    /// <summary>Parks a state that was taken to be made in advance.</summary>
    protected void park(State state)
    {
        // Parked twice it could be handed out twice.
        if (state.InCache) return;
        state.onAddToCache();
        getParked(state.GetType()).Enqueue(state);
    }

    /// <summary>Starts what the unit does first.</summary>
    protected virtual void initialiseFirstState() => fallbackToIdleState();

    protected virtual void fallbackToIdleState()
    {
        if (IsActiveAndEnabled) addToBottomOfQueue(getIdleState());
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
        letGoOfCurrentState();
        isNextStateDueInNextFrame = false;
        isEnabledCached = false;
    }

    protected override void onPhysicsStep() => CurrentState?.managedFixedStep();

    private T create<T>() where T : State, new()
    {
        var state = new T();
        state.attachTo(this);
        return state;
    }

    private Queue<State> getParked(Type type)
    {
        if (!parkedStates.TryGetValue(type, out var parked)) parkedStates[type] = parked = new();
        return parked;
    }

    private void forceNextState(State newState, bool doInterruptCurrentState)
    {
        var current = CurrentState;
        if (newState == current)
            logError("Trying to force next state to current state - data will might get lost on internal state reset");
        addFirst(newState);
        if (current is null) idleWhenNothingRuns();
        else if (doInterruptCurrentState && CurrentState == current) interruptCurrentState();
    }

    private void addFirst(State state)
    {
        if (Log.IsDevelopment && queue.Count > SuspiciousDepth)
            logError($"Queue depth is [{queue.Count}] containing [{string.Join(",", queue)}]", logParentName: true);
        queue.Insert(0, state);
        if (queue.Count > DepthLimit)
        {
            logException($"Queue depth is [{queue.Count}].  Clearing queuing and aborting current state");
            queue.Clear();
            abortCurrentStateAndDispatchNext();
        }
        else if (CurrentState is null)
        {
            dispatchNext();
        }
    }

    private void keepFirstQueued(int count)
    {
        while (queue.Count > count)
        {
            var dropped = queue[count];
            queue.RemoveAt(count);
            parkUnlessInUse(dropped);
        }
    }

    /// <summary>Enters the next state. While the unit sleeps its states wait.</summary>
    private void dispatchNext()
    {
        while (IsActiveAndEnabled && CurrentState is null && queue.Count > 0 && !isNextStateDueInNextFrame)
        {
            if (nestedTransitions >= NestedTransitionsLimit)
            {
                isNextStateDueInNextFrame = true;
                logException($"Too many states ended as soon as they began.  [{peekNext()}] has to wait for the next frame");
                return;
            }

            var state = queue[0];
            queue.RemoveAt(0);
            if (state.isValidForExecution()) enter(state);
            else if (Log.IsDevelopment) Log.warning(formatLogMessage("Trying to dispatch next but not valid for execution"));
        }
    }

    private void enter(State state)
    {
        CurrentState = state;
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

    private void dispatchAfterExit(CompletionStatus status)
    {
        letGoOfCurrentState();
        dispatchNextOrIdle();
    }

    /// <summary>It is parked, unless it waits in the queue for another turn.</summary>
    private void letGoOfCurrentState()
    {
        var state = CurrentState;
        CurrentState = null;
        if (state is not null) parkUnlessInUse(state);
    }

    private void parkUnlessInUse(State state)
    {
        if (state != CurrentState && !isInQueue(state)) park(state);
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
