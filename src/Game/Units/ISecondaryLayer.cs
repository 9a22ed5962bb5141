namespace Redoubt;

/// <summary>Something that range and proximity volumes filter by kind.</summary>
public interface ISecondaryLayer
{
    /// <summary>A <see cref="SecondaryLayer"/> as a number.</summary>
    int SecondaryLayerAsInt { get; }
}
