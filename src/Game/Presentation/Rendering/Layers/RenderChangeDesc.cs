namespace Redoubt;

/// <summary>A change of the drawing order and how far it reaches.</summary>
public readonly record struct RenderChangeDesc(RenderLayerDesc RenderLayerDesc, RenderChangePropagation Propagation);
