using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Where parts of the interface lie, in the world and on the screen. Corners come in the order bottom left, top left, top right,
/// bottom right.
/// </summary>
public static class RectTransformExtension
{
    /// <summary>The two corners of the edge that faces the point. Of a wide part the long edges are preferred.</summary>
    public static (Vector3 First, Vector3 Second) getWorldPositionOfTwoClosestCorners(this RectTransform rectangle, Vector3 point)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectangle.getWorldCorners(corners);
        var way = point - rectangle.Transform.Position;
        var best = 0;
        var bestScore = float.MinValue;
        for (var i = 0; i < 4; i++)
        {
            var outwards = Vector3.Cross(corners[(i + 1) % 4] - corners[i], -Vector3.UnitZ);
            var score = Vector3.Dot(way, outwards);
            if (score > bestScore) (best, bestScore) = (i, score);
        }

        return (corners[best], corners[(best + 1) % 4]);
    }

    public static Rect getAxisAlignedBoundingRectInWorldSpace(this RectTransform rectangle)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectangle.getWorldCorners(corners);
        return getBoundingRect(corners);
    }

    /// <summary>The same if the part stood at another place of the world.</summary>
    public static Rect getAxisAlignedBoundingRectInWorldSpace(this RectTransform rectangle, Vector2 target)
    {
        var rect = rectangle.getAxisAlignedBoundingRectInWorldSpace();
        return new(rect.Min + target - rectangle.Transform.Position.asVector2(), rect.Size);
    }

    /// <summary>In pixels.</summary>
    public static Rect getRectInScreenSpace(this RectTransform rectangle)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectangle.getWorldCorners(corners);
        if (rectangle.Canvas is { Mode: not CanvasMode.OverScreen, Camera: { } camera })
            foreach (ref var corner in corners) corner = camera.worldToScreen(corner);
        return getBoundingRect(corners);
    }

    /// <summary>Half the size in pixels.</summary>
    public static Vector2 getScreenSpaceExtents(this RectTransform rectangle) => rectangle.getRectInScreenSpace().Size / 2;

    private static Rect getBoundingRect(ReadOnlySpan<Vector3> corners)
    {
        var bounds = Bounds.Empty;
        foreach (var corner in corners) bounds.include(corner);
        return Rect.between(bounds.Min.asVector2(), bounds.Max.asVector2());
    }
}
