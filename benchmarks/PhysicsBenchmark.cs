/*
 * Times GameLoop.runFrame while spheres, first 400 and then 1200, move through 60 trigger spheres.
 * Each measurement starts from a reset, walks the same laps three times and reports the third.
 * Positions are set before the clock starts, so only the frame itself is timed. Counter collects
 * the trigger calls in a static property, and the times array is overwritten by each walk.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>A crowd that walks in circles through the ranges of many towers.</summary>
internal static class PhysicsBenchmark
{
    private const int Towers = 60;
    private const int Frames = 3000;
    private const int EnemyLayer = 1;
    private const int RangeLayer = 2;

    private static readonly long[] times = new long[Frames];

    public static void run()
    {
        measure(400);
        measure(1200);
    }

    private static void measure(int walkerCount)
    {
        GameLoop.reset();
        Layers.setPartners(EnemyLayer, Layers.mask(RangeLayer));
        Layers.setPartners(RangeLayer, Layers.mask(EnemyLayer));
        // The fixed seed puts the towers at the same places for both crowds and in each run, so
        // their figures can be compared.
        var random = new Random(1);
        for (var i = 0; i < Towers; i++)
        {
            var tower = new SceneObject("tower") { Layer = RangeLayer };
            tower.Transform.Position = new Vector3(random.NextSingle() * 45, 0, random.NextSingle() * 25);
            tower.add<SphereCollider>(c => (c.IsTrigger, c.Radius) = (true, 5));
            tower.add<Counter>();
        }

        var walkers = new Transform[walkerCount];
        for (var i = 0; i < walkers.Length; i++)
        {
            var walker = new SceneObject("walker") { Layer = EnemyLayer };
            walker.add<SphereCollider>(c => c.Radius = 0.4f);
            walkers[i] = walker.Transform;
        }

        // The crowd always walks the same way: by the third time every list has its size.
        walk(walkers);
        walk(walkers);
        Counter.Calls = 0;
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var seconds = walk(walkers);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        // The time is a median, but bytes and trigger calls are means over the 3000 frames.
        Report.print($"physics: {walkerCount} walkers, {Towers} ranges", seconds * 1e6, "step", (double)allocated / Frames,
            $"{(double)Counter.Calls / Frames:0.0} entries and exits a step");
        GameLoop.reset();
    }

    /// <summary>Gives the usual time of a frame, without the moving itself; other programs disturb it little.</summary>
    private static double walk(Transform[] walkers)
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            for (var i = 0; i < walkers.Length; i++)
            {
                // A walk is one full turn, so the next one starts where this one ended. The
                // largest reach is 12: x stays within 22 ± 21.6 and z within 12 ± 12, inside the
                // 45 by 25 field of the towers.
                var angle = i * 2.4f + frame * MathF.Tau / Frames;
                var reach = 1 + i % 12;
                walkers[i].Position = new Vector3(22 + 1.8f * reach * MathF.Cos(angle), 0, 12 + reach * MathF.Sin(angle));
            }

            var start = Stopwatch.GetTimestamp();
            GameLoop.runFrame(Time.PhysicsStep);
            times[frame] = Stopwatch.GetTimestamp() - start;
        }

        Array.Sort(times);
        // After sorting, index 1500 holds the median, and the order of the frames is lost.
        return (double)times[Frames / 2] / Stopwatch.Frequency;
    }

    private sealed class Counter : Component
    {
        public static int Calls { get; set; }

        protected internal override void onTriggerEnter(Collider other) => Calls++;

        protected internal override void onTriggerExit(Collider other) => Calls++;
    }
}
