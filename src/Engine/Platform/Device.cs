using static SDL.SDL3;

namespace Redoubt.Engine;

/// <summary>What the system underneath offers besides its window.</summary>
public static class Device
{
    private const int UsualFrameRate = 60;

    /// <summary>Where the player's own files belong; it exists when asked for.</summary>
    public static string SaveFolder
    {
        get => field ??= SDL_GetPrefPath("", "Redoubt") is { Length: > 0 } path ? path : AppContext.BaseDirectory;
        set;
    }

    /// <summary>Frames a second that the program aims at.</summary>
    public static int TargetFrameRate { get; set; } = UsualFrameRate;

    /// <summary>The program ends after this frame.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Keeps the screen from going dark while nobody touches it.</summary>
    public static bool StaysAwake
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Graphics.Gl is null) return;
            if (value) SDL_DisableScreenSaver();
            else SDL_EnableScreenSaver();
        }
    }

    /// <summary>As if the player had closed the window.</summary>
    public static void quit() => IsQuitting = true;

    /// <summary>Opens a web page in the player's browser. Other kinds of link are refused, as they could start programs.</summary>
    public static bool openLink(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var address)
            || (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp))
        {
            Log.error($"Not a link to a web page: {link}");
            return false;
        }
        // Nobody is there to read it.
        if (Graphics.Gl is null) return true;
        if (SDL_OpenURL(address.AbsoluteUri)) return true;
        Log.error($"The link {link} can't be opened: {SDL_GetError()}");
        return false;
    }

    internal static void reset()
    {
        TargetFrameRate = UsualFrameRate;
        StaysAwake = IsQuitting = false;
    }
}
