using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Outlines of shapes for developers; each stays for the given real seconds, or one frame.</summary>
public static class DebugDraw
{
    private const int CircleSegments = 30;

    public static void drawClosedPolygonOutline(IReadOnlyList<Vector3> points, Colour colour, float showTime = 0)
    {
        drawPath(points, colour, showTime);
        if (points.Count > 0) DebugLines.add(points[^1], points[0], colour, showTime);
    }

    public static void drawPath(IPath path, Colour colour, float showTime = 0) => drawPath(path.PathPointPositions, colour, showTime);

    public static void drawPath(IReadOnlyList<Vector3> points, Colour colour, float showTime = 0)
    {
        for (var i = 1; i < points.Count; i++) DebugLines.add(points[i - 1], points[i], colour, showTime);
    }

    /// <summary>
    /// In the plane of the rotation's right and forward directions: with a level's base rotation it lies on the ground.
    /// </summary>
    public static void drawCircle(Vector3 centre, float radius, Quaternion rotation, Colour colour, float showTime = 0)
    {
        for (var i = 0; i < CircleSegments; i++) DebugLines.add(point(i), point(i + 1), colour, showTime);

        Vector3 point(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / CircleSegments);
            return centre + Vector3.Transform(new Vector3(cos, 0, sin) * radius, rotation);
        }
    }

    /// <summary>A box in the transform's own space.</summary>
    public static void drawOBB(Transform transform, Vector3 centre, Vector3 size, Colour colour, float showTime = 0) =>
        drawBox(centre, size, transform.toWorldPoint, colour, showTime);

    public static void drawBounds(Bounds bounds, Colour colour, float showTime = 0) =>
        drawBox(bounds.Centre, bounds.Size, static point => point, colour, showTime);

    /// <summary>How the sprite is cut into triangles: what lies outside of them is never drawn nor hit.</summary>
    public static void drawSpriteVertices(SpriteRenderer renderer, Colour colour, float showTime = 0)
    {
        if (renderer.Sprite is not { } sprite) return;
        for (var i = 0; i < sprite.Indices.Length; i += 3) drawClosedPolygonOutline([place(i), place(i + 1), place(i + 2)], colour, showTime);

        Vector3 place(int index) => renderer.Transform.toWorldPoint(new(sprite.Vertices[sprite.Indices[index]], 0));
    }

    private static void drawBox(Vector3 centre, Vector3 size, Func<Vector3, Vector3> toWorldPoint, Colour colour, float showTime)
    {
        for (var corner = 0; corner < 8; corner++)
            for (var axis = 1; axis < 8; axis <<= 1)
                if ((corner & axis) == 0) DebugLines.add(place(corner), place(corner | axis), colour, showTime);

        Vector3 place(int corner) => toWorldPoint(
            centre + size * (new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) - new Vector3(0.5f)));
    }
}
