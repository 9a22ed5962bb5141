/*
 * Builds a window of ground as a grid and answers for any place between its cells. The constructor
 * does all the work in a fixed order: soil row by row, then the big rocks stamped upon it, then
 * the roughening of bare rock, and last the two blurred copies, since each pass reads what the
 * former left in the shared arrays. Rows or bands run in parallel without locks, which holds only
 * while no pass writes a cell outside its own. Cell (i, j) has the index j * width + i and stands
 * for the place (left + i / Fine, near + j / Fine).
 */
using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Grounds;

/// <summary>A window of the ground as a grid of heights, with what each cell is made of.</summary>
public sealed class Relief
{
    private readonly Layout layout;
    private readonly Sinkhole? sinkhole;
    private readonly SaltPans? saltPans;
    private readonly WheelTracks wheelTracks;
    private readonly int width, depth;
    private readonly float left, near, grassFineness;
    private readonly ParallelOptions threads = new() { MaxDegreeOfParallelism = Packing.SetBaker.Threads };

    public Relief(Layout layout, float left, float near, float right, float far, float cellsPerUnit, float grassFineness = 1)
    {
        Fine = cellsPerUnit;
        this.grassFineness = grassFineness;
        this.layout = layout;
        (sinkhole, saltPans, wheelTracks) = (Sinkhole.of(layout.Plan), SaltPans.of(layout.Plan), new(layout.Plan));
        this.left = left;
        this.near = near;
        // Part cells are dropped: 10.3 units at 8 cells a unit give 82 cells, which reach only
        // 10.25 units. That is why covers reckons its far edges from the number of cells.
        width = (int)((right - left) * Fine);
        depth = (int)((far - near) * Fine);
        Heights = new float[width * depth];
        Roads = new float[width * depth];
        Rocks = new float[width * depth];
        Owners = new ushort[width * depth];
        // An empty array is also the sign for later passes that there is no grass, so test its
        // length before indexing it or giving it to at.
        Grass = layout.Plan.Grass > 0 ? new float[width * depth] : [];
        Parallel.For(0, depth, threads, Progress.of("soil", depth, soilRow));
        stampRocks();
        Parallel.For(0, depth, threads, chipRow);
        // Sigma is counted in cells, so multiplying by Fine keeps the blur 0.045 units wide at any
        // resolution. Both blurs must wait until the heights are final.
        Close = softened(Fine * 0.045f);
        Wide = softened(Fine * 0.35f);
    }

    /// <summary>Cells a unit.</summary>
    public float Fine { get; }

    public float[] Heights { get; }

    /// <summary>Distance to the middle of the road, with a ragged edge.</summary>
    public float[] Roads { get; }

    /// <summary>0 soil, 1 rock.</summary>
    public float[] Rocks { get; }

    /// <summary>How thick long grass stands; empty where none grows.</summary>
    public float[] Grass { get; }

    /// <summary>Which big rock a cell belongs to; 0 for none.</summary>
    public ushort[] Owners { get; }

    /// <summary>Heights blurred a little and a lot: comparing with them finds edges and hollows.</summary>
    public float[] Close { get; }

    public float[] Wide { get; }

    /// <summary>
    /// Lookups outside the window don't fail but answer with its border, so whoever must know the
    /// difference asks here first.
    /// </summary>
    public bool covers(float x, float z) => x > left && z > near && x < left + width / Fine && z < near + depth / Fine;

    public float at(float[] grid, float x, float z)
    {
        // Stopping 1.01 short of the end leaves a neighbour to the right and one in the next row:
        // with 100 columns u ends at 98.99, and columns 98 and 99 are mixed. The grid needs at
        // least two cells each way, or the clamp throws.
        float u = Math.Clamp((x - left) * Fine, 0, width - 1.01f), v = Math.Clamp((z - near) * Fine, 0, depth - 1.01f);
        int i = (int)u, j = (int)v, o = j * width + i;
        u -= i;
        v -= j;
        return (grid[o] * (1 - u) + grid[o + 1] * u) * (1 - v) + (grid[o + width] * (1 - u) + grid[o + width + 1] * u) * v;
    }

    /// <summary>
    /// Takes the nearest cell instead of mixing, because a number halfway between rocks 2 and 6
    /// would name rock 4.
    /// </summary>
    public ushort ownerAt(float x, float z) =>
        Owners[Math.Clamp((int)((z - near) * Fine + 0.5f), 0, depth - 1) * width + Math.Clamp((int)((x - left) * Fine + 0.5f), 0, width - 1)];

    private float[] softened(float sigma)
    {
        // A quarter of the resolution is plenty for something blurred, and sixteen times faster.
        const int step = 4;
        // One sample more than the whole steps, so that the last cells too lie between two samples
        // or on one.
        int w = width / step + 1, h = depth / step + 1;
        var small = new float[w * h];
        Parallel.For(0, h, threads, j =>
        {
            for (var i = 0; i < w; i++) small[j * w + i] = Heights[Math.Min(depth - 1, j * step) * width + Math.Min(width - 1, i * step)];
        });
        small = FloatImage.blur(small, w, h, 1, sigma / step);
        var full = new float[Heights.Length];
        Parallel.For(0, depth, threads, j =>
        {
            // Held back by one so that row b + 1 exists. With 101 rows there are 26 samples; row
            // 100 then uses samples 24 and 25 with v = 1, which is sample 25 itself.
            var b = Math.Min(h - 2, j / step);
            var v = j / (float)step - b;
            for (var i = 0; i < width; i++)
            {
                var a = Math.Min(w - 2, i / step);
                var u = i / (float)step - a;
                var o = b * w + a;
                full[j * width + i] = lerp(lerp(small[o], small[o + 1], u), lerp(small[o + w], small[o + w + 1], u), v);
            }
        });
        return full;
    }

    /// <summary>
    /// Fills one row of Roads, Rocks, Heights and Grass. The steps build on each other: cover
    /// before the road, which presses it flat, then water and hollows, then level sites, then
    /// craters, which may therefore cut into a site, and grass on top of everything.
    /// </summary>
    private void soilRow(int j)
    {
        var z = near + j / Fine;
        for (var i = 0; i < width; i++)
        {
            var x = left + i / Fine;
            var o = j * width + i;
            var road = layout.roadDistance(new(x, z)) + (layered(new(x * 2.2f, z * 2.2f, 5), 3) - 0.5f) * 0.30f;
            Roads[o] = road;
            var y = (layered(new(x * 0.55f, z * 0.55f, 1), 4) - 0.5f) * 0.34f + (layered(new(x * 3f, z * 3f, 2), 4) - 0.5f) * 0.075f
                + (layered(new(x * 12f, z * 12f, 4), 3) - 0.5f) * 0.022f + (value(new(x * 34, z * 34, 1)) - 0.5f) * 0.010f;
            y += covered(x, z, road, out var bare);
            Rocks[o] = bare;
            y = trodden(x, z, road, y);
            if (road < 0.55f) y -= 0.022f * layout.wearAt(new(x, z)).Rut;
            if (layout.Plan.HasWalledRoads) y = walled(x, z, y);
            y -= 0.02f * wheelTracks.at(new(x, z));
            var shore = layout.shoreDistance(x, z, out var isWater);
            if (layout.Plan.Basins.Length > 0) y = flooded(x, z, road, y, shore, isWater, ref Rocks[o]);
            // Only one of the two shapes the ground: where there is a sinkhole the salt pans
            // aren't asked, and with neither y stays as it is.
            y = sinkhole?.lower(x, z, y) ?? saltPans?.level(x, z, y) ?? y;
            // Level sites are drawn to this instead of to a plain 0, so they lie about height 0
            // yet keep a fine grain.
            var grit = (layered(new(x * 12f, z * 12f, 4), 3) - 0.5f) * 0.03f + (value(new(x * 34, z * 34, 1)) - 0.5f) * 0.010f;
            foreach (var (place, radius) in layout.Level)
            {
                // A cheap test before the square root. Its margin of 0.4 is wider than the 0.35
                // over which the site fades out, so it cuts nothing off.
                if (MathF.Abs(place.X - x) > radius + 0.4f || MathF.Abs(place.Y - z) > radius + 0.4f) continue;
                var flat = smooth(radius + 0.35f, radius, Vector2.Distance(place, new(x, z)));
                // What stands in water doesn't push the shore away.
                if (isWater) flat *= smooth(0.1f, 0.7f, shore);
                y = lerp(y, grit, flat);
                Rocks[o] *= 1 - flat;
            }
            foreach (var crater in layout.Plan.Craters)
            {
                var e = Vector2.Distance(new(crater.X, crater.Y), new(x, z)) / crater.Radius;
                if (e > 2) continue;
                e *= 0.9f + 0.25f * value(new(x * 4, z * 4, 2));
                // With e = 1 at the rim and 0 in the middle, a crater of radius 0.5 has a rim
                // raised by 0.14 and a floor sunk by 0.16. Near e = 2 both terms are almost
                // nothing, so skipping the cells beyond leaves no step.
                y += crater.Radius * (0.28f * MathF.Exp(-(e - 1) * (e - 1) * 14) - 0.32f * smooth(1, 0, e));
            }
            // The call also sets Grass and lessens Rocks for this cell, so it has to follow the
            // last step that changes Rocks here.
            Heights[o] = Grass.Length > 0 ? y + grown(x, z, road, o) : y;
        }
    }

    /// <summary>Tufts of thin blades in drifts, lower toward roads and buildings.</summary>
    private float grown(float x, float z, float road, int o)
    {
        const float tallest = 0.27f;
        var room = smooth(0.8f, 1.25f, road);
        var ragged = 0.9f * (layered(new(x * 1.9f, z * 1.9f, 25), 3) - 0.5f);
        // Factors multiply, so a single road or building nearby is enough to leave no room. The
        // early returns below keep Grass at the 0 it was created with.
        foreach (var (place, radius) in layout.Level) room *= smooth(radius * 0.8f, radius + 0.45f, Vector2.Distance(place, new(x, z)) + ragged);
        if (room <= 0) return 0;
        // More grass in the plan lowers the threshold on the noise: a value of 1 lets it grow from
        // 0.28 on, 0.5 only from 0.49.
        var edge = 0.70f - 0.42f * layout.Plan.Grass;
        var cover = room * smooth(edge, edge + 0.2f, layered(new(x * 0.45f, z * 0.6f, 21), 4));
        if (cover <= 0) return 0;
        Grass[o] = smooth(0, 0.5f, cover);
        Rocks[o] *= 1 - Grass[o];
        // The wind leans them all the same way.
        var blade = cells(x * 21 * grassFineness, z * 15 * grassFineness, 91);
        // A blade whose remainder is 0 reaches 0.35 of the height, one with 15 about 0.96; laid
        // down by the wind, it loses up to 55 percent.
        return cover * tallest * (1 - 0.55f * windLane(x, z)) * (0.35f + 0.65f * (blade.Id % 16 / 16f)) * smooth(0.62f, 0.05f, blade.First);
    }

    /// <summary>1 in the long lanes where the wind has laid the grass down.</summary>
    public static float windLane(float x, float z)
    {
        // Axes turned by about 15 degrees. The noise below is read some seven times more slowly
        // along than across (0.16 against 1.15), which stretches its patches into lanes.
        float along = x * 0.97f + z * 0.26f, across = z * 0.97f - x * 0.26f;
        across += 0.9f * (layered(new(along * 0.22f, 3, across * 0.1f), 2) - 0.5f);
        return smooth(0.50f, 0.62f, layered(new(along * 0.16f, 26, across * 1.15f), 3));
    }

    /// <summary>What the theme lays over open soil, away from the road.</summary>
    /// <param name="bare">How much of it is rock.</param>
    private float covered(float x, float z, float road, out float bare)
    {
        // Ripples and moss set no rock, so this value stands for them; plates and scree overwrite
        // it.
        bare = 0;
        switch (layout.Plan.Theme.Cover)
        {
            case GroundCover.Plates:
                return slabs(x, z, road, out bare);
            case GroundCover.Ripples:
                return 0.05f * drift(x, z, road) * ripple(x, z);
            case GroundCover.Moss:
                var cushion = cells(x * 2.7f, z * 2.7f, 15);
                return drift(x, z, road) * (0.075f * smooth(0.62f, 0.05f, cushion.First) + 0.018f * smooth(0.5f, 0.1f, cells(x * 17, z * 17, 16).First));
            default:
                return scree(x, z, road, out bare);
        }
    }

    /// <summary>Where sand or moss has gathered.</summary>
    public static float drift(float x, float z, float road) =>
        smooth(0.46f, 0.58f, layered(new(0.43f * x + 0.3f * z, 17, 0.52f * z - 0.25f * x), 4)) * smooth(0.72f, 1.1f, road);

    /// <summary>1 on the crests of what the wind has piled up, 0 between them.</summary>
    public static float ripple(float x, float z)
    {
        // Counts crests: one every 0.3 units across the wind, shifted by noise so that the lines
        // bend.
        var number = (z * 0.94f + x * 0.34f) / 0.3f + 3 * layered(new(x * 0.5f, 18, z * 0.5f), 3);
        // The sum stays between 0 and 1, so the power is defined. It narrows the crests: halfway
        // up, 0.5 becomes about 0.33.
        return MathF.Pow(0.5f + 0.5f * MathF.Sin(MathF.Tau * number), 1.6f);
    }

    /// <summary>Stones of two sizes, thick in the middle of a field and thin at its edge.</summary>
    private static float scree(float x, float z, float road, out float bare)
    {
        var much = smooth(0.45f, 0.66f, layered(new(x * 0.55f, 19, z * 0.7f), 4)) * smooth(0.72f, 1.1f, road);
        bare = 0;
        var raised = 0f;
        if (much <= 0) return 0;
        for (var size = 0; size < 2; size++)
        {
            var fine = size == 0 ? 4.2f : 9.5f;
            var stone = cells(x * fine, z * fine, 19 + size);
            // Decides which cells hold a stone. Where much is 1, remainders 0 to 28 of 64 keep a
            // large stone and 0 to 57 a small one.
            if (stone.Id % 64 / 64f > much * (size == 0 ? 0.45f : 0.9f)) continue;
            var on = smooth(0.46f, 0.28f, stone.First + 0.1f * value(new(x * fine * 3, 2, z * fine * 3)));
            bare = MathF.Max(bare, on);
            // Divided by the fineness, so small stones are low as well as narrow. The maximum
            // keeps a small stone from piling up on a large one.
            raised = MathF.Max(raised, on * (0.16f + 0.2f * (stone.Id % 16 / 16f)) / fine * (1.3f - stone.First));
        }

        return raised;
    }

    /// <summary>Cracked plates of bedrock that show through the soil away from the road.</summary>
    private static float slabs(float x, float z, float road, out float bare)
    {
        bare = 0;
        var away = smooth(0.55f, 1.0f, road);
        if (away <= 0) return 0;
        // Shifts the places before the cells are looked up, so that the cracks don't run straight.
        var warp = new Vector2(layered(new(x * 0.9f, z * 0.9f, 3), 3) - 0.5f, layered(new(x * 0.9f, z * 0.9f, 9), 3) - 0.5f) * 0.45f;
        float large = smooth(0.46f, 0.60f, layered(new(x * 0.6f + 7, z * 0.6f, 8), 3)) * away, raised = 0;
        if (large > 0)
        {
            var cell = cells(x * 1.25f + warp.X, z * 1.25f + warp.Y, 3);
            // The nearest and second nearest points are equally far at the border of two cells, so
            // the difference falls to 0 there and leaves a crack. The second term gives each plate
            // a level of its own.
            raised += large * (0.045f * smooth(0.02f, 0.09f, cell.Second - cell.First) + 0.05f * (cell.Id % 16 / 16f));
        }
        bare = large * 0.6f;
        // Small plates fill only what the large ones leave, and add nothing to bare.
        var small = smooth(0.50f, 0.62f, layered(new(x * 0.8f, z * 0.8f + 5, 18), 3)) * away * (1 - large);
        if (small > 0)
        {
            var cell = cells(x * 3.6f + warp.X * 3, z * 3.6f + warp.Y * 3, 13);
            raised += small * 0.020f * smooth(0.02f, 0.12f, cell.Second - cell.First);
        }
        return raised;
    }

    /// <summary>The road is sunk, has a bank on both sides, and keeps prints of many feet.</summary>
    private static float trodden(float x, float z, float road, float y)
    {
        // Flattens and sinks at once: on the road a bump of 0.2 ends at -0.02.
        y = lerp(y, y * 0.25f - 0.07f, smooth(0.75f, 0.5f, road));
        // The bank is highest 0.68 from the middle. At 1.2 the curve has long died away, so the
        // limit only saves work.
        if (road < 1.2f) y += 0.08f * MathF.Exp(-(road - 0.68f) * (road - 0.68f) / 0.010f) * layered(new(x * 4, z * 4, 6), 2);
        if (road >= 0.55f) return y;
        var print = cells(x * 6.5f, z * 6.5f, 31);
        if (print.Id % 5 == 0) y -= 0.014f * smooth(0.34f, 0.10f, print.First) * smooth(0.55f, 0.4f, road);
        return y + (layered(new(x * 9, z * 9, 7), 3) - 0.5f) * 0.035f;
    }

    /// <summary>Low concrete along both banks, broken here and there.</summary>
    private float walled(float x, float z, float y)
    {
        // Asked anew, because the distance in Roads has a ragged edge that would make the wall
        // wavy.
        var road = layout.roadDistance(new(x, z));
        if (road > 1) return y;
        y -= 0.12f * smooth(0.72f, 0.62f, road);
        var whole = smooth(0.36f, 0.42f, layered(new(x * 0.8f, 4, z * 0.8f), 3));
        var wall = smooth(0.085f, 0.07f, MathF.Abs(road - GroundSurface.CanalWall)) * whole;
        // The top is a fixed height, not an addition to y, so the wall stays level over uneven
        // ground.
        return lerp(y, 0.17f + (value(new(x * 9, 2, z * 9)) - 0.5f) * 0.012f, wall);
    }

    /// <summary>A pan is a level crust of many plates, water a level surface with small waves.</summary>
    private float flooded(float x, float z, float road, float y, float shore, bool isWater, ref float bare)
    {
        // Shore shrinks toward the inside and is negative well within. Beyond 0.7 even water has
        // no share, so nothing breaks at this limit.
        if (shore > 0.7f) return y;
        // The second factor keeps the road dry: nearer than 0.6 to its middle nothing is flooded.
        var inside = smooth(isWater ? 0.7f : 0.3f, -0.05f, shore) * smooth(0.6f, 0.95f, road);
        bare *= 1 - inside;
        // The bed sinks toward -0.3 and the higher of bed and surface wins, so ground above the
        // water stays as shore. Waves die out toward the edge.
        if (isWater)
            return MathF.Max(lerp(y, -0.3f, inside), GroundSurface.WaterLevel + (layered(new(x * 2.2f, 1, z * 4.5f), 3) - 0.5f) * 0.05f * smooth(0.1f, -0.4f, shore));
        if (layout.Plan.Pans == PanKind.Ice)
            return lerp(y, -0.05f + (layered(new(x * 1.4f, 5, z * 1.4f), 3) - 0.5f) * 0.03f, inside);
        if (layout.Plan.Pans == PanKind.Furrows)
            return lerp(y, 0.018f * MathF.Sin(GroundSurface.furrow(x, z) * MathF.Tau) - 0.01f + (layered(new(x * 9, 5, z * 9), 3) - 0.5f) * 0.05f, inside);
        // Here the borders between cells are raised, unlike the cracks in slabs.
        var plate = cells(x * 2.1f, z * 2.1f, 77);
        return lerp(y, -0.03f + 0.028f * smooth(0.12f, 0.02f, plate.Second - plate.First) + (value(new(x * 30, 5, z * 30)) - 0.5f) * 0.006f, inside);
    }

    private void stampRocks()
    {
        // Rows are shared out in bands, so that no two threads write one cell.
        const int bands = 64;
        Parallel.For(0, bands, threads, band =>
        {
            // Neighbouring bands share no row: of 1000 rows the first band gets 0 to 14, the
            // second 15 to 30. With fewer rows than bands some are empty, with last below first.
            int first = band * depth / bands, last = (band + 1) * depth / bands - 1;
            foreach (var rock in layout.Rocks)
            {
                var reach = rock.Radius * 1.3f;
                int j0 = Math.Max(first, (int)((rock.Z - reach - near) * Fine)), j1 = Math.Min(last, (int)((rock.Z + reach - near) * Fine));
                int i0 = Math.Max(0, (int)((rock.X - reach - left) * Fine)), i1 = Math.Min(width - 1, (int)((rock.X + reach - left) * Fine));
                // Also shields the clamp below, which throws when last lies below first.
                if (j0 > j1 || i0 > i1) continue;
                // Held within the band's own rows, because other threads are changing the rest.
                // Earlier rocks already count in this height, so the order of the rocks matters.
                var middle = Math.Clamp((int)((rock.Z - near) * Fine), first, last) * width + Math.Clamp((int)((rock.X - left) * Fine), 0, width - 1);
                var foot = rock.OnGround ? Heights[middle] - 0.01f : 0;
                for (var j = j0; j <= j1; j++)
                    for (var i = i0; i <= i1; i++)
                    {
                        var y = rock.height(left + i / Fine, near + j / Fine) + foot;
                        var o = j * width + i;
                        if (y <= Heights[o]) continue;
                        // Must come before the new height is stored, since it measures the rise. A
                        // rise of 0.03 or more makes the cell all rock, a thinner skin leaves some
                        // soil.
                        Rocks[o] = MathF.Max(Rocks[o], smooth(0, 0.03f, y - Heights[o]));
                        Heights[o] = y;
                        // Owners must fit into 16 bits, and 0 is taken for none.
                        Owners[o] = (ushort)rock.Owner;
                        if (Grass.Length > 0) Grass[o] = 0;
                    }
            }
        });
    }

    /// <summary>
    /// Roughens the heights of bare rock in one row, and leaves Rocks and Owners alone.
    /// </summary>
    private void chipRow(int j)
    {
        for (var o = j * width; o < (j + 1) * width; o++)
        {
            if (Rocks[o] <= 0 || Heights[o] < 0.05f) continue;
            float x = left + (o - j * width) / Fine, z = near + j / Fine;
            // Grows from 0 at the height where the test above lets go, so no edge shows there.
            var much = Rocks[o] * smooth(0.05f, 0.3f, Heights[o]);
            if (much <= 0) continue;
            // Only a little: planes and edges make a rock, not lumps. Here and there a block has slipped.
            var block = cells(x * 1.5f, z * 1.5f, 41);
            // A hewn block moves down by up to 0.045 or up by about 0.04, fading to nothing at its
            // borders so that neighbours still meet.
            var slipped = layout.Plan.Theme.Rocks == RockForm.Hewn ? (block.Id % 16 / 16f - 0.5f) * 0.09f * smooth(0, 0.03f, block.Second - block.First) : 0;
            Heights[o] += much * (slipped + (layered(new(x * 5, z * 5, 3), 4) - 0.5f) * 0.055f);
        }
    }
}
