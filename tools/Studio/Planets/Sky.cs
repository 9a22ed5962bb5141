using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Planets;

/// <summary>Stars, dust and faint clouds of gas, by pixel.</summary>
public static class Sky
{
    private static readonly Vector3 warmGas = Colour.fromHex("#5A2A60");
    private static readonly Vector3 coldGas = Colour.fromHex("#1E4656");

    /// <summary>From faint and many to bright and few.</summary>
    private static readonly (int Cell, float Threshold, float Brightness)[] magnitudes = [(13, 0.955f, 0.35f), (37, 0.93f, 1.1f),
        (120, 0.86f, 4)];

    public static Vector3 at(float x, float y)
    {
        var gas = Noise.smooth(-0.1f, 0.75f, GradientNoise.layered(new(x / 520, y / 520 + x / 1400, 3), 6) + 0.12f);
        var dust = GradientNoise.layered(new(x / 170, y / 170, 8), 6) * 0.5f + 0.5f;
        var light = Vector3.Lerp(coldGas * 0.45f, warmGas * 0.55f, gas) * (dust * dust * 0.9f)
            + new Vector3(0.0016f, 0.0024f, 0.0032f);
        foreach (var (cell, threshold, brightness) in magnitudes) light += star(x, y, cell, threshold, brightness);
        return light;
    }

    private static Vector3 star(float x, float y, int cell, float threshold, float brightness)
    {
        int column = (int)MathF.Floor(x / cell), row = (int)MathF.Floor(y / cell);
        if (Noise.random(column, row, cell) <= threshold) return default;
        var place = new Vector2(column, row) + new Vector2(0.2f)
            + 0.6f * new Vector2(Noise.random(column, row, cell + 1), Noise.random(column, row, cell + 2));
        var distance = Vector2.DistanceSquared(new(x, y), place * cell);
        var halo = cell > 100 ? 0.05f * MathF.Exp(-distance * 0.08f) : 0;
        var strength = brightness * (0.2f + 0.8f * Noise.random(column, row, cell + 3)) * (MathF.Exp(-distance * 1.3f) + halo);
        return Vector3.Lerp(new(1, 0.8f, 0.6f), new(0.7f, 0.86f, 1), Noise.random(column, row, cell + 4)) * strength;
    }
}
