using System.Numerics;
using System.Runtime.CompilerServices;

namespace Redoubt.Engine;

/// <summary>Text in a rectangle of the interface.</summary>
public sealed class TextLabel : Graphic, ILayout
{
    private readonly TextBlock block = new();

    public TextLabel() => WantsTouches = false;

    public string Text
    {
        get => block.Text;
        set => block.Text = value;
    }

    public TextStyle Style
    {
        get => block.Style;
        set => block.Style = value;
    }

    public TextAlign Align
    {
        get => block.Align;
        set => block.Align = value;
    }

    public VerticalAlign VerticalAlign
    {
        get => block.VerticalAlign;
        set => block.VerticalAlign = value;
    }

    /// <summary>Breaks lines at the width of the rectangle.</summary>
    public bool Wraps
    {
        get => block.Wraps;
        set => block.Wraps = value;
    }

    /// <summary>The rectangle takes the size of the text, with <see cref="Wraps"/> only its height.</summary>
    public bool FitsText { get; set; }

    /// <summary>Shows only the first ones; tags don't count.</summary>
    public int VisibleCharacters
    {
        get => block.VisibleCharacters;
        set => block.VisibleCharacters = value;
    }

    public int CharacterCount => block.CharacterCount;

    /// <summary>What the text covers, in local units from the pivot; measured at once, also without a window.</summary>
    public Rect TextBounds => block.boundsIn(Rectangle.Rect);

    /// <summary>For texts that change often: makes no string, and does nothing when the text is the same.</summary>
    public void set(ReadOnlySpan<char> text) => block.set(text);

    /// <summary>Takes <c>set($"{lives} / {all}")</c> without making a string.</summary>
    public void set(ref DefaultInterpolatedStringHandler text)
    {
        block.set(text.Text);
        text.Clear();
    }

    public void layOut()
    {
        if (!FitsText) return;
        var size = TextBounds.Size;
        Rectangle.Size = new(Wraps ? Rectangle.Width : MathF.Ceiling(size.X), MathF.Ceiling(size.Y));
    }

    protected internal override void onEnabled() => Layouts.add(this);

    protected internal override void onDisabled() => Layouts.remove(this);

    protected internal override void draw(FlatPainter painter) => block.draw(painter, Rectangle.Rect, ref RasterScale);
}
