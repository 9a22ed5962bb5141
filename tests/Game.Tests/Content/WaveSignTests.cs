/*
 * Checks how waves are called, paid and announced, and how their signs behave on the screen. The
 * constructor loads Ochre Gate with an empty record and runs 1.5 seconds before it takes the
 * managers; tests of other missions load their own scene after that. Tests call a wave by key, by
 * button through click, or directly with spawnNextWave, and often wait until
 * ScheduledTimeUntilNextWave is above zero, which means that a next wave can be called early.
 * Frames have to run between a call and its check, as several effects come later than the click.
 */
using System.Globalization;
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>How the player calls waves: at the command centre first, then at the entrances. Ochre Gate has two of them.</summary>
public sealed class WaveSignTests : EngineTest
{
    private readonly EnemyWaveSpawnManager waves;
    private readonly ScoreManager score;

    public WaveSignTests()
    {
        // Saved before the scene loads, so that the battle starts in the record's default mode,
        // with the campaign's credits that the tests expect.
        PersistenceManager.save(Levels.OchreGate.Number, new MissionData());
        GameContent.define();
        Scenes.load(Levels.OchreGate.Name);
        runSeconds(1.5f);
        (waves, score) = (EnemyWaveSpawnManager.Instance, ScoreManager.Instance);
    }

    [Fact]
    public void theKeyCallsOnlyAWaveThatWaitsAndIsPaidAsWell()
    {
        press();
        // The second press finds no waiting wave and must do nothing: the count stays at 1, and
        // calling the first wave pays nothing.
        press();
        Assert.Equal((1, Levels.OchreGate.Credits.Campaign), (waves.CurrentWaveNumber, score.Credits));
        while (waves.ScheduledTimeUntilNextWave <= 0) runFrames();
        press();
        Assert.NotNull(Scenes.findFirst<TextAwardVisualisationController>(includeInactive: false));
        Assert.Equal(2, waves.CurrentWaveNumber);
        // An early call pays for each whole second that was left, which is 19 here.
        Assert.Equal(Levels.OchreGate.Credits.Campaign + 19 * Levels.OchreGate.EarlyCallCredits, score.Credits);

        static void press()
        {
            Input.keyPressed(Key.N);
            Input.keyReleased(Key.N);
            runFrames(3);
        }
    }

    [Fact]
    public void allEntrancesTogetherCallOneWaveAndPayOnce()
    {
        click<CommandCentreWaveStartButton>();
        // The button at the command centre doesn't start the wave at once, but within the next 0.6
        // seconds, and then it is gone.
        Assert.Equal(0, waves.CurrentWaveNumber);
        runSeconds(0.6f);
        Assert.Equal(1, waves.CurrentWaveNumber);
        Assert.Null(Scenes.findFirst<CommandCentreWaveStartButton>(includeInactive: false));

        while (waves.ScheduledTimeUntilNextWave <= 0) runFrames();
        runSeconds(1);
        // Read before the click, because the click changes both. The cast cuts off the fraction,
        // so 19.4 seconds would pay for 19.
        var (credits, seconds) = (score.Credits, (int)waves.ScheduledTimeUntilNextWave);
        // Both entrances are clicked with no frame between them. The credits come at once and only
        // once, while the wave's number goes up in the frames that follow.
        Assert.Equal(2, click<NextWaveStartButton>());
        Assert.Equal(credits + seconds * Levels.OchreGate.EarlyCallCredits, score.Credits);
        Assert.Equal(1, waves.CurrentWaveNumber);
        runFrames(2);
        Assert.Equal(2, waves.CurrentWaveNumber);
        Assert.Null(Scenes.findFirst<NextWaveStartButton>(includeInactive: false));
        Assert.Empty(Logged);
    }

    [Fact]
    public void theFirstWaveStartsOnceWhicheverButtonIsPressed()
    {
        click<CommandCentreWaveStartButton>();
        // After 5 frames the first button's wave may still be on its way; a press at an entrance
        // in that time must not call a second one or pay anything.
        runFrames(5);
        click<NextWaveStartButton>();
        runSeconds(2);
        Assert.Equal((1, Levels.OchreGate.Credits.Campaign), (waves.CurrentWaveNumber, score.Credits));
    }

    [Theory]
    [MemberData(nameof(Missions))]
    public void theFirstWavesButtonLeavesPlatformsFree(string mission)
    {
        // As players come: behind the loading screen nothing has its size yet.
        var loader = SceneLoader.Instance;
        loader.loadLevelASync(Levels.All.First(level => level.Name == mission).Description);
        while (!loader.IsLevelReady) runFrames();
        loader.onStartNewLevelClicked();
        runSeconds(3);
        // A mission that doesn't show this button has nothing to check and passes.
        if (Scenes.findFirst<CommandCentreWaveStartButton>(includeInactive: false) is not { } button) return;
        var rect = button.getComponent<RectTransform>()!.getRectInScreenSpace();
        var camera = CameraManager.Instance.MainCamera;
        Assert.All(PlayerUnitManager.Instance.listAllTowerPlatforms(), platform =>
        {
            // Brings the platform's place to pixels, the measure of the button's rectangle. A
            // place exactly on the edge counts as free.
            var place = camera.worldToViewport(platform.Position).asVector2() * Screen.Size;
            Assert.False(place.X > rect.MinX && place.X < rect.MaxX && place.Y > rect.MinY && place.Y < rect.MaxY, $"{place} {rect}");
        });
    }

    /// <summary>
    /// Gives one test case for each mission of the campaign.
    /// </summary>
    public static TheoryData<string> Missions => [.. Levels.Campaign.Select(level => level.Name)];

    [Theory]
    [MemberData(nameof(Missions))]
    public void eachSignCountsWhoComesThere(string mission)
    {
        // The mode is read from the record, so it has to be saved before the scene loads.
        PersistenceManager.save(Levels.All.First(level => level.Name == mission).Number, new MissionData { SelectedMissionMode = MissionMode.Hard });
        Scenes.load(mission);
        runSeconds(1.5f);
        // Its enemies come as a surprise.
        Scenes.findFirst<EnemySpecialEventSpawner>(includeInactive: false)!.Enabled = false;
        var manager = EnemyWaveSpawnManager.Instance;
        var last = manager.TotalWaveCount;
        // Takes away the signs of the coming wave and shows those of the last one instead, so that
        // the numbers read below belong to the last wave.
        manager.stopDisplayingNextWaveVisualisations();
        Scenes.findFirst<EnemyPrimaryWaveSpawner>(includeInactive: false)!.displayWaveVisualisation(last, 10);
        runFrames(3);
        var signs = new List<WaveSignDisplay>();
        Scenes.findAll(signs, includeInactive: false);
        Assert.All(signs, sign => Assert.True(sign.Plate.getRectInScreenSpace() is { MinX: >= 0 } plate && plate.MaxX <= Screen.Width));
        var entrances = new List<WaveStartPositionVisualisationHelper>();
        Scenes.findAll(entrances, includeInactive: false);
        // Adds up the numbers on each sign, leaving out those whose parent is inactive, as the
        // player doesn't see them. ToDictionary throws if two signs belong to the same entrance,
        // so each entrance can have only one.
        var announced = signs.ToDictionary(sign => findEntrance(sign.Position), sign =>
            sign.Counts.Where(count => count.SceneObject.Parent!.Active).Sum(count => int.Parse(count.Text, CultureInfo.InvariantCulture)));
        while (manager.CurrentWaveNumber < last - 1) manager.spawnNextWave();
        // The waves before the last are cut short and their enemies noted as known, all before the
        // last one starts. Otherwise latecomers would be counted with it.
        foreach (var spawner in findSpawners()) spawner.abortCurrentWave();
        var known = findEnemies().ToHashSet();
        var come = new Dictionary<WaveStartPositionVisualisationHelper, int>();
        manager.spawnNextWave();
        // 1400 steps of 0.05 make 70 seconds, the time in which the whole wave has to come.
        for (var i = 0; i < 1400; i++)
        {
            runFrames(1, 0.05f);
            // Add is true only at the first sight of an enemy, so each is counted once. Those
            // without a path, and those just hatching, aren't counted, since they didn't come in
            // through an entrance.
            foreach (var enemy in findEnemies())
                if (known.Add(enemy) && enemy.Unit is { PathFollowData.Path: { } path, UnitPrimaryStateManager.CurrentState: not HatchingState })
                {
                    var entrance = findEntrance(path.getPositionOfPoint(0)!.Value);
                    come[entrance] = come.GetValueOrDefault(entrance) + 1;
                }
        }

        // An entrance where nobody came is missing from this count, so a sign that announces
        // nobody would fail here too.
        Assert.Equal(announced, come);

        // Signs and paths needn't start exactly at an entrance, so the nearest one in the plane is
        // taken.
        WaveStartPositionVisualisationHelper findEntrance(Vector3 place) =>
            entrances.MinBy(entrance => Vector2.Distance(entrance.Position.asVector2(), place.asVector2()))!;

        // The generation belongs to the key because units are pooled: the same object, used again
        // for another enemy, has to count as a new one.
        static IEnumerable<(EnemyUnit Unit, int Generation)> findEnemies()
        {
            var enemies = new List<EnemyUnit>();
            Scenes.findAll(enemies, includeInactive: false);
            return enemies.Select(enemy => (enemy, enemy.Generation));
        }

        static List<EnemyWaveSpawner> findSpawners()
        {
            var spawners = new List<EnemyWaveSpawner>();
            Scenes.findAll(spawners, includeInactive: false);
            return spawners;
        }
    }

    [Fact]
    public void signsWaitUntilAnOpenMenuCloses()
    {
        // Selecting the platform opens its menu before the next signs are due.
        Scenes.findFirst<TowerPlatform>(includeInactive: false)!.onSelected();
        waves.spawnNextWave();
        while (waves.ScheduledTimeUntilNextWave <= 0) runFrames();
        runFrames(3);
        var sign = Scenes.findFirst<NextEnemyWaveVisualisationController>(includeInactive: false)!;
        // The sign is found although it is hidden, so its object stays active and only IsHidden
        // tells the difference.
        Assert.True(sign.IsHidden);
        // No frame runs after this, so closing the menu itself has to bring the sign back.
        InGameUIManager.Instance.closeAllInGameMenusAndDeselectUnits(closeInstantly: true);
        Assert.False(sign.IsHidden);
    }

    [Fact]
    public void aSignIsPaleAboveAFightButNotWhenALessonPointsAtIt()
    {
        waves.spawnNextWave();
        WaveSignDisplay? pale;
        while ((pale = Scenes.findFirst<WaveSignDisplay>(includeInactive: false)) is not { Body.Alpha: < 0.5f }) runFrames();
        // The tutorial's pause has to make the sign fully visible again within half a second,
        // wherever the fight stands.
        SceneManager.Instance.pause(PauseOwner.Tutorial);
        runSeconds(0.5f);
        Assert.Equal(1, pale.Body.Alpha);
    }

    [Fact]
    public void flyersAreAnnouncedWhereTheyComeIn()
    {
        // "6F 7R"
        for (var wave = 1; wave <= 3; wave++) waves.spawnNextWave();
        while (waves.ScheduledTimeUntilNextWave <= 0) runFrames();
        runFrames(3);
        var signs = new List<WaveSignDisplay>();
        Scenes.findAll(signs, includeInactive: false);
        var (walkers, flyers) = (0, new List<string>());
        // The number at index 2 is for flyers and shows only if there are any; other signs carry
        // their walkers at index 0. Flyers must stand on a single sign, while walkers may be
        // spread over several, so these are added up.
        foreach (var sign in signs)
            if (sign.Counts[2].SceneObject.Parent!.Active) flyers.Add(sign.Counts[2].Text);
            else walkers += int.Parse(sign.Counts[0].Text, CultureInfo.InvariantCulture);
        Assert.Equal("6", Assert.Single(flyers));
        Assert.Equal(7, walkers);
    }

    [Fact]
    public void signsStayOnTheScreenAndClearOfTheCorners()
    {
        var cameras = CameraManager.Instance;
        var view = cameras.MainCamera.getComponent<PlayerOrthographicCameraController>()!;
        // Only the corners in use now have to be kept free.
        var corners = InGameUIManager.Instance.RectTransformDescsToAvoid.FindAll(corner => corner.RectTransform.IsActiveAndEnabled);
        var signs = new List<NextWaveStartButton>();
        Scenes.findAll(signs, includeInactive: false);
        view.resizeWithinLimits(6);
        // Seven positions of the closer view push the signs towards different edges; 30 frames let
        // them follow before they are measured.
        for (var y = -6; y <= 6; y += 2)
        {
            view.moveWithinLimits(new(y, -y));
            runFrames(30);
            foreach (var sign in signs)
            {
                var rect = getRect(sign);
                // One pixel beyond the edge is allowed for rounding.
                Assert.True(rect.MinX >= -1 && rect.MinY >= -1 && rect.MaxX <= Screen.Width + 1 && rect.MaxY <= Screen.Height + 1, $"{rect}");
                var arrow = sign.SceneObject.findChild("Body/Turning")!.Children[0].getComponent<RectTransform>()!;
                // The tip is the middle of the arrow's lower edge, half its height below its
                // centre. It is taken through the arrow's transform, so it stays right when the
                // arrow turns.
                var tip = cameras.MainCamera.worldToViewport(arrow.Transform.toWorldPoint(new(0, -arrow.Size.Y / 2, 0)));
                Assert.True(tip is { X: > -0.001f and < 1.001f, Y: > -0.001f and < 1.001f }, $"{tip}");
                Assert.All(corners, corner => Assert.False(overlap(rect, corner.RectTransform.getRectInScreenSpace()), $"{rect}"));
            }
        }

        static Rect getRect(Component part) => part.getComponent<RectTransform>()!.getRectInScreenSpace();

        // Rectangles that share less than a pixel don't overlap: if one ends at 100 and the other
        // begins at 99, 99 < 99 is false.
        static bool overlap(Rect a, Rect b) =>
            a.MinX < b.MaxX - 1 && b.MinX < a.MaxX - 1 && a.MinY < b.MaxY - 1 && b.MinY < a.MaxY - 1;
    }

    [Fact]
    public void thePausedBattleIsAStillWithoutHighlights()
    {
        var manager = InGameUIManager.Instance;
        var camera = CameraManager.Instance.MainCamera;
        var radar = Scenes.findFirst<CommandCentre>(includeInactive: false)!.RadarSceneObject!.getComponent<SpriteRenderer>()!;
        // The radar is highlighted before the pause, which makes the change of its shader below
        // meaningful.
        Assert.Same(Shader.Highlight, radar.SharedMaterial!.Shader);
        manager.toggleMainInGameMenu();
        runSeconds(0.5f);
        // The camera no longer draws the battle's layer; a picture of half the screen's width,
        // with less colour, stands in for it.
        Assert.False(Layers.contains(camera.CullingMask, GlobalLayers.Default));
        Assert.Equal((Screen.Width / 2, 0.6f),
            (manager.CameraImposterImage!.Texture!.Width, manager.CameraImposterImage.Material!.getFloat("_ColorSaturation")));
        Assert.Same(Shader.Sprite, radar.SharedMaterial!.Shader);

        // It ends meanwhile, and must not come back.
        waves.spawnNextWave();
        manager.toggleMainInGameMenu();
        // A mask of -1 has all bits set, so the camera draws every layer again, and the picture is
        // given up.
        Assert.Equal((-1, null), (camera.CullingMask, manager.CameraImposterImage.Texture));
        Assert.Same(Shader.Sprite, radar.SharedMaterial!.Shader);
    }

    /// <summary>
    /// Clicks every active button of the kind within the same frame and returns how many there
    /// were. They are listed first, so a click that hides another button doesn't spare it.
    /// </summary>
    private static int click<T>() where T : BaseButton
    {
        var buttons = new List<T>();
        Scenes.findAll(buttons, includeInactive: false);
        foreach (var button in buttons) button.Button.click();
        return buttons.Count;
    }

    /// <summary>
    /// Rounds to whole frames, so less than half a frame runs none.
    /// </summary>
    private static void runSeconds(float seconds) => runFrames((int)MathF.Round(seconds / FrameTime));
}
