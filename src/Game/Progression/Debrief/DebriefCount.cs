/*
 * Fades a debrief row in and then runs its number up to a total that the subclasses read from the
 * battle's managers. MissionDebriefController calls display, uses the returned seconds to keep the
 * score's counting in step, and calls complete when the player skips. The subclasses differ only
 * in their total and its pace.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A row of the debrief that appears and counts something up, in real time.</summary>
public abstract class DebriefCount : EnhancedBehaviour
{
    private Tween fading;
    private Tween counting;
    private int shown;

    public CanvasGroup CanvasGroup { get; set; } = null!;

    public TextLabel Text { get; set; } = null!;

    protected abstract int Total { get; }

    /// <summary>So few are shown at once.</summary>
    protected abstract int MostWithoutCounting { get; }

    /// <summary>How many a second.</summary>
    protected abstract float CountRate { get; }

    protected abstract float LongestCount { get; }

    /// <summary>Returns how long it counts after it has appeared.</summary>
    public float display(float fadeInTime)
    {
        const float shortestCount = 0.5f;
        // For kills, 5 appear at once, 30 would take 0.3 seconds but get 0.5, 200 take 2, and 900
        // are held to 3.
        var seconds = Total <= MostWithoutCounting ? 0 : Math.Clamp(Total / CountRate, shortestCount, LongestCount);
        fading = CanvasGroup.fadeTo(1, fadeInTime).inRealTime();
        // The delay lets the row fade in before its number moves. It is not part of the returned
        // time, so the caller adds it.
        counting = Tweens.to(this, static count => (float)count.shown, static (count, value) => count.show((int)value), Total, seconds)
            .withDelay(fadeInTime).inRealTime();
        return seconds;
    }

    public void complete()
    {
        fading.complete();
        counting.complete();
    }

    private void show(int value)
    {
        shown = value;
        Text.set($"{value:n0}");
    }
}

public sealed class TotalEnemiesKilledDebriefVisualiser : DebriefCount
{
    protected override int Total => EnemyUnitManager.Instance.TotalEnemiesKilled;

    protected override int MostWithoutCounting => 5;

    protected override float CountRate => 100;

    protected override float LongestCount => 3;
}

/// <summary>
/// At 6 a second, 9 waves take 1.5 seconds, and from 12 on the limit of 2 holds.
/// </summary>
public sealed class TotalWavesSurvivedDebriefVisualiser : DebriefCount
{
    protected override int Total => EnemyWaveSpawnManager.Instance.WavesSurvived;

    protected override int MostWithoutCounting => 1;

    protected override float CountRate => 6;

    protected override float LongestCount => 2;
}
