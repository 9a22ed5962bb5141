/*
 * Gathers the living enemies on each sixth call of look, compares their number with the counts of
 * EnemyUnitManager and hands them to the watches. All watches share one Faults, which reports what
 * they find broken.
 */
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>Finds who lives, and shows them to all who watch over the rules of a battle.</summary>
internal sealed class FightWatch
{
    private const int FramesBetweenLooks = 6;

    private readonly Faults faults;
    private readonly IWatch[] watches;
    private readonly List<SceneObject> found = [];
    private readonly List<EnemyUnit> enemies = [];
    private int frames;

    public FightWatch(Fight fight, FightFigures figures)
    {
        faults = new(fight);
        watches = [new WalkWatch(faults), new GateWatch(faults, figures), new QueueWatch(faults), new WallWatch(faults, figures), new TowerWatch(faults)];
    }

    /// <summary>In each frame.</summary>
    public void look()
    {
        if (++frames % FramesBetweenLooks != 0) return;
        enemies.Clear();
        addEnemies(GlobalTags.IN_PRIMARY_WAVE);
        // Taken between the two searches: here the list holds the primary wave only, afterwards
        // both.
        var primary = enemies.Count;
        addEnemies(GlobalTags.IN_SECONDARY_WAVE);
        var manager = EnemyUnitManager.Instance;
        faults.check(null, "has miscounted the enemies", manager.TotalNumberOfAliveEnemies != enemies.Count || manager.NumberOfAlivePrimaryWaveEnemies != primary,
            details: () => $": {manager.NumberOfAlivePrimaryWaveEnemies} of {manager.TotalNumberOfAliveEnemies} instead of {primary} of {enemies.Count}");
        // The list is cleared and filled again at the next look, so a watch must not keep it.
        foreach (var watch in watches) watch.look(enemies);
    }

    private void addEnemies(string tag)
    {
        Scenes.findWithTag(tag, found);
        // Tagged objects that have no EnemyUnit, are in the cache or have no health left are
        // passed over.
        foreach (var one in found)
            if (one.getComponent<EnemyUnit>() is { IsInCacheOrIsBeingPreparedForCached: false, AttackableTarget.Health: > 0 } enemy) enemies.Add(enemy);
        found.Clear();
    }
}
