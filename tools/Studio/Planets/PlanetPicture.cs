using System.Numerics;
using Redoubt.Content;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Planets;

/// <summary>A finished picture: where the world lies in it, and whether stars are behind it.</summary>
/// <param name="Look">None for the stars alone.</param>
public sealed record PlanetPicture(int Width, int Height, PlanetLook? Look, Vector2 Centre, float Radius, bool HasSky)
{
    private const int SamplesPerSide = 2;

    /// <summary>In radii: the air's glow ends here, so that it needs little room.</summary>
    private const float GlowEnd = 1.17f;

    public FloatImage render()
    {
        var image = new FloatImage(Width, Height);
        var painter = Look is null ? null : new PlanetPainter(Look, Radius);
        Parallel.For(0, Height, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount / 2 }, y =>
        {
            for (var x = 0; x < Width; x++) pixel(painter, x, y).CopyTo(image.Data, (y * Width + x) * 4);
        });
        return image;
    }

    private Vector4 pixel(PlanetPainter? painter, int x, int y)
    {
        var sum = Vector4.Zero;
        for (var i = 0; i < SamplesPerSide * SamplesPerSide; i++)
            sum += sample(painter, x + (i % SamplesPerSide + 0.5f) / SamplesPerSide, y + (i / SamplesPerSide + 0.5f) / SamplesPerSide);
        return sum / (SamplesPerSide * SamplesPerSide);
    }

    private Vector4 sample(PlanetPainter? painter, float x, float y)
    {
        Vector3 light = default;
        float cover = 0;
        if (painter is not null)
        {
            float right = (x - Centre.X) / Radius, up = (Centre.Y - y) / Radius, distance = MathF.Sqrt(right * right + up * up);
            if (distance < 1)
            {
                light = painter.surface(right, up);
                cover = 1;
            }
            else if (distance < GlowEnd)
            {
                light = painter.glow(right, up, distance) * Noise.smooth(GlowEnd, 1, distance);
                cover = Noise.saturate(MathF.Max(light.X, MathF.Max(light.Y, light.Z)) * 1.6f);
            }
        }

        if (HasSky && cover < 1) light += Sky.at(x, y);
        var colour = film(light * 0.6f);
        return new(colour, HasSky ? 1 : MathF.Max(cover, MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z))));
    }

    /// <summary>Dark stays deep and bright rolls off, as on film.</summary>
    private static Vector3 film(Vector3 c)
    {
        return new(curve(c.X), curve(c.Y), curve(c.Z));

        static float curve(float x) =>
            MathF.Pow(Noise.saturate(x * (2.51f * x + 0.03f) / (x * (2.43f * x + 0.59f) + 0.14f)), 1 / 2.2f);
    }
}
