namespace Redoubt;

/// <summary>Draws the view back while something comes down, so that its upper edge reaches the place where that appears.</summary>
public sealed class DropSequenceCameraController : CompRefEnhancedBehaviour
{
    /// <summary>Real seconds.</summary>
    private const float TimeToReachTargetHeight = 1;

    /// <summary>The height in the world that the view's upper edge is to reach.</summary>
    public float cameraMaxYTarget;

    /// <summary>A view without limits stays as it is.</summary>
    public void resize()
    {
        if (CameraManager.Instance.PlayerOrthographicCameraController is not { } view) return;
        if (view.getRequiredComponent<OrthographicCameraConstraints>() is not { Enabled: true, OrthographicSizeConstraint.Max: var max }) return;
        var speed = (cameraMaxYTarget - (view.Position.Y + view.OrthographicSize)) / TimeToReachTargetHeight;
        if (speed > 0) view.tweenOrthographicSizeUsingUnscaledTime(max / speed, max);
        // The place is in view already.
        else view.resizeWithinLimits(max);
    }
}
