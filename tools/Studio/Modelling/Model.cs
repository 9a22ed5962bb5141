using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Modelling;

/// <summary>
/// A unit as a list of solids, written part by part: x right, y up, z to the unit's front. Parts inside one <see cref="blend"/>
/// melt into a single body; all others stay separate and keep their edges.
/// </summary>
public sealed partial class Model
{
    private readonly List<Part> building = [];
    private readonly List<Group> buildingGroups = [];
    private Frame current;
    private float blending = -1;
    private bool bodyBegun;

    /// <param name="facing">Degrees from away-from-the-viewer toward right.</param>
    public Model(float facing = 180)
    {
        float angle = facing * MathF.PI / 180, sine = MathF.Sin(angle), cosine = MathF.Cos(angle);
        Root = new() { x = new(cosine, 0, -sine), y = Vector3.UnitY, z = new(sine, 0, cosine) };
        current = Root;
    }

    public struct Group
    {
        public int first, count;
        public Vector3 centre;
        public float radius;
    }

    public Frame Root { get; }

    public Part[] Parts { get; private set; } = [];

    public Group[] Groups { get; private set; } = [];

    /// <summary>A hole in the ground through which parts below it are seen; 0 for none.</summary>
    public float ShaftRadius { get; set; }

    /// <summary>
    /// What the model stands on: its height, and where its slope begins and ends. A slope, as shadows would break at a sheer edge.
    /// </summary>
    public (float Height, float Top, float Foot) Pedestal { get; set; }

    /// <summary>How many times larger than written all parts are that are added from now on.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Gives parts another material than they ask for, such as soot and dead lamps to a ruin.</summary>
    public Func<Material, Material>? Repaint { get; set; }

    public void at(float x, float y, float z, float yaw, float pitch, float roll, Action parts)
    {
        var outer = current;
        var inner = Frame.turned(yaw, pitch, roll);
        inner.origin = new(x, y, z);
        current = outer.then(inner);
        parts();
        current = outer;
    }

    /// <summary>Builds the parts on the right, then mirrored on the left; the argument is 1, then −1.</summary>
    public void both(Action<float> parts)
    {
        parts(1);
        var outer = current;
        current.x = -current.x;
        parts(-1);
        current = outer;
    }

    public void ringed(int count, float radius, Action<int> parts, float firstAngle = 0)
    {
        for (var i = 0; i < count; i++)
        {
            float angle = firstAngle + i * 360f / count, radians = angle * MathF.PI / 180;
            at(MathF.Sin(radians) * radius, 0, MathF.Cos(radians) * radius, angle, 0, 0, () => parts(i));
        }
    }

    public void blend(float width, Action parts)
    {
        blending = width;
        bodyBegun = false;
        parts();
        blending = -1;
    }

    public void ball(Material material, float x, float y, float z, float rx, float ry = 0, float rz = 0, Join join = Join.Add,
        float blend = -1)
    {
        if (ry == 0) ry = rz = rx;
        add(Shape.Ball, material, new(x, y, z), new(rx, ry, rz), 0, join, blend, MathF.Max(rx, MathF.Max(ry, rz)));
    }

    public void box(Material material, float x, float y, float z, float hx, float hy, float hz, float rounding = 0.012f,
        Join join = Join.Add, float blend = -1) =>
        add(Shape.Box, material, new(x, y, z), new(hx, hy, hz), rounding, join, blend, new Vector3(hx, hy, hz).Length());

    public void cylinder(Material material, float x, float y, float z, float radius, float half, float rounding = 0.012f,
        Join join = Join.Add, float blend = -1) =>
        add(Shape.Cylinder, material, new(x, y, z), new(radius, half, radius), rounding, join, blend,
            MathF.Sqrt(radius * radius + half * half));

    public void ring(Material material, float x, float y, float z, float radius, float thickness, Join join = Join.Add,
        float blend = -1) =>
        add(Shape.Ring, material, new(x, y, z), new(radius, thickness, 0), 0, join, blend, radius + thickness);

    /// <summary>An upright body with flat sides, as wide as a circle inside it, at its foot and at its top.</summary>
    public void prism(Material material, float x, float y, float z, int sides, float lower, float upper, float half,
        float rounding = 0.02f, Join join = Join.Add, float blend = -1)
    {
        var corner = MathF.Max(lower, upper) / MathF.Cos(MathF.PI / sides);
        add(Shape.Prism, material, new(x, y, z), new(lower, half, upper), rounding, join, blend,
            MathF.Sqrt(corner * corner + half * half), sides: sides);
    }

    /// <summary>A box that narrows toward its top, which may lean along z.</summary>
    public void wedge(Material material, float x, float y, float z, float hx, float hy, float hz, float topX, float topZ,
        float shift = 0, float rounding = 0.02f, Join join = Join.Add, float blend = -1)
    {
        float wide = MathF.Max(hx, topX), deep = MathF.Max(hz, topZ) + MathF.Abs(shift);
        add(Shape.Wedge, material, new(x, y, z), new(hx, hy, hz), rounding, join, blend, new Vector3(wide, hy, deep).Length(),
            topX, topZ, shift);
    }

    public void limb(Material material, Vector3 from, Vector3 to, float start, float end, Join join = Join.Add,
        float blend = -1, float spanStart = 0, float spanEnd = 1)
    {
        Vector3 a = current.point(from), b = current.point(to), axis = b - a;
        var length = MathF.Max(1e-4f, axis.Length());
        axis /= length;
        var x = Vector3.Normalize(Vector3.Cross(MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, axis));
        add(new Part
        {
            shape = Shape.Limb,
            material = material,
            join = join,
            frame = new() { origin = a, x = x, y = axis, z = Vector3.Cross(x, axis) },
            size = new(start, length, end),
            spanStart = spanStart,
            spanEnd = spanEnd,
            blend = width(blend),
            centre = (a + b) / 2,
            radius = length / 2 + MathF.Max(start, end),
        });
    }

    public void rod(Material material, Vector3 from, Vector3 to, float radius) => limb(material, from, to, radius, radius);

    /// <summary>A thin triangle, for skins and sails.</summary>
    public void sheet(Material material, Vector3 a, Vector3 b, Vector3 c, float half = 0.004f, float rounding = 0.002f)
    {
        a = current.point(a);
        Vector3 along = current.point(b) - a, across = current.point(c) - a;
        var length = along.Length();
        var x = along / length;
        var y = Vector3.Normalize(Vector3.Cross(across, along));
        var z = Vector3.Cross(x, y);
        var corner = new Vector2(Vector3.Dot(across, x), Vector3.Dot(across, z));
        var centre = a + (along + across) / 3;
        add(new Part
        {
            shape = Shape.Sheet,
            material = material,
            frame = new() { origin = a, x = x, y = y, z = z },
            size = new(length, half, 0),
            topX = corner.X,
            topZ = corner.Y,
            rounding = rounding,
            blend = width(-1),
            centre = centre,
            radius = MathF.Max((a - centre).Length(), MathF.Max((a + along - centre).Length(), (a + across - centre).Length()))
                + half + rounding,
        });
    }

    /// <param name="turned">Turns the whole model as it is, for those who look at it from elsewhere than the game does.</param>
    public Model finish(Frame? turned = null)
    {
        Parts = building.ToArray();
        if (turned is { } turn)
            foreach (ref var part in Parts.AsSpan()) (part.frame, part.centre) = (turn.then(part.frame), turn.point(part.centre));
        Groups = buildingGroups.ToArray();
        for (var i = 0; i < Groups.Length; i++)
        {
            ref var group = ref Groups[i];
            Vector3 low = new(1e9f), high = new(-1e9f);
            var parts = Parts.AsSpan(group.first, group.count);
            foreach (ref var part in parts)
            {
                if (part.join != Join.Add) continue;
                low = Vector3.Min(low, part.centre - new Vector3(part.radius));
                high = Vector3.Max(high, part.centre + new Vector3(part.radius));
            }
            group.centre = (low + high) / 2;
            foreach (ref var part in parts)
                if (part.join == Join.Add)
                    group.radius = MathF.Max(group.radius,
                        (part.centre - group.centre).Length() + part.radius + (group.count > 1 ? part.blend * 0.3f : 0));
        }
        return this;
    }

    private float width(float blend) => blend >= 0 ? blend : blending >= 0 ? blending : 0;

    private void add(Shape shape, Material material, Vector3 centre, Vector3 size, float rounding, Join join, float blend,
        float radius, float topX = 0, float topZ = 0, float shift = 0, int sides = 0)
    {
        var frame = current;
        frame.origin = current.point(centre);
        add(new Part
        {
            shape = shape,
            material = material,
            join = join,
            frame = frame,
            size = size,
            rounding = rounding,
            blend = width(blend),
            topX = topX,
            topZ = topZ,
            shift = shift,
            sides = sides,
            centre = frame.origin,
            radius = radius,
        });
    }

    private void add(Part part)
    {
        var index = building.Count;
        if (Size != 1) part.enlarge(Size);
        building.Add(Repaint is null ? part : part with { material = Repaint(part.material) });
        // A cut belongs to the body before it.
        if (part.join != Join.Add || (blending >= 0 && bodyBegun))
        {
            var group = buildingGroups[^1];
            group.count++;
            buildingGroups[^1] = group;
            return;
        }
        buildingGroups.Add(new Group { first = index, count = 1 });
        bodyBegun = true;
    }
}
