/*
 * Mends the command centre with a repeating timer that gives one point of health each time it
 * elapses. onHealthFractionChange starts the timer when health drops below full and stops it when
 * health is full again. The length of the period can be changed from outside, as a quick repair
 * does, and the length found at creation is kept to restore it and to tell a quickened repair from
 * the usual one.
 */
namespace Redoubt;

/// <summary>One point of health comes back in each period.</summary>
public sealed partial class CommandCentre
{
    /// <summary>A ruin isn't mended.</summary>
    private const float LeastHealthFraction = 0.0001f;

    private float healthRegenerationTimePerHealthPoint = 15;
    private float originalHealthRegenerationTimePerHealthPoint;
    private StandaloneTimer healthRegenerationTimer = null!;

    /// <summary>Seconds. A change begins a new period.</summary>
    public float HealthRegenerationTimePerHealthPoint
    {
        // A running timer starts over with the new length and loses the time already waited: a
        // change from 15 to 3 after 10 seconds mends 3 seconds later. A timer that is stopped or
        // not yet created takes up the value at its next start.
        get => healthRegenerationTimePerHealthPoint;
        set
        {
            healthRegenerationTimePerHealthPoint = value;
            if (healthRegenerationTimer is { State: TimerState.Running }) startRegeneration();
        }
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        HealthRegenerationTimePerHealthPoint = originalHealthRegenerationTimePerHealthPoint;
    }

    private void createRegenerationTimer()
    {
        originalHealthRegenerationTimePerHealthPoint = healthRegenerationTimePerHealthPoint;
        healthRegenerationTimer = SceneObject.add<StandaloneTimer>().runContinuously();
    }

    private void onHealthFractionChange(float oldFraction, float newFraction)
    {
        // Further hits leave a running timer alone; restarting it at each one would put off the
        // next point for as long as the hits kept coming.
        var isRunning = healthRegenerationTimer.State == TimerState.Running;
        if (newFraction < 1 && !isRunning) startRegeneration();
        else if (newFraction >= 1 && isRunning) healthRegenerationTimer.stop();
    }

    private void startRegeneration() => healthRegenerationTimer.start(healthRegenerationTimePerHealthPoint, regenerate);

    private void regenerate()
    {
        // The last enemy may stand where no gun reaches it, and would gnaw for ever.
        if (AttackableTarget is { Attackers.Count: > 0 } && enemySpawnManager is { CurrentWaveNumber: > 0, IsLastWave: true }
            && healthRegenerationTimePerHealthPoint >= originalHealthRegenerationTimePerHealthPoint) return;
        if (AttackableTarget is { HealthFraction: > LeastHealthFraction and < 1 } target) target.regenerateHealth(1);
    }
}
