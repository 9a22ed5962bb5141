/*
 * Turns a line into rows of vertices across it and joins each row to the one before. For each
 * point, build works out width, colour and the share of the length passed; addCorner then makes
 * one mitred row or a fan of rows, and addRow writes two vertices for textured strips or four for
 * plain ones. The fields isPlain and pixel carry settings from build to addRow. The result stays
 * in the two lists until the next build, so it can be copied out for several materials but must be
 * used before then.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>
/// Makes triangles of a line through points. Gentle corners are mitred, sharp ones rounded; plain lines fade out over one
/// pixel at their edges, so that they look smooth without help from the device.
/// </summary>
internal sealed class StripBuilder
{
    // A strip must fit the 16-bit indices of one call.
    private const int MostVertices = 60000;
    /// <summary>
    /// Compared with the cosine of the turn: above 1 - 0.8 = 0.2, so up to about 78 degrees, a
    /// corner is mitred.
    /// </summary>
    private const float SharpestMitre = 0.8f;
    /// <summary>
    /// A turn of 90 degrees, 1.57 radians, takes 5 steps and so 6 rows.
    /// </summary>
    private const float RadiansPerStep = 0.35f;

    private readonly List<Vertex> vertices = [];
    private readonly List<ushort> indices = [];
    private bool isPlain;
    private float pixel;

    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<ushort> Indices => CollectionsMarshal.AsSpan(indices);

    /// <summary>
    /// A closed line needs at least one point. If all points lie in one place, both lists stay
    /// empty.
    /// </summary>
    public void build(DrawPass pass, ReadOnlySpan<Vector3> points, bool isClosed, bool isPlain, StripRenderer style)
    {
        vertices.Clear();
        indices.Clear();
        this.isPlain = isPlain;
        var length = lengthOf(points, isClosed);
        if (length <= 0) return;

        float passed = 0;
        // A closed line visits its first point twice, so that the last gap is filled and the
        // texture can run on to its end instead of jumping back.
        var rows = isClosed ? points.Length + 1 : points.Length;
        // Checked before each corner only: a corner adds at most 10 rows of 4 vertices, so indices
        // still fit 16 bits. The rest of a longer line is left out.
        for (var i = 0; i < rows && vertices.Count < MostVertices; i++)
        {
            var point = points[i % points.Length];
            // At an open end the point is its own neighbour; addCorner then takes the direction of
            // the other side.
            var before = isClosed ? points[(i + points.Length - 1) % points.Length] : points[Math.Max(i - 1, 0)];
            var after = isClosed ? points[(i + 1) % points.Length] : points[Math.Min(i + 1, points.Length - 1)];
            if (i > 0) passed += Vector3.Distance(point, before);
            var part = passed / length;

            // Measured anew at each point, as the size of a pixel can change along the line.
            pixel = pass.unitsPerPixel(point);
            var view = pass.directionTo(point);
            var half = style.Width * (style.WidthCurve?.evaluate(part) ?? 1) / 2;
            var colour = style.Colour * (style.Colours?.evaluate(part) ?? Colour.White);
            colour.A *= style.GroupAlpha;
            addCorner(before, point, after, view, half, style.TextureLength is { } repeat ? passed / repeat : part, colour);
        }
    }

    private static float lengthOf(ReadOnlySpan<Vector3> points, bool isClosed)
    {
        var length = isClosed ? Vector3.Distance(points[^1], points[0]) : 0;
        for (var i = 1; i < points.Length; i++) length += Vector3.Distance(points[i - 1], points[i]);
        return length;
    }

    private void addCorner(Vector3 before, Vector3 point, Vector3 after, Vector3 view, float half, float along, Colour colour)
    {
        Vector3 arriving = sideOf(point - before, view), leaving = sideOf(after - point, view);
        // Two points in one place have no direction: go on as before.
        if (arriving == default) arriving = leaving;
        // If both are missing, as for a point seen end-on, the corner adds no row and its
        // neighbours are joined directly.
        if (leaving == default) leaving = arriving;
        if (arriving == default) return;

        var middle = arriving + leaving;
        var bend = Vector3.Dot(arriving, leaving);
        if (bend > 1 - SharpestMitre)
        {
            // Makes the row longer by 1 / cos(half the turn), so both edges keep their distance
            // from the line. At 60 degrees bend is 0.5 and the row is 1.15 times as long.
            var mitre = middle * (half / (1 + bend));
            addRow(point, mitre, -mitre, half, along, colour);
            return;
        }

        // Turn round the outer side in steps; the inner side stays on one spot, no deeper than the neighbours are away.
        var turnsLeft = Vector3.Dot(after - point, arriving) > 0;
        var depth = MathF.Min(Vector3.Distance(before, point), Vector3.Distance(point, after));
        // When the line turns straight back, the sum nearly vanishes and 1 + bend nears zero, so
        // the inner side stays on the point.
        var inner = middle.LengthSquared() < 1e-4f ? default : middle * (half / (1 + bend));
        if (inner.Length() > depth) inner *= depth / inner.Length();
        // Rounding can push the cosine just past 1 or -1, where Acos gives no number.
        var angle = MathF.Acos(Math.Clamp(bend, -1, 1));
        var steps = Math.Max((int)MathF.Ceiling(angle / RadiansPerStep), 1);
        // The first corner of a closed strip is filled at its end.
        var firstStep = vertices.Count == 0 ? steps : 0;
        // A unit vector at right angles to arriving, towards leaving. In a full reversal that
        // difference vanishes, so the direction comes from the view instead.
        var across = Vector3.Normalize(bend < -0.999f
            ? Vector3.Cross(arriving, view) * (turnsLeft ? -1 : 1)
            : leaving - arriving * bend);
        for (var step = firstStep; step <= steps; step++)
        {
            var turn = angle * step / steps;
            // Sweeps from arriving at turn 0 to leaving at the full angle.
            var outer = (arriving * MathF.Cos(turn) + across * MathF.Sin(turn)) * half;
            if (turnsLeft) addRow(point, inner, -outer, half, along, colour);
            else addRow(point, outer, -inner, half, along, colour);
        }
    }

    /// <summary>
    /// Returns zero when the direction has no length or points along the view; addCorner relies on
    /// that to spot it.
    /// </summary>
    private static Vector3 sideOf(Vector3 direction, Vector3 view)
    {
        var side = Vector3.Cross(view, direction);
        return side.LengthSquared() < 1e-12f ? default : Vector3.Normalize(side);
    }

    /// <summary>
    /// Left and right are offsets from the point and may be longer than half, which is the plain
    /// half width and only sets the proportions of the fade.
    /// </summary>
    private void addRow(Vector3 point, Vector3 left, Vector3 right, float half, float along, Colour colour)
    {
        var first = vertices.Count;
        if (!isPlain)
        {
            vertices.Add(new(point + left, new(along, 0), colour));
            vertices.Add(new(point + right, new(along, 1), colour));
            connect(first, 2);
            return;
        }

        // Thinner than a pixel: as wide as one, but fainter.
        var smallest = pixel / 2;
        if (half < smallest)
        {
            // With a pixel of 0.02 and a half of 0.0025, the row grows 4 times and alpha falls to
            // a quarter. Zero width gives zero, not a division by zero.
            var grow = half > 0 ? smallest / half : 0;
            (left, right) = (left * grow, right * grow);
            colour.A *= half / smallest;
            half = smallest;
        }
        Colour32 solid = colour, faint = new(0);
        // The fade straddles the edge: half 0.05 and pixel 0.02 give 0.8 and 1.2, which is 0.02
        // wide. At the smallest width the solid vertices meet on the line.
        float inside = 1 - smallest / half, outside = 1 + smallest / half;
        vertices.Add(new(point + left * outside, new(along, 0), faint));
        vertices.Add(new(point + left * inside, new(along, 0), solid));
        vertices.Add(new(point + right * inside, new(along, 1), solid));
        vertices.Add(new(point + right * outside, new(along, 1), faint));
        connect(first, 4);
    }

    /// <summary>Fills the space between the last row and the one before.</summary>
    private void connect(int first, int rowLength)
    {
        // Only the first row has none before it. Later, two rows of 4 give 3 quads, or 18 indices.
        if (first < rowLength) return;
        for (var i = 0; i < rowLength - 1; i++)
        {
            int here = first + i, before = here - rowLength;
            indices.Add((ushort)before);
            indices.Add((ushort)here);
            indices.Add((ushort)(here + 1));
            indices.Add((ushort)before);
            indices.Add((ushort)(here + 1));
            indices.Add((ushort)(before + 1));
        }
    }
}
