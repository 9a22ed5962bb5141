/*
 * Runs the test range as a whole and checks its fighting, its keys for the pace, the camera, taps
 * on buildings, spent shots and the places around a building. The constructor loads the scene and
 * keeps its camera, which tap needs to turn a place in the world into a pixel. Tests feed in
 * touches, keys or units, run frames and then look at the scene's parts.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>The whole battlefield with its controls, as a developer uses it.</summary>
public sealed class TestRangeTests : EngineTest
{
    private readonly Camera camera;

    public TestRangeTests()
    {
        GameContent.define();
        Scenes.load("Test range");
        runFrames(5);
        camera = Scenes.findFirst<Camera>(includeInactive: true)!;
    }

    [Fact]
    public void turretsFightAllAlongTheRoad()
    {
        var battle = Scenes.findFirst<IRunResult>(includeInactive: false)!;
        Assert.StartsWith("battle: kills=0 ", battle.describe());
        // After 2250 frames neither kills nor losses may still be at zero, so both sides must have
        // done harm.
        runFrames(45 * 50);
        Assert.DoesNotContain("kills=0 ", battle.describe());
        Assert.DoesNotContain("losses=0.00", battle.describe());
        Assert.Empty(Logged);
    }

    [Fact]
    public void keysSetThePace()
    {
        press(Key.Digit3);
        Assert.Equal(3, Time.TimeScale);
        press(Key.Space);
        Assert.Equal(0, Time.TimeScale);
        // While paused, a key for the pace changes nothing, now or later: going on returns to 3,
        // not to 2.
        press(Key.Digit2);
        Assert.Equal(0, Time.TimeScale);
        press(Key.Space);
        runFrames(20);
        Assert.Equal(3, Time.TimeScale);
    }

    [Fact]
    public void theFirstViewDrawsBackFromTheCommandCentre()
    {
        var centre = Scenes.findFirst<CommandCentre>(includeInactive: false)!.Position;
        // The view starts close, at a size of 5.5 at most, and ends at 9.25, where it shows more
        // of the field with the centre still within its width.
        Assert.InRange(camera.OrthographicSize, 4, 5.5f);
        Assert.InRange(camera.worldToViewport(centre).X, 0.4f, 0.8f);
        runFrames(100);
        Assert.Equal(9.25f, camera.OrthographicSize, 0.01f);
        Assert.InRange(camera.worldToViewport(centre).X, 0, 1);
    }

    [Fact]
    public void aTapShowsWhatABuildingDoesUntilTheViewMoves()
    {
        // Lets the opening movement of the camera end first, as a moving view would take the
        // selection away.
        runFrames(100);
        var interfaceManager = InGameUIManager.Instance;
        var turret = Scenes.findFirst<TowerUnit>(includeInactive: false)!;
        Scenes.findFirst<PlayerOrthographicCameraController>(includeInactive: false)!.moveWithinLimits(new(-50, 0));
        tap(turret.Position);
        var texts = new List<TextLabel>();
        Scenes.findAll(texts, includeInactive: false);
        Assert.Contains(texts, text => text.Text == turret.UnitInfo!.TitleName);
        // The reticle holds the platform on which the turret stands, not the turret.
        Assert.Equal(turret.OwningTowerPlatform, interfaceManager.PlayerUnitSelectionReticle!.SelectedUnit);
        // A place 1.2 above the turret is no longer on it, so this tap deselects.
        tap(turret.Position + new Vector3(0, 1.2f, 0));
        Assert.Null(interfaceManager.PlayerUnitSelectionReticle.SelectedUnit);

        tap(turret.Position);
        Assert.NotNull(interfaceManager.PlayerUnitSelectionReticle.SelectedUnit);
        Input.wheelTurned(2);
        runFrames(5);
        Assert.Null(interfaceManager.PlayerUnitSelectionReticle.SelectedUnit);
    }

    [Fact]
    public void aShotThatIsOverIsNotSeenOnceMore()
    {
        var shot = ResourceManager.Instance.loadInstance(BattleEffects.Tracer, Vector3.Zero);
        var effect = shot.getComponent<TracerFireEffect>()!;
        effect.apply(Vector3.Zero, Vector3.UnitX, Scenes.findFirst<Weapon>(includeInactive: false)!);
        while (!effect.IsInCacheOrIsBeingPreparedForCached) runFrames(1, 0.007f);
        // The shot goes back to the pool to be used again; points left in its rounds would be
        // drawn at the next use.
        Assert.All(shot.getComponent<TracerRounds>()!.Rounds, round => Assert.True(round.Points.IsEmpty));
    }

    [Fact]
    public void whoFindsNoPlaceAtABuildingWaitsForOne()
    {
        // Stops new enemies and removes turrets and enemies, so that only the seven units made
        // below decide the count.
        var stream = Scenes.findFirst<EnemyStream>(includeInactive: false)!;
        (stream.Enabled, stream.MostAlive) = (false, 0);
        var units = new List<Unit>();
        Scenes.findAll(units, includeInactive: false);
        foreach (var unit in units) if (unit is TowerUnit or EnemyUnit) unit.SceneObject.destroy();
        var centre = Scenes.findFirst<CommandCentre>(includeInactive: false)!.Position;
        var pool = ResourceManager.Instance;
        var rippers = new List<EnemyUnit>();
        for (var i = 0; i < 7; i++)
        {
            // Seven starts side by side, from -1.5 to 1.5 in steps of 0.5.
            var start = centre + BattleGround.at(new(0.5f * i - 1.5f, -5));
            var ripper = pool.loadInstance(Enemies.Ripper.Template, start).getComponent<EnemyUnit>()!;
            ripper.moveAlongPathFromSpawnPoint(new VectorPath([start, centre]));
            rippers.Add(ripper);
        }

        runFrames(60 * 8);
        // Five of the seven have found a place to attack, so two wait.
        Assert.Equal(2, rippers.Count(isDoing<WaitingForPlaceState>));

        var first = rippers.First(isDoing<EnemyMeleeAttackingState>);
        // Kills one attacker. One of the two waiting moves up, which leaves six units: five
        // attacking and one waiting.
        first.AttackableTarget!.applyDamage(10000, null, applyCreditsIfKilled: false, doShowHealthBar: false);
        runFrames(60 * 4);
        Assert.Equal(1, rippers.Count(isDoing<WaitingForPlaceState>));
        Assert.Equal(5, rippers.Count(isDoing<EnemyMeleeAttackingState>));

        static bool isDoing<T>(EnemyUnit enemy) => enemy.UnitPrimaryStateManager!.CurrentState is T;
    }

    /// <summary>
    /// The touch lasts one call of runFrames and ends on the pixel where it began, so it is a tap
    /// and not a drag.
    /// </summary>
    private void tap(Vector3 place)
    {
        var pixel = camera.worldToScreen(place);
        Input.touchBegan(1, new(pixel.X, pixel.Y));
        runFrames();
        Input.touchEnded(1, new(pixel.X, pixel.Y));
        runFrames();
    }

    private static void press(Key key)
    {
        Input.keyPressed(key);
        runFrames();
        Input.keyReleased(key);
        runFrames();
    }
}
