namespace Redoubt;

/// <summary>What sets the pace of a <see cref="RandomEnemyWave"/>.</summary>
public enum SpawnMode
{
    RandomPeriod,
    Curve,
}
