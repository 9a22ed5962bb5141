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

    private Vector2 View => new(camera.Transform.Position.X, camera.Transform.Position.Y);

    [Fact]
    public void turretsFightAllAlongTheRoad()
    {
        var battle = Scenes.findFirst<IRunResult>(includeInactive: false)!;
        Assert.StartsWith("battle: kills=0 ", battle.describe());
        runFrames(30 * 50);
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
        press(Key.Digit2);
        Assert.Equal(0, Time.TimeScale);
        press(Key.Space);
        runFrames(20);
        Assert.Equal(3, Time.TimeScale);
    }

    [Fact]
    public void theWheelZoomsAtThePointerAndADragMovesTheGround()
    {
        var pointer = Screen.Size * new Vector2(0.75f, 0.5f);
        Input.mouseMoved(pointer);
        var before = camera.screenToWorld(new(pointer, 0));
        var middle = View;
        Input.wheelTurned(2);
        runFrames(60);
        Assert.InRange(View.X - middle.X, 0.5f, 10);
        Assert.Equal(before.X, camera.screenToWorld(new(pointer, 0)).X, 0.01f);

        var start = View;
        Input.touchBegan(1, pointer);
        runFrames();
        Input.touchMoved(1, pointer - new Vector2(100, 0));
        runFrames();
        Assert.Equal(200 * camera.OrthographicSize / Screen.Height, View.X - start.X, 0.01f);
        Input.touchEnded(1, pointer - new Vector2(100, 0));
        var released = View;
        runFrames(3);
        Assert.True(View.X > released.X, "It glides on.");

        Input.wheelTurned(-50);
        runFrames(200);
        Assert.InRange(camera.OrthographicSize, 12, 13);
        Assert.Equal(0, View.X, 0.1f);
    }

    [Fact]
    public void aTapShowsWhatAUnitDoes()
    {
        var turret = Scenes.findFirst<TrialTower>(includeInactive: false)!;
        tap(turret.Position);
        var texts = new List<TextLabel>();
        Scenes.findAll(texts, includeInactive: false);
        Assert.Contains(texts, text => text.Text == turret.SceneObject.Name.ToUpperInvariant());
        Assert.True(Scenes.findFirst<SelectionMark>(includeInactive: false)!.Disc.Enabled);
        tap(turret.Position + new Vector3(0, 1.2f, 0));
        Assert.False(Scenes.findFirst<SelectionMark>(includeInactive: false)!.Disc.Enabled);
    }

    [Fact]
    public void aShotThatIsOverIsNotSeenOnceMore()
    {
        var shot = GlobalManagerRegistry.getManager<ResourceManager>()!.loadInstance(BattleEffects.Tracer, Vector3.Zero);
        var effect = shot.getComponent<TracerFireEffect>()!;
        effect.apply(Vector3.Zero, Vector3.UnitX, Scenes.findFirst<Weapon>(includeInactive: false)!);
        while (!effect.IsInCacheOrIsBeingPreparedForCached) runFrames(1, 0.007f);
        Assert.All(shot.getComponent<TracerRounds>()!.Rounds, round => Assert.True(round.Points.IsEmpty));
    }

    [Fact]
    public void whoFindsNoPlaceAtABuildingWaitsForOne()
    {
        var stream = Scenes.findFirst<EnemyStream>(includeInactive: false)!;
        (stream.Enabled, stream.MostAlive) = (false, 0);
        var units = new List<Unit>();
        Scenes.findAll(units, includeInactive: false);
        foreach (var unit in units) if (unit is TrialTower or TrialEnemy) unit.SceneObject.destroy();
        var centre = Scenes.findFirst<TrialCommandCentre>(includeInactive: false)!.Position;
        var pool = GlobalManagerRegistry.getManager<ResourceManager>()!;
        var rippers = new List<TrialEnemy>();
        for (var i = 0; i < 7; i++)
        {
            var start = centre + BattleGround.at(new(0.5f * i - 1.5f, -5));
            var ripper = pool.loadInstance(Enemies.Ripper.Template, start).getComponent<TrialEnemy>()!;
            ripper.SceneObject.add<PathFollowData>();
            ripper.moveAlongPathFromSpawnPoint(new VectorPath([start, centre]));
            rippers.Add(ripper);
        }

        runFrames(60 * 8);
        Assert.Equal(2, rippers.Count(isWaiting));

        var first = rippers.First(ripper => !isWaiting(ripper));
        first.AttackableTarget!.applyDamage(10000, null, applyCreditsIfKilled: false, doShowHealthBar: false);
        runFrames(60 * 4);
        Assert.Equal(1, rippers.Count(isWaiting));
        Assert.Equal(5, rippers.Count(ripper => ripper.UnitPrimaryStateManager!.CurrentState is BitingState { IsWaiting: false }));

        static bool isWaiting(TrialEnemy enemy) => enemy.UnitPrimaryStateManager!.CurrentState is BitingState { IsWaiting: true };
    }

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
