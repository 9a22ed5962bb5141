/*
 * Reads each picture of the .atlas files below the assets folder twice, as Plain and as Blocks,
 * and sums up both times. The difference of the two sums is reported as the cost of packing.
 */
using System.Diagnostics;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>Reads all baked art, as loading a level does on several threads; here on one.</summary>
internal static class PictureBenchmark
{
    public static void run()
    {
        double reading = 0, packing = 0, pixels = 0;
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "assets"), "*.atlas", SearchOption.AllDirectories))
            foreach (var picture in SpriteAtlas.open(file).Pictures)
            {
                var start = Stopwatch.GetTimestamp();
                // The time is added inside the using body, before the result is disposed, so
                // giving it back is not counted.
                using (PictureMemory.read(picture, PictureFormat.Plain)) reading += Stopwatch.GetElapsedTime(start).TotalSeconds;
                start = Stopwatch.GetTimestamp();
                using (PictureMemory.read(picture, PictureFormat.Blocks)) packing += Stopwatch.GetElapsedTime(start).TotalSeconds;
                pixels += picture.Width * picture.Height;
            }

        Console.WriteLine(FormattableString.Invariant(
            $"pictures: {pixels / 1e6:0} million pixels, reading {reading:0.00} s, packing {packing - reading:0.00} s of one thread"));
    }
}
