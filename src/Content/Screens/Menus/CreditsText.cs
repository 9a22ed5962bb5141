/*
 * Writes the credits into a column that the caller supplies, from the game's name down to the
 * thanks. Each array becomes a heading with one label for each name, in the order of the array.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Who and what made the game; the same wherever it is told.</summary>
internal static class CreditsText
{
    private static readonly string[] tools =
        [".NET", "SDL", "Silk.NET", "SkiaSharp", "HarfBuzz", "Jitter Physics", "Clipper2", "Concentus"];

    private static readonly string[] fonts = ["Chakra Petch", "Saira Semi Condensed"];

    /// <summary>All lines, one below the other, in the middle of the column.</summary>
    public static void addCredits(this SceneObject column)
    {
        column.addText("REDOUBT", Lettering.GameName, align: TextAlign.Centre);
        column.addGap(30);
        addList(column, "Made with", tools);
        addList(column, "Type", fonts);
        // Speaks of the fonts, so it has to stay right below their list.
        column.addText("under the SIL Open Font License", Lettering.Sentence, Palette.LightGrey, TextAlign.Centre);
        column.addGap(50);
        column.addText("Every picture, sound and piece of music was made by code, for this game.", Lettering.Sentence, align: TextAlign.Centre);
        column.addGap(50);
        column.addText("Thank you for holding the line.", Lettering.Name, Palette.Amber, TextAlign.Centre);
    }

    private static void addList(SceneObject column, string heading, string[] names)
    {
        // Adds to a gap the caller has left: below the game's name that makes 30 + 40 = 70, before
        // the fonts just 40.
        column.addGap(40);
        column.addText(heading, Lettering.Name, Palette.Amber, TextAlign.Centre);
        foreach (var name in names) column.addText(name, Lettering.Heading, align: TextAlign.Centre);
    }
}
