using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// How near and how wide the player sees the battlefield, and that he never sees beyond its edge, also in a window that he has
/// just made wider.
/// </summary>
public sealed class OrthographicCameraConstraints : CompRefEnhancedBehaviour
{
    /// <summary>The battlefield's picture in the world; the view stays inside.</summary>
    public Rect constrainingArea;

    /// <summary>The smallest and the largest area that the view may show, in square units.</summary>
    public Range cameraViewAreaLimits = new(115, 300);

    public ScreenAreaToZoomFactor zoomMutator = new();

    private Vector2 screenSize;

    /// <summary>How wide the view could be in the window's last size.</summary>
    private Range lastSizes;

    /// <summary>The first view has its size.</summary>
    public bool IsInitialised { get; private set; }

    /// <summary>Called once, just before <see cref="IsInitialised"/>.</summary>
    public Callback OnInitialOrthographicSizeHasBeenSetCallback { get; } = new();

    public Vector2 ConstraintCenter => constrainingArea.Centre;

    public Range OrthographicSizeConstraint
    {
        get
        {
            var factor = zoomMutator.getOrthographicScaleFactor(Screen.AreaInSquareInches);
            var whole = MathF.Min(constrainingArea.Height, constrainingArea.Width / Screen.AspectRatio) / 2;
            var max = MathF.Min(getSize(cameraViewAreaLimits.Max) * factor, whole);
            // In an extremely wide window even the nearest view would show too much.
            return new(MathF.Min(getSize(cameraViewAreaLimits.Min) * factor, max), max);
        }
    }

    public float getConstrainedOrthographicSize(float size)
    {
        var limits = OrthographicSizeConstraint;
        return Math.Clamp(size, limits.Min, limits.Max);
    }

    /// <summary>As much of the movement as keeps the view inside; a view that is partly outside comes back.</summary>
    public Vector2 getConstrainedMovement(Vector2 movement)
    {
        var size = Camera.OrthographicSize;
        var room = Vector2.Max(Vector2.Zero, constrainingArea.Size / 2 - new Vector2(size * Screen.AspectRatio, size));
        return Vector2.Clamp(Position2D + movement, ConstraintCenter - room, ConstraintCenter + room) - Position2D;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        (screenSize, lastSizes) = (Screen.Size, OrthographicSizeConstraint);
        getComponent<PlayerOrthographicCameraController>()?.resizeWithinLimits(0);
        OnInitialOrthographicSizeHasBeenSetCallback.invokeOnce();
        IsInitialised = true;
    }

    protected override void onFrame()
    {
        if (screenSize == Screen.Size) return;
        // Who saw all of the field still does, also on the way back from the full screen.
        var width = lastSizes.getFractionOf(Camera.OrthographicSize);
        (screenSize, lastSizes) = (Screen.Size, OrthographicSizeConstraint);
        getComponent<PlayerOrthographicCameraController>()?.fitToScreen(lastSizes.getFractionalValue(width));
    }

    private Camera Camera => field ??= getComponent<Camera>()!;

    private static float getSize(float area) => MathF.Sqrt(area / (4 * Screen.AspectRatio));
}
