using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Models;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Grounds;

/// <summary>
/// Everything that lies on a ground for good. It is painted once and not kept as sprites, so each piece may be one of its kind.
/// </summary>
public sealed class Dressing
{
    private const float Jitter = 0.24f;

    /// <summary>Brightness of what shines in a cave, and so doesn't need the sun.</summary>
    private const float OwnLight = 1.7f;

    public Dressing(GroundPlan plan)
    {
        foreach (var landmark in plan.Landmarks)
        {
            Func<float, Model> build = landmark.Kind switch
            {
                LandmarkKind.Freighter => Relics.freighter,
                LandmarkKind.MotherTree => Relics.motherTree,
                LandmarkKind.SignalMast => SignalMast.build,
                LandmarkKind.Headframe => Headframe.build,
                LandmarkKind.FrozenGiant => Relics.frozenGiant,
                LandmarkKind.Sinkhole => BrokenLander.build,
                LandmarkKind.Saltworks => BoilingHouse.build,
                LandmarkKind.StrandedFreighter => StrandedFreighter.build,
                LandmarkKind.SluiceGate => SluiceGate.build,
                LandmarkKind.GreatKiln => GreatKiln.build,
                _ => OvergrownBones.build,
            };
            var isBelowIce = landmark.Kind == LandmarkKind.FrozenGiant;
            var brightness = plan.HasRoof ? OwnLight : landmark.Kind == LandmarkKind.GreatKiln ? 1.25f : 0.9f;
            Pieces.Add(new(new(landmark.X, landmark.Y), () => build(landmark.Angle), landmark.Scale, isBelowIce, IsLandmark: true, brightness));
            if (isBelowIce) Pieces.Add(new(new(landmark.X, landmark.Y), () => Relics.thawedRibs(landmark.Angle), landmark.Scale, IsLandmark: true));
        }

        var lots = plan.Props.Where(prop => prop.IsPainted).ToLookup(prop => prop.Kind == PropKind.Antenna);
        addWire([.. lots[true]]);
        foreach (var lot in lots[false]) addLot(plan, lot);
        foreach (var corners in plan.Rails) addTrack(SmoothPath.through(corners));
        if (plan.HasFerns) addFerns(plan);
    }

    public List<Piece> Pieces { get; } = [];

    /// <summary>Oil, soot and rust: round, dark in the middle.</summary>
    public List<(Vector2 Place, float Radius, float Strength)> Stains { get; } = [];

    /// <summary>How much ground a landmark takes from the lots around it: half its width and half its depth.</summary>
    internal static Vector2 roomOf(LandmarkKind kind) => kind switch
    {
        LandmarkKind.Freighter => new(4.1f, 1.9f),
        LandmarkKind.MotherTree => new(1.35f, 1.25f),
        LandmarkKind.SignalMast => new(2.4f, 2.2f),
        LandmarkKind.Headframe => new(1.3f, 1.3f),
        LandmarkKind.Sinkhole => new(4.6f, 3.9f),
        LandmarkKind.Saltworks => new(5.4f, 3.2f),
        LandmarkKind.StrandedFreighter => new(4.4f, 3),
        LandmarkKind.OvergrownBones => new(4, 1.6f),
        LandmarkKind.SluiceGate => new(3.1f, 2.2f),
        LandmarkKind.GreatKiln => new(3.4f, 2.8f),
        _ => default,
    };

    /// <summary>Poles hold one wire in the order in which they are named; each third one has fallen.</summary>
    private void addWire(GroundPlan.Prop[] poles)
    {
        for (var i = 0; i < poles.Length; i++)
        {
            var place = new Vector2(poles[i].X, poles[i].Y);
            Vector2? toNext = i + 1 < poles.Length ? new Vector2(poles[i + 1].X, poles[i + 1].Y) - place : null;
            var number = i;
            Pieces.Add(new(place, () => WirePole.build(toNext, isFallen(number), isFallen(number + 1)), 1, Brightness: 0.8f));
        }

        static bool isFallen(int number) => number % 3 == 2;
    }

    /// <summary>In stretches of about a unit, which the nearest thing may hide one by one.</summary>
    private void addTrack(Vector2[] way)
    {
        const int steps = 4;
        for (var i = 0; i < way.Length - 1; i += steps)
        {
            var stretch = way[i..Math.Min(i + steps + 1, way.Length)];
            var middle = stretch[stretch.Length / 2];
            Pieces.Add(new(middle, () => Track.build([.. stretch.Select(point => point - middle)]), 1, Brightness: 1));
        }
    }

    private void addLot(GroundPlan plan, GroundPlan.Prop lot)
    {
        var place = new Vector2(lot.X, lot.Y);
        // The same lot always has the same fate, whatever becomes of others.
        var random = new Random(fateOf(lot, plan.Seed));
        var moved = place + new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * 2 * Jitter;
        float size = 0.85f + 0.35f * random.NextSingle(), angle = lot.Angle + 50 * (random.NextSingle() - 0.5f);
        if (Array.Exists(plan.Landmarks, mark => isWithin(place - new Vector2(mark.X, mark.Y), roomOf(mark.Kind)))) return;
        var seed = random.Next();
        var isGone = random.Next(7) == 0;
        if (lot.Kind == PropKind.Growth)
        {
            if (!isGone) Pieces.Add(new(moved, () => plan.HasFerns ? Fern.build(new(seed)) : Relics.tree(new(seed), angle), size * 1.1f));
            return;
        }
        if (lot.Kind == PropKind.Crystals)
        {
            Pieces.Add(new(moved, () => TallowStumps.build(new(seed), angle), size * 1.2f, Brightness: 1.3f));
            return;
        }

        // Where one has been taken away, its oil stays.
        Stains.Add((moved, 0.55f + 0.4f * random.NextSingle(), isGone ? 0.75f : 0.5f));
        if (isGone) return;
        Pieces.Add(new(moved, () => build(lot.Kind, seed, angle), size, Brightness: 0.76f));
    }

    /// <summary>Drifts of ferns around all water, thick in places and gone in others.</summary>
    private void addFerns(GroundPlan plan)
    {
        var random = new Random(plan.Seed);
        var road = plan.TroddenPaths.SelectMany(path => SmoothPath.through(path)).ToArray();
        foreach (var pool in plan.Basins.Where(basin => basin.HasWater))
            for (var i = 0; i < 34 * pool.Radius; i++)
            {
                var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
                var place = new Vector2(pool.X, pool.Y) + new Vector2(sin, cos) * (pool.Radius + 0.25f + 1.5f * random.NextSingle() * random.NextSingle());
                var seed = random.Next();
                if (Noise.layered(new(place.X * 0.6f, 4, place.Y * 0.6f), 2) < 0.5f
                    || plan.Basins.Any(other => Vector2.Distance(place, new(other.X, other.Y)) < other.Radius + 0.1f)
                    || road.Any(point => Vector2.Distance(place, point) < 1.15f)
                    || plan.TowerSites.Append(plan.CommandCentre).Any(site => Vector2.Distance(place, site) < (site == plan.CommandCentre ? 2.2f : 1.15f))
                    || plan.Props.Any(prop => Vector2.Distance(place, new(prop.X, prop.Y)) < prop.Radius * 0.8f)
                    || Pieces.Any(piece => Vector2.Distance(place, piece.Place) < (piece.IsLandmark ? 0.3f : 0.26f))) continue;
                Pieces.Add(new(place, () => Fern.build(new(seed)), 0.65f + 0.5f * random.NextSingle(), Brightness: 0.8f));
            }
    }

    private static Model build(PropKind kind, int seed, float angle) =>
        kind == PropKind.Wreck ? Relics.hull(new(seed), angle) : Stores.has(kind) ? Stores.build(kind, new(seed), angle) : Props.build(kind, angle);

    private static bool isWithin(Vector2 offset, Vector2 room) => MathF.Abs(offset.X) < room.X && MathF.Abs(offset.Y) < room.Y;

    private static int fateOf(GroundPlan.Prop lot, int seed) => (int)Noise.hash((int)(lot.X * 20), (int)(lot.Y * 20), seed) & 0x7fffffff;

    /// <param name="Brightness">Lots are darker than what the player builds, which has to be found first.</param>
    /// <param name="IsBelowIce">Only a shape that shows through.</param>
    public sealed record Piece(Vector2 Place, Func<Model> Build, float Scale, bool IsBelowIce = false, bool IsLandmark = false, float Brightness = 0.9f);
}
