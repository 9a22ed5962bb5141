using Redoubt.Engine;

namespace Redoubt;

/// <summary>The speed button: each press changes between the usual speed and the fast one, and the text shows the one in force.</summary>
public sealed class FastForwardButton : InjectableEnhancedBehaviour
{
    private const int FastSpeed = 4;

    [InjectComponent] private TextLabel fastForwardSpeedText = null!;
    private float shownSpeed;

    public void onFastForwardButtonPressed()
    {
        var level = SceneManager.Instance;
        if (!level.IsStarted || level.IsPaused || level.IsLeaving) return;
        level.fastForwardTime(shownSpeed == 1 ? FastSpeed : 1);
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
