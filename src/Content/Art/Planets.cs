using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What lies behind the menus, made by "./studio planets". Each level has its own planet.</summary>
public static class Planets
{
    /// <summary>The stars alone.</summary>
    public static readonly Sprite Space = load("space");

    private static Sprite load(string name) =>
        new(Picture.fromFile(Path.Combine(AppContext.BaseDirectory, "assets", "planets", name + ".webp")));
}
