using System.Numerics;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>A strip along the way that the object went lately, newest part first.</summary>
public sealed class TrailRenderer : StripRenderer
{
    /// <summary>The trail gets a new point after this many units.</summary>
    private const float PointDistance = 0.05f;

    private readonly List<Vector3> points = [];
    private readonly List<double> times = [];

    /// <summary>Scaled seconds after which a part of the trail is gone.</summary>
    public float Lifetime { get; set; } = 0.5f;

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Transform.Position, Transform.Position);
            foreach (var point in CollectionsMarshal.AsSpan(points)) bounds.include(point);
            return new(bounds.Min - new Vector3(Width / 2), bounds.Max + new Vector3(Width / 2));
        }
    }

    public void clear()
    {
        points.Clear();
        times.Clear();
    }

    protected internal override void onAfterFrame()
    {
        // The first point is the object itself, wherever it is.
        follow(Transform.Position);
        var dead = 0;
        while (dead < times.Count && times[^(dead + 1)] + Lifetime < Time.Scaled) dead++;
        points.RemoveRange(points.Count - dead, dead);
        times.RemoveRange(times.Count - dead, dead);
    }

    protected internal override void onDisabled()
    {
        base.onDisabled();
        clear();
    }

    protected internal override void draw(DrawPass pass) => drawStrip(pass, CollectionsMarshal.AsSpan(points), isClosed: false);

    private void follow(Vector3 position)
    {
        if (points.Count < 2 || Vector3.Distance(points[1], position) >= PointDistance)
        {
            points.Insert(0, position);
            times.Insert(0, Time.Scaled);
            return;
        }
        points[0] = position;
        times[0] = Time.Scaled;
    }
}
