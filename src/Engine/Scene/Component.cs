namespace Redoubt.Engine;

/// <summary>
/// Behaviour attached to a scene object. Override the hooks you need: only overridden ones are ever called,
/// so an empty hook costs nothing.
/// </summary>
public abstract class Component : IDestroyable
{
    private static int lastId;

    private bool enabled = true;

    protected Component()
    {
        Id = ++lastId;
        Hooks = HookTable.of(GetType());
    }

    public int Id { get; }

    /// <summary>The object this component sits on; set before any configuration or hook runs.</summary>
    public SceneObject SceneObject
    {
        get;
        internal set
        {
            field = value;
            Transform = value.Transform;
        }
    } = null!;

    // Kept here too: with many objects each step from one to another costs more than the work at its end.
    public Transform Transform { get; private set; } = null!;

    public string Name => SceneObject.Name;

    public bool IsDestroyed { get; internal set; }

    /// <summary>
    /// A disabled component gets no per-frame calls, but keeps its routines and its trigger hooks.
    /// </summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed) return;
            enabled = value;
            if (!SceneObject.ActiveInHierarchy || !IsCreated) return;
            if (value) Lifecycle.enable(this);
            else Lifecycle.disable(this);
        }
    }

    public bool IsActiveAndEnabled => enabled && !IsDestroyed && SceneObject.ActiveInHierarchy;

    internal HookTable Hooks { get; }

    internal bool IsCreated { get; set; }

    internal bool IsInCreation { get; set; }

    /// <summary>Whether the enabled hook has run without a disabled hook since.</summary>
    internal bool IsRunning { get; set; }

    internal bool IsFirstActivated { get; set; }

    internal bool IsFirstActivationPending { get; set; }

    internal int FrameIndex { get; set; } = -1;

    internal int AfterFrameIndex { get; set; } = -1;

    internal int BeforeDrawingIndex { get; set; } = -1;

    internal int PhysicsStepIndex { get; set; } = -1;

    internal List<Routine>? Routines { get; set; }

    /// <summary>Runs once, in the call that first makes the object active, even if the component is disabled.</summary>
    protected internal virtual void onCreated() { }

    protected internal virtual void onEnabled() { }

    /// <summary>Runs once, before the first per-frame call.</summary>
    protected internal virtual void onFirstActivated() { }

    protected internal virtual void onFrame() { }

    protected internal virtual void onAfterFrame() { }

    /// <summary>Runs only in frames that are drawn, before they are: for what nobody but the player notices.</summary>
    protected internal virtual void onBeforeDrawing() { }

    protected internal virtual void onPhysicsStep() { }

    protected internal virtual void onDisabled() { }

    protected internal virtual void onDestroyed() { }

    protected internal virtual void onTriggerEnter(Collider other) { }

    protected internal virtual void onTriggerExit(Collider other) { }

    protected internal virtual void onBecameVisible() { }

    protected internal virtual void onBecameInvisible() { }

    /// <summary>Runs the routine's first part at once, inside this call.</summary>
    public Routine? startRoutine(IEnumerator<Wait?> steps) => RoutineScheduler.start(this, steps);

    public void stopRoutine(Routine? routine) => routine?.stop();

    public void stopAllRoutines() => RoutineScheduler.stopAll(this);

    public T? getComponent<T>() where T : class => SceneObject.getComponent<T>();

    public override string ToString() => $"{(SceneObject is null ? "?" : SceneObject.Name)} - {GetType().Name}[{Id}]";
}
