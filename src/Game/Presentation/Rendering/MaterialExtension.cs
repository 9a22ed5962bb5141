using Redoubt.Engine;

namespace Redoubt;

public static class MaterialExtension
{
    /// <summary>For what is drawn over or instead of another material: where that one is hidden, this one is too.</summary>
    public static void takeMaskOf(this Material material, Material? covered)
    {
        if (covered is null) return;
        material.setInt(ShaderProperty.StencilValue, covered.getInt(ShaderProperty.StencilValue));
        material.setInt(ShaderProperty.StencilComparison, covered.getInt(ShaderProperty.StencilComparison));
    }
}
