namespace Redoubt;

/// <summary>Where <see cref="RemoteConfigManager"/> asks.</summary>
public interface IRemoteConfiguration
{
    /// <summary>Answers on the game's thread, at once or later, or never.</summary>
    void fetch(Action<RemoteAnswer> onAnswered);
}

/// <param name="IsFromServer">Else it is only what the source had before.</param>
public sealed record RemoteAnswer(bool IsFromServer, IReadOnlyDictionary<string, string>? Settings);
