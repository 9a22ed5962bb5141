/*
 * Generates the C# class through which the content reaches its sounds by field name. write builds
 * the whole text in memory, with a header, one field for each recipe and the loading helpers, and
 * then compares it with the file on disk.
 */
using System.Text;

namespace Redoubt.Studio.Sound;

/// <summary>Writes the class by which the game's content names its sounds.</summary>
internal static class SoundIndex
{
    public static void write(string path, IReadOnlyList<SoundRecipe> recipes)
    {
        var text = new StringBuilder();
        text.Append("""
            // Written by "./studio sounds" from the recipes in tools/Studio/Sound.
            using Redoubt.Engine;

            namespace Redoubt.Content;

            /// <summary>The game's sounds. Where there are several of one kind, play any of them in turns.</summary>
            public static class Sounds
            {

            """);
        foreach (var recipe in recipes)
        {
            text.Append($"    /// <summary>{recipe.Purpose}</summary>\n");
            // The names must agree with SoundRecipe.FileNames: MachineGunShot with 3 variations
            // becomes loadAll("machine-gun-shot", 3), which loads the files numbered 1 to 3, while
            // a single one has no number.
            var field = recipe.Variations == 1
                ? $"AudioClip {recipe.Name} = load(\"{recipe.FileStem}\")"
                : $"AudioClip[] {recipe.Name} = loadAll(\"{recipe.FileStem}\", {recipe.Variations})";
            text.Append($"    public static readonly {field};\n\n");
        }
        // Not interpolated: the braces go into the class as they stand.
        text.Append("""
                private static AudioClip load(string name) => AudioClip.fromFile($"assets/sounds/{name}.opus");

                private static AudioClip[] loadAll(string name, int count)
                {
                    var clips = new AudioClip[count];
                    for (var i = 0; i < count; i++)
                        clips[i] = load($"{name}-{i + 1}");
                    return clips;
                }
            }

            """);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // An unchanged file keeps its write time, so builds that go by it need not compile the
        // content again.
        if (!File.Exists(path) || File.ReadAllText(path) != text.ToString())
            File.WriteAllText(path, text.ToString());
    }
}
