/*
 * Paints scorch marks and slime splats as flat pictures with soft edges. Shapes.paint calls back
 * with places from -1 to 1, y up, and gets a straight colour with its cover. A scorch comes from
 * noise alone, while a splat first creates a list of drops, whose summed field in depthAt then
 * decides outline, height and shading. In both, number selects the variant, and the same number
 * gives the same picture.
 */
using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Effects;

/// <summary>What stays on the ground for a while, seen from above.</summary>
public static class Stains
{
    private static readonly Vector3 soot = new(0.075f, 0.06f, 0.055f), ash = new(0.3f, 0.27f, 0.25f);
    private static readonly Vector3 thinSlime = new(0.33f, 0.47f, 0.13f), thickSlime = new(0.13f, 0.27f, 0.06f), clot = new(0.2f, 0.13f, 0.13f);

    /// <summary>A burnt patch: black in the middle, with streaks blown outward.</summary>
    public static FloatImage scorch(int size, int number) => Shapes.paint(size, p =>
    {
        var distance = p.Length();
        // The lower bound avoids a division by zero in the middle. Noise read by direction alone
        // stays the same along a ray, which makes streaks, and has no seam as an angle would.
        var outward = p / Math.Max(distance, 0.02f);
        var rays = Noise.layered(new(outward * 3.2f, number * 5.3f));
        var streaks = Noise.value(new(outward * 11, number * 3.1f));
        var reach = 0.42f + 0.42f * rays + 0.16f * streaks;
        var grain = Noise.layered(new(p * 7, number * 2.7f));
        // Full cover up to 0.3 of reach, none from reach on: a reach of 0.7 is solid to 0.21. The
        // second factor clears the picture's border even where a streak reaches farther.
        var cover = Noise.smooth(reach, reach * 0.3f, distance) * Noise.smooth(1, 0.8f, distance);
        var burnt = cover * (0.62f + 0.5f * grain);
        var whitened = Noise.smooth(0.34f, 0.08f, distance) * Noise.smooth(0.45f, 0.75f, grain) * 0.6f;
        return new(Vector3.Lerp(soot, ash, whitened), Noise.saturate(burnt) * 0.85f);
    });

    /// <summary>Slimy blood with its drops: thick and dark in the middle, thin at the rim, wet under a light from the upper left.</summary>
    public static FloatImage splat(int size, int number)
    {
        // Created once and shared by all pixels; creating drops inside the callback would repeat
        // the work for each sample.
        var drops = createDrops(number);
        var toLight = Vector3.Normalize(new(-0.45f, 0.6f, 0.75f));
        // Halfway between the light and a viewer straight above; a surface facing this way shines
        // most.
        var between = Vector3.Normalize(toLight + Vector3.UnitZ);
        return Shapes.paint(size, p =>
        {
            // The field is 1 / 1.2 = 0.83 at the radius of a lone drop, so its edge lies just
            // inside. Where two drops touch, the sum of 1.67 is covered, and they flow together.
            var cover = Noise.smooth(0.92f, 1.12f, depthAt(drops, p));
            if (cover <= 0) return default;
            const float step = 0.012f;
            var height = heightAt(p);
            // Slopes come from two more height samples a small step away. Ground falling to the
            // right tilts the normal right, and a larger z would flatten the relief.
            var normal = Vector3.Normalize(new(
                (height - heightAt(p + new Vector2(step, 0))) / step, (height - heightAt(p + new Vector2(0, step))) / step, 3.2f));
            var light = 0.5f + 0.75f * Noise.saturate(Vector3.Dot(normal, toLight));
            var shine = MathF.Pow(Noise.saturate(Vector3.Dot(normal, between)), 70);
            var clots = Noise.smooth(0.5f, 0.72f, Noise.layered(new(p * 6.5f, number * 4.1f)));
            var colour = Vector3.Lerp(thinSlime, thickSlime, Noise.smooth(0.1f, 0.75f, height));
            colour = Vector3.Lerp(colour, clot, clots * 0.65f * Noise.smooth(0.2f, 0.6f, height));
            var shown = colour * light + new Vector3(0.85f, 0.95f, 0.7f) * (shine * 0.75f);
            return new(Vector3.Clamp(shown, Vector3.Zero, Vector3.One), cover * (0.66f + 0.3f * Noise.smooth(0, 0.4f, height)));
        });

        float heightAt(Vector2 p)
        {
            // Starts from zero near the rim and levels off towards 1, however many drops overlap.
            // The middle of a lone drop, at depth 5, gives about 0.89.
            var bulge = 1 - MathF.Exp(-MathF.Max(depthAt(drops, p) - 0.95f, 0) * 0.55f);
            return bulge * (0.8f + 0.4f * Noise.layered(new(p * 5, number * 2.3f)));
        }
    }

    private static List<(Vector2 Place, float Radius)> createDrops(int number)
    {
        var random = new Random(number * 97 + 5);
        var drops = new List<(Vector2, float)>();
        for (var i = 0; i < 8; i++) drops.Add((around(random, 0.3f), 0.1f + 0.12f * random.NextSingle()));
        // One throw in each sixteenth of the circle, shifted by less than a sector. By i % 3 it
        // gets a second, smaller bead, a thread, or nothing more.
        for (var i = 0; i < 16; i++)
        {
            // Thrown outward: a thin thread with a bead at its end, or the bead alone.
            var angle = (i + random.NextSingle() * 0.8f) * MathF.Tau / 16;
            var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            // The product of two random numbers favours short throws between 0.45 and 0.9.
            float reach = 0.45f + 0.45f * random.NextSingle() * random.NextSingle(), bead = 0.025f + 0.035f * random.NextSingle();
            drops.Add((way * reach, bead));
            if (i % 3 == 0) drops.Add((way * (reach + 0.09f), bead * 0.6f));
            if (i % 3 != 1) continue;
            // The threads are bent and get thinner outward.
            var aside = new Vector2(-way.Y, way.X) * (random.NextSingle() - 0.5f) * 0.5f;
            // The bend is zero at reach, so the thread meets its bead. Its radius shrinks towards
            // 0.008 there, and steps of 0.015 still let neighbouring drops merge; a longer step
            // could break the thread into dots.
            for (var at = 0.2f; at < reach; at += 0.015f) drops.Add((way * at + aside * (at * (reach - at)), 0.034f - 0.026f * at / reach));
        }
        return drops;
    }

    private static Vector2 around(Random random, float radius) =>
        new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * radius;

    /// <summary>
    /// Adds up a falloff with the sixth power of distance over radius, so a drop counts little
    /// outside itself. The 0.2 limits each drop to 5 and keeps its centre from dividing by zero;
    /// radii must not be zero.
    /// </summary>
    private static float depthAt(List<(Vector2 Place, float Radius)> drops, Vector2 p)
    {
        float sum = 0;
        foreach (var (place, radius) in drops)
        {
            var near = Vector2.DistanceSquared(place, p) / (radius * radius);
            sum += 1 / (near * near * near + 0.2f);
        }
        return sum;
    }
}
