/*
 * Compares two ways to draw 20,000 moving sprites: a Batch that adds them to the queue itself, and
 * a SpriteRenderer for each. Both use the places and speeds that move changes in each frame. For
 * either way, measure times whole frames, then frames without pixels, then frames with the device
 * idle; the last is the main figure. The batch has to be removed before the second way is
 * measured, or both would be drawn.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Engine;
using Silk.NET.OpenGL;

namespace Redoubt.Benchmarks;

/// <summary>
/// Draws many sprites, once given to the queue one by one and once as components of a scene. The window is tiny and the
/// sprites are a few pixels large, so that a graphics device made of software hardly distorts the figures.
/// </summary>
internal static class SpriteBenchmark
{
    private const int Sprites = 20_000;
    private const int Pictures = 8;
    private const int WarmUpFrames = 200;
    private const int Frames = 400;

    private static readonly Sprite[] sprites = [.. Enumerable.Range(0, Pictures).Select(createSprite)];
    private static readonly Vector2[] places = new Vector2[Sprites];
    private static readonly Vector2[] speeds = new Vector2[Sprites];

    public static void run()
    {
        using var window = new Window("Sprites", 320, 180, verticalSync: false);
        var random = new Random(1);
        for (var i = 0; i < Sprites; i++)
        {
            // The field is what the camera sees: 4.5 up and down, and 4.5 · 320 / 180 = 8 to each
            // side.
            places[i] = new(random.NextSingle() * 16 - 8, random.NextSingle() * 9 - 4.5f);
            speeds[i] = new(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
        }
        var view = new SceneObject("Camera");
        view.Transform.Position = new(0, 0, -10);
        view.add<Camera>(camera => camera.OrthographicSize = 4.5f);

        var batch = new Batch();
        Graphics.add(batch);
        measure("in the queue", window, move);
        Graphics.remove(batch);

        var objects = new Transform[Sprites];
        for (var i = 0; i < Sprites; i++)
        {
            var sceneObject = new SceneObject("Sprite");
            // A new variable in each turn for the lambda to capture; i itself would be shared by
            // all of them.
            var picture = i % Pictures;
            sceneObject.add<SpriteRenderer>(renderer => renderer.Sprite = sprites[picture]);
            objects[i] = sceneObject.Transform;
        }
        measure("in the scene", window, () =>
        {
            move();
            for (var i = 0; i < Sprites; i++) objects[i].LocalPosition = new(places[i], 0);
        });
    }

    private static void measure(string name, Window window, Action update)
    {
        time(window, update, WarmUpFrames);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var (whole, _) = time(window, update, Frames);
        // A whole-number division: fewer than 400 bytes in all 400 frames show as 0.
        bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames;
        // Read before the next passes, so it belongs to the last whole frame.
        var calls = Graphics.DrawCalls;

        // OpenGL now drops the primitives before they become pixels, while the draw calls and the
        // vertex work remain. The setting lasts until it is disabled, so it must not leak into the
        // passes below.
        Graphics.Gl!.Enable(EnableCap.RasterizerDiscard);
        var (withoutPixels, processors) = time(window, update, Frames);
        Graphics.Gl.Disable(EnableCap.RasterizerDiscard);

        // With this set, runFrame does not present either. A second warm-up keeps the change out
        // of the figures.
        Graphics.IsDeviceIdle = true;
        time(window, update, WarmUpFrames);
        var (own, _) = time(window, update, Frames);
        Graphics.IsDeviceIdle = false;

        // The times are in milliseconds, Report wants microseconds. If own is 2 ms, the line says
        // 2000 µs and 10000 sprites a ms.
        Report.print($"sprites: {Sprites} {name}", own * 1000, "frame", bytes,
            $"{Sprites / own:0} sprites a ms; with the driver {withoutPixels:0.0} ms ({processors:0.0} ms on all processors), "
            + $"with pixels {whole:0.0} ms; {calls} draw calls");
    }

    private static (double Clock, double Processors) time(Window window, Action update, int frames)
    {
        // Processor time of the whole process over all threads, so it can exceed the time on the
        // clock.
        var processors = Environment.CpuUsage.TotalTime;
        var clock = Stopwatch.StartNew();
        for (var frame = 0; frame < frames; frame++) runFrame(window, update);
        return (clock.Elapsed.TotalMilliseconds / frames, (Environment.CpuUsage.TotalTime - processors).TotalMilliseconds / frames);
    }

    private static void runFrame(Window window, Action update)
    {
        update();
        Graphics.draw();
        if (!Graphics.IsDeviceIdle) window.present();
    }

    private static void move()
    {
        for (var i = 0; i < Sprites; i++)
        {
            // A fixed step instead of the real time, so slow and fast devices get the same
            // movement in each frame.
            var place = places[i] + speeds[i] * 0.016f;
            // The place beyond the edge is kept and only the speed turns: 8.004 at speed 0.5
            // becomes 7.996 in the next frame.
            if (MathF.Abs(place.X) > 8) speeds[i].X = -speeds[i].X;
            if (MathF.Abs(place.Y) > 4.5f) speeds[i].Y = -speeds[i].Y;
            places[i] = place;
        }
    }

    private static Sprite createSprite(int number)
    {
        const int size = 32;
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            // Fills one of the first three bytes of each pixel, so picture 4 gets the same colour
            // as picture 1 but is a picture of its own. The fourth byte makes it opaque.
            pixels[i + number % 3] = 255;
            pixels[i + 3] = 255;
        }
        return new(new Picture($"Picture {number}", size, size, () => pixels), 200);
    }

    private sealed class Batch : IDrawSource
    {
        public void draw(DrawPass pass)
        {
            if (pass.IsOverScreen) return;
            var state = new DrawState { Material = Material.Default, Distance = 10 };
            // Neighbours in the queue have different pictures, in the same order as in the scene,
            // which keeps the two ways comparable.
            for (var i = 0; i < Sprites; i++)
                pass.Queue.addSprite(state, sprites[i % Pictures], new(places[i], 0), Vector3.UnitX, Vector3.UnitY, Colour32.White);
        }
    }
}
