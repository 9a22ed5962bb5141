namespace Redoubt;

/// <summary>A record with a file of its own. Its kind must also stand in <see cref="SavedRecords"/>.</summary>
public interface ISavedRecord
{
    /// <summary>Never changed: players have such files.</summary>
    static abstract string FileName { get; }
}
