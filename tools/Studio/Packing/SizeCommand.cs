/*
 * Prints the size of each baked set and checks the totals against fixed limits. Each atlas is
 * measured together with the files that share its name, and sets without an atlas are skipped. The
 * exit code is 0 within the limits and 1 beyond them.
 */
using Redoubt.Engine;
using Redoubt.Studio.Models;

namespace Redoubt.Studio.Packing;

/// <summary>What the baked sets take as files and on the graphics device.</summary>
public static class SizeCommand
{
    private const double Mega = 1 << 20;

    /// <summary>
    /// Both in MiB; reaching a limit exactly still passes.
    /// </summary>
    private const int MostFiles = 120, MostMemory = 400;

    public static int run(string[] arguments)
    {
        double units = 0, largestGround = 0;
        foreach (var set in Catalogue.All)
        {
            var path = Path.Combine(Project.Assets, set.Folder, set.Name + ".atlas");
            if (!File.Exists(path)) continue;
            var (file, memory) = measure(path);
            // Only one field is shown at a time, so the largest tile set counts and the others
            // don't. Units of 200 with tiles of 60 and 90 make 290.
            if (set.Clips.Exists(clip => clip.Name == "Tiles")) largestGround = Math.Max(largestGround, memory);
            else units += memory;
            print(set.Name, file, memory);
            if (!File.Exists(CloseUps.file(set))) continue;
            (file, memory) = measure(CloseUps.file(set));
            print($"{set.Name}, close-ups", file, memory, "only while they are shown");
        }

        // Counts every file below the assets folder, so close-ups add to this total although their
        // textures are left out of the memory.
        var files = new DirectoryInfo(Project.Assets).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length) / Mega;
        var shown = units + largestGround;
        print("\nAll assets, all units on one field", files, shown, $"at most {MostFiles} and {MostMemory}");
        return files <= MostFiles && shown <= MostMemory ? 0 : 1;
    }

    /// <summary>What an atlas takes with its pictures, in MiB.</summary>
    public static (double File, double Memory) measure(string atlas) =>
    (
        Directory.GetFiles(Path.GetDirectoryName(atlas)!, Path.GetFileNameWithoutExtension(atlas) + ".*").Sum(file => new FileInfo(file).Length) / Mega,
        SpriteAtlas.open(atlas).Pictures.Sum(picture => picture.DeviceMemory) / Mega
    );

    private static void print(string what, double file, double memory, string more = "") =>
        Console.WriteLine(FormattableString.Invariant($"{what,-34}{file,6:0.0} MiB of files{memory,8:0.0} MiB of textures   {more}").TrimEnd());
}
