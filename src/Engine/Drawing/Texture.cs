using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Redoubt.Engine;

/// <summary>Pixels for drawing: kept or made by the processor, sent to the graphics device when first drawn. Works without one.</summary>
public class Texture : IDisposable
{
    private const int StandInSize = 32;

    private readonly Picture? picture;
    private byte[]? pixels;
    private Task<byte[]>? reading;
    private bool settingsChanged;
    private int changedTop = int.MaxValue;
    private int changedBottom;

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
        if (this.pixels.Length != width * height * 4) throw new ArgumentException($"{name} needs {width * height * 4} bytes of pixels.");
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

    /// <summary>Blends between pixels; off for hard pixels.</summary>
    public bool IsSmooth
    {
        get;
        set
        {
            field = value;
            settingsChanged = true;
        }
    } = true;

    /// <summary>Keeps smaller copies, for things drawn smaller than their pixels.</summary>
    public bool HasSmallerCopies { get; init; } = true;

    internal bool IsChanged => settingsChanged || changedTop < changedBottom;

    internal bool IsTarget { get; }

    internal uint Handle { get; private protected set; }

    /// <summary>The one texture of a picture, shared by all its sprites.</summary>
    public static Texture of(Picture picture) => PictureUpload.of(picture).Own;

    /// <summary>Opens a picture file. When that fails, an error names the file and the texture shows a checkerboard.</summary>
    public static Texture fromFile(string path)
    {
        try
        {
            return new Texture(Picture.fromFile(path));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.error($"The picture {path} can't be shown: {fault.Message}");
            return new Texture(path, StandInSize, StandInSize, standIn(StandInSize, StandInSize));
        }
    }

    /// <summary>Begins to read the picture beside the game, so that its first drawing holds nothing up.</summary>
    public void prepare()
    {
        if (picture != null && Handle == 0 && Graphics.Gl != null) reading ??= Task.Run(() => readPixels(picture));
    }

    /// <summary>Writes a rectangle (premultiplied RGBA, top row first) of a texture that was made from pixels.</summary>
    public void setPixels(int x, int y, int width, int height, ReadOnlySpan<byte> source)
    {
        if (pixels == null) throw new InvalidOperationException($"The pixels of {Name} can't be written.");
        for (int row = 0; row < height; row++)
            source.Slice(row * width * 4, width * 4).CopyTo(pixels.AsSpan(((y + row) * Width + x) * 4));
        changedTop = Math.Min(changedTop, y);
        changedBottom = Math.Max(changedBottom, y + height);
    }

    /// <summary>Frees the memory of the graphics device; drawing it again uploads it again.</summary>
    public virtual void Dispose()
    {
        if (Handle != 0) Graphics.Gl?.DeleteTexture(Handle);
        Handle = 0;
        GC.SuppressFinalize(this);
    }

    /// <summary>Makes this the texture of the active unit, sending what changed.</summary>
    internal void bind(GL gl)
    {
        bool isNew = Handle == 0;
        if (isNew)
        {
            Handle = gl.GenTexture();
            settingsChanged = true;
        }
        gl.BindTexture(TextureTarget.Texture2D, Handle);
        if (isNew) upload(gl, pixels ?? takePicture(), 0, Height, isNew: true);
        else if (changedTop < changedBottom) upload(gl, pixels, changedTop, changedBottom - changedTop, isNew: false);
        if (settingsChanged) applySettings(gl);
    }

    private unsafe void upload(GL gl, byte[]? source, int top, int rows, bool isNew)
    {
        fixed (byte* data = source)
        {
            if (isNew)
                gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Width, (uint)Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, data);
            else
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, top, (uint)Width, (uint)rows, PixelFormat.Rgba, PixelType.UnsignedByte, data + top * Width * 4);
        }
        if (HasSmallerCopies && !IsTarget)
        {
            // Few levels only: the neighbours in an atlas would bleed into the smallest ones.
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, 2);
            gl.GenerateMipmap(TextureTarget.Texture2D);
        }
        changedTop = int.MaxValue;
        changedBottom = 0;
    }

    private void applySettings(GL gl)
    {
        settingsChanged = false;
        var wrap = Repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge;
        var near = IsSmooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest;
        // Blending two sizes as well costs a processor that draws by itself a third of its time.
        var smaller = Graphics.IsSoftware ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.LinearMipmapLinear;
        var far = !IsSmooth ? TextureMinFilter.Nearest : HasSmallerCopies && !IsTarget ? smaller : TextureMinFilter.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)near);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)far);
    }

    private byte[]? takePicture()
    {
        if (picture == null) return null;
        byte[] read = reading?.Result ?? readPixels(picture);
        reading = null;
        return read;
    }

    /// <summary>The pixels of a picture, or a checkerboard when its file is broken.</summary>
    internal static byte[] readPixels(Picture picture)
    {
        try
        {
            return picture.pixels();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.error($"The picture {picture.Name} can't be shown: {fault.Message}");
            return standIn(picture.Width, picture.Height);
        }
    }

    private static byte[] standIn(int width, int height)
    {
        var squares = new byte[width * height * 4];
        var colours = MemoryMarshal.Cast<byte, uint>(squares.AsSpan());
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                colours[y * width + x] = ((x >> 3) + (y >> 3)) % 2 == 0 ? 0xFFFF00FF : 0xFF000000;
        return squares;
    }

    public override string ToString() => Name;
}
