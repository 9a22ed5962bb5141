using System.Numerics;
using Redoubt.Content;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Planets;

/// <summary>
/// All that the menus need to draw a world while it turns: strips as wide as the world is round, one below the other, as
/// <see cref="PlanetSurface"/> reads them.
/// </summary>
/// <param name="Width">Pixels around the equator.</param>
public sealed record PlanetMap(PlanetLook Look, int Width)
{
    public FloatImage render()
    {
        var painter = new PlanetPainter(Look, Width / MathF.Tau);
        var image = new FloatImage(Width, PlanetSurface.heightOf(Width));
        var row = 0;
        addStrip(PlanetSurface.ReliefShare, place => new(0.5f + 0.5f * painter.reliefAt(place)));
        addStrip(PlanetSurface.ColourShare, place => gamma(painter.colourAt(place)));
        addStrip(PlanetSurface.CloudShare, place => new(painter.cloudsAt(place)));
        addStrip(PlanetSurface.NightShare, place => gamma(painter.nightAt(place)));
        return image;

        void addStrip(float share, Func<Vector3, Vector3> colourAt)
        {
            int height = (int)(Width * share), top = row;
            row += height;
            Parallel.For(0, height, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount / 2 }, y =>
            {
                var (high, level) = MathF.SinCos(MathF.PI * (0.5f - (y + 0.5f) / height));
                for (var x = 0; x < Width; x++)
                {
                    var (right, near) = MathF.SinCos(MathF.Tau * ((x + 0.5f) / Width - 0.5f));
                    var colour = colourAt(new(right * level, high, near * level));
                    new Vector4(colour, 1).CopyTo(image.Data, ((top + y) * Width + x) * 4);
                }
            });
        }
    }

    private static Vector3 gamma(Vector3 light) => new(
        MathF.Pow(Noise.saturate(light.X), 1 / 2.2f),
        MathF.Pow(Noise.saturate(light.Y), 1 / 2.2f),
        MathF.Pow(Noise.saturate(light.Z), 1 / 2.2f));
}
