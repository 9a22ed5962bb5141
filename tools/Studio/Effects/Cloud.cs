using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Effects;

/// <summary>What fills a place of a cloud: how much of it, and how hot it is.</summary>
public readonly record struct Matter(float Density, float Heat);

/// <summary>
/// Smoke and fire in a cube from -1 to 1 (x right, y up, z away from the viewer), lit like everything else and shadowing itself.
/// </summary>
public sealed class Cloud
{
    private const int Cells = 88;
    private const float Cell = 2f / Cells;
    private const int LightSteps = 14;

    private static readonly Vector3 toLight =
        new(Scene.Key.X, Vector3.Dot(Scene.Key, Scene.ScreenUp), Vector3.Dot(Scene.Key, Scene.View));

    private readonly float[] density = new float[Cells * Cells * Cells];
    private readonly float[] heat = new float[Cells * Cells * Cells];
    private readonly float[] light = new float[Cells * Cells * Cells];

    /// <summary>How much the matter of one unit's depth hides.</summary>
    private readonly float thickness;

    public Cloud(Func<Vector3, Matter> matterAt, float thickness)
    {
        this.thickness = thickness;
        forEachCell((index, place) => (density[index], heat[index]) = matterAt(place));
        forEachCell((index, place) => light[index] = density[index] > 0 ? lightAt(place) : 0);
    }

    /// <param name="albedo">Colour of the smoke in linear light.</param>
    public FloatImage paint(int size, Vector3 albedo)
    {
        var image = new FloatImage(size, size);
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
                look((x + 0.5f) / size * 2 - 1, 1 - (y + 0.5f) / size * 2, albedo).CopyTo(image.Data, (y * size + x) * 4);
        return image;
    }

    private static void forEachCell(Action<int, Vector3> action)
    {
        var index = 0;
        for (var z = 0; z < Cells; z++)
            for (var y = 0; y < Cells; y++)
                for (var x = 0; x < Cells; x++) action(index++, new Vector3(x + 0.5f, y + 0.5f, z + 0.5f) * Cell - Vector3.One);
    }

    private float lightAt(Vector3 place)
    {
        float passed = 0;
        for (var step = 1; step <= LightSteps; step++) passed += sample(density, place + toLight * (step * 0.055f));
        return MathF.Exp(-passed * 0.055f * thickness * 0.55f);
    }

    private Vector4 look(float x, float y, Vector3 albedo)
    {
        float through = 1, glow = 0;
        var sum = Vector3.Zero;
        for (var z = -1 + Cell / 2; z < 1 && through > 0.01f; z += Cell)
        {
            var place = new Vector3(x, y, z);
            var here = sample(density, place);
            if (here <= 0.002f) continue;
            var hidden = 1 - MathF.Exp(-here * Cell * thickness);
            var sky = Scene.SkyLight * (0.8f + 0.35f * y) + Scene.Dust * 0.25f;
            var shine = albedo * (Scene.KeyLight * sample(light, place) * 0.62f + sky);
            var fire = Fire.colour(sample(heat, place));
            // Beside its own light, what shines on burning matter hardly counts.
            sum += through * hidden * (shine / (1 + fire.X * 3) + fire);
            glow += through * hidden * Noise.saturate(fire.X * 0.5f);
            through *= 1 - hidden;
        }
        var alpha = 1 - through;
        if (alpha < 0.004f) return default;
        var shown = Colour.toScreen(exposed(sum / alpha)) * alpha;
        // Fire covers less than smoke: it adds light to what is behind.
        return new(shown, alpha - glow * 0.45f);
    }

    /// <summary>Keeps the colour of bright fire, where the common tone would turn it white.</summary>
    private static Vector3 exposed(Vector3 c) =>
        Vector3.One - new Vector3(MathF.Exp(-c.X * 1.18f), MathF.Exp(-c.Y * 1.18f), MathF.Exp(-c.Z * 1.18f));

    private static float sample(float[] grid, Vector3 place)
    {
        var p = (place + Vector3.One) / Cell - new Vector3(0.5f);
        if (p.X < 0 || p.Y < 0 || p.Z < 0 || p.X >= Cells - 1 || p.Y >= Cells - 1 || p.Z >= Cells - 1) return 0;
        int x = (int)p.X, y = (int)p.Y, z = (int)p.Z, i = (z * Cells + y) * Cells + x;
        float u = p.X - x, v = p.Y - y, w = p.Z - z;
        var near = Noise.lerp(Noise.lerp(grid[i], grid[i + 1], u), Noise.lerp(grid[i + Cells], grid[i + Cells + 1], u), v);
        i += Cells * Cells;
        var far = Noise.lerp(Noise.lerp(grid[i], grid[i + 1], u), Noise.lerp(grid[i + Cells], grid[i + Cells + 1], u), v);
        return Noise.lerp(near, far, w);
    }
}
