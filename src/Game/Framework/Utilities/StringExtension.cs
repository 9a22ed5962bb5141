using System.Text.RegularExpressions;

namespace Redoubt;

public static partial class StringExtension
{
    /// <summary>The name of a class as words, such as "Tower Gun Attacking".</summary>
    public static string splitFromCamelCase(this string name) => InnerCapital().Replace(name, " $0");

    [GeneratedRegex(@"\B[A-Z]")]
    private static partial Regex InnerCapital();
}
