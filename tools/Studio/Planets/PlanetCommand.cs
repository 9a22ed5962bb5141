using System.Text;
using Redoubt.Content;
using Redoubt.Studio.Rendering;
using SkiaSharp;

namespace Redoubt.Studio.Planets;

/// <summary>The worlds of the menus and loading screens: two pictures for each level, and the stars behind them.</summary>
public static class PlanetCommand
{
    private const int Quality = 90;

    /// <summary>So much smaller is the picture that tells whether the painter has changed.</summary>
    private const int ProofScale = 16;

    public static int run(string[] names)
    {
        if (names.Length == 0) update("space", new(1920, 1080, null, default, 0, HasSky: true));
        foreach (var level in LevelArguments.levels(names))
        {
            update(level.FileName, new(1000, 1000, level.Planet, new(500, 500), 424, HasSky: false));
            update(level.FileName + "-horizon", new(1920, 1080, level.Planet, new(1180, 1500), 1180, HasSky: true));
        }

        return 0;
    }

    private static void update(string name, PlanetPicture picture)
    {
        var proof = picture with
        {
            Width = picture.Width / ProofScale,
            Height = picture.Height / ProofScale,
            Centre = picture.Centre / ProofScale,
            Radius = picture.Radius / ProofScale,
        };
        byte[] origin = [.. Encoding.UTF8.GetBytes(picture.ToString()), .. proof.render().toBytes()];
        Stamps.update($"planets/{name}.webp", origin, path => save(picture.render(), path));
    }

    private static void save(FloatImage image, string path)
    {
        var info = new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var picture = SKImage.FromPixelCopy(info, image.toBytes());
        using var data = picture.Encode(SKEncodedImageFormat.Webp, Quality);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
