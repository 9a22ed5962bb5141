using System.Text;
using System.Text.Json;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A record as a file, and the copy beside it from the save before.</summary>
internal static class SaveFile
{
    /// <summary>Bytes; no record comes near it.</summary>
    private const long LargestFile = 1 << 20;

    public static string copyOf(string path) => path + ".old";

    public static string serialise<T>(T record) =>
        Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(record, typeof(T), SavedRecords.Default));

    /// <summary>Throws what <see cref="isFault"/> knows.</summary>
    public static T parse<T>(string text) where T : class =>
        JsonSerializer.Deserialize(Convert.FromBase64String(text), typeof(T), SavedRecords.Default) as T
            ?? throw new JsonException("There is no record.");

    /// <summary>A failing disk may claim any length, more than fits into the memory. Throws what <see cref="isFault"/> knows.</summary>
    public static T read<T>(string path) where T : class =>
        new FileInfo(path).Length <= LargestFile
            ? parse<T>(File.ReadAllText(path))
            : throw new IOException("The file is too long for a record.");

    /// <summary>At any moment the old record or the new one is whole. Throws what <see cref="isFault"/> knows.</summary>
    public static void write(string path, string text)
    {
        if (File.Exists(path) && File.ReadAllText(path) == text) return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var newPath = path + ".new";
        // A link there would lead the new record into another file.
        File.Delete(newPath);
        using (var stream = new FileStream(newPath, FileMode.Create))
        {
            stream.Write(Encoding.ASCII.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }

        if (File.Exists(path)) File.Move(path, copyOf(path), overwrite: true);
        File.Move(newPath, path);
    }

    /// <summary>Under a name that is still free, so that nothing is ever lost by it.</summary>
    public static void putAside(string path)
    {
        var number = 1;
        while (Path.Exists($"{path}.damaged{number}")) number++;
        try
        {
            // Also moves files, and a folder may stand where the file belongs.
            Directory.Move(path, $"{path}.damaged{number}");
        }
        catch (Exception exception) when (isFault(exception))
        {
            Log.error($"Could not put the damaged file [{path}] aside: {exception.Message}");
        }
    }

    /// <summary>Whether files can fail like that.</summary>
    public static bool isFault(Exception exception) =>
        exception is IOException or UnauthorizedAccessException or FormatException or JsonException;
}
