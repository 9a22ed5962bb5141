namespace Redoubt;

public enum NextWaveSpawnTrigger
{
    /// <summary>A countdown begins with the last enemy of a wave.</summary>
    LastEnemySpawned,

    /// <summary>The next wave waits for the end of this one.</summary>
    LastEnemyDead,
}
