/*
 * Checks a mortar at Levels[4], built anew for each test: what one shell does to its target, and
 * when the tower folds up. It stays unfolded, though idle, while an enemy is too near to be shot
 * at, and folds once he is far away.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

public sealed class PulseMortarTests : ChargedTowerTest
{
    public PulseMortarTests() => build(Towers.Artillery.Levels[4]);

    [Fact]
    public void aShellHurtsWhomItFallsOnOnceAndInFull()
    {
        var target = createTarget(4);
        while (target.Health == 1e5f) run(0.1f);
        run(1);
        // It has grazed the target before.
        Assert.InRange((1e5f - target.Health) / Towers.Artillery.Levels[4].Values.Damage, 0.9f, 1.001f);
        Assert.Empty(Logged);
    }

    [Fact]
    public void itStaysUnfoldedWhileSomebodyIsInItsDeadGround()
    {
        var target = createTarget(4);
        run(5);
        // Too near for the mortar; 20 further below is out of its range.
        target.Transform.Position = Platform.Position + Vector3.UnitX;
        run(10);
        Assert.IsType<TowerIdleState>(Tower.UnitPrimaryStateManager!.CurrentState);
        target.Transform.Position = Platform.Position + Vector3.UnitX * 20;
        run(10);
        Assert.IsType<TowerDeactivatedState>(Tower.UnitPrimaryStateManager.CurrentState);
    }
}
