namespace Redoubt.Engine;

/// <summary>
/// How letters look and follow each other. A style that texts share is not changed: make another one by <c>with</c>.
/// </summary>
public sealed record TextStyle
{
    public static TextStyle Default { get; set; } = new();

    public Font Font { get; init; } = Font.Default;

    /// <summary>In units of the interface, or of the world.</summary>
    public float FontSize { get; init; } = 18;

    /// <summary>Added between letters, in parts of the font size.</summary>
    public float LetterSpacing { get; init; }

    /// <summary>From line to line, in parts of the font size.</summary>
    public float LineHeight { get; init; } = 1.3f;

    /// <summary>Numbers that change don't shake.</summary>
    public bool EqualDigits { get; init; }

    /// <summary>Small letters are shown as capitals.</summary>
    public bool IsInCapitals { get; init; }

    /// <summary>Whether <see cref="TextTags"/> are read.</summary>
    public bool HasTags { get; init; } = true;

    /// <summary>Makes the text stand out from a busy ground; none when transparent.</summary>
    public Colour Shadow { get; init; } = Colour.Clear;
}
