using System.Runtime.InteropServices;
using SkiaSharp;

namespace Redoubt.Engine;

/// <summary>
/// The pixels behind sprites: known by size at once, decoded only when something draws them.
/// Colours are premultiplied; light is stored as colour without alpha, so one blend mode draws solid and glowing parts.
/// </summary>
public sealed class Picture
{
    private readonly Func<byte[]> read;

    public Picture(string name, int width, int height, Func<byte[]> read)
    {
        Name = name;
        Width = width;
        Height = height;
        this.read = read;
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The texture made from this picture; kept here by the renderer, so that all sprites share one upload.</summary>
    public object? Upload { get; set; }

    /// <summary>RGBA, one byte each, premultiplied, top row first. Decodes on every call: upload once and drop the bytes.</summary>
    public byte[] pixels() => read();

    /// <summary>A picture file whose stored colours are premultiplied already, as the studio writes them.</summary>
    public static Picture fromBakedFile(string path, int width, int height) =>
        new(Path.GetFileNameWithoutExtension(path), width, height, () => clearInvisible(decode(File.ReadAllBytes(path), width, height, SKAlphaType.Unpremul)));

    /// <summary>An ordinary picture file; its colours are premultiplied while decoding.</summary>
    public static Picture fromFile(string path)
    {
        using var codec = SKCodec.Create(path) ?? throw new InvalidDataException($"{path} is not a picture that can be read.");
        var size = codec.Info;
        return new(Path.GetFileNameWithoutExtension(path), size.Width, size.Height,
            () => decode(File.ReadAllBytes(path), size.Width, size.Height, SKAlphaType.Premul));
    }

    /// <summary>Compression leaves any colour where alpha is 0, which would be seen as light.</summary>
    private static byte[] clearInvisible(byte[] pixels)
    {
        foreach (ref uint pixel in MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()))
            if (pixel <= 0x00FFFFFF) pixel = 0;
        return pixels;
    }

    private static unsafe byte[] decode(byte[] file, int width, int height, SKAlphaType alpha)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("Not a picture that can be read.");
        if (codec.Info.Width != width || codec.Info.Height != height)
            throw new InvalidDataException($"A picture is {codec.Info.Width} × {codec.Info.Height}, not {width} × {height}.");
        var pixels = new byte[width * height * 4];
        fixed (byte* target = pixels)
        {
            var result = codec.GetPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, alpha), (IntPtr)target);
            if (result != SKCodecResult.Success) throw new InvalidDataException($"A picture is damaged: {result}.");
        }
        return pixels;
    }
}
