/*
 * Places text in a single pass, breaking lines as it goes. build walks the characters with a
 * running x, reads tags and stores each letter or picture; spaces and line ends are counted but
 * not stored. When a letter passes the width, the word begun after the last space moves to a new
 * line. The start and width of each line are kept for align, which shifts the finished lines and
 * is meant to run once after each build.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>Puts letters into lines. All lengths are in the unit of the font size.</summary>
internal sealed class TextLayout
{
    private const float SpriteSize = 1.15f;
    private const float SpriteGap = 0.12f;

    private readonly List<PlacedLetter> letters = [];
    private readonly List<(int Start, float Width)> lines = [];

    public Span<PlacedLetter> Letters => CollectionsMarshal.AsSpan(letters);

    /// <summary>The widest line, and all lines with their spacing.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Without tags.</summary>
    public int CharacterCount { get; private set; }

    public static float spriteSizeFor(float fontSize) => fontSize * SpriteSize;

    /// <param name="width">Lines break at this width; infinite for no breaks.</param>
    public void build(ReadOnlySpan<char> text, TextStyle style, float width)
    {
        letters.Clear();
        lines.Clear();
        var font = style.Font;
        var size = style.FontSize;
        var spacing = style.LetterSpacing * size;
        var lineHeight = style.LineHeight * size;
        // Half the free space of a line lies above its capitals, half below the baseline.
        var baseline = (lineHeight + font.CapHeight * size) / 2;
        // widthWithoutSpaces reaches to the end of the last letter, so spaces at the end of a line
        // don't disturb its alignment; widthAtBreak is its value at the last space.
        float x = 0, widthWithoutSpaces = 0, widthAtBreak = 0;
        // afterBreak is the index of the first letter after the last space, or -1 when the line
        // has no space yet.
        int lineStart = 0, afterBreak = -1, place = 0;
        var previous = '\0';
        Colour? colour = null;

        for (var i = 0; i < text.Length; i++)
        {
            var character = text[i];
            IPainting? sprite = null;
            if (character == '<' && style.HasTags)
            {
                var tag = TextTags.read(text[i..], out var length, out var newColour, out sprite);
                // One less, as the loop adds the last step. A picture isn't skipped like a colour:
                // it goes on below and takes one place, as a letter does.
                if (tag != TextTags.Kind.None) i += length - 1;
                if (tag is TextTags.Kind.Colour or TextTags.Kind.ColourEnd)
                {
                    colour = tag == TextTags.Kind.Colour ? newColour : null;
                    continue;
                }
            }

            if (style.IsInCapitals) character = char.ToUpperInvariant(character);
            if (character == '\n')
            {
                endLine(widthWithoutSpaces);
                place++;
                continue;
            }

            if (character == ' ' && sprite is null)
            {
                (afterBreak, widthAtBreak) = (letters.Count, widthWithoutSpaces);
                x += font.advanceOf(' ') * size + spacing;
                previous = ' ';
                place++;
                continue;
            }

            var isCell = style.EqualDigits && char.IsAsciiDigit(character);
            // Digits in equal cells aren't kerned with each other, so a number keeps its width
            // while its digits change.
            if (sprite is null && previous != '\0' && !(isCell && char.IsAsciiDigit(previous)))
                x += font.kerningOf(previous, character) * size;
            var advance = sprite is not null
                ? (SpriteSize + SpriteGap) * size : (isCell ? font.DigitWidth : font.advanceOf(character)) * size;
            var inset = isCell ? (advance - font.advanceOf(character) * size) / 2 : 0;
            letters.Add(new()
            {
                X = x + inset,
                Y = baseline,
                Character = character,
                Place = place++,
                Colour = colour,
                Sprite = sprite
            });
            x += advance;
            // Breaks only if letters stand before the last space, so no line is left empty; a
            // single word wider than the line sticks out.
            if (x > width && afterBreak > lineStart) breakLine();
            widthWithoutSpaces = x;
            x += spacing;
            previous = sprite is null ? character : '\0';
        }

        // The last line counts even without letters, so an empty text is one line high.
        endLine(widthWithoutSpaces);
        CharacterCount = place;
        var widest = 0f;
        foreach (var line in lines) widest = Math.Max(widest, line.Width);
        Size = new(widest, lines.Count * lineHeight);

        void endLine(float lineWidth)
        {
            lines.Add((lineStart, lineWidth));
            lineStart = letters.Count;
            afterBreak = -1;
            x = widthWithoutSpaces = 0;
            baseline += lineHeight;
            previous = '\0';
        }

        // The last word moves to a line of its own.
        void breakLine()
        {
            // With "aa bb" at width 40, letters 10 wide and spaces 5, the second b ends at 45: the
            // word moves left by 25, the first line keeps width 20 and x goes on from 20.
            var word = Letters[afterBreak..];
            var left = word[0].X;
            lines.Add((lineStart, widthAtBreak));
            lineStart = afterBreak;
            afterBreak = -1;
            baseline += lineHeight;
            foreach (ref var letter in word)
            {
                letter.X -= left;
                letter.Y = baseline;
            }

            x -= left;
        }
    }

    /// <summary>Moves each line within this width: 0 to the left, 1 to the right.</summary>
    public void align(float width, float part)
    {
        if (part == 0) return;
        for (var i = 0; i < lines.Count; i++)
        {
            var end = i + 1 < lines.Count ? lines[i + 1].Start : letters.Count;
            // Negative for a line that is too wide: 120 in a width of 100 at part 0.5 starts at
            // -10.
            var moved = (width - lines[i].Width) * part;
            foreach (ref var letter in Letters[lines[i].Start..end]) letter.X += moved;
        }
    }
}
