using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// What can be changed after the game was sold: today only where it is reviewed. It asks once in a run; the last answer holds for
/// runs in which none arrives.
/// </summary>
public sealed class RemoteConfigManager : SingletonManager
{
    public const string DO_OVERRIDE_ANDROID_STORE_URL_REMOTE_KEY = "doOverrideAndroidStoreUrl";
    public const string ANDROID_STORE_URL_REMOTE_KEY = "androidStoreUrl";

    public IRemoteConfiguration Source { get; set; } = null!;

    private string? appUrlOverride;
    private bool remoteSettingRetrieved;

    /// <summary>The review page to open instead of the usual one, or none.</summary>
    public string? AppUrlOverride
    {
        get
        {
            if (remoteSettingRetrieved) return appUrlOverride;
            var cached = PersistenceManager.load<RemoteConfigData>();
            if (cached is null) logError("Remote settings were not retrieved, and no earlier ones exist");
            return appUrlOverride = onlyWebPage(cached?.LastRetrievedAppUrl);
        }
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        Source.fetch(applyRemoteSettings);
    }

    private void applyRemoteSettings(RemoteAnswer answer)
    {
        // The service also reports what it had before.
        if (!answer.IsFromServer || !this.exists()) return;
        remoteSettingRetrieved = true;
        if (answer.Settings is null)
        {
            logError("The remote answer holds no settings");
            return;
        }

        appUrlOverride = getAppUrlOverride(answer.Settings);
        cacheRemoteData();
    }

    private static string? getAppUrlOverride(IReadOnlyDictionary<string, string> settings) =>
        settings.GetValueOrDefault(DO_OVERRIDE_ANDROID_STORE_URL_REMOTE_KEY) == "true"
            ? onlyWebPage(settings.GetValueOrDefault(ANDROID_STORE_URL_REMOTE_KEY))
            : null;

    private void cacheRemoteData()
    {
        // The same answer comes at nearly every start.
        if (PersistenceManager.load<RemoteConfigData>() is { } cached && cached.LastRetrievedAppUrl == appUrlOverride) return;
        PersistenceManager.save(new RemoteConfigData { LastRetrievedAppUrl = appUrlOverride });
    }

    /// <summary>Any other link could start a program on the player's machine.</summary>
    private static string? onlyWebPage(string? link) =>
        Uri.TryCreate(link, UriKind.Absolute, out var address) && address.Scheme == Uri.UriSchemeHttps ? link : null;
}
