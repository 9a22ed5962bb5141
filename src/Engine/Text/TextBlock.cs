/*
 * Keeps a text ready for drawing in two stages, each redone when something it depends on has
 * changed. layOut has the TextLayout place the letters, and a changed text or style clears
 * isLaidOut to ask for that again. makeLetters turns the places into textured quads for one raster
 * scale, one visible count and one generation of the paint cache, which madeFor remembers. Drawing
 * goes through both stages and writes the quads, first for the shadow and then for the text;
 * measuring needs only the first stage.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>A text with its style, its lines and its letters made ready for drawing.</summary>
internal sealed class TextBlock
{
    private const float ShadowDistance = 0.06f;

    private readonly TextLayout layout = new();
    private readonly List<Letter> letters = [];
    /// <summary>
    /// Only the first length characters count; the array grows but never shrinks, so a text of
    /// changing length seldom allocates.
    /// </summary>
    private char[] content = [];
    private int length;
    /// <summary>
    /// Null after a text came as a span; the getter of Text then makes the string once.
    /// </summary>
    private string? asString = "";
    private Rect area;
    private bool isLaidOut;
    private (float Scale, int Visible, int Generation) madeFor;

    private struct Letter
    {
        public Texture Texture;
        public Vector2 Min;
        public Vector2 Max;
        public Vector4 Uv;
        public Colour? Colour;
    }

    public string Text
    {
        get => asString ??= new string(content, 0, length);
        set
        {
            set(value);
            asString = value;
        }
    }

    public TextStyle Style
    {
        get;
        set => change(ref field, value);
    } = TextStyle.Default;

    public TextAlign Align
    {
        get;
        set => change(ref field, value);
    }

    public VerticalAlign VerticalAlign
    {
        get;
        set => change(ref field, value);
    } = VerticalAlign.Middle;

    public bool Wraps
    {
        get;
        set => change(ref field, value);
    }

    /// <summary>
    /// Leaves the layout alone: draw notices the change through madeFor and makes only the quads
    /// again.
    /// </summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    public int CharacterCount
    {
        get
        {
            // The count is the same at any width, so the area of the last layout will do, even
            // before the first draw.
            layOut(area);
            return layout.CharacterCount;
        }
    }

    public void set(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(content.AsSpan(0, length))) return;
        if (content.Length < text.Length) content = new char[Math.Max(text.Length, 16)];
        text.CopyTo(content);
        length = text.Length;
        asString = null;
        isLaidOut = false;
    }

    /// <summary>What the text covers when it stands in an area.</summary>
    public Rect boundsIn(Rect newArea)
    {
        layOut(newArea);
        // y points up here: with 60 units of height free, Top moves the text up by 60, Middle by
        // 30 and Bottom by 0.
        return new(newArea.Min + (newArea.Size - layout.Size) * new Vector2(part(Align), 1 - part(VerticalAlign)), layout.Size);
    }

    public void draw(FlatPainter painter, Rect newArea, ref RasterScale rasterScale)
    {
        if (length == 0) return;
        layOut(newArea);
        var scale = rasterScale.choose(painter);
        // The generation is read before the letters are made: should it move on meanwhile, the
        // next draw makes them anew.
        var wanted = (scale, VisibleCharacters, PaintCache.Generation);
        if (madeFor != wanted)
        {
            makeLetters(scale);
            madeFor = wanted;
        }

        var top = painter.snap(new(newArea.X, newArea.MaxY - (newArea.Height - layout.Size.Y) * part(VerticalAlign)));
        var shadow = Style.Shadow;
        if (shadow.A > 0)
        {
            // Whole pixels, and at least one: size 20 at scale 2 gives 2.4, rounded to 2 pixels,
            // which is 1 unit.
            var down = new Vector2(0, -MathF.Max(MathF.Round(Style.FontSize * ShadowDistance * scale), 1) / scale);
            draw(painter, top + down, shadow.withAlpha(shadow.A * painter.Colour.A), hasOwnColours: false);
        }

        draw(painter, top, painter.Colour, hasOwnColours: true);
    }

    private void draw(FlatPainter painter, Vector2 origin, Colour colour, bool hasOwnColours)
    {
        Colour32 usual = colour;
        var all = CollectionsMarshal.AsSpan(letters);
        for (var start = 0; start < all.Length;)
        {
            // Neighbours with the same texture are written together; nothing is sorted, so letters
            // keep their order.
            var end = start + 1;
            while (end < all.Length && all[end].Texture == all[start].Texture) end++;
            painter.State.Texture = all[start].Texture;
            var vertices = painter.addQuads(end - start);
            for (var i = start; i < end; i++)
            {
                ref var letter = ref all[i];
                var own = hasOwnColours && letter.Colour is { } tag ? tag.withAlpha(tag.A * colour.A) : usual;
                painter.writeQuad(vertices.Slice((i - start) * 4, 4), origin + letter.Min, origin + letter.Max, letter.Uv, own);
            }

            start = end;
        }
    }

    private void layOut(Rect newArea)
    {
        // The width matters only to text that wraps or isn't aligned left. The height never does,
        // as draw and boundsIn apply it themselves.
        if (isLaidOut && (newArea.Width == area.Width || (!Wraps && Align == TextAlign.Left))) return;
        area = newArea;
        // build starts every line at 0 again, which align needs because it adds to the places it
        // finds.
        layout.build(content.AsSpan(0, length), Style, Wraps ? area.Width : float.PositiveInfinity);
        layout.align(area.Width, part(Align));
        isLaidOut = true;
        madeFor = default;
    }

    private void makeLetters(float scale)
    {
        letters.Clear();
        var size = (int)MathF.Round(Style.FontSize * scale * GlyphCache.Steps);
        if (size <= 0) return;
        foreach (ref var letter in layout.Letters)
        {
            // Places rise along the list, so no later letter can be visible either.
            if (letter.Place >= VisibleCharacters) break;
            if (letter.Sprite is not null)
            {
                addSprite(letter, scale);
                continue;
            }

            // Whole pixels down, quarters of one to the right: so every letter keeps its own sharp edges.
            var quarters = (int)MathF.Round(letter.X * scale * GlyphCache.Steps);
            // Keeps the step from 0 to 3 left of the edge too, where centring puts a line wider
            // than its area: -3 quarters become pixel -1 and step 1.
            var step = (quarters % GlyphCache.Steps + GlyphCache.Steps) % GlyphCache.Steps;
            var pixel = new Vector2((quarters - step) / GlyphCache.Steps, -MathF.Round(letter.Y * scale));
            if (GlyphCache.get(Style.Font, letter.Character, size, step) is { } piece) add(piece, pixel, scale, letter.Colour);
        }
    }

    private void addSprite(in PlacedLetter letter, float scale)
    {
        var pixels = Math.Max((int)MathF.Round(TextLayout.spriteSizeFor(Style.FontSize) * scale), 1);
        var middle = Style.Font.CapHeight * Style.FontSize / 2 - letter.Y;
        var corner = new Vector2(MathF.Round(letter.X * scale), MathF.Round(middle * scale - pixels / 2f));
        add(PaintCache.get(letter.Sprite!, pixels, pixels, scale), corner, scale, letter.Colour);
    }

    private void add(PaintedPiece piece, Vector2 pixel, float scale, Colour? colour)
    {
        var min = (pixel + piece.Offset) / scale;
        letters.Add(new() { Texture = piece.Texture, Min = min, Max = min + piece.Size / scale, Uv = piece.Uv, Colour = colour });
    }

    private void change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isLaidOut = false;
    }

    /// <summary>
    /// Relies on the order of the enum: Left is 0, Centre 0.5 and Right 1.
    /// </summary>
    private static float part(TextAlign align) => (int)align / 2f;

    private static float part(VerticalAlign align) => (int)align / 2f;
}
