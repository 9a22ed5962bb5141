using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Draws a fortification wall: below those who still cross it while it rises, and among the units that it stops from then on.
/// The wall's animation says when.
/// </summary>
public sealed class FortificationWallRenderHelper : RenderHelper
{
    public int rendererOrderInLayerWhenBlockingUnits = 1;

    /// <summary>Awake from the moment when the wall stops units.</summary>
    public SceneObject? stencilMaskParent;

    /// <summary>While the wall stops units; its own one unless set.</summary>
    public Material? blockingMaterial;

    /// <summary>Laid over it at the same time.</summary>
    public Material? secondaryBlockingMaterial;

    public SimpleSpriteAnimationGroupController? explosionAnimationGroupController;

    private Material? originalMaterial;
    private UnitAnimationManager? unitAnimationManager;

    public Callback OnWallBlockingMaterialChangeCallback { get; } = new();

    public Callback OnWallBlockingMaterialRestoredCallback { get; } = new();

    public void renderWallInFrontOfBlockedUnits()
    {
        setOrderInLayer(rendererOrderInLayerWhenBlockingUnits);
        stencilMaskParent?.Active = true;
        if (blockingMaterial is not null) MyRenderer.SharedMaterial = blockingMaterial;
        if (secondaryBlockingMaterial is not null) MyRenderer.addOverlay(secondaryBlockingMaterial);
        OnWallBlockingMaterialChangeCallback.invoke();
    }

    public void stopRenderingWallInFrontOfBlockedUnits()
    {
        MyRenderer.SharedMaterial = originalMaterial;
        if (secondaryBlockingMaterial is not null) MyRenderer.removeOverlay(secondaryBlockingMaterial);
        OnWallBlockingMaterialRestoredCallback.invoke();
    }

    public void playExplosions() => explosionAnimationGroupController?.playAll();

    /// <summary>Holds the rising wall short of its full height. Told while the wall is inactive, it counts from its next use.</summary>
    public void blockFromFullyRaising() => unitAnimationManager?.IsBlocked = true;

    public override void onRelease()
    {
        base.onRelease();
        stencilMaskParent?.Active = false;
        stopRenderingWallInFrontOfBlockedUnits();
    }

    protected override void onCreated()
    {
        base.onCreated();
        originalMaterial = MyRenderer.SharedMaterial;
        unitAnimationManager = getComponentInSelfOrFirstParent<UnitAnimationManager>();
    }
}
