/*
 * Starts a tween along Round whenever the unit is idle, so the end of one flight leads to the
 * next.
 */
namespace Redoubt.Content;

/// <summary>Flies the same round again and again.</summary>
internal sealed class GalleryGlider : Unit
{
    public VectorPath Round { get; set; } = null!;

    public float Speed { get; set; }

    protected override void onFrame()
    {
        // Leaves a running flight alone.
        if (UnitPrimaryStateManager!.CurrentState is not IdleState) return;
        UnitPrimaryStateManager.getStateInstance<TweeningAlongPathState>().withPath(Round).withAverageSpeed(Speed).executeImmediately();
    }
}
