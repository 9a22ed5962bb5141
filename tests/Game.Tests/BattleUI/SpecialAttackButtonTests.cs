/*
 * Plays the first mission with a simulated finger to order the special attacks of towers: one that
 * starts at a tap, and others that need a place or a flyer picked first. The constructor loads the
 * level and collects refusals; build then puts a tower on a free platform, long runs of 0.05
 * second frames charge it, and tap works menu and map. startPicking, pick and assertIsOver form
 * the shared path into and out of picking, so a test fails where the mode, the selection, the menu
 * or the range is left behind.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.BattleUI;

/// <summary>A finger orders special attacks in the first mission.</summary>
public sealed class SpecialAttackButtonTests : EngineTest
{
    /// <summary>
    /// Takes the values of the first machine gun but swaps in a Thrower, which records where it was
    /// told to attack, and a special attack that asks for a place.
    /// </summary>
    private static readonly TowerLevel thrower = new("Tests/Thrower", 5, () => null, () => Towers.MachineGun.Levels[0].Values with
    {
        AddUnit = (tower, look) =>
        {
            look.addTo(tower);
            return tower.add<Thrower>();
        },
        SpecialAttack = new() { MenuEntry = UnitMenus.SpecialAttackAtPlace, Weapon = SpecialAttackWeaponType.Primary },
    });

    private readonly InGameUIManager screen;
    private readonly Camera camera;
    private readonly List<RefusalReason> refusals = [];
    private TowerPlatform platform = null!;

    public SpecialAttackButtonTests()
    {
        // The content must be defined before the level that uses it is loaded. The frames after
        // that let the scene settle, and the instances are read once they exist.
        GameContent.define();
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(120);
        screen = InGameUIManager.Instance;
        camera = CameraManager.Instance.MainCamera;
        screen.OnMenuActionRefusedCallback.add(refusals.Add);
    }

    private static InputManager Hands => InputManager.Instance;

    [Fact]
    public void anOverdriveIsOrderedByOneTapOnceItIsCharged()
    {
        build(Towers.MachineGun.Levels[4]);
        tap(platform.Position);
        var button = findButton();
        tap(button.Button.Transform.Position);
        // The first tap comes too early: it is refused with a reason and the charge stays near
        // zero.
        Assert.Equal([RefusalReason.NotCharged], refusals);
        Assert.InRange(button.chargeImage.FillAmount, 0, 0.1f);
        var damage = platform.CurrentTower!.DamageMinMax;
        // It follows the charge while the menu is open.
        runFrames(20 * 121, 0.05f);
        Assert.Equal((1, "READY"), (button.chargeImage.FillAmount, button.tag!.Text));
        tap(button.Button.Transform.Position);
        Assert.True(platform.CurrentTower!.IsSpecialAttackInProgress);
        Assert.Null(Hands.CurrentSelection);

        tap(platform.Position);
        // Four seconds into the attack about half of it is left, by the image as well as by the
        // text, which has to start with 4 or 5. Eight more seconds therefore run past its end.
        runFrames(20 * 4, 0.05f);
        var timed = (TimedTowerSpecialAutomaticAttackButton)findButton();
        Assert.True(timed.abilityTimeRemainingVisualisation.Enabled);
        Assert.InRange(timed.abilityTimeRemainingVisualisation.FillAmount, 0.4f, 0.6f);
        Assert.Matches("^(4|5).?%$", timed.tag!.Text);
        // The attack must leave the tower's damage as it was before the order.
        Assert.Equal(damage, platform.CurrentTower.DamageMinMax);
        runFrames(20 * 8, 0.05f);
        Assert.Equal((0, true, "RESTING"), (timed.chargeImage.FillAmount, timed.chargeImage.Enabled, timed.tag.Text));
        Assert.Empty(Logged);
    }

    [Fact]
    public void aPlaceOnTheRoadIsPickedWithinReachOnly()
    {
        // Takes the manager of the level if there is one, and otherwise adds one, since the test
        // needs its callback.
        var abilities = SpecialAbilityManager.IfPresent ?? new SceneObject("Abilities").add<SpecialAbilityManager>();
        build(thrower);
        runFrames(20 * 121, 0.05f);
        var tower = (Thrower)platform.CurrentTower!;
        var road = findRoad();
        var near = road.MinBy(point => Vector3.Distance(point, platform.Position));
        // Limited to points in view, because a finger can't tap what is off the screen.
        var far = road.Where(isInView).MaxBy(point => Vector3.Distance(point, platform.Position));

        pick(far);
        Assert.Null(tower.Place);
        Assert.Equal([RefusalReason.OutOfReach], refusals);
        // A refused place costs nothing: the tower gets no order and keeps its charge for the next
        // try.
        Assert.True(tower.IsSpecialAttackAvailable);

        // The other abilities take the finger away, also from somebody who pressed twice.
        tap(platform.Position);
        var button = findButton().Button;
        button.click();
        button.click();
        runFrames(3);
        abilities.OnAbilityClickedCallback.invoke(null!);
        assertIsOver();
        // A background release that arrives after the picking is over must not disturb the next
        // round, which starts right below.
        Hands.onBackgroundPointerClickRelease();

        // So does a tower that can't fire any more.
        startPicking();
        tower.suppressOffensiveCapabilities(suppressionPeriod: 1);
        assertIsOver();
        // Lets eight seconds pass, so the suppression of 1 is over before the tower is used again.
        runFrames(20 * 8, 0.05f);

        pick(near);
        // The place comes back from a pixel and not from the path point itself, so it may be up to
        // 0.3 off.
        Assert.InRange(Vector3.Distance(tower.Place!.Value, near), 0, 0.3f);
        // The menu is whole again.
        tap(platform.Position);
        Assert.Equal(3, screen.TowerUpgradeMenu!.SceneObject.Children.Count(child => child.getComponent<ActionButton>() is not null));
        Assert.Empty(Logged);
    }

    [Fact]
    public void lightningIsThrownAtAFlyerBesideTheRoad()
    {
        build(Towers.PlasmaGun.Levels[4]);
        runFrames(20 * 121, 0.05f);
        tap(platform.Position);
        tap(findButton().Button.Transform.Position);
        // 40 percent of the way from the platform to the nearest road point, so the tap lands
        // beside the road and has to count because of the flyer.
        var place = Vector3.Lerp(platform.Position, findRoad().MinBy(point => Vector3.Distance(point, platform.Position)), 0.4f);
        var flyer = EnemyUnitManager.Instance.loadInstance(Enemies.Shrike.Template, place, isPrimaryInWave: false);
        runFrames();
        tap(flyer.Position);
        Assert.True(platform.CurrentTower!.IsSpecialAttackInProgress);
        assertIsOver();
        Assert.Empty(Logged);
    }

    private static TowerSpecialAbilityButton findButton()
    {
        var buttons = new List<TowerSpecialAbilityButton>();
        Scenes.findAll(buttons, includeInactive: false);
        // Buttons that wait in the cache are left out. Single fails when no button or more than
        // one is on display.
        return buttons.Single(button => !button.IsInCacheOrIsBeingPreparedForCached);
    }

    private static List<Vector3> findRoad()
    {
        var paths = new List<UnitPath>();
        Scenes.findAll(paths, includeInactive: false);
        return [.. paths.SelectMany(path => path.PathPointPositions)];
    }

    private void startPicking()
    {
        tap(platform.Position);
        tap(findButton().Button.Transform.Position);
        Assert.Equal(InputMode.PickPositionOnPath, Hands.InputMode);
        // While a place is picked the menu stays active and the range is locked visible, so the
        // player sees how far the tower reaches.
        Assert.True(screen.TowerUpgradeMenu!.IsActive && platform.TowerRangeVisualisationController!.IsRangeVisualisationLockedVisible);
    }

    private void pick(Vector3 place)
    {
        startPicking();
        tap(place);
        assertIsOver();
    }

    private void assertIsOver()
    {
        // Gives menu and range time to fade before they are checked.
        runFrames(40);
        Assert.Equal((InputMode.Standard, null, false), (Hands.InputMode, Hands.CurrentSelection, screen.TowerUpgradeMenu!.IsActive));
        Assert.False(platform.TowerRangeVisualisationController!.IsRangeVisualisationActiveAndEnabled || platform.IsSelectionPinned);
    }

    /// <summary>
    /// Keeps to 0.1 to 0.9 of the width and 0.2 to 0.8 of the height, which leaves a margin at the
    /// edges.
    /// </summary>
    private bool isInView(Vector3 place) =>
        Vector2.Abs(camera.worldToViewport(place).asVector2() - new Vector2(0.5f)) is { X: < 0.4f, Y: < 0.3f };

    /// <summary>
    /// Deploys without paying or using a menu, on the first free platform in view. The loop's
    /// pattern doesn't match while CurrentTower is null, so it goes on until the tower stands and
    /// is activated.
    /// </summary>
    private void build(TowerLevel level)
    {
        platform = PlayerUnitManager.Instance.listAllTowerPlatforms()
            .First(place => place.CurrentTower is null && isInView(place.Position));
        var step = ResourceManager.Instance.loadInstance(level.Step, Vector3.Zero).getComponent<TowerUpgrade>()!;
        platform.deploy(step);
        while (platform is not { IsInteractable: true, CurrentTower.IsActivated: true }) runFrames();
    }

    private void tap(Vector3 place)
    {
        // Worked out before the touch, so press and release hit the same pixel and count as a tap
        // even if the view moves in between.
        var pixel = camera.worldToScreen(place).asVector2();
        Input.touchBegan(1, pixel);
        runFrames();
        Input.touchEnded(1, pixel);
        runFrames(15);
    }

    private sealed class Thrower : TowerUnit
    {
        public Vector3? Place { get; private set; }

        public override bool attackSpecial(Vector3 attackPosition)
        {
            Place = attackPosition;
            return base.attackSpecial(attackPosition);
        }
    }
}
