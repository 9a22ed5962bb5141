using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Hides all renderers of an object where a stencil id has been left in the picture, such as a tower behind the rim of its
/// platform. Renderers whose material leaves the id must be excluded, else they would hide themselves.
/// </summary>
public sealed class MaterialGroupStencilValueController : EnhancedBehaviour
{
    private const int NotEqual = 6;

    private readonly List<StencilDesc> renderersThatSupportStencilMasking = [];
    private HashSet<Material>? ownTrailMaterials;
    private RendererGroupController? rendererGroupController;

    public int? CurrentStencilValueOverride { get; private set; }

    /// <summary>Lasts until it is restored or the object returns to the pool.</summary>
    public void overrideStencilValue(int stencilValue)
    {
        if (CurrentStencilValueOverride == stencilValue) return;
        var group = initialise();
        var isFirst = CurrentStencilValueOverride is null;
        CurrentStencilValueOverride = stencilValue;
        foreach (var (renderer, _, _) in renderersThatSupportStencilMasking)
        {
            var material = isFirst
                ? group.requestStartUsingInstanceMaterial(renderer)
                : group.getUncoveredMaterial(renderer);
            if (material is not null) mask(material, stencilValue, NotEqual);
            if (takeOwnTrailMaterial(renderer) is { } trail) mask(trail, stencilValue, NotEqual);
        }
    }

    public void restoreAllStencilValues()
    {
        if (CurrentStencilValueOverride is null) return;
        CurrentStencilValueOverride = null;
        var group = initialise();
        foreach (var (renderer, value, comparison) in renderersThatSupportStencilMasking)
        {
            if (takeOwnTrailMaterial(renderer) is { } trail) mask(trail, value, comparison);
            // At a release the group takes everything back before this runs.
            if (!group.isBeingUsed(renderer)) continue;
            mask(group.getUncoveredMaterial(renderer)!, value, comparison);
            group.requestStopUsingInstanceMaterial(renderer);
        }
    }

    /// <summary>What hides the other one hides this one too.</summary>
    public void hideLike(MaterialGroupStencilValueController? other)
    {
        if (other?.CurrentStencilValueOverride is { } value) overrideStencilValue(value);
        else restoreAllStencilValues();
    }

    public override void onRelease()
    {
        base.onRelease();
        restoreAllStencilValues();
    }

    protected override void onCreated()
    {
        base.onCreated();
        initialise();
    }

    /// <summary>Others may mask the object before its own creation hook has run.</summary>
    private RendererGroupController initialise()
    {
        if (rendererGroupController is not null) return rendererGroupController;
        rendererGroupController = SceneObject.getOrCreateComponent<RendererGroupController>();
        foreach (var renderer in rendererGroupController.listRenderers())
        {
            // It fades by itself; the rim of a shaft would cut it straight off.
            if (renderer.getComponent<BodyShadow>() is { DeckHeight: not null }) continue;
            if (renderer.SharedMaterial is not { } material)
                logError($"Renderer does not have a shared material [{renderer.Name}]");
            else
                renderersThatSupportStencilMasking.Add(new(
                    renderer, material.getInt(ShaderProperty.StencilValue), material.getInt(ShaderProperty.StencilComparison)));
        }

        return rendererGroupController;
    }

    private static void mask(Material material, int value, int comparison)
    {
        material.setInt(ShaderProperty.StencilValue, value);
        material.setInt(ShaderProperty.StencilComparison, comparison);
    }

    /// <summary>A copy that stays with the renderer; none when its trails use its main material.</summary>
    private Material? takeOwnTrailMaterial(Renderer renderer)
    {
        if (renderer is not ParticleRenderer { TrailMaterial: { } trail } particles) return null;
        ownTrailMaterials ??= [];
        if (ownTrailMaterials.Contains(trail)) return trail;
        particles.TrailMaterial = new(trail);
        ownTrailMaterials.Add(particles.TrailMaterial);
        return particles.TrailMaterial;
    }

    private readonly record struct StencilDesc(Renderer Renderer, int StencilValue, int StencilComparisonFunc);
}
