/*
 * Shrinks each chosen level's baked ground atlas to a map picture of fixed width; levels without
 * an atlas are reported and skipped, and the command still returns 0.
 */
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Studio.Compositions;

/// <summary>Small pictures of whole battlefields, so that a menu need not read the large ones.</summary>
public static class MapCommand
{
    private const int Width = 824;

    public static int run(string[] names)
    {
        foreach (var level in LevelArguments.levels(names))
        {
            var ground = Path.Combine(Project.Assets, "grounds", level.FileName + ".atlas");
            if (!File.Exists(ground)) Console.WriteLine($"{level.Name} has no map yet: bake its ground first.");
            else Stamps.update($"maps/{level.FileName}.webp", File.ReadAllBytes(ground), path => draw(level, ground, path));
        }

        return 0;
    }

    private static void draw(Level level, string ground, string path)
    {
        var size = level.Ground.PictureSize;
        // Width sets the scale and height follows, cut to whole pixels: 41.2 by 30 units gives 20
        // pixels per unit and 824 by 600.
        var pixelsPerUnit = Width / size.X;
        using var board = new Board(Width, (int)(size.Y * pixelsPerUnit), default, pixelsPerUnit);
        var tiles = SpriteAtlas.open(ground).sheet("Tiles");
        // Every tile is drawn at the origin; its own pivot moves it to its part of the map.
        for (var i = 0; i < tiles.Frames; i++) board.draw(tiles[0, i], default);
        board.save(path);
    }
}
