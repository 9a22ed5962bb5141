namespace Redoubt;

/// <summary>Makes an enemy a boss: the level hears of its arrival and of its end.</summary>
public sealed class EnemyBossUnitEventController : EnhancedBehaviour
{
    private EnemyBossEventBroker? enemyBossEventBroker;

    /// <summary>A boss that sleeps on the battlefield is announced when it rises instead.</summary>
    public bool SendSpawnEventOnStart { get; set; } = true;

    public void onBossSpawned() => enemyBossEventBroker?.onBossSpawned();

    public override void onRelease()
    {
        base.onRelease();
        enemyBossEventBroker?.onBossDead();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        enemyBossEventBroker = EnemyBossEventBroker.IfPresent;
        if (SendSpawnEventOnStart) onBossSpawned();
    }
}
