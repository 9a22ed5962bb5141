/*
 * Describes a world as functions of a direction, all shaped by its seed. The constructor first
 * searches for the sea level and the cloud threshold that give the wanted percentages, by
 * averaging over sample points on the sphere. After that, heights and clouds are computed afresh
 * on each call from layered noise. The sea level feeds back into the heights, because mountains
 * and canyons grow only on land.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Planets;

/// <summary>Height and clouds of a world, for directions from its centre.</summary>
public sealed class PlanetGround
{
    private const int Samples = 1000;

    /// <summary>Where land begins on a world without seas: only basins lie lower.</summary>
    private const float DryLevel = -0.1f;

    private readonly int seed;
    private readonly Vector3 shift, cloudShift;
    /// <summary>
    /// Not read-only, because the search in the constructor changes it through a lambda.
    /// </summary>
    private float clearSky;

    public PlanetGround(PlanetLook look)
    {
        seed = look.Seed;
        shift = new(seed * 3.17f, seed * 1.7f, seed * -2.3f);
        cloudShift = new(seed * 1.9f, 7, 2);
        // The level on trial is passed along, since the property has no value until the search is
        // over. The shifts must be set before this.
        SeaLevel = find(look.Seas, level => average(p => height(p, level) < level ? 1 : 0));
        // Cover grows as the threshold falls, but the search needs a share that rises, so it runs
        // on the negated value. Each trial sets the field that the cloud function reads; the outer
        // assignment then replaces the last trial with the result.
        clearSky = -find(look.Clouds, cloudiness =>
        {
            clearSky = -cloudiness;
            return average(p => clouds(p, 4));
        });
    }

    /// <summary>Heights count from about −1 to 1.</summary>
    public float SeaLevel { get; }

    /// <summary>Where basins end and plains begin.</summary>
    public float LandLevel => MathF.Max(SeaLevel, DryLevel);

    public float height(Vector3 p) => height(p, SeaLevel);

    private float height(Vector3 p, float seaLevel)
    {
        var landLevel = MathF.Max(seaLevel, DryLevel);
        var warp = warpAt(p * 1.5f + shift, 4);
        var continents = GradientNoise.layered(p * 1.35f + warp * 0.6f + shift, 5, 0.52f) * 1.25f
            + 0.13f * GradientNoise.layered(p * 11 + warp * 0.4f + shift, 7, 0.6f);
        // Fades relief in from just below the shore to 0.22 above it, so that mountains and
        // canyons don't break off at the coast.
        var land = Noise.smooth(landLevel - 0.03f, landLevel + 0.22f, continents);
        var mountains = GradientNoise.ridges(p * 3.6f + warp * 0.18f + shift, 8)
            * Noise.smooth(-0.15f, 0.25f, GradientNoise.layered(p * 1.9f - shift, 3));
        var canyon = GradientNoise.layered(p * 2.1f + warp * 1.1f - shift, 5);
        // Canyons follow the thin lines where the noise is near zero: at 0.02 about half the depth
        // is left, at 0.05 only a hundredth.
        var canyons = MathF.Exp(-canyon * canyon * 1800) * Noise.smooth(-0.1f, 0.25f, GradientNoise.layered(p * 2.7f + shift, 3));
        // Craters aren't scaled by land, so they also mark basins and sea floors.
        return continents + (mountains * 0.34f - canyons * 0.09f) * land
            + craters(p, 3.2f, seed) * 1.1f + craters(p, 8, seed + 4) * 1.2f + craters(p, 19, seed + 9) * 1.2f;
    }

    /// <summary>0 for clear sky, 1 for thick clouds.</summary>
    public float clouds(Vector3 p, int layers)
    {
        // Winds draw them along the parallels, and twist them toward the poles.
        var (sin, cos) = MathF.SinCos(p.Y * 0.9f);
        // Turns the point about the axis by an angle that depends on its height. The stretched y
        // makes the noise change faster across the parallels than along them.
        var q = new Vector3(p.X * cos - p.Z * sin, p.Y * 1.55f, p.X * sin + p.Z * cos);
        var warp = warpAt(q * 1.5f + cloudShift, 2);
        var fine = warpAt(q * 5 + cloudShift, 2);
        var broad = GradientNoise.layered(q * 1.55f + warp * 0.8f + cloudShift, 4);
        var detail = GradientNoise.layered(q * 5.2f + warp * 0.35f + fine * 0.22f - cloudShift, layers, 0.64f);
        var cover = Noise.smooth(clearSky - 0.4f, clearSky + 0.16f, broad * 1.25f + detail * 0.5f + 0.1f);
        return cover * (0.72f + 0.28f * Noise.smooth(-0.3f, 0.35f, detail));
    }

    /// <summary>The value at which a share that grows with it reaches so many percent.</summary>
    private static float find(int percent, Func<float, float> share)
    {
        // Fourteen halvings narrow the range of 4 to about 0.00024. The share must not fall as the
        // value rises.
        float low = -2, high = 2;
        if (percent <= 0) return low;
        for (var i = 0; i < 14; i++)
        {
            var middle = (low + high) / 2;
            if (share(middle) * 100 < percent) low = middle;
            else high = middle;
        }

        // The upper end is a value whose share did reach the percentage, or 2 if no trial did.
        return high;
    }

    /// <summary>Over places spread evenly on the whole world.</summary>
    private static float average(Func<Vector3, float> value)
    {
        const float goldenAngle = 2.3999632f;
        var sum = 0f;
        for (var i = 0; i < Samples; i++)
        {
            // Equal steps in y cut a sphere into bands of equal area, and the golden angle spreads
            // the points around it. Here y runs from 0.999 to −0.999.
            var y = 1 - (i + 0.5f) * 2 / Samples;
            var (sin, cos) = MathF.SinCos(i * goldenAngle);
            sum += value(new Vector3(cos, 0, sin) * MathF.Sqrt(1 - y * y) + new Vector3(0, y, 0));
        }

        return sum / Samples;
    }

    /// <summary>
    /// Distant offsets into the same noise make the three components differ.
    /// </summary>
    private static Vector3 warpAt(Vector3 p, int layers) => new(
        GradientNoise.layered(p, layers),
        GradientNoise.layered(p + new Vector3(5), layers),
        GradientNoise.layered(p + new Vector3(11), layers));

    private static float craters(Vector3 p, float frequency, int seed)
    {
        p *= frequency;
        int x = (int)MathF.Floor(p.X), y = (int)MathF.Floor(p.Y), z = (int)MathF.Floor(p.Z);
        float sum = 0;
        // A centre lies 0.2 to 0.8 into its cell and a crater reaches at most 1.6 × 0.48 = 0.77
        // from it, so cells two steps away can't touch this point.
        for (var a = x - 1; a <= x + 1; a++)
            for (var b = y - 1; b <= y + 1; b++)
                for (var c = z - 1; c <= z + 1; c++)
                {
                    if (Noise.random(a + seed, b, c) < 0.72f) continue;
                    var offset = new Vector3(Noise.random(a, b + 31, c), Noise.random(a, b, c + 57), Noise.random(a + 91, b, c));
                    var centre = new Vector3(a, b, c) + new Vector3(0.2f) + offset * 0.6f;
                    var radius = 0.18f + 0.3f * Noise.random(a + 7, b + 3, c);
                    sum += radius * craterProfile((p - centre).Length() / radius);
                }

        // Finer craters are also shallower, in proportion to their size.
        return sum / frequency;
    }

    /// <summary>
    /// The floor lies at −0.8. Both formulas give 0.24 at distance 1, so the rim has no step, and
    /// the outer slope has sunk to about 0.012 where it is cut off.
    /// </summary>
    private static float craterProfile(float distance) => distance switch
    {
        < 1 => (distance * distance * 1.3f - 1) * 0.8f,
        < 1.6f => 0.24f * MathF.Exp((1 - distance) * 5),
        _ => 0,
    };
}
