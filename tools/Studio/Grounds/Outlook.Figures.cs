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

    /// <summary>Between two aliens on a road.</summary>
    private const int StepsApart = 6;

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

    private sealed record Plan(string Set, string Clip, Vector2 Place, float Facing, float Moment, float Height, float Radius);

    private Figure[] findFigures(Level level)
    {
        var plans = new List<Plan>();
        foreach (var prop in level.Ground.Props)
            if (prop.Kind != PropKind.Lamp) plans.Add(new("Props", prop.Kind.ToString(), new(prop.X, prop.Y), prop.Angle, 0, 0, prop.Radius));
        var road = level.Ground.curve();
        for (var i = 0; i < level.Ground.TowerSites.Length; i++)
        {
            var site = level.Ground.TowerSites[i];
            plans.Add(new("Platform", "Active", site, 0, 0, 0, 0.6f));
            if (i % 4 != 3) plans.Add(new(towers[i % towers.Length], "Turret", site, angle(road.MinBy(point => Vector2.Distance(point, site)) - site), 0, 0.115f, 0));
        }
        plans.Add(new("CommandCentre", "Level1", level.Ground.CommandCentre, 0, 0, 0, 1.2f));
        string[] coming = [.. level.Waves.SelectMany(WaveGroup.parse).Select(group => group.Code).Where(aliens.ContainsKey).Distinct().Take(3)];
        for (var i = 2; coming.Length > 0 && i < road.Length - 2; i += StepsApart)
        {
            var along = Vector2.Normalize(road[i + 1] - road[i]);
            var aside = new Vector2(-along.Y, along.X) * (0.3f * MathF.Sin(i * 2.4f));
            plans.Add(new(aliens[coming[i / StepsApart % coming.Length]], "Walk", road[i] + aside, angle(along), i * 0.37f % 1, 0, 0.3f));
        }
        var sets = Catalogue.All.ToDictionary(set => set.Name);
        return [.. plans.AsParallel().WithDegreeOfParallelism(SetBaker.Threads).Select(plan => see(plan, sets[plan.Set])).OfType<Figure>()
            .OrderByDescending(figure => figure.Distance)];
    }

    private Figure? see(Plan plan, ArtSet set)
    {
        var foot = new Vector3(plan.Place.X, relief.at(relief.Heights, plan.Place.X, plan.Place.Y) + plan.Height, plan.Place.Y);
        var offset = foot - eye;
        var distance = Vector3.Dot(offset, ahead);
        if (distance is < Nearest or > FarthestFigure) return null;
        var pixelsPerUnit = width / (2 * Spread * distance);
        var middle = new Vector2(width, height) / 2 + new Vector2(Vector3.Dot(offset, right), -Vector3.Dot(offset, up)) * pixelsPerUnit;
        if (MathF.Abs(middle.X - width / 2f) > width / 2f + 1.5f * pixelsPerUnit) return null;

        // The baker looks down as the game does, so the model leans back until it is seen from the eye's height.
        float steepness = MathF.Asin(Scene.Depth) - MathF.Atan2(-offset.Y, new Vector2(offset.X, offset.Z).Length());
        var (sin, cos) = MathF.SinCos(steepness);
        var leaning = new Frame { x = Vector3.UnitX, y = new(0, cos, sin), z = new(0, -sin, cos) };
        var clip = set.Clips.First(clip => clip.Name == plan.Clip);
        var model = clip.Build!(plan.Facing, plan.Moment).finish(leaning.then(Frame.turned(-angle(new(offset.X, offset.Z)), 0, 0)));
        return new(foot, distance, middle, new Baker(model, pixelsPerUnit, Samples) { Outline = false, Floor = -9 }.body(), plan.Radius);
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

    private Vector3 withFigures(Vector3 light, float x, float y, Vector3 way, float far)
    {
        var depth = far * Vector3.Dot(way, ahead);
        foreach (var figure in figures)
        {
            // The ground before its feet is nearer than itself.
            if (figure.Distance - 0.5f > depth) continue;
            var pixel = sample(figure.Picture.Image, new Vector2(x, y) - figure.Middle + figure.Picture.Pivot);
            if (pixel == Vector4.Zero) continue;
            var colour = new Vector3(Colour.toLight(pixel.X), Colour.toLight(pixel.Y), Colour.toLight(pixel.Z)) * lit(figure.Foot) * 0.62f;
            light = light * (1 - pixel.W) + through(colour, figure.Distance, way) - through(Vector3.Zero, figure.Distance, way) * (1 - pixel.W);
        }
        return light;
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
