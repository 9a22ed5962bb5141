/*
 * Gives random orders in 120 battles and checks that the game comes to rest after each round. A
 * round gives up to six orders, puts things aside for 15 seconds, kills the enemies unless it is
 * the last wave, and then asks findTrouble until it has no answer. A trouble that outlasts its
 * limit is logged as an error and ends the round. The random choices here draw on the one
 * generator in chance, which run seeds, so a change in the number of draws changes everything
 * after it.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>
/// The player's orders get in each other's way while his towers fall or are silenced. Then he puts everything aside: soon
/// nothing may be open or held, and each tower must be ready to fire.
/// </summary>
internal static class RoundsBenchmark
{
    private const int Battles = 120;
    private const int Rounds = 12;
    private const int MostOrders = 6;

    /// <summary>Frames until he presses a button of a menu, which may still be on its way to its place.</summary>
    private const int LongestLookAtMenu = 30;

    /// <summary>Seconds until what was ordered is done.</summary>
    private const float TimeToSettle = 15;

    /// <summary>Then a lesson waits for the player to do something.</summary>
    private const float LongestLine = 20;

    /// <summary>
    /// Well above LongestLine: a standstill gets advice after 20 seconds and has another 70 to end
    /// before it counts as an error.
    /// </summary>
    private const float LongestLesson = 90;

    /// <summary>Until something that the player has put aside is gone.</summary>
    private const float LongestLeftover = 5;

    /// <summary>A tower may be rebuilt, and then rest from its special attack.</summary>
    private const float LongestWork = 90;

    /// <summary>
    /// Replaced by a seeded generator when run starts. The orders read the field only when they are
    /// given, so they use the seeded one too.
    /// </summary>
    private static Random chance = new();

    /// <summary>
    /// Each order is equally likely. The names matter only for the story in the error message.
    /// Orders that look for a button or a platform do nothing if they find none.
    /// </summary>
    private static readonly (string Name, Action Give)[] orders =
    [
        ("open", static () => Hand.tap(Hand.find(Mishaps.pickBuilding(chance).Position))),
        ("any step", static () => press<ActionButton>()),
        ("build", static () => takeStep<BuildTowerButton>(static platform => platform.CurrentTower is null)),
        ("improve", static () => takeStep<ImmediateUpgradeButton>(static platform => platform.CanUpgrade)),
        ("sell", static () => takeStep<SellUnitButton>(static platform => platform.CanBeSold)),
        ("special attack", static () => takeStep<TowerSpecialAbilityButton>(static platform => platform.CurrentTower is { IsSpecialAttackAvailable: true })),
        ("ability", static () => press<RechargeableSpecialAbilityButton>()),
        ("drone", static () => press<IAirDroneCommandButton>()),
        ("aim", static () => Hand.tap(findTarget())),
        ("speed", static () => press<FastForwardButton>()),
        ("back", static () => Hand.press(Key.Escape)),
        ("pause", static () => Hand.press(Key.Space)),
        ("wave", static () => Hand.press(Key.N)),
        ("drag", drag),
        ("window", static () => Screen.Size = Screen.Width == 1280 ? new(1920, 1080) : new(1280, 720)),
        ("loss", static () => Mishaps.destroyTower(chance)),
        ("silence", static () => Mishaps.silenceTower(chance)),
    ];

    private static readonly List<Button> buttons = [];

    /// <summary>
    /// Asked again before each order and each check, because any of them may end the battle.
    /// Without a scene manager it is false.
    /// </summary>
    private static bool IsFighting => SceneManager.IfPresent is { IsStarted: true, IsLeaving: false, IsBattleOver: false };

    public static void run()
    {
        chance = new(GameRun.Seed);
        Tutorials.AreShown = true;
        GameRun.start();
        var clock = Stopwatch.StartNew();
        var rounds = 0;
        for (var battle = 0; battle < Battles; battle++)
        {
            var mission = Levels.Campaign[chance.Next(Levels.Campaign.Count)];
            GameRun.goToMainMenu();
            // Must come before the progress is prepared and the research saved, or it would delete
            // them again.
            PersistenceManager.deleteAll();
            Bots.prepareProgress(mission.Name);
            if (chance.Next(2) == 0) researchEverything();
            // A mission that does not get this far is skipped, yet still counts among the battles
            // in the summary. The lines below rely on the command centre being there.
            if (!GameRun.goToMission(mission) || !GameRun.awaitCommandCentre(SceneManager.Instance)) continue;
            SceneManager.Instance.UnitToProtect!.IsShielded = true;
            ScoreManager.Instance.Credits = 10_000;
            RechargeableButtonManager.Instance.InstantChargeForTesting = true;
            Bots.join("wide");
            for (var round = 0; round < Rounds && IsFighting; round++, rounds++) play();
        }

        Console.WriteLine($"rounds: {rounds} in {Battles} battles, {GameRun.Seconds / 60:0} minutes in {clock.Elapsed.TotalMinutes:0.0}, {Log.ErrorCount} errors");
        GameRun.end();
    }

    private static void researchEverything()
    {
        var purchases = new PurchasesForSerialisation();
        foreach (var upgrade in ResearchTree.All.AllPurchasableUpgrades) purchases.add(upgrade);
        PersistenceManager.save(purchases);
    }

    private static void play()
    {
        var story = "";
        // The upper bound of Next is exclusive, hence the + 1: one to six orders.
        for (var left = chance.Next(1, MostOrders + 1); left > 0 && IsFighting; left--)
        {
            var (name, give) = orders[chance.Next(orders.Length)];
            story += $" {name}";
            give();
            // A third of the orders follow at once, a third after 0 to 3 frames and a third after
            // up to 59, so they meet both in the middle of a change and after it.
            Hand.wait(chance.Next(3) switch { 0 => 0, 1 => chance.Next(4), _ => chance.Next(60) });
        }

        // Remembered now for the error message, since the wave may change while the battle
        // settles. It is null if there is no wave manager.
        var wave = EnemyWaveSpawnManager.IfPresent?.CurrentWaveNumber;
        for (var end = GameRun.Seconds + TimeToSettle; GameRun.Seconds < end && IsFighting; Hand.wait(10)) putAside();
        // Killing the last wave could end the battle, and the checks below run only while it goes
        // on.
        if (IsFighting && !EnemyWaveSpawnManager.Instance.IsLastWave) EnemyUnitManager.Instance.killAllEnemies();
        var (trouble, since) = ("", GameRun.Seconds);
        // A null answer does not match the pattern, so the loop ends as soon as nothing is wrong.
        while (IsFighting && findTrouble() is var (now, longest))
        {
            // The limit holds for one unbroken trouble. The text names the tower and its place or
            // the line of the lesson, so a tower silent for 80 seconds followed by another one
            // starts again from zero.
            if (now != trouble) (trouble, since) = (now, GameRun.Seconds);
            if (GameRun.Seconds - since > longest)
            {
                Log.error($"{trouble} for too long, in wave {wave} after [{story} ]");
                return;
            }

            if (Time.TimeScale == 0 && GameRun.Seconds - since > LongestLine) Hand.followAdvice();
            putAside();
            Hand.wait(10);
        }
    }

    /// <summary>One thing at a time, as a player does it who wants to see his battle again.</summary>
    private static void putAside()
    {
        // Comes first because a drag leaves its finger down in one of four cases.
        Hand.lift();
        if (InGameUIManager.Instance.IsInGameMenuOpen) Hand.press(Key.Space);
        else if (InputManager.Instance is { InputMode: not InputMode.Standard } or { CurrentSelection: not null }) Hand.press(Key.Escape);
    }

    /// <summary>And how many seconds of it are nothing unusual.</summary>
    private static (string What, float Longest)? findTrouble()
    {
        // The most general trouble comes first and hides the others: only when time runs and the
        // controls work are leftovers and towers looked at.
        if (Time.TimeScale == 0) return ($"The battle stands still at the line [{TutorialScreen.IfPresent?.text.Text}]", LongestLesson);
        if (!InputManager.Instance.AreInGameButtonsEnabled || CameraManager.Instance.PlayerOrthographicCameraController is { IsCameraControlEnabled: false })
            return ("The player's hands are tied", LongestLesson);
        if (findLeftover() is { } leftover) return (leftover, LongestLeftover);
        foreach (var platform in PlayerUnitManager.Instance.listAllTowerPlatforms())
            if (findWork(platform) is { } work) return ($"{platform.CurrentTower?.Name ?? "A platform"} at {platform.Position2D} {work}", LongestWork);
        return null;
    }

    private static string? findLeftover()
    {
        var (ui, input) = (InGameUIManager.Instance, InputManager.Instance);
        // The first two are the states for which putAside presses Escape, so a short limit is
        // enough for them.
        if (input.InputMode != InputMode.Standard) return "A place is being picked";
        if (input.CurrentSelection is { } selection) return $"{selection.Unit.Name} is selected";
        if (ui.IsUnitMenuOpen) return "A menu is open";
        if (ui is { TowerInfoBox.IsDisplayed: true } or { CommandCentreInfoBox.IsDisplayed: true }) return "A box is shown";
        return null;
    }

    /// <summary>
    /// The first fitting arm wins, so a platform being changed is reported as that even if its
    /// tower is silent too. An empty platform fits none of the arms about the tower.
    /// </summary>
    private static string? findWork(TowerPlatform platform) => platform switch
    {
        { IsInteractable: false } => "is being changed",
        { TowerRangeVisualisationController.IsRangeVisualisationActiveAndEnabled: true } => "shows its range",
        { CurrentTower: { IsActivated: false } or { IsWeaponsFree: false } } => "is silent",
        { CurrentTower.IsSpecialAttackInProgress: true } => "is in its special attack",
        _ => null,
    };

    private static void takeStep<T>(Func<TowerPlatform, bool> canTakeIt) where T : ActionButton
    {
        // Chosen before the tap. If the step is no longer offered when the menu is up, press finds
        // no button and gives up.
        var platforms = PlayerUnitManager.Instance.listAllTowerPlatforms().Where(canTakeIt).ToArray();
        if (platforms.Length == 0) return;
        Hand.tap(Hand.find(platforms[chance.Next(platforms.Length)].Position));
        Hand.wait(chance.Next(LongestLookAtMenu));
        press<T>();
    }

    /// <summary>Once or twice: the first press on a step only shows it, and some abilities want a target.</summary>
    private static void press<T>() where T : class
    {
        buttons.Clear();
        Scenes.findAll(buttons, includeInactive: false);
        // T may sit on the button itself or on any parent, and it may be an interface.
        buttons.RemoveAll(static button => button.SceneObject.getComponentInParents<T>(includeSelf: true) is null);
        if (buttons.Count == 0) return;
        var button = buttons[chance.Next(buttons.Count)];
        // The first press may remove the button, hence the check, and it may still be moving, so
        // its place is looked up for each tap.
        for (var presses = chance.Next(1, 3); presses > 0 && button.exists(); presses--) Hand.tap(Hand.find(button));
        // If a target is wanted, it is given in half of the cases. Otherwise the choice stays open
        // for the next orders to run into.
        if (InputManager.Instance.InputMode != InputMode.Standard && chance.Next(2) == 0) Hand.tap(findTarget());
    }

    private static void drag()
    {
        var from = new Vector2(chance.Next(Screen.Width), chance.Next(Screen.Height));
        Input.touchBegan(0, from);
        Hand.wait(1);
        Input.touchMoved(0, Screen.Size / 2);
        Hand.wait(1);
        // In one of four cases the finger stays down, and the following orders happen during an
        // unfinished drag.
        if (chance.Next(4) > 0) Input.touchEnded(0, Screen.Size / 2);
    }

    private static Vector2 findTarget()
    {
        var enemy = Scenes.findFirst<EnemyUnit>(includeInactive: false);
        // Without an enemy it is a building, otherwise either one with equal chance.
        return Hand.find(enemy is null || chance.Next(2) == 0 ? Mishaps.pickBuilding(chance).Position : enemy.Position);
    }
}
