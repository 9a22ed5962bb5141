using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Makes everything that designers have written known to the game.</summary>
public static class GameContent
{
    public static string FirstScene => "Empty";

    public static void define()
    {
        Scenes.define("Empty", () => new SceneObject("Camera").add<Camera>());
    }
}
