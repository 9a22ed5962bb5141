using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows how many frames a second the player really gets.</summary>
public sealed class FPSCounter : InjectableEnhancedBehaviour
{
    [InjectComponent] private TextLabel uiText = null!;
    private double lastMeasureTime;
    private int elapsedFrames;

    /// <summary>Real seconds.</summary>
    public float RefreshPeriod { get; set; } = 0.3f;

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
        uiText.set($"{elapsedFrames / seconds:0} fps");
        lastMeasureTime = Time.Real;
        elapsedFrames = 0;
    }
}
