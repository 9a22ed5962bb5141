using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// One baked set: a small file of sprites and sheets, and the pictures that it names. Opening it reads no picture,
/// so sizes, pivots, meshes and timings are known without a graphics device.
/// </summary>
public sealed class SpriteAtlas
{
    public const int FormatMark = 0x31415352; // "RSA1"

    private readonly Dictionary<string, SpriteSheet> sheets = [];

    private SpriteAtlas(string name, Picture[] pictures)
    {
        Name = name;
        Pictures = pictures;
    }

    public string Name { get; }

    public IReadOnlyList<Picture> Pictures { get; }

    public IReadOnlyCollection<SpriteSheet> Sheets => sheets.Values;

    public SpriteSheet sheet(string name) =>
        sheets.TryGetValue(name, out var sheet) ? sheet : throw new KeyNotFoundException($"The atlas {Name} has no sheet {name}.");

    /// <summary>The first sprite of a sheet, for things that neither turn nor move.</summary>
    public Sprite sprite(string name) => sheet(name).First;

    /// <summary>Begins to read the pictures beside the game. Call it while a level loads, for what the level will show.</summary>
    public void prepare()
    {
        foreach (var picture in Pictures) PictureUpload.of(picture).Page.prepare();
    }

    /// <summary>Opens a set of the program's own assets, such as "art/Ripper".</summary>
    public static SpriteAtlas openAsset(string name) => open(Path.Combine(AppContext.BaseDirectory, "assets", name + ".atlas"));

    public static SpriteAtlas open(string path)
    {
        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(path)));
        if (reader.ReadInt32() != FormatMark) throw new InvalidDataException($"{path} is not an atlas of this version.");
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
        return (new Sprite(name, picture, x, y, width, height, pivot, pixelsPerUnit, corners) { Border = border }, shadow);
    }
}
