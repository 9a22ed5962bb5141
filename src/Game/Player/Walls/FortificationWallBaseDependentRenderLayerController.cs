using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps a picture of a wall's base in the drawing order of the wall that stands there.</summary>
public sealed class FortificationWallBaseDependentRenderLayerController : RenderHelper
{
    /// <summary>While the wall stops units; the picture's own one unless set.</summary>
    public Material? materialWhenWallBlocking;

    private Material? originalMaterial;
    private FortificationWallRenderHelper? fortificationWallRenderHelper;

    protected override void onCreated()
    {
        base.onCreated();
        originalMaterial = MyRenderer.SharedMaterial;
        var fortificationPlatformBase = getComponentInSelfOrFirstParent<FortificationPlatformBase>()!;
        fortificationPlatformBase.OnWallDeployedCallback.add(onWallDeployed);
        fortificationPlatformBase.OnWallReleasedCallback.add(onWallReleased);
    }

    private void onWallDeployed(FortificationPlatformWall? wall)
    {
        fortificationWallRenderHelper = wall?.SceneObject.getComponentInChildren<FortificationWallRenderHelper>(includeInactive: true);
        if (fortificationWallRenderHelper is not { } helper) return;
        helper.OnSortingLayerChangedCallback.add(setSortingLayer);
        helper.OnOrderInLayerChangedCallback.add(setOrderInLayer);
        if (materialWhenWallBlocking is null) return;
        helper.OnWallBlockingMaterialChangeCallback.add(useBlockingMaterial);
        helper.OnWallBlockingMaterialRestoredCallback.add(useOriginalMaterial);
    }

    private void onWallReleased()
    {
        if (fortificationWallRenderHelper is { } helper)
        {
            helper.OnSortingLayerChangedCallback.remove(setSortingLayer);
            helper.OnOrderInLayerChangedCallback.remove(setOrderInLayer);
            helper.OnWallBlockingMaterialChangeCallback.remove(useBlockingMaterial);
            helper.OnWallBlockingMaterialRestoredCallback.remove(useOriginalMaterial);
        }

        fortificationWallRenderHelper = null;
        useOriginalMaterial();
        restoreOriginalRenderingOrder();
    }

    private void useBlockingMaterial() => MyRenderer.SharedMaterial = materialWhenWallBlocking;

    private void useOriginalMaterial() => MyRenderer.SharedMaterial = originalMaterial;
}
