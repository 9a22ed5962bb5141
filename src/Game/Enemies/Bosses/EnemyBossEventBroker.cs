namespace Redoubt;

/// <summary>Tells the level of the arrival and the end of bosses.</summary>
public sealed class EnemyBossEventBroker : SingletonManager
{
    public Action? OnBossSpawnedCallback { get; set; }

    public Action? OnBossDeadCallback { get; set; }

    public void onBossSpawned() => OnBossSpawnedCallback.callEach();

    public void onBossDead() => OnBossDeadCallback.callEach();
}
