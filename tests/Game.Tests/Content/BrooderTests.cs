/*
 * Follows one brooder from its spawner until its eggs have hatched. It compares the manager's
 * counts with the enemies found in the scene, so that the young are counted as the parent is.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>An enemy that brings up others on its way.</summary>
public sealed class BrooderTests : EngineTest
{
    [Fact]
    public void eggsBecomeSpawnlingsThatCountAsTheirParentDoes()
    {
        GameContent.define();
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(5);
        var enemies = GlobalManagerRegistry.getManager<EnemyUnitManager>()!;
        var spawner = Scenes.findFirst<EnemyPrimaryWaveSpawner>(includeInactive: false)!;
        spawner.spawnEnemy(Enemies.Brooder.Template, spawner.AllUnitPaths[0], isPrimaryInWave: true);
        var brooder = Scenes.findFirst<SpawningEnemyUnit>(includeInactive: false)!;
        runFrames(60 * 16);
        // The parent and two spawnlings. As the parent was spawned as primary, its young must
        // appear in the primary count too.
        Assert.Equal((3, 3), (enemies.NumberOfAlivePrimaryWaveEnemies, enemies.TotalNumberOfAliveEnemies));
        var spawnlings = new List<EnemyUnit>();
        Scenes.findAll(spawnlings, includeInactive: false);
        spawnlings.RemoveAll(enemy => enemy == brooder || enemy.IsInCacheOrIsBeingPreparedForCached);
        Assert.Equal([true, true], spawnlings.Select(spawnling => spawnling.UnitPrimaryStateManager!.CurrentState is EnemyMovingAlongPathState));
        // At least one spawnling has less road left than its parent, so it is ahead of it.
        Assert.Contains(spawnlings, spawnling =>
            spawnling.AttackableTarget!.getTotalRemainingDistanceAlongCurrentPath() < brooder.AttackableTarget!.getTotalRemainingDistanceAlongCurrentPath());

        brooder.pathWithoutEggs = 1000;
        runFrames(60 * 8);
        // After 480 more frames there must still be three, with none added or lost.
        Assert.Equal(3, enemies.TotalNumberOfAliveEnemies);
        Assert.Empty(Logged);
    }
}
