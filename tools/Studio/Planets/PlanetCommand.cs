using System.Text;
using Redoubt.Content;

namespace Redoubt.Studio.Planets;

/// <summary>The worlds of the menus: a picture for each level, and the stars behind them.</summary>
public static class PlanetCommand
{
    private const int Quality = 90;

    /// <summary>So much smaller is the picture that tells whether the painter has changed.</summary>
    private const int ProofScale = 16;

    public static int run(string[] names)
    {
        if (names.Length == 0) update("space", new(1920, 1080, null, default, 0, HasSky: true));
        foreach (var level in LevelArguments.levels(names))
            update(level.FileName, new(1000, 1000, level.Planet, new(500, 500), 424, HasSky: false));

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
        Stamps.update($"planets/{name}.webp", origin, path => picture.render().saveWebp(path, Quality));
    }
}
