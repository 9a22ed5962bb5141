/*
 * Plays the command centre's abilities, quick repair and airstrike, in the real first mission
 * through clicks, taps and keys. A test calls begin with the research it wants, which loads the
 * level and picks the target on the enemies' path. It then calls charge to fill the buttons and
 * strike or click to use them. What follows is read from the buttons, the input mode and the
 * health of a victim placed near the target.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Player;

/// <summary>A finger calls for what the command centre has to offer, in the first mission and with the research for it.</summary>
public sealed class AbilityTests : EngineTest
{
    /// <summary>
    /// Ids by which begin looks up upgrades in the research tree.
    /// </summary>
    private const int Airstrike = 420, Damage = 610, Speed = 620, Recharge = 600, BlastRange = 630, Reuse = 640, RepairTime = 450;

    /// <summary>
    /// Set by begin, so it is valid only after that call.
    /// </summary>
    private Vector3 target;

    public AbilityTests() => GameContent.define();

    private static SpecialAbilityManager Panel => SpecialAbilityManager.Instance;

    private static InputManager Hands => InputManager.Instance;

    private static Camera View => CameraManager.Instance.MainCamera;

    private static CommandCentreQuickRepairButton Repair => find<CommandCentreQuickRepairButton>();

    private static BombingRunButton Strike => find<BombingRunButton>();

    [Fact]
    public void abilitiesChargeFromTheFirstWaveOnAndFasterWhenOneIsCalledEarly()
    {
        begin();
        run(5);
        // Five seconds without a wave charge nothing.
        Assert.Equal(0, Repair.FractionCharged);
        startWaves();
        run(50.5f);
        // Half full after 50 s, so a full charge takes about 100 s, and both buttons fill at the
        // same pace.
        Assert.Equal(0.5f, Repair.FractionCharged, 0.011f);
        Assert.Equal(0, Strike.FractionCharged - Repair.FractionCharged, 0.001f);
        ScoreManager.Instance.onEarlyWaveCall(12);
        run(0.6f);
        // The early call brings about 0.2 within 0.6 s, in which the normal pace would give less
        // than 0.01.
        Assert.Equal(0.7f, Repair.FractionCharged, 0.02f);

        // The rest at once: it counts as full without another step.
        RechargeableButtonManager.Instance.onEarlyWaveCall(30);
        run(0.55f);
        Assert.Equal(1, Repair.FractionCharged);
        Assert.Empty(Logged);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(15, RepairTime)]
    public void aQuickRepairHealsFiveTimesAsFastAndThenTheButtonChargesAgain(float seconds, params int[] research)
    {
        begin(research);
        var centre = CommandCentreManager.Instance.CommandCentre!;
        // Not charged yet, so the click must leave the regeneration time at 15.
        click(Repair);
        Assert.Equal(15, centre.HealthRegenerationTimePerHealthPoint);
        charge();
        click(Repair);
        Assert.Equal((3, 0), (centre.HealthRegenerationTimePerHealthPoint, Repair.FractionCharged));
        run(seconds - 0.5f);
        Assert.True(CommandCentreManager.Instance.IsQuickRepairInProgress);
        // Half a second before the end the repair still runs, and the button doesn't charge in the
        // meantime.
        Assert.Equal((3, 0), (centre.HealthRegenerationTimePerHealthPoint, Repair.FractionCharged));
        run(3);
        Assert.False(CommandCentreManager.Instance.IsQuickRepairInProgress);
        Assert.Equal(15, centre.HealthRegenerationTimePerHealthPoint);
        // The repair ended about 2.5 s ago, which is 0.025 of a charge of 100 s. Charging during
        // the repair would give far more.
        Assert.InRange(Repair.FractionCharged, 0.01f, 0.03f);
        Assert.Equal(1, Panel.getNumberOfTimesAbilityUsed(AbilityClass.QuickRepair));
        Assert.Empty(Logged);
    }

    [Fact]
    public void whatIsntResearchedIsLocked()
    {
        begin();
        Assert.Equal((true, false), (Panel.isAbilityAvailable(AbilityClass.QuickRepair), Panel.isAbilityAvailable(AbilityClass.Bomber)));
        // Fills the buttons, so that only the missing research can stop the click.
        charge();
        click(Strike);
        Assert.Equal((false, InputMode.Standard), (Strike.IsInputModeActive, Hands.InputMode));
    }

    [Fact]
    public void theChoiceOfAPlaceCanBeCancelledInManyWays()
    {
        begin(Airstrike);
        click(Strike);
        Assert.Equal(InputMode.Standard, Hands.InputMode);
        charge();
        // The four ways are a second click on the same button, a click on another one, the Escape
        // key and the right mouse button, which is passed to tap in place of a finger.
        foreach (var cancel in new Action[] { () => click(Strike), () => click(Repair), pressEscape, () => tap(target, Input.RightMouseButton) })
        {
            // Repeated in each round because clicking the repair button may use up its charge.
            charge();
            click(Strike);
            Assert.Equal((true, InputMode.PickPositionOnPath), (Strike.IsInputModeActive, Hands.InputMode));
            Input.mouseMoved(View.worldToScreen(target).asVector2());
            runFrames(2);
            // The mark follows the pointer before anything is tapped.
            Assert.InRange(Vector3.Distance(find<StrikeMark>().Position, target), 0, 0.1f);
            cancel();
            Assert.Null(Scenes.findFirst<StrikeMark>(includeInactive: false));
            // Cancelling costs nothing: the button is still full.
            Assert.Equal((false, InputMode.Standard, 1), (Strike.IsInputModeActive, Hands.InputMode, Strike.FractionCharged));
        }

        // Escape was used up by the cancelling and didn't open the menu as well.
        Assert.False(InGameUIManager.Instance.IsInGameMenuOpen);
        Assert.Equal(0, Panel.getNumberOfTimesAbilityUsed(AbilityClass.Bomber));

        // Beside the road the player may try again.
        click(Strike);
        tap(BattleGround.at(new(1.4f, 1.6f)));
        Assert.Equal(InputMode.PickPositionOnPath, Hands.InputMode);
        Assert.Empty(Logged);
    }

    [Fact]
    public void nobodyAimsWhenTheMissionIsOver()
    {
        begin(Airstrike);
        charge();
        click(Strike);
        // Fetched before the HUD goes, as find sees only active objects.
        var strike = Strike;
        InGameUIManager.Instance.disableInGameHUD();
        tap(target);
        Assert.Equal((false, InputMode.Standard, 1), (strike.IsInputModeActive, Hands.InputMode, strike.FractionCharged));
        Assert.Empty(Logged);
    }

    [Fact]
    public void researchChangesTheAirstrike()
    {
        // The plain strike is the measure for the researched ones below; each call of bomb starts
        // the mission anew.
        var (loss, arrival) = bomb(distance: 0.5f);
        Assert.InRange(loss, 600 * 0.7f, 600);
        // Out of reach without research; the longer blast range below reaches the same distance.
        Assert.Equal(0, bomb(distance: 2.8f).Loss);
        Assert.InRange(bomb(distance: 0.5f, Damage).Loss / loss, 1.24f, 1.26f);
        // The time shrinks to about 0.8, as it does at 1.25 times the speed.
        Assert.InRange(bomb(distance: 0.5f, Speed).Arrival / arrival, 0.78f, 0.84f);
        Assert.True(bomb(distance: 2.8f, BlastRange).Loss > 0);

        begin(Airstrike, Recharge);
        Assert.Equal(48, Strike.ChargeTime);

        // Two for each charge; the second bomber doesn't lead the first one astray.
        begin(Airstrike, Reuse);
        charge();
        var victim = addVictim(0.5f);
        strike(target);
        run(1.3f);
        // The first of the two uses leaves the charge full; only the second one empties it.
        Assert.Equal(1, Strike.FractionCharged);
        strike(target + Vector3.UnitX * 0.2f);
        run(6);
        // The second bomb falls 0.2 nearer to the victim, so the sum is only roughly twice the
        // single loss. A bomber that missed would leave it near one.
        Assert.InRange(1e5f - victim.Health, loss * 1.8f, loss * 2.2f);
        Assert.InRange(Strike.FractionCharged, 0.01f, 0.1f);
        // Passes if no bomber is found or the one found is back in the pool; otherwise the bomber
        // itself appears in the failure.
        Assert.Null(Scenes.findFirst<BomberUnit>(includeInactive: false) is { IsInCache: false } left ? left : null);
        Assert.Empty(Logged);
    }

    private static T find<T>() where T : Component => Scenes.findFirst<T>(includeInactive: false)!;

    private static void startWaves() => EnemyWaveSpawnManager.Instance.tryCallNextWave();

    private static void run(float seconds) => runFrames((int)MathF.Round(seconds / FrameTime));

    private static void click(BaseButton button)
    {
        button.Button.click();
        runFrames(3);
    }

    private static void pressEscape()
    {
        Input.keyPressed(Key.Escape);
        Input.keyReleased(Key.Escape);
        runFrames(3);
    }

    private static void tap(Vector3 place, long finger = 1)
    {
        var pixel = View.worldToScreen(place).asVector2();
        Input.touchBegan(finger, pixel);
        // The frame between touch and release lets the game see them as two events.
        runFrames();
        Input.touchEnded(finger, pixel);
        runFrames(3);
    }

    private static void strike(Vector3 place)
    {
        click(Strike);
        tap(place);
        // Back in standard mode means that the place was accepted; a tap beside the road would
        // leave the choice open.
        Assert.Equal(InputMode.Standard, Hands.InputMode);
    }

    private void begin(params int[] research)
    {
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(3);
        var owned = PurchasedUpgradeManager.Instance;
        // Removes what an earlier begin in the same test bought. The level is loaded once to reach
        // the manager and again so that the mission starts with the new research.
        owned.sellAllPurchases();
        foreach (var id in research) owned.registerNewPurchase(ResearchTree.All.getPurchasableUpgrade(id)!);
        Scenes.load(Levels.KarstLanding.Name);
        run(2.5f);
        var paths = new List<UnitPath>();
        Scenes.findAll(paths, includeInactive: false);
        // The point of the first path that lies nearest to the world's origin.
        target = paths[0].PathPointPositions.MinBy(point => point.Length());
    }

    /// <summary>Begins the waves, too, but nobody comes.</summary>
    private static void charge()
    {
        RechargeableButtonManager.Instance.InstantChargeForTesting = true;
        var waves = EnemyWaveSpawnManager.Instance;
        // Abilities charge only after the first wave was called, and calling again would start a
        // further wave.
        if (waves.CurrentWaveNumber == 0) startWaves();
        run(1.2f);
        // Switched off again, so that tests can watch the normal pace after a use.
        RechargeableButtonManager.Instance.InstantChargeForTesting = false;
    }

    private AttackableTarget addVictim(float distance)
    {
        var enemy = ResourceManager.Instance.loadInstance(Enemies.Ripper.Template, target + Vector3.UnitX * distance);
        var victim = enemy.getComponent<AttackableTarget>()!;
        // Enough health to survive two strikes, so the loss isn't cut off by death.
        victim.baseHealth = 1e5f;
        return victim;
    }

    /// <returns>What an enemy at the distance loses, and the seconds until then.</returns>
    private (float Loss, float Arrival) bomb(float distance, params int[] research)
    {
        begin([Airstrike, .. research]);
        charge();
        // Has to follow begin, which reloads the level and would remove the victim.
        var victim = addVictim(distance);
        var health = victim.Health;
        strike(target);
        var frames = 0;
        // Stops at the first loss or after 400 frames. After a miss the loss is 0 and the arrival
        // says nothing.
        for (; frames < 400 && victim.Health == health; frames++) runFrames();
        runFrames(5);
        return (health - victim.Health, frames * FrameTime);
    }
}
