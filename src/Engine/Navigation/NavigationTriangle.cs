/*
 * Measures a triangle of ground and finds its point nearest to a given one. The results rely on
 * the counter-clockwise order of the corners, which makes the cross products of the inside
 * positive.
 */
namespace Redoubt.Engine;

/// <summary>Counter-clockwise, on ground of one area.</summary>
internal readonly record struct NavigationTriangle(GroundPoint A, GroundPoint B, GroundPoint C, int Area)
{
    public GroundPoint this[int corner] => corner switch { 0 => A, 1 => B, _ => C };

    public double Surface => GroundPoint.cross(B - A, C - A) / 2;

    public double angleAt(int corner)
    {
        var (a, b) = (this[(corner + 1) % 3] - this[corner], this[(corner + 2) % 3] - this[corner]);
        return Math.Atan2(GroundPoint.cross(a, b), GroundPoint.dot(a, b));
    }

    public GroundPoint closestPoint(GroundPoint point)
    {
        var best = point;
        var bestDistance = double.PositiveInfinity;
        var inside = true;
        for (var i = 0; i < 3; i++)
        {
            var (start, end) = (this[i], this[(i + 1) % 3]);
            // A negative cross puts the point right of the edge, thus outside. Beyond a corner
            // this can hold for two edges, so the nearer candidate wins.
            if (GroundPoint.cross(end - start, point - start) >= 0) continue;
            inside = false;
            var candidate = GroundPoint.closestOnSegment(point, start, end);
            var distance = (candidate - point).LengthSquared;
            if (distance < bestDistance)
                (best, bestDistance) = (candidate, distance);
        }
        return inside ? point : best;
    }
}
