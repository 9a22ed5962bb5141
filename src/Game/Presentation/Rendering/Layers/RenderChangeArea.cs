namespace Redoubt;

/// <summary>Ground on which things are drawn in another way, such as behind a wall.</summary>
public sealed class RenderChangeArea(string name, int? stencilValue = null, RenderLayerDesc? renderLayerDesc = null) : NavigationArea(name)
{
    public int? StencilValue => stencilValue;

    public RenderLayerDesc? RenderLayerDesc => renderLayerDesc;
}
