/*
 * Plays a real level to check that artillery spares an enemy standing in a relay field, while a
 * machine gun in the same place does not. The machine gun run is the control: it proves that the
 * platform is near enough for the enemy to be hit at all.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.EnemyUnits;

public sealed class RelayFieldTests : EngineTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void artilleryWaitsUntilAnEnemyHasLeftTheField(bool isArtillery)
    {
        GameContent.define();
        Scenes.load(Levels.WhiteAnvil.Name);
        runFrames(5);
        var field = BattleGround.at(Levels.WhiteAnvil.RelayFields[0]);
        // The nearest platform that is still more than 3.2 units away from the field.
        var platform = PlayerUnitManager.Instance.listAllTowerPlatforms()
            .Where(place => Vector3.Distance(place.Position, field) > 3.2f).MinBy(place => Vector3.Distance(place.Position, field))!;
        var tower = (isArtillery ? Towers.Artillery : Towers.MachineGun).Levels[0];
        platform.deploy(ResourceManager.Instance.loadInstance(tower.Step, Vector3.Zero).getComponent<TowerUpgrade>()!);
        while (platform is not { CurrentTower.IsActivated: true }) runFrames();
        var enemy = EnemyUnitManager.Instance.loadInstance(Enemies.Crusher.Template, field, isPrimaryInWave: false);
        runFrames(60 * 12);
        var target = enemy.AttackableTarget!;
        // Full health is expected for artillery, and damage for the machine gun.
        Assert.Equal(isArtillery, target.Health == target.FullHealthValue);
        if (!isArtillery) return;
        enemy.Position = BattleGround.at(Levels.WhiteAnvil.RelayFields[0] - new Vector2(0, 2));
        runFrames(60 * 12);
        Assert.True(target.Health < target.FullHealthValue);
        // Also a target that walks back in is let go.
        enemy.Position = field;
        // Shots already under way may still land during these frames, so health is read after them
        // and must then stay the same.
        runFrames(60 * 4);
        var health = target.Health;
        runFrames(60 * 12);
        Assert.Equal(health, target.Health);
        Assert.Empty(Logged);
    }
}
