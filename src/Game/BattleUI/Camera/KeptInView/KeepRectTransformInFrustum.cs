using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps a floating part of the interface near its place in the world, but always on the screen.</summary>
public sealed class KeepRectTransformInFrustum : CompRefEnhancedBehaviour
{
    private static readonly Vector2 extraMargin = new(0, 0.3f);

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
        var place = CameraManager.Instance.getWorldSpacePositionToFitRectTransformInFrustum(
            desiredPositionController.DesiredPosition, getComponent<RectTransform>()!, extraMargin);
        if (place == Position) return;
        Position = place;
        OnMoveCallback.invoke();
    }
}
