using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The parts of the gallery and the buttons that lead from one to the next.</summary>
internal static class GalleryMenu
{
    public const string First = "Gallery";

    private const string Ending = " gallery";

    /// <summary>Makes a part known as a scene of its own; the first one answers to "Gallery" too.</summary>
    public static void define(string name, Action build)
    {
        Scenes.define(name + Ending, () => open(build));
        if (!Scenes.isDefined(First)) Scenes.define(First, () => open(build));
    }

    private static void open(Action build)
    {
        build();
        var menu = Style.addCanvas("Gallery menu", order: 100).SceneObject;
        float x = 24;
        foreach (string scene in Scenes.Names)
        {
            if (!scene.EndsWith(Ending, StringComparison.Ordinal)) continue;
            menu.addTextButton(scene[..^Ending.Length], x, 0, 150, 23, () => Scenes.load(scene));
            x += 158;
        }
    }
}
