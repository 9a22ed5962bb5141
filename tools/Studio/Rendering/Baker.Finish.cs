/*
 * Turns the samples that the tiles left behind into the finished picture. body calls resolve
 * first, which also gives the cover of each pixel; outline then reads that cover to lay ink under
 * the rim, and glow adds the lamps' light last. Colour in the image is already multiplied by
 * alpha, so the later steps can simply add to it.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Rendering;

// From samples to the pixels of the picture.
public sealed partial class Baker
{
    /// <summary>Averages the samples of each pixel and inks the edges that lie well behind a neighbour.</summary>
    private FloatImage resolve(int width, int height, float[] depths, Vector3[] colours, out float[] cover)
    {
        var image = new FloatImage(width, height);
        cover = new float[width * height];
        // With 3 samples a side, reach is 2: neighbours are compared two thirds of a pixel away.
        int wide = width * samples, tall = height * samples, reach = samples - 1;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var sum = Vector3.Zero;
                var count = 0;
                for (var sy = y * samples; sy < (y + 1) * samples; sy++)
                    for (var sx = x * samples; sx < (x + 1) * samples; sx++)
                    {
                        var depth = depths[sy * wide + sx];
                        if (depth >= Missed) continue;
                        count++;
                        var closest = MathF.Min(MathF.Min(depths[sy * wide + Math.Min(wide - 1, sx + reach)], depths[sy * wide + Math.Max(0, sx - reach)]),
                            MathF.Min(depths[Math.Min(tall - 1, sy + reach) * wide + sx], depths[Math.Max(0, sy - reach) * wide + sx]));
                        // A sample up to 0.035 units behind its closest neighbour stays as it is;
                        // from 0.125 on it loses 60% of its light.
                        sum += colours[sy * wide + sx] * (1 - 0.6f * saturate((depth - closest - 0.035f) / 0.09f));
                    }
                if (count == 0) continue;
                // Averaging over hits alone keeps the empty background out of the colour; 6 hits
                // of 9 give an alpha of 0.67.
                var alpha = count / (float)(samples * samples);
                cover[y * width + x] = alpha;
                new Vector4(Colour.toScreen(sum / count) * alpha, alpha).CopyTo(image.Data, (y * width + x) * 4);
            }
        return image;
    }

    private void outline(FloatImage image, float[] cover)
    {
        // In pixels: 180 pixels per unit give a line of 2.
        var thick = pixelsPerUnit / 90f;
        int r = (int)MathF.Ceiling(thick), width = image.Width, height = image.Height;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                // Reads cover, which stays as it is, so that ink laid on one pixel does not spread
                // to the next.
                float own = cover[y * width + x], ink = 0;
                if (own >= 0.999f) continue;
                for (var j = Math.Max(0, y - r); j <= Math.Min(height - 1, y + r); j++)
                    for (var i = Math.Max(0, x - r); i <= Math.Min(width - 1, x + r); i++)
                        if (cover[j * width + i] > 0)
                            ink = MathF.Max(ink, cover[j * width + i] * saturate(thick + 0.6f - MathF.Sqrt((i - x) * (i - x) + (j - y) * (j - y))));
                // Ink fills only what the body leaves open, so alpha stays at most 1.
                ink *= 0.62f * (1 - own);
                var o = (y * width + x) * 4;
                image.Data[o] += 0.035f * ink;
                image.Data[o + 1] += 0.04f * ink;
                image.Data[o + 2] += 0.06f * ink;
                image.Data[o + 3] += ink;
            }
    }

    /// <summary>Light around lamps: colour without alpha, which adds up when drawn.</summary>
    private void glow(FloatImage image, float[] lights)
    {
        int width = image.Width, height = image.Height;
        float[] close = FloatImage.blur(lights, width, height, 3, pixelsPerUnit * 0.022f), wide = FloatImage.blur(lights, width, height, 3, pixelsPerUnit * 0.07f);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                // Fades over the outer 6 pixels, so the glow is not cut off at the border: 0 on
                // it, 0.5 three pixels in.
                var edge = saturate(MathF.Min(MathF.Min(x, width - 1 - x), MathF.Min(y, height - 1 - y)) / 6f);
                var i = y * width + x;
                for (var c = 0; c < 3; c++)
                {
                    // The exponent keeps what is added to a channel from passing 1, however bright
                    // the lamp.
                    var add = (1 - MathF.Exp(-(close[i * 3 + c] * 0.16f + wide[i * 3 + c] * 0.26f))) * edge;
                    if (add > 0.004f) image.Data[i * 4 + c] += add;
                }
            }
    }
}
