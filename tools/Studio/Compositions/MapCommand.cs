using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Studio.Compositions;

/// <summary>Small pictures of whole battlefields, so that a menu need not read the large ones.</summary>
public static class MapCommand
{
    private const int Width = 824;

    public static int run(string[] arguments)
    {
        var plan = GroundPlans.Landing;
        var pixelsPerUnit = Width / plan.PictureSize.X;
        using var board = new Board(Width, (int)(plan.PictureSize.Y * pixelsPerUnit), default, pixelsPerUnit);
        var tiles = SpriteAtlas.open(Path.Combine(Project.Assets, "art", $"Ground{plan.Name}.atlas")).sheet("Tiles");
        for (var i = 0; i < tiles.Frames; i++) board.draw(tiles[0, i], default);
        var path = Path.Combine(Project.Assets, "maps", plan.Name.ToLowerInvariant() + ".webp");
        board.save(path);
        Console.WriteLine(path);
        return 0;
    }
}
