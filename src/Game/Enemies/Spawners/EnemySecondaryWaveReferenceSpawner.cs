namespace Redoubt;

/// <summary>Sends another spawner's waves down its own paths too.</summary>
public sealed class EnemySecondaryWaveReferenceSpawner : EnemySecondaryWaveSpawner
{
    public EnemySecondaryWaveSpawner ReferenceEnemySecondarySpawner { get; set; } = null!;

    public override IReadOnlyList<SpawningWave> SpawningWaves => ReferenceEnemySecondarySpawner.SpawningWaves;
}
