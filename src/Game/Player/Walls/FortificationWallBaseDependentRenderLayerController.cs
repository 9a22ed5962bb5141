/*
 * Passes changes of sorting layer and order that the wall's render helper reports on to this
 * renderer, from the wall's deployment until its release. Both events come from the base, which is
 * looked up on this object or its parents.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps a picture of a wall's base in the drawing order of the wall that stands there.</summary>
public sealed class FortificationWallBaseDependentRenderLayerController : RenderHelper
{
    private FortificationWallRenderHelper? fortificationWallRenderHelper;

    protected override void onCreated()
    {
        base.onCreated();
        var fortificationPlatformBase = getComponentInSelfOrFirstParent<FortificationPlatformBase>()!;
        fortificationPlatformBase.OnWallDeployedCallback.add(onWallDeployed);
        fortificationPlatformBase.OnWallReleasedCallback.add(onWallReleased);
    }

    private void onWallDeployed(FortificationPlatformWall? wall)
    {
        // Null when the step brought no wall or the wall has no such helper; then nothing is
        // followed.
        fortificationWallRenderHelper = wall?.SceneObject.getComponentInChildren<FortificationWallRenderHelper>(includeInactive: true);
        if (fortificationWallRenderHelper is not { } helper) return;
        helper.OnSortingLayerChangedCallback.add(setSortingLayer);
        helper.OnOrderInLayerChangedCallback.add(setOrderInLayer);
    }

    private void onWallReleased()
    {
        // Walls are pooled, so handlers left on the helper would let its next use move this
        // picture.
        if (fortificationWallRenderHelper is { } helper)
        {
            helper.OnSortingLayerChangedCallback.remove(setSortingLayer);
            helper.OnOrderInLayerChangedCallback.remove(setOrderInLayer);
        }

        fortificationWallRenderHelper = null;
        restoreOriginalRenderingOrder();
    }
}
