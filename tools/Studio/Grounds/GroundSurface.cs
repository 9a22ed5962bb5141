/*
 * Works out the colour that a point of the ground shows to the viewer. A call to look takes the
 * slope from the height map, has paint mix the unlit colour, and multiplies that by the light of
 * sun, sky, lamps and glows; shining cracks are added last, so that darkness can't dim them. The
 * mixing goes in layers, each blended over the one before, so the order of the steps decides what
 * covers what. Colours, lamps and glows are read from the plan once, at construction, and shared
 * by the methods. A point has its height in Y, so the Y of a place in the plan is Z here.
 */
using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Grounds;

/// <summary>Colours and lights every place of the ground.</summary>
public sealed class GroundSurface(Layout layout, Relief relief)
{
    /// <summary>How far from the middle of a road the walls of a canal stand.</summary>
    public const float CanalWall = 0.78f;

    /// <summary>
    /// Inside a basin with water, pool paints water up to 0.035 above this height and wet shore
    /// higher up.
    /// </summary>
    public const float WaterLevel = -0.14f;

    private static readonly Vector3 lampLight = Colour.fromHex("#FFB45A");

    private readonly Vector3 soil = Colour.fromHex(layout.Plan.Theme.Soil), dust = Colour.fromHex(layout.Plan.Theme.Dust);
    private readonly Vector3 coldRock = Colour.fromHex(layout.Plan.Theme.ColdRock), warmRock = Colour.fromHex(layout.Plan.Theme.WarmRock);

    /// <summary>
    /// Black if the theme has no drips; paint tests the same length before it uses this.
    /// </summary>
    private readonly Vector3 drips = layout.Plan.Theme.Drips.Length > 0 ? Colour.fromHex(layout.Plan.Theme.Drips) : default;

    /// <summary>
    /// Ice keeps the full hue of the dust, only darker; other ground goes through earthy.
    /// </summary>
    private readonly Vector3 earth = layout.Plan.Pans == PanKind.Ice
        ? Colour.fromHex(layout.Plan.Theme.Dust) * 0.86f : earthy(Colour.fromHex(layout.Plan.Theme.Dust));

    /// <summary>
    /// Empty in full daylight, so that lamplight then has nothing to add up. Each lamp shines from
    /// 0.85 above zero height.
    /// </summary>
    private readonly Vector3[] lamps = layout.Plan.Daylight >= 1 ? []
        : [.. layout.Plan.Props.Where(prop => prop.Kind == PropKind.Lamp).Select(lamp => new Vector3(lamp.X, 0.85f, lamp.Y))];

    /// <summary>
    /// Shared by warmth, veins and dripping, so that light, cracks and drips gather around the same
    /// places.
    /// </summary>
    private readonly (Vector2 Place, float Radius, Vector3 Colour)[] glows =
        [.. layout.Plan.Glows.Select(glow => (new Vector2(glow.X, glow.Y), glow.Radius, Colour.fromHex(glow.Colour)))];

    private readonly Sinkhole? sinkhole = Sinkhole.of(layout.Plan);

    private readonly SaltPans? saltPans = SaltPans.of(layout.Plan);

    private readonly WheelTracks wheelTracks = new(layout.Plan);

    public Dressing Dressing { get; } = new(layout.Plan);

    /// <summary>A road has the hue of its planet, but never so much that it looks painted.</summary>
    private static Vector3 earthy(Vector3 dust)
    {
        // Brightness as the eye weighs it. The tint on the next line has a weighted sum of about
        // 1.01, so the blend takes away hue but hardly changes the brightness.
        var grey = Vector3.Dot(dust, new(0.21f, 0.72f, 0.07f));
        return Vector3.Lerp(dust, grey * new Vector3(1.16f, 0.99f, 0.78f), 0.5f);
    }

    /// <summary>
    /// Walks from the point toward the key light and keeps the narrowest clearance over the ground,
    /// which gives soft edges to the shadows.
    /// </summary>
    private float sunlight(Vector3 p)
    {
        // Starting a little way out keeps t above zero for the division below, and keeps the
        // point's own ground from counting.
        float t = 0.02f, lit = 1;
        for (var i = 0; i < 70; i++)
        {
            var q = p + Scene.Key * t;
            // Ground above this height would cast no shadow from there on.
            if (q.Y > 3.2f) break;
            var above = q.Y - relief.at(relief.Heights, q.X, q.Z);
            // Clearance is judged against the distance walked, so shadows blur with distance. At t
            // = 0.7 a ray that passes 0.1 above the ground keeps full light, one that just touches
            // it keeps half, and one 0.1 below it gets none.
            lit = MathF.Min(lit, 0.5f + above * 3.5f / t);
            if (lit <= 0) return 0;
            // Long steps where the ground is far below, short ones close to it. The least step
            // keeps a grazing ray moving, and 70 steps bound the work.
            t += MathF.Max(0.015f, above * 0.35f);
        }
        return smooth(0, 1, lit);
    }

    /// <summary>The light that a place sends to the viewer.</summary>
    public Vector3 look(Vector3 p)
    {
        // Half the span over which the slope is measured. It shrinks as Fine grows, until 0.0075
        // holds it at a Fine of about 147.
        var e = MathF.Max(0.0075f, 1.1f / relief.Fine);
        var slopeX = relief.at(relief.Heights, p.X + e, p.Z) - relief.at(relief.Heights, p.X - e, p.Z);
        var slopeZ = relief.at(relief.Heights, p.X, p.Z + e) - relief.at(relief.Heights, p.X, p.Z - e);
        // Level ground has no differences and gives straight up; the 2 * e is the width between
        // the two samples.
        var normal = Vector3.Normalize(new(-slopeX, 2 * e, -slopeZ));
        float rock = relief.at(relief.Rocks, p.X, p.Z), fine = layered(p * new Vector3(6, 9, 6), 4);
        var colour = paint(p, normal, rock, fine);
        // The grass map is read only if the plan has grass; zero skips the whole blend below.
        var grass = layout.Plan.Grass > 0 ? relief.at(relief.Grass, p.X, p.Z) : 0;
        if (grass > 0)
        {
            // Tips are pale and roots are dark; blades are too thin to have sides.
            var tip = smooth(-0.03f, 0.09f, p.Y - relief.at(relief.Wide, p.X, p.Z));
            var blades = Vector3.Lerp(soil * 0.52f, Vector3.Lerp(dust, soil, 0.25f + 0.6f * layered(p * 0.9f, 3)) * 0.72f, tip);
            blades *= 0.9f + 0.55f * Relief.windLane(p.X, p.Z);
            colour = Vector3.Lerp(colour, blades * (0.75f + 0.5f * fine), grass);
            normal = Vector3.Normalize(Vector3.Lerp(normal, Vector3.UnitY, 0.75f * grass));
        }

        // Fine roughness for the light alone, since paint has already used the smooth normal. The
        // 0.5 in Y cancels out, so the noise tilts only sideways.
        normal = Vector3.Normalize(normal + (new Vector3(value(p * 26), 0.5f, value(p * 26 + new Vector3(7))) - new Vector3(0.5f)) * 0.28f);

        // Compares the height with the Close map: what stands out is brightened and what lies
        // lower is darkened, with the full effect from 1/14 of a unit. On full rock a ridge
        // doubles its colour, on bare soil it gains a quarter, and a hollow loses 30 percent.
        float close = relief.at(relief.Close, p.X, p.Z), edge = Math.Clamp((p.Y - close) * 14f, -1, 1);
        colour *= 1 + (0.75f * rock + 0.25f) * MathF.Max(0, edge) - 0.30f * MathF.Max(0, -edge);
        // How much of the surroundings reaches the point, from near and wide hollows together. It
        // never falls below 0.4 * 0.28, about 0.11. The key light is left out of it, because
        // sunlight finds its shadows.
        var open = (1 - 0.60f * saturate((close - p.Y) * 5f)) * (1 - 0.72f * saturate((relief.at(relief.Wide, p.X, p.Z) - p.Y) * 1.5f));
        // Slopes turned away from the sun skip the costly walk. The start is lifted along the
        // normal so that the ground doesn't shade itself.
        float toKey = saturate(Vector3.Dot(normal, Scene.Key)), sun = toKey > 0 ? sunlight(p + normal * 0.012f) : 0;
        var light = Scene.KeyLight * toKey * sun + Scene.FillLight * saturate(Vector3.Dot(normal, Scene.Fill) * 0.8f + 0.2f) * open
            + Scene.SkyLight * (0.55f + 0.45f * normal.Y) * open;
        // Daylight dims only sun, fill and sky. Lamps and glows are added afterwards and keep
        // their strength at night.
        light = light * layout.Plan.Daylight + (lamplight(p, normal) + warmth(p)) * open;
        // Zero where the ground faces the viewer and near one where it is seen edge-on, so the rim
        // light stays on outlines.
        var grazing = 1 - saturate(-Vector3.Dot(normal, Scene.View));
        light += Scene.RimLight * MathF.Pow(grazing, 2.5f) * saturate(Vector3.Dot(normal, Scene.Rim)) * 0.5f * open;
        // The massif at the border falls back into cool shade, so that the eye stays on the roads.
        var inside = layout.HalfSize - new Vector2(MathF.Abs(p.X), MathF.Abs(p.Z));
        // The 1.5 makes the shade reach 4 units in from the left and right borders, but 5.5 from
        // the other two. Within 0.7 of a road there is none, and it is full from 2 units on.
        var shade = 0.45f * smooth(5.5f, 0, MathF.Min(inside.X + 1.5f, inside.Y)) * smooth(0.7f, 2f, layout.roadDistance(new(p.X, p.Z)));
        return colour * light * 0.76f * (Vector3.One - new Vector3(1.1f, 1, 0.8f) * shade) + veins(p, rock);
    }

    /// <summary>Warm pools below the lamps.</summary>
    private Vector3 lamplight(Vector3 p, Vector3 normal)
    {
        const float reach = 3.6f;
        var sum = 0f;
        foreach (var lamp in lamps)
        {
            var way = lamp - p;
            var squared = way.LengthSquared();
            // Compared as squares, so that lamps out of reach cost no root.
            if (squared > reach * reach) continue;
            var distance = MathF.Sqrt(squared);
            // Even ground turned away from a lamp gets 0.35 of its light, as if scattered back.
            var facing = 0.35f + 0.65f * saturate(Vector3.Dot(normal, way) / distance);
            sum += facing * smooth(reach, 0, distance) / (0.35f + 0.3f * squared);
        }

        // The sum is compressed so that lamps close together don't burn out: a sum of 1 gives 3.2,
        // a sum of 2 only 4.8, and no sum passes about 10.2.
        return lampLight * (4.6f * sum / (1 + 0.45f * sum));
    }

    /// <summary>
    /// Light of the glows on the ground around them. It takes no account of the slope and ends at
    /// 1.3 times the radius.
    /// </summary>
    private Vector3 warmth(Vector3 p)
    {
        var light = Vector3.Zero;
        foreach (var (place, radius, colour) in glows)
            light += colour * (1.5f * MathF.Pow(smooth(radius * 1.3f, 0, Vector2.Distance(place, new(p.X, p.Z))), 1.6f));
        return light;
    }

    /// <summary>Cracks that shine from below. Roads stay free of them, so that nothing there is overlooked.</summary>
    private Vector3 veins(Vector3 p, float rock)
    {
        var light = Vector3.Zero;
        foreach (var (place, radius, colour) in glows)
        {
            // Full within a quarter of the radius and gone at its rim. The second factor fades the
            // cracks out toward roads.
            var near = smooth(radius, radius * 0.25f, Vector2.Distance(place, new(p.X, p.Z))) * smooth(0.75f, 1.1f, relief.at(relief.Roads, p.X, p.Z));
            if (near <= 0) continue;
            // Bending the place before the cells are looked up turns their straight borders into
            // crooked cracks.
            var warped = new Vector2(p.X, p.Z) + new Vector2(layered(p * 1.3f, 3), layered(p * 1.3f + new Vector3(5), 3)) * 0.7f;
            var crack = cells(warped.X * 0.95f, warped.Y * 0.95f, 57);
            // The two nearest cell centres are equally far on a border, so the difference is zero
            // there and grows away from it. Cracks widen toward the middle of the glow. Of the two
            // exponentials below, the first draws the bright core and the second a faint halo.
            var thin = (crack.Second - crack.First) / (0.035f + 0.05f * near);
            light += colour * near * (1.35f * MathF.Exp(-thin * thin) + 0.14f * MathF.Exp(-thin * 0.5f)) * (0.35f + 0.9f * value(p * 2.1f)) * (1 - 0.5f * rock);
        }

        return light;
    }

    /// <summary>
    /// Builds the unlit colour from the bottom up: soil, cover, rock, drips, road, bank, stains,
    /// canal, basins, wheel tracks, then sinkhole or salt pans. A step moved earlier is covered by
    /// those that then follow it.
    /// </summary>
    private Vector3 paint(Vector3 p, Vector3 normal, float rock, float fine)
    {
        float broad = layered(p * 1.1f, 4), road = relief.at(relief.Roads, p.X, p.Z);
        // Soil with drifts of dust.
        var colour = Vector3.Lerp(soil * 0.58f, soil * 0.84f, smooth(0.3f, 0.7f, broad));
        colour = Vector3.Lerp(colour, dust * 0.5f, smooth(0.50f, 0.74f, layered(p * 0.8f + new Vector3(4), 3) + 0.22f * (fine - 0.5f)) * 0.22f) * (0.80f + 0.4f * fine);

        if (layout.Plan.Theme.Cover == GroundCover.Moss)
            colour = Vector3.Lerp(colour, Vector3.Lerp(soil, dust, 0.3f) * new Vector3(0.66f, 0.72f, 0.46f) * (0.4f + 0.8f * fine), 0.75f * Relief.drift(p.X, p.Z, road));
        else if (layout.Plan.Theme.Cover == GroundCover.Ripples)
            colour = Vector3.Lerp(colour, Vector3.Lerp(soil * 0.5f, dust * 0.62f, Relief.ripple(p.X, p.Z)) * (0.75f + 0.5f * fine), 0.4f * Relief.drift(p.X, p.Z, road));

        // Stone shows where the rock map says so, and also on steep ground without rocks: fully
        // from a slope of 60 degrees, not at all below about 32.
        var hard = MathF.Max(smooth(0.1f, 0.8f, rock), smooth(0.85f, 0.5f, normal.Y));
        if (hard > 0) colour = Vector3.Lerp(colour, stone(p, normal, broad, fine), hard);
        if (layout.Plan.Theme.Drips.Length > 0 && p.Y > 0.12f) colour = Vector3.Lerp(colour, drips * (0.45f + 0.5f * fine), dripping(p));

        // low is one up to a height of 0.12 and zero from 0.3, which keeps road, bank and wheel
        // tracks off rocks that stand above them. The fine noise frays the edge of the road.
        float low = 1 - smooth(0.12f, 0.3f, p.Y), on = smooth(0.66f, 0.44f, road + 0.16f * (fine - 0.5f)) * low;
        if (on > 0)
        {
            colour = Vector3.Lerp(colour, roadway(p, road, fine), on * 0.92f);
        }
        // The bank is steep in places and trodden flat in others.
        var bank = (road - 0.66f) / 0.075f;
        // A dark band, strongest where the road value is 0.66, just where the road's own colour
        // runs out. Broad noise varies it between 18 and 68 percent.
        colour *= 1 - (0.18f + 0.5f * smooth(0.4f, 0.62f, layered(p * 0.9f + new Vector3(2, 0, 6), 2))) * MathF.Exp(-bank * bank) * low;
        colour = stained(p, colour, fine);
        if (layout.Plan.HasWalledRoads) colour = canal(p, colour, broad, fine);
        if (layout.Plan.Basins.Length > 0) colour = pool(p, road, colour, broad, fine);
        colour *= 1 - 0.62f * wheelTracks.at(new(p.X, p.Z)) * low;
        // The first to give a colour wins: the salt pans are asked only if the sinkhole gives
        // none, and without either the colour stays.
        colour = sinkhole?.paint(p, colour, fine) ?? saltPans?.paint(p, colour, fine) ?? colour;
        return colour * (0.92f + 0.16f * value(p * 45));
    }

    /// <summary>Concrete banks. Silt has settled at their feet, with a pale line for each level at which the water once stood.</summary>
    private Vector3 canal(Vector3 p, Vector3 colour, float broad, float fine)
    {
        var away = layout.roadDistance(new(p.X, p.Z));
        // The top of the wall: a band 0.11 to both sides of CanalWall, and only at its height, so
        // that the bed beside it doesn't turn to concrete.
        if (MathF.Abs(away - CanalWall) < 0.11f && p.Y is > 0.06f and < 0.2f)
            return Vector3.Lerp(coldRock, warmRock, 0.4f + 0.3f * broad) * (0.75f + 0.6f * fine);
        // Silt and water lines belong between the walls; ground beyond them keeps its colour.
        if (away > CanalWall) return colour;
        var reach = away + 0.14f * (layered(p * 0.9f, 3) - 0.5f);
        var silt = smooth(0.38f, 0.58f, reach) * smooth(0.36f, 0.52f, layered(p * 0.55f + new Vector3(3, 0, 8), 2));
        colour = Vector3.Lerp(colour, warmRock * (0.38f + 0.45f * fine), 0.75f * silt);
        // Zero on a line and 0.5 halfway between two, which puts one line every 1/14 of a unit
        // from the middle of the road. The noise in reach makes them waver.
        var line = MathF.Abs(reach * 14 - MathF.Round(reach * 14));
        return Vector3.Lerp(colour, dust * 0.8f, 0.4f * silt * smooth(0.2f, 0.08f, line));
    }

    /// <summary>Thick on top, and in tongues of many lengths down the sides.</summary>
    private float dripping(Vector3 p)
    {
        var near = 0f;
        // The strongest glow counts, not their sum, so overlapping glows don't thicken the drips.
        // Without glows nothing drips.
        foreach (var (place, radius, _) in glows) near = MathF.Max(near, smooth(radius * 1.5f, radius * 0.4f, Vector2.Distance(place, new(p.X, p.Z))));
        if (near <= 0) return 0;
        // The noise changes ten times slower with height than sideways, which draws it out into
        // hanging tongues.
        float tongue = layered(new(p.X * 7, p.Y * 0.7f, p.Z * 7), 3), above = Math.Clamp(p.Y - relief.at(relief.Wide, p.X, p.Z), -0.4f, 0.4f);
        // Beside a glow the noise must pass 0.48 at the height of the Wide map, but only 0.28
        // where the place stands 0.4 higher. That makes the cover thick on top and thin below.
        return 0.8f * smooth(0, 0.16f, tongue - 0.74f + 0.26f * near + 0.5f * above);
    }

    /// <summary>
    /// Earth of the place, not paint: half of the dust's hue at most, paler where most walk, dark and stony toward the edges.
    /// </summary>
    private Vector3 roadway(Vector3 p, float road, float fine)
    {
        var wear = layout.wearAt(new(p.X, p.Z));
        // The place is turned by about 30 degrees and halved in scale, so that damp patches don't
        // line up with the axes.
        float damp = smooth(0.42f, 0.66f, layered(new(0.43f * p.X + 0.25f * p.Z, 2, 0.43f * p.Z - 0.25f * p.X), 3)), streak = wear.Streak;
        var colour = Vector3.Lerp(earth, soil * 1.05f, 0.06f + 0.58f * damp);
        colour *= (0.70f + 0.62f * fine) * (0.74f + 0.40f * wear.Trodden) * (0.66f + 0.68f * streak);
        colour *= 1 - 0.42f * wear.Rut;
        // Gravel gathers where nobody walks.
        var gravel = smooth(0.26f, 0.48f, road + 0.22f * (streak - 0.5f)) * smooth(0.30f, 0.5f, layered(p * 1.7f + new Vector3(3, 8, 1), 2));
        // Most of a trodden road ends here, before the cells are looked up.
        if (gravel <= 0) return colour;
        var stone = cells(p.X * 15, p.Z * 15, 23);
        // Grey, brightness and size all come from the cell's number, so a stone looks the same at
        // each of its points.
        var grey = Vector3.Lerp(coldRock, warmRock, stone.Id % 8 / 8f) * (0.6f + 0.9f * (stone.Id % 32 / 32f));
        // Each lies alone in the dust, with a little shade around it.
        float size = 0.20f + 0.26f * (stone.Id % 64 / 64f), on = smooth(size, size - 0.1f, stone.First);
        // The shade goes on first and reaches 0.16 beyond the stone; the stone then covers its
        // inner part.
        colour *= 1 - 0.35f * gravel * smooth(size + 0.16f, size, stone.First);
        return Vector3.Lerp(colour, grey * (1.15f - 0.9f * stone.First) * (0.7f + 0.5f * fine), gravel * on);
    }

    private Vector3 stained(Vector3 p, Vector3 colour, float fine)
    {
        foreach (var (place, radius, strength) in Dressing.Stains)
        {
            // Measured in radii, so that the same limits serve stains of all sizes.
            var away = Vector2.Distance(place, new(p.X, p.Z)) / radius;
            if (away > 1.3f) continue;
            var dark = strength * smooth(1.1f, 0.35f, away + 0.9f * (layered(p * 2.6f, 3) - 0.5f));
            colour = Vector3.Lerp(colour, new Vector3(0.022f, 0.017f, 0.015f) * (0.6f + 0.8f * fine), dark);
        }

        return colour;
    }

    /// <summary>Counts the furrows of a field, which follow the land.</summary>
    public static float furrow(float x, float z) => z / 0.27f + 1.5f * layered(new(x * 0.35f, 7, z * 0.35f), 2);

    /// <summary>Turned earth, wet in the furrows, with fallen leaves and weeds along the rims.</summary>
    private Vector3 field(Vector3 p, float broad, float fine)
    {
        // One step of furrow is one full wave, so ridges lie about 0.27 apart where the land
        // doesn't bend them.
        var ridge = 0.5f + 0.5f * MathF.Sin(furrow(p.X, p.Z) * MathF.Tau);
        var colour = Vector3.Lerp(soil * 0.24f, Vector3.Lerp(soil, warmRock, 0.5f) * 0.62f, ridge * (0.55f + 0.6f * broad)) * (0.6f + 0.8f * fine);
        var leaf = cells(p.X * 11, p.Z * 11, 61);
        // Only cells whose number divides by 11 hold a leaf; another remainder of the same number
        // sets its brightness.
        if (leaf.Id % 11 == 0) colour = Vector3.Lerp(colour, new Vector3(0.10f, 0.05f, 0.04f) * (0.5f + leaf.Id % 16 / 16f), smooth(0.36f, 0.24f, leaf.First) * 0.8f);
        return colour;
    }

    /// <summary>Clear and dark where it is deep, with white cracks that cross each other, bubbles, and snow that the wind has laid in tongues.</summary>
    private Vector3 ice(Vector3 p, float shore, float fine)
    {
        var cloudy = layered(new Vector3(p.X, 2, p.Z) * 0.9f, 4);
        var colour = Vector3.Lerp(new(0.24f, 0.40f, 0.47f), new(0.035f, 0.105f, 0.155f), smooth(0.1f, -1.1f, shore + 0.9f * (cloudy - 0.5f)));
        colour *= 0.75f + 0.5f * cloudy;
        // One bend serves all three nets of cracks below, so they are warped alike.
        var bent = new Vector2(p.X, p.Z) + new Vector2(layered(p * 0.9f, 3), layered(p * 0.9f + new Vector3(5), 3)) * 0.9f;
        float white = 0;
        for (var i = 0; i < 3; i++)
        {
            // The nets have 0.42, 0.88 and 1.85 cells to a unit, from wide to narrow.
            var size = 0.42f * MathF.Pow(2.1f, i);
            var crack = cells(bent.X * size, bent.Y * size, 81 + i);
            // Dividing by size undoes the scale of the cells, so a crack keeps its width on the
            // ground in each net. The widest net has the broadest cracks and runs everywhere; the
            // other two show in patches.
            var thin = (crack.Second - crack.First) / (size * (i == 0 ? 0.022f : 0.012f));
            // A crack is a wall in the ice: sharp on one side, and it fades into the depth on the other.
            white += (0.75f * MathF.Exp(-thin * thin) + 0.16f * MathF.Exp(-thin * 0.32f)) * (i == 0 ? 1 : 0.6f * smooth(0.4f, 0.65f, value(p * 0.8f + new Vector3(i * 7))));
        }
        var bubble = cells(p.X * 9, p.Z * 9, 91);
        if (bubble.Id % 9 == 0) white += 0.35f * smooth(0.22f, 0.08f, bubble.First);
        // The cap lets some of the dark ice show through where cracks and bubbles meet.
        colour = Vector3.Lerp(colour, new(0.58f, 0.70f, 0.76f), MathF.Min(0.85f, white));
        // The wind keeps the ice clear above what lies in it.
        var cleared = 0f;
        foreach (var mark in layout.Plan.Landmarks)
            cleared = MathF.Max(cleared, smooth(2.9f, 1.4f, Vector2.Distance(new(mark.X, mark.Y), new(p.X, p.Z))));
        // Noise stretched along one slanting direction gives the tongues. Landmarks lower it, and
        // the next line raises it toward the shore, where more snow lies.
        var drift = -0.2f * cleared + layered(new(p.X * 0.5f + p.Z * 0.22f, 6, p.Z * 1.5f - p.X * 0.5f), 4) + 0.10f * (fine - 0.5f);
        return Vector3.Lerp(colour, new Vector3(0.36f, 0.43f, 0.49f) * (0.7f + 0.5f * fine), smooth(0.56f, 0.70f, drift + 0.14f * smooth(-0.6f, 0.1f, shore)) * 0.85f);
    }

    /// <summary>White crust with stained joints, or water that darkens with its depth.</summary>
    private Vector3 pool(Vector3 p, float road, Vector3 ground, float broad, float fine)
    {
        // Negative inside the basin; isWater tells which basin rules here and so picks the branch
        // below.
        var shore = layout.shoreDistance(p.X, p.Z, out var isWater);
        // What stands higher than the pan or water, such as a rock in it, keeps the colour it has.
        if (shore > (isWater ? 1.2f : 0.6f) || p.Y > (isWater ? 0.3f : 0.1f)) return ground;
        if (!isWater)
        {
            // Only ice has a shore: fields and salt thin out.
            var (inner, ragged) = layout.Plan.Pans switch { PanKind.Ice => (-0.15f, 0.5f), PanKind.Furrows => (-0.8f, 1.1f), _ => (-1.1f, 2.4f) };
            // The pan fills in between 0.25 outside the shore and inner, frayed by the fine noise
            // times ragged. Salt needs 1.1 units and has the widest fringe. The road factor keeps
            // pans from covering a road.
            var inside = smooth(0.25f, inner, shore + ragged * (fine - 0.5f)) * smooth(0.6f, 0.9f, road);
            if (layout.Plan.Pans == PanKind.Ice) return Vector3.Lerp(ground, ice(p, shore, fine), inside);
            if (layout.Plan.Pans == PanKind.Furrows) return Vector3.Lerp(ground, field(p, broad, fine), inside);
            var plate = cells(p.X * 2.1f, p.Z * 2.1f, 77);
            var crust = Vector3.Lerp(dust, new(0.72f, 0.70f, 0.66f), 0.55f) * (0.40f + 0.26f * fine) * (0.9f + 0.12f * (plate.Id % 16 / 16f));
            crust = Vector3.Lerp(crust, soil, 0.45f * smooth(0.45f, 0.7f, broad));
            return Vector3.Lerp(ground, crust, inside);
        }
        // Must come before the water below: this ground lies in or near the basin but above its
        // surface.
        if (p.Y > WaterLevel + 0.035f)
        {
            // Wet as far as the last waves came, with what they have left lying there.
            var reach = shore + 0.5f * (layered(p * 1.3f, 3) - 0.5f);
            var tide = smooth(0.07f, 0.02f, MathF.Abs(reach - 0.72f)) * smooth(0.45f, 0.6f, layered(p * 5, 2));
            // Dark and wet up to a reach of 0.62, dry from 0.85; the tide line at 0.72 falls
            // between the two.
            return ground * lerp(0.42f, 1, smooth(0.62f, 0.85f, reach)) * (1 - 0.5f * tide);
        }

        if (layout.Plan.HasFerns) return swamp(p, shore, fine);
        // Depth is taken from the distance to the shore, not from the height of the bed: deepest
        // from 1.6 units inside.
        var depth = smooth(0.35f, -1.6f, shore);
        var water = Vector3.Lerp(Vector3.Lerp(soil, new(0.05f, 0.13f, 0.14f), 0.6f), new(0.012f, 0.035f, 0.05f), depth);
        // Foam lies where this is near zero, along a line just outside the shore that the noise
        // bends.
        var surf = MathF.Abs(shore - 0.12f + 0.35f * (layered(p * 1.6f, 3) - 0.5f));
        return water + new Vector3(0.30f, 0.33f, 0.33f) * smooth(0.10f, 0.02f, surf) * smooth(0.35f, 0.6f, fine);
    }

    /// <summary>Brown and still, with a green skin that drifts together along the shores.</summary>
    private static Vector3 swamp(Vector3 p, float shore, float fine)
    {
        var water = Vector3.Lerp(new(0.055f, 0.062f, 0.032f), new(0.012f, 0.022f, 0.018f), smooth(0.3f, -1.1f, shore)) * (0.8f + 0.4f * fine);
        water += new Vector3(0.035f, 0.05f, 0.045f) * smooth(0.55f, 0.7f, layered(new(p.X * 0.5f, 3, p.Z * 1.6f), 3));
        var skin = smooth(0.54f, 0.66f, layered(new(p.X * 0.9f, 8, p.Z * 1.2f), 4) + 0.15f * smooth(-0.8f, 0.2f, shore));
        var leaf = cells(p.X * 17, p.Z * 17, 35);
        // The skin is broken into small leaves: where it is thick they cover the water, and
        // between them the water shows.
        return Vector3.Lerp(water, new Vector3(0.060f, 0.080f, 0.028f) * (0.55f + leaf.Id % 16 / 16f), skin * smooth(0.5f, 0.38f, leaf.First));
    }

    /// <summary>Cold grey with warm layers, cracks, and dust on level tops.</summary>
    private Vector3 stone(Vector3 p, Vector3 normal, float broad, float fine)
    {
        // Height counts ten times as much as the place, which gives nearly level layers; broad
        // bends them a little.
        var layer = layered(new(p.X * 0.7f, p.Y * 7f + broad * 2, p.Z * 0.7f), 3);
        var colour = Vector3.Lerp(coldRock, warmRock, smooth(0.35f, 0.75f, layer) * 0.75f) * (0.46f + 0.5f * fine);
        // The noise crosses 0.5 along thin winding lines, and those are the cracks. The next line
        // keeps them to some patches.
        var crack = MathF.Abs(layered(p * 3.1f + new Vector3(9, 2, 4), 4) - 0.5f);
        colour *= 1 - 0.40f * smooth(0.030f, 0.0f, crack) * smooth(0.50f, 0.62f, value(p * 2.3f));
        colour *= 0.82f + 0.36f * value(p * 17f);
        return Vector3.Lerp(colour, soil * 0.9f, smooth(0.75f, 0.97f, normal.Y) * 0.4f * smooth(0.35f, 0.6f, broad + 0.1f));
    }
}
