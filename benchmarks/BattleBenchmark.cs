/*
 * Measures what a frame costs, in time and allocated memory, with 75, 300 and 1200 walking enemies
 * among 40 turrets. measure builds a scene from nothing, fills it with Walkers, lets it run until
 * it has settled and then times short parts of one minute of play. The load stays level because
 * onWalkEnd releases a Walker that has arrived, and onRelease counts each release and loads a
 * replacement. GameLoop and Walker.Deaths are global state, so measure resets both before it uses
 * them.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Benchmarks;

/// <summary>
/// Enemies walk a bent path past turrets that pick, turn and fire, and past some walls that hide them. Whoever dies or
/// arrives starts again.
/// </summary>
internal static class BattleBenchmark
{
    private const int Turrets = 40;
    private const int FramesPerSecond = 60;
    private const int Seconds = 60;

    // The fastest part counts: what else the machine does must not.
    private const int Parts = 30;

    private static readonly Vector3[] path =
        [new(0, 0, 4), new(14, 0, 4), new(14, 0, 20), new(26, 0, 20), new(26, 0, 5), new(44, 0, 5), new(44, 0, 24)];

    /// <summary>
    /// Has to stand below path: static fields are initialised in the order of the text, and
    /// createLane reads path.
    /// </summary>
    private static readonly VectorPath[] lanes = [.. Enumerable.Range(-2, 5).Select(createLane)];

    private static readonly Template enemy = Template.define("Benchmarks/Enemy", unit =>
    {
        unit.Layer = GlobalLayers.enemyUnit;
        unit.add<SpriteRenderer>();
        unit.add<SphereCollider>(collider => collider.Radius = 0.3f);
        unit.add<UpdateManager>();
        unit.add<Walker>(walker => (walker.Speed, walker.MaxTurnSpeed) = (1, 180));
        unit.add<WalkerTarget>(target => target.baseHealth = 100);
        unit.add<TestStateManager>();

        // As enemies have it: they look out for towers as towers do for them.
        unit.addChild("Range", range =>
        {
            range.Layer = GlobalLayers.enemyUnitWeaponRange;
            range.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 2));
            range.add<AttackableTargetTriggerEventDispatcher>(dispatcher =>
                dispatcher.primaryLayerMask = Layers.mask(GlobalLayers.playerTowerUnit));
        });
    });

    public static void run()
    {
        foreach (var enemies in (int[])[75, 300, 1200]) measure(enemies);
    }

    private static void measure(int enemies)
    {
        GameLoop.reset();
        Log.Written += (_, text) => Console.WriteLine(text);
        GlobalLayers.define();
        var managers = new SceneObject("Managers");
        managers.add<TimeManager>();
        managers.add<GlobalUpdateManager>();
        var parking = new SceneObject("Parking");
        parking.Transform.Position = new(0, -10000, 0);
        var pool = managers.add<ResourceManager>(manager => manager.FreeResourceParentTransform = parking.Transform);
        managers.add<SceneManager>();
        buildDefences();

        Walker.Deaths = 0;
        for (var i = 0; i < enemies; i++) pool.loadInstance(enemy, Vector3.Zero).getComponent<Walker>()!.start(isSomewhere: true);

        // Until every list has found its size.
        play(5 * Seconds);
        // What the warm-up did must not count, so deaths and allocated bytes are taken anew from
        // here.
        Walker.Deaths = 0;
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var seconds = double.PositiveInfinity;
        for (var part = 0; part < Parts; part++)
        {
            var start = Stopwatch.GetTimestamp();
            play(Seconds / Parts);
            // A part is 60 / 30 = 2 seconds of play. If the fastest takes 0.1 s, the whole minute
            // is reckoned as 3 s.
            seconds = Math.Min(seconds, Stopwatch.GetElapsedTime(start).TotalSeconds * Parts);
        }

        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        const float frames = Seconds * FramesPerSecond;
        // Time comes from the fastest part, memory from all 3600 frames. With 3 s for the minute,
        // a frame takes 833 microseconds, and the game runs at 20 times real time.
        Report.print($"battle: {enemies} enemies, {Turrets} turrets", seconds * 1e6 / frames, "frame", allocated / frames,
            $"{Seconds / seconds:0} times real time, {Walker.Deaths} enemies gone");
        GameLoop.reset();
    }

    private static void buildDefences()
    {
        // The fixed seed puts turrets and walls in the same places for each number of enemies, so
        // that the results can be compared.
        var random = new Random(1);
        for (var i = 0; i < Turrets; i++)
        {
            // Seven points make six stretches, so turrets 0 to 5 take one each and turret 6 begins
            // again at the first.
            var corner = i % (path.Length - 1);
            var onPath = Vector3.Lerp(path[corner], path[corner + 1], random.NextSingle());
            var turret = new SceneObject("Turret", active: false);
            TestTurret.build(turret, new(0, 5), damage: 10, shotsPerSecond: 2);
            turret.add<SphereCollider>(body => body.Radius = 0.6f);
            turret.Transform.Position = onPath + new Vector3(random.NextSingle() * 4 - 2, 0, random.NextSingle() * 4 - 2);
            turret.Active = true;
            if (i % 5 != 0) continue;
            var wall = new SceneObject("Wall") { Layer = GlobalLayers.obstruction };
            // Halfway between the turret and its point on the path, where it can cut the line of
            // fire. Turrets 0, 5, 10 and so on get one: 8 of 40.
            wall.Transform.Position = (onPath + turret.Transform.Position) / 2;
            wall.add<BoxCollider>(box => box.Size = new(1, 4, 0.3f));
        }
    }

    /// <summary>
    /// Shifts along x and z at once, so lanes stay apart on stretches of either direction. Number 2
    /// moves each point by 0.5 on both axes.
    /// </summary>
    private static VectorPath createLane(int number) =>
        new([.. path.Select(point => point + new Vector3(number, 0, number) * 0.25f)]);

    private static void play(int seconds)
    {
        for (var i = 0; i < seconds * FramesPerSecond; i++) GameLoop.runFrame(1f / FramesPerSecond);
    }

    private sealed class Walker : DynamicOffensiveUnit
    {
        /// <summary>
        /// Made once for each Walker: passing the method itself would allocate a delegate at each
        /// start and add to the memory that is measured.
        /// </summary>
        private readonly Action<CompletionStatus> onWalkEndAction;

        public Walker()
        {
            SecondaryLayer = SecondaryLayer.EnemyGroundUnit;
            attackableSecondaryLayerMask = SecondaryLayer.PlayerTowerUnit;
            onWalkEndAction = onWalkEnd;
        }

        public static int Deaths { get; set; }

        public void start(bool isSomewhere)
        {
            var lane = lanes[GameRandom.range(0, lanes.Length)];
            // The corner ahead, from 1 to the last, so that corner - 1 exists as well. A
            // replacement gets corner 1 and part 0, the very start of its lane.
            var corner = isSomewhere ? GameRandom.range(1, lane.Count) : 1;
            var part = isSomewhere ? GameRandom.value() : 0;
            Position = Vector3.Lerp(lane.PathPointPositions[corner - 1], lane.PathPointPositions[corner], part);
            moveAlongPathFromSpawnPoint(lane);
            // The cast relies on the call above having switched the state at once, so the walk
            // must not be started with a delay.
            var walk = (SteeringAlongPathState)UnitPrimaryStateManager!.CurrentState!;
            walk.CurrentDestinationIndexOfPath = corner;
            walk.OnStateExitCallback.add(onWalkEndAction);
        }

        public override void moveAlongPathFromSpawnPoint(IPath path) => moveAlongPathImmediately(path);

        public override void suppressOffensiveCapabilities(bool playDisabledAudio) { }

        public override void onRelease()
        {
            base.onRelease();
            Deaths++;
            ResourceManager.Instance.loadInstance(enemy, Vector3.Zero).getComponent<Walker>()!.start(isSomewhere: false);
        }

        private void onWalkEnd(CompletionStatus status)
        {
            if (status == CompletionStatus.Successful) ResourceManager.Instance.release(SceneObject);
        }
    }

    private sealed class WalkerTarget : AttackableTarget
    {
        private PathFollowData? progress;

        protected override float getTotalRemainingDistanceAlongCurrentPathInternal(bool returnDistanceSqr)
        {
            // Looked up at first use and kept; as long as there is no such component or no path,
            // the distance is 0.
            progress ??= getComponent<PathFollowData>();
            return progress?.Path?.getRemainingDistanceSqrAlongPath(CachedPosition, progress.CurrentIndexOfPath) ?? 0;
        }
    }
}
