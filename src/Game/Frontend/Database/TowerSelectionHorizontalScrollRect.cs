using Redoubt.Engine;

namespace Redoubt;

/// <summary>Goes from card to card: each swipe and each notch of the wheel by one.</summary>
public sealed class TowerSelectionHorizontalScrollRect : EnhancedBehaviour, IDragHandler, IWheelHandler
{
    /// <summary>Pixels.</summary>
    private const float HorizontalDragMinAmount = 5;

    private float turned;

    public TacticalDatabaseTowerClassInfoDisplayManager page = null!;

    public void onDragStarted(Finger finger)
    {
        var way = finger.Position.X - finger.StartPosition.X;
        if (MathF.Abs(way) >= HorizontalDragMinAmount) go(way < 0);
    }

    public void onDragged(Finger finger) { }

    public void onDragEnded(Finger finger) { }

    public void onWheelTurned(float amount)
    {
        // Touchpads turn it by small parts.
        turned += amount / Input.WheelNotch;
        if (MathF.Abs(turned) < 1) return;
        go(turned < 0);
        turned = 0;
    }

    private void go(bool isForward)
    {
        if (isForward) page.trySelectNextTower();
        else page.trySelectPreviousTower();
    }
}
