using System.Numerics;

namespace Redoubt.Engine.Tests;

/// <summary>Has a canvas over a screen of its own height, so that units are pixels, and short ways to fill it.</summary>
public abstract class CanvasTest : EngineTest
{
    protected CanvasTest()
    {
        Canvas = new SceneObject("canvas").add<Canvas>();
    }

    protected Canvas Canvas { get; }

    protected static T add<T>(SceneObject parent, string name, float x, float y, float width, float height) where T : Component, new()
    {
        var child = new SceneObject(name, parent);
        child.add<RectTransform>(r => r.pin(Vector2.Zero, new(x, y), new(width, height)));
        return child.getComponent<T>() ?? child.add<T>();
    }

    protected static void tap(float x, float y)
    {
        Input.tap(new(x, y));
        runFrames(5);
    }

    protected static Vector3[] cornersOf(Component component)
    {
        var corners = new Vector3[4];
        component.SceneObject.getComponent<RectTransform>()!.getWorldCorners(corners);
        return corners;
    }
}
