/*
 * Counts frames until at least 0.3 real seconds have passed, then shows the average rate over that
 * time and starts counting anew.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows how many frames a second the player really gets.</summary>
public sealed class FPSCounter : InjectableEnhancedBehaviour
{
    /// <summary>Real seconds.</summary>
    private const float RefreshPeriod = 0.3f;

    [InjectComponent] private TextLabel uiText = null!;
    private double lastMeasureTime;
    private int elapsedFrames;

    protected override void onCreated()
    {
        base.onCreated();
        lastMeasureTime = Time.Real;
    }

    protected override void onFrame()
    {
        elapsedFrames++;
        var seconds = Time.Real - lastMeasureTime;
        if (seconds < RefreshPeriod) return;
        // Divides by the time really passed, not by the period: 20 frames in 0.4 seconds give 50
        // fps.
        uiText.set($"{elapsedFrames / seconds:0} fps");
        lastMeasureTime = Time.Real;
        elapsedFrames = 0;
    }
}
