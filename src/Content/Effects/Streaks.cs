using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Soft pictures for what is long and thin. Their left edge is the start of a line, and the newest part of a trail.</summary>
internal static class Streaks
{
    private const int Length = 128;
    private const int Width = 32;

    /// <summary>A glowing round with its tail behind it.</summary>
    public static readonly Material Round = create("Round", BlendMode.Additive, (along, across) =>
    {
        // A drop: thin where it begins, round in front.
        var half = 0.75f * MathF.Pow(along, 0.7f) * MathF.Sqrt(MathF.Max(1 - MathF.Pow(along, 14), 0));
        var body = half > 0 ? MathF.Exp(-across * across / (half * half) * 3.5f) : 0;
        return new(body * along * (0.35f + 0.65f * along), 1);
    });

    /// <summary>Light that fades out at both ends.</summary>
    public static readonly Material Ray = create("Ray", BlendMode.Additive, (along, across) =>
        new(MathF.Pow(MathF.Sin(along * MathF.PI), 0.7f) * MathF.Exp(-across * across * 5) * (1 - across * across), 1));

    /// <summary>The same light all along.</summary>
    public static readonly Material Beam = create("Beam", BlendMode.Additive, (_, across) =>
        new(MathF.Exp(-across * across * 6) * (1 - across * across), 1));

    /// <summary>A round light.</summary>
    public static readonly Material Spot = create("Spot", BlendMode.Additive, (along, across) =>
    {
        var distance = (along * 2 - 1) * (along * 2 - 1) + across * across;
        return new(distance < 1 ? MathF.Exp(-distance * 4.5f) * (1 - distance) : 0, 1);
    });

    /// <summary>Smoke that gets thinner and wider.</summary>
    public static readonly Material Smoke = create("Smoke trail", BlendMode.Alpha, (along, across) =>
    {
        var half = 0.4f + 0.5f * MathF.Sqrt(along) + 0.1f * MathF.Sin(along * 37) * along;
        var puffs = 0.75f + 0.25f * MathF.Sin(along * 29 + across * 4) * MathF.Sin(along * 13 - across * 3);
        return new(fallOff(MathF.Abs(across) / half) * MathF.Pow(1 - along, 1.3f) * puffs * MathF.Min(along * 25, 1), 1);
    });

    /// <summary>Slime that breaks into drops, lit from above.</summary>
    public static readonly Material Slime = create("Slime trail", BlendMode.Alpha, (along, across) =>
    {
        var beads = 0.5f + 0.5f * MathF.Cos(along * along * 40 + 0.4f);
        var half = MathF.Pow(1 - along, 0.8f) * (1 - along * 0.95f * (1 - beads));
        var middle = 0.16f * MathF.Sin(along * 11) * along;
        var place = half > 0.04f ? (across - middle) / half : 2;
        var light = 0.72f + 0.45f * MathF.Exp(-(place + 0.45f) * (place + 0.45f) * 9) - 0.3f * MathF.Max(place, 0);
        return new(Math.Clamp((1 - MathF.Abs(place)) * 4, 0, 1) * MathF.Min(along * 30, 1), light);
    });

    private static float fallOff(float distance) => distance >= 1 ? 0 : MathF.Pow(1 - distance * distance, 2);

    /// <param name="surface">Cover and light for a place along (0 to 1) and across (-1 to 1).</param>
    private static Material create(string name, BlendMode blend, Func<float, float, Vector2> surface)
    {
        var pixels = new byte[Length * Width * 4];
        for (var i = 0; i < Length * Width; i++)
        {
            var at = surface((i % Length + 0.5f) / Length, (i / Length + 0.5f) / Width * 2 - 1);
            for (var part = 0; part < 3; part++) pixels[i * 4 + part] = (byte)(Math.Clamp(at.X * at.Y, 0, 1) * 255);
            pixels[i * 4 + 3] = (byte)(Math.Clamp(at.X, 0, 1) * 255);
        }

        var material = new Material(Shader.Sprite, name) { Blend = blend };
        material.Texture = new Texture(name, Length, Width, pixels);
        return material;
    }
}
