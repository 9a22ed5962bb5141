using System.Numerics;
using Redoubt.Content;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Models;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Grounds;

// What stands and walks on the field. Each is a flat picture, taken from the eye's own height.
public sealed partial class Outlook
{
    private const float Nearest = 1.6f, FarthestFigure = 24;

    private static readonly string[] towers = ["MachineGun2", "Artillery1", "FlameThrower2", "PlasmaGun2"];

    /// <summary>The walkers that people should know by sight, by their code in the table of waves.</summary>
    private static readonly Dictionary<string, string> aliens = new()
    {
        ["R"] = "Ripper",
        ["P"] = "Spitter",
        ["C"] = "Crusher",
        ["B"] = "Brooder",
        ["K"] = "Stalker",
        ["H"] = "Husk",
    };

    private readonly Figure[] figures;

    /// <param name="Middle">Of its foot in the picture.</param>
    private sealed record Figure(Vector3 Foot, float Distance, Vector2 Middle, BakedPicture Picture, float Radius);

    /// <summary>
    /// Where the cast stands: across the picture, and how far away. Nobody hides another, and no foot comes down to where the text is.
    /// </summary>
    private static readonly (float Across, float Distance)[] marks =
        [(0.68f, 3), (0.30f, 4.4f), (0.90f, 5.2f), (0.46f, 7), (0.74f, 8.5f), (0.14f, 8), (0.56f, 11.5f), (0.36f, 12.5f), (0.84f, 13.5f)];

    private sealed record Plan(Func<Model> Build, Vector2 Place, float Radius, float Height = 0, float Scale = 1);

    private Figure[] findFigures(Level level)
    {
        var sets = Catalogue.All.ToDictionary(set => set.Name);
        Func<Model> clip(string set, string name, float facing, float moment = 0) =>
            () => sets[set].Clips.First(clip => clip.Name == name).Build!(facing, moment);

        var cast = new List<Plan>();
        string[] names = [.. (level.Ground.Cast.Length > 0 ? level.Ground.Cast.Select(code => code.ToString())
            : level.Waves.SelectMany(WaveGroup.parse).Select(group => group.Code).Distinct()).Where(aliens.ContainsKey)];
        for (var i = 0; i < marks.Length && names.Length > 0; i++)
        {
            var (across, distance) = marks[i];
            var place = eye + (ahead * distance + right * ((across * 2 - 1) * Spread * distance));
            // They come for the viewer, but not in step and not all straight at him.
            var facing = angle(new(eye.X - place.X, eye.Z - place.Z)) + 34 * MathF.Sin(i * 2.1f + 0.7f);
            if (relief.at(relief.Heights, place.X, place.Z) is > -0.3f and < 0.3f)
                cast.Add(new(clip(aliens[names[i % names.Length]], "Walk", facing, i * 0.37f % 1), new(place.X, place.Z), 0.45f));
        }

        var plans = new List<Plan>();
        foreach (var prop in level.Ground.Props)
            if (prop.Kind != PropKind.Lamp && !prop.IsPainted) plans.Add(new(clip("Props", prop.Kind.ToString(), prop.Angle), new(prop.X, prop.Y), prop.Radius));
        foreach (var piece in surface.Dressing.Pieces)
            if (!piece.IsBelowIce) plans.Add(new(piece.Build, piece.Place, piece.IsLandmark ? 1.7f : 0.6f, Scale: piece.Scale));
        var road = level.Ground.curve();
        for (var i = 0; i < level.Ground.TowerSites.Length; i++)
        {
            var site = level.Ground.TowerSites[i];
            plans.Add(new(clip("Platform", "Active", 0), site, 0.6f));
            var target = cast.Count > 0 ? cast.MinBy(alien => Vector2.Distance(alien.Place, site))!.Place : road.MinBy(point => Vector2.Distance(point, site));
            if (i % 4 != 3) plans.Add(new(clip(towers[i % towers.Length], "Turret", angle(target - site)), site, 0, Height: Hardware.DeckHeight));
        }
        plans.Add(new(clip("CommandCentre", "Level1", 0), level.Ground.CommandCentre, 1.2f));
        cast.RemoveAll(alien => Array.Exists(level.Ground.Landmarks, mark =>
            ((alien.Place - new Vector2(mark.X, mark.Y)) / Vector2.Max(Dressing.roomOf(mark.Kind) * mark.Scale, new(2.2f))).LengthSquared() < 1));
        // Whatever stands where somebody walks gives way.
        plans.RemoveAll(plan => plan.Radius < 1 && cast.Exists(alien => hides(plan.Place, alien.Place)));
        return [.. plans.Concat(cast).AsParallel().WithDegreeOfParallelism(SetBaker.Threads).Select(see).OfType<Figure>()
            .OrderByDescending(figure => figure.Distance)];
    }

    /// <summary>Whether something stands in an alien, or before it.</summary>
    private bool hides(Vector2 thing, Vector2 alien)
    {
        if (Vector2.Distance(thing, alien) < 0.95f) return true;
        Vector2 from = new(eye.X, eye.Z), way = alien - from, offset = thing - from;
        var along = Vector2.Dot(offset, way) / way.LengthSquared();
        return along is > 0 and < 1 && Vector2.Distance(offset, way * along) < 0.75f && way.Length() < 9;
    }

    private Figure? see(Plan plan)
    {
        // What stands around a pit has its middle above it.
        var foot = new Vector3(plan.Place.X, MathF.Max(-0.3f, relief.at(relief.Heights, plan.Place.X, plan.Place.Y)) + plan.Height, plan.Place.Y);
        var offset = foot - eye;
        var distance = Vector3.Dot(offset, ahead);
        if (distance is < Nearest or > FarthestFigure) return null;
        var pixelsPerUnit = width / (2 * Spread * distance);
        var middle = new Vector2(width, height) / 2 + new Vector2(Vector3.Dot(offset, right), -Vector3.Dot(offset, up)) * pixelsPerUnit;
        if (MathF.Abs(middle.X - width / 2f) > width / 2f + 4 * pixelsPerUnit) return null;

        // The baker looks down as the game does, so the model leans back until it is seen from the eye's height.
        float steepness = MathF.Asin(Scene.Depth) - MathF.Atan2(-offset.Y, new Vector2(offset.X, offset.Z).Length());
        var (sin, cos) = MathF.SinCos(steepness);
        var leaning = new Frame { x = Vector3.UnitX, y = new(0, cos, sin), z = new(0, -sin, cos) };
        var model = plan.Build().finish(leaning.then(Frame.turned(-angle(new(offset.X, offset.Z)), 0, 0)));
        return new(foot, distance, middle, new Baker(model, pixelsPerUnit * plan.Scale, Samples) { Outline = false, Floor = -9 }.body(), plan.Radius);
    }

    private static float angle(Vector2 direction) => MathF.Atan2(direction.X, direction.Y) * 180 / MathF.PI;

    /// <summary>How much light reaches the ground beside those who stand on it.</summary>
    private float openness(Vector3 place)
    {
        var open = 1f;
        foreach (var figure in figures)
            if (figure.Radius > 0)
                open *= 1 - 0.65f * smooth(1.5f, 0.5f, Vector2.Distance(new(place.X, place.Z), new(figure.Foot.X, figure.Foot.Z)) / figure.Radius);
        return open;
    }

    /// <param name="far">How far one sees there, afterwards up to the nearest figure.</param>
    private Vector3 withFigures(Vector3 light, float x, float y, Vector3 way, ref float far)
    {
        var depth = far * Vector3.Dot(way, ahead);
        foreach (var figure in figures)
        {
            // The ground before its feet is nearer than itself.
            if (figure.Distance - 0.5f > depth) continue;
            var pixel = sample(figure.Picture.Image, new Vector2(x, y) - figure.Middle + figure.Picture.Pivot);
            if (pixel == Vector4.Zero) continue;
            if (pixel.W > 0.5f) far = figure.Distance;
            var colour = new Vector3(Colour.toLight(pixel.X), Colour.toLight(pixel.Y), Colour.toLight(pixel.Z)) * lit(figure.Foot) * 0.62f;
            if (!layout.Plan.HasRoof) colour += sunset * rim(figure, new Vector2(x, y) - figure.Middle + figure.Picture.Pivot, pixel.W);
            light = light * (1 - pixel.W) + through(colour, figure.Distance, way) - through(Vector3.Zero, figure.Distance, way) * (1 - pixel.W);
        }
        return light;
    }

    /// <summary>The low sun behind them draws the upper edges of everybody.</summary>
    private float rim(Figure figure, Vector2 place, float cover)
    {
        var thick = 0.013f * width / (2 * Spread * figure.Distance);
        var toSun = new Vector2(-0.5f, -0.85f) * thick;
        var open = 2 - sample(figure.Picture.Image, place + toSun).W - sample(figure.Picture.Image, place + toSun * 0.5f).W;
        return 0.36f * open * cover;
    }

    private static Vector4 sample(FloatImage image, Vector2 place)
    {
        place -= new Vector2(0.5f);
        int left = (int)MathF.Floor(place.X), upper = (int)MathF.Floor(place.Y);
        if (left < 0 || upper < 0 || left >= image.Width - 1 || upper >= image.Height - 1) return Vector4.Zero;
        Vector4 at(int x, int y) => new(image.Data.AsSpan((y * image.Width + x) * 4));
        float u = place.X - left, v = place.Y - upper;
        return Vector4.Lerp(Vector4.Lerp(at(left, upper), at(left + 1, upper), u), Vector4.Lerp(at(left, upper + 1), at(left + 1, upper + 1), u), v);
    }
}
