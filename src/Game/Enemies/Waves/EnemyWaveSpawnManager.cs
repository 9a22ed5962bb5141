namespace Redoubt;

/// <summary>Runs the mission's waves.</summary>
public sealed partial class EnemyWaveSpawnManager : SingletonManager
{
    /// <summary>Counted from 1; 0 before the first.</summary>
    public int CurrentWaveNumber { get; private set; }
}
