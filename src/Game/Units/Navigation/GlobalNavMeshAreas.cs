/*
 * Defines the render-change areas and finds which of them an area mask contains.
 */
namespace Redoubt;

/// <summary>The kinds of ground that change how things on them are drawn. Levels mark their ground with them.</summary>
public static class GlobalNavMeshAreas
{
    public static readonly RenderChangeArea stencilMasked9Area = new("Effect Stencil Masked - 9", 9);

    public static readonly RenderChangeArea renderLayerChangeAllDefault3Area =
        new("Render Layer Change All - Default 3", null, new(GlobalSortingsLayers.Default, 3));

    public static readonly RenderChangeArea renderLayerChangeSpritesDefault1Area =
        new("Render Layer Change Sprites - Default 1", null, new(GlobalSortingsLayers.Default, 1, RenderChangePropagation.Sprites));

    public static readonly RenderChangeArea stencilMask9AreaAndRenderLayerChangeAllDefaultMinus1Area =
        new("Effect Stencil Masked - 9, Render Layer Change All - Default -1", 9, new(GlobalSortingsLayers.Default, -1));

    /// <summary>
    /// Static fields are initialised in textual order, so this array must stay below the areas it
    /// lists, or it would hold nulls. The lookup can't find an area that is missing here.
    /// </summary>
    private static readonly RenderChangeArea[] renderChangeAreas =
    [
        stencilMasked9Area,
        renderLayerChangeAllDefault3Area,
        renderLayerChangeSpritesDefault1Area,
        stencilMask9AreaAndRenderLayerChangeAllDefaultMinus1Area,
    ];

    /// <summary>The first one in the mask.</summary>
    public static RenderChangeArea? getRenderChangeAreaForMask(int areaMask)
    {
        // The order of the array decides when a mask has the bits of several areas: with both
        // Default 3 and Default 1 in it, Default 3 wins.
        foreach (var area in renderChangeAreas)
            if ((area.BitMask & areaMask) != 0) return area;
        return null;
    }
}
