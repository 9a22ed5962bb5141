using System.Globalization;
using Redoubt.Content;

namespace Redoubt.Studio;

/// <summary>Which levels a command line means. Mistakes end in an <see cref="ArgumentException"/> with a line for the user.</summary>
public static class LevelArguments
{
    /// <summary>All levels whose name begins like one of the arguments; all of them without any.</summary>
    public static IReadOnlyList<Level> levels(string[] names) =>
        names.Length == 0 ? Levels.All : [.. names.SelectMany(find).Distinct()];

    /// <summary>A level, unless the first argument is a number already, and either no numbers or as many as asked for.</summary>
    public static (Level Level, float[] Numbers) levelAndNumbers(string[] arguments, int count)
    {
        var isNamed = arguments.Length > 0 && !isNumber(arguments[0], out _);
        var level = isNamed ? find(arguments[0])[0] : Levels.All[0];
        var numbers = new List<float>();
        foreach (var argument in arguments.Skip(isNamed ? 1 : 0))
            numbers.Add(isNumber(argument, out var number) ? number : throw new ArgumentException($"[{argument}] is no number."));
        return numbers.Count == 0 || numbers.Count == count ? (level, [.. numbers])
            : throw new ArgumentException($"This takes {count} numbers, not {numbers.Count}.");
    }

    private static bool isNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    private static Level[] find(string name)
    {
        Level[] found = [.. Levels.All.Where(level => level.FileName.StartsWith(name.Replace(' ', '-'), StringComparison.OrdinalIgnoreCase))];
        return found.Length > 0 ? found
            : throw new ArgumentException($"No level is named {name}. There is: {string.Join(", ", Levels.All.Select(level => level.FileName))}");
    }
}
