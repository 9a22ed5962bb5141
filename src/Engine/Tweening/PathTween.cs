/*
 * Moves a transform along a spline and reports the points it passes. begin builds the spline from
 * the present position, and write places the object by length along it, then calls back for the
 * points reached. Instances are pooled, so take must replace the points of the previous use.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>From where the object stands through all points, at an even speed.</summary>
internal sealed class PathTween : TweenState
{
    private static readonly Stack<PathTween> pool = new();

    private readonly List<Vector3> points = [];
    private readonly Spline spline = new();
    private Transform transform = null!;
    private bool isLocal;
    private int skipped;
    private int reached;

    public Action<int>? WaypointReached { get; set; }

    public static PathTween take(Transform transform, ReadOnlySpan<Vector3> points, bool isLocal)
    {
        var tween = pool.Count > 0 ? pool.Pop() : new();
        (tween.transform, tween.isLocal) = (transform, isLocal);
        tween.points.Clear();
        tween.points.AddRange(points);
        return tween;
    }

    protected override void begin()
    {
        reached = 0;
        var here = isLocal ? transform.LocalPosition : transform.Position;
        // Within 0.0001 of the first point no extra start is needed. Otherwise skipped is 1 and
        // shifts the caller's indices to those of the spline.
        skipped = points.Count > 0 && Vector3.DistanceSquared(points[0], here) < 1e-8f ? 0 : 1;
        if (skipped == 1) points.Insert(0, here);
        spline.set(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(points));
        // Leaves only the caller's points, so a rewound tween can insert its new starting place.
        if (skipped == 1) points.RemoveAt(0);
    }

    protected override void write(float t)
    {
        var length = spline.Length * t;
        place(spline.at(length));
        if (WaypointReached is null) return;
        // One update may pass several points; the small tolerance keeps rounding from missing the
        // last.
        while (reached < points.Count && length >= spline.lengthTo(reached + skipped) - spline.Length * 1e-5f)
        {
            WaypointReached(reached++);
            // A callback that kills the tween stops further reports. complete sets IsDone
            // beforehand but writes with t at 1, so there the loop goes on.
            if (IsDone && reached < points.Count && t < 1) return;
        }
    }

    protected override void putBack()
    {
        transform = null!;
        WaypointReached = null;
        pool.Push(this);
    }

    private void place(Vector3 position)
    {
        if (isLocal) transform.LocalPosition = position;
        else transform.Position = position;
    }
}
