using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The parts of the gallery and the buttons that lead from one to the next.</summary>
internal static class GalleryMenu
{
    public const string First = "Gallery";

    private const string Ending = " gallery";

    /// <summary>Their width by their height.</summary>
    private const float WidestExhibits = 16f / 9;

    /// <summary>The strip below the exhibits.</summary>
    private const float Height = 42;

    /// <summary>Makes a part known as a scene of its own; the first one answers to "Gallery" too.</summary>
    public static void define(string name, Action build)
    {
        Scenes.define(name + Ending, () => open(build));
        if (!Scenes.isDefined(First)) Scenes.define(First, () => open(build));
    }

    private static void open(Action build)
    {
        build();
        makeRoom();
        var menu = Style.addCanvas("Gallery menu", order: 100).SceneObject;
        var x = 24f;
        foreach (var scene in Scenes.Names)
        {
            if (!scene.EndsWith(Ending, StringComparison.Ordinal)) continue;
            menu.addTextButton(scene[..^Ending.Length], 150, Height - 12, () => Scenes.load(scene)).at(Place.LowerLeft, x, 6);
            x += 158;
        }
    }

    /// <summary>Widens the view downward, so that the strip covers nothing. In narrow windows all is seen, but smaller.</summary>
    private static void makeRoom()
    {
        var camera = Scenes.findFirst<Camera>(includeInactive: true)!;
        camera.OrthographicSize *= MathF.Max(1, WidestExhibits / Screen.AspectRatio);
        var added = camera.OrthographicSize * Height / (Canvas.ReferenceHeight - Height);
        camera.OrthographicSize += added;
        camera.Transform.Position -= new Vector3(0, added, 0);
    }
}
