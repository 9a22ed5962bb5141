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

    private static readonly Vector3[] path =
        [new(0, 0, 4), new(14, 0, 4), new(14, 0, 20), new(26, 0, 20), new(26, 0, 5), new(44, 0, 5), new(44, 0, 24)];

    private static readonly Template enemy = Template.define("Benchmarks/Enemy", unit =>
    {
        unit.Layer = GlobalLayers.enemyUnit;
        unit.add<SpriteRenderer>();
        unit.add<SphereCollider>(collider => collider.Radius = 0.3f);
        unit.add<UpdateManager>();
        unit.add<Walker>(walker => walker.Speed = 1);
        unit.add<WalkerTarget>(target => target.baseHealth = 100);
        unit.add<TestStateManager>();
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
        for (var i = 0; i < enemies; i++) pool.loadInstance(enemy, Vector3.Zero).getComponent<Walker>()!.start();
        play(2 * Seconds);
        Walker.Deaths = 0;
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        play(Seconds);
        var seconds = watch.Elapsed.TotalSeconds;
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        const float frames = Seconds * FramesPerSecond;
        Console.WriteLine(
            $"battle: {enemies} enemies, {Turrets} turrets: {Seconds / seconds:0} simulated seconds a second, "
            + $"{seconds * 1e6 / frames:0} µs and {allocated / frames:0.##} bytes a frame, {Walker.Deaths} deaths");
        GameLoop.reset();
    }

    private static void buildDefences()
    {
        var random = new Random(1);
        for (var i = 0; i < Turrets; i++)
        {
            var corner = i % (path.Length - 1);
            var onPath = Vector3.Lerp(path[corner], path[corner + 1], random.NextSingle());
            var turret = new SceneObject("Turret", active: false);
            TestTurret.build(turret, new(0, 5), damage: 10, shotsPerSecond: 2);
            turret.Transform.Position = onPath + new Vector3(random.NextSingle() * 4 - 2, 0, random.NextSingle() * 4 - 2);
            turret.Active = true;
            if (i % 5 != 0) continue;
            var wall = new SceneObject("Wall") { Layer = GlobalLayers.obstruction };
            wall.Transform.Position = (onPath + turret.Transform.Position) / 2;
            wall.add<BoxCollider>(box => box.Size = new(1, 4, 0.3f));
        }
    }

    private static void play(int seconds)
    {
        for (var i = 0; i < seconds * FramesPerSecond; i++) GameLoop.runFrame(1f / FramesPerSecond);
    }

    private sealed class Walker : DynamicOffensiveUnit
    {
        private int corner;
        private Vector3 offset;

        public static int Deaths { get; set; }

        public float RemainingDistance => path.Length - corner + Vector3.Distance(Position, path[corner] + offset) / 100;

        public Walker()
        {
            SecondaryLayer = SecondaryLayer.EnemyGroundUnit;
            attackableSecondaryLayerMask = SecondaryLayer.PlayerTowerUnit;
        }

        public void start()
        {
            offset = new(GameRandom.range(-0.5f, 0.5f), 0, GameRandom.range(-0.5f, 0.5f));
            corner = GameRandom.range(1, path.Length);
            Position = Vector3.Lerp(path[corner - 1], path[corner], GameRandom.value()) + offset;
            UnitPrimaryStateManager!.executeImmediately<WalkingState>();
        }

        public void walk()
        {
            var way = path[corner] + offset - Position;
            var step = Speed * TimeManager.DeltaTime;
            if (way.LengthSquared() > step * step)
            {
                Velocity = way * (Speed / way.Length());
                CurrentAngleAroundYAxis = getAngleOfLookVectorAroundYAxis(way);
                Position += Velocity * TimeManager.DeltaTime;
                return;
            }

            Position += way;
            if (++corner < path.Length) return;
            corner = 1;
            Position = path[0] + offset;
        }

        public override void onRelease()
        {
            base.onRelease();
            Deaths++;
            ResourceManager.loadInstance(enemy, Vector3.Zero).getComponent<Walker>()!.start();
        }

        public override void moveAlongPathFromSpawnPoint(IPath path) { }

        public override void suppressOffensiveCapabilities(bool playDisabledAudio) { }
    }

    private sealed class WalkerTarget : AttackableTarget
    {
        protected override float getHealthCoefficient() => 1;

        protected override float getTotalRemainingDistanceAlongCurrentPathInternal(bool returnDistanceSqr) =>
            ((Walker)Unit!).RemainingDistance;
    }

    private sealed class WalkingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : MovingState(unitSceneObject, unitStateManager)
    {
        public override bool managedUpdate()
        {
            if (!base.managedUpdate()) return false;
            ((Walker)Unit!).walk();
            return true;
        }
    }
}
