namespace Redoubt;

/// <summary>Draws the view back to all that it may show, once, when the component is first active.</summary>
public sealed class OrthographicResizeOnStartToMaxSize : EnhancedBehaviour
{
    /// <summary>Real seconds.</summary>
    public float resizeTime;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        getRequiredComponent<PlayerOrthographicCameraController>().tweenOrthographicSizeUsingUnscaledTime(
            resizeTime, getRequiredComponent<OrthographicCameraConstraints>().OrthographicSizeConstraint.Max);
    }
}
