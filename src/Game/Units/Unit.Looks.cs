using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public abstract partial class Unit
{
    private Renderer? materialRender;
    private float initialAlpha;
    private bool isShownInitially;

    /// <summary>The material the unit was made with.</summary>
    public Material? InitialMaterial { get; private set; }

    public int RenderingSortingLayerId => materialRender?.SortingLayerId ?? GlobalSortingsLayers.Default;

    public int RenderingSortingOrder => materialRender?.SortingOrder ?? 0;

    /// <summary>Some camera sees the unit.</summary>
    public bool IsVisible => materialRender?.IsVisible ?? false;

    /// <summary>None for units without animations.</summary>
    public Callback? OnBecameVisibleCallback => UnitAnimationManager?.OnBecameVisibleCallback;

    public Callback? OnBecameInvisibleCallback => UnitAnimationManager?.OnBecameInvisibleCallback;

    /// <summary>Just before its body, for effects that cover it. Drawn in its layer and order, they are hidden by what hides the unit.</summary>
    public Vector3 getPlaceOfCover() => getSelectionReticleWorldPosition() - 0.5f * Vector3.UnitZ;

    /// <summary>Draws the unit a second time over itself. The newest such material shows; the others come back after it.</summary>
    public void applySecondaryMaterial(Material secondaryMaterial) => materialRender?.addOverlay(secondaryMaterial);

    public void removeSecondaryMaterial(Material materialToRemove)
    {
        if (materialRender?.SecondMaterial is not { } second || materialRender.removeOverlay(materialToRemove)) return;
        logError($"Secondary material is not expected.  Is [{second.Name}] expected [{materialToRemove.Name}].   Not removing");
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        // The effects of its last death may have hidden it.
        materialRender?.Enabled = isShownInitially;
        if (materialRender is SpriteRenderer sprite) sprite.Alpha = initialAlpha;
    }

    private void findRenderer()
    {
        materialRender = SceneObject.getComponentInChildren<Renderer>(includeInactive: true);
        if (materialRender is null) logError("No Renderer found on self or any children");
        if (materialRender is null) return;
        InitialMaterial = materialRender.SharedMaterial;
        isShownInitially = materialRender.Enabled;
        initialAlpha = (materialRender as SpriteRenderer)?.Alpha ?? 1;
    }
}
