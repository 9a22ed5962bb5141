namespace Redoubt;

/// <summary>Tells the level of the arrival and the end of bosses.</summary>
public sealed class EnemyBossEventBroker : SingletonManager
{
    public Callback OnBossSpawnedCallback { get; } = new();

    public Callback OnBossDeadCallback { get; } = new();

    public void onBossSpawned() => OnBossSpawnedCallback.invoke();

    public void onBossDead() => OnBossDeadCallback.invoke();
}
