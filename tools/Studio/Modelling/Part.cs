/*
 * Holds one solid and measures how far a point lies from its surface, negative inside and positive
 * outside. Model fills in a part, may enlarge it, and stores it with a bounding sphere. distance
 * carries a point into the part's own axes and passes it to the formula for its shape, and each
 * formula reads size and the shape's other values in its own way. smoothMax and outside join faces
 * into edges, the first of them rounded.
 */
using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Modelling;

public enum Shape : byte
{
    Ball, Box, Cylinder, Limb, Ring, Prism, Wedge, Disc, Sheet,
}

/// <summary>
/// Model.add appends a Cut or Keep part to the group before it, so a model cannot begin with one,
/// and finish leaves both out of the group's bounds.
/// </summary>
public enum Join : byte
{
    Add, Cut, Keep,
}

/// <summary>One solid of a model, as a signed distance in its own frame.</summary>
public struct Part
{
    public Shape shape;
    public Join join;
    public Material material;
    public Frame frame;

    /// <summary>
    /// Half sizes; for limbs start radius, length, end radius; for rings both radii; for prisms lower radius, half height,
    /// upper radius.
    /// </summary>
    public Vector3 size;

    public float rounding, blend;

    /// <summary>
    /// Wedge: half sizes of the top and its shift along z. Prism: the number of sides. Sheet: its third corner (x, z).
    /// </summary>
    public float topX, topZ, shift, sides;

    /// <summary>Which stretch of a longer horn or limb this part is, for patterns that run along the whole.</summary>
    public float spanStart, spanEnd;

    /// <summary>
    /// Bounding sphere from which Model.finish builds the group's bounds. The centre is not always
    /// frame.origin: a limb's frame starts at one end, while its centre lies halfway along.
    /// </summary>
    public Vector3 centre;
    public float radius;

    public readonly float distance(Vector3 world, out Vector3 local)
    {
        var q = world - frame.origin;
        // Three dot products undo the frame only because its axes are unit length and
        // perpendicular. An x axis negated by Model.both works as well.
        local = new(Vector3.Dot(q, frame.x), Vector3.Dot(q, frame.y), Vector3.Dot(q, frame.z));
        return shape switch
        {
            Shape.Ball => ball(local),
            Shape.Box => box(local),
            Shape.Cylinder => outside(MathF.Sqrt(local.X * local.X + local.Z * local.Z) - size.X + rounding,
                MathF.Abs(local.Y) - size.Y + rounding) - rounding,
            Shape.Limb => limb(local),
            Shape.Ring => ring(local),
            Shape.Prism => prism(local),
            Shape.Disc => disc(local),
            Shape.Sheet => sheet(local),
            _ => wedge(local),
        };
    }

    /// <summary>
    /// Scales about the model's origin, so distances between parts grow with the parts. The number
    /// of sides and the span are not lengths and stay as they are.
    /// </summary>
    public void enlarge(float times)
    {
        (size, frame.origin, centre) = (size * times, frame.origin * times, centre * times);
        (rounding, blend, radius) = (rounding * times, blend * times, radius * times);
        (topX, topZ, shift) = (topX * times, topZ * times, shift * times);
    }

    /// <summary>
    /// The larger of two distances, raised where they differ by less than k, which shaves the edge
    /// round. With a = b = 0 and k = 0.04 the result is 0.01; from a difference of k on it is the
    /// plain maximum.
    /// </summary>
    public static float smoothMax(float a, float b, float k)
    {
        if (k <= 0) return MathF.Max(a, b);
        var h = MathF.Max(k - MathF.Abs(a - b), 0) / k;
        return MathF.Max(a, b) + h * h * k * 0.25f;
    }

    private static float outside(float x, float y)
    {
        float ox = MathF.Max(x, 0), oy = MathF.Max(y, 0);
        return MathF.Sqrt(ox * ox + oy * oy) + MathF.Min(MathF.Max(x, y), 0);
    }

    private readonly float ball(Vector3 p)
    {
        if (size.X == size.Y && size.Y == size.Z) return p.Length() - size.X;
        var scaled = p / size;
        float a = scaled.Length(), b = (scaled / size).Length(), smallest = MathF.Min(size.X, MathF.Min(size.Y, size.Z));
        // At the centre the estimate would divide zero by zero, so the depth is the smallest
        // radius.
        if (b < 1e-6f) return -smallest;
        // The usual estimate is far too large inside and would tear holes into cuts.
        return a >= 1 ? a * (a - 1) / b : MathF.Max(a * (a - 1) / b, (a - 1) * smallest);
    }

    private readonly float box(Vector3 p)
    {
        // The box shrinks by the rounding, which is taken off the distance again at the end, so
        // the outer size stays as given.
        var d = Vector3.Abs(p) - size + new Vector3(rounding);
        return Vector3.Max(d, Vector3.Zero).Length() + MathF.Min(MathF.Max(d.X, MathF.Max(d.Y, d.Z)), 0) - rounding;
    }

    private readonly float limb(Vector3 p)
    {
        float x = MathF.Sqrt(p.X * p.X + p.Z * p.Z), length = size.Y;
        float sine = Math.Clamp((size.X - size.Z) / length, -0.99f, 0.99f), cosine = MathF.Sqrt(1 - sine * sine);
        // Tells which piece is nearest: below 0 the ball at the start, above cosine * length the
        // ball at the end, and between them the slanted side.
        var along = p.Y * cosine - x * sine;
        if (along < 0) return MathF.Sqrt(x * x + p.Y * p.Y) - size.X;
        if (along > cosine * length) return MathF.Sqrt(x * x + (p.Y - length) * (p.Y - length)) - size.Z;
        return x * cosine + p.Y * sine - size.X;
    }

    private readonly float ring(Vector3 p)
    {
        var x = MathF.Sqrt(p.X * p.X + p.Z * p.Z) - size.X;
        return MathF.Sqrt(x * x + p.Y * p.Y) - size.Y;
    }

    private readonly float disc(Vector3 p)
    {
        float ux = p.X / size.X, uz = p.Z / size.Z, a = MathF.Sqrt(ux * ux + uz * uz);
        ux /= size.X;
        uz /= size.Z;
        var b = MathF.Sqrt(ux * ux + uz * uz);
        return outside(b < 1e-6f ? -MathF.Min(size.X, size.Z) : a * (a - 1) / b, MathF.Abs(p.Y) - size.Y);
    }

    private readonly float prism(Vector3 p)
    {
        float angle = MathF.Atan2(p.X, p.Z), step = 2 * MathF.PI / sides;
        // Folds the point onto its nearest side, so one flat face serves for all: with six sides,
        // 50 degrees becomes -10.
        angle -= MathF.Round(angle / step) * step;
        var x = MathF.Sqrt(p.X * p.X + p.Z * p.Z) * MathF.Cos(angle);
        var slope = (size.X - size.Z) / (2 * size.Y);
        var side = (x - ((size.X + size.Z) / 2 - slope * p.Y)) / MathF.Sqrt(1 + slope * slope);
        return smoothMax(side, MathF.Abs(p.Y) - size.Y, rounding * 1.7f);
    }

    /// <summary>A flat triangle from the origin along x, with a thickness.</summary>
    private readonly float sheet(Vector3 p)
    {
        Vector2 q = new(p.X, p.Z), b = new(size.X, 0), c = new(topX, topZ);
        float side = MathF.Sign(b.X * c.Y), nearest = float.MaxValue, inside = float.MaxValue;
        edge(q, b, side, ref nearest, ref inside);
        edge(q - b, c - b, side, ref nearest, ref inside);
        edge(q - c, -c, side, ref nearest, ref inside);
        // inside is positive only within all three edges, hence the minus. The rounding adds to
        // the thickness here, unlike in box.
        return outside(-MathF.Sqrt(nearest) * MathF.Sign(inside), MathF.Abs(p.Y) - size.Y) - rounding;
    }

    private static void edge(Vector2 from, Vector2 along, float side, ref float nearest, ref float inside)
    {
        var t = Math.Clamp(Vector2.Dot(from, along) / along.LengthSquared(), 0, 1);
        nearest = MathF.Min(nearest, (from - along * t).LengthSquared());
        inside = MathF.Min(inside, side * (along.X * from.Y - along.Y * from.X));
    }

    private readonly float wedge(Vector3 p)
    {
        float g = p.Y / (2 * size.Y) + 0.5f, z = p.Z - shift * g, k = rounding * 1.7f;
        // Adding the whole shift takes the steeper of the two leaning faces as the slope for both,
        // so dz does not overstate the distance.
        float slopeX = (size.X - topX) / (2 * size.Y), slopeZ = (MathF.Abs(size.Z - topZ) + MathF.Abs(shift)) / (2 * size.Y);
        var dx = (MathF.Abs(p.X) - (size.X + (topX - size.X) * g)) / MathF.Sqrt(1 + slopeX * slopeX);
        var dz = (MathF.Abs(z) - (size.Z + (topZ - size.Z) * g)) / MathF.Sqrt(1 + slopeZ * slopeZ);
        return smoothMax(smoothMax(dx, dz, k), MathF.Abs(p.Y) - size.Y, k);
    }
}
