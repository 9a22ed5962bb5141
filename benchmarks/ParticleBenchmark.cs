/*
 * Measures what ten particle systems cost per frame in three stages: plain, with turbulence and a
 * falling speed, and with trails as well. The systems are set up once and changed between the
 * stages, so each stage includes the cost of those before it. measure first lets the systems
 * settle, then times moving and drawing apart.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>Ten systems that keep a thousand particles each in the air, turning, fading, growing and falling.</summary>
internal static class ParticleBenchmark
{
    private const int Systems = 10;
    private const int Each = 1000;
    /// <summary>
    /// Five seconds at 60 frames each. Particles live about one second, so those from the stage
    /// before are gone by then.
    /// </summary>
    private const int WarmUpFrames = 300;
    private const int Frames = 600;

    public static void run()
    {
        using var window = new Window("Particles", 320, 180, verticalSync: false);
        Graphics.IsDeviceIdle = true;
        var view = new SceneObject("Camera");
        view.Transform.Position = new(0, 0, -10);
        view.add<Camera>(camera => camera.OrthographicSize = 4.5f);
        var systems = new ParticleSystem[Systems];
        for (var i = 0; i < Systems; i++)
        {
            var source = new SceneObject($"Source {i}");
            source.Transform.Position = new(i - 5, 0, 0);
            source.add<ParticleRenderer>();
            systems[i] = source.add<ParticleSystem>(configure);
        }

        measure("plain", systems);
        foreach (var system in systems) (system.Turbulence, system.SpeedOverLife) = (2, Curve.Falling);
        measure("with turbulence", systems);
        foreach (var system in systems) system.Trails = new();
        measure("and trails", systems);
    }

    private static void configure(ParticleSystem system)
    {
        system.Space = ParticleSpace.World;
        system.StartLifetime = ParticleValue.between(0.9f, 1.1f);
        // With a life of about one second, a thousand new ones each second keep about a thousand
        // in the air. At most 1.1 seconds of life make 1100, well below the limit of 2000.
        system.Rate = Each;
        system.MostParticles = Each * 2;
        system.StartSpeed = ParticleValue.between(1, 3);
        system.StartSize = ParticleValue.between(0.02f, 0.05f);
        system.Gravity = 0.2f;
        system.RotationSpeed = ParticleValue.between(-90, 90);
        system.SizeOverLife = Curve.smooth((0, 0.2f), (0.3f, 1), (1, 0));
        system.ColourOverLife = new Gradient(new Colour(1, 0.8f, 0.3f), new Colour(0.3f, 0.3f, 0.3f, 0));
        system.Shape = new(ParticleShapeKind.Cone, 0.2f, 30, Vector3.UnitY);
    }

    private static void measure(string name, ParticleSystem[] systems)
    {
        runFrames(WarmUpFrames);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var clock = Stopwatch.StartNew();
        var moving = 0.0;
        for (var i = 0; i < Frames; i++)
        {
            var start = clock.Elapsed.TotalMilliseconds;
            // Moving and drawing are called one by one here instead of through the game loop, so
            // that the clock can be read between them. The time step must be set before the
            // systems run.
            Time.startFrame(1 / 60f);
            ParticleSystem.runAll();
            moving += clock.Elapsed.TotalMilliseconds - start;
            Graphics.draw();
        }

        var whole = clock.Elapsed.TotalMilliseconds;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        var count = systems.Sum(system => system.ParticleCount);
        // Milliseconds for all frames become microseconds for one: 1200 ms over 600 frames are
        // 2000 µs. What isn't moving counts as drawing.
        Report.print($"particles: {count} {name}", whole / Frames * 1000, "frame", (double)bytes / Frames,
            $"{moving / Frames * 1000:0} µs to move and {(whole - moving) / Frames * 1000:0} µs to draw them, without the graphics device");
    }

    private static void runFrames(int count)
    {
        for (var i = 0; i < count; i++) GameLoop.runFrame(1 / 60f);
    }
}
