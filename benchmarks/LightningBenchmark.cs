/*
 * Measures the time and the allocated bytes that a frame with 40 lightning bolts takes while the
 * graphics device is idle. run sets up a window, a camera and the bolts, draws one round
 * unmeasured, and reports the averages of a second round of the same length.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>Forty bolts at once, as several plasma guns in a crowd make them.</summary>
internal static class LightningBenchmark
{
    private const int Bolts = 40;
    private const int Frames = 2000;

    public static void run()
    {
        using var window = new Window("Lightning", 320, 180, verticalSync: false);
        Graphics.IsDeviceIdle = true;
        var view = new SceneObject("Camera");
        view.Transform.Position = new(0, 0, -10);
        view.add<Camera>(camera => camera.OrthographicSize = 4.5f);
        for (var i = 0; i < Bolts; i++)
        {
            // Eight columns and five rows: bolt 10 starts at x = -2, y = -1.
            var start = new Vector3(i % 8 - 4, i / 8 - 2, 0);
            new SceneObject("Bolt").add<LightningRenderer>(bolt => (bolt.Start, bolt.End) = (start, start + new Vector3(2.5f, 1, 0)));
        }

        // Compilation and the first growth of buffers should fall into this round, not into the
        // figures.
        draw(Frames);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var clock = Stopwatch.StartNew();
        draw(Frames);
        var time = clock.Elapsed.TotalMicroseconds / Frames;
        Report.print($"lightning: {Bolts} bolts", time, "frame", (double)(GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames,
            "without the graphics device");
    }

    private static void draw(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Time.startFrame(1 / 60f);
            Graphics.draw();
        }
    }
}
