/*
 * Checks the special attacks of the two highest plasma towers used here: Levels[3] fires faster
 * for a while, and Levels[4] throws a ball of lightning and then rests. The colour and sprite of
 * the light on the weapon show the phase: a colour other than the usual one means that the attack
 * has begun, and the usual one must return afterwards, also when the tower is silenced.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

public sealed class PlasmaSpecialAttackTests : ChargedTowerTest
{
    /// <summary>
    /// Looked up at each use from the weapon that is primary at that moment, because the weapon may
    /// change during a test.
    /// </summary>
    private SpriteRenderer Light =>
        Tower.CurrentPrimaryWeapon!.SceneObject.getComponentInChildren<TowerChargeSpriteAnimationController>(includeInactive: false)!.SpriteRenderer!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void anOverchargedTowerStrikesEvery7TenthsOfASecond(bool isFighting)
    {
        build(Towers.PlasmaGun.Levels[3]);
        // The order is given either in the middle of a fight or with nobody there; in the second
        // case the target comes right after it.
        var target = isFighting ? createTarget(2.5f) : null;
        run(8);
        var usualColour = Light.Colour;
        Assert.True(Tower.attackSpecial());
        target ??= createTarget(2.5f);
        run(3);
        var before = target.Health;
        var wasLit = false;
        for (var time = 0f; time < 5.6f; time += Step)
        {
            run(Step);
            wasLit |= Light.Sprite is not null;
        }

        // 5.6 seconds at 0.7 a shot make 8 shots, of which one may fall just outside the time
        // measured.
        Assert.InRange((before - target.Health) / Towers.PlasmaGun.Levels[3].Values.SecondWeapon!.Damage, 7, 8.1f);
        Assert.True(wasLit);
        Assert.NotEqual(usualColour, Light.Colour);

        run(13);
        Assert.Equal(usualColour, Light.Colour);
        before = target.Health;
        run(10);
        Assert.InRange((before - target.Health) / Towers.PlasmaGun.Levels[3].Values.Damage, 4, 5.1f);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aStormTowerThrowsABallOfLightningAndRests()
    {
        build(Towers.PlasmaGun.Levels[4]);
        var usualColour = Light.Colour;
        // Out of the tower's own reach, but not out of the ball's.
        TestTarget[] targets = [createTarget(5), createTarget(6), createTarget(7)];
        // The ball goes to 3.5, so the targets are 1.5, 2.5 and 3.5 away from it.
        Assert.True(Tower.attackSpecial(Platform.Position + Vector3.UnitX * 3.5f));
        while (Light.Colour == usualColour) run(Step);
        run(0.8f);
        Assert.NotNull(Light.Sprite);
        Assert.All(targets, target => Assert.Equal(1e5f, target.Health));
        run(2.5f);
        // Exactly one Damage less: the ball strikes each of them once, however far away.
        Assert.All(targets, target => Assert.Equal(1e5f - Towers.PlasmaGun.Levels[4].Values.Damage, target.Health));
        Assert.False(Tower.IsSpecialAttackInProgress || Tower.IsWeaponsFree);
        Assert.Equal((usualColour, null), (Light.Colour, Light.Sprite));
        run(9);
        Assert.True(Tower.IsWeaponsFree);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aTowerSilencedAsItChargesThrowsNothing()
    {
        build(Towers.PlasmaGun.Levels[4]);
        var usualColour = Light.Colour;
        var target = createTarget(5);
        Assert.True(Tower.attackSpecial(Platform.Position + Vector3.UnitX * 3.5f));
        while (Light.Colour == usualColour) run(Step);
        // The colour has just changed, so the charge is broken off at its very beginning.
        Tower.suppressOffensiveCapabilities(suppressionPeriod: 1);
        run(4);
        Assert.Equal((1e5f, usualColour, false), (target.Health, Light.Colour, Tower.IsSpecialAttackInProgress));
        Assert.Empty(Logged);
    }
}
