using Redoubt.Engine;

namespace Redoubt;

/// <summary>Opens the page where players review the game.</summary>
/// <param name="storePage">The usual one; empty while the game has none.</param>
public sealed class GameExternalRatingHelper(string storePage)
{
    private string? url;

    /// <summary>The page of the first request stays for the whole run.</summary>
    public void requestAppReview(RemoteConfigManager remoteConfigManager)
    {
        url ??= remoteConfigManager.AppUrlOverride ?? storePage;
        if (url.Length == 0) Log.warning("Unable to open URL, invalid OS");
        else Device.openLink(url);
    }
}
