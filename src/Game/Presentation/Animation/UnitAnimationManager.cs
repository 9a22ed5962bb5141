namespace Redoubt;

/// <summary>How the rules tell a unit's picture what to show, and hear of the end of its animations.</summary>
public abstract class UnitAnimationManager : CompRefEnhancedBehaviour
{
    private readonly Dictionary<string, Callback> animationStateExitEvents = [];

    /// <summary>Degrees; reading answers the direction that the picture shows now.</summary>
    public virtual float AngleAroundLocalYAxis { get; set; }

    public virtual bool Attacking { get; set; }

    public virtual bool IsDying { get; set; }

    public virtual float Speed { get; set; }

    public virtual bool ApproachingDestination { get; set; }

    /// <summary>Holds a rising wall short of its full height.</summary>
    public virtual bool IsBlocked { get; set; }

    public Callback OnBecameVisibleCallback { get; } = new();

    public Callback OnBecameInvisibleCallback { get; } = new();

    public void registerAnimationStateExitEventListener(string tag, Action handler)
    {
        if (!animationStateExitEvents.TryGetValue(tag, out var handlers)) animationStateExitEvents[tag] = handlers = new();
        handlers.add(handler);
    }

    public void deregisterAnimationStateExitEventListener(string tag, Action handler) =>
        animationStateExitEvents.GetValueOrDefault(tag)?.remove(handler);

    /// <summary>An animation state with the tag has been left.</summary>
    protected void onAnimationStateExit(string tag) => animationStateExitEvents.GetValueOrDefault(tag)?.invoke();
}
