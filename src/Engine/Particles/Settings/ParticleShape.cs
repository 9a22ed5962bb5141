using System.Numerics;

namespace Redoubt.Engine;

public enum ParticleShapeKind
{
    /// <summary>From the middle along <see cref="ParticleShape.Direction"/>.</summary>
    Point,

    /// <summary>From a ball, outward.</summary>
    Sphere,

    /// <summary>From a disc along the direction, spreading by the angle.</summary>
    Cone,

    /// <summary>From a disc across the direction, outward.</summary>
    Circle,

    /// <summary>From a line along x, of twice the radius, along the direction.</summary>
    Edge,

    /// <summary>From a box one unit wide, along the direction.</summary>
    Box,

    /// <summary>From the surface of a sprite, along the direction.</summary>
    Sprite,
}

/// <summary>Where particles begin and which way they go, in the space of the system's object.</summary>
public sealed class ParticleShape
{
    private Vector3 direction = Vector3.UnitZ;
    private Quaternion turn = Quaternion.Identity;

    public ParticleShape()
    {
    }

    public ParticleShape(ParticleShapeKind kind, float radius = 1, float angle = 25, Vector3? direction = null)
    {
        (Kind, Radius, Angle) = (kind, radius, angle);
        if (direction is { } way) Direction = way;
    }

    /// <summary>Without it all particles begin in the middle and go along z.</summary>
    public bool IsEnabled { get; set; } = true;

    public ParticleShapeKind Kind { get; set; } = ParticleShapeKind.Cone;

    public Vector3 Position { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;

    public float Radius { get; set; } = 1;

    /// <summary>Degrees by which the outermost particles of a cone leave its axis.</summary>
    public float Angle { get; set; } = 25;

    /// <summary>1 fills spheres, circles and cones, 0 uses their surface or rim only.</summary>
    public float Thickness { get; set; } = 1;

    /// <summary>From 0 (as the shape says) to 1 (anywhere).</summary>
    public float Spread { get; set; }

    /// <summary>For <see cref="ParticleShapeKind.Sprite"/>.</summary>
    public SpriteRenderer? SpriteRenderer { get; set; }

    /// <summary>The axis of the shape.</summary>
    public Vector3 Direction
    {
        get => direction;
        set
        {
            direction = value;
            turn = value == Vector3.UnitZ ? Quaternion.Identity : Rotations.look(value, Vector3.UnitY);
        }
    }

    internal void sample(ref ParticleRandom random, out Vector3 position, out Vector3 way)
    {
        (position, way) = (default, Vector3.UnitZ);
        if (!IsEnabled) return;
        switch (Kind)
        {
            case ParticleShapeKind.Sphere:
                way = random.direction();
                position = way * Radius * MathF.Cbrt(filled(ref random, 3));
                break;
            case ParticleShapeKind.Cone:
                {
                    var (sin, cos) = MathF.SinCos(random.value() * MathF.Tau);
                    var outward = MathF.Sqrt(filled(ref random, 2));
                    position = new Vector3(cos, sin, 0) * (outward * Radius);
                    var (slope, height) = MathF.SinCos(float.DegreesToRadians(Angle * outward));
                    way = new(cos * slope, sin * slope, height);
                    break;
                }

            case ParticleShapeKind.Circle:
                {
                    var (sin, cos) = MathF.SinCos(random.value() * MathF.Tau);
                    way = new(cos, sin, 0);
                    position = way * Radius * MathF.Sqrt(filled(ref random, 2));
                    break;
                }

            case ParticleShapeKind.Edge:
                position.X = random.signed() * Radius;
                break;
            case ParticleShapeKind.Box:
                position = new Vector3(random.signed(), random.signed(), random.signed()) / 2;
                break;
        }

        if (Spread > 0)
        {
            way = Vector3.Lerp(way, random.direction(), Spread);
            way = way.LengthSquared() < 1e-6f ? Vector3.UnitZ : Vector3.Normalize(way);
        }

        if (!turn.IsIdentity)
        {
            // A line stays along x, whichever way its particles go.
            if (Kind != ParticleShapeKind.Edge && Kind != ParticleShapeKind.Box) position = Vector3.Transform(position, turn);
            way = Vector3.Transform(way, turn);
        }

        position = position * Scale + Position;
    }

    /// <summary>A random point of the sprite's silhouette, in the world; none without a sprite.</summary>
    internal Vector3? sampleSprite(ref ParticleRandom random)
    {
        var (pick, a, b) = (random.value(), random.value(), random.value());
        if (!SpriteRenderer.exists() || SpriteRenderer.Sprite is not { } sprite) return null;
        var (corners, indices) = (sprite.Vertices, sprite.Indices);
        var whole = 0f;
        for (var i = 0; i < indices.Length; i += 3) whole += area(corners, indices, i);
        var rest = pick * whole;
        var triangle = 0;
        while (triangle + 3 < indices.Length && (rest -= area(corners, indices, triangle)) > 0) triangle += 3;
        if (a + b > 1) (a, b) = (1 - a, 1 - b);
        var corner = corners[indices[triangle]];
        var point = corner + (corners[indices[triangle + 1]] - corner) * a + (corners[indices[triangle + 2]] - corner) * b;
        return SpriteRenderer.Transform.toWorldPoint(new(point, 0));
    }

    private static float area(Vector2[] corners, ushort[] indices, int triangle)
    {
        var a = corners[indices[triangle]];
        var (b, c) = (corners[indices[triangle + 1]] - a, corners[indices[triangle + 2]] - a);
        return MathF.Abs(b.X * c.Y - b.Y * c.X);
    }

    private float filled(ref ParticleRandom random, int power)
    {
        var hole = MathF.Pow(1 - Thickness, power);
        return hole + (1 - hole) * random.value();
    }
}
