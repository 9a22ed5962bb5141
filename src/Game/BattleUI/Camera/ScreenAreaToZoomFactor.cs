namespace Redoubt;

/// <summary>On large screens more of the battlefield can be told apart, so the view may be wider. Areas are in square inches.</summary>
public sealed class ScreenAreaToZoomFactor
{
    private const float MinThresholdArea = 13;
    private const float MinAreaOrthographicSizeScaleFactor = 1;
    private const float MaxThresholdArea = 46;
    private const float MaxAreaOrthographicSizeScaleFactor = 1.3f;

    public float getOrthographicScaleFactor(float screenArea)
    {
        var fraction = Math.Clamp((screenArea - MinThresholdArea) / (MaxThresholdArea - MinThresholdArea), 0, 1);
        return float.Lerp(MinAreaOrthographicSizeScaleFactor, MaxAreaOrthographicSizeScaleFactor, fraction);
    }
}
