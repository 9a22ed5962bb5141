/*
 * Writes each record as Base64 text of its JSON into a folder below Device.SaveFolder, and reads
 * it back. The public methods only choose file name and JSON type; serializeData and
 * deserializeData do the work. File errors are logged and not passed on, so a caller can't tell
 * that a save failed.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The player's progress in small files, one record each: JSON, written as Base64.</summary>
public static partial class PersistenceManager
{
    private const string saveFolderName = "gd";
    private const string missionDataFileName = "mdl.dat";

    private static string BasePersistentDataPath => Path.Combine(Device.SaveFolder, saveFolderName);

    public static void save(int missionId, MissionData record) =>
        serializeData(record, missionFile(missionId), SavedRecords.Default.MissionData);

    /// <summary>None when the mission has no record yet.</summary>
    public static MissionData? loadMissionData(int missionId) =>
        deserializeData(missionFile(missionId), SavedRecords.Default.MissionData);

    /// <summary>
    /// Each mission has its own subfolder: mission 3 is kept in 3/mdl.dat below the save folder.
    /// </summary>
    private static string missionFile(int missionId) => Path.Combine($"{missionId}", missionDataFileName);

    private static void serializeData<T>(T record, string fileName, JsonTypeInfo<T> type)
    {
        var path = Path.Combine(BasePersistentDataPath, fileName);
        var newPath = path + ".new";
        try
        {
            // Creates the mission's subfolder as well; if it exists already, nothing happens.
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // If this fails halfway, only the .new file is damaged, and the next save overwrites
            // it.
            File.WriteAllText(newPath, Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(record, type)));
            // The old record stays whole until the new one is.
            File.Move(newPath, path, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.error($"Could not save file [{fileName}] exception encountered [{exception.Message}] changes will be lost");
        }
    }

    /// <summary>None without a file; a damaged one is logged and counts as a fresh record.</summary>
    private static T? deserializeData<T>(string fileName, JsonTypeInfo<T> type) where T : class, new()
    {
        var path = Path.Combine(BasePersistentDataPath, fileName);
        if (!File.Exists(path)) return null;
        try
        {
            var json = Encoding.UTF8.GetString(Convert.FromBase64String(File.ReadAllText(path)));
            // The JSON text "null" gives no object, so it too becomes a fresh record.
            return JsonSerializer.Deserialize(json, type) ?? new();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException or JsonException)
        {
            // FormatException means broken Base64, JsonException broken or incomplete JSON. The
            // file itself stays as it is until the next save.
            Log.error($"Could not load file [{fileName}] exception encountered [{exception.Message}] resetting settings");
            return new();
        }
    }
}
