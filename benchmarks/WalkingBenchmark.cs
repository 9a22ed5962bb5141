/*
 * Measures the time and memory that a frame costs with 75, 300 and 1200 walking units. For each
 * crowd, measure resets the game loop, sets up the managers and then the walkers, lets them walk
 * unmeasured for a while, and times one more call of walk. WalkerStates sends a unit that has run
 * out of states back to the start of its path through Walker.startAgain, so the crowd keeps moving
 * while it is timed.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>A crowd that walks a bent path over and over.</summary>
internal static class WalkingBenchmark
{
    private const int Frames = 1500;
    /// <summary>
    /// Must divide Frames without remainder, or walk would run fewer frames than the results are
    /// divided by. Here each part has 1500 / 30 = 50 frames.
    /// </summary>
    private const int Parts = 30;

    public static void run()
    {
        measure(75);
        measure(300);
        measure(1200);
    }

    private static void measure(int walkerCount)
    {
        GameLoop.reset();
        GlobalLayers.define();
        var managers = new SceneObject("managers");
        managers.add<TimeManager>();
        managers.add<GlobalUpdateManager>();
        managers.add<ResourceManager>(pool => pool.FreeResourceParentTransform = managers.Transform);
        managers.add<SceneManager>();
        var path = new VectorPath(new(0, 0, 20), new(20, 0, 20), new(20, 0, 5), new(35, 0, 5), new(35, 0, 0), new(0, 0, 0));
        for (var i = 0; i < walkerCount; i++)
        {
            // Stays inactive until all its components are added, and gets its path only once it is
            // active.
            var walker = new SceneObject("walker", active: false);
            // 17 and 13 share no factor, so the first 221 walkers stand on different places.
            // Walker 221 is back at the place of walker 0.
            walker.Transform.Position = new Vector3(i % 17, 0, i % 13);
            walker.add<SpriteRenderer>();
            walker.add<UpdateManager>();
            walker.add<Walker>(unit => unit.Speed = 2);
            walker.add<WalkerStates>();
            walker.Active = true;
            walker.getComponent<Walker>()!.moveAlongPathFromSpawnPoint(path);
        }

        // Two rounds let every list grow to its size.
        for (var i = 0; i < 4; i++) walk();
        // Counts this thread only, and is read right around walk so that neither setup nor
        // printing is included.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var seconds = walk();
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Report.print($"walking: {walkerCount} enemies", seconds / Frames * 1e6, "frame", (double)allocated / Frames,
            $"{seconds / Frames / walkerCount * 1e9:0} ns an enemy");
        GameLoop.reset();
    }

    /// <summary>Goes by the fastest part: what else the machine does must not count.</summary>
    private static double walk()
    {
        var best = double.PositiveInfinity;
        for (var part = 0; part < Parts; part++)
        {
            var start = Stopwatch.GetTimestamp();
            for (var frame = 0; frame < Frames / Parts; frame++) GameLoop.runFrame(Time.PhysicsStep);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }

        // Scaled up as if each part had been as fast as the best one.
        return best * Parts;
    }

    private sealed class Walker : DynamicOffensiveUnit
    {
        private IPath path = null!;

        public override void moveAlongPathFromSpawnPoint(IPath path)
        {
            this.path = path;
            moveAlongPathImmediately(path);
        }

        public void startAgain()
        {
            // Must go back before the move is asked for, or the unit would still be at the end of
            // its path.
            getComponent<PathFollowData>()!.CurrentIndexOfPath = 0;
            moveAlongPathWhenCurrentStateCompletes(path);
        }

        public override void suppressOffensiveCapabilities(bool playDisabledAudio) { }
    }

    private sealed class WalkerStates : UnitPrimaryStateManager
    {
        protected override void fallbackToIdleState()
        {
            if (CurrentState is null && getComponent<PathFollowData>() is { Path: not null }) getComponent<Walker>()!.startAgain();
            else base.fallbackToIdleState();
        }
    }
}
