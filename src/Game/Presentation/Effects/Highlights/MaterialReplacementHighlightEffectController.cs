using Redoubt.Engine;

namespace Redoubt;

/// <summary>Says which parts of a unit a highlight covers, and how thick their outlines are.</summary>
public sealed class MaterialReplacementHighlightEffectController : MaterialReplacementEffectController
{
    /// <summary>Coloured with the others, but usually without an outline.</summary>
    public List<Renderer> permanentSecondaryRenderers = [];

    /// <summary>What stands on the unit at the time is secondary as well.</summary>
    public List<SceneObject> secondarySceneObjects = [];

    /// <summary>In units; the effect's own if not given.</summary>
    public Optional<float> primaryRenderOutlineWidth;

    public float secondaryRenderOutlineWidth;

    private readonly List<Renderer> renderers = [];

    public override IReadOnlyList<Renderer> getRenderers()
    {
        renderers.Clear();
        renderers.AddRange(primaryRenderers);
        renderers.AddRange(permanentSecondaryRenderers);
        foreach (var part in secondarySceneObjects)
            if (part.exists()) part.getComponentsInChildren(renderers, includeInactive: false);
        return renderers;
    }

    public float getOutlineWidth(Renderer renderer, float usualWidth) =>
        primaryRenderers.Contains(renderer) ? primaryRenderOutlineWidth.or(usualWidth) : secondaryRenderOutlineWidth;
}
