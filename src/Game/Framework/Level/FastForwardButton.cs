using Redoubt.Engine;

namespace Redoubt;

/// <summary>The speed button: each press goes on to the next speed, and the text shows the one in force.</summary>
public sealed class FastForwardButton : InjectableEnhancedBehaviour
{
    public float[] fastForwardSpeeds = [1, 4];

    [InjectComponent] private TextLabel fastForwardSpeedText = null!;
    private float shownSpeed;

    public void onFastForwardButtonPressed()
    {
        var level = SceneManager.Instance;
        if (!level.IsStarted || level.IsPaused || level.IsLeaving) return;
        var next = Array.IndexOf(fastForwardSpeeds, shownSpeed) + 1;
        level.fastForwardTime(fastForwardSpeeds[next % fastForwardSpeeds.Length]);
        showSpeed();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        show(1);
    }

    // Pausing and resuming change the speed as well.
    protected override void onFrame() => showSpeed();

    private void showSpeed()
    {
        if (Time.TimeScale > 0) show(Time.TimeScale);
    }

    private void show(float speed)
    {
        if (speed == shownSpeed) return;
        shownSpeed = speed;
        fastForwardSpeedText.set($"x{speed}");
    }
}
