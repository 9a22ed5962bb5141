using System.Numerics;
using Redoubt.Content.Grounds;

namespace Redoubt.Content;

/// <summary>Ways side by side on a road, so that walkers don't go in single file.</summary>
internal static class RoadLanes
{
    /// <summary>In this order, so that one who follows another doesn't walk behind it.</summary>
    public static readonly float[] Offsets = [-0.4f, 0.4f, 0];

    /// <summary>About one point for each unit of the road.</summary>
    public static Vector3[] along(Vector2[] corners, float offset)
    {
        var points = SmoothPath.through(corners, 1);
        return [.. points.Select((point, i) =>
        {
            var way = Vector2.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
            return BattleGround.at(point + new Vector2(way.Y, -way.X) * offset);
        })];
    }
}
