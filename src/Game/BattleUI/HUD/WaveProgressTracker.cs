using Redoubt.Engine;

namespace Redoubt;

/// <summary>How many of the current wave's enemies have come: a bar that is full when the last one is there.</summary>
public sealed class WaveProgressTracker : EnhancedBehaviour, IFadeable
{
    private const float ChangeTime = 0.5f;

    /// <summary>A step that is reached but for rounding counts.</summary>
    private const float Tolerance = 0.001f;

    private static EnemyWaveSpawnManager EnemySpawnManager => EnemyWaveSpawnManager.Instance;

    private int totalNumberOfPrimaryEnemiesInCurrentWave;
    private int numberOfPrimaryEnemiesSpawned;
    private float wantedFraction;
    private Tween change;

    public Image Bar { get; set; } = null!;

    /// <summary>The bar grows by whole steps of this size; 0 for any size.</summary>
    public float UpdateInterval { get; set; }

    public float ProgressFraction
    {
        get => Bar.FillAmount;
        set => Bar.FillAmount = value;
    }

    public float getAlpha() => Bar.Colour.A;

    public void setAlpha(float alpha) => Bar.Colour = Bar.Colour.withAlpha(alpha);

    /// <summary>It goes on counting while it is hidden.</summary>
    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        EnemySpawnManager.OnWaveNumberChangeCallback.add(onWaveNumberChange);
        EnemyUnitManager.Instance.OnPrimaryEnemySpawnedCallback.add(onPrimaryEnemySpawned);
        if (EnemySpawnManager.CurrentWaveNumber > 0) onWaveNumberChange(EnemySpawnManager.CurrentWaveNumber);
    }

    private void onWaveNumberChange(int waveNumber)
    {
        totalNumberOfPrimaryEnemiesInCurrentWave = EnemySpawnManager.getTotalPrimaryEnemiesInWave(waveNumber);
        numberOfPrimaryEnemiesSpawned = 0;
        changeTo(0);
    }

    private void onPrimaryEnemySpawned()
    {
        if (totalNumberOfPrimaryEnemiesInCurrentWave == 0) return;
        numberOfPrimaryEnemiesSpawned++;
        var fraction = MathF.Min(1, (float)numberOfPrimaryEnemiesSpawned / totalNumberOfPrimaryEnemiesInCurrentWave);
        if (UpdateInterval > 0 && fraction < 1) fraction = MathF.Floor(fraction / UpdateInterval + Tolerance) * UpdateInterval;
        if (!fraction.approximately(wantedFraction)) changeTo(fraction);
    }

    private void changeTo(float fraction)
    {
        wantedFraction = fraction;
        change.kill();
        change = Tweens.to(this, static bar => bar.ProgressFraction, static (bar, value) => bar.ProgressFraction = value, fraction, ChangeTime);
    }
}
