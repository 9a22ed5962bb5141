namespace Redoubt.Engine;

/// <summary>A letter or an inline picture in its place: x from the left edge, y from the top down to the baseline.</summary>
internal struct PlacedLetter
{
    public float X;
    public float Y;
    public char Character;

    /// <summary>How many characters of the text come before it, tags not counted.</summary>
    public int Place;

    /// <summary>Taken in place of the text's own colour; its alpha still counts.</summary>
    public Colour? Colour;
    public IPainting? Sprite;
}
