/*
 * Orders the air drone about through AirDroneManager itself, without buttons, and checks its
 * flight, damage boost and shield. The constructor loads the test range and hooks the callbacks:
 * flight times go to flights, and towers that come into or leave support go to Events as +name and
 * -name, which takeEvents reads. Time passes through fly, which also checks the drone's movement
 * frame by frame.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Player;

/// <summary>The air drone over the towers of a real level.</summary>
public sealed class AirDroneTests : EngineTest
{
    private readonly AirDroneManager drones;
    private readonly TowerPlatform[] platforms;
    private readonly List<float> flights = [];

    public AirDroneTests()
    {
        GameContent.define();
        Scenes.load(Levels.TestRange.Name);
        runFrames(100);
        drones = AirDroneManager.Instance;
        drones.OnActionExecutedCallback.add(flights.Add);
        drones.OnUnitEntersSupportRangeCallback.add(unit => Events.Add($"+{unit.Unit!.Name}"));
        drones.OnUnitExitsSupportRangeCallback.add(unit => Events.Add($"-{unit.Unit!.Name}"));
        platforms = [.. PlayerUnitManager.Instance.listAllTowerPlatforms()];
    }

    /// <summary>
    /// A drone that is in the pool, or being put there, counts as gone, so null means that it has
    /// left the field.
    /// </summary>
    private static AirDroneUnit? Drone => Scenes.findFirst<AirDroneUnit>(includeInactive: false) is { IsInCacheOrIsBeingPreparedForCached: false } drone ? drone : null;

    private TowerUnit First => platforms[11].CurrentTower!;

    private TowerUnit Second => platforms[13].CurrentTower!;

    [Fact]
    public void itHelpsOneTowerAfterTheOtherAndLeaves()
    {
        // The second time it is the drone from the pool.
        for (var flight = 0; flight < 2; flight++)
        {
            drones.callAirDrone(First);
            // On its way in the drone accepts neither a move nor a shield order.
            Assert.False(drones.IsValidToMoveToDifferentPosition || drones.IsValidToShieldUnit);
            fly(5);
            Assert.Equal($"+{First.Name}", takeEvents());
            Assert.Equal(1.3f, First.CurrentPrimaryWeapon!.DamageBoostCoefficient);
            // It circles at Radius around a point that lies height above the tower, not around the
            // tower itself.
            Assert.Equal(AirDroneManager.Radius, Vector3.Distance(Drone!.Position, First.Position + SceneManager.Instance.BaseUpVector * drones.height), 0.01f);
            Assert.True(drones.IsValidToMoveToDifferentPosition && drones.IsValidToShieldUnit);

            drones.moveToDifferentPlayerUnit(Second);
            // The boost ends with the order to move, before a frame has passed.
            Assert.Equal(1, First.CurrentPrimaryWeapon.DamageBoostCoefficient);
            // Ignored, since the drone is already under way; the events below show that it still
            // reaches the second tower.
            drones.moveToDifferentPlayerUnit(First);
            fly(5);
            Assert.Equal($"-{First.Name} +{Second.Name}", takeEvents());

            // 5 + 5 + 19.9 makes 29.9 seconds since the call, just short of the 30 that the
            // manager reports.
            fly(19.9f);
            Assert.True(Drone!.IsCircling);
            fly(4);
            Assert.Equal($"-{Second.Name}", takeEvents());
            Assert.Null(Drone);
        }

        Assert.Equal([30, 30], flights);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aShieldOutlivesTheFlightButNotTheTower()
    {
        // Shortens the flight so that the drone is gone while the shield, started 5 seconds in,
        // still has a moment to run.
        drones.airDroneCirclingTime = 6;
        drones.callAirDrone(First);
        fly(5);
        drones.startShieldingUnit(First);
        var health = First.AttackableTarget!.Health;
        fly(9.9f);
        Assert.Null(Drone);
        First.AttackableTarget.applyDamage(10, applyCreditsIfKilled: false, showHealthBar: false);
        Assert.Equal(health, First.AttackableTarget.Health);
        // Brings the shield to 10.1 seconds, just past its end, so the same damage now counts.
        fly(0.2f);
        First.AttackableTarget.applyDamage(10, applyCreditsIfKilled: false, showHealthBar: false);
        Assert.Equal(health - 10, First.AttackableTarget.Health);

        // First follows the platform, which loses its tower in the sale, so the tower is kept
        // here.
        var tower = First;
        drones.callAirDrone(tower);
        fly(4);
        drones.startShieldingUnit(tower);
        takeEvents();
        platforms[11].sell(0.5f);
        // No frame has run since the sale: shield and support must end within sell itself.
        Assert.Equal((false, $"-{tower.Name}"), (tower.AttackableTarget!.IsShielded, takeEvents()));
        fly(12);
        Assert.Empty(Logged);
    }

    [Fact]
    public void withoutAWayInNothingIsSpent()
    {
        // An empty object's collider replaces the one that the flight path is cut against, so no
        // way in is found and no flight is reported.
        drones.pathBoundingBox = new SceneObject("Nowhere").add<BoxCollider>();
        drones.callAirDrone(First);
        Assert.Empty(flights);
        Assert.Single(Logged, line => line.Contains("Could not find path intersection"));
    }

    /// <summary>A drone never jumps nor turns on the spot.</summary>
    private static void fly(float seconds)
    {
        // Null while there is no drone, so its coming and going aren't taken for jumps.
        var last = Drone?.Position;
        var way = Vector3.Zero;
        for (var frame = 0; frame < MathF.Round(seconds / FrameTime); frame++)
        {
            runFrames();
            var next = Drone?.Position;
            if (next is { } here && last is { } there)
            {
                // At most 30 units a second, and below at most 15 degrees of turn from one frame
                // to the next. The first step has no earlier direction to compare with.
                Assert.InRange(Vector3.Distance(here, there), 0, 30 * FrameTime);
                if (way != Vector3.Zero) Assert.InRange(MathUtils.angleBetween(here - there, way), 0, 15);
                way = here - there;
            }

            last = next;
        }
    }
}
