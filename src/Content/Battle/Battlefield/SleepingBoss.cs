using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Lays a boss beside the road, where it sleeps until its wave starts. Not in Survival.</summary>
internal sealed class SleepingBoss : EnhancedBehaviour
{
    public EnemyKind Kind { get; set; } = null!;

    public UnitPath Road { get; set; } = null!;

    public SpawningWave Wave { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (DifficultyManager.Instance.MissionMode == MissionMode.Survival) return;
        // The level wakes all below its enemies when it starts.
        var boss = Kind.Template.place(SceneObject.addChild("Asleep", holder => holder.Active = false));
        boss.Transform.Position = Road.PathPointPositions[0];
        boss.getComponent<EnemyBossUnitEventController>()?.SendSpawnEventOnStart = false;
        boss.add<SetEnemyIdleUntilWaveStarts>(sleep => (sleep.SpawningWave, sleep.Path) = (Wave, Road));
    }
}
