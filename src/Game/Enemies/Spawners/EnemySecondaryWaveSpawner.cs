namespace Redoubt;

/// <summary>
/// Brings enemies beside the primary ones, which nobody waits for. On the object of a primary spawner it keeps to that one's
/// waves.
/// </summary>
public class EnemySecondaryWaveSpawner : EnemyWaveSpawner
{
    private EnemyPrimaryWaveSpawner? enemyPrimarySpawner;

    public sealed override bool IsPrimaryWave => false;

    public override bool canSpawnWave(int waveNumber) =>
        enemyPrimarySpawner?.canSpawnWave(waveNumber) != false && base.canSpawnWave(waveNumber);

    protected override void onCreated()
    {
        base.onCreated();
        enemyPrimarySpawner = getComponent<EnemyPrimaryWaveSpawner>();
    }
}
