/*
 * Scripts the guided first mission: an opening that leads through building, starting a wave and
 * moving the camera, and then separate lessons for heavy towers, walls and early waves. Each
 * script is a chain of sequencer steps written while the scene is set up and carried out later.
 * Lines added with say hold the chain until the player has gone on; lines added with ask stay on
 * the screen while the next awaited step watches for the deed. Sites are given as points on the
 * ground and matched to the nearest platform.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What somebody needs who has never played such a game, one thing at a time.</summary>
public static partial class Tutorials
{
    /// <summary>The name of the place is being typed.</summary>
    private const float CaptionTime = 6;

    /// <summary>
    /// These points needn't be exact, as findPlatform takes the nearest platform. If platforms are
    /// moved on the map, check that the nearest one is still the one meant.
    /// </summary>
    private static readonly Vector2 firstGunSite = new(-13.6f, -1.6f);
    private static readonly Vector2 flameThrowerSite = new(-6, 5.2f);
    private static readonly Vector2[] heavyTowerSites = [new(-5.8f, 2.4f), new(-4.8f, -6), new(-3.2f, -8)];

    /// <summary>
    /// Makes a new array at each call, so the two lessons that use it don't share one.
    /// </summary>
    private static Template[] HeavyTowers => [Towers.PlasmaGun.Levels[0].Template, Towers.Artillery.Levels[0].Template];

    private static void addFirstMission(SceneObject tutorials)
    {
        addBeginning(tutorials);
        // Kept because the heavy tower lesson below needs a reference to it, so it must be created
        // first.
        var targeting = add<TowerTargetingModeTutorialSnippet>(tutorials, TacticalDatabase.TargetingModes,
            "A tower shoots at whoever is nearest to the centre. Here you may ask it to prefer the weakest or the strongest.");
        add<HeavyTowerTutorialSnippet>(tutorials, TacticalDatabase.HeavyTowers, (lesson, sequence) =>
        {
            // Looked up at once and not when the lesson starts, so the platforms must already be
            // in the scene.
            lesson.preferredTowerPlatforms = [.. heavyTowerSites.Select(findPlatform)];
            lesson.heavyTowerTemplates = HeavyTowers;
            lesson.towerPlatformHighlightHelper = createHighlights();
            lesson.towerTargetingModeTutorialSnippet = targeting;
            sequence.say("Something thicker is coming. Small rounds won't do.")
                .then(lesson.highlightBestTowerPlatform)
                .ask("Build a plasma gun or artillery here. The credits are on us.")
                .thenAwait(lesson.waitForHighlightedTowersToBeBuilt);
        });
        // Teaches two things in one go: the wall, then the abilities that charge by themselves.
        // The entry for walls belongs to the snippet, so those for the airstrike and Quick Repair
        // are unlocked by steps of their own.
        add<OnFortificationWallFirstChargedTutorialSnippet>(tutorials, TacticalDatabase.Walls, (lesson, sequence) => sequence
            .then(lesson.showFortificationPlatformUpgradeMenu)
            .say("This wall is charged. Raise it when they are close: it holds them under your guns until it breaks.")
            .then(lesson.letThePlayerRaiseTheWall)
            .thenAwait(lesson.waitForSpecialAbilityTutorial)
            .then(lesson.desaturateAllButSpecialAbilities)
            .say("These charge by themselves. Quick Repair heals the command centre. An airstrike clears a stretch of road.")
            .then(() => TutorialSnippet.unlockEntry(TacticalDatabase.Airstrike))
            .then(() => TutorialSnippet.unlockEntry(TacticalDatabase.QuickRepair)));
        add<EarlyWaveCallTutorialSnippet>(tutorials, TacticalDatabase.CallingWavesEarly, (lesson, sequence) =>
        {
            lesson.showWhenNextWave = 8;
            sequence.then(lesson.desaturateAllButWaveStartButtons)
                .say("Nobody has to wait. Press the arrow to call the next wave now: each second saved pays credits and charges your abilities.");
        });
    }

    /// <summary>
    /// Built by hand and not with add, because its manager isn't given an entry or a completing
    /// step by that method. The chain therefore has to end with onPlutoTutorialCompleted itself.
    /// </summary>
    private static void addBeginning(SceneObject tutorials)
    {
        var holder = tutorials.addChild("Beginning");
        // The sequence sits on a child that begins inactive, and the manager gets it as
        // tutorialSequence.
        var script = holder.addChild("Sequence", sequence => sequence.Active = false).add<Sequencer>();
        holder.add<PlutoTutorialManager>(tutorial =>
        {
            tutorial.tutorialSequence = script;
            tutorial.towerPlatformHighlightHelper = createHighlights();
            tutorial.heavyTowerTemplates = HeavyTowers;
            // This picture can be made now, as its icon is fixed. The one for zooming is made in
            // its own step, where the kind of input is asked for.
            tutorial.cameraPanGraphicalReminder = addReminder(holder, Icons.DragGround);
            // Found once, and then captured by the steps below, which run much later.
            var (gunPlatform, flamePlatform) = (findPlatform(firstGunSite), findPlatform(flameThrowerSite));
            // The order carries the lesson. Wave buttons are enabled only after the first gun
            // stands, so no wave can be called against an empty road. The flame thrower is asked
            // for once the first enemy has appeared. The camera state is saved before the player
            // zooms and pans, and restored after both. A step put between an ask and its thenAwait
            // runs while the line is still shown, as the unlocking of StartingWaves does.
            script.then(tutorial.blockEverything)
                .wait(CaptionTime)
                .then(tutorial.desaturateAllButCommandCentre)
                .say("This is the command centre. If it falls, the outpost is closed.")
                .then(tutorial.resaturateAllAfterAllButCommandCentreDesaturated)

                .then(() => PlayerUnitManager.Instance.onlyAllowSelectionOfTowerPlatforms(gunPlatform))
                .then(() => tutorial.highlightTowerPlatform(gunPlatform, Towers.MachineGun.Levels[0].Template))
                .ask("They will come along this road. Choose the marked platform and build a machine gun: press once to look, again to buy.")
                .thenAwait(tutorial.waitForHighlightedTowersToBeBuilt)

                .then(tutorial.enableWaveStartButtons)
                .wait(1.2f)
                .then(tutorial.desaturateAllButWaveStartButtons)
                .say("The arrow shows where they arrive.")
                .then(tutorial.endFocus)
                .then(tutorial.showFirstWaveButton)
                .ask("Press \"First wave\" at the command centre when you are ready.")
                .thenAwait(tutorial.waitUntilPrimaryEnemySpawned)

                .then(() => tutorial.highlightTowerPlatform(flamePlatform, Towers.FlameThrower.Levels[0].Template))
                .ask("Machine guns alone won't stop them all. Fire reaches less far, but burns everyone in its way: build a flame thrower at the marked bend.")
                .then(() => TutorialSnippet.unlockEntry(TacticalDatabase.StartingWaves))
                .thenAwait(tutorial.waitForHighlightedTowersToBeBuilt)

                .then(tutorial.saveCameraPhysicalState)
                .then(() => tutorial.cameraZoomGraphicalReminder =
                    addReminder(holder, Input.IsTouchScreenUsed ? Icons.SpreadFingers : Icons.TurnWheel))
                .ask(() => Input.IsTouchScreenUsed ? "Spread two fingers to look closer." : "Turn the wheel to look closer.")
                .thenAwait(tutorial.waitForCameraZoom)
                .wait(1.5f)
                .ask("Drag the ground to look around.")
                .thenAwait(tutorial.waitForCameraPan)
                .wait(1.5f)
                .then(tutorial.restoreCameraPhysicalState)
                .say("Each kill pays credits. The next wave comes by itself.")
                .then(tutorial.onPlutoTutorialCompleted);
        });
    }

    /// <summary>In the middle of the view, where the player looks, and nothing that he could press.</summary>
    private static SceneObject addReminder(SceneObject holder, Icon icon)
    {
        const float size = 120;
        var screen = addCanvas(holder, "Reminder", GlobalSortingsLayers.UI, Order);
        // Hidden until whoever gets the returned object activates it.
        screen.Active = false;
        screen.addIcon(icon, 0, 0, size, Palette.Amber).at(Place.Middle);
        screen.add<GraphicFlicker>();
        return screen;
    }

    /// <summary>
    /// Each call makes a new helper, so the opening and the heavy tower lesson don't share one.
    /// </summary>
    private static TowerPlatformHighlightHelper createHighlights() => new()
    {
        HighlightTemplate = Highlights.WantedSite,
        BuildHintTemplate = Highlights.BuildHere,
    };

    /// <summary>
    /// Takes the nearest platform however far away it is: with platforms 0.3 and 2 from the site,
    /// the first is chosen. Without any platform in the scene the result is null despite the return
    /// type, and the lessons would fail when they use it.
    /// </summary>
    private static TowerPlatform findPlatform(Vector2 site)
    {
        var platforms = new List<TowerPlatform>();
        // Inactive platforms count too, so the result doesn't depend on which of them are switched
        // on during setup.
        Scenes.findAll(platforms, includeInactive: true);
        return platforms.MinBy(platform => Vector3.Distance(platform.Position, BattleGround.at(site)))!;
    }

    /// <summary>The line stays while the player does it.</summary>
    private static Sequencer ask(this Sequencer sequence, string line) => sequence.ask(() => line);

    /// <summary>
    /// The step ends as soon as the line is up, because the callback for going on does nothing.
    /// What holds the sequence is the thenAwait that follows. The text is fetched when the step
    /// runs, so it can depend on the input device in use at that moment.
    /// </summary>
    private static Sequencer ask(this Sequencer sequence, Func<string> line) =>
        sequence.then(() => TutorialScreen.Instance.say(line(), static () => { }));
}
