/*
 * Remembers which database entries the player has met, as a list for the save file and a set for
 * quick lookup. The set is built from the list at the first query, so the list must be filled
 * before that. Each subclass only names its own file.
 */
namespace Redoubt;

/// <summary>The entries of the tactical database that the player has met, in that order.</summary>
public abstract class DiscoveredTacticalDatabaseEntries
{
    private HashSet<int>? discoveredEntryIdsLookup;

    public List<int> DiscoveredEntryIds { get; set; } = [];

    private HashSet<int> Lookup => discoveredEntryIdsLookup ??= [.. DiscoveredEntryIds];

    public bool isDiscovered(int id) => Lookup.Contains(id);

    public void addDiscoveredEntry(int id)
    {
        // The set refuses an id it already holds, so the list gets no duplicates and keeps the
        // order of discovery.
        if (Lookup.Add(id)) DiscoveredEntryIds.Add(id);
    }
}

public sealed class DiscoveredEnemyUnits : DiscoveredTacticalDatabaseEntries, ISavedRecord
{
    public static string FileName => "deu.dat";
}

public sealed class DiscoveredPlayerUnits : DiscoveredTacticalDatabaseEntries, ISavedRecord
{
    public static string FileName => "dpu.dat";
}

public sealed class DiscoveredTutorialEntries : DiscoveredTacticalDatabaseEntries, ISavedRecord
{
    public static string FileName => "dte.dat";
}
