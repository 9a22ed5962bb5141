using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// What a projectile leaves where it lands. Who takes it from the pool first hands on how things are drawn there, then calls
/// <see cref="onImpact"/>, and releases it after its <see cref="Duration"/>.
/// </summary>
public abstract class ImpactEffect : CompRefEnhancedBehaviour, IStencilMaskable
{
    private RendererGroupController renderGroupHelper = null!;
    private MaterialGroupStencilValueController materialGroupStencilValueController = null!;

    /// <summary>Stays behind; it has to find its own way back to the pool.</summary>
    public Template? impactDecalTemplate;

    /// <summary>In seconds.</summary>
    public abstract float Duration { get; }

    public void setStencilValue(int stencilValue) => materialGroupStencilValueController.overrideStencilValue(stencilValue);

    public void changeRenderLayerUntilReleased(RenderLayerDesc change) =>
        renderGroupHelper.overrideRenderLayers(change, automaticallyRestoreLayersOnRelease: true);

    public virtual void onImpact()
    {
        if (impactDecalTemplate is null) return;
        var decal = ResourceManager.Instance.loadInstance(impactDecalTemplate, Position, SceneManager.Instance.BaseRotation);
        if (materialGroupStencilValueController.CurrentStencilValueOverride is { } stencilValue)
            decal.getComponent<MaterialGroupStencilValueController>()?.overrideStencilValue(stencilValue);
    }

    protected override void onCreated()
    {
        base.onCreated();
        renderGroupHelper = SceneObject.getOrCreateComponent<RendererGroupController>();
        materialGroupStencilValueController = SceneObject.getOrCreateComponent<MaterialGroupStencilValueController>();
    }
}
