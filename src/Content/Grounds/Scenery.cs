using System.Numerics;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content.Grounds;

/// <summary>
/// Fills the room that roads and buildings leave: the same plan always gives the same places.
/// Rocks may be as high as the view onto roads and buildings allows; the painter of the ground sees to that.
/// </summary>
public sealed record Scenery
{
    /// <summary>How high the rocks between the roads may become.</summary>
    public float RockHeight { get; init; } = 1.5f;

    /// <summary>The share of the free places that get rocks; the others stay open.</summary>
    public float RockCover { get; init; } = 0.55f;

    /// <summary>What the builders left beside the platforms; each planet has a kind of its own.</summary>
    public PropKind[] Stores { get; init; } = [PropKind.Crates, PropKind.Barrels, PropKind.Crates];

    /// <summary>What stands along the roads and looks at them.</summary>
    public PropKind[] Roadside { get; init; } = [PropKind.Lamp];

    public float RoadsideStep { get; init; } = 5;

    /// <summary>What lies somewhere alone.</summary>
    public PropKind[] Strays { get; init; } = [];

    /// <summary>Groups of rocks in the largest gaps first.</summary>
    public RockField[] getRocks(GroundPlan plan)
    {
        const float step = 0.45f;
        var random = new Random(plan.Seed + 1);
        var half = plan.GroundSize / 2;
        var gaps = new List<(Vector2 Place, float Room)>();
        for (var y = -half.Y; y <= half.Y; y += step)
            for (var x = -half.X; x <= half.X; x += step)
            {
                var place = new Vector2(x, y) + new Vector2(random.NextSingle(), random.NextSingle()) * step;
                var room = MathF.Min(getRoom(plan, place), 2.6f) * (0.75f + 0.25f * random.NextSingle());
                if (room > 0.55f) gaps.Add((place, room));
            }

        var fields = new List<RockField>();
        foreach (var (place, room) in gaps.OrderByDescending(gap => gap.Room))
        {
            if (fields.Exists(field => Vector2.Distance(new(field.X, field.Y), place) < field.Radius + room * 0.9f)) continue;
            // A field that stays open keeps its place, with a radius for the others and no height.
            var isOpen = random.NextSingle() > RockCover;
            fields.Add(new(place.X, place.Y, room * 0.92f, isOpen ? 0 : RockHeight * MathF.Min(1, 0.45f + room * 0.3f)));
        }

        return [.. fields.Where(field => field.Height > 0)];
    }

    internal Prop[] place(GroundPlan plan, Prop[] setByHand)
    {
        var random = new Random(plan.Seed);
        var props = new List<Prop>(setByHand);
        var number = 0;
        foreach (var site in plan.TowerSites)
        {
            if (Stores.Length == 0 || random.NextSingle() < 0.3f) continue;
            var first = random.NextSingle() * MathF.Tau;
            // Two or three things close together look like somebody's work; evenly strewn ones don't.
            for (int i = 0, left = 2 + random.Next(2); i < 14 && left > 0; i++)
            {
                var direction = first + i * 0.42f;
                var spot = site + new Vector2(MathF.Cos(direction), MathF.Sin(direction)) * (1.2f + 0.25f * random.NextSingle());
                if (tryAdd(Stores[number % Stores.Length], spot, random.Next(4) * 90, 0, isPainted: true)) (number, left) = (number + 1, left - 1);
            }
        }

        foreach (var road in plan.TroddenPaths)
        {
            var curve = SmoothPath.through(road);
            float since = RoadsideStep / 2, side = 1;
            for (var i = 1; i < curve.Length && Roadside.Length > 0; i++)
            {
                since += Vector2.Distance(curve[i - 1], curve[i]);
                if (since < RoadsideStep) continue;
                var way = Vector2.Normalize(curve[i] - curve[i - 1]);
                var aside = new Vector2(way.Y, -way.X) * side;
                if (!tryAdd(Roadside[number % Roadside.Length], curve[i] + aside * (plan.PathWidth / 2 + 0.42f), angle(-aside), 0.5f)) continue;
                since = 0;
                side = -side;
                number = number + 1;
            }
        }

        var inner = plan.GroundSize / 2 - new Vector2(2.5f, 2);
        foreach (var stray in Strays)
            for (var i = 0; i < 40; i++)
            {
                var spot = new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * inner;
                if (getRoom(plan, spot) < 1.6f && tryAdd(stray, spot, random.Next(8) * 45, 1.2f, isBehindLandmark(plan, spot))) break;
            }

        return [.. props.Skip(setByHand.Length)];

        bool tryAdd(PropKind kind, Vector2 spot, float facing, float apart, bool isPainted = false)
        {
            var prop = new Prop(kind, MathF.Round(spot.X, 2), MathF.Round(spot.Y, 2), facing, isPainted);
            if (getRoom(plan, spot) < prop.Radius) return false;
            // Slender things are high, and would stand before a platform behind them.
            if (prop.Radius < 0.3f && plan.TowerSites.Any(site => Vector2.Distance(site, spot + new Vector2(0, 0.7f)) < 0.9f)) return false;
            if (props.Exists(other => Vector2.Distance(new(other.X, other.Y), spot) < (other.Radius + prop.Radius) * 0.9f + apart)) return false;
            props.Add(prop);
            return true;
        }
    }

    /// <summary>What lies there has to be painted: a sprite would lie on top of the landmark.</summary>
    private static bool isBehindLandmark(GroundPlan plan, Vector2 place) =>
        Array.Exists(plan.Landmarks, mark => MathF.Abs(place.X - mark.X) < 3 && place.Y > mark.Y && place.Y < mark.Y + 4);

    private static float angle(Vector2 direction) => MathF.Atan2(direction.X, direction.Y) * 180 / MathF.PI;

    /// <summary>How far it is to the nearest road, building or pan; negative on one.</summary>
    private static float getRoom(GroundPlan plan, Vector2 place)
    {
        var room = 10f;
        foreach (var curve in plan.Curves)
            foreach (var point in curve) room = MathF.Min(room, Vector2.Distance(point, place) - plan.PathWidth / 2 - 0.1f);
        foreach (var site in plan.TowerSites) room = MathF.Min(room, Vector2.Distance(site, place) - 0.72f);
        foreach (var (wall, _) in plan.WallSites) room = MathF.Min(room, Vector2.Distance(wall, place) - 1.1f);
        foreach (var basin in plan.Basins) room = MathF.Min(room, Vector2.Distance(new(basin.X, basin.Y), place) - basin.Radius);
        var fromCentre = Vector2.Max(Vector2.Abs(place - plan.CommandCentre) - new Vector2(1.65f, 1.2f), default);
        return MathF.Min(room, fromCentre.Length() - 0.05f);
    }
}
