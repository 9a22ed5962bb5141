using SkiaSharp;

namespace Redoubt.Studio.Films;

/// <summary>The call of a lonely station on an old screen: it is found in the noise, then goes on for ever.</summary>
public static class SignalFilm
{
    private const int Width = 480, Height = 72;
    private const int IntroFrames = 24, LoopFrames = 30;
    private const int Quality = 60;

    private static readonly SKColor amber = new(0xFF, 0xB6, 0x3C);

    public static int run(string[] arguments)
    {
        var pictures = Enumerable.Range(0, IntroFrames + LoopFrames).Select(draw).ToArray();
        byte[] origin = [.. pictures.SelectMany(picture => picture.Bytes)];
        Stamps.update("films/signal.webp", origin, path =>
        {
            using var file = File.Create(path);
            SKWebpEncoder.EncodeAnimated(file, [.. pictures.Select(picture => new SKWebpEncoderFrame(picture, TimeSpan.FromSeconds(1.0 / 30)))],
                new(SKWebpEncoderCompression.Lossy, Quality));
        });
        return 0;
    }

    private static SKBitmap draw(int frame)
    {
        var found = Math.Min(1, (frame + 1f) / IntroFrames);
        found = found * found * (3 - 2 * found);
        // The last frame leads on to the first one of the loop.
        var time = (float)(frame - IntroFrames) / LoopFrames;
        var points = new List<SKPoint>();
        for (var x = 0; x <= Width; x += 2)
        {
            var place = 2f * x / Width - 1;
            if (MathF.Abs(place) > found) continue;
            points.Add(new(x, Height / 2f - 30 * found * swing(place, time)));
        }

        var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        // Light on black, to be added to what lies behind it.
        canvas.Clear(SKColors.Black);
        using var ends = SKShader.CreateLinearGradient(default, new(Width, 0), [amber.WithAlpha(0), amber, amber, amber.WithAlpha(0)], [0, 0.3f, 0.7f, 1],
            SKShaderTileMode.Clamp);
        using var light = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, Shader = ends };
        using var trace = new SKPathBuilder();
        trace.AddPoly([.. points], close: false);
        using var path = trace.Detach();
        using (light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4)) canvas.DrawPath(path, light);
        (light.MaskFilter, light.StrokeWidth) = (null, 2);
        canvas.DrawPath(path, light);
        return picture;
    }

    /// <summary>Three calls that travel outward, with a hum below them. Whole turns close the loop.</summary>
    private static float swing(float place, float time)
    {
        var way = MathF.Abs(place) * 3 - time;
        var call = MathF.Pow(0.5f + 0.5f * MathF.Cos(way * MathF.Tau), 6);
        var fading = 1 - place * place;
        return fading * (call * MathF.Sin(place * 90) * 0.9f + 0.06f * MathF.Sin(place * 31 + time * 2 * MathF.Tau));
    }
}
