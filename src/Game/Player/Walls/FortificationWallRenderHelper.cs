using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Draws a fortification wall: below those who still cross it while it rises, and among the units that it stops from then on.
/// The wall's animation says when.
/// </summary>
public sealed class FortificationWallRenderHelper : RenderHelper
{
    public int rendererOrderInLayerWhenBlockingUnits = 1;

    public SimpleSpriteAnimationGroupController? explosionAnimationGroupController;

    private UnitAnimationManager? unitAnimationManager;

    public void renderWallInFrontOfBlockedUnits() => setOrderInLayer(rendererOrderInLayerWhenBlockingUnits);

    public void playExplosions() => explosionAnimationGroupController?.playAll();

    /// <summary>Holds the rising wall short of its full height. Told while the wall is inactive, it counts from its next use.</summary>
    public void blockFromFullyRaising() => unitAnimationManager?.IsBlocked = true;

    protected override void onCreated()
    {
        base.onCreated();
        unitAnimationManager = getComponentInSelfOrFirstParent<UnitAnimationManager>();
    }
}
