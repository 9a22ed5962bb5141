using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The player's progress in small files, one record each: JSON, written as Base64. A file that can't be read is put aside, and
/// the copy from the save before it takes its place. What can't be written holds for as long as the game runs.
/// </summary>
public static class PersistenceManager
{
    private const string saveFolderName = "gd";

    /// <summary>By path; tried again at each save.</summary>
    private static readonly Dictionary<string, string> unsaved = [];

    private static SavingTrouble known;
    private static SavingTrouble untold;

    static PersistenceManager() => GameLoop.Resetting += reset;

    /// <summary>All that was saved is gone: who holds a record begins anew.</summary>
    public static Callback OnSerialisedDataDeletedCallback { get; private set; } = new();

    private static string BasePersistentDataPath => Path.Combine(Device.SaveFolder, saveFolderName);

    public static void save<T>(T record) where T : class, ISavedRecord, new() => serializeData(record, pathOf<T>());

    /// <summary>None when it has never been saved.</summary>
    public static T? load<T>() where T : class, ISavedRecord, new() => deserializeData<T>(pathOf<T>());

    public static void save(int missionId, MissionData record) => serializeData(record, pathOf<MissionData>($"{missionId}"));

    /// <summary>None when the mission has no record yet.</summary>
    public static MissionData? loadMissionData(int missionId) => deserializeData<MissionData>(pathOf<MissionData>($"{missionId}"));

    /// <summary>Whether everything is gone but what the player's eyes need; if not, nothing has changed.</summary>
    public static bool deleteAll()
    {
        var display = load<DisplaySettings>();
        var folder = BasePersistentDataPath;
        if (!isFolderOurs()) return false;
        try
        {
            // Out of the way first: it is deleted whole or not at all.
            var doomed = folder + ".deleted";
            if (Directory.Exists(doomed)) Directory.Delete(doomed, recursive: true);
            if (Directory.Exists(folder))
            {
                Directory.Move(folder, doomed);
                Directory.Delete(doomed, recursive: true);
            }
            else
            {
                Log.info($"Not deleting directory at path [{folder}] because it doesn't exist");
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.error($"Could not delete the saved data in [{folder}] exception encountered [{exception.Message}]");
            if (Directory.Exists(folder))
            {
                report(SavingTrouble.NotSaved);
                return false;
            }
        }

        unsaved.Clear();
        if (display is not null) save(display);
        OnSerialisedDataDeletedCallback.invoke();
        return true;
    }

    /// <summary>What the player hasn't been told yet, one at a time and each only once.</summary>
    public static SavingTrouble takeTrouble()
    {
        var next = untold & (SavingTrouble)(-(int)untold);
        untold &= ~next;
        return next;
    }

    /// <summary>Lets another game use the files, and makes the folder free to be deleted.</summary>
    public static void close() => SaveFolderOwner.release();

    private static string pathOf<T>(string subFolder = "") where T : ISavedRecord =>
        Path.Combine(BasePersistentDataPath, subFolder, T.FileName);

    private static void serializeData<T>(T record, string path) where T : class, new()
    {
        var isOurs = isFolderOurs();
        // Damage since the last look must not push out the good copy.
        if (isOurs) deserializeData<T>(path);
        unsaved[path] = SaveFile.serialise(record);
        if (!isOurs) return;
        foreach (var (waiting, text) in unsaved.ToArray()) write(waiting, text);
    }

    private static void write(string path, string text)
    {
        try
        {
            SaveFile.write(path, text);
            unsaved.Remove(path);
        }
        catch (Exception exception) when (SaveFile.isFault(exception))
        {
            Log.error($"Could not save file [{path}] exception encountered [{exception.Message}] changes will be lost");
            report(SavingTrouble.NotSaved);
        }
    }

    /// <summary>None without a file; a fresh record when neither the file nor its copy can be read.</summary>
    private static T? deserializeData<T>(string path) where T : class, new()
    {
        var isOurs = isFolderOurs();
        if (unsaved.TryGetValue(path, out var text)) return SaveFile.parse<T>(text);
        var isDamaged = false;
        foreach (var file in (ReadOnlySpan<string>)[path, SaveFile.copyOf(path)])
        {
            if (!Path.Exists(file)) continue;
            try
            {
                return SaveFile.read<T>(file);
            }
            catch (Exception exception) when (SaveFile.isFault(exception))
            {
                Log.error($"Could not load file [{file}] exception encountered [{exception.Message}] resetting settings");
                isDamaged = true;
                if (!isOurs) continue;
                SaveFile.putAside(file);
                report(SavingTrouble.Damaged);
            }
        }

        return isDamaged ? new() : null;
    }

    private static bool isFolderOurs()
    {
        if (SaveFolderOwner.isOurs(Device.SaveFolder)) return true;
        report(SavingTrouble.OtherGameRuns);
        return false;
    }

    private static void report(SavingTrouble trouble)
    {
        untold |= trouble & ~known;
        known |= trouble;
    }

    private static void reset()
    {
        close();
        unsaved.Clear();
        known = untold = SavingTrouble.None;
        OnSerialisedDataDeletedCallback = new();
    }
}
