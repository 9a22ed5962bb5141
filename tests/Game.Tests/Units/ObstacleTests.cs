/*
 * Checks how a blocking wall judges a walker on its path, and how the walker's states stop, attack
 * and walk on. The constructor builds the ground, takes a wall from the pool, carves it into the
 * mesh and sets the walker going; carving must follow the ground, since it needs a registered
 * surface. Tests then let frames bring the walker closer or place it with standAt, and read the
 * wall's verdict through ask. The numbers rest on the carved strip: a wall 0.5 thick at x = 10,
 * widened by the small radius of 0.25, leaves edges at 9.5 and 10.5.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

/// <summary>A wall across the field and a walker on its way through it.</summary>
public sealed class ObstacleTests : NavigationTest
{
    /// <summary>
    /// Static, because xUnit creates the class anew for each test and an instance field would
    /// define the same name again each time.
    /// </summary>
    private static readonly Template wallTemplate = Template.define("Tests/Wall", buildWall);
    /// <summary>
    /// The last leg, towards index 2 at x = 19, is the one that crosses the wall.
    /// </summary>
    private static readonly VectorPath path = new(new(1, 0, 5), new(7, 0, 5), new(19, 0, 5));

    private readonly DynamicUnitBlockingObstacle wall;
    private readonly TestUnit walker;

    public ObstacleTests()
    {
        createGround();
        wall = Pool.loadInstance(wallTemplate, new Vector3(10, 0, 5)).getComponent<DynamicUnitBlockingObstacle>()!;
        Navigation.addNavMeshModifiers([wall.NavMeshCarvingVolume!]).updateNavMesh();
        walker = createUnit("Walker", unit =>
        {
            unit.Transform.Position = new(1, 0, 5);
            unit.getComponent<TestUnit>()!.Speed = 2;
            // Seconds within which a walker must be past the far edge for the wall to let it
            // through.
            unit.getComponent<TestUnit>()!.lengthForPassingObstructions = 1;
        });
        walker.CurrentPrimaryWeapon = new SceneObject("Club").add<Club>();
        walker.moveAlongPathFromSpawnPoint(path);
        // At 0.02 seconds a frame this is 1.2 seconds: time for the mesh to be rebuilt and for the
        // walker to go about 2.4 units, still well short of the wall.
        runFrames(60);
    }

    private TestAnimationManager WallAnimation => wall.getComponent<TestAnimationManager>()!;

    [Fact]
    public void aWalkerStopsShortOfTheWallAndAttacksIt()
    {
        var answer = ask();
        Assert.True(answer.BlockUnit);
        // Zero means head on: the wall's blocking direction looks along -X, towards the walker.
        Assert.Equal(0, answer.ApproachAngle, 0.01f);
        var way = answer.ObstructedPathDesc!.Value;
        Assert.True(way.DoesPathStartOnNavMesh);
        Assert.Equal(9.5f - walker.Position.X, way.DistanceAlongPathToObstruction, 0.05f);
        Assert.Equal(10.5f, way.FarPointOnEdgeOfNavMesh.X, 0.05f);
        // Half a unit before the carved edge at 9.5.
        Assert.Equal(9, answer.EarlyStopPositionOnPath!.Value.X, 0.05f);

        // However far ahead it looks, the prediction ends at the carved edge and not behind the
        // wall.
        var predicted = walker.getPredictedPosition(100);
        Assert.Equal(9.5f, predicted.X, 0.05f);

        // A diversion parks the walk along the path instead of ending it, which is why the walk
        // can be current again once the wall falls.
        walker.States.getStateInstance<MovingToAttackPositionState>()
            .withTargetToAttack(wall.AttackableTarget!)
            .withPosition(answer.EarlyStopPositionOnPath.Value)
            .withAverageSpeed(walker.Speed)
            .divertVia();
        runFrames(250);
        Assert.Equal(9, walker.Position.X, 0.05f);
        Assert.Same(wall.AttackableTarget, walker.CurrentPrimaryTarget);

        // The wall falls: the walk goes on.
        wall.AttackableTarget!.forceCannotBeAttacked();
        Assert.Equal(GlobalLayers.noCollision, wall.SceneObject.Layer);
        // No frame has run since the loss: the attack ends inside that call and the parked walk
        // takes over at once.
        Assert.IsType<SteeringAlongPathState>(walker.States.CurrentState);
    }

    [Fact]
    public void anAttackMoveEndsWithItsTarget()
    {
        var move = walker.States.getStateInstance<MovingToAttackPositionState>().withTargetToAttack(wall.AttackableTarget!);
        move.withPosition(new(9, 0, 5)).withAverageSpeed(1).divertVia();
        // Speed zero puts an idle state over the move. When the target is lost, the waiting move
        // has to go to the cache and not resume, so that the walk comes next.
        walker.changeSpeed(0, 0.1f);
        Assert.IsType<IdleState>(walker.States.CurrentState);
        wall.AttackableTarget!.forceCannotBeAttacked();
        runFrames(10);
        Assert.IsType<SteeringAlongPathState>(walker.States.CurrentState);
        Assert.True(move.InCache);
    }

    [Fact]
    public void aRangedUnitStopsForWhatComesIntoRangeOnItsWay()
    {
        var other = createUnit("Other").Target;
        walker.CurrentPrimaryWeapon = new SceneObject("Sling").add<Club>(club => club.HasReach = true);
        var move = walker.States.getStateInstance<MovingToAttackPositionState>().withTargetToAttack(wall.AttackableTarget!);
        move.withPosition(new(9, 0, 5)).withAverageSpeed(1).divertVia();
        // Invoked by hand in place of range detection. The move gives way to an attack on the
        // newcomer.
        walker.OnAttackableObstructionEnterRangeCallback.invoke(other);
        Assert.Same(other, walker.CurrentPrimaryTarget);

        // Now the attack runs: a further one is none of the move's business.
        walker.OnAttackableObstructionEnterRangeCallback.invoke(wall.AttackableTarget!);
        Assert.Same(other, walker.CurrentPrimaryTarget);
        other.forceCannotBeAttacked();
        // The same object resumes, so it still holds the wall as its target and x = 9 as its
        // place.
        Assert.Same(move, walker.States.CurrentState);
        // Nine seconds at one unit a second are ample for the 5.6 or so units that remain.
        runFrames(450);
        Assert.Same(wall.AttackableTarget, walker.CurrentPrimaryTarget);
        Assert.Equal(9, walker.Position.X, 0.01f);
    }

    /// <summary>
    /// The far edge lies at 10.5. From 8.6 at speed 2 it takes 1.9 / 2 = 0.95 seconds, within the
    /// one allowed; from 8.4 it takes 1.05 and the wall blocks. BlockAllUnits stops even the quick
    /// walker, and at speed 0 nobody gets across.
    /// </summary>
    [Theory]
    [InlineData(8.6f, 2, false, false)]
    [InlineData(8.4f, 2, false, true)]
    [InlineData(8.6f, 2, true, true)]
    [InlineData(8.6f, 0, false, true)]
    public void whoIsQuickEnoughSlipsThrough(float place, float speed, bool blockAllUnits, bool isBlocked)
    {
        wall.BlockAllUnits = blockAllUnits;
        standAt(place, speed);
        var answer = ask();
        Assert.Equal(isBlocked, answer.BlockUnit);
        Assert.Equal(isBlocked ? null : wall.PassCutOffPointRenderLayerChangeDesc, answer.RenderLayerChangeDesc);
        Assert.False(answer.IsOverObstacleAndWillNotPassInTime);
    }

    [Fact]
    public void theWallWaitsForWhoIsStillCrossing()
    {
        // Inside the strip the mesh is cut away, so the path starts off it. The walker is too
        // slow, yet too far in to be stopped.
        standAt(9.9f, 0.4f);
        var answer = ask();
        Assert.False(answer.BlockUnit);
        Assert.True(answer.IsOverObstacleAndWillNotPassInTime);
        Assert.False(answer.ObstructedPathDesc!.Value.DoesPathStartOnNavMesh);
        Assert.True(WallAnimation.IsBlocked);

        // 0.6 units to go at 0.4 units a second, less the second that is free.
        runFrames(20);
        // The wait is 0.5 seconds or 25 frames, between the 20 run so far and the 30 checked next.
        Assert.True(WallAnimation.IsBlocked);
        runFrames(10);
        Assert.False(WallAnimation.IsBlocked);
    }

    [Fact]
    public void aPathBesideTheWallIsFree()
    {
        // Runs along z at x = 5, away from the strip, which begins at 9.5.
        var elsewhere = new UnitPathDesc(new VectorPath(new(5, 0, 5), new(5, 0, 9)), 0);
        var answer = wall.getObstructionProximityResult(walker, elsewhere)!.Value;
        Assert.False(answer.BlockUnit);
        Assert.Null(answer.ObstructedPathDesc);
    }

    [Fact]
    public void aWallFromThePoolBlocksAgainAndDiesAgain()
    {
        // The second round shows that neither the death nor BlockAllUnits outlasts the pool.
        for (var life = 0; life < 2; life++)
        {
            Assert.Equal(GlobalLayers.playerTowerUnit, wall.SceneObject.Layer);
            wall.AttackableTarget!.forceCannotBeAttacked();
            Assert.Equal(GlobalLayers.noCollision, wall.SceneObject.Layer);
            wall.BlockAllUnits = true;
            Pool.release(wall.SceneObject);
            runFrames(5);
            Assert.Same(wall.SceneObject, Pool.loadInstance(wallTemplate, new Vector3(10, 0, 5)));
            Assert.False(wall.BlockAllUnits);
        }
    }

    /// <summary>
    /// Builds a wall whose own box is only 1 deep, while its obstruction and carving parts are 12
    /// deep and so close the field of 10. The obstacle is added last because its settings refer to
    /// the children made before it.
    /// </summary>
    private static void buildWall(SceneObject wall)
    {
        build(wall);
        wall.Layer = GlobalLayers.playerTowerUnit;
        wall.add<BoxCollider>(box => box.Size = new(0.5f, 2, 1));
        wall.add<FortificationWallRenderHelper>();
        var direction = wall.addChild("Direction", child =>
            child.Transform.LocalRotation = Rotations.look(-Vector3.UnitX, Vector3.UnitY));
        wall.addChild("Obstruction", child =>
        {
            child.Layer = GlobalLayers.obstruction;
            child.add<BoxCollider>(box => box.Size = new(0.5f, 2, 12));
        });
        var carving = wall.addChild("Carving").add<NavigationModifierVolume>(volume => volume.Size = new(0.5f, 1, 12));
        wall.add<DynamicUnitBlockingObstacle>(obstacle =>
        {
            obstacle.BlockingDirectionTransform = direction.Transform;
            obstacle.NavMeshCarvingVolume = carving;
            obstacle.PassCutOffPointRenderLayerChangeDesc = new(null, 5);
        });
    }

    /// <summary>
    /// Asks with the walker's own path and index, so the verdict follows from where it has got to.
    /// A null answer would throw.
    /// </summary>
    private BlockingObstructionProximityResult ask()
    {
        var place = walker.getComponent<PathFollowData>()!;
        return wall.getObstructionProximityResult(walker, new(place.Path!, place.CurrentIndexOfPath))!.Value;
    }

    /// <summary>
    /// Ends the walk first so that it doesn't carry the unit on, and sets the velocity after the
    /// frame, right before the question, because the verdict depends on it.
    /// </summary>
    private void standAt(float place, float speed)
    {
        walker.States.abortCurrentStateAndDispatchNext();
        walker.Position = new(place, 0, 5);
        runFrames();
        walker.Velocity = Vector3.UnitX * speed;
        walker.getComponent<PathFollowData>()!.CurrentIndexOfPath = 2;
    }

    private sealed class Club : Weapon
    {
        public bool HasReach { get; set; }

        public override bool IsRanged => HasReach;

        public override float? RateOfFire => 1;

        protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<ClubbingState>();
    }

    /// <summary>
    /// Ends itself as soon as its target is lost and looks for no other, so the state beneath it
    /// resumes at a moment the test controls.
    /// </summary>
    private sealed class ClubbingState : AttackingTargetState
    {
        private readonly Action<AttackableTarget> onTargetLostAction;

        public ClubbingState() => onTargetLostAction = _ => endStateSuccessfully();

        public override void onStateEnter()
        {
            base.onStateEnter();
            TargetToAttack!.registerOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        }

        protected override void lookForNewTarget() { }
    }

}
