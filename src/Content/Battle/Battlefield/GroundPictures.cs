using System.Buffers.Binary;
using System.Numerics;
using System.Text.Json;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A baked ground: its tiles, and the rocks that units pass behind.</summary>
public sealed class GroundPictures
{
    private static readonly JsonSerializerOptions format = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    private static readonly string folder = Path.Combine(AppContext.BaseDirectory, "assets", "grounds");

    /// <summary>In pixels of the tiles, which share 16 with each neighbour: nearly half.</summary>
    private const int Trim = 7;

    private readonly SpriteAtlas atlas;

    private GroundPictures(SpriteAtlas atlas, RockPlaces places)
    {
        this.atlas = atlas;
        Tiles = atlas.sheet("Tiles");
        Rocks = atlas.sheet("Rocks");
        Places = places;
    }

    public SpriteSheet Tiles { get; }

    public SpriteSheet Rocks { get; }

    public RockPlaces Places { get; }

    /// <summary>All files that it is made of are there, and none is cut off.</summary>
    public bool IsComplete => atlas.Pictures.Count > 0 && atlas.Pictures.All(page => isWhole(new(Path.Combine(folder, page.Name + ".webp"))));

    /// <summary>None, with a warning, while the ground isn't baked; none, with an error, when its file is damaged.</summary>
    public static GroundPictures? open(string name)
    {
        var path = Path.Combine(folder, name);
        if (!File.Exists(path + ".json"))
        {
            Log.warning($"The ground [{name}] has not been baked.");
            return null;
        }

        try
        {
            var places = JsonSerializer.Deserialize<RockPlaces>(File.ReadAllText(path + ".json"), format)
                ?? throw new JsonException("It is empty.");
            return new(SpriteAtlas.open(path + ".atlas"), places);
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.error($"The ground [{name}] can't be read: {fault.Message}");
            return null;
        }
    }

    /// <summary>
    /// A tile without the pixels at its inner edges. Seen small, those mix with what lies beside the tile in its file, and a line would
    /// show at every seam.
    /// </summary>
    public Sprite cutTile(int number)
    {
        var tile = Tiles[0, number];
        int left = Trim, right = Trim, top = Trim, bottom = Trim;
        if (isOuter(other => other.BoundsMin.X < tile.BoundsMin.X)) left = 0;
        if (isOuter(other => other.BoundsMax.X > tile.BoundsMax.X)) right = 0;
        if (isOuter(other => other.BoundsMax.Y > tile.BoundsMax.Y)) top = 0;
        if (isOuter(other => other.BoundsMin.Y < tile.BoundsMin.Y)) bottom = 0;
        return new(tile.Name, tile.Picture, tile.PixelX + left, tile.PixelY + top, tile.PixelWidth - left - right,
            tile.PixelHeight - top - bottom, tile.PivotPixels - new Vector2(left, top), tile.PixelsPerUnit);

        bool isOuter(Func<Sprite, bool> liesBeyond) => !Enumerable.Range(0, Tiles.Frames).Any(i => liesBeyond(Tiles[0, i]));
    }

    /// <summary>Its header tells how long the rest must be.</summary>
    internal static bool isWhole(FileInfo picture)
    {
        Span<byte> header = stackalloc byte[8];
        if (!picture.Exists || picture.Length < header.Length) return false;
        using var file = picture.OpenRead();
        file.ReadExactly(header);
        return header.StartsWith("RIFF"u8) && BinaryPrimitives.ReadUInt32LittleEndian(header[4..]) + header.Length == picture.Length;
    }

    public static void write(string path, RockPlaces places) => File.WriteAllText(path, JsonSerializer.Serialize(places, format) + "\n");

    /// <param name="Pictures">Where each picture of a rock belongs.</param>
    /// <param name="Tall">All rocks that stop shots, with a picture of their own or not.</param>
    public sealed record RockPlaces(Vector2[] Pictures, GroundPlan.RockField[] Tall);
}
