/*
 * Outside Survival missions, waits from its first activation for a boss to spawn, then switches
 * its own scene object off and stops listening, so that later bosses don't reach it.
 */
namespace Redoubt;

/// <summary>Its object makes room for the first boss.</summary>
public sealed class DeactivateOnEnemyBossCreated : EnhancedBehaviour
{
    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (DifficultyManager.Instance.MissionMode != MissionMode.Survival) EnemyBossEventBroker.Instance.OnBossSpawnedCallback.add(onBossSpawned);
    }

    private void onBossSpawned()
    {
        SceneObject.Active = false;
        EnemyBossEventBroker.Instance.OnBossSpawnedCallback.remove(onBossSpawned);
    }
}
