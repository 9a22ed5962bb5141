namespace Redoubt.Engine;

public enum TextAlign
{
    Left,
    Centre,
    Right,
}

/// <summary>Capitals count: in the middle they lie exactly in the middle.</summary>
public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
}
