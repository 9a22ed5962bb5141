/*
 * Walks the object tree of each root canvas and keeps the graphic with the highest rank among
 * those hit at a screen point. The public pick resets the static fields and starts the walk, the
 * one for a canvas works out its ray and rank, and the last descends through the children. As the
 * result travels in static fields, searches must not overlap.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Finds the topmost visible graphic that wants touches.</summary>
internal static class TouchPicker
{
    private static Vector2 point;
    private static Graphic? found;
    /// <summary>
    /// Compared from left to right: Nearness decides only when the other three are equal.
    /// </summary>
    private static (int Depth, int Layer, int Order, float Nearness) foundAt;

    public static Graphic? pick(Vector2 screenPoint)
    {
        point = screenPoint;
        found = null;
        foundAt = (int.MinValue, 0, 0, 0);
        foreach (var canvas in Canvas.Roots) pick(canvas);
        var result = found;
        // Cleared so that the static field does not keep the graphic alive.
        found = null;
        return result;
    }

    private static void pick(Canvas canvas)
    {
        var isOver = canvas.Mode == CanvasMode.OverScreen;
        var camera = canvas.Camera;
        if (!isOver && camera is not { IsActiveAndEnabled: true }) return;
        var mask = camera?.CullingMask ?? -1;
        var ray = isOver ? new Ray(new(point, -1), Vector3.UnitZ) : camera!.screenRay(point);
        // The negative distance along the view: a canvas 5 ahead gives -5 and beats one 10 ahead
        // with -10.
        var nearness = isOver ? 0 : Vector3.Dot(camera!.Transform.Position - canvas.Transform.Position, camera.Transform.Forward);
        var depth = isOver ? int.MaxValue : camera!.Depth;
        pick(canvas.SceneObject, canvas, ray, mask,
            (depth, SortingLayer.placeOf(canvas.SortingLayerId), canvas.SortingOrder, nearness));
    }

    private static void pick(SceneObject sceneObject, Canvas root, in Ray ray, int mask,
        (int Depth, int Layer, int Order, float Nearness) at)
    {
        if (!sceneObject.Active || sceneObject.GroupAlpha <= 0) return;
        if (sceneObject != root.SceneObject && sceneObject.getComponent<Canvas>() is { Enabled: false }) return;

        var components = sceneObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                // Outside the window the components after it and all children are out of reach.
                case ViewWindow { Enabled: true } window when !isInside(window.Rectangle, ray):
                    return;
                // Of equals the later one lies on top.
                case Graphic { Enabled: true, WantsTouches: true } graphic when at.CompareTo(foundAt) >= 0 && isVisible(graphic, mask):
                    // A miss leaves the earlier find in place, so what lies below can still be
                    // picked.
                    if (!graphic.Rectangle.tryGetLocalPoint(ray, out var local) || !graphic.contains(local)
                        || !CanvasGroup.blocksTouches(sceneObject))
                        break;
                    found = graphic;
                    foundAt = at;
                    break;
            }
        }

        var children = sceneObject.ChildList;
        // Children share the canvas's rank and come later, so they win over their parent, and
        // later siblings over earlier ones.
        for (var i = 0; i < children.Count; i++) pick(children[i], root, ray, mask, at);
    }

    private static bool isInside(RectTransform rectangle, in Ray ray) =>
        rectangle.tryGetLocalPoint(ray, out var place) && rectangle.Rect.contains(place);

    /// <summary>
    /// The shift binds before the and: layer 3 tests bit value 8. A mask of -1 lets every layer
    /// through.
    /// </summary>
    private static bool isVisible(Graphic graphic, int mask) =>
        (mask & 1 << graphic.SceneObject.Layer) != 0 && graphic.VisibleAlpha > 0;
}
