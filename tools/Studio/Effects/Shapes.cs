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
        float distance = p.Length();
        return Noise.saturate(MathF.Exp(-distance * distance * 22) * 1.1f + 0.28f * MathF.Pow(Noise.saturate(1 - distance), 3));
    });

    /// <summary>A wave running outward: sharp in front, soft behind.</summary>
    public static FloatImage ring(int size) => light(size, p =>
    {
        float distance = p.Length();
        float front = Noise.smooth(0.97f, 0.88f, distance) * Noise.smooth(0.45f, 0.88f, distance);
        float ragged = 0.7f + 0.5f * Noise.layered(new(p / Math.Max(distance, 0.01f) * 4, 3));
        return Noise.saturate(front * front * ragged);
    });

    /// <summary>The flash before a barrel, along x from the left edge of the middle.</summary>
    public static FloatImage flash(int size, int number) => light(size, p =>
    {
        float along = (p.X + 0.85f) / 1.75f;
        float angle = MathF.Atan2(p.Y, p.X + 0.85f);
        float tongues = 0.65f + 0.35f * MathF.Cos(angle * (5 + number) + number * 1.7f);
        float width = 0.34f * MathF.Sqrt(Noise.saturate(along * 5)) * MathF.Pow(Noise.saturate(1 - along), 0.8f) * tongues + 0.008f;
        float jet = MathF.Exp(-MathF.Pow(p.Y / width, 2) * 1.5f) * Noise.smooth(1, 0.55f, along + Noise.value(new(p * 5, number)) * 0.25f) * Noise.smooth(-0.02f, 0.04f, along);
        float core = MathF.Exp(-((p.X + 0.72f) * (p.X + 0.72f) * 18 + p.Y * p.Y * 40));
        return Noise.saturate(jet * 1.1f + core) * Noise.smooth(1, 0.9f, Math.Max(MathF.Abs(p.X), MathF.Abs(p.Y)));
    });

    /// <summary>A stone thrown up, lit from the upper left.</summary>
    public static FloatImage chip(int size, int number) => paint(size, p =>
    {
        float angle = MathF.Atan2(p.Y, p.X);
        float edge = 0.62f + 0.3f * (Noise.value(new(MathF.Cos(angle) * 1.6f, MathF.Sin(angle) * 1.6f, number * 7)) - 0.3f);
        float cover = Noise.smooth(edge + 0.06f, edge - 0.06f, p.Length());
        var (_, _, id) = Noise.cells(p.X * 1.3f + number * 9, p.Y * 1.3f, 4);
        float shade = 0.42f + 0.35f * Noise.saturate(0.5f + (p.Y - p.X) * 0.55f) + (id & 255) / 255f * 0.22f;
        return new(new(shade), cover);
    });

    /// <summary>A shiny drop.</summary>
    public static FloatImage drop(int size) => paint(size, p =>
    {
        float cover = Noise.smooth(0.86f, 0.74f, p.Length());
        float shade = 0.55f + 0.3f * p.Y + 0.55f * MathF.Exp(-(p - new Vector2(-0.25f, 0.35f)).LengthSquared() * 14);
        return new(new(shade), cover);
    });

    private static FloatImage light(int size, Func<Vector2, float> strength) => paint(size, p => new(Vector3.One, strength(p)));

    /// <param name="colour">Straight screen colour for a place from -1 to 1, y up.</param>
    private static FloatImage paint(int size, Func<Vector2, Vector4> colour)
    {
        const int fine = 2;
        var image = new FloatImage(size, size);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                var sum = Vector4.Zero;
                for (int i = 0; i < fine * fine; i++)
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
