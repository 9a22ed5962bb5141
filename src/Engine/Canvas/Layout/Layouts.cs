namespace Redoubt.Engine;

/// <summary>Sizes or places rectangles by what they hold.</summary>
internal interface ILayout
{
    SceneObject SceneObject { get; }

    void layOut();
}

/// <summary>
/// Runs all layouts once a frame, after the hooks and before drawing: the innermost first, as the outer ones need their
/// sizes.
/// </summary>
internal static class Layouts
{
    private static readonly List<(ILayout Layout, int Depth)> layouts = [];

    public static void add(ILayout layout) => layouts.Add((layout, 0));

    public static void remove(ILayout layout)
    {
        for (var i = 0; i < layouts.Count; i++)
        {
            if (layouts[i].Layout != layout) continue;
            layouts.RemoveAt(i);
            return;
        }
    }

    public static void run()
    {
        for (var i = 0; i < layouts.Count; i++)
        {
            var layout = layouts[i].Layout;
            var depth = depthOf(layout.SceneObject);
            // The order hardly ever changes, so this costs next to nothing.
            var place = i;
            for (; place > 0 && layouts[place - 1].Depth < depth; place--) layouts[place] = layouts[place - 1];
            layouts[place] = (layout, depth);
        }

        for (var i = 0; i < layouts.Count; i++) layouts[i].Layout.layOut();
    }

    private static int depthOf(SceneObject sceneObject)
    {
        var depth = 0;
        for (var at = sceneObject.Parent; at is not null; at = at.Parent) depth++;
        return depth;
    }
}
