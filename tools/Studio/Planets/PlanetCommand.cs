using System.Text;
using Redoubt.Content;

namespace Redoubt.Studio.Planets;

/// <summary>The worlds of the menus: a map and a small picture for each level, and the sky behind them.</summary>
public static class PlanetCommand
{
    private const int Quality = 90;
    private const int MapQuality = 78;
    private const int MapWidth = 2048;

    /// <summary>So much smaller is the picture that tells whether the painter has changed.</summary>
    private const int ProofScale = 16;

    public static int run(string[] names)
    {
        if (names.Length == 0) update("space", new(1920, 1080, null, default, 0, HasSky: true));
        foreach (var level in LevelArguments.levels(names))
        {
            update(level.FileName, new(176, 176, level.Planet, new(88, 88), 75, HasSky: false));
            updateMap(level);
        }

        return 0;
    }

    private static void updateMap(Level level)
    {
        var map = new PlanetMap(level.Planet, MapWidth);
        byte[] origin = [.. Encoding.UTF8.GetBytes(map.ToString()), .. (map with { Width = MapWidth / ProofScale }).render().toBytes()];
        Stamps.update($"planets/{level.FileName}-map.webp", origin, path => map.render().saveWebp(path, MapQuality));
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
