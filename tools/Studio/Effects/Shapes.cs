using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Effects;

/// <summary>Flat light and marks. Lights are white on purpose: each effect brings its own colour and adds it.</summary>
public static class Shapes
{
    public static FloatImage glow(int size) => light(size, p => MathF.Pow(Noise.saturate(1 - p.Length()), 2.2f));

    /// <summary>A hot core with a short halo, for sparks and tracers; stretched by the game.</summary>
    public static FloatImage spark(int size) => light(size, p =>
    {
        var distance = p.Length();
        return Noise.saturate(MathF.Exp(-distance * distance * 22) * 1.1f + 0.28f * MathF.Pow(Noise.saturate(1 - distance), 3));
    });

    /// <summary>A wave running outward: sharp in front, soft behind.</summary>
    public static FloatImage ring(int size) => light(size, p =>
    {
        var distance = p.Length();
        var front = Noise.smooth(0.97f, 0.88f, distance) * Noise.smooth(0.45f, 0.88f, distance);
        var ragged = 0.7f + 0.5f * Noise.layered(new(p / Math.Max(distance, 0.01f) * 4, 3));
        return Noise.saturate(front * front * ragged);
    });

    /// <summary>The flash before a barrel, along x from the left edge of the middle.</summary>
    public static FloatImage flash(int size, int number) => light(size, p =>
    {
        p.X += 0.82f;
        var sum = 0.9f * MathF.Exp(-p.LengthSquared() * 60) + tongue(p, 1.55f + 0.12f * Noise.random(number, 1, 0), 0.20f, number);
        for (var side = -1; side <= 1; side += 2)
        {
            var (sin, cos) = MathF.SinCos(side * (0.32f + 0.28f * Noise.random(number, side, 2)));
            var turned = new Vector2(p.X * cos + p.Y * sin, p.Y * cos - p.X * sin);
            sum += tongue(turned, 0.65f + 0.45f * Noise.random(number, side, 3), 0.12f, number + side * 5) * 0.8f;
        }
        return Noise.saturate(sum);
    });

    /// <summary>A jet along x: thin where it begins, widest before its middle, torn at its end.</summary>
    private static float tongue(Vector2 p, float length, float width, int number)
    {
        var along = p.X / length;
        if (along is <= 0 or >= 1) return 0;
        var half = width * MathF.Sqrt(along) * MathF.Pow(1 - along, 0.8f) * 2.1f + 0.004f;
        var ragged = Noise.layered(new(p.X * 5 - number, p.Y * 7, number)) * 0.7f;
        return MathF.Exp(-p.Y * p.Y / (half * half) * 2) * Noise.smooth(1.15f, 0.5f, along + ragged * along);
    }

    /// <summary>A stone thrown up, lit from the upper left.</summary>
    public static FloatImage chip(int size, int number) => paint(size, p =>
    {
        var angle = MathF.Atan2(p.Y, p.X);
        var edge = 0.62f + 0.3f * (Noise.value(new(MathF.Cos(angle) * 1.6f, MathF.Sin(angle) * 1.6f, number * 7)) - 0.3f);
        var cover = Noise.smooth(edge + 0.06f, edge - 0.06f, p.Length());
        var (_, _, id) = Noise.cells(p.X * 1.3f + number * 9, p.Y * 1.3f, 4);
        var shade = 0.42f + 0.35f * Noise.saturate(0.5f + (p.Y - p.X) * 0.55f) + (id & 255) / 255f * 0.22f;
        return new(new(shade), cover);
    });

    /// <summary>A shiny drop.</summary>
    public static FloatImage drop(int size) => paint(size, p =>
    {
        var cover = Noise.smooth(0.86f, 0.74f, p.Length());
        var shade = 0.55f + 0.3f * p.Y + 0.55f * MathF.Exp(-(p - new Vector2(-0.25f, 0.35f)).LengthSquared() * 14);
        return new(new(shade), cover);
    });

    private static FloatImage light(int size, Func<Vector2, float> strength) => paint(size, p => new(Vector3.One, strength(p)));

    /// <param name="colour">Straight screen colour for a place from -1 to 1, y up.</param>
    internal static FloatImage paint(int size, Func<Vector2, Vector4> colour)
    {
        const int fine = 2;
        var image = new FloatImage(size, size);
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                var sum = Vector4.Zero;
                for (var i = 0; i < fine * fine; i++)
                {
                    var corner = new Vector2(x + (i % fine + 0.5f) / fine, y + (i / fine + 0.5f) / fine) / size * 2 - Vector2.One;
                    var straight = colour(new(corner.X, -corner.Y));
                    sum += new Vector4(straight.X, straight.Y, straight.Z, 1) * straight.W;
                }
                (sum / (fine * fine)).CopyTo(image.Data, (y * size + x) * 4);
            }
        return image;
    }
}
