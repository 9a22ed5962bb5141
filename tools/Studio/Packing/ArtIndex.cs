/*
 * Generates a C# class for a set, with a field for each clip and each point, so that a misspelt
 * name fails to compile instead of failing in the game. ArtCommands calls it after the set's late
 * clips are added. The names of sets, clips and points become identifiers as they stand, so they
 * must be valid ones and differ within a set.
 */
using System.Globalization;
using System.Text;

namespace Redoubt.Studio.Packing;

/// <summary>Writes the typed names by which content code reaches a baked set.</summary>
public static class ArtIndex
{
    public static void write(ArtSet set, string folder)
    {
        Directory.CreateDirectory(folder);
        var text = new StringBuilder();
        text.AppendLine("// Written by the studio: change the model, then bake.");
        if (set.Points.Count > 0) text.AppendLine("using System.Numerics;");
        text.AppendLine("using Redoubt.Engine;\n\nnamespace Redoubt.Content;\n");
        text.AppendLine("public static partial class Art\n{");
        text.AppendLine($"    public static class {set.Name}\n    {{");
        text.AppendLine($"        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset(\"art/{set.Name}\");");
        foreach (var clip in set.Clips)
        {
            // A reversed clip does not state its own facings and frames; they come from its
            // source, which must exist exactly once or Single throws. Rate and looping stay its
            // own.
            var source = clip.Reversed is null ? clip : set.Clips.Single(other => other.Name == clip.Reversed);
            if (source.Facings * source.Frames == 1)
            {
                text.AppendLine($"\n        public static readonly Sprite {clip.Name} = atlas.sprite(\"{clip.Name}\");");
                continue;
            }
            // Makes summaries such as “32 facings, 4 frames at 24 a second, looping.”
            var sides = source.Facings == 1 ? "" : $"{source.Facings} facings, ";
            var frames = source.Frames == 1
                ? "one frame" : FormattableString.Invariant($"{source.Frames} frames at {clip.FramesPerSecond} a second");
            text.AppendLine($"\n        /// <summary>{sides}{frames}{(clip.Loops ? ", looping" : "")}.</summary>".Replace("<summary>o", "<summary>O"));
            text.AppendLine($"        public static readonly SpriteSheet {clip.Name} = atlas.sheet(\"{clip.Name}\");");
        }
        // The invariant culture matters here: a decimal comma would turn one coordinate into two
        // arguments.
        foreach (var (name, point) in set.Points)
            text.AppendLine(string.Create(CultureInfo.InvariantCulture,
                $"\n        public static readonly Vector3 {name} = new({point.X}f, {point.Y}f, {point.Z}f);"));
        text.AppendLine("    }\n}");
        // Line endings are made equal first, so the comparison works on any system. An unchanged
        // file keeps its time stamp and gives no cause for a rebuild.
        string path = Path.Combine(folder, set.Name + ".cs"), content = text.ToString().ReplaceLineEndings("\n");
        if (!File.Exists(path) || File.ReadAllText(path) != content) File.WriteAllText(path, content);
    }
}
