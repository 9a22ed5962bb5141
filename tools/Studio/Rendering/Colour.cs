/*
 * Turns hex colours into linear light for shading and turns shaded light back into screen values:
 * fromHex sends its channels through toLight, tone squeezes bright light to 1 at most, and
 * toScreen undoes toLight.
 */
using System.Numerics;

namespace Redoubt.Studio.Rendering;

/// <summary>Conversions between stored colours and linear light.</summary>
public static class Colour
{
    public static Vector3 fromHex(string text)
    {
        var value = Convert.ToInt32(text.TrimStart('#'), 16);
        return new(toLight((value >> 16) / 255f), toLight((value >> 8 & 255) / 255f), toLight((value & 255) / 255f));
    }

    public static float toLight(float c) => c <= 0.04045f ? c / 12.92f : MathF.Pow((c + 0.055f) / 1.055f, 2.4f);

    public static float toScreen(float c) => c <= 0 ? 0 : c <= 0.0031308f ? c * 12.92f : 1.055f * MathF.Pow(c, 1 / 2.4f) - 0.055f;

    public static Vector3 toScreen(Vector3 c) => new(toScreen(c.X), toScreen(c.Y), toScreen(c.Z));

    /// <summary>A soft shoulder, so that nothing clips; very bright light drifts to white.</summary>
    public static Vector3 tone(Vector3 c)
    {
        var brightest = MathF.Max(c.X, MathF.Max(c.Y, c.Z));
        // Past 1.2 the colour moves toward a grey of its brightest channel, by 0.7 at most: at 5.2
        // the share is 4 / 8 * 0.7 = 0.35.
        if (brightest > 1.2f) c = Vector3.Lerp(c, new(brightest), Noise.saturate((brightest - 1.2f) / 8f) * 0.7f);
        return new(shoulder(c.X), shoulder(c.Y), shoulder(c.Z));
    }

    private static float shoulder(float x) => x <= 0 ? 0 : 1 - MathF.Exp(-x * 1.18f);
}
