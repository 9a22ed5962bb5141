using System.Numerics;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Effects;

/// <summary>Pictures for particles. All are centred; sizes are chosen by the effects that use them.</summary>
public static class EffectsSet
{
    private static readonly Vector3 whiteSmoke = new(0.8f, 0.8f, 0.8f), soot = new(0.085f, 0.07f, 0.06f);

    public static ArtSet set() => new("Effects")
    {
        // Lossy compression leaves a halo that shows as soon as particles are tinted or add up.
        Quality = 101,
        Clips =
        [
            clip("Explosion", 30, 30, (frame, _) => new Cloud(place => explosion(place, frame / 29f), 9).paint(208, soot)),
            clip("Flame", 20, 20, (frame, _) => new Cloud(place => flame(place, frame / 19f), 6).paint(128, soot)),
            clip("Smoke", 6, 12, (frame, _) => new Cloud(place => smoke(place, frame), 5).paint(144, whiteSmoke)),
            clip("Flash", 4, 24, (frame, _) => Shapes.flash(128, frame)),
            clip("Chips", 5, 12, (frame, _) => Shapes.chip(28, frame)),
            clip("Glow", 1, 1, (_, _) => Shapes.glow(128)),
            clip("Spark", 1, 1, (_, _) => Shapes.spark(48)),
            clip("Ring", 1, 1, (_, _) => Shapes.ring(256)),
            clip("Drop", 1, 1, (_, _) => Shapes.drop(28)),
            clip("Scorch", 3, 1, (frame, _) => Stains.scorch(176, frame)),
            clip("Splat", 4, 1, (frame, _) => Stains.splat(160, frame)),
        ],
    };

    private static Clip clip(string name, int frames, float framesPerSecond, Func<int, float, FloatImage> paint) => new()
    {
        Name = name,
        Facings = 1,
        Frames = frames,
        FramesPerSecond = framesPerSecond,
        HasShadow = false,
        Paint = (frame, pixelsPerUnit) =>
        {
            var image = paint(frame, pixelsPerUnit);
            return new(image, new Vector2(image.Width, image.Height) / 2, pixelsPerUnit);
        },
    };

    /// <summary>A ball of fire that swells fast, cools from the outside and thins out as rising smoke.</summary>
    private static Matter explosion(Vector3 p, float t)
    {
        float grown = 1 - MathF.Pow(1 - t, 4);
        float radius = 0.24f + 0.46f * grown;
        p.Y -= t * t * 0.12f;
        float distance = p.Length();
        if (distance > radius * 1.35f) return default;
        var outward = p / Math.Max(distance, 0.05f);
        float puff = Fire.puffs(p / radius * 1.35f - outward * (t * 0.45f) + new Vector3(3, 11, 7 + t * 0.35f), 3);
        // Fine folds roll over the puffs: dark smoke in the valleys, fire on the backs.
        var moving = p * 7.5f - outward * (t * 2.2f) + new Vector3(1, 5 - t * 2, 9);
        float folds = MathF.Abs(Noise.layered(moving, 3) - 0.5f) * 2, billow = Noise.layered(moving * 0.55f, 3);
        float depth = radius * (0.44f + 0.46f * puff + 0.42f * billow - 0.12f * folds) - distance;
        float density = Noise.smooth(0, 0.06f, depth);
        if (density <= 0) return default;
        // Smoke tears from its thin places.
        float torn = Noise.smooth(0.42f, 1.02f, t) * 1.1f;
        density *= Noise.smooth(torn - 0.35f, torn, puff + depth * 0.35f) * (1 - Noise.smooth(0.5f, 1, t) * 0.75f);
        float heat = 1.18f - 2.0f * MathF.Pow(t, 0.78f) + (puff - 0.55f) * 0.75f + depth * 0.5f + (billow - 0.5f) * 0.9f - folds * 0.75f * Noise.smooth(0, 0.2f, t);
        return new(density, heat);
    }

    /// <summary>One lick of a flame over its life: small and white, then large and orange, then torn.</summary>
    private static Matter flame(Vector3 p, float t)
    {
        float radius = 0.36f + 0.36f * MathF.Sqrt(t);
        float distance = p.Length();
        if (distance > radius * 1.3f) return default;
        float puff = Fire.puffs(p / radius * 1.2f + new Vector3(21, 4 - t * 1.3f, 2 + t * 0.6f), 8);
        float depth = radius * (0.45f + 0.8f * puff) - distance;
        float density = Noise.smooth(0, 0.24f, depth);
        float torn = t * 1.15f;
        density *= Noise.smooth(torn - 0.45f, torn, puff + depth * 0.3f) * (1 - t * t * 0.6f);
        return new(density, 1.05f - t * 0.75f + (puff - 0.6f) * 0.5f + depth * 0.25f);
    }

    private static Matter smoke(Vector3 p, int number)
    {
        float distance = p.Length();
        if (distance > 0.95f) return default;
        float puff = Fire.puffs(p * 1.25f + new Vector3(number * 13.7f, number * 5.1f, 40), 21);
        float depth = 0.28f + 0.62f * puff - distance;
        return new(Noise.smooth(0, 0.34f, depth) * Noise.smooth(0.95f, 0.6f, distance), 0);
    }
}
