using System.Numerics;
using System.Text.Json;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A baked ground: its tiles, and the rocks that units pass behind.</summary>
public sealed class GroundPictures
{
    private static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    private GroundPictures(SpriteAtlas atlas, RockPlaces places)
    {
        Tiles = atlas.sheet("Tiles");
        Rocks = atlas.sheet("Rocks");
        Places = places;
    }

    public SpriteSheet Tiles { get; }

    public SpriteSheet Rocks { get; }

    public RockPlaces Places { get; }

    /// <summary>None, with a warning, while the ground isn't baked.</summary>
    public static GroundPictures? open(string name)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "assets", "grounds", name);
        if (File.Exists(path + ".json"))
            return new(SpriteAtlas.open(path + ".atlas"), JsonSerializer.Deserialize<RockPlaces>(File.ReadAllText(path + ".json"), format)!);
        Log.warning($"The ground [{name}] has not been baked.");
        return null;
    }

    public static void write(string path, RockPlaces places) => File.WriteAllText(path, JsonSerializer.Serialize(places, format) + "\n");

    /// <param name="Pictures">Where each picture of a rock belongs.</param>
    /// <param name="Tall">All rocks that stop shots, with a picture of their own or not.</param>
    public sealed record RockPlaces(Vector2[] Pictures, GroundPlan.RockField[] Tall);
}
