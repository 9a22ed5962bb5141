namespace Redoubt;

/// <summary>Its object makes room for the first boss.</summary>
public sealed class DeactivateOnEnemyBossCreated : InjectableEnhancedBehaviour
{
    public MissionMode missionModeMask = MissionMode.Medium | MissionMode.Hard;

    [InjectManager] private DifficultyManager difficultyManager = null!;
    [InjectManager] private EnemyBossEventBroker enemyBossEventBroker = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if ((missionModeMask & difficultyManager.MissionMode) != 0) enemyBossEventBroker.OnBossSpawnedCallback += onBossSpawned;
    }

    private void onBossSpawned()
    {
        SceneObject.Active = false;
        enemyBossEventBroker.OnBossSpawnedCallback -= onBossSpawned;
    }
}
