using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Redoubt.Engine;

/// <summary>The window with its drawing context. F11 and Alt+Enter ask for the full screen, or for the way back.</summary>
public sealed unsafe partial class Window : IDisposable
{
    private const float UsualDotsPerInch = 96;
    private const int EmblemSize = 128;
    private const uint ErrorBox = 0x10;

    /// <summary>The window's frame and title need the rest.</summary>
    private const float LargestShareOfDisplay = 0.9f;

    private SDL_Window* window;
    private SDL_GLContextState* context;
    private readonly bool isSynchronous;

    /// <summary>The frame rate that the display's rhythm was last fitted to.</summary>
    private int pacedFor;

    /// <summary>The size is that of a usual display if it shall suit the one at hand, otherwise it holds as it is.</summary>
    public Window(string title, int width, int height, bool verticalSync = true, bool suitsDisplay = false)
    {
        CLibrary.keepNoLargeBlocks();
        // For task bars and volume controls, which would show the name of the runtime.
        SDL_SetAppMetadata(title, null, title);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw failure("There is no display to open a window on");
        if (suitsDisplay) (width, height) = suitDisplay(width, height);
        // Touches come as fingers only, not as a mouse besides; a pen comes as a mouse only.
        SDL_SetHint("SDL_TOUCH_MOUSE_EVENTS"u8, "0"u8);
        SDL_SetHint("SDL_PEN_TOUCH_EVENTS"u8, "0"u8);
        open(title, width, height, SDL_GL_CONTEXT_PROFILE_CORE, 3, 3);
        if (context is null) open(title, width, height, SDL_GL_CONTEXT_PROFILE_ES, 3, 0);
        if (context is null) throw failure("The window can't be drawn into (it needs OpenGL 3.3 or OpenGL ES 3.0)");
        SDL_SetWindowMinimumSize(window, 320, 180);
        isSynchronous = verticalSync;
        SDL_GL_SetSwapInterval(verticalSync ? 1 : 0);
        var gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        Graphics.connect(gl);
        measure();
    }

    public event WindowEventHandler? EventReceived;

    public event Action? FullscreenSwitched;

    /// <summary>The player or the system asked to end the program.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>Real pixels for each unit that mouse positions count in.</summary>
    public float PixelDensity { get; private set; } = 1;

    public bool IsMinimised => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    public bool IsFullscreen
    {
        get => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(window, value);
    }

    /// <summary>For a player who started the game from a folder and would see nothing at all. Nothing comes where there is no display.</summary>
    public static void tellFailure(string title, string text)
    {
        // Windows has a box of its own, for which no file of the game is needed.
        if (OperatingSystem.IsWindows()) showBox(0, text, title, ErrorBox);
        else SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
    }

    /// <summary>What the system shows for the window, as in its task bar.</summary>
    public void showEmblem(IPainting painting)
    {
        fixed (byte* pixels = PaintCache.draw(EmblemSize, EmblemSize, canvas => painting.paint(canvas, new(EmblemSize))))
        {
            var surface = SDL_CreateSurfaceFrom(EmblemSize, EmblemSize, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, EmblemSize * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Handles what has happened to the window and hands every event on. Call it first in each frame.</summary>
    public void handleEvents()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            switch (next.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    IsClosing = true;
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                case SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                    pacedFor = 0;
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when !next.key.repeat && switchesFullscreen(next.key):
                    FullscreenSwitched?.Invoke();
                    continue;
            }
            EventReceived?.Invoke(next);
        }
        measure();
    }

    /// <summary>Shows what was drawn since the last call; waits for the display with vertical sync.</summary>
    public void present()
    {
        if (isSynchronous && pacedFor != Device.TargetFrameRate) pace();
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        if (window is null) return;
        Graphics.disconnect();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        window = null;
    }

    /// <summary>Every picture stays for the same number of the display's own frames: an even rhythm at any refresh rate.</summary>
    private void pace()
    {
        pacedFor = Device.TargetFrameRate;
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        var refreshRate = mode is null ? 0 : mode->refresh_rate;
        SDL_GL_SetSwapInterval(Math.Max(1, (int)(refreshRate / pacedFor + 0.1f)));
    }

    /// <summary>Larger where the display's dots are small, so that everybody can read it, but never larger than the free space.</summary>
    private static (int Width, int Height) suitDisplay(int width, int height)
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect space;
        if (!SDL_GetDisplayUsableBounds(display, &space)) return (width, height);
        var largest = LargestShareOfDisplay * Math.Min((float)space.w / width, (float)space.h / height);
        var scale = Math.Min(SDL_GetDisplayContentScale(display), largest);
        return scale > 0 ? ((int)(width * scale), (int)(height * scale)) : (width, height);
    }

    private void open(string title, int width, int height, int profile, int major, int minor)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, profile);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, major);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, minor);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        window = SDL_CreateWindow(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window is null) return;
        context = SDL_GL_CreateContext(window);
        if (context is null) SDL_DestroyWindow(window);
    }

    private static bool switchesFullscreen(in SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_F11 || (key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int showBox(nint owner, string text, string title, uint kind);

    private static InvalidOperationException failure(string text) => new($"{text}: {SDL_GetError()}");

    private void measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (width > 0 && height > 0) Screen.Size = new Vector2(width, height);
        PixelDensity = SDL_GetWindowPixelDensity(window);
        // Some systems don't know it.
        Screen.DotsPerInch = UsualDotsPerInch * (SDL_GetWindowDisplayScale(window) is > 0 and var scale ? scale : 1);
    }
}
