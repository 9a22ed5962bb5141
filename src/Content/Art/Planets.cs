using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Worlds seen from space, made by "./studio planets".</summary>
public static class Planets
{
    /// <summary>The stars alone.</summary>
    public static readonly Sprite Space = load("space");

    public static readonly Sprite Ochre = load("ochre");

    public static readonly Sprite OchreHorizon = load("ochre-horizon");

    private static Sprite load(string name) =>
        new(Picture.fromFile(Path.Combine(AppContext.BaseDirectory, "assets", "planets", name + ".webp")));
}
