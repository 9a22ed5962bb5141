/*
 * Paints the loading picture of each level that the arguments select: a half-size PNG to look at
 * with --draft, otherwise the full WebP. For the WebP, a proof of 80 by 45 pixels comes first, and
 * its bytes go to the stamps along with the painter of the real picture.
 */
using System.Text;

namespace Redoubt.Studio.Grounds;

/// <summary>The pictures that a player sees while a level loads.</summary>
public static class OutlookCommand
{
    private const int Width = 1920, Height = 1080, Quality = 86;

    /// <summary>So much smaller is the picture that tells whether something has changed.</summary>
    private const int ProofScale = 24;

    public static int run(string[] names)
    {
        var isDraft = names.Contains("--draft");
        var levels = LevelArguments.levels([.. names.Where(name => name != "--draft")]);
        foreach (var level in Progress.through(levels, level => $"outlook of {level.Name}"))
        {
            if (isDraft)
            {
                var look = Path.Combine(Project.Artifacts, $"look/{level.FileName}-outlook.png");
                Outlook.paint(level, Width / 2, Height / 2).savePng(look);
                Progress.print(look);
                continue;
            }

            // Quality leaves no trace in the proof, so the numbers go in beside it; without them a
            // new quality would give the same bytes.
            byte[] origin = [.. Encoding.UTF8.GetBytes($"{Width} {Height} {Quality}"),
                .. Outlook.paint(level, Width / ProofScale, Height / ProofScale).toBytes()];
            Stamps.update($"outlooks/{level.FileName}.webp", origin, path => Outlook.paint(level, Width, Height).saveWebp(path, Quality));
        }

        return 0;
    }
}
