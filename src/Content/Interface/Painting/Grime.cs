using SkiaSharp;

namespace Redoubt.Content;

/// <summary>Soft stains, long streaks and grain that make paint look used.</summary>
internal static class Grime
{
    private const int TileSize = 512;

    private static Task<SKImage>? tile;

    /// <summary>Begins to make the stains beside the game: whoever waits for them would see it stop.</summary>
    public static void prepare() => tile ??= Task.Run(make);

    public static void draw(SKCanvas canvas, SKRect area, int seed, float strength = 1)
    {
        prepare();
        var moved = SKMatrix.CreateTranslation(seed * 137 % TileSize, seed * 71 % TileSize);
        using var shader = tile!.Result.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SKSamplingOptions.Default, moved);
        using var paint = new SKPaint { Shader = shader, Color = SKColors.White.WithAlpha((byte)(strength * 255)) };
        canvas.DrawRect(area, paint);
    }

    private static SKImage make()
    {
        using var surface = SKSurface.Create(new SKImageInfo(TileSize, TileSize));
        // Stains, streaks that run down, grain; each darkens below its middle and lightens above it.
        add(surface.Canvas, 1 / 90f, 1 / 90f, octaves: 5, seed: 3, dark: 0.55f, light: 0.16f);
        add(surface.Canvas, 1 / 4f, 1 / 110f, octaves: 2, seed: 8, dark: 0.18f, light: 0.09f);
        add(surface.Canvas, 1 / 2f, 1 / 2f, octaves: 1, seed: 5, dark: 0.16f, light: 0.1f);
        return surface.Snapshot();
    }

    private static void add(SKCanvas canvas, float frequencyX, float frequencyY, int octaves, int seed, float dark, float light)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(frequencyX, frequencyY, octaves, seed,
            new SKSizeI(TileSize, TileSize));
        // The red part of the noise, about a half, becomes the alpha of black and of a pale blue.
        using var darken = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, -dark, 0, 0, 0, dark / 2]);
        using var lighten = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 0.75f, 0, 0, 0, 0, 0.8f, 0, 0, 0, 0, 0.84f, light, 0, 0,
            0, -light / 2]);
        foreach (var filter in new[] { darken, lighten })
        {
            using var paint = new SKPaint { Shader = noise, ColorFilter = filter };
            canvas.DrawPaint(paint);
        }
    }
}
