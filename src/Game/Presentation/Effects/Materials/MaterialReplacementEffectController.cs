using Redoubt.Engine;

namespace Redoubt;

/// <summary>Names the renderers of a unit that effects show with another material.</summary>
public class MaterialReplacementEffectController : EnhancedBehaviour
{
    public List<Renderer> primaryRenderers = [];

    public virtual IReadOnlyList<Renderer> getRenderers() => primaryRenderers;
}
