/*
 * Checks the shock wave, the special attack of the artillery tower at Levels[4]: its reach, its
 * falling damage, and what becomes of an order when the tower is silenced before the wave is sent.
 * Since the tower has to unfold first, order waits until the charge begins, and the times in the
 * tests count from there.
 */
using Redoubt.Content;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

public sealed class ShockWaveTests : ChargedTowerTest
{
    public ShockWaveTests() => build(Towers.Artillery.Levels[4]);

    /// <summary>
    /// Shortly after folding has begun, and well into it.
    /// </summary>
    [Theory]
    [InlineData(0.05f)]
    [InlineData(0.5f)]
    public void anOrderToATowerThatFoldsIsDroppedWhenItIsSilenced(float secondsOfFolding)
    {
        var target = createTarget(4);
        while (Tower.UnitPrimaryStateManager!.CurrentState is not AttackingTargetState) run(Step);
        target.forceCannotBeAttacked();
        while (Tower.UnitPrimaryStateManager.CurrentState is not TowerBaseDeactivatingState) run(Step);
        run(secondsOfFolding);
        // The order is accepted during folding, but it must not survive the silence and come up
        // later.
        Assert.True(Tower.attackSpecial());
        Tower.suppressOffensiveCapabilities(suppressionPeriod: 1);
        Assert.False(Tower.IsSpecialAttackInProgress);
        run(20);
        Assert.True(Tower.IsWeaponsFree);
    }

    [Fact]
    public void itReachesAllAroundTheTowerAndHurtsLessFarAway()
    {
        // The mortar itself can't fire so near.
        TestTarget[] targets = [createTarget(1), createTarget(-1.5f), createTarget(4.5f), createTarget(6)];
        order();
        run(1.3f);
        Assert.All(targets, target => Assert.Equal(1e5f, target.Health));
        run(1.6f);
        var damage = Towers.Artillery.Levels[4].Values.SecondWeapon!.Damage;
        // The share falls by 0.15 for each unit of distance: 1 - 0.15 * 1.5 = 0.775. At 6 nothing
        // arrives, as that is out of reach. Shares are rounded to steps of 1/40.
        Assert.Equal([0.85f, 0.775f, 0.325f, 0], targets.Select(target => MathF.Round((1e5f - target.Health) / damage * 40) / 40));
        Assert.False(Tower.IsSpecialAttackInProgress || Tower.IsWeaponsFree);
        run(12);
        Assert.True(Tower.IsWeaponsFree);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aTowerSilencedAsItChargesSendsNone()
    {
        var target = createTarget(1);
        order();
        // Still charging: in the test above nobody is hurt before 1.3 seconds.
        run(0.7f);
        Tower.suppressOffensiveCapabilities(suppressionPeriod: 1);
        run(3);
        Assert.Equal((1e5f, false), (target.Health, Tower.IsSpecialAttackInProgress));
        Assert.Empty(Logged);
    }

    [Fact]
    public void aWeaponThatIsPutAwayIsSilent()
    {
        // Until it is ordered the weapon is switched off. Asking it for a sound then must not log
        // anything.
        Assert.False(Tower.SpecialAttackWeapon!.IsActiveAndEnabled);
        Tower.SpecialAttackWeapon.playFireAudioClip(loopClip: false, delay: 0);
        Assert.Empty(Logged);
    }

    [Fact]
    public void itAllocatesNothing()
    {
        createTarget(1.5f);
        // Held, so that no wave or shell but the test's own is sent.
        Tower.suppressOffensiveCapabilities(playDisabledAudio: false);
        var launcher = (ShockWaveLauncher)Tower.SpecialAttackWeapon!;
        // The first waves may allocate what later ones use again, so they are sent before
        // counting.
        for (var i = 0; i < 4; i++) sendWave();
        Assert.Equal(0, bytesAllocatedBy(sendWave));

        void sendWave()
        {
            launcher.fire();
            run(3);
        }
    }

    /// <summary>Until the tower has unfolded and begins to charge.</summary>
    private void order()
    {
        Assert.True(Tower.attackSpecial());
        while (Tower.UnitPrimaryStateManager!.CurrentState is not ShockWaveAttackingState) run(Step);
    }
}
