namespace Redoubt;

/// <summary>On large screens more of the battlefield can be told apart, so the view may be wider. Areas are in square inches.</summary>
public sealed class ScreenAreaToZoomFactor
{
    public float minThresholdArea = 13;
    public float minAreaOrthographicSizeScaleFactor = 1;
    public float maxThresholdArea = 46;
    public float maxAreaOrthographicSizeScaleFactor = 1.3f;

    public float getOrthographicScaleFactor(float screenArea)
    {
        var fraction = Math.Clamp((screenArea - minThresholdArea) / (maxThresholdArea - minThresholdArea), 0, 1);
        return float.Lerp(minAreaOrthographicSizeScaleFactor, maxAreaOrthographicSizeScaleFactor, fraction);
    }
}
