namespace Redoubt;

/// <summary>Its object makes room for the first boss.</summary>
public sealed class DeactivateOnEnemyBossCreated : EnhancedBehaviour
{
    public MissionMode missionModeMask = MissionMode.Medium | MissionMode.Hard;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if ((missionModeMask & DifficultyManager.Instance.MissionMode) != 0)
            EnemyBossEventBroker.Instance.OnBossSpawnedCallback.add(onBossSpawned);
    }

    private void onBossSpawned()
    {
        SceneObject.Active = false;
        EnemyBossEventBroker.Instance.OnBossSpawnedCallback.remove(onBossSpawned);
    }
}
