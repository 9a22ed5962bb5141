using static SDL.SDL3;

namespace Redoubt.Engine;

/// <summary>What the system underneath offers besides its window.</summary>
public static class Device
{
    /// <summary>Where the player's own files belong; it exists when asked for.</summary>
    public static string SaveFolder
    {
        get => field ??= SDL_GetPrefPath("", "Redoubt") is { Length: > 0 } path ? path : AppContext.BaseDirectory;
        set;
    }

    /// <summary>Opens a web page in the player's browser. Other kinds of link are refused, as they could start programs.</summary>
    public static bool openLink(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var address) || (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp))
        {
            Log.error($"Not a link to a web page: {link}");
            return false;
        }
        if (SDL_OpenURL(address.AbsoluteUri)) return true;
        Log.error($"The link {link} can't be opened: {SDL_GetError()}");
        return false;
    }
}
