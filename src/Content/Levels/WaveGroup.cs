using System.Globalization;
using System.Text.RegularExpressions;

namespace Redoubt.Content;

/// <summary>Some enemies of a kind, as "4R+t" in the table of a level: four Flayers on trail T.</summary>
/// <param name="Code">Stands for the kind of enemy.</param>
/// <param name="Trail">None takes any road.</param>
public readonly partial record struct WaveGroup(int Number, string Code, char? Trail)
{
    /// <summary>None for a code that no enemy has yet.</summary>
    internal EnemyKind? Kind
    {
        get
        {
            foreach (var kind in Enemies.All)
                if (kind.Values.Code == Code) return kind;
            return null;
        }
    }

    internal Template? Template => Trail is null ? Kind?.Template : Kind?.Values.OnTrails ?? Kind?.Template;

    /// <summary>The groups of one wave, in their order.</summary>
    public static WaveGroup[] parse(string wave) => [.. wave.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(parseGroup)];

    private static WaveGroup parseGroup(string text)
    {
        if (Form().Match(text) is not { Success: true, Groups: var parts })
            throw new FormatException($"[{text}] is no group of enemies, such as 4R or 4R+t");
        var trail = parts[3].Value is [var letter] ? char.ToUpperInvariant(letter) : (char?)null;
        return new(int.Parse(parts[1].Value, CultureInfo.InvariantCulture), parts[2].Value, trail);
    }

    [GeneratedRegex(@"^(\d{1,4})([A-Z]\+?)([a-z]?)$")]
    private static partial Regex Form();
}
