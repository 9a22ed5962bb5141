namespace Redoubt.Engine;

/// <summary>
/// What may stand between &lt; and &gt; in a text: color=NAME or color=#RRGGBB, /color, sprite=NAME. Anything else is plain text.
/// </summary>
public static class TextTags
{
    private const string ColourStart = "color=";
    private const string ColourEnd = "/color";
    private const string SpriteStart = "sprite=";

    private static readonly Dictionary<string, Colour> colours = new()
    {
        ["white"] = Colour.White,
        ["black"] = Colour.Black,
        ["red"] = Colour.parse("FF4B3E"),
        ["green"] = Colour.parse("9CF26A"),
        ["yellow"] = Colour.parse("FFB547"),
    };

    private static readonly Dictionary<string, IPainting> sprites = [];

    internal enum Kind
    {
        None,
        Colour,
        ColourEnd,
        Sprite,
    }

    public static void defineColour(string name, Colour colour) => colours[name] = colour;

    /// <summary>It is drawn as high as the letters, in their colour.</summary>
    public static void defineSprite(string name, IPainting painting) => sprites[name] = painting;

    /// <param name="text">Begins with &lt;.</param>
    /// <param name="length">Of the whole tag.</param>
    internal static Kind read(ReadOnlySpan<char> text, out int length, out Colour colour, out IPainting? sprite)
    {
        (length, colour, sprite) = (0, default, null);
        var end = text.IndexOf('>');
        if (end < 0) return Kind.None;
        length = end + 1;
        var tag = text[1..end];
        if (tag.SequenceEqual(ColourEnd)) return Kind.ColourEnd;
        if (tag.StartsWith(ColourStart) && tryReadColour(tag[ColourStart.Length..], out colour)) return Kind.Colour;
        if (tag.StartsWith(SpriteStart)
            && sprites.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(tag[SpriteStart.Length..], out sprite))
            return Kind.Sprite;
        return Kind.None;
    }

    private static bool tryReadColour(ReadOnlySpan<char> name, out Colour colour)
    {
        if (colours.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out colour)) return true;
        if (name.Length is not (7 or 9) || name[0] != '#' || name[1..].ContainsAnyExcept("0123456789abcdefABCDEF")) return false;
        colour = Colour.parse(name);
        return true;
    }
}
