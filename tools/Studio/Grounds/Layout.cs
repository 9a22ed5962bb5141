/*
 * Lays out the ground from a plan: it indexes the roads, notes the places that must stay clear,
 * and scatters rocks around them. The constructor does this in a fixed order, because placing a
 * rock asks for roads, clear places and lines of sight, which must all be known by then. Random
 * numbers come from the plan's seed and are drawn in sequence, so one draw more or less changes
 * the rocks that follow. Afterwards roadDistance, wearAt and shoreDistance answer questions about
 * single places, and the lists hold the rocks.
 */
using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Grounds;

/// <summary>Distances to everything planned, and the rocks scattered around it.</summary>
public sealed class Layout
{
    /// <summary>
    /// Side of the squares by which road pieces are looked up.
    /// </summary>
    private const float Bucket = 2;

    /// <summary>
    /// Pieces of road by square. Start is the length of the path up to the piece, and Path its
    /// number in the plan's order.
    /// </summary>
    private readonly Dictionary<(int, int), List<(Vector2 From, Vector2 To, float Start, int Path)>> road = [];
    /// <summary>
    /// Circles that scattered rocks must keep off. Rocks themselves aren't entered, so they may
    /// overlap one another.
    /// </summary>
    private readonly List<(Vector2 Place, float Radius)> level = [];

    /// <summary>From platforms to the road in reach of their guns.</summary>
    private readonly List<(Vector2 From, Vector2 To)> sights = [];

    public Layout(GroundPlan plan)
    {
        Plan = plan;
        // The picture shows depth shortened by Scene.Depth; dividing by it gives the true depth of
        // the ground.
        HalfSize = new Vector2(plan.PictureSize.X, plan.PictureSize.Y / Scene.Depth) / 2;
        var number = 0;
        foreach (var path in plan.TroddenPaths)
        {
            var curve = SmoothPath.through(path);
            var length = 0f;
            for (var i = 0; i < curve.Length - 1; i++)
            {
                // The length so far goes along, so that wear runs on from piece to piece without a
                // jump.
                addRoad(curve[i], curve[i + 1], length, number);
                length += Vector2.Distance(curve[i], curve[i + 1]);
            }
            number++;
        }
        foreach (var site in plan.TowerSites) level.Add((site, 0.72f));
        // A wall is covered by five small circles in a row, 0.4 apart, so the clear strip reaches
        // 1.15 from its middle both ways.
        foreach (var (place, angle) in plan.WallSites)
        {
            var radians = angle * MathF.PI / 180;
            var along = new Vector2(MathF.Cos(radians), -MathF.Sin(radians));
            for (var i = -2; i <= 2; i++) level.Add((place + along * i * 0.4f, 0.35f));
        }
        for (var i = -1; i <= 1; i++) level.Add((plan.CommandCentre + new Vector2(i * 0.8f, 0), 1.3f));
        // Before scatter, since highest reads the sights to limit the rocks. Without scenery the
        // list stays empty.
        if (plan.Scenery is not null) findSights();
        foreach (var prop in plan.Props) level.Add((new(prop.X, prop.Y), prop.Radius));
        foreach (var point in plan.Rails.SelectMany(corners => SmoothPath.through(corners, 2))) level.Add((point, 0.35f));
        scatter(new Random(plan.Seed));
        // Last and with chance of their own, so that what blocks shots stays where it is.
        lineRoads(new Random(plan.Seed + 2));
        // Needs the finished rocks. It takes from Rocks only, because Owners is looked up by
        // number and must keep its order.
        clear();
    }

    public GroundPlan Plan { get; }

    /// <summary>Half the width and depth of the ground.</summary>
    public Vector2 HalfSize { get; }

    public IReadOnlyList<(Vector2 Place, float Radius)> Level => level;

    /// <summary>
    /// Big rocks, the blocks and chips that belong to them, and loose stones, whose owner number is
    /// 0.
    /// </summary>
    public List<Rock> Rocks { get; } = [];

    /// <summary>The big rocks, by their owner number less one.</summary>
    public List<Rock> Owners { get; } = [];

    /// <summary>Exact up to about two units, a large number beyond.</summary>
    public float roadDistance(Vector2 p)
    {
        // No road is near this square. The 16 below is the square of the same 4, so both ways out
        // agree on the largest answer.
        if (!road.TryGetValue(bucket(p), out var near)) return 4;
        float least = 16;
        foreach (var (from, to, _, _) in near)
        {
            Vector2 along = to - from, q = p - from;
            // Holds the nearest point between the ends of the piece; the least divisor keeps a
            // piece without length from dividing by zero.
            var t = Noise.saturate(Vector2.Dot(q, along) / MathF.Max(1e-6f, along.LengthSquared()));
            least = MathF.Min(least, (q - along * t).LengthSquared());
        }
        return MathF.Sqrt(least);
    }

    /// <summary>How the nearest road is worn beside a place. Where two meet, the older one's tracks go on and the other's fade.</summary>
    public RoadWear wearAt(Vector2 p)
    {
        if (!road.TryGetValue(bucket(p), out var near)) return new(0, 4, 0);
        float least = 9, other = 9;
        var nearest = -1;
        var wear = new RoadWear(0, 4, 0);
        foreach (var (from, to, start, path) in near)
        {
            Vector2 along = to - from, q = p - from;
            var length = MathF.Max(1e-3f, along.Length());
            var t = Noise.saturate(Vector2.Dot(q, along) / (length * length));
            // Each later path is treated as 0.3 farther away than the one before. At 0.2 from path
            // 1 and 0.4 from path 0, path 0 wins with 0.4 against 0.5.
            var away = (q - along * t).Length() + 0.3f * path;
            // Keeps the distance to the best road other than the nearest. If this piece turns out
            // nearer and belongs to another path, the old nearest takes that role two lines below.
            if (path != nearest) other = MathF.Min(other, MathF.Max(least, away));
            if (away >= least) continue;
            if (path != nearest) other = least;
            (least, nearest) = (away, path);
            // Length along the path, then the distance across it, whose sign tells the side of the
            // road.
            wear = new(start + t * length, (q.X * along.Y - q.Y * along.X) / length, 1);
        }
        // Zero where two roads are equally near and full from a lead of 0.3, so tracks fade at a
        // junction instead of breaking off.
        return wear with { Clear = Noise.smooth(0, 0.3f, other - least) };
    }

    /// <summary>Distance to the shore of the nearest pan or water, negative inside; a large number where there is none.</summary>
    public float shoreDistance(float x, float z, out bool isWater)
    {
        // Also the answer for a plan without basins.
        var least = 9f;
        isWater = false;
        foreach (var basin in Plan.Basins)
        {
            var away = Vector2.Distance(new(basin.X, basin.Y), new(x, z)) - basin.Radius;
            // Must be decided before least changes: the basin that is nearer than all before it
            // says whether this is water.
            if (away < least) isWater = basin.HasWater;
            // Those that touch run into each other without a corner.
            var near = MathF.Max(0.8f - MathF.Abs(away - least), 0) / 0.8f;
            // Basins at almost the same distance pull the shore outward by up to 0.2: with both at
            // 0.5 the result is 0.3. From a difference of 0.8 there is no pull.
            least = MathF.Min(least, away) - near * near * 0.2f;
        }
        // The noise roughens the shore; farther than 2 units out it isn't worth its cost.
        return least > 2 ? least : least + (Noise.layered(new(x * 1.1f, 3, z * 1.1f), 4) - 0.5f) * 1.5f;
    }

    /// <summary>Those that shots can't pass over, where there may be any.</summary>
    public IEnumerable<Rock> tallRocks() => Owners.Where(rock => rock.Height > 0.6f && roadDistance(new(rock.X, rock.Z)) < 4
        && (sights.Count == 0 || sights.Exists(sight => distance(new(rock.X, rock.Z), sight.From, sight.To) < rock.Radius * 1.1f)));

    private Rock makeRock(Random random, float x, float z, float radius, float height, int owner) =>
        new(random, x, z, radius, height, owner, Plan.Theme.Rocks);

    /// <summary>Landmarks and open water take the place of rocks, but never of those that block shots.</summary>
    private void clear()
    {
        // Noted before anything is removed. A number stands for the whole rock, so its leaning
        // blocks stay with it.
        var kept = tallRocks().Select(rock => rock.Owner).ToHashSet();
        // A few stacks are left standing in the sea.
        Rocks.RemoveAll(rock => !rock.OnGround && !kept.Contains(rock.Owner) && rock.Owner % 7 != 0
            && shoreDistance(Owners[rock.Owner - 1].X, Owners[rock.Owner - 1].Z, out var isWater) < 0.2f && isWater);
        foreach (var mark in Plan.Landmarks)
        {
            // Half the width and depth of an ellipse. Zero means that the landmark needs no room,
            // and skipping it avoids a division by zero.
            var room = Dressing.roomOf(mark.Kind) * mark.Scale;
            if (room == default) continue;
            Rocks.RemoveAll(rock =>
            {
                // A block that isn't on the ground is judged by the place of its big rock, so that
                // a broken rock goes or stays as one. Loose stones have owner 0 and no entry in
                // Owners, so OnGround must be asked first.
                var foot = rock.OnGround ? rock : Owners[rock.Owner - 1];
                return !kept.Contains(rock.Owner) && ((new Vector2(foot.X, foot.Z) - new Vector2(mark.X, mark.Y)) / room).LengthSquared() < 1;
            });
        }
    }

    /// <summary>
    /// Rounds down, not toward zero; otherwise the squares on both sides of an axis would fall
    /// together.
    /// </summary>
    private static (int, int) bucket(Vector2 p) => ((int)MathF.Floor(p.X / Bucket), (int)MathF.Floor(p.Y / Bucket));

    private void addRoad(Vector2 from, Vector2 to, float start, int path)
    {
        // The piece is entered in each square within 2.2 of its bounds, so a lookup in one square
        // finds all roads up to that distance.
        var (x0, y0) = bucket(Vector2.Min(from, to) - new Vector2(2.2f));
        var (x1, y1) = bucket(Vector2.Max(from, to) + new Vector2(2.2f));
        for (var y = y0; y <= y1; y++)
            for (var x = x0; x <= x1; x++)
            {
                if (!road.TryGetValue((x, y), out var near)) road.Add((x, y), near = []);
                near.Add((from, to, start, path));
            }
    }

    /// <summary>
    /// Tells whether a rock fits without touching roads, shores or the circles in level. Other
    /// rocks aren't considered. The constructor must have filled roads and level first.
    /// </summary>
    private bool free(float x, float z, float radius, float gap)
    {
        if (roadDistance(new(x, z)) < (Plan.HasWalledRoads ? 0.86f : 0.66f) + radius + gap) return false;
        // Pans stay flat, out of the water rise a few stacks.
        if (shoreDistance(x, z, out var isWater) < radius * 0.7f && !(isWater && Noise.layered(new(x * 0.45f, 8, z * 0.45f), 2) > 0.66f)) return false;
        foreach (var (place, size) in level)
            if (Vector2.DistanceSquared(place, new(x, z)) < (size + radius + gap) * (size + radius + gap)) return false;
        return true;
    }

    private void findSights()
    {
        // Farther than the 3.8 used in highest: the longer sights matter only to tallRocks.
        const float reach = 6;
        foreach (var site in Plan.TowerSites)
            foreach (var path in Plan.TroddenPaths)
            {
                var curve = SmoothPath.through(path, 2);
                foreach (var point in curve)
                    if (Vector2.DistanceSquared(site, point) < reach * reach) sights.Add((site, point));
            }
    }

    /// <summary>How high a rock may be without hiding a road or a building from the player, or a road from its platforms.</summary>
    private float highest(float x, float z, float radius)
    {
        // Without scenery there is nothing to keep in view, so height is unlimited.
        if (Plan.Scenery is null) return float.MaxValue;
        const float belowShots = 0.55f, gunReach = 3.8f;
        var limit = 3f;
        // Only sights that a platform can use count, and only if the rock's circle cuts the line;
        // one is enough for the low limit.
        foreach (var (from, to) in sights)
            if (Vector2.DistanceSquared(from, to) < gunReach * gunReach && distance(new(x, z), from, to) < radius)
            {
                limit = belowShots;
                break;
            }
        // Steps back over the ground that a rock of this height would hide. The first needed place
        // is the nearest and so sets the lowest limit; one right behind the rock gives 0, and
        // scatter then drops the rock.
        for (var behind = 0f; behind < limit * Scene.Upright / Scene.Depth + radius * 0.5f; behind += 0.2f)
            for (var side = -1; side <= 1; side++)
            {
                var seen = new Vector2(x + side * radius * 0.8f, z + behind);
                if (!isNeeded(seen)) continue;
                return MathF.Min(limit, MathF.Max(0, behind - radius * 0.4f) * Scene.Depth / Scene.Upright);
            }
        return limit;
    }

    /// <summary>
    /// Places the player must be able to see: the road, a platform and the command centre.
    /// </summary>
    private bool isNeeded(Vector2 place)
    {
        if (roadDistance(place) < Plan.PathWidth / 2) return true;
        foreach (var site in Plan.TowerSites)
            if (Vector2.DistanceSquared(site, place) < 0.7f * 0.7f) return true;
        var fromCentre = Vector2.Abs(place - Plan.CommandCentre);
        return fromCentre.X < 1.6f && fromCentre.Y < 1.2f;
    }

    private static float distance(Vector2 place, Vector2 from, Vector2 to)
    {
        Vector2 along = to - from, q = place - from;
        return (q - along * Noise.saturate(Vector2.Dot(q, along) / MathF.Max(1e-6f, along.LengthSquared()))).Length();
    }

    /// <summary>Rocks all around the picture, the highest at its upper and lower border.</summary>
    private IEnumerable<GroundPlan.RockField> rim()
    {
        const float step = 3.1f;
        if (Plan.RimHeight <= 0) yield break;
        // Leaves gaps in the rim by chance from place and seed, without touching the Random that
        // scatter uses. A RimCover of 1 leaves none.
        bool isOpen(float x, float y) => Plan.RimCover < 1 && Noise.random((int)(x * 7), (int)(y * 7), Plan.Seed) > Plan.RimCover;
        for (var x = -HalfSize.X; x <= HalfSize.X; x += step)
        {
            var wave = MathF.Sin(x * 0.9f);
            if (!isOpen(x, 1)) yield return new(x, HalfSize.Y - 1.2f + 0.9f * wave, 2.3f, Plan.RimHeight * (1.05f + 0.2f * wave));
            if (!isOpen(x, 2)) yield return new(x, -HalfSize.Y + 0.8f - 0.8f * wave, 2.1f, Plan.RimHeight * (0.85f - 0.15f * wave));
        }
        for (var y = -HalfSize.Y; y <= HalfSize.Y; y += step)
            for (var side = -1; side <= 1; side += 2)
                if (!isOpen(side * 90, y)) yield return new(side * (HalfSize.X + 0.3f + 0.5f * MathF.Sin(y * 1.1f + side)), y, 1.7f, Plan.RimHeight * 0.85f);
    }

    /// <summary>Big rocks are broken: lower blocks lean against them, which gives them ledges.</summary>
    private void shoulders(Random random, Rock rock)
    {
        float next() => (float)random.NextDouble();
        // Three to five blocks.
        var count = 3 + random.Next(3);
        for (var i = 0; i < count; i++)
        {
            // Each block gets a sector of its own and starts in its first 70 percent, so they
            // don't pile up on one side. Of four, the second stands between 90 and 153 degrees.
            float angle = (i + 0.7f * next()) * MathF.Tau / count, radius = rock.Radius * (0.38f + 0.25f * next());
            float away = rock.Radius * (0.6f + 0.3f * next());
            float x = rock.X + MathF.Cos(angle) * away, z = rock.Z + MathF.Sin(angle) * away, height = rock.Height * (0.35f + 0.55f * next());
            // Blocks carry the owner's number but aren't added to Owners, which holds one entry
            // for each big rock.
            if (free(x, z, radius, 0.05f)) Rocks.Add(makeRock(random, x, z, radius, height, rock.Owner));
        }
    }

    /// <summary>Stones that were cleared from the road lie along its edges: many at the outside of bends and here and there none.</summary>
    private void lineRoads(Random random)
    {
        if (Plan.HasWalledRoads) return;
        float next() => (float)random.NextDouble();
        foreach (var path in Plan.TroddenPaths)
            foreach (var point in SmoothPath.through(path))
                for (var i = 0; i < 9; i++)
                {
                    // Squaring draws stones toward the road, and the fourth power keeps most of
                    // them tiny: a draw of 0.5 gives a radius of 0.028, while the largest have
                    // 0.122.
                    float angle = next() * MathF.Tau, away = 0.58f + 0.34f * next() * next(), radius = 0.022f + 0.10f * MathF.Pow(next(), 4);
                    float x = point.X + MathF.Cos(angle) * away, z = point.Y + MathF.Sin(angle) * away;
                    // The noise leaves bare stretches. The distance is asked again because the
                    // circle around one point of a bend can reach another part of the road.
                    if (Noise.layered(new(x * 0.8f, z * 0.8f, 12), 2) < 0.32f + 0.26f * next() || roadDistance(new(x, z)) < 0.56f + radius) continue;
                    if (level.Exists(taken => Vector2.Distance(taken.Place, new(x, z)) < taken.Radius + radius)) continue;
                    Rocks.Add(makeRock(random, x, z, radius, radius * (0.7f + 0.5f * next()), 0));
                }
    }

    private void scatter(Random random)
    {
        float next() => (float)random.NextDouble();
        foreach (var boulder in Plan.Boulders)
        {
            // The number is one more than the index the rock gets in Owners, so the rock must be
            // added there before the next is numbered. Planned boulders aren't tested for room.
            var rock = makeRock(random, boulder.X, boulder.Y, boulder.Radius, boulder.Height, Owners.Count + 1);
            Rocks.Add(rock);
            Owners.Add(rock);
            for (var i = 0; i < 3; i++)
            {
                float angle = next() * MathF.PI, small = boulder.Radius * (0.4f + 0.3f * next());
                Rocks.Add(makeRock(random, boulder.X + MathF.Cos(angle) * boulder.Radius, boulder.Y - MathF.Sin(angle) * boulder.Radius * 0.7f, small,
                    boulder.Height * (0.25f + 0.25f * next()), rock.Owner));
            }
        }
        foreach (var field in Plan.Rocks.Concat(rim()).Concat(Plan.Scenery?.getRocks(Plan) ?? []))
        {
            // Grows with the area, and even a tiny field gets five tries: a radius of 2 gives 41.
            var count = (int)(field.Radius * field.Radius * 9) + 5;
            for (var i = 0; i < count; i++)
            {
                // The root spreads the rocks evenly over the field; without it they would crowd in
                // the middle.
                float angle = next() * MathF.Tau, out1 = MathF.Sqrt(next());
                float x = field.X + MathF.Cos(angle) * out1 * field.Radius * 1.25f, z = field.Y + MathF.Sin(angle) * out1 * field.Radius * 0.95f;
                var radius = (0.24f + 0.58f * next() * next()) * (1.2f - 0.5f * out1) * MathF.Min(1, field.Radius * 0.8f + 0.3f);
                // The first tries make the largest rocks. Of 41, numbers 0 to 2 grow by 1.9 and 3
                // to 7 by 1.4.
                if (i < count / 5) radius = MathF.Max(radius, 0.45f) * (i < count / 12 ? 1.9f : 1.4f);
                // High massifs consist of larger rocks, but none so large that it is a mere lump.
                radius = MathF.Min(radius * Math.Clamp(field.Height, 1, 1.5f), 0.95f);
                if (!free(x, z, radius, 0.10f)) continue;
                var owner = Owners.Count + 1;
                // Fields fall off toward their rim, and highest then cuts what would hide
                // something needed.
                var height = MathF.Min(field.Height * (1.12f - 0.75f * out1 * out1) * (0.72f + 0.4f * next()), highest(x, z, radius));
                if (height < 0.12f) continue;
                // Flat and wide would be a plate.
                if (Plan.Scenery is not null) radius = MathF.Min(radius, height * 1.1f + 0.12f);
                var rock = makeRock(random, x, z, radius, height, owner);
                Rocks.Add(rock);
                Owners.Add(rock);
                if (radius > 0.6f) shoulders(random, rock);
                // Chips at the foot, more for wider rocks: a radius of 0.5 gives 7 to 9. They keep
                // the owner's number.
                for (var k = random.Next(3) + (int)(radius * 14); k > 0; k--)
                {
                    float a = next() * MathF.Tau, small = 0.03f + 0.17f * next() * next(), away = radius * (1.05f + 0.35f * next());
                    float sx = x + MathF.Cos(a) * away, sz = z + MathF.Sin(a) * away;
                    if (free(sx, sz, small, 0.02f)) Rocks.Add(makeRock(random, sx, sz, small, small * (0.7f + 0.7f * next()), owner));
                }
            }
        }
        // Four times the product of the halves is the whole area, with 12.5 tries for each square
        // unit.
        var pebbles = (int)(HalfSize.X * HalfSize.Y * 4 * 12.5f);
        for (var i = 0; i < pebbles; i++)
        {
            float x = HalfSize.X * (next() * 2 - 1), z = HalfSize.Y * (next() * 2 - 1), radius = 0.012f + 0.11f * MathF.Pow(next(), 6);
            float distance = roadDistance(new(x, z)), keep = next();
            // Larger stones stay off the road. The next two lines thin out the rest: in patches
            // away from the road, and to about three in ten along its middle.
            if (radius > 0.035f && distance < 0.62f + radius) continue;
            if (distance > 0.95f && Noise.layered(new(x * 1.3f, z * 1.3f, 2), 3) < 0.44f + 0.12f * keep) continue;
            if (distance < 0.5f && keep < 0.7f) continue;
            // The test for room refuses everything close to a road, so the second condition lets
            // the tiniest grit lie there.
            if (free(x, z, radius, 0.02f) || (radius < 0.035f && distance < 0.62f)) Rocks.Add(makeRock(random, x, z, radius, radius * (0.6f + 0.5f * next()), 0));
        }
    }
}
