using Redoubt.Engine;

namespace Redoubt;

public static class MaterialExtension
{
    /// <summary>The band that the material is drawn in: 2000 for solid things, 3000 for transparent ones.</summary>
    public static int getRenderQueue(this Material material) => material.RenderQueue / 1000 * 1000;

    /// <summary>For what is drawn over or instead of another material: where that one is hidden, this one is too.</summary>
    public static void takeMaskOf(this Material material, Material? covered)
    {
        if (covered is null) return;
        material.setInt(ShaderProperty.StencilValue, covered.getInt(ShaderProperty.StencilValue));
        material.setInt(ShaderProperty.StencilComparison, covered.getInt(ShaderProperty.StencilComparison));
    }
}
