using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Redoubt.Engine;

/// <summary>A typeface with its measures, all in parts of the font size. Works without a window.</summary>
public sealed class Font
{
    private const int UnitsPerSize = 4096;

    private static readonly Dictionary<string, Font> fonts = [];
    private static readonly Feature[] singleLetters = [Feature.Parse("-liga"), Feature.Parse("-calt")];
    private static int lastId;

    private readonly SKTypeface typeface;
    private readonly HarfBuzzSharp.Font shaper;
    private readonly Buffer buffer = new();
    private readonly Dictionary<char, float> advances = [];
    private readonly Dictionary<(char, char), float> pairs = [];

    private Font(string name, SKTypeface typeface)
    {
        Name = name;
        Id = ++lastId;
        this.typeface = typeface;
        shaper = createShaper(typeface);
        using var unitFont = inSize(1);
        CapHeight = unitFont.Metrics.CapHeight;
        for (var digit = '0'; digit <= '9'; digit++) DigitWidth = Math.Max(DigitWidth, advanceOf(digit));
    }

    public string Name { get; }

    /// <summary>Used by texts that name none.</summary>
    public static Font Default
    {
        get => field ??= new Font("built in", builtIn());
        set;
    }

    public float CapHeight { get; }

    /// <summary>The widest digit: the cell of numbers that change in place.</summary>
    public float DigitWidth { get; }

    internal int Id { get; }

    /// <summary>One of the program's own fonts, by its file name without ending.</summary>
    public static Font asset(string name) => fromFile(Path.Combine(AppContext.BaseDirectory, "assets", "fonts", name + ".ttf"));

    /// <summary>When the file can't be read, an error names it and a built-in font stands in.</summary>
    public static Font fromFile(string path)
    {
        if (fonts.TryGetValue(path, out var known)) return known;
        var typeface = File.Exists(path) ? SKTypeface.FromFile(path) : null;
        if (typeface is null) Log.error($"The font {path} can't be read.");
        return fonts[path] = new Font(Path.GetFileNameWithoutExtension(path), typeface ?? builtIn());
    }

    public override string ToString() => Name;

    internal float advanceOf(char character)
    {
        if (advances.TryGetValue(character, out var advance)) return advance;
        return advances[character] = measure([character]);
    }

    /// <summary>How much closer or further apart two letters stand than their widths say.</summary>
    internal float kerningOf(char left, char right)
    {
        if (pairs.TryGetValue((left, right), out var kerning)) return kerning;
        return pairs[(left, right)] = measure([left, right]) - advanceOf(left) - advanceOf(right);
    }

    internal SKFont inSize(float pixels) => new(typeface, pixels)
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
    };

    private float measure(ReadOnlySpan<char> text)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, singleLetters);
        var width = 0;
        foreach (var position in buffer.GetGlyphPositionSpan()) width += position.XAdvance;
        return (float)width / UnitsPerSize;
    }

    private static SKTypeface builtIn() => SKTypeface.FromStream(typeof(Font).Assembly.GetManifestResourceStream("Font")!);

    private static HarfBuzzSharp.Font createShaper(SKTypeface typeface)
    {
        using var stream = typeface.OpenStream(out var index);
        // The shaper reads it as long as the font lives, which is for ever.
        var memory = Marshal.AllocHGlobal(stream.Length);
        var length = stream.Read(memory, stream.Length);
        using var blob = new Blob(memory, length, MemoryMode.ReadOnly);
        using var face = new Face(blob, index);
        var font = new HarfBuzzSharp.Font(face);
        font.SetScale(UnitsPerSize, UnitsPerSize);
        font.SetFunctionsOpenType();
        return font;
    }
}
