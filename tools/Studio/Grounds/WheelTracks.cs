/*
 * Smooths each path of the plan once, at construction, and keeps it with its bounding box. The
 * query then measures from a place to the nearest stretch of each track and lets RoadWear.Rut
 * shape the print.
 */
using System.Numerics;
using Redoubt.Content.Grounds;

namespace Redoubt.Studio.Grounds;

/// <summary>Where haulers have left the road: only the prints of their wheels show.</summary>
public sealed class WheelTracks
{
    /// <summary>
    /// A print ends 0.175 + 2.5 * 0.036 = 0.265 from the lane, which swings 0.31 aside if its noise
    /// spans 0 to 1: 0.575 together.
    /// </summary>
    private const float Reach = 0.6f;

    private readonly Track[] tracks;

    public WheelTracks(GroundPlan plan) => tracks = [.. plan.WheelTracks.Select(corners =>
    {
        var way = SmoothPath.through(corners);
        return new Track(way, way.Aggregate(Vector2.Min) - new Vector2(Reach), way.Aggregate(Vector2.Max) + new Vector2(Reach));
    })];

    private sealed record Track(Vector2[] Way, Vector2 Low, Vector2 High);

    /// <summary>How deep wheels have pressed into a place, up to 1.</summary>
    public float at(Vector2 p)
    {
        var deepest = 0f;
        foreach (var (way, low, high) in tracks)
        {
            if (p.X < low.X || p.Y < low.Y || p.X > high.X || p.Y > high.Y) continue;
            float least = Reach, start = 0, length = 0;
            var wear = new RoadWear(0, 9, 0);
            // The loop header adds length even after a continue, so Along counts the stretches
            // passed over.
            for (var i = 1; i < way.Length; i++, start += length)
            {
                Vector2 along = way[i] - way[i - 1], q = p - way[i - 1];
                // Keeps two coinciding points from dividing by zero.
                length = MathF.Max(1e-3f, along.Length());
                var t = Math.Clamp(Vector2.Dot(q, along) / (length * length), 0, 1);
                var away = Vector2.Distance(q, along * t);
                if (away >= least) continue;
                least = away;
                wear = new(start + t * length, (q.X * along.Y - q.Y * along.X) / length, 1);
            }

            deepest = MathF.Max(deepest, wear.Rut);
        }

        return deepest;
    }
}
