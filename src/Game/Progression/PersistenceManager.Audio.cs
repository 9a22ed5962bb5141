/*
 * Saves and loads the audio settings through the shared serializeData and deserializeData, in one
 * file of their own.
 */
namespace Redoubt;

public static partial class PersistenceManager
{
    private const string audioSettingsFileName = "as.dat";

    /// <summary>
    /// A failed write is logged, not thrown.
    /// </summary>
    public static void save(AudioSettings record) => serializeData(record, audioSettingsFileName, SavedRecords.Default.AudioSettings);

    /// <summary>None before the player has changed a volume.</summary>
    public static AudioSettings? loadAudioSettings() =>
        deserializeData(audioSettingsFileName, SavedRecords.Default.AudioSettings);
}
