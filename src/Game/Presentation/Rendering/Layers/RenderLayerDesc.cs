namespace Redoubt;

/// <summary>Whom a change of the drawing order reaches.</summary>
public enum RenderChangePropagation
{
    All,

    /// <summary>Fire, smoke and trails stay where they are.</summary>
    Sprites,
}

/// <summary>A place in the drawing order; the parts without a value stay as they are.</summary>
public sealed record RenderLayerDesc(
    int? SortingLayerId = null, int? SortingOrder = null, RenderChangePropagation Propagation = RenderChangePropagation.All);
