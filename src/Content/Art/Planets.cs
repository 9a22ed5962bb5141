using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What lies behind the menus, made by "./studio planets". Each level has its own planet.</summary>
public static class Planets
{
    /// <summary>Without stars.</summary>
    public static readonly Texture Gas = new(Picture.fromFile(pathOf("space")));

    internal static string pathOf(string name) => Path.Combine(AppContext.BaseDirectory, "assets", "planets", name + ".webp");
}
