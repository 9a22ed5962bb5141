namespace Redoubt.Engine;

/// <summary>How an image that is shown in part grows.</summary>
public enum FillKind
{
    None,
    FromLeft,
    FromRight,
    FromBelow,
    FromAbove,

    /// <summary>Like the hand of a clock, from the top.</summary>
    Clockwise,
    Anticlockwise,
}
