using Redoubt.Engine;

namespace Redoubt;

/// <summary>The speed button: each press goes on to the next speed, and the text shows the one in force.</summary>
public sealed class FastForwardButton : InjectableEnhancedBehaviour
{
    [InjectComponent] private TextLabel fastForwardSpeedText = null!;
    private float shownSpeed;

    public int[] FastForwardSpeeds { get; set; } = [1, 4];

    public void onFastForwardButtonPressed()
    {
        if (!SceneManager.Instance.IsStarted || SceneManager.Instance.IsPaused || SceneManager.Instance.IsLeaving || FastForwardSpeeds.Length == 0) return;
        var next = (Array.IndexOf(FastForwardSpeeds, (int)shownSpeed) + 1) % FastForwardSpeeds.Length;
        SceneManager.Instance.fastForwardTime(FastForwardSpeeds[next]);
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
