namespace Redoubt;

/// <summary>To which edges of an enclosing rectangle a part of the interface moves.</summary>
public enum SnappingBehaviour
{
    Nearest,
    BottomRight,
}
