namespace Redoubt;

/// <summary>Draws the view back while something comes down, so that its upper edge reaches the place where that appears.</summary>
public sealed class DropSequenceCameraController : CompRefEnhancedBehaviour
{
    /// <summary>The height in the world that the view's upper edge is to reach.</summary>
    public float cameraMaxYTarget;

    /// <summary>Real seconds.</summary>
    public float timeToReachTargetHeight = 1;

    public void resize() => resizeWithCallback(null);

    public void resizeWithCallback(Action? onComplete)
    {
        if (CameraManager.PlayerOrthographicCameraController is not { } view) return;
        var max = view.getRequiredComponent<OrthographicCameraConstraints>().OrthographicSizeConstraint.Max;
        var speed = (cameraMaxYTarget - (view.Position.Y + view.OrthographicSize)) / timeToReachTargetHeight;
        if (speed > 0)
        {
            view.tweenOrthographicSizeUsingUnscaledTime(max / speed, max, onComplete);
            return;
        }

        // The place is in view already.
        view.resizeWithinLimits(max);
        onComplete?.Invoke();
    }
}
