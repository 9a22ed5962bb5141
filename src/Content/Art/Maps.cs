using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Whole battlefields in small, made by "./studio maps" from their baked grounds.</summary>
public static class Maps
{
    public static readonly Sprite Landing =
        new(Picture.fromFile(Path.Combine(AppContext.BaseDirectory, "assets", "maps", "landing.webp")));
}
