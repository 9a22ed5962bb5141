using System.Globalization;
using System.Text;
using static Redoubt.Content.Icon;

namespace Redoubt.Content;

/// <summary>
/// All icons. Within 2 to 46 of the grid, cuts at 45 degrees, gaps of at least 2.2 and lines of at least 2.8, so that they
/// can still be read at 18 pixels.
/// </summary>
public static partial class Icons
{
    private static List<Icon>? all;

    public static IReadOnlyList<Icon> All => all!;

    private static Icon add(string label, params Shape[] shapes)
    {
        var icon = new Icon(label, shapes);
        // Made by the first icon: fields of the other files may come before one that is set here.
        (all ??= []).Add(icon);
        return icon;
    }

    private static Shape solid(string path) => new(Tone.Full, path);

    private static Shape half(string path) => new(Tone.Half, path);

    private static Shape cut(string path) => new(Tone.None, path);

    private static Shape line(float width, string path) => new(Tone.Full, path, width);

    private static Shape halfLine(float width, string path) => new(Tone.Half, path, width);

    private static Shape cutLine(float width, string path) => new(Tone.None, path, width);

    private static string circle(float x, float y, float radius) => string.Create(CultureInfo.InvariantCulture,
        $"M{x - radius} {y}A{radius} {radius} 0 1 1 {x + radius} {y}A{radius} {radius} 0 1 1 {x - radius} {y}Z");

    private static string hexagon(float x, float y, float radius)
    {
        var path = new StringBuilder();
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f) / 6);
            path.Append(CultureInfo.InvariantCulture, $"{(i == 0 ? 'M' : 'L')}{x + radius * cos:0.##} {y + radius * sin:0.##}");
        }

        return path.Append('Z').ToString();
    }
}
