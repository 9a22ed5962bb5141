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
            clip("ExplosionHigh", 30, 30, (frame, _) => new Cloud(place => highExplosion(place, frame / 29f), 10).paint(208, soot)),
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

    /// <summary>
    /// A burst with tongues in a few directions: white inside, then orange behind a torn shell of rolling soot, then smoke alone.
    /// </summary>
    private static Matter explosion(Vector3 p, float t, Vector3 variant = default)
    {
        var grown = 1 - MathF.Pow(1 - t, 7);
        p.Y -= t * t * 0.14f;
        var distance = p.Length();
        var outward = p / Math.Max(distance, 0.04f);
        // Some directions are thrown farther than others, most of all in the beginning.
        var thrown = Noise.layered(outward * 2.3f + new Vector3(4, 1, 8) + variant, 2) - 0.5f;
        var radius = (0.30f + 0.40f * grown) * (1 + Math.Clamp(thrown * (1.5f - 0.7f * t), -0.3f, 0.25f));
        if (distance > radius * 1.3f) return default;
        var relative = distance / radius;
        var rolling = p / (0.30f + 0.40f * grown) - outward * (t * 0.5f);
        var puff = Fire.puffs(rolling * 1.7f + new Vector3(3, 11, 7 + t * 0.4f) + variant, 3);
        var billow = Noise.layered(rolling * 2.6f + new Vector3(1, 5 - t * 1.5f, 9) + variant, 4);
        var depth = 0.50f + 0.38f * puff + 0.55f * (billow - 0.4f) - relative;
        var density = Noise.smooth(0, 0.16f, depth);
        if (density <= 0) return default;
        var torn = Noise.smooth(0.38f, 1.02f, t) * 1.15f;
        density *= Noise.smooth(torn - 0.4f, torn, puff * 0.7f + billow * 0.5f + depth * 0.3f) * (1 - Noise.smooth(0.45f, 1, t) * 0.8f);
        var heat = 0.98f - 1.75f * MathF.Pow(t, 0.8f) + (0.8f - relative) * (0.55f + 0.5f * t)
            + (billow - 0.5f) * (0.7f + 1.7f * Noise.smooth(0, 0.3f, t));
        // Thin gas at the rim is cooler.
        heat *= 0.45f + 0.55f * Noise.smooth(0, 0.4f, depth);
        // Where it is hot, gas is thin, so that the core shines through gaps in the shell.
        return new(density * (1 - 0.5f * Noise.smooth(0.7f, 1.3f, heat)), heat);
    }

    /// <summary>Another fire, thrown upward: narrower at its foot than at its head.</summary>
    private static Matter highExplosion(Vector3 p, float t)
    {
        var risen = 1 - MathF.Pow(1 - t, 4);
        var width = Noise.lerp(1, Noise.lerp(0.72f, 1.08f, Noise.smooth(-0.75f, 0.3f, p.Y)), risen);
        return explosion(new(p.X / width, (p.Y - 0.08f * risen) * Noise.lerp(1, 0.86f, risen), p.Z / width), t, new(31, 17, 53));
    }

    /// <summary>One lick of a flame over its life: small and bright, then large and orange with a cooler rim, then torn.</summary>
    private static Matter flame(Vector3 p, float t)
    {
        var radius = 0.38f + 0.38f * MathF.Sqrt(t);
        var distance = p.Length();
        if (distance > radius * 1.25f) return default;
        // Stretched and bent a little, so that tongues form instead of puffs.
        var drawn = new Vector3(p.X * 1.9f + 0.7f * (Noise.layered(p * 2.2f + new Vector3(5, -t, 1), 2) - 0.5f), p.Y * 0.8f - t * 1.1f, p.Z * 1.9f) / radius;
        var tongues = Noise.layered(drawn * 1.5f + new Vector3(21, 4, 2 + t), 4);
        var depth = 0.98f - distance / radius + (tongues - 0.55f) * 2.1f;
        var density = Noise.smooth(0, 0.5f, depth);
        if (density <= 0) return default;
        var torn = t * 0.85f;
        density *= Noise.smooth(torn - 0.45f, torn, tongues + depth * 0.15f) * (1 - t * t * 0.6f);
        return new(density, (1.05f - t * 0.55f) * (0.45f + 0.6f * Noise.smooth(0.1f, 0.9f, depth)) + (tongues - 0.5f) * 0.6f);
    }

    private static Matter smoke(Vector3 p, int number)
    {
        var distance = p.Length();
        if (distance > 0.95f) return default;
        var puff = Fire.puffs(p * 1.25f + new Vector3(number * 13.7f, number * 5.1f, 40), 21);
        var depth = 0.28f + 0.62f * puff - distance;
        return new(Noise.smooth(0, 0.34f, depth) * Noise.smooth(0.95f, 0.6f, distance), 0);
    }
}
