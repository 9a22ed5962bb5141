/*
 * Renders the disc and its ring of air on a clear ground. render shares the rows out among
 * threads, and each row writes pixels of its own; pixel averages the samples, and sample asks
 * PlanetPainter for surface inside the disc or glow just outside it. All threads use the same
 * painter.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Planets;

/// <summary>A finished picture, square, with the world in its middle.</summary>
public sealed record PlanetPicture(int Size, PlanetLook Look, float Radius)
{
    private const int SamplesPerSide = 2;

    /// <summary>In radii: the air's glow ends here, so that it needs little room.</summary>
    private const float GlowEnd = 1.17f;

    public FloatImage render()
    {
        var image = new FloatImage(Size, Size);
        var painter = new PlanetPainter(Look, Radius);
        Parallel.For(0, Size, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount / 2 }, y =>
        {
            for (var x = 0; x < Size; x++) pixel(painter, x, y).CopyTo(image.Data, (y * Size + x) * 4);
        });
        return image;
    }

    /// <summary>
    /// Four samples, at 0.25 and 0.75 of the pixel each way, smooth the limb.
    /// </summary>
    private Vector4 pixel(PlanetPainter painter, int x, int y)
    {
        var sum = Vector4.Zero;
        for (var i = 0; i < SamplesPerSide * SamplesPerSide; i++)
            sum += sample(painter, x + (i % SamplesPerSide + 0.5f) / SamplesPerSide, y + (i / SamplesPerSide + 0.5f) / SamplesPerSide);
        return sum / (SamplesPerSide * SamplesPerSide);
    }

    private Vector4 sample(PlanetPainter painter, float x, float y)
    {
        Vector3 light = default;
        float cover = 0;
        // Rows count downward, so up is turned round.
        float right = (x - Size / 2f) / Radius, up = (Size / 2f - y) / Radius, distance = MathF.Sqrt(right * right + up * up);
        if (distance < 1)
        {
            light = painter.surface(right, up);
            cover = 1;
        }
        else if (distance < GlowEnd)
        {
            // The fade reaches 0 just at GlowEnd, so the ring has no rim.
            light = painter.glow(right, up, distance) * Noise.smooth(GlowEnd, 1, distance);
            cover = Noise.saturate(MathF.Max(light.X, MathF.Max(light.Y, light.Z)) * 1.6f);
        }

        var colour = film(light * 0.6f);
        // Alpha never lies below the brightest channel, as colour that is already multiplied by
        // alpha requires.
        return new(colour, MathF.Max(cover, MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z))));
    }

    /// <summary>Dark stays deep and bright rolls off, as on film.</summary>
    public static Vector3 film(Vector3 c)
    {
        return new(curve(c.X), curve(c.Y), curve(c.Z));

        static float curve(float x) =>
            MathF.Pow(Noise.saturate(x * (2.51f * x + 0.03f) / (x * (2.43f * x + 0.59f) + 0.14f)), 1 / 2.2f);
    }
}
