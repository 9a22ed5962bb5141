/*
 * Saves and loads the display settings in one file through the shared helpers; a damaged file
 * gives default settings, not null.
 */
namespace Redoubt;

public static partial class PersistenceManager
{
    /// <summary>
    /// Equal to DisplaySettings.FileName; change both together.
    /// </summary>
    private const string displaySettingsFileName = "ds.dat";

    public static void save(DisplaySettings record) =>
        serializeData(record, displaySettingsFileName, SavedRecords.Default.DisplaySettings);

    /// <summary>None before the player has changed one.</summary>
    public static DisplaySettings? loadDisplaySettings() =>
        deserializeData(displaySettingsFileName, SavedRecords.Default.DisplaySettings);
}
