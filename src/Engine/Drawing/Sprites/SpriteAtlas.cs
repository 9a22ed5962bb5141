using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// One baked set: a small file of sprites and sheets, and the pictures that it names. Opening it reads no picture,
/// so sizes, pivots, meshes and timings are known without a graphics device.
/// </summary>
public sealed class SpriteAtlas
{
    public const int FormatMark = 0x31415352; // "RSA1"

    /// <summary>Below the folder of an atlas: the atlas of the same name there holds its close-ups.</summary>
    public const string CloseUpFolder = "closeups";

    // Enough for whatever the missing sheet would have been asked for.
    private const int StandInCells = 32;

    private readonly Dictionary<string, SpriteSheet> sheets = [];
    private bool isBroken;

    private SpriteAtlas(string name, Picture[] pictures)
    {
        Name = name;
        Pictures = pictures;
        foreach (var picture in pictures) picture.Atlas = pictures;
    }

    public string Name { get; }

    public IReadOnlyList<Picture> Pictures { get; }

    /// <summary>When there is none, an error tells and a checkerboard stands in.</summary>
    public SpriteSheet sheet(string name)
    {
        if (sheets.TryGetValue(name, out var sheet)) return sheet;
        if (!isBroken) Log.error($"The atlas {Name} has no sheet [{name}].");
        var cells = new Sprite[StandInCells * StandInCells];
        Array.Fill(cells, new Sprite(Picture.createStandIn($"{Name}/{name}")));
        return sheets[name] = new SpriteSheet($"{Name}/{name}", StandInCells, StandInCells, StandInCells, loops: false, cells);
    }

    /// <summary>The first sprite of a sheet, for things that neither turn nor move.</summary>
    public Sprite sprite(string name) => sheet(name).First;

    /// <summary>Opens a set of the program's own assets, such as "art/Ripper".</summary>
    public static SpriteAtlas openAsset(string name) => open(Path.Combine(AppContext.BaseDirectory, "assets", name + ".atlas"));

    /// <summary>When the file can't be read, an error names it and all its sheets are stand-ins.</summary>
    public static SpriteAtlas open(string path)
    {
        try
        {
            return read(path);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException
            or ArgumentException or IndexOutOfRangeException)
        {
            Log.error($"The atlas {path} can't be read: {fault.Message}");
            return new SpriteAtlas(Path.GetFileNameWithoutExtension(path), []) { isBroken = true };
        }
    }

    private static SpriteAtlas read(string path)
    {
        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(path)));
        if (reader.ReadInt32() != FormatMark) throw new InvalidDataException("it is no atlas of this version");
        string name = Path.GetFileNameWithoutExtension(path), folder = Path.GetDirectoryName(path) ?? "";

        var pictures = new Picture[reader.ReadUInt16()];
        for (var i = 0; i < pictures.Length; i++)
            pictures[i] = Picture.fromBakedFile(Path.Combine(folder, reader.ReadString()), reader.ReadUInt16(), reader.ReadUInt16());
        var atlas = new SpriteAtlas(name, pictures);

        var sprites = new Sprite[reader.ReadInt32()];
        var shadows = new int[sprites.Length];
        for (var i = 0; i < sprites.Length; i++) (sprites[i], shadows[i]) = readSprite(reader, pictures, $"{name} {i}");
        for (var i = 0; i < sprites.Length; i++)
            if (shadows[i] >= 0) sprites[i].Shadow = sprites[shadows[i]];
        addCloseUps(sprites, Path.Combine(folder, CloseUpFolder, Path.GetFileName(path)));

        for (int left = reader.ReadUInt16(); left > 0; left--)
        {
            var sheetName = reader.ReadString();
            int facings = reader.ReadByte(), frames = reader.ReadByte();
            var speed = reader.ReadSingle();
            var loops = reader.ReadBoolean();
            var cells = new Sprite[facings * frames];
            for (var i = 0; i < cells.Length; i++) cells[i] = sprites[reader.ReadUInt16()];
            atlas.sheets.Add(sheetName, new SpriteSheet($"{name}/{sheetName}", facings, frames, speed, loops, cells));
        }
        return atlas;
    }

    /// <summary>They are sheets of one sprite each, with the name of the sprite that they show.</summary>
    private static void addCloseUps(Sprite[] sprites, string path)
    {
        if (!File.Exists(path)) return;
        var closeUps = open(path).sheets;
        foreach (var sprite in sprites) sprite.CloseUp = closeUps.GetValueOrDefault(sprite.Name)?.First;
    }

    private static (Sprite Sprite, int Shadow) readSprite(BinaryReader reader, Picture[] pictures, string name)
    {
        var picture = pictures[reader.ReadByte()];
        int x = reader.ReadUInt16(), y = reader.ReadUInt16(), width = reader.ReadUInt16(), height = reader.ReadUInt16();
        var pivot = new Vector2(reader.ReadSingle(), reader.ReadSingle());
        var pixelsPerUnit = reader.ReadSingle();
        var border = new Vector4(reader.ReadUInt16(), reader.ReadUInt16(), reader.ReadUInt16(), reader.ReadUInt16());
        var shadow = reader.ReadInt32();
        var corners = new Vector2[reader.ReadByte()];
        for (var i = 0; i < corners.Length; i++) corners[i] = new(reader.ReadUInt16(), reader.ReadUInt16());
        if (width < picture.Width || height < picture.Height) grow(corners, new(-x, -y), new(picture.Width - x, picture.Height - y));
        return (new Sprite(name, picture, x, y, width, height, pivot, pixelsPerUnit, corners) { Border = border }, shadow);
    }

    /// <summary>
    /// Moves the edges of a convex mesh out by a pixel, into the clear gap between sprites: so the soft edge of the picture
    /// is seen, not the hard one of the mesh.
    /// </summary>
    private static void grow(Vector2[] corners, Vector2 min, Vector2 max)
    {
        Vector2 first = corners[0], before = corners[^1];
        var turn = 0f;
        for (var i = 0; i < corners.Length; i++)
        {
            var next = corners[(i + 1) % corners.Length];
            turn += corners[i].X * next.Y - corners[i].Y * next.X;
        }

        for (var i = 0; i < corners.Length; i++)
        {
            var (corner, after) = (corners[i], i + 1 < corners.Length ? corners[i + 1] : first);
            Vector2 a = outward(corner - before), b = outward(after - corner);
            before = corner;
            // Where both moved edges meet; very sharp corners are cut off.
            corners[i] = Vector2.Clamp(corner + (a + b) / MathF.Max(1 + Vector2.Dot(a, b), 0.25f), min, max);
        }

        Vector2 outward(Vector2 edge)
        {
            var side = new Vector2(edge.Y, -edge.X) * MathF.Sign(turn);
            return side == default ? default : Vector2.Normalize(side);
        }
    }
}
