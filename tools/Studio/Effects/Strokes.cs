/*
 * Gathers lines of light in a buffer of three floats per pixel and turns them into one glowing
 * image. Each call of line keeps the brighter of old and new light per channel, so the order of
 * the lines doesn't matter. Call finish after the last line: it adds two blurred copies, squeezes
 * the sum below 1 and darkens the borders.
 */
using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Effects;

/// <summary>Glowing strokes: drawn thin, then blurred at several sizes and added. The result has colour but no alpha.</summary>
public sealed class Strokes(int width, int height)
{
    private readonly float[] strokes = new float[width * height * 3];

    public void line(Vector2 from, Vector2 to, float wide, Vector3 colour, float start = 1, float end = 1)
    {
        // At three times the width the light is exp(-9), about 0.0001 and far below the cut at
        // 0.003, so the box cuts off nothing visible.
        var reach = wide * 3 + 1;
        int x0 = (int)MathF.Max(0, MathF.Min(from.X, to.X) - reach), x1 = (int)MathF.Min(width - 1, MathF.Max(from.X, to.X) + reach);
        int y0 = (int)MathF.Max(0, MathF.Min(from.Y, to.Y) - reach), y1 = (int)MathF.Min(height - 1, MathF.Max(from.Y, to.Y) + reach);
        var along = to - from;
        for (var y = y0; y <= y1; y++)
            for (var x = x0; x <= x1; x++)
            {
                var q = new Vector2(x + 0.5f, y + 0.5f) - from;
                // Clamping t gives the line round ends, and the floor under the length turns a
                // line without length into a dot instead of dividing by zero.
                float t = Noise.saturate(Vector2.Dot(q, along) / MathF.Max(along.LengthSquared(), 1e-4f)),
                r = (q - along * t).Length() / wide;
                var strength = MathF.Exp(-r * r) * Noise.lerp(start, end, t);
                if (strength < 0.003f) continue;
                var i = (y * width + x) * 3;
                strokes[i] = MathF.Max(strokes[i], colour.X * strength);
                strokes[i + 1] = MathF.Max(strokes[i + 1], colour.Y * strength);
                strokes[i + 2] = MathF.Max(strokes[i + 2], colour.Z * strength);
            }
    }

    /// <param name="size">Of the glow, in pixels.</param>
    public FloatImage finish(float size)
    {
        float[] near = FloatImage.blur(strokes, width, height, 3, size * 0.3f), far = FloatImage.blur(strokes, width, height, 3, size);
        var image = new FloatImage(width, height);
        for (var i = 0; i < width * height; i++)
        {
            int x = i % width, y = i / width;
            // Black on the outermost pixels and full from half the glow's size inward, so the glow
            // has no hard edge: with size 20, five pixels in gives 0.5.
            var edge = Noise.saturate(MathF.Min(MathF.Min(x, width - 1 - x), MathF.Min(y, height - 1 - y)) / (size * 0.5f));
            for (var c = 0; c < 3; c++)
            {
                var light = strokes[i * 3 + c] + near[i * 3 + c] * 0.9f + far[i * 3 + c] * 1.2f;
                image.Data[i * 4 + c] = (1 - MathF.Exp(-light)) * edge;
            }
        }
        return image;
    }
}
