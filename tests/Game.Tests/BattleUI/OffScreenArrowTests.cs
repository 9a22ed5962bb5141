/*
 * Checks the arrows at the edge of the screen that stand for enemies out of view. The constructor
 * sets up the camera and gives the enemy manager an arrow template before the level starts. Tests
 * spawn enemies far to the left, let 0.4 seconds pass so that arrows can appear or regroup, and
 * then look at the arrows that are in use.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Waves;

namespace Redoubt.Tests.BattleUI;

/// <summary>The view is 20 units high, around the middle of the world.</summary>
public sealed class OffScreenArrowTests : WaveTest
{
    private static readonly Template arrow = Template.define("Tests/Enemy arrow", holder =>
    {
        holder.add<SpriteRenderer>();
        holder.add<OffScreenUnitTracker>();
    });

    private readonly Camera camera;

    public OffScreenArrowTests()
    {
        new SceneObject("Input").add<InputManager>();
        var eye = new SceneObject("Camera");
        eye.Transform.Position = new(0, 0, -50);
        camera = eye.add<Camera>(camera => camera.OrthographicSize = 10);
        eye.add<CameraManager>(manager => manager.FadeInOnStart = false);
        Enemies.primaryWaveEnemyOffScreenTrackerTemplate = arrow;
        startLevel();
    }

    [Fact]
    public void anArrowStandsAtTheEdgeAndPointsToItsEnemy()
    {
        spawnAt(new(-100, 3, 0));
        runSeconds(0.4f);
        var shown = findShown().Single();
        var place = camera.worldToScreen(shown.Position);
        // The arrow's centre lies half its size from the left border, so it touches the border and
        // is wholly visible. Vertically it keeps the enemy's height of 3.
        Assert.Equal(shown.SizeOnScreen / 2, place.X, 1);
        Assert.Equal(3, shown.Position.Y, 2);
        // The arrow points along its negative up axis, which must lead left, towards the enemy.
        Assert.Equal(-1, (-shown.Transform.Up).X, 3);
        Assert.Equal(1, shown.SceneObject.getComponent<SpriteRenderer>()!.Alpha);
    }

    [Fact]
    public void arrowsCloseTogetherBecomeOne()
    {
        var near = spawnAt(new(-100, 0, 0));
        spawnAt(new(-100, 0.3f, 0));
        spawnAt(new(-100, 5, 0));
        runSeconds(0.4f);
        // The enemies at heights 0 and 0.3 share an arrow and the one at 5 has its own, so three
        // enemies give two arrows.
        Assert.Equal(2, findShown().Count);
        // The released enemy is the one whose arrow stood for both. The arrow of its neighbour at
        // 0.3 has to come out of hiding.
        Pool.release(near.SceneObject);
        runSeconds(0.4f);
        Assert.Equal([0.3f, 5], findShown().Select(shown => MathF.Round(shown.Position.Y, 2)).Order());
    }

    [Fact]
    public void anArrowIsGoneWhileItsEnemyIsInView()
    {
        var enemy = spawnAt(new(-100, 0, 0));
        runSeconds(0.4f);
        // Visibility is reported by calling the animation manager's callbacks directly. The arrow
        // must go at once, before another frame, and must not return while the enemy stays in
        // view.
        enemy.UnitAnimationManager!.OnBecameVisibleCallback.invoke();
        Assert.Empty(findShown());
        runSeconds(0.4f);
        Assert.Empty(findShown());
        enemy.UnitAnimationManager.OnBecameInvisibleCallback.invoke();
        runSeconds(0.4f);
        Assert.Single(findShown());
    }

    [Fact]
    public void aHiddenArrowGoesWithItsEnemy()
    {
        var near = spawnAt(new(-100, 0, 0));
        var hidden = spawnAt(new(-100, 0.3f, 0));
        runSeconds(0.4f);
        // The enemy whose arrow is hidden goes first, then the one that hid it. The search below
        // includes arrows that findShown would filter out, so a leftover hidden one would be
        // found.
        Pool.release(hidden.SceneObject);
        Pool.release(near.SceneObject);
        runSeconds(0.4f);
        Assert.Null(Scenes.findFirst<OffScreenUnitTracker>(includeInactive: false));
    }

    [Fact]
    public void noArrowPointsToWhoTravelsBetweenTwoGates()
    {
        Pool.SceneObject.add<EnemyTrafficManager>();
        runFrames();
        // It leaves no room at the other end.
        Enemies.loadInstance(TestEnemy.Standard, Road.PathPointPositions[1], isPrimaryInWave: false);
        // The enemy loaded above occupies the path point this one is sent to, so the traveller is
        // held between the gates and can be examined there.
        var traveller = spawnAt(new(-100, 0, 0));
        runSeconds(0.4f);
        Assert.Single(findShown());
        traveller.PathFollowData.Path = Road;
        traveller.UnitPrimaryStateManager!.getStateInstance<TeleportingToPointOnPathState>().withPathIndexToTeleportTo(1).executeImmediately();
        runSeconds(0.4f);
        // While it waits, the traveller is parked far outside the field at x = 9999. That is out
        // of view too, yet no arrow may point there.
        Assert.Equal(9999, traveller.Position.X);
        Assert.Empty(findShown());
    }

    private static List<OffScreenUnitTracker> findShown()
    {
        var arrows = new List<OffScreenUnitTracker>();
        Scenes.findAll(arrows, includeInactive: false);
        // Trackers can still be active while they are being returned to the cache, so being active
        // isn't enough to count as shown.
        return arrows.FindAll(arrow => !arrow.IsInCacheOrIsBeingPreparedForCached);
    }

    private EnemyUnit spawnAt(Vector3 place) => Enemies.loadInstance(TestEnemy.Standard, place, isPrimaryInWave: true);
}
