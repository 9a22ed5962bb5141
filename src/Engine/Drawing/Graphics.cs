using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Redoubt.Engine;

/// <summary>
/// Draws the world once a frame, after all other hooks. Without a window nothing is drawn, but cameras still tell renderers
/// whether they are seen.
/// </summary>
public static class Graphics
{
    private static readonly List<IDrawSource> sources = [];
    private static readonly DrawPass pass = new(new RenderQueue());
    private static GraphicsDevice? device;

    internal static GL? Gl { get; private set; }

    /// <summary>No graphics chip: the processor draws every pixel.</summary>
    internal static bool IsSoftware { get; private set; }

    /// <summary>How pictures are sent to the device, which chooses it when the window opens.</summary>
    public static PictureFormat PictureFormat { get; set; }

    /// <summary>Bytes that pictures take on the graphics device now.</summary>
    public static long PictureMemory => PictureTextures.DeviceMemory;

    /// <summary>On for frames that nobody will see, as when several are simulated for each that is shown.</summary>
    public static bool SkipsFrames { get; set; }

    /// <summary>
    /// When off, the game never waits for a picture: one that is still being read appears a moment later.
    /// </summary>
    public static bool WaitsForPictures { get; set; } = true;

    /// <summary>Whether pictures are on their way that the game could wait for, as behind a loading screen.</summary>
    public static bool IsLoadingPictures => !WaitsForPictures && PictureTextures.AreArriving;

    /// <summary>Does all the work of a frame but leaves the device alone, to measure one without the other.</summary>
    public static bool IsDeviceIdle { get; set; }

    /// <summary>False in runs without a window.</summary>
    internal static bool IsDrawing => device is not null;

    /// <summary>How many draw calls the last frame took.</summary>
    public static int DrawCalls { get; private set; }

    /// <summary>From now on the source draws in every pass.</summary>
    public static void add(IDrawSource source) => sources.Add(source);

    public static void remove(IDrawSource source) => sources.Remove(source);

    /// <summary>Begins to read the pictures that an object and all below it show, beside the game.</summary>
    public static void preparePictures(SceneObject sceneObject)
    {
        if (device is null) return;
        var users = new List<IPictureUser>();
        sceneObject.getComponentsInChildren(users, includeInactive: true);
        foreach (var user in users) user.preparePictures();
    }

    /// <summary>Begins to read the pictures of the atlas that a sprite is part of.</summary>
    public static void preparePictures(Sprite sprite)
    {
        if (device is not null) SpriteShape.preparePictures(sprite);
    }

    /// <summary>Draws the frame: each enabled camera in its order, then what lies over the screen.</summary>
    public static void draw()
    {
        Renderer.tidy();
        PaintCache.startFrame();
        var cameras = Camera.EnabledCameras;
        if (WritesNow)
        {
            Lifecycle.runBeforeDrawingHooks();
            device!.DrawCalls = 0;
            PictureTextures.send(Gl!);
            if (!WaitsForPictures) device.prepareNextProgram();
            if (cameras.Count == 0) device.begin(null, Screen.Size, Colour.Black);
            for (var i = 0; i < cameras.Count; i++) drawCamera(cameras[i], null, Screen.Size, isLive: true);
            drawOverScreen();
            DrawCalls = device.DrawCalls;
        }

        Renderer.tellAllVisibility();
    }

    /// <summary>Draws once more and writes the picture into a PNG file.</summary>
    public static unsafe void saveScreenshot(string path)
    {
        if (Gl is null) throw new InvalidOperationException("There is no window to take a picture of.");
        // What was presented is no longer ours to read.
        SkipsFrames = false;
        draw();
        int width = Screen.Width, height = Screen.Height;
        var pixels = new byte[width * height * 4];
        var upright = new byte[pixels.Length];
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        fixed (byte* target = pixels) Gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, target);
        for (var row = 0; row < height; row++)
            pixels.AsSpan((height - 1 - row) * width * 4, width * 4).CopyTo(upright.AsSpan(row * width * 4));
        fixed (byte* source = upright)
        {
            using var picture = new SKPixmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), (IntPtr)source);
            using var file = File.Create(path);
            picture.Encode(file, SKEncodedImageFormat.Png, 100);
        }
    }

    internal static void connect(GL gl)
    {
        Gl = gl;
        var renderer = gl.GetStringS(StringName.Renderer);
        IsSoftware = renderer.Contains("llvmpipe") || renderer.Contains("softpipe") || renderer.Contains("SwiftShader");
        // Unpacking blocks in each frame would cost a processor too much.
        PictureFormat = !IsSoftware && hasBlockCompression(gl) ? PictureFormat.Blocks : PictureFormat.HalfSize;
        device = new GraphicsDevice(gl);
    }

    private static bool hasBlockCompression(GL gl)
    {
        gl.GetInteger(GetPName.NumExtensions, out var count);
        for (var i = 0u; i < count; i++)
            if (gl.GetStringS(StringName.Extensions, i).EndsWith("_texture_compression_bptc")) return true;
        return false;
    }

    internal static void disconnect()
    {
        Gl = null;
        device = null;
    }

    internal static void reset()
    {
        sources.Clear();
        SkipsFrames = false;
        WaitsForPictures = true;
        PictureTextures.reset();
        DebugLines.reset();
        Renderer.reset();
        Camera.reset();
        VirtualCamera.reset();
        Screen.reset();
    }

    internal static void drawInto(Camera camera, RenderTexture target)
    {
        if (device is null) return;
        Renderer.tidy();
        // The frames before may not have been drawn.
        Lifecycle.runBeforeDrawingHooks();
        drawCamera(camera, target, new(target.Width, target.Height), isLive: false);
    }

    /// <summary>Whether the present frame is drawn.</summary>
    internal static bool WritesNow => device is not null && !SkipsFrames;

    private static void drawCamera(Camera camera, RenderTexture? target, Vector2 size, bool isLive)
    {
        var aspectRatio = size.X / size.Y;
        camera.prepare(aspectRatio);
        pass.Camera = camera;
        pass.PixelSize = size;
        pass.CullingMask = camera.CullingMask;
        pass.ViewPosition = camera.ViewPosition;
        pass.ViewForward = camera.ViewForward;
        pass.ViewProjection = camera.viewProjection(aspectRatio);
        // Texture rows count from the top, those of the device from the bottom.
        if (target is not null) pass.ViewProjection *= Matrix4x4.CreateScale(1, -1, 1);

        var frame = Time.FrameCount;
        foreach (var renderer in CollectionsMarshal.AsSpan(Renderer.All))
        {
            if (renderer is null || !pass.shows(renderer.SceneObject.Layer)) continue;
            if (renderer.drawIfSeen(pass, camera) && isLive) renderer.SeenInFrame = frame;
        }
        for (var i = 0; i < sources.Count; i++) sources[i].draw(pass);
        device!.begin(target, size, camera.Background);
        device.draw(pass, isFlipped: target is not null);
        ScreenEffects.draw(camera, device, pass, isFlipped: target is not null);
    }

    private static void drawOverScreen()
    {
        pass.Camera = null;
        pass.PixelSize = Screen.Size;
        pass.CullingMask = Camera.Main?.CullingMask ?? -1;
        usePixels();
        for (var i = 0; i < sources.Count; i++) sources[i].draw(pass);
        device!.draw(pass, isFlipped: false);
    }

    /// <summary>Positions in the pass count in pixels from the lower left.</summary>
    private static void usePixels()
    {
        pass.ViewPosition = default;
        pass.ViewForward = Vector3.UnitZ;
        pass.ViewProjection = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, pass.PixelSize.X, 0, pass.PixelSize.Y, -1000, 1000);
    }
}
