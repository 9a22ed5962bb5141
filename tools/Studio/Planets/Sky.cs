using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Planets;

/// <summary>Faint clouds of gas and dust, by pixel; the stars are drawn by the game.</summary>
public static class Sky
{
    private static readonly Vector3 warmGas = Colour.fromHex("#5A2A60");
    private static readonly Vector3 coldGas = Colour.fromHex("#1E4656");

    private const int Width = 960;
    private const int Height = 540;

    /// <summary>Much brighter than it is seen: so dark a picture would lie in steps.</summary>
    public static FloatImage render()
    {
        var image = new FloatImage(Width, Height);
        for (var i = 0; i < Width * Height; i++)
        {
            var colour = PlanetPicture.film(at(i % Width * 2, i / Width * 2) * 0.6f) / StarSky.GasBrightness;
            new Vector4(Vector3.Min(colour, Vector3.One), 1).CopyTo(image.Data, i * 4);
        }

        return image;
    }

    private static Vector3 at(float x, float y)
    {
        var gas = Noise.smooth(-0.1f, 0.75f, GradientNoise.layered(new(x / 520, y / 520 + x / 1400, 3), 6) + 0.12f);
        var dust = GradientNoise.layered(new(x / 170, y / 170, 8), 6) * 0.5f + 0.5f;
        return Vector3.Lerp(coldGas * 0.45f, warmGas * 0.55f, gas) * (dust * dust * 0.9f)
            + new Vector3(0.0016f, 0.0024f, 0.0032f);
    }
}
