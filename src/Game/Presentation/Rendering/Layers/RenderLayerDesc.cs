namespace Redoubt;

/// <summary>A place in the drawing order; the parts without a value stay as they are.</summary>
public sealed record RenderLayerDesc(int? SortingLayerId = null, int? SortingOrder = null);
