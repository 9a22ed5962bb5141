/*
 * Exchanges and sells towers on the platforms of a running level, many at once in a fight and then
 * a single one that the scene brought along. Each test loads the level itself, gives its orders
 * and runs 500 frames, so that the towers can leave or get ready before the platforms are
 * examined.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.TowerUnits;

public sealed class TowerExchangeTests : EngineTest
{
    [Fact]
    public void towersAreUpgradedAndSoldInTheMiddleOfABattle()
    {
        GameContent.define();
        Scenes.load("Test range");
        runFrames(500);
        var platforms = new List<TowerPlatform>();
        Scenes.findAll(platforms, includeInactive: false);
        // Comparing with true also drops platforms without a tower, for which the chain yields
        // null.
        platforms.RemoveAll(platform => platform.CurrentTower?.MenuActions.Available.OfType<TowerUpgrade>().Any() != true);
        // The names are copied into a list now, because after deploy the same query would read
        // those of the new towers.
        var old = platforms.Select(platform => platform.CurrentTower!.Name).ToList();
        foreach (var platform in platforms) platform.deploy(platform.CurrentTower!.MenuActions.Available.OfType<TowerUpgrade>().First());
        runFrames(50 * 10);
        for (var i = 0; i < platforms.Count; i++)
        {
            Assert.NotEqual(old[i], platforms[i].CurrentTower!.Name);
            Assert.True(platforms[i].CurrentTower is { IsActivated: true, IsWeaponsFree: true });
        }

        foreach (var platform in platforms) platform.sell(0.5f);
        runFrames(50 * 10);
        Assert.All(platforms, platform => Assert.Null(platform.CurrentTower));
        Assert.Empty(Logged);
    }

    [Fact]
    public void aPlatformForgetsTheTowerThatStoodThereFromTheStart()
    {
        GameContent.define();
        Scenes.load("Test range");
        runFrames(5);
        var platform = PlayerUnitManager.Instance.listAllTowerPlatforms().First(place => place.CurrentTower is not null);
        var tower = platform.CurrentTower!;
        platform.sell(0.5f);
        runFrames(50 * 10);
        Assert.True(tower.IsInCache);

        // It comes back elsewhere, and fires.
        tower.SceneObject.Active = true;
        var picture = (TowerSpriteAnimationManager)tower.UnitAnimationManager!;
        (picture.Attacking, picture.InflictingDamage) = (true, true);
        // The old platform resets its own animation. The picture of the sold tower must go on
        // playing, which shows that the platform no longer holds on to it.
        platform.UnitAnimationManager!.reset();
        Assert.True(picture.IsPlaying);
    }
}
