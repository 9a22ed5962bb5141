using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps a floating part of the interface near its place in the world, but always on the screen.</summary>
public sealed class KeepRectTransformInFrustum : CompRefEnhancedBehaviour
{
    private static readonly Vector2 extraMargin = new(0, 0.3f);

    /// <summary>Kept free, as other parts of the interface lie there.</summary>
    public float upperMargin;

    private IDesiredPositionController? desiredPositionController;

    /// <summary>Called after each move.</summary>
    public Callback OnMoveCallback { get; } = new();

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        desiredPositionController = getComponentInSelfOrFirstParent<IDesiredPositionController>();
    }

    protected override void onAfterFrame()
    {
        if (desiredPositionController is null) return;
        var rectangle = getComponent<RectTransform>()!;
        var place = CameraManager.Instance.getWorldSpacePositionToFitRectTransformInFrustum(
            desiredPositionController.DesiredPosition, rectangle, extraMargin, upperMargin * rectangle.Canvas?.ScaleFactor ?? 0);
        if (place == Position) return;
        Position = place;
        OnMoveCallback.invoke();
    }
}
