/*
 * Measures a pool that hands out instances of one template and takes them back 30 frames later.
 * The queue keeps the living instances in the order they were taken, each with the frame at which
 * it is due. Five seconds are played first with the same pool and queue, so the measured 20
 * seconds begin with about 1,000 objects alive.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>2,000 objects of 5 components are taken and released each second of a game at 60 frames a second.</summary>
internal static class PoolBenchmark
{
    private const int FramesPerSecond = 60;
    private const int ObjectsPerSecond = 2000;
    private const int FramesOfLife = 30;

    private static readonly Template shot = Template.define("Benchmarks/Shot", root =>
    {
        root.add<Part>();
        root.add<Part>();
        root.add<UpdateManager>();
        root.addChild("Trail", trail =>
        {
            trail.add<Part>();
            trail.add<Part>();
        });
    });

    public static void run()
    {
        var managers = new SceneObject("Managers");
        managers.add<TimeManager>();
        managers.add<GlobalUpdateManager>();
        var pool = managers.add<ResourceManager>(manager =>
            manager.FreeResourceParentTransform = new SceneObject("Parking").Transform);
        var living = new Queue<(SceneObject Instance, int LastFrame)>();

        play(pool, living, 5 * FramesPerSecond);
        const int seconds = 20;
        var watch = Stopwatch.StartNew();
        var before = GC.GetAllocatedBytesForCurrentThread();
        var taken = play(pool, living, seconds * FramesPerSecond);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        watch.Stop();
        const double frames = seconds * FramesPerSecond;
        // The count is a whole-number division, 40,000 / 20 = 2,000, while frames is a double and
        // keeps the fractions of bytes and time.
        Report.print($"pool: {taken / seconds} objects a second", watch.Elapsed.TotalMicroseconds / frames, "frame", allocated / frames,
            $"{watch.Elapsed.TotalMicroseconds / taken:0.00} µs an object");
    }

    private static int play(ResourceManager pool, Queue<(SceneObject Instance, int LastFrame)> living, int frames)
    {
        var taken = 0;
        for (var frame = 1; frame <= frames; frame++)
        {
            // The target is a running total, so the fraction of 33.3 objects a frame is not lost:
            // 33 after the first frame, 66 after the second, 100 after the third. The product is a
            // long because an int would overflow after about a million frames.
            for (; taken < (long)frame * ObjectsPerSecond / FramesPerSecond; taken++)
                living.Enqueue((pool.loadInstance(shot, new Vector3(taken % 100, 0, 0)), Time.FrameCount + FramesOfLife));
            // All live equally long, so the head of the queue is due first and the loop can stop
            // at the first one that is not.
            while (living.TryPeek(out var oldest) && oldest.LastFrame <= Time.FrameCount)
                pool.release(living.Dequeue().Instance);
            GameLoop.runFrame(1f / FramesPerSecond);
        }

        return taken;
    }

    private sealed class Part : EnhancedBehaviour, IUpdateableBehaviour
    {
        private int updates;

        public SceneObject Owner => SceneObject;

        public void managedUpdate() => updates++;

        public bool isEnabled() => true;
    }
}
