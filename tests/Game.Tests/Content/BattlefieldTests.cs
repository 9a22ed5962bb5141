/*
 * Plays missions without a player to check that walls, roads, gates and gun sites work together. A
 * test loads a scene, lets it settle, raises walls with deploy, sends enemies along a path or
 * hatches them on the spot, and then looks at their states and positions. Which side of a wall
 * somebody is on is told by the dot product of the offset from the wall with its Forward: positive
 * where the enemies come from, negative beyond it. Managers are read through their static
 * instances, so the scene has to be loaded first.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>What a player may expect of the ground of every mission.</summary>
public sealed class BattlefieldTests : EngineTest
{
    /// <summary>Of a machine gun at its second level, which every mission allows.</summary>
    private const float Reach = 4;

    /// <summary>Stalkers and Thinkers work from afar, but come only where such a gun can grow further.</summary>
    private const float ReachForBesiegers = 5;

    /// <summary>
    /// In seconds. Waits below are counted in such frames: 100 of them are 5 seconds of play.
    /// </summary>
    private const float LongFrame = 0.05f;

    public BattlefieldTests() => GameContent.define();

    /// <summary>
    /// Passes names, not levels, and the test looks the level up again with Single, so a name must
    /// be unique among all levels.
    /// </summary>
    public static TheoryData<string> Missions => new(Levels.All.Where(level => level.IsMission).Select(level => level.Name));

    /// <summary>
    /// Touches every platform at its centre and at four points around it, in a wide and in a
    /// narrower window, and asks the input whether the touch began over the interface.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1440, 1080)]
    public void noButtonCoversABuildingSiteWhenABattleBegins(int width, int height)
    {
        Vector2[] spots = [default, new(-0.5f, 0), new(0.5f, 0), new(0, -0.3f), new(0, 0.3f)];
        Screen.Size = new(width, height);
        foreach (var level in Levels.All.Where(level => level.IsMission))
        {
            Scenes.load(level.Name);
            runFrames(5);
            // Switched on by hand, so that what it shows takes part in the check. The 5 seconds
            // that follow let the interface come to rest.
            SpecialAbilityManager.Instance.SceneObject.Active = true;
            runFrames(100, LongFrame);
            var camera = CameraManager.Instance.MainCamera;
            foreach (var platform in PlayerUnitManager.Instance.listAllTowerPlatforms())
                foreach (var spot in spots)
                {
                    // The spot is projected from the world to the screen, since fingers are given
                    // in screen coordinates. A frame has to pass before the answer is read.
                    Input.touchBegan(0, camera.worldToScreen(platform.Position.plus(spot)).asVector2());
                    runFrames();
                    Assert.False(Input.Fingers[0].BeganOverInterface, $"{level.Name}: the platform at {platform.Position} is covered");
                    // Cancelled rather than ended, so that the touch does not count as a tap and
                    // finger 0 is free for the next spot.
                    Input.touchCancelled(0);
                }

            runFrames();
        }
    }

    /// <summary>
    /// Raises all walls of the mission, sends three enemies of every suitable kind against each
    /// wall in turn, and demands that at least two tower sites lie within reach of wherever they
    /// are held.
    /// </summary>
    [Theory]
    [MemberData(nameof(Missions))]
    public void wallsHoldEnemiesWithinReachOfTwoBuildingSites(string name)
    {
        var level = Levels.All.Single(level => level.Name == name);
        Scenes.load(name);
        runFrames(5);
        // The boss that may sleep here dies with the first group, and nobody would outlive it.
        EnemyBossEventBroker.Instance.OnBossDeadCallback.clear();
        foreach (var wall in PlayerUnitManager.Instance.FortificationPlatformBases)
        {
            // Enough health to outlast every group that is sent, as the same walls serve for all
            // kinds.
            wall.wallHealth = 1e9f;
            wall.deploy(wall.menuController.getUpgradeOfType<UnitUpgrade>()!);
        }

        runFrames(100, LongFrame);
        // Flyers and bosses are left out. Thinkers are tried only where one of the level's waves,
        // once parsed, contains them.
        var kinds = Enemies.All.Where(kind => kind.Values is { IsFlyer: false, IsBoss: false }
            && (kind != Enemies.Thinker || level.Waves.SelectMany(WaveGroup.parse).Any(group => group.Kind == kind))).ToArray();
        foreach (var (place, _) in level.Walls)
            foreach (var kind in kinds)
            {
                var reach = kind == Enemies.Stalker || kind == Enemies.Thinker ? ReachForBesiegers : Reach;
                var held = meet(kind, level, BattleGround.at(place));
                // Without this, a wall that stopped nobody would pass, because the check of all
                // members of an empty list succeeds.
                Assert.NotEmpty(held);
                Assert.All(held, enemy => Assert.True(
                    level.Ground.TowerSites.Count(site => Vector3.Distance(BattleGround.at(site), enemy) <= reach) >= 2,
                    $"{kind.Name} at {enemy} before the wall at {place}"));
            }
    }

    /// <summary>
    /// Lets a crowd gather around a wall site near the end of the road and raises the wall in its
    /// midst. Those on the approach side must stay there and attack it, while one who stands in its
    /// line must get out on the far side.
    /// </summary>
    [Theory]
    [InlineData("Ochre Gate")]
    [InlineData("Fern Hollow")]
    public void aWallRaisedInTheMidstOfASiegeHoldsThoseBehindIt(string name)
    {
        Scenes.load(name);
        runFrames(400, LongFrame);
        SceneManager.Instance.UnitToProtect!.IsShielded = true;
        // The site closest to the unit to protect, so that the queue before that unit reaches back
        // across it. The road is then chosen by its point nearest to this site.
        var wall = PlayerUnitManager.Instance.FortificationPlatformBases.MinBy(wall => Vector3.Distance(wall.Position, SceneManager.Instance.UnitToProtect.Position))!;
        var way = EnemyPathManager.Instance.getPaths(UnitPathTag.Standard).Select(road => road.PathPointPositions)
            .MinBy(way => way.Min(point => Vector3.Distance(point, wall.Position)))!;
        // Only the last 15 points, which spares the crowd the long walk.
        IPath path = new VectorPath([.. way.TakeLast(15)]);
        var crowd = new List<EnemyUnit>();
        // Thirty enemies, one every half second: 10 frames of 0.05 seconds. They take 15 seconds
        // to arrive and get 20 more to settle into a queue.
        for (var i = 0; i < 30; i++)
        {
            var enemy = EnemyUnitManager.Instance.loadInstance(Enemies.Ripper.Template, path.PathPointPositions[0], isPrimaryInWave: false);
            enemy.Position += enemy.getOffsetFromPath();
            enemy.moveAlongPathFromSpawnPoint(path);
            crowd.Add(enemy);
            runFrames(10, LongFrame);
        }

        runFrames(400, LongFrame);
        var behind = crowd.Where(isBehindWall).ToList();
        // Enough of them must stand on the approach side, or the later checks on this group would
        // say little.
        Assert.True(behind.Count > 5);
        var waiting = crowd.Where(enemy => enemy.UnitPrimaryStateManager!.CurrentState is WaitingForPlaceState).ToList();
        // The index that an enemy heads to may not lie before the point nearest to it, or it would
        // turn back along the road.
        Assert.All(waiting, enemy => Assert.True(enemy.PathFollowData.CurrentIndexOfPath >= path.findNearestPoint(enemy.PositionOnGround),
            "It has passed the point that it heads to."));
        // Somebody who waits on the far side is put 0.1 beyond the wall's line, where the wall is
        // about to rise. First throws if there is nobody like that.
        var surprised = waiting.Except(behind).First();
        surprised.Position = wall.Position - wall.Forward * 0.1f;
        wall.wallHealth = 1e9f;
        wall.deploy(wall.menuController.getUpgradeOfType<UnitUpgrade>()!);
        runFrames(60, LongFrame);
        Assert.True(getWayToWall(surprised) < -0.2f, "No gun could aim at it.");
        // Looks after every single frame for 5 seconds, as a brief step back into the wall would
        // be missed by one look at the end. Whoever is more than 1 away from the wall's centre may
        // cross its line, since that is past its side.
        for (var i = 0; i < 100; i++)
        {
            runFrames(1, LongFrame);
            Assert.All(crowd, enemy => Assert.True(MathF.Abs(getWayToWall(enemy)) > 0.2f || Vector3.Distance(enemy.PositionOnGround, wall.Position) > 1,
                "Somebody goes back into the wall."));
        }

        // There would be room for them now.
        foreach (var enemy in crowd.Except(behind)) enemy.AttackableTarget!.applyDamage(1e9f, applyCreditsIfKilled: false, showHealthBar: false);
        // With the far side empty, 15 seconds give those behind every chance to slip through. They
        // must still be behind, and at least one must be attacking the wall itself.
        runFrames(300, LongFrame);
        Assert.All(behind, enemy => Assert.True(isBehindWall(enemy), $"{enemy.Position} lies beyond the wall"));
        Assert.Contains(behind, enemy => enemy.UnitPrimaryStateManager!.CurrentState is AttackingTargetState { TargetToAttack.Unit: FortificationPlatformWall });

        bool isBehindWall(EnemyUnit enemy) => getWayToWall(enemy) > 0.5f;
        // Signed way from the wall's line, measured along Forward, so a shift to the side changes
        // nothing. For Forward (0, 1, 0), an enemy 3 to the right and 2 up gives 2.
        float getWayToWall(EnemyUnit enemy) => Vector3.Dot(enemy.PositionOnGround - wall.Position, wall.Forward);
    }

    /// <summary>
    /// Covers an enemy that is already firing at another target from the place where the wall
    /// rises. It may leave on either side, hence the absolute value at the end.
    /// </summary>
    [Fact]
    public void whoShootsComesOutOfAWallThatRisesBelowIt()
    {
        Scenes.load("Ochre Gate");
        runFrames(400, LongFrame);
        SceneManager.Instance.UnitToProtect!.IsShielded = true;
        var wall = PlayerUnitManager.Instance.FortificationPlatformBases[0];
        var way = EnemyPathManager.Instance.getPaths(UnitPathTag.Standard)[0].PathPointPositions;
        // The eighth point from the end is also the first of the shortened path, so the enemy
        // starts where its path does.
        var enemy = EnemyUnitManager.Instance.loadInstance(Enemies.Stalker.Template, way[^8], isPrimaryInWave: false);
        enemy.moveAlongPathFromSpawnPoint(new VectorPath([.. way.TakeLast(8)]));
        runFrames(200, LongFrame);
        Assert.IsType<EnemyProjectileAttackingState>(enemy.UnitPrimaryStateManager!.CurrentState);
        // In a crowd it may stand ahead of its lane.
        enemy.changeLane(wall.Forward * 0.6f - enemy.Lane);
        // 0.15 beyond the line, which is less than the 0.2 demanded at the end, so it has to move
        // to pass. HeightOffset is added because the check measures from the position on the
        // ground.
        enemy.Position = wall.Position - wall.Forward * 0.15f + enemy.HeightOffset;
        wall.deploy(wall.menuController.getUpgradeOfType<UnitUpgrade>()!);
        runFrames(100, LongFrame);
        Assert.True(MathF.Abs(Vector3.Dot(enemy.PositionOnGround - wall.Position, wall.Forward)) > 0.2f, "No gun could aim at it.");
    }

    /// <summary>
    /// Raises all walls, brings down the first while six enemies are at it, and checks 5 seconds
    /// later that they keep to the road.
    /// </summary>
    [Fact]
    public void whoHasTornDownAWallFollowsTheRoadToTheNextOne()
    {
        Scenes.load("Fern Hollow");
        runFrames(5);
        var walls = PlayerUnitManager.Instance.FortificationPlatformBases;
        foreach (var wall in walls) wall.deploy(wall.menuController.getUpgradeOfType<UnitUpgrade>()!);
        runFrames(100, LongFrame);
        var way = EnemyPathManager.Instance.getPaths(UnitPathTag.Standard).Single().PathPointPositions;
        // Skips the points up to the first that lies within 4 of the wall, so the crowd sets out
        // just before it.
        var path = new VectorPath([.. way.SkipWhile(point => Vector3.Distance(point, walls[0].Position) > 4)]);
        var crowd = new List<EnemyUnit>();
        for (var i = 0; i < 6; i++)
        {
            var enemy = EnemyUnitManager.Instance.loadInstance(Enemies.Ripper.Template, path.PathPointPositions[0], isPrimaryInWave: false);
            enemy.moveAlongPathFromSpawnPoint(path);
            crowd.Add(enemy);
            runFrames(20, LongFrame);
        }

        runFrames(100, LongFrame);
        walls[0].FortificationPlatformWall!.AttackableTarget!.applyDamage(1e9f, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(100, LongFrame);
        // Measured against the points of the whole road, not only the shortened path, as the
        // enemies may have gone on well past the first wall.
        Assert.All(crowd, enemy => Assert.True(way.Min(point => Vector3.Distance(point, enemy.PositionOnGround)) < 1.2f, $"{enemy.PositionOnGround} is off the road"));
    }

    /// <summary>
    /// The number says how many points past the one nearest to the wall the hatched enemies are
    /// told to head for. Although their goal lies beyond the wall, they must come out on the
    /// approach side.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void whoHatchesInsideAWallComesOutOfIt(int pointsAhead)
    {
        var (brood, wall) = hatchInsideAWall(6, pointsAhead);
        Assert.Contains(brood, enemy => enemy.UnitPrimaryStateManager!.CurrentState is EnemyMeleeAttackingState);
        Assert.All(brood, enemy => Assert.True(Vector3.Dot(enemy.PositionOnGround - wall.Position, wall.Forward) > 0.2f, "No gun could aim at it."));
        // They all hatch around one place, so this shows that they have spread out: no two may be
        // closer than 0.5.
        Assert.All(brood, enemy => Assert.DoesNotContain(brood, other => other != enemy && Vector3.Distance(other.Position, enemy.Position) < 0.5f));
    }

    [Fact]
    public void whoFindsNoRoomBeforeAWallDoesNotWaitInsideIt()
    {
        // Far more than the six above, so that some find no place to attack from. These may stand
        // on either side, but not within 0.2 of the wall's line.
        var (crowd, wall) = hatchInsideAWall(40, pointsAhead: 1);
        Assert.All(crowd, enemy => Assert.True(MathF.Abs(Vector3.Dot(enemy.PositionOnGround - wall.Position, wall.Forward)) > 0.2f, "No gun could aim at it."));
    }

    [Fact]
    public void whoStandsInTheLineOfARisingWallSpitsFromOutsideIt()
    {
        Scenes.load("Tallow Deep");
        runFrames(5);
        var wall = PlayerUnitManager.Instance.FortificationPlatformBases[0];
        var way = EnemyPathManager.Instance.getPaths(UnitPathTag.Standard).Single();
        var enemy = EnemyUnitManager.Instance.loadInstance(Enemies.Spitter.Template, way.PathPointPositions[0], isPrimaryInWave: false);
        enemy.moveAlongPathFromSpawnPoint(way);
        // Walks frame by frame until the enemy is between 0.1 before the wall's line and 1 beyond
        // it. The limit of 3000 keeps the loop from running on if it does not get there.
        for (var i = 0; i < 3000 && Vector3.Dot(enemy.PositionOnGround - wall.Position, wall.Forward) is > 0.1f or < -1; i++) runFrames(1);
        // A speed of 0 keeps it in the line while the wall begins to rise. The 10 seconds that
        // follow outlast this.
        enemy.changeSpeed(0, 6);
        wall.deploy(wall.menuController.getUpgradeOfType<UnitUpgrade>()!);
        runFrames(200, LongFrame);
        Assert.IsType<EnemyProjectileAttackingState>(enemy.UnitPrimaryStateManager!.CurrentState);
        Assert.True(Vector3.Dot(enemy.PositionOnGround - wall.Position, wall.Forward) > 0.2f, "No gun could aim at it.");
    }

    /// <summary>Inside it nobody could see or hit them.</summary>
    [Fact]
    public void aQueueThatReachesBackToAGateHoldsThoseBehindItBeforeTheGate()
    {
        Scenes.load("White Anvil");
        runFrames(5);
        var trail = EnemyPathManager.Instance.getPaths(UnitPathTag.Teleport).Single();
        // Index of the first point on the trail that has a teleport. Later, an enemy with a higher
        // index counts as having passed the gate.
        var gate = Enumerable.Range(0, trail.Count).First(point => trail.getTeleportToPoint(point) is not null);
        // The wall nearest to the gate is the one whose queue can grow back as far as the gate.
        var wall = PlayerUnitManager.Instance.FortificationPlatformBases.MinBy(wall => Vector3.Distance(wall.Position, trail.PathPointPositions[gate]))!;
        wall.wallHealth = 1e9f;
        wall.deploy(wall.menuController.getUpgradeOfType<UnitUpgrade>()!);
        var crowd = new List<EnemyUnit>();
        var travellers = new Dictionary<EnemyUnit, int>();
        for (var i = 0; i < 1200; i++)
        {
            // One enemy on every tenth of the first 250 frames makes 25 in all. The remaining 950
            // frames, 47.5 seconds, let the queue build up.
            if (i < 250 && i % 10 == 0)
            {
                crowd.Add(EnemyUnitManager.Instance.loadInstance(Enemies.Ripper.Template, trail.PathPointPositions[0], isPrimaryInWave: false));
                crowd[^1].moveAlongPathFromSpawnPoint(trail);
            }

            runFrames(1, LongFrame);
            // Counts for each enemy the frames that it spends teleporting. The check below allows
            // fewer than 160, which is 8 seconds. Max throws on an empty collection, so it also
            // demands that somebody has travelled.
            foreach (var enemy in crowd.Where(enemy => enemy.UnitPrimaryStateManager!.CurrentState is TeleportingToPointOnPathState))
                travellers[enemy] = travellers.GetValueOrDefault(enemy) + 1;
        }

        Assert.True(travellers.Values.Max() * LongFrame < 8, "Somebody is lost in the gate.");
        var waiting = crowd.Where(enemy => enemy.UnitPrimaryStateManager!.CurrentState is WaitingAtGateState).ToList();
        // Of the 25, some must wait at the gate and some must have gone through, so neither a gate
        // that is always open nor one that is always shut would pass.
        Assert.InRange(waiting.Count, 5, 20);
        Assert.All(waiting, enemy => Assert.True(enemy.AttackableTarget!.CanBeAttacked));

        // Once the wall is gone, the queue must dissolve: after 30 seconds everybody is past the
        // gate or has been returned to the cache.
        wall.FortificationPlatformWall!.AttackableTarget!.applyDamage(1e9f, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(600, LongFrame);
        Assert.All(crowd, enemy => Assert.True(enemy.PathFollowData.CurrentIndexOfPath > gate || enemy.IsInCache));
    }

    /// <summary>With the best that the mission allows. Else a single flyer would bring it down in the end.</summary>
    [Fact]
    public void gunsReachFlyersThatAttackTheCommandCentre()
    {
        foreach (var level in Levels.All.Where(level => level.IsMission && level.Ground.AirLines.Length > 0))
        {
            Scenes.load(level.Name);
            // Until it has landed.
            runFrames(400, LongFrame);
            var enemies = EnemyUnitManager.Instance;
            // The last six points of the first air line bring the flyers in close to their target.
            var path = new VectorPath(BattleGround.along(level.Ground.AirLines[0])[^6..]);
            var flyers = new List<EnemyUnit>();
            // As many as find a place beside it.
            for (var i = 0; i < 3; i++)
            {
                var flyer = enemies.loadInstance(Enemies.Shrike.Template, path.PathPointPositions[0], isPrimaryInWave: false);
                flyer.moveAlongPathFromSpawnPoint(path);
                flyers.Add(flyer);
            }

            runFrames(200, LongFrame);
            // The highest level counts from 1 and the array from 0: level 2 is read at index 1.
            // One site within this range is enough for each flyer.
            var reach = Towers.MachineGun.Levels[level.HighestTowers.MachineGun - 1].Values.Range.Max;
            Assert.All(flyers, flyer => Assert.True(level.Ground.TowerSites.Any(site => Vector3.Distance(BattleGround.at(site), flyer.Position) <= reach),
                $"{level.Name}: nobody reaches {flyer.Position}"));
        }
    }

    /// <summary>
    /// Lays eggs on a wall site, then raises the wall over them and returns them 15 seconds later.
    /// The path index is the point nearest to the wall plus pointsAhead: if that is 7, 2 ahead
    /// gives 9.
    /// </summary>
    private (List<EnemyUnit> Brood, Unit Wall) hatchInsideAWall(int number, int pointsAhead)
    {
        Scenes.load("Tallow Deep");
        runFrames(5);
        var wall = PlayerUnitManager.Instance.FortificationPlatformBases[0];
        var way = EnemyPathManager.Instance.getPaths(UnitPathTag.Standard).Single();
        var nearest = way.PathPointPositions.Index().MinBy(point => Vector3.Distance(point.Item, wall.Position)).Index;
        var brood = new List<EnemyUnit>();
        for (var i = 0; i < number; i++)
        {
            var enemy = EnemyUnitManager.Instance.loadInstance(Enemies.Spawnling.Template, wall.Position, isPrimaryInWave: false);
            enemy.Position += enemy.getOffsetFromPath();
            // Hatching takes 6 seconds, so the wall, which is deployed in the same frame, has
            // started to rise before they can move.
            enemy.UnitPrimaryStateManager!.getStateInstance<HatchingState>()
                .withTimeToHatch(6).withForwardDirection(-wall.Forward).withPathToFollow(way, nearest + pointsAhead).executeImmediately();
            brood.Add(enemy);
        }

        wall.wallHealth = 1e9f;
        wall.deploy(wall.menuController.getUpgradeOfType<UnitUpgrade>()!);
        runFrames(300, LongFrame);
        return (brood, wall);
    }

    /// <summary>Where three of a kind stand that the wall stops.</summary>
    private static List<Vector3> meet(EnemyKind kind, Level level, Vector3 wall)
    {
        // Needs a loaded level whose walls are up. It clears the field before it returns, so that
        // the next kind meets nobody from the last.
        var enemies = EnemyUnitManager.Instance;
        var way = level.Ground.Paths.Select(BattleGround.along).MinBy(way => way.Min(point => Vector3.Distance(point, wall)))!;
        var nearest = Array.IndexOf(way, way.MinBy(point => Vector3.Distance(point, wall)));
        // Starts eight points before the one nearest to the wall, or at the beginning of the road
        // if there are fewer: 5 - 8 would be negative and becomes 0.
        var path = new VectorPath(way[Math.Max(0, nearest - 8)..]);
        var group = new List<EnemyUnit>();
        for (var i = 0; i < 3; i++)
        {
            var enemy = enemies.loadInstance(kind.Template, path.PathPointPositions[0], isPrimaryInWave: false);
            enemy.Position += enemy.getOffsetFromPath();
            enemy.moveAlongPathFromSpawnPoint(path);
            group.Add(enemy);
            runFrames(10, LongFrame);
        }

        // Time to cover 11 units at the kind's own speed. At speed 2 that is 5.5 seconds, or 110
        // frames.
        runFrames((int)(11 / kind.Values.Speed / LongFrame), LongFrame);
        // Those that merely queue behind the others are not counted, only those whose target is
        // the wall.
        var held = group.Where(enemy => enemy.UnitPrimaryStateManager!.CurrentState is AttackingTargetState { TargetToAttack.Unit: FortificationPlatformWall })
            .Select(enemy => enemy.Position).ToList();
        enemies.killAllEnemies();
        runFrames(100, LongFrame);
        return held;
    }
}
