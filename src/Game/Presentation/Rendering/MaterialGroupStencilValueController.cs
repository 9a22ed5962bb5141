using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Hides all renderers of an object where a stencil id has been left in the picture, such as a tower behind the rim of its
/// platform. Renderers whose material leaves the id must be excluded, else they would hide themselves.
/// </summary>
public sealed class MaterialGroupStencilValueController : EnhancedBehaviour, IStencilMaskable
{
    private const int NotEqual = 6;

    private readonly List<StencilDesc> renderersThatSupportStencilMasking = [];
    private RendererGroupController rendererGroupController = null!;

    public List<Renderer> rendersToExcludeFromStencilMasking = [];

    public int? CurrentStencilValueOverride { get; private set; }

    /// <summary>Lasts until it is restored or the object returns to the pool.</summary>
    public void overrideStencilValue(int stencilValue)
    {
        if (CurrentStencilValueOverride == stencilValue) return;
        var isFirst = CurrentStencilValueOverride is null;
        CurrentStencilValueOverride = stencilValue;
        foreach (var (renderer, _, _) in renderersThatSupportStencilMasking)
        {
            var material = isFirst
                ? rendererGroupController.requestStartUsingInstanceMaterial(renderer)
                : rendererGroupController.getUncoveredMaterial(renderer);
            material?.setInt(ShaderProperty.StencilValue, stencilValue);
            material?.setInt(ShaderProperty.StencilComparison, NotEqual);
        }
    }

    public void restoreAllStencilValues()
    {
        if (CurrentStencilValueOverride is null) return;
        CurrentStencilValueOverride = null;
        foreach (var (renderer, value, comparison) in renderersThatSupportStencilMasking)
        {
            // At a release the group takes everything back before this runs.
            if (!rendererGroupController.isBeingUsed(renderer)) continue;
            var material = rendererGroupController.getUncoveredMaterial(renderer)!;
            material.setInt(ShaderProperty.StencilValue, value);
            material.setInt(ShaderProperty.StencilComparison, comparison);
            rendererGroupController.requestStopUsingInstanceMaterial(renderer);
        }
    }

    public void setStencilValue(int stencilValue) => overrideStencilValue(stencilValue);

    public override void onRelease()
    {
        base.onRelease();
        restoreAllStencilValues();
    }

    protected override void onCreated()
    {
        base.onCreated();
        rendererGroupController = SceneObject.getOrCreateComponent<RendererGroupController>();
        foreach (var renderer in rendererGroupController.listRenderers())
        {
            if (rendersToExcludeFromStencilMasking.Contains(renderer)) continue;
            if (renderer.SharedMaterial is not { } material)
                logError($"Renderer does not have a shared material [{renderer.Name}]");
            else
                renderersThatSupportStencilMasking.Add(new(
                    renderer, material.getInt(ShaderProperty.StencilValue), material.getInt(ShaderProperty.StencilComparison)));
        }
    }

    private readonly record struct StencilDesc(Renderer Renderer, int StencilValue, int StencilComparisonFunc);
}
