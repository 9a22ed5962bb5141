/*
 * Keeps a copy of the given points and passes them, moved into the world where needed, to the
 * strip drawing of its base class; box and drawing both get them from placed(), so they agree on
 * where the line is.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>A wide line through points.</summary>
public sealed class LineRenderer : StripRenderer
{
    private readonly List<Vector3> points = [];
    private readonly List<Vector3> worldPoints = [];

    /// <summary>Points are places in the world; otherwise they move with the object.</summary>
    public bool UsesWorldSpace { get; set; } = true;

    /// <summary>The end is joined to the start.</summary>
    public bool IsClosed { get; set; }

    public ReadOnlySpan<Vector3> Points => CollectionsMarshal.AsSpan(points);

    public override Bounds Bounds
    {
        get
        {
            // Without points nothing would widen the empty box, so the object's own position
            // stands in.
            if (points.Count == 0) return new(Transform.Position, Transform.Position);
            var bounds = Bounds.Empty;
            foreach (var point in placed()) bounds.include(point);
            return new(bounds.Min - new Vector3(Width / 2), bounds.Max + new Vector3(Width / 2));
        }
    }

    public void setPoints(params ReadOnlySpan<Vector3> all)
    {
        // The points are copied, so the caller may reuse its buffer afterwards.
        points.Clear();
        points.AddRange(all);
    }

    protected internal override void draw(DrawPass pass) => drawStrip(pass, placed(), IsClosed);

    /// <summary>
    /// The span looks into one of the two lists: use it up before the points change or this is
    /// called again.
    /// </summary>
    private ReadOnlySpan<Vector3> placed()
    {
        if (UsesWorldSpace) return Points;
        worldPoints.Clear();
        for (var i = 0; i < points.Count; i++) worldPoints.Add(Transform.toWorldPoint(points[i]));
        return CollectionsMarshal.AsSpan(worldPoints);
    }
}
