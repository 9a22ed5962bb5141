namespace Redoubt.Engine;

/// <summary>Something that the player can press or pull, and that shows its state.</summary>
public abstract class Control : Component, IPressHandler, IHoverHandler
{
    private static readonly ControlColours usualColours = new();

    private bool isHovered;
    private bool isPressed;
    private ControlState state;

    /// <summary>When off, it takes no input but still swallows it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether it reacts now, with all groups above it.</summary>
    public bool IsInteractable => Interactable && CanvasGroup.isInteractable(SceneObject);

    public ControlColours Colours { get; set; } = usualColours;

    /// <summary>Shows the state by its colour; the first graphic of the object unless set.</summary>
    public Graphic? Target
    {
        get => field ??= SceneObject.getComponentInChildren<Graphic>(includeInactive: true);
        set;
    }

    public ControlState State
    {
        get => state;
        private set
        {
            if (state == value) return;
            state = value;
            StateChanged?.Invoke(value);
        }
    }

    public event Action<ControlState>? StateChanged;

    public virtual void onPressed(Finger finger) => isPressed = true;

    public void onReleased(Finger finger) => isPressed = false;

    public void onHoverStarted() => isHovered = true;

    public void onHoverEnded() => isHovered = false;

    protected internal override void onEnabled()
    {
        State = stateNow();
        tint(1);
    }

    protected internal override void onDisabled() => isHovered = isPressed = false;

    protected internal override void onFrame()
    {
        State = stateNow();
        tint(Colours.FadeTime <= 0 ? 1 : Time.RealDeltaTime / Colours.FadeTime);
    }

    private ControlState stateNow()
    {
        if (!IsInteractable) return ControlState.Disabled;
        if (isPressed) return ControlState.Pressed;
        return isHovered ? ControlState.Highlighted : ControlState.Normal;
    }

    private void tint(float step)
    {
        if (!Target.exists()) return;
        var (now, wanted) = (Target.StateTint.toVector(), Colours.of(State).toVector());
        if (now == wanted) return;
        var away = wanted - now;
        // Each part moves by its share of the whole range, so that a change of mind in mid-fade doesn't jump.
        Target.StateTint = Colour.fromVector(now + System.Numerics.Vector4.Clamp(away, new(-step), new(step)));
    }
}
