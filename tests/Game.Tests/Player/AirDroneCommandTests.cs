/*
 * Works the air drone through its on-screen buttons and simulated touches in the test range level.
 * A test starts with begin, which owns the given research and loads the level, then fills the
 * buttons with charge, and only then can call send the drone to a tower. The helpers click, tap
 * and run let frames pass themselves, so assertions see the game after it has reacted. Buttons and
 * managers are looked up again at each use, because begin loads the level anew.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Player;

/// <summary>A finger calls the air drone and tells it what to do, with the research for it.</summary>
public sealed class AirDroneCommandTests : EngineTest
{
    /// <summary>
    /// Ids in the research tree. Drone is the base that unlocks the drone at all; measure adds the
    /// others to it one at a time.
    /// </summary>
    private const int Drone = 410, Recharge = 500, FlightTime = 510, RocketTime = 520, Speed = 530, Reuse = 540;

    public AirDroneCommandTests() => GameContent.define();

    private static AirDroneManager Drones => AirDroneManager.Instance;

    private static InputMode Mode => InputManager.Instance.InputMode;

    private static AirDroneButton Main => find<AirDroneButton>();

    private static AirDroneMissileButton Missiles => find<AirDroneMissileButton>();

    private static AirDroneMoveButton Move => find<AirDroneMoveButton>();

    private static AirDroneShieldButton Shield => find<AirDroneShieldButton>();

    [Fact]
    public void aFingerLeadsItThroughAFlight()
    {
        begin(Drone);
        // Nothing is charged yet, so this click must not change the input mode.
        click(Main);
        Assert.Equal(InputMode.Standard, Mode);
        charge();
        click(Main);
        Assert.Equal(InputMode.SelectPlayerUnitForSpecialAbility, Mode);
        // A second click on the same button takes the choice back without spending the charge.
        click(Main);
        Assert.Equal(InputMode.Standard, Mode);
        call(findTower(11));
        Assert.Equal((InputMode.Standard, 0), (Mode, Main.FractionCharged));
        Assert.Equal((true, true, false), (isShown(Missiles), isShown(Move), isShown(Shield)));

        // On its way it can't be sent elsewhere.
        click(Main);
        click(Move);
        Assert.Equal(InputMode.Standard, Mode);
        // The shield button serves as the sign of arrival: it is hidden on the way and shown once
        // the drone is over its tower.
        run(4);
        Assert.True(isShown(Shield));
        click(Move);
        Assert.Equal(InputMode.SelectPlayerUnitForSpecialAbility, Mode);
        // The drone already supports this tower, so the tap is refused and the game keeps waiting
        // for another one.
        tap(findTower(11).Position);
        Assert.Equal(InputMode.SelectPlayerUnitForSpecialAbility, Mode);
        // One command replaces another directly; the pending move needn't be cancelled first.
        click(Missiles);
        Assert.Equal(InputMode.PickPositionOnPath, Mode);
        click(Move);
        tap(findTower(13).Position);
        Assert.Equal((InputMode.Standard, false), (Mode, isShown(Shield)));
        run(5);
        Assert.Equal([findTower(13)], Drones.SupportedUnits);

        click(Shield);
        // A frame with the drone circling and the shield up must not allocate memory.
        Assert.Equal(0, bytesAllocatedBy(() => runFrames()));
        Assert.Equal((true, true, false), (findTower(13).AttackableTarget!.IsShielded, isShown(Shield), Shield.Button.Enabled));
        // The shield lasts about 10 seconds. Without the Reuse research it is good for one use per
        // flight, so its button then goes away.
        run(10.1f);
        Assert.Equal((false, false), (findTower(13).AttackableTarget!.IsShielded, isShown(Shield)));

        // Leaves the missile choice open while the flight ends, which must put the mode back to
        // Standard by itself.
        click(Missiles);
        run(10.5f);
        Assert.Equal((false, InputMode.Standard), (isShown(Missiles) || isShown(Move), Mode));
        run(3);
        // Charging restarts only after the flight: 0.05 of 60 seconds is 3 seconds, while counting
        // from the call would give more than half.
        Assert.InRange(Main.FractionCharged, 0.01f, 0.05f);
        Assert.Equal(1, SpecialAbilityManager.Instance.getNumberOfTimesAbilityUsed(AbilityClass.AirDrone));
        Assert.Empty(Logged);
    }

    [Fact]
    public void missilesHitWhatTheFingerPointsAt()
    {
        begin(Drone);
        charge();
        call(findTower(11));
        run(4);
        var place = BattleGround.at(new(1.2f, 4));
        var enemy = ResourceManager.Instance.loadInstance(Enemies.Ripper.Template, place);
        var victim = enemy.getComponent<AttackableTarget>()!;
        run(0.1f);
        // Enough health to survive both missiles and the towers, so that the loss can be measured.
        victim.setMaxHealth(1000);
        var health = victim.Health;
        click(Missiles);
        // The mode stays at picking after a shot, so two taps fire twice. The lower bound below is
        // two hits of 150 less 5 percent, or 285.
        tap(place);
        tap(place);
        run(3);
        // The towers do some damage, too.
        Assert.InRange(health - victim.Health, 2 * 150 * 0.95f, 560);
        Assert.Equal(InputMode.PickPositionOnPath, Mode);
        Assert.Empty(Logged);
    }

    [Fact]
    public void researchChangesIt()
    {
        // Without the Drone research even a charged button does nothing.
        begin();
        charge();
        click(Main);
        Assert.Equal(InputMode.Standard, Mode);

        // The first row is the base. FlightTime adds a quarter (30 to 37.5), RocketTime 30 percent
        // (15 to 19.5), and Recharge takes a fifth off (60 to 48).
        Assert.Equal((30, 15, 60), measure(out var arrival));
        Assert.Equal((37.5f, 15, 60), measure(out _, FlightTime));
        Assert.Equal((30, 19.5f, 60), measure(out _, RocketTime));
        Assert.Equal((30, 15, 48), measure(out _, Recharge));
        measure(out var fastArrival, Speed);
        Assert.InRange(fastArrival / arrival, 0.78f, 0.83f);

        // measure returns with the drone just arrived over tower 11, and the shield is tried in
        // that same flight. Reuse allows a second shield, but no third.
        measure(out _, Reuse);
        click(Shield);
        run(10.1f);
        Assert.True(isShown(Shield) && Shield.Button.Enabled);
        click(Shield);
        Assert.True(findTower(11).AttackableTarget!.IsShielded);
        run(10.1f);
        Assert.False(isShown(Shield));
    }

    /// <returns>Seconds that the buttons show for the drone and its missiles, and the charge time.</returns>
    private static (float Flight, float Missiles, float Charge) measure(out float arrival, params int[] research)
    {
        begin([Drone, .. research]);
        charge();
        var flight = 0f;
        // Must be added before the call, since the flight time is reported when the drone is sent.
        Drones.OnActionExecutedCallback.add(seconds => flight = seconds);
        call(findTower(11));
        var frames = 0;
        // Counts frames until the drone supports its tower; the cap of 500 keeps a drone that
        // never arrives from hanging the test.
        while (Drones.SupportedUnits.Count == 0 && frames < 500)
        {
            runFrames();
            frames++;
        }

        arrival = frames * FrameTime;
        return (flight, Drones.MissileAbilityTime, Main.ChargeTime);
    }

    /// <summary>
    /// Loads the level twice: the first time to reach the purchase manager and replace what an
    /// earlier begin left there, the second so that the level starts with the new purchases.
    /// </summary>
    private static void begin(params int[] research)
    {
        Scenes.load(Levels.TestRange.Name);
        runFrames(3);
        var owned = PurchasedUpgradeManager.Instance;
        owned.sellAllPurchases();
        foreach (var id in research) owned.registerNewPurchase(ResearchTree.All.getPurchasableUpgrade(id)!);
        Scenes.load(Levels.TestRange.Name);
        run(2.5f);
    }

    private static void charge()
    {
        var buttons = RechargeableButtonManager.Instance;
        // Switched on only briefly, so that later recharging runs at its real speed and can be
        // checked.
        buttons.InstantChargeForTesting = true;
        run(1.2f);
        buttons.InstantChargeForTesting = false;
    }

    private static void call(TowerUnit tower)
    {
        click(Main);
        tap(tower.Position);
    }

    private static TowerUnit findTower(int site) =>
        PlayerUnitManager.Instance.listAllTowerPlatforms().ElementAt(site).CurrentTower!;

    /// <summary>
    /// Includes inactive objects, because the tests also ask about buttons that are hidden.
    /// </summary>
    private static T find<T>() where T : Component => Scenes.findFirst<T>(includeInactive: true)!;

    private static bool isShown(BaseButton button) => button.SceneObject.ActiveInHierarchy;

    private static void run(float seconds) => runFrames((int)MathF.Round(seconds / FrameTime));

    private static void click(BaseButton button)
    {
        button.Button.click();
        runFrames(3);
    }

    /// <summary>
    /// Sends a real touch through the camera, unlike click, which calls the button directly. Press
    /// and release fall in different frames at the same pixel.
    /// </summary>
    private static void tap(Vector3 place)
    {
        var pixel = CameraManager.Instance.MainCamera.worldToScreen(place).asVector2();
        Input.touchBegan(1, pixel);
        runFrames();
        Input.touchEnded(1, pixel);
        runFrames(3);
    }
}
