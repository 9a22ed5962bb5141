using Redoubt.Engine;

namespace Redoubt;

/// <summary>Says which parts of a unit a highlight covers, and how thick their outlines are.</summary>
public sealed class MaterialReplacementHighlightEffectController : MaterialReplacementEffectController
{
    /// <summary>What stands on the unit at the time is coloured with it, but has no outline.</summary>
    public List<SceneObject> secondarySceneObjects = [];

    /// <summary>In units; the effect's own if not given.</summary>
    public Optional<float> primaryRenderOutlineWidth;

    private readonly List<Renderer> renderers = [];

    public override IReadOnlyList<Renderer> getRenderers()
    {
        renderers.Clear();
        renderers.AddRange(primaryRenderers);
        foreach (var part in secondarySceneObjects)
            if (part.exists()) part.getComponentsInChildren(renderers, includeInactive: false);
        return renderers;
    }

    public float getOutlineWidth(Renderer renderer, float usualWidth) =>
        primaryRenderers.Contains(renderer) ? primaryRenderOutlineWidth.or(usualWidth) : 0;
}
