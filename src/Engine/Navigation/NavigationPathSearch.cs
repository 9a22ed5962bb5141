using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// The shortest path through the triangles. A step of the search is a funnel: the corner where the path last
/// bent, and the part of a portal that is in sight of it. Leaving a triangle narrows the funnel or
/// bends the path round one of its sides, so that the corners are known when the end comes into sight.
/// </summary>
internal sealed class NavigationPathSearch(NavigationMesh mesh)
{
    private const double Tiny = 1e-6;
    private const double Rounding = 1e-10;

    /// <summary>Closer than this the seam between two areas may hide which side of a line a point is on.</summary>
    private const double Near = NavigationMeshBuilder.Seam;

    /// <summary>A bend this shallow is none.</summary>
    private const double Dent = 0.0011;

    /// <param name="Previous">The triangle that the funnel comes from, <paramref name="Next"/> the one it opens to.</param>
    private readonly record struct Funnel(int Parent, int Previous, int Next, GroundPoint Apex, double Length,
        GroundPoint Left, GroundPoint Right, int LeftCorner, int RightCorner);

    private readonly List<Funnel> funnels = [];
    private readonly PriorityQueue<int, double> open = new();
    private readonly double[] lengthToCorner = new double[mesh.topology.IsWallCorner.Length];
    private readonly List<GroundPoint> bends = [];
    private GroundPoint end;
    private int areaMask;
    private bool bendsAtSeams;

    public bool find(GroundPoint start, int startTriangle, GroundPoint end, int endTriangle, int areaMask, List<Vector3> corners)
    {
        (this.end, this.areaMask) = (end, areaMask);
        bends.Clear();
        // The ends of a seam are corners to who may not cross it. For others they only cost time.
        var isFound = startTriangle == endTriangle
            || (mesh.isWhollyIn(areaMask) && search(start, startTriangle, endTriangle, bendAtSeams: false))
            || search(start, startTriangle, endTriangle, bendAtSeams: true);
        if (isFound)
            addCorners(start, corners);
        return isFound;
    }

    private bool search(GroundPoint start, int startTriangle, int endTriangle, bool bendAtSeams)
    {
        bendsAtSeams = bendAtSeams;
        funnels.Clear();
        open.Clear();
        Array.Fill(lengthToCorner, double.PositiveInfinity);
        foreach (var portal in portalsOf(startTriangle))
            if (mesh.isIn(portal.Next, areaMask))
                add(new Funnel(-1, startTriangle, portal.Next, start, 0,
                    portal.Left, portal.Right, portal.LeftCorner, portal.RightCorner));

        while (open.TryDequeue(out var index, out _))
        {
            if (funnels[index].Next == endTriangle)
            {
                collectBends(index);
                return true;
            }
            extend(index);
        }
        return false;
    }

    /// <summary>Leaves out bends that are none: the dents of seams, and corners that the path passes in a straight line.</summary>
    private void addCorners(GroundPoint start, List<Vector3> corners)
    {
        corners.Add(mesh.Frame.fromGround(start));
        var last = start;
        for (var i = bends.Count - 1; i >= 0; i--)
        {
            var next = i > 0 ? bends[i - 1] : end;
            if ((GroundPoint.closestOnSegment(bends[i], last, next) - bends[i]).Length < Dent) continue;
            last = bends[i];
            corners.Add(mesh.Frame.fromGround(last));
        }
        corners.Add(mesh.Frame.fromGround(end));
    }

    private ReadOnlySpan<NavigationPortal> portalsOf(int triangle)
    {
        var first = mesh.topology.PortalStarts[triangle];
        return mesh.topology.Portals.AsSpan(first, mesh.topology.PortalStarts[triangle + 1] - first);
    }

    private void extend(int index)
    {
        var funnel = funnels[index];
        foreach (var portal in portalsOf(funnel.Next))
        {
            if (portal.Next == funnel.Previous || !mesh.isIn(portal.Next, areaMask)) continue;

            var width = (portal.Right - portal.Left).Length;
            var (left, right) = sight(funnel, portal);
            if (left * width < Tiny)
                left = 0;
            if ((1 - right) * width < Tiny)
                right = 1;

            if (left < right)
                add(part(left, right) with { Apex = funnel.Apex, Length = funnel.Length });
            if (left > 0)
                bend(funnel.Left, funnel.LeftCorner, part(0, left));
            if (right < 1)
                bend(funnel.Right, funnel.RightCorner, part(right, 1));

            Funnel part(double from, double to) => new(index, funnel.Next, portal.Next, default, 0,
                portal.Left + (portal.Right - portal.Left) * from, portal.Left + (portal.Right - portal.Left) * to,
                from == 0 ? portal.LeftCorner : -1, to == 1 ? portal.RightCorner : -1);

            void bend(GroundPoint apex, int corner, Funnel next)
            {
                if (corner < 0 || !(bendsAtSeams || mesh.topology.IsWallCorner[corner])) return;
                var length = funnel.Length + (apex - funnel.Apex).Length;
                if (length > lengthToCorner[corner] + Tiny) return;
                lengthToCorner[corner] = Math.Min(length, lengthToCorner[corner]);
                add(next with { Apex = apex, Length = length });
            }
        }
    }

    /// <summary>Which part of the portal the apex sees through the funnel, as fractions from its left to its right end.</summary>
    private static (double Left, double Right) sight(in Funnel funnel, in NavigationPortal portal)
    {
        var (toLeft, toRight) = (funnel.Left - funnel.Apex, funnel.Right - funnel.Apex);
        var (left, right) = (0.0, 1.0);
        if (toLeft.Length > Near)
        {
            var (a, b) = (GroundPoint.cross(toLeft, portal.Left - funnel.Apex), GroundPoint.cross(toLeft, portal.Right - funnel.Apex));
            left = Math.Min(a, b) >= -Rounding ? 1 : a <= 0 ? 0 : a / (a - b);
        }
        if (toRight.Length > Near)
        {
            var (a, b) = (GroundPoint.cross(toRight, portal.Left - funnel.Apex),
                GroundPoint.cross(toRight, portal.Right - funnel.Apex));
            right = Math.Max(a, b) <= Rounding ? 0 : b >= 0 ? 1 : a / (a - b);
        }
        return (left, right);
    }

    private void add(in Funnel funnel)
    {
        // A straight view enters no triangle twice: this one goes in circles round its apex.
        for (var i = funnel.Parent; i >= 0 && funnels[i].Apex == funnel.Apex; i = funnels[i].Parent)
            if (funnels[i].Next == funnel.Next) return;
        funnels.Add(funnel);
        open.Enqueue(funnels.Count - 1, funnel.Length + lengthToEnd(funnel, out _));
    }

    /// <summary>The least that is left to walk; exact when the end lies in the triangle that the funnel opens to.</summary>
    private double lengthToEnd(in Funnel funnel, out GroundPoint? bend)
    {
        var (apex, goal) = (funnel.Apex, end);
        var portal = funnel.Right - funnel.Left;
        if (GroundPoint.cross(portal, goal - funnel.Left) < 0)
        {
            // The path has to come back through the portal: as long as one to the end's mirror image.
            var normal = portal.turnedLeft().normalised();
            goal -= normal * (2 * GroundPoint.dot(goal - funnel.Left, normal));
        }

        bend = GroundPoint.cross(funnel.Left - apex, goal - apex) > 0 ? funnel.Left
            : GroundPoint.cross(funnel.Right - apex, goal - apex) < 0 ? funnel.Right : null;
        return bend is { } corner ? (corner - apex).Length + (goal - corner).Length : (goal - apex).Length;
    }

    private void collectBends(int index)
    {
        lengthToEnd(funnels[index], out var last);
        if (last is { } corner)
            bends.Add(corner);
        for (; index >= 0; index = funnels[index].Parent)
            if (bends.Count == 0 || bends[^1] != funnels[index].Apex)
                bends.Add(funnels[index].Apex);
    }
}
