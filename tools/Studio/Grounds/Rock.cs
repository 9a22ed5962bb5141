using System.Numerics;

namespace Redoubt.Studio.Grounds;

/// <summary>A hewn rock: the lowest of many tilted planes.</summary>
public sealed class Rock
{
    private readonly Vector3[] planes;

    public Rock(Random random, float x, float z, float radius, float height, int owner)
    {
        X = x;
        Z = z;
        Radius = radius;
        Height = height;
        Owner = owner;
        float next() => (float)random.NextDouble();
        var sides = random.Next(6, 9);
        var list = new List<Vector3>();
        float first = next() * MathF.Tau, slope = height / radius;
        for (var i = 0; i < sides; i++)
        {
            float angle = first + (i + 0.5f * next()) * MathF.Tau / sides, reach = radius * (0.78f + 0.34f * next());
            var outward = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            float steep = slope * (2.6f + 3.5f * next()), bevel = slope * (0.5f + 0.5f * next());
            list.Add(new(outward * steep, reach * steep));
            list.Add(new(outward * bevel, height * 0.86f + reach * 0.45f * bevel * (0.75f + 0.4f * next())));
        }
        float lean = next() * MathF.Tau, tilt = 0.22f * next();
        list.Add(new(MathF.Cos(lean) * tilt, MathF.Sin(lean) * tilt, height));
        planes = [.. list];
    }

    public float X { get; }

    public float Z { get; }

    public float Radius { get; }

    public float Height { get; }

    /// <summary>The number of the big rock that this one belongs to; 0 for pebbles.</summary>
    public int Owner { get; }

    /// <summary>Pebbles lie on the ground; others rise from level 0.</summary>
    public bool OnGround => Owner == 0;

    public float height(float x, float z)
    {
        var lowest = 1e9f;
        foreach (var plane in planes) lowest = MathF.Min(lowest, plane.Z - plane.X * (x - X) - plane.Y * (z - Z));
        return lowest;
    }
}
