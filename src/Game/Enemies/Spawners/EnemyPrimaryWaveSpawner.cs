namespace Redoubt;

/// <summary>Brings the enemies that a mission is about.</summary>
public sealed class EnemyPrimaryWaveSpawner : EnemyWaveSpawner
{
    public override bool IsPrimaryWave => true;
}
