using Silk.NET.OpenGL;

namespace Redoubt.Engine;

/// <summary>
/// Pixels for drawing: kept or made by the processor, sent to the graphics device when first drawn. Works without one.
/// </summary>
public class Texture : IDisposable
{
    private readonly Picture? picture;
    private byte[]? pixels;
    private Task<PictureMemory>? reading;
    private bool settingsChanged;

    // Rows that the device doesn't have yet. Two letters far apart in a page must not send all that lies between them.
    private readonly List<(int Top, int Bottom)> changes = [];

    /// <summary>A texture that shows a picture; its bytes are read when it is first drawn and then dropped.</summary>
    public Texture(Picture picture)
    {
        this.picture = picture;
        Name = picture.Name;
        Width = picture.Width;
        Height = picture.Height;
    }

    /// <summary>A texture of given pixels (premultiplied RGBA, top row first), empty at first when none are given.</summary>
    public Texture(string name, int width, int height, byte[]? pixels = null)
    {
        Name = name;
        Width = width;
        Height = height;
        this.pixels = pixels ?? new byte[width * height * 4];
        if (this.pixels.Length != width * height * 4)
            throw new ArgumentException($"{name} needs {width * height * 4} bytes of pixels.");
    }

    private protected Texture(string name, int width, int height, bool isTarget)
    {
        Name = name;
        Width = width;
        Height = height;
        IsTarget = isTarget;
    }

    public static Texture White { get; } = new("White", 1, 1, [255, 255, 255, 255]);

    public string Name { get; }

    public int Width { get; private protected set; }

    public int Height { get; private protected set; }

    /// <summary>Outside 0..1 the texture repeats; otherwise its edge pixels go on.</summary>
    public bool Repeats
    {
        get;
        set
        {
            field = value;
            settingsChanged = true;
        }
    }

    /// <summary>Keeps smaller copies, for things drawn smaller than their pixels.</summary>
    public bool HasSmallerCopies { get; init; } = true;

    internal bool IsChanged => settingsChanged || changes.Count > 0;

    internal bool IsTarget { get; }

    internal uint Handle { get; private protected set; }

    /// <summary>The youngest scene that asked for it.</summary>
    internal int SceneNumber { get; private set; }

    /// <summary>Bytes that it takes on the graphics device.</summary>
    internal long DeviceMemory { get; private set; }

    /// <summary>How many <see cref="PictureLoan"/>s hold it.</summary>
    internal int Borrowers { get; set; }

    internal bool IsBeingRead => reading is not null;

    /// <summary>The picture has been read and waits for the device.</summary>
    internal bool IsRead => reading is { IsCompleted: true };

    /// <summary>Has the picture read beside the game soon, so that its first drawing holds nothing up.</summary>
    public void prepare()
    {
        if (picture is null || Graphics.Gl is null) return;
        SceneNumber = PictureTextures.SceneNumber;
        if (Handle == 0) PictureTextures.announce(this);
    }

    /// <summary>Nobody waits for it any more.</summary>
    internal void stopReading() => reading = null;

    internal void startReading() => reading = Task.Run(() => PictureMemory.read(picture!, Graphics.PictureFormat));

    /// <summary>Writes a rectangle (premultiplied RGBA, top row first) of a texture that was made from pixels.</summary>
    public void setPixels(int x, int y, int width, int height, ReadOnlySpan<byte> source)
    {
        if (pixels is null) throw new InvalidOperationException($"The pixels of {Name} can't be written.");
        for (var row = 0; row < height; row++)
            source.Slice(row * width * 4, width * 4).CopyTo(pixels.AsSpan(((y + row) * Width + x) * 4));
        noteChange(y, y + height);
    }

    private void noteChange(int top, int bottom)
    {
        for (var i = changes.Count - 1; i >= 0; i--)
        {
            var other = changes[i];
            if (other.Bottom < top || other.Top > bottom) continue;
            (top, bottom) = (Math.Min(top, other.Top), Math.Max(bottom, other.Bottom));
            changes.RemoveAt(i);
        }
        changes.Add((top, bottom));
    }

    /// <summary>Frees the memory of the graphics device; drawing it again uploads it again.</summary>
    public virtual void Dispose()
    {
        if (Handle != 0) Graphics.Gl?.DeleteTexture(Handle);
        Handle = 0;
        GC.SuppressFinalize(this);
    }

    /// <summary>Whether it can be drawn without holding the game up; if not, it will be soon.</summary>
    internal bool isReady()
    {
        if (Handle != 0 || picture is null || PictureTextures.WaitsNow) return true;
        prepare();
        return false;
    }

    /// <summary>Makes this the texture of the active unit, sending what changed.</summary>
    internal void bind(GL gl)
    {
        var isNew = Handle == 0;
        if (isNew)
        {
            SceneNumber = PictureTextures.SceneNumber;
            Handle = gl.GenTexture();
            settingsChanged = true;
        }
        gl.BindTexture(TextureTarget.Texture2D, Handle);
        if (isNew && picture is not null) uploadPicture(gl, picture);
        else if (isNew || changes.Count > 0) upload(gl, pixels, isNew);
        if (settingsChanged) applySettings(gl);
        if (isNew && picture is not null) PictureTextures.add(this);
    }

    private void uploadPicture(GL gl, Picture source)
    {
        using var memory = reading?.Result ?? PictureMemory.read(source, Graphics.PictureFormat);
        reading = null;
        ReadOnlySpan<byte> bytes = memory.Bytes;
        switch (memory.Format)
        {
            case PictureFormat.Plain:
                uploadCopies(gl, bytes, Width, Height, PictureMemory.SmallerCopies);
                break;
            case PictureFormat.HalfSize:
                bytes = bytes[PictureMemory.plainSize(Width, Height, copy: 0)..];
                uploadCopies(gl, bytes, PictureMemory.reduce(Width, 1), PictureMemory.reduce(Height, 1), PictureMemory.SmallerCopies - 1);
                break;
            case PictureFormat.Blocks:
                uploadBlocks(gl, bytes);
                break;
        }

        DeviceMemory = bytes.Length;
    }

    /// <summary>The other threads have made the smaller copies: a device made of software would take longer than for all the rest.</summary>
    private static unsafe void uploadCopies(GL gl, ReadOnlySpan<byte> pixels, int width, int height, int copies)
    {
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, copies);
        for (var copy = 0; copy <= copies; copy++)
        {
            fixed (byte* data = pixels)
                gl.TexImage2D(TextureTarget.Texture2D, copy, InternalFormat.Rgba8, (uint)PictureMemory.reduce(width, copy),
                    (uint)PictureMemory.reduce(height, copy), 0, PixelFormat.Rgba, PixelType.UnsignedByte, data);
            pixels = pixels[PictureMemory.plainSize(width, height, copy)..];
        }
    }

    private unsafe void uploadBlocks(GL gl, ReadOnlySpan<byte> blocks)
    {
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, PictureMemory.SmallerCopies);
        for (var copy = 0; copy <= PictureMemory.SmallerCopies; copy++)
        {
            int width = PictureMemory.reduce(Width, copy), height = PictureMemory.reduce(Height, copy);
            var size = BlockCompression.size(width, height);
            fixed (byte* data = blocks)
                gl.CompressedTexImage2D(TextureTarget.Texture2D, copy, InternalFormat.CompressedRgbaBptcUnorm, (uint)width,
                    (uint)height, 0, (uint)size, data);
            blocks = blocks[size..];
        }
    }

    private unsafe void upload(GL gl, ReadOnlySpan<byte> source, bool isNew)
    {
        if (Graphics.IsSoftware && HasSmallerCopies && !IsTarget && !source.IsEmpty)
        {
            using var copies = PictureMemory.copy(source, Width, Height);
            uploadCopies(gl, copies.Bytes, Width, Height, PictureMemory.SmallerCopies);
            changes.Clear();
            return;
        }

        fixed (byte* data = source)
        {
            if (isNew)
                gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Width, (uint)Height, 0, PixelFormat.Rgba,
                    PixelType.UnsignedByte, data);
            else
                foreach (var (top, bottom) in changes)
                    gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, top, (uint)Width, (uint)(bottom - top), PixelFormat.Rgba,
                        PixelType.UnsignedByte, data + top * Width * 4);
        }
        changes.Clear();
        if (HasSmallerCopies && !IsTarget)
        {
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, PictureMemory.SmallerCopies);
            gl.GenerateMipmap(TextureTarget.Texture2D);
        }
    }

    private void applySettings(GL gl)
    {
        settingsChanged = false;
        var wrap = Repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge;
        // Blending two sizes as well costs a processor that draws by itself a third of its time.
        var smaller = Graphics.IsSoftware ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.LinearMipmapLinear;
        var far = HasSmallerCopies && !IsTarget ? smaller : TextureMinFilter.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)far);
    }

    public override string ToString() => Name;
}
