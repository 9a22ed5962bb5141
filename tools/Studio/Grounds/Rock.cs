using System.Numerics;
using Redoubt.Content.Grounds;

namespace Redoubt.Studio.Grounds;

/// <summary>A rock on a ground plan of many corners. Those of one chance have the same place, size and outline in all forms.</summary>
public sealed class Rock
{
    private readonly RockForm form;

    /// <summary>A hewn rock is the lowest of these tilted planes.</summary>
    private readonly Vector3[] planes;

    /// <summary>Directions of the outline's sides, each as long as makes 1 of a place on that side.</summary>
    private readonly Vector2[] outline;

    public Rock(Random random, float x, float z, float radius, float height, int owner, RockForm form)
    {
        X = x;
        Z = z;
        Radius = radius;
        Height = height;
        Owner = owner;
        this.form = form;
        float next() => (float)random.NextDouble();
        var sides = random.Next(6, 9);
        var list = new List<Vector3>();
        outline = new Vector2[sides];
        float first = next() * MathF.Tau, slope = height / radius;
        for (var i = 0; i < sides; i++)
        {
            float angle = first + (i + 0.5f * next()) * MathF.Tau / sides, reach = radius * (0.78f + 0.34f * next());
            var outward = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            outline[i] = outward / reach;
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
        var place = new Vector2(x - X, z - Z);
        // Small stones look alike everywhere.
        if (Radius < 0.12f) return hewn(place);
        return form switch
        {
            RockForm.Layered => layered(place),
            RockForm.Round => round(place),
            _ => hewn(place),
        };
    }

    private float hewn(Vector2 place)
    {
        var lowest = 1e9f;
        foreach (var plane in planes) lowest = MathF.Min(lowest, plane.Z - plane.X * place.X - plane.Y * place.Y);
        return lowest;
    }

    /// <summary>Beds of stone, each smaller than the one below it and a little out of its middle.</summary>
    private float layered(Vector2 place)
    {
        const float thickness = 0.17f;
        var beds = Math.Clamp((int)(Height / thickness), 2, 7);
        var highest = -1f;
        for (var bed = 0; bed < beds; bed++)
        {
            var (sin, cos) = MathF.SinCos(planes[0].Z * 40 + bed * 2.4f);
            var shifted = place - new Vector2(cos, sin) * (Radius * 0.09f * MathF.Min(1, bed));
            var beyond = 0f;
            foreach (var side in outline) beyond = MathF.Max(beyond, Vector2.Dot(side, shifted));
            var reach = 1 - 0.62f * MathF.Pow(bed / (float)beds, 1.3f);
            var top = Height * (bed + 1) / beds;
            // Treads slope a little, and edges are worn.
            highest = MathF.Max(highest, top - 0.10f * Radius * beyond - 5 * Radius * MathF.Max(0, beyond - reach));
        }

        return highest;
    }

    /// <summary>Rolled by ice or water until no edge was left.</summary>
    private float round(Vector2 place)
    {
        var sum = 0f;
        foreach (var side in outline)
        {
            var part = MathF.Max(0, Vector2.Dot(side, place));
            sum += part * part * part * part;
        }

        var beyond = MathF.Sqrt(sum);
        return beyond < 1 ? Height * MathF.Sqrt(1 - beyond) : Height * 3 * (1 - beyond);
    }
}
