using Redoubt.Engine;
using Redoubt.Studio.Models;

namespace Redoubt.Studio.Packing;

/// <summary>
/// What the baked sets take as files and on the graphics device, and what the finished game will take if the sets still to
/// come are like those that are there.
/// </summary>
public static class SizeCommand
{
    private const double Mega = 1 << 20;

    /// <summary>What the finished game may take.</summary>
    private const int MostFiles = 120, MostMemory = 400;

    /// <summary>What sets are of, the sheet that tells, how many the game will have, and how many of them one mission shows.</summary>
    private static readonly (string Name, string Sheet, int Finished, int AtOnce)[] kinds =
    [
        ("towers", "Turret", 20, 20),
        ("enemies", "Death", 10, 10),
        ("grounds", "Tiles", 12, 1),
    ];

    public static int run(string[] arguments)
    {
        var sets = new List<(string Kind, double File, double Memory)>();
        foreach (var set in Catalogue.All)
        {
            var path = Path.Combine(Project.Assets, set.Folder, set.Name + ".atlas");
            if (!File.Exists(path)) continue;
            var kind = Array.Find(kinds, kind => set.Clips.Exists(clip => clip.Name == kind.Sheet)).Name ?? "other";
            var (file, memory) = measure(path);
            sets.Add((kind, file, memory));
            print(set.Name, file, memory, kind);
            if (!File.Exists(CloseUps.file(set))) continue;
            (file, memory) = measure(CloseUps.file(set));
            print($"{set.Name}, close-ups", file, memory, "only while they are shown");
        }

        double all = new DirectoryInfo(Project.Assets).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length) / Mega;
        double files = all, shown = sets.Sum(set => set.Memory);
        print("\nAll assets now", all, shown, "");
        foreach (var (name, _, finished, atOnce) in kinds)
        {
            var known = sets.FindAll(set => set.Kind == name);
            if (known.Count == 0) continue;
            double file = known.Average(set => set.File), memory = known.Average(set => set.Memory);
            files += Math.Max(0, finished - known.Count) * file;
            shown += (atOnce - known.Count) * memory;
            print($"{known.Count} of {finished} {name}, each", file, memory, "");
        }

        print("Finished, all units on one field", files, shown, $"at most {MostFiles} and {MostMemory}");
        return files <= MostFiles && shown <= MostMemory ? 0 : 1;
    }

    /// <summary>What an atlas takes with its pictures, in MiB.</summary>
    public static (double File, double Memory) measure(string atlas) =>
    (
        Directory.GetFiles(Path.GetDirectoryName(atlas)!, Path.GetFileNameWithoutExtension(atlas) + ".*").Sum(file => new FileInfo(file).Length) / Mega,
        SpriteAtlas.open(atlas).Pictures.Sum(picture => picture.DeviceMemory) / Mega
    );

    private static void print(string what, double file, double memory, string more) =>
        Console.WriteLine(FormattableString.Invariant($"{what,-34}{file,6:0.0} MiB of files{memory,8:0.0} MiB of textures   {more}").TrimEnd());
}
