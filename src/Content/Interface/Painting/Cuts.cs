namespace Redoubt.Content;

/// <summary>How much of each corner is cut off at 45 degrees.</summary>
public readonly record struct Cuts(float TopLeft, float TopRight, float BottomRight, float BottomLeft)
{
    /// <summary>The usual ones: upper left and lower right.</summary>
    public Cuts(float cut) : this(cut, 0, cut, 0)
    {
    }

    public Cuts shrunkBy(float inset) =>
        new(shrink(TopLeft, inset), shrink(TopRight, inset), shrink(BottomRight, inset), shrink(BottomLeft, inset));

    private static float shrink(float cut, float inset) => cut <= 0 ? 0 : Math.Max(cut - inset * 0.42f, 0);
}
