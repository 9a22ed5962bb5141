/*
 * Works out the light of a ball-shaped world from noise, point by point; its own fields are set
 * once and then only read. surface lights a point of the disc: it finds the normal, turns it into
 * the planet's frame, takes height, colour and clouds there, then lays clouds, night lights and
 * air over the ground in that order. glow gives the ring outside the disc. reliefAt, colourAt,
 * cloudsAt and nightAt give single layers by place on the unit sphere, which PlanetMap stores. In
 * the view's frame x points right, y up and z to the viewer.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Planets;

/// <summary>Colours of a world as it is seen from space, with the sun at the upper left.</summary>
/// <param name="radius">In pixels; decides how much detail is worth its time.</param>
public sealed class PlanetPainter(PlanetLook look, float radius)
{
    /// <summary>
    /// In radians, about 20 degrees: the north pole shows at x −0.34, y 0.94 on the disc, leaning
    /// to the sun's side.
    /// </summary>
    private const float AxisTilt = -0.35f;
    private const float SlopeStrength = 0.085f;

    private static readonly Vector3 toSun = Vector3.Normalize(new(-0.66f, 0.5f, 0.56f));
    private static readonly Vector3 dusk = new(1, 0.42f, 0.2f);
    private static readonly Vector3 ice = new(0.4f, 0.44f, 0.47f);
    private static readonly Vector3 growth = Colour.fromHex("#B0308A");
    private static readonly Vector3 sporeGlow = Colour.fromHex("#5CFF3A");
    private static readonly Vector3 lava = Colour.fromHex("#FF5A14");
    private static readonly Vector3 lamps = Colour.fromHex("#FFB547");

    private readonly Vector3 low = Colour.fromHex(look.Low), middle = Colour.fromHex(look.Middle), high = Colour.fromHex(look.High);
    private readonly Vector3 sea = Colour.fromHex(look.Sea), air = Colour.fromHex(look.Air), cloudTint = Colour.fromHex(look.Cloud);
    private readonly PlanetGround ground = new(look);

    /// <summary>Caps are as large as they are high.</summary>
    private readonly float iceEdge = look.Ice > 0 ? 1 - look.Ice / 100f : 2;

    private readonly int cloudLayers = radius > 150 ? 8 : 4;

    /// <summary>The light that comes from a place on the disc; x and y count in radii from its middle.</summary>
    public Vector3 surface(float x, float y)
    {
        // Max keeps rounding at the limb from giving the root a negative number, which would turn
        // the whole pixel into NaN.
        var normal = new Vector3(x, y, MathF.Sqrt(MathF.Max(0, 1 - x * x - y * y)));
        var place = turned(normal);
        var height = ground.height(place);
        var shore = shoreAt(height);
        var bumped = bump(normal, height, Noise.lerp(0.12f, 1, shore));
        var facing = Vector3.Dot(normal, toSun);
        // The second factor goes by the smooth ball, so that a slope turned to the sun stays dark
        // when it lies on the night side.
        var lit = MathF.Max(0, Vector3.Dot(bumped, toSun)) * Noise.smooth(-0.06f, 0.16f, facing);
        var sun = Vector3.Lerp(new(1.02f, 0.97f, 0.9f), new(1.1f, 0.5f, 0.24f), Noise.smooth(0.42f, -0.02f, facing)) * 3.4f;

        var albedo = colourOfGround(place, height, shore);
        var cloud = ground.clouds(place, cloudLayers);
        // Samples the clouds a little nearer the sun, as those cast the shadow that falls here.
        var cloudShadow = ground.clouds(turned(Vector3.Normalize(normal + toSun * 0.022f)), cloudLayers - 2);
        var light = albedo * sun * lit * (1 - 0.62f * cloudShadow * (1 - cloud * 0.5f));
        var gleam = MathF.Pow(MathF.Max(0, Vector3.Dot(bumped, Vector3.Normalize(toSun + Vector3.UnitZ))), 130);
        light += sun * (gleam * 0.07f * (1 - shore) * (1 - cloud) * Noise.smooth(0, 0.1f, facing));
        light += albedo * new Vector3(0.012f, 0.017f, 0.026f);

        var cloudLight = Noise.smooth(-0.1f, 0.75f, facing) * 0.95f + 0.02f * Noise.smooth(-0.3f, 0, facing);
        // Positive where the cloud thins toward the sun, so the flank that faces it grows brighter
        // and the far one darker.
        var cloudSlope = cloud - ground.clouds(turned(Vector3.Normalize(normal + toSun * 0.01f)), cloudLayers);
        var cloudColour = cloudTint * sun * (0.62f * cloudLight * (1 + Math.Clamp(cloudSlope * 2.4f, -0.45f, 0.5f)));
        light = Vector3.Lerp(light, cloudColour, cloud * 0.92f);
        light += nightLights(place, Noise.smooth(0.06f, -0.16f, facing), cloud);
        return throughAir(light, normal, facing);
    }

    /// <summary>The thin shell of lit air around the disc.</summary>
    /// <param name="distance">From the middle, in radii.</param>
    public Vector3 glow(float x, float y, float distance)
    {
        var facing = Vector3.Dot(new(x / distance, y / distance, 0), toSun);
        var away = MathF.Max(distance - 1, 0);
        // A bright narrow ring over a faint wide one: 1.45 at the limb, and 0.15 at 0.05 radii
        // beyond it, where the wide one already gives more.
        var strength = MathF.Exp(-away * 62) * 1.25f + MathF.Exp(-away * 15) * 0.2f;
        return Vector3.Lerp(air, dusk, Noise.smooth(0.12f, -0.35f, facing) * 0.6f)
            * (strength * 1.25f * Noise.smooth(-0.42f, 0.62f, facing));
    }

    /// <summary>How far the ground leans toward a low sun in the north-west: 0 for flat ground, −1 to 1.</summary>
    public float reliefAt(Vector3 place)
    {
        var height = ground.height(place);
        // Needs a place off the poles, where x and z are both 0 and no direction is east. The rows
        // of PlanetMap are sampled at their centres and do not touch a pole.
        var east = Vector3.Normalize(new(place.Z, 0, -place.X));
        var toLight = Vector3.Normalize(Vector3.Cross(place, east) * 0.6f - east * 0.8f);
        var step = MathF.Max(1 / radius, 0.0004f);
        var slope = (ground.height(Vector3.Normalize(place + toLight * step)) - height) / step;
        // Ground that falls toward the light faces it, hence the minus. On land a slope of −5
        // gives 0.425; open water keeps 12% of that.
        return Math.Clamp(-slope * SlopeStrength * Noise.lerp(0.12f, 1, shoreAt(height)), -1, 1);
    }

    /// <summary>The ground in white light.</summary>
    public Vector3 colourAt(Vector3 place) => ground.height(place) is var height ? colourOfGround(place, height, shoreAt(height)) : default;

    public float cloudsAt(Vector3 place) => ground.clouds(place, 8);

    public Vector3 nightAt(Vector3 place) => nightLights(place, 1, 0);

    private float shoreAt(float height) => Noise.smooth(ground.SeaLevel - 0.05f, ground.SeaLevel + 0.02f, height);

    /// <summary>
    /// From the view's frame to the planet's. Noise and latitude need the turned place; light is
    /// reckoned in the view's frame.
    /// </summary>
    private static Vector3 turned(Vector3 p)
    {
        var (sin, cos) = MathF.SinCos(AxisTilt);
        return new(p.X * cos - p.Y * sin, p.X * sin + p.Y * cos, p.Z);
    }

    private Vector3 bump(Vector3 normal, float height, float strength)
    {
        // Where the normal points almost straight up or down, its cross product with UnitY would
        // shrink toward nothing, so UnitX takes over.
        var across = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var along = Vector3.Cross(normal, across);
        var step = MathF.Max(1.1f / radius, 0.0004f);
        var slope = across * slopeTo(across) + along * slopeTo(along);
        return Vector3.Normalize(normal - slope * (SlopeStrength * strength));

        float slopeTo(Vector3 side) => (ground.height(turned(Vector3.Normalize(normal + side * step))) - height) / step;
    }

    private Vector3 colourOfGround(Vector3 place, float height, float shore)
    {
        var tone = GradientNoise.layered(place * 3.3f + new Vector3(look.Seed), 5) * 0.5f + 0.5f;
        var strata = 0.5f + 0.5f * MathF.Sin(height * 70 + tone * 9);
        var level = ground.LandLevel;
        var land = Vector3.Lerp(low, middle,
            Noise.smooth(level - 0.02f, level + 0.22f, height + 0.18f * (tone - 0.5f)));
        land = Vector3.Lerp(land, high, Noise.smooth(level + 0.24f, level + 0.62f, height + 0.2f * (tone - 0.5f)));
        land *= 0.78f + 0.32f * tone + 0.1f * strata;
        var colour = Vector3.Lerp(sea * (0.75f + 0.6f * tone) + lava * (1.2f * heatAt(place, shore)), land, shore);
        var latitude = MathF.Abs(place.Y) + 0.09f * GradientNoise.layered(place * 5, 5) + 0.05f * height;
        // Last, so that ice covers sea and land alike. An Ice of 20 puts the edge at 0.8; with
        // none it is 2, while place.Y ends at 1.
        return Vector3.Lerp(colour, ice, Noise.smooth(iceEdge - 0.05f, iceEdge + 0.03f, latitude));
    }

    /// <summary>Alien growth glows in the basins, and a few outposts still burn.</summary>
    private Vector3 nightLights(Vector3 place, float night, float cloud)
    {
        if (night <= 0) return default;
        var vein = GradientNoise.layered(place * 6.5f + new Vector3(2, look.Seed, 4), 5);
        // Veins run where the noise crosses zero: 1.35 on the line itself, 0.1 where the noise is
        // 0.1.
        var veins = MathF.Exp(-vein * vein * 1500) + 0.35f * MathF.Exp(-vein * vein * 120);
        var patch = Noise.smooth(0.08f, 0.42f, GradientNoise.layered(place * 2.1f + new Vector3(7, 1, 3), 4) + 0.1f);
        var light = (growth * 0.55f + sporeGlow * (0.13f * Noise.smooth(0.45f, 0.9f, patch))) * (veins * patch * (1 - cloud * 0.7f));

        var cell = place * 46;
        var corner = new Vector3(MathF.Floor(cell.X), MathF.Floor(cell.Y), MathF.Floor(cell.Z));
        if (Noise.random((int)corner.X, (int)corner.Y, (int)corner.Z) > 0.86f)
        {
            var settled = Noise.smooth(0.12f, 0.4f, GradientNoise.layered(place * 3.3f + new Vector3(1, 9, 3), 3));
            // Squared, from the middle of the cell. Half a cell away the lamp is down to 0.0015,
            // so no seam shows where cells meet.
            var distance = (cell - corner - new Vector3(0.5f)).LengthSquared();
            light += lamps * (1.9f * settled * MathF.Exp(-distance * 26) * (1 - cloud * 0.8f));
        }

        return (light + lava * (1.6f * (1 - cloud * 0.8f) * heatAt(place, shoreAt(ground.height(place))))) * night;
    }

    /// <summary>Molten rock shines through the cracks of its crust, and most along the shores.</summary>
    private float heatAt(Vector3 place, float shore)
    {
        if (!look.HasLava || shore >= 1) return 0;
        var crack = GradientNoise.layered(place * 9 + new Vector3(look.Seed, 3, 8), 5);
        // The last term peaks at 0.6 halfway up the shore and is 0 at both ends.
        return (1 - shore) * (MathF.Exp(-crack * crack * 260) + 0.04f) + 2.4f * shore * (1 - shore);
    }

    /// <summary>It thickens towards the limb, and shines only where the sun reaches it.</summary>
    private Vector3 throughAir(Vector3 light, Vector3 normal, float facing)
    {
        // 0 in the middle of the disc and 1 at the limb, where haze rises to 0.9 in full light.
        var edge = 1 - normal.Z;
        var lit = Noise.smooth(-0.28f, 0.55f, facing);
        var sky = Vector3.Lerp(air, dusk, Noise.smooth(0.32f, -0.08f, facing) * 0.75f);
        var haze = (0.05f + 0.85f * MathF.Pow(edge, 3.2f)) * Noise.lerp(0.25f, 1, lit);
        return Vector3.Lerp(light, sky * (1.5f * lit), Noise.saturate(haze)) + air * (0.035f * MathF.Pow(edge, 4));
    }
}
