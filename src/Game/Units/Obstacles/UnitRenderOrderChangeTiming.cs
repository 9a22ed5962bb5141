namespace Redoubt;

/// <summary>When a unit that passes an obstacle takes its new place in the drawing order.</summary>
public enum UnitRenderOrderChangeTiming
{
    Immediately,
    TriggeredByBlockingObstacle,
}
