using System.Text;
using Redoubt.Content;

namespace Redoubt.Studio.Planets;

/// <summary>The worlds of the menus: a map and a small picture for each level, and the sky behind them.</summary>
public static class PlanetCommand
{
    private const int Quality = 90;
    private const int MapQuality = 78;
    private const int MapWidth = 2048;

    private const int ProofScale = 16;

    public static int run(string[] names)
    {
        if (names.Length == 0)
        {
            var sky = Sky.render();
            Stamps.update("planets/space.webp", sky.toBytes(), path => sky.saveWebp(path, Quality));
        }

        foreach (var level in Progress.through(LevelArguments.levels(names), level => $"planet of {level.Name}"))
        {
            var picture = new PlanetPicture(176, level.Planet, 75).render();
            Stamps.update($"planets/{level.FileName}.webp", picture.toBytes(), path => picture.saveWebp(path, Quality));
            updateMap(level);
        }

        return 0;
    }

    private static void updateMap(Level level)
    {
        var map = new PlanetMap(level.Planet, MapWidth);
        // A small one tells whether the painter has changed.
        byte[] origin = [.. Encoding.UTF8.GetBytes(map.ToString()), .. (map with { Width = MapWidth / ProofScale }).render().toBytes()];
        Stamps.update($"planets/{level.FileName}-map.webp", origin, path => map.render().saveWebp(path, MapQuality));
    }
}
