using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>
/// The pixels of a picture on their way to the graphics device. Outside the garbage collector's care, which would keep
/// hundreds of megabytes long after the last use.
/// </summary>
internal sealed unsafe class PictureMemory : IDisposable
{
    private byte* start;

    private PictureMemory(int size) => start = (byte*)NativeMemory.AllocZeroed((nuint)size);

    // For one whose texture is dropped before it arrives.
    ~PictureMemory() => free();

    public byte* Start => start;

    public static PictureMemory read(Picture picture)
    {
        var size = picture.Width * picture.Height * 4;
        var memory = new PictureMemory(size);
        picture.write(new Span<byte>(memory.start, size));
        return memory;
    }

    public void Dispose()
    {
        free();
        GC.SuppressFinalize(this);
    }

    private void free()
    {
        NativeMemory.Free(start);
        start = null;
    }
}
