using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>
/// The pixels of a picture on their way to the graphics device. Outside the garbage collector's care, which would keep
/// hundreds of megabytes long after the last use.
/// </summary>
internal sealed unsafe class PictureMemory : IDisposable
{
    /// <summary>Half and quarter size. Few only: the neighbours in an atlas would bleed into the smallest ones.</summary>
    public const int SmallerCopies = 2;

    private readonly int size;
    private byte* start;

    private PictureMemory(int size)
    {
        this.size = size;
        start = (byte*)NativeMemory.Alloc((nuint)size);
    }

    // For one whose texture is dropped before it arrives.
    ~PictureMemory() => free();

    /// <summary>Of the picture, then of its smaller copies.</summary>
    public PictureFormat Format { get; private init; }

    public Span<byte> Bytes => new(start, size);

    /// <summary>The picture with its smaller copies behind it, so that the game's thread only has to send them.</summary>
    public static PictureMemory read(Picture picture, PictureFormat format)
    {
        int width = picture.Width, height = picture.Height;
        var compresses = format == PictureFormat.Blocks;
        if (format == PictureFormat.HalfSize && picture.Atlas.Count == 0) format = PictureFormat.Plain;
        var size = plainSize(width, height, copy: 0);
        var plain = new PictureMemory(compresses ? size : Enumerable.Range(0, SmallerCopies + 1).Sum(copy => plainSize(width, height, copy)))
        {
            Format = format,
        };
        plain.Bytes[..size].Clear();
        picture.write(plain.Bytes[..size]);
        if (!compresses)
        {
            addSmallerCopies(plain.Bytes, width, height);
            return plain;
        }

        using (plain) return compress(plain.Bytes, width, height);
    }

    /// <summary>Pixels that are kept by the processor, with their smaller copies.</summary>
    public static PictureMemory copy(ReadOnlySpan<byte> pixels, int width, int height)
    {
        var copied = new PictureMemory(Enumerable.Range(0, SmallerCopies + 1).Sum(copy => plainSize(width, height, copy)));
        pixels.CopyTo(copied.Bytes);
        addSmallerCopies(copied.Bytes, width, height);
        return copied;
    }

    /// <summary>Bytes of the picture or of one of its smaller copies, unpacked.</summary>
    public static int plainSize(int width, int height, int copy) => reduce(width, copy) * reduce(height, copy) * 4;

    public void Dispose()
    {
        free();
        GC.SuppressFinalize(this);
    }

    private static void addSmallerCopies(Span<byte> pixels, int width, int height)
    {
        for (var copy = 0; copy < SmallerCopies; copy++)
        {
            var smaller = pixels[plainSize(width, height, copy)..];
            halve(MemoryMarshal.Cast<byte, uint>(pixels), MemoryMarshal.Cast<byte, uint>(smaller), reduce(width, copy), reduce(height, copy));
            pixels = smaller;
        }
    }

    private static PictureMemory compress(Span<byte> pixels, int width, int height)
    {
        var packed = new PictureMemory(packedSize(width, height)) { Format = PictureFormat.Blocks };
        var rest = packed.Bytes;
        for (var copy = 0; copy <= SmallerCopies; copy++)
        {
            int copyWidth = reduce(width, copy), copyHeight = reduce(height, copy);
            BlockCompression.compress(pixels, copyWidth, copyHeight, rest);
            rest = rest[BlockCompression.size(copyWidth, copyHeight)..];
            var colours = MemoryMarshal.Cast<byte, uint>(pixels);
            if (copy < SmallerCopies) halve(colours, colours, copyWidth, copyHeight);
        }

        return packed;
    }

    public static int packedSize(int width, int height)
    {
        var size = 0;
        for (var copy = 0; copy <= SmallerCopies; copy++) size += BlockCompression.size(reduce(width, copy), reduce(height, copy));
        return size;
    }

    /// <summary>The length of a side in a smaller copy, as the graphics device counts it.</summary>
    public static int reduce(int length, int copy) => Math.Max(length >> copy, 1);

    /// <summary>Each pixel becomes the mean of four, also in the same memory.</summary>
    private static void halve(ReadOnlySpan<uint> pixels, Span<uint> target, int width, int height)
    {
        int newWidth = reduce(width, 1), newHeight = reduce(height, 1);
        int right = width > 1 ? 1 : 0, below = height > 1 ? width : 0;
        for (var y = 0; y < newHeight; y++)
            for (var x = 0; x < newWidth; x++)
            {
                var at = y * 2 * width + x * 2;
                target[y * newWidth + x] = mean(pixels[at], pixels[at + right], pixels[at + below], pixels[at + below + right]);
            }
    }

    private static uint mean(uint a, uint b, uint c, uint d)
    {
        // Two channels at a time, with room between them for the sum.
        const uint every2nd = 0x00FF00FF, half = 0x00020002;
        var low = (a & every2nd) + (b & every2nd) + (c & every2nd) + (d & every2nd) + half;
        var high = (a >> 8 & every2nd) + (b >> 8 & every2nd) + (c >> 8 & every2nd) + (d >> 8 & every2nd) + half;
        return (low >> 2 & every2nd) | (high >> 2 & every2nd) << 8;
    }

    private void free()
    {
        NativeMemory.Free(start);
        start = null;
    }
}
