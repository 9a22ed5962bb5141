namespace Redoubt;

/// <summary>What the last answer from the network said, for runs without one.</summary>
public sealed class RemoteConfigData : ISavedRecord
{
    public static string FileName => "rem.dat";

    /// <summary>Where the game is reviewed; none for the usual page.</summary>
    public string? LastRetrievedAppUrl { get; set; }
}
