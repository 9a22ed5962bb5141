using System.Numerics;
using System.Runtime.CompilerServices;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// One thing a unit does, for as long as it does it. States are taken from their unit's state manager, set up with the
/// "with" methods, started or queued, and used again later.
/// </summary>
/// <remarks>
/// A state has no unit yet in its constructor. Ending a state lets the next one enter inside the same call, so after any
/// call that may end it a state has to return without touching its own data.
/// </remarks>
public abstract class State : ReusableWorkItem
{
    private ComponentRef<UnitAnimationManager>? unitAnimationManager;
    private Action<CompletionStatus>? afterStateExited;
    private CompletionStatus pendingStateExitStatus;
    private float? minimumStateExitTimeSinceLevelLoaded;
    private bool canBeInterrupted = true;

    /// <summary>An exit was asked for and is not complete yet.</summary>
    public bool IsStateExitPending { get; private set; }

    /// <summary>Whether a late notice still concerns this use of the state.</summary>
    public bool IsStateActive => !InCache && !IsStateExitPending;

    /// <summary>Called at every interruption, and for the last time at the end; then its handlers are forgotten.</summary>
    public Callback<CompletionStatus> OnStateExitCallback { get; } = new();

    public virtual bool CanAbort => true;

    public virtual bool CanInterrupt => canBeInterrupted;

    public Unit? Unit => field ??= UnitStateManager.References.Unit;

    /// <summary>On the unit, else on the first child that has one.</summary>
    public UnitAnimationManager? UnitAnimationManager =>
        (unitAnimationManager ??= new(UnitSceneObject, findInSelfOrFirstChild: true)).Component;

    /// <summary>Most of what a state calls may end it: it goes on only while this is true.</summary>
    protected bool IsCurrent => UnitStateManager.CurrentState == this;

    /// <summary>Whether the state may end now, once it has been asked to.</summary>
    protected virtual bool CanExitState =>
        minimumStateExitTimeSinceLevelLoaded is not { } earliest || TimeManager.TimeSinceLevelLoaded > earliest;

    protected UnitStateManager UnitStateManager { get; private set; } = null!;

    protected SceneObject UnitSceneObject => UnitStateManager.SceneObject;

    protected Transform CachedTransform => UnitSceneObject.Transform;

    protected Vector3 CachedPosition => UnitStateManager.CachedPosition;

    protected Vector3 Position
    {
        get => CachedTransform.Position;
        set => CachedTransform.Position = value;
    }

    protected Vector3 LocalPosition
    {
        get => CachedTransform.LocalPosition;
        set => CachedTransform.LocalPosition = value;
    }

    /// <summary>Asked to end before this level time, the state goes on until it has passed.</summary>
    public State withMinimumExitTimeSinceLevelLoaded(float seconds)
    {
        minimumStateExitTimeSinceLevelLoaded = seconds;
        return this;
    }

    public State withPreventInterruption(bool doPreventInterruption)
    {
        canBeInterrupted = !doPreventInterruption;
        return this;
    }

    /// <summary>After everything that waits already.</summary>
    public void queue() => UnitStateManager.addToBottomOfQueue(this);

    /// <summary>As soon as the current state ends.</summary>
    public void executeNext() => UnitStateManager.executeNext(this);

    /// <summary>Interrupts the current state.</summary>
    public void executeImmediately() => UnitStateManager.executeImmediately(this);

    /// <summary>Interrupts the current state, which goes on afterwards.</summary>
    public void divertVia() => UnitStateManager.divertViaState(this);

    public override void resetInternalState()
    {
        base.resetInternalState();
        minimumStateExitTimeSinceLevelLoaded = null;
        canBeInterrupted = true;
        OnStateExitCallback.clear();
    }

    /// <summary>The state becomes the current one. Overrides call the base first.</summary>
    public virtual void onStateEnter() { }

    /// <summary>
    /// The per-frame step. Overrides call the base first and act only when it answers true. A state whose exit is held
    /// back goes on acting.
    /// </summary>
    public virtual bool managedUpdate() => !IsStateExitPending || !completePendingExit();

    /// <summary>As the per-frame step, but a state with a pending exit does nothing here any more.</summary>
    public virtual bool managedFixedStep()
    {
        if (!IsStateExitPending) return true;
        completePendingExit();
        return false;
    }

    internal void attachTo(UnitStateManager unitStateManager) => UnitStateManager = unitStateManager;

    internal void requestStateExit(CompletionStatus status, Action<CompletionStatus> onAfterStateExited)
    {
        if (IsStateExitPending) return;
        IsStateExitPending = true;
        pendingStateExitStatus = status;
        afterStateExited = onAfterStateExited;
        completePendingExit();
    }

    /// <summary>Ends the state now, whatever holds it back.</summary>
    internal void exitState(CompletionStatus status)
    {
        // Stays set until the exit is over, so that a request made by an exit handler can't end the state twice.
        IsStateExitPending = true;
        try
        {
            onStateExit(status);
        }
        catch (Exception exception)
        {
            // One faulty handler must not hold the unit in this state for ever.
            Log.exception(exception, UnitStateManager);
        }

        IsStateExitPending = false;
        var next = afterStateExited;
        afterStateExited = null;
        next?.Invoke(status);
    }

    /// <summary>Overrides call the base, which tells the exit handlers, at the point that suits them.</summary>
    protected virtual void onStateExit(CompletionStatus status)
    {
        OnStateExitCallback.invoke(status);
        if (status != CompletionStatus.Interrupted) OnStateExitCallback.clear();
    }

    protected void endStateSuccessfully() => UnitStateManager.requestCurrentStateExit(CompletionStatus.Successful);

    protected void abortState() => UnitStateManager.requestCurrentStateExit(CompletionStatus.Aborted);

    /// <summary>Written in development only.</summary>
    protected void logError(string text) =>
        UnitStateManager.logError($"[{GetType().Name} #{RuntimeHelpers.GetHashCode(this)}] {text}");

    private bool completePendingExit()
    {
        if (!CanExitState) return false;
        exitState(pendingStateExitStatus);
        return true;
    }
}
