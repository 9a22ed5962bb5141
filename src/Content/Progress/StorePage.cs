namespace Redoubt.Content;

/// <summary>Where the game is sold. It isn't yet, so players are not asked to rate it.</summary>
internal sealed class StorePage : IRemoteConfiguration
{
    public const string Address = "";

    /// <summary>Shipped with the game: nothing is asked of the network.</summary>
    private static readonly Dictionary<string, string> settings = new()
    {
        [RemoteConfigManager.DO_OVERRIDE_ANDROID_STORE_URL_REMOTE_KEY] = "false",
        [RemoteConfigManager.ANDROID_STORE_URL_REMOTE_KEY] = "",
    };

    public void fetch(Action<RemoteAnswer> onAnswered) => onAnswered(new(IsFromServer: true, settings));
}
