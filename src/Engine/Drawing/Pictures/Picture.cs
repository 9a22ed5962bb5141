using System.Runtime.InteropServices;
using SkiaSharp;

namespace Redoubt.Engine;

/// <summary>
/// The pixels behind sprites: known by size at once, decoded only when something draws them.
/// Colours are premultiplied; light is stored as colour without alpha, so one blend mode draws solid and glowing parts.
/// </summary>
public sealed class Picture
{
    private const int StandInSize = 32;

    private readonly Action<Span<byte>> writePixels;

    public Picture(string name, int width, int height, Func<byte[]> read)
        : this(name, width, height, target => read().CopyTo(target)) { }

    private Picture(string name, int width, int height, Action<Span<byte>> writePixels)
    {
        Name = Source = name;
        Width = width;
        Height = height;
        this.writePixels = writePixels;
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Bytes that it takes on a graphics device, packed and with its smaller copies.</summary>
    public int DeviceMemory => PictureMemory.packedSize(Width, Height);

    /// <summary>The texture made from this picture; kept here by the renderer, so that all sprites share one upload.</summary>
    public object? Upload { get; set; }

    /// <summary>All pictures of its atlas: who shows a unit's walk soon shows its death as well.</summary>
    internal IReadOnlyList<Picture> Atlas { get; set; } = [];

    /// <summary>Where it comes from, for logs.</summary>
    public string Source { get; init; }

    /// <summary>
    /// RGBA, one byte each, premultiplied, top row first. Decodes on every call: upload once and drop the bytes. When that
    /// fails, an error names the file and the picture is a checkerboard.
    /// </summary>
    public byte[] pixels()
    {
        var pixels = new byte[Width * Height * 4];
        write(pixels);
        return pixels;
    }

    /// <summary>A picture file whose stored colours are premultiplied already, as the studio writes them.</summary>
    public static Picture fromBakedFile(string path, int width, int height) =>
        new(Path.GetFileNameWithoutExtension(path), width, height,
            target =>
            {
                decode(path, target, width, height, SKAlphaType.Unpremul);
                clearInvisible(target);
            })
        { Source = path };

    /// <summary>An ordinary picture file; its colours are premultiplied while decoding.</summary>
    public static Picture fromFile(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        using var codec = File.Exists(path) ? SKCodec.Create(path) : null;
        if (codec is null)
        {
            Log.error($"The picture {path} can't be shown: {(File.Exists(path) ? "it is no picture" : "there is no such file")}.");
            return createStandIn(name);
        }

        var size = codec.Info;
        return new(name, size.Width, size.Height, target => decode(path, target, size.Width, size.Height, SKAlphaType.Premul))
        {
            Source = path,
        };
    }

    /// <summary>Shown in place of what can't be read; nobody can miss it.</summary>
    internal static Picture createStandIn(string name) =>
        new(name, StandInSize, StandInSize, target => drawCheckerboard(target, StandInSize));

    /// <summary>What <see cref="pixels"/> returns, written into memory of the right size.</summary>
    internal void write(Span<byte> target)
    {
        try
        {
            writePixels(target);
        }
        catch (Exception fault)
        {
            Log.error($"The picture {Source} can't be shown: {fault.Message}");
            drawCheckerboard(target, Width);
        }
    }

    private static void drawCheckerboard(Span<byte> target, int width)
    {
        var colours = MemoryMarshal.Cast<byte, uint>(target);
        for (var i = 0; i < colours.Length; i++)
            colours[i] = ((i % width >> 3) + (i / width >> 3)) % 2 == 0 ? 0xFFFF00FF : 0xFF000000;
    }

    /// <summary>Compression leaves any colour where alpha is 0, which would be seen as light.</summary>
    private static void clearInvisible(Span<byte> pixels)
    {
        foreach (ref uint pixel in MemoryMarshal.Cast<byte, uint>(pixels))
            if (pixel <= 0x00FFFFFF) pixel = 0;
    }

    private static unsafe void decode(string path, Span<byte> pixels, int width, int height, SKAlphaType alpha)
    {
        using var data = SKData.CreateCopy(File.ReadAllBytes(path));
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("it is no picture");
        if (codec.Info.Width != width || codec.Info.Height != height)
            throw new InvalidDataException($"it has {codec.Info.Width} × {codec.Info.Height} pixels, not {width} × {height}");
        fixed (byte* target = pixels)
        {
            var result = codec.GetPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, alpha), (IntPtr)target);
            if (result != SKCodecResult.Success) throw new InvalidDataException($"it is damaged ({result})");
        }
    }
}
