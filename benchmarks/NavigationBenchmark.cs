/*
 * Times rebuilds of a navigation mesh for two agents, then four kinds of query on the mesh of
 * agent 0. The agents are registered before the first rebuild, and the queries use what the last
 * one left. Obstacles and points come from one generator with a fixed seed, so each run asks the
 * same.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>
/// A level of 45 × 25 units with 60 obstacles for two agents: a rebuild, and what enemies and weapons ask each frame.
/// </summary>
internal static class NavigationBenchmark
{
    private const int Rebuilds = 200;
    private const int Queries = 100_000;

    public static void run()
    {
        Navigation.addAgent(new NavigationAgent(0, "Small", 0.25f));
        Navigation.addAgent(new NavigationAgent(1, "Large", 0.5f));
        var random = new Random(1);
        var sources = new List<NavigationSource>
        {
            NavigationSource.ground([new(0, 0, 0), new(45, 0, 0), new(45, 0, 25), new(0, 0, 25)]),
        };
        for (var i = 0; i < 60; i++)
            sources.Add(NavigationSource.modifierBox(anyPoint(),
                new Vector3(0.5f + random.NextSingle(), 1, 0.5f + 2 * random.NextSingle()),
                Quaternion.CreateFromAxisAngle(Vector3.UnitY, random.NextSingle() * MathF.PI)));

        var data = new NavigationData(NavigationFrame.World);
        // A full round without a clock, to warm up.
        rebuild(Rebuilds);
        // Counts the allocations of all threads, whereas measure counts only those of its own.
        var allocated = GC.GetTotalAllocatedBytes();
        var watch = Stopwatch.StartNew();
        rebuild(Rebuilds);
        var mesh = data.meshOf(0)!;
        Report.print("navigation: rebuild for two agents", watch.Elapsed.TotalMicroseconds / Rebuilds, "rebuild",
            (GC.GetTotalAllocatedBytes() - allocated) / (double)Rebuilds, $"{mesh.TriangleCount} triangles");

        var points = new Vector3[1024];
        // Moves each random point onto the mesh, as it may have fallen into an obstacle.
        for (var i = 0; i < points.Length; i++) points[i] = mesh.findClosestPoint(anyPoint(), 5).Position;
        var corners = new List<Vector3>();
        measure("path", (from, to) => mesh.findPath(from, to, corners));
        measure("straight walk", (from, to) => mesh.walk(from, to));
        measure("closest point", (from, to) => mesh.findClosestPoint(from, 5));
        measure("closest edge", (from, to) => mesh.findClosestEdge(from));

        Vector3 anyPoint() => new(45 * random.NextSingle(), 0, 25 * random.NextSingle());

        void rebuild(int count)
        {
            for (var i = 0; i < count; i++)
            {
                // Frames of the game loop run until the request is done, so their cost is part of
                // the figure.
                var request = data.rebuild(sources);
                while (!request.IsDone) GameLoop.runFrame(0.02f);
            }
        }

        void measure(string name, Action<Vector3, Vector3> query)
        {
            // The first round warms up, the second is timed.
            ask();
            var before = GC.GetAllocatedBytesForCurrentThread();
            var watch = Stopwatch.StartNew();
            ask();
            var time = watch.Elapsed.TotalMicroseconds / Queries;
            Report.print($"navigation: {name}", time, "call", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Queries);

            void ask()
            {
                // Query 0 goes from point 0 to 13, query 1 from 1 to 20. Start and end are never
                // the same entry, since their indices differ by 6i + 13, which is odd, and 1024 is
                // even.
                for (var i = 0; i < Queries; i++) query(points[i % 1024], points[(i * 7 + 13) % 1024]);
            }
        }
    }
}
