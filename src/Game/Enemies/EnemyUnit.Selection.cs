/*
 * Keeps whether the player has selected this enemy, and highlights it while something hides it.
 * Every way of deselecting ends in deselect(bool), which does nothing unless the unit is selected,
 * so it may be called at any time, as on release.
 */
using Redoubt.Engine;

namespace Redoubt;

public partial class EnemyUnit
{
    private const float HealthBarFadeTime = 0.25f;

    /// <summary>Lies over the unit while it is behind something tall.</summary>
    public Material? occludedHighlightMaterial;

    /// <summary>Volumes of neighbouring rocks overlap.</summary>
    private int occlusions;

    Unit ISelectableUnit.Unit => this;

    protected bool IsSelectedByPlayer { get; private set; }

    public virtual void select(bool forceSelect)
    {
        IsSelectedByPlayer = true;
        showSelection();
        AttackableTarget?.HealthBar.show(HealthBarFadeTime);
    }

    public void deselect() => deselect(hideGraphicsInstantly: false);

    public virtual void deselect(bool hideGraphicsInstantly)
    {
        if (!IsSelectedByPlayer) return;
        // Cleared before hideSelection, so that a deselect set off from in there returns at once.
        IsSelectedByPlayer = false;
        hideSelection(hideGraphicsInstantly);
        // The bar stays up while anybody still attacks the unit.
        if (AttackableTarget is { NumberOfAttackers: 0 } target) target.HealthBar.hide(0, hideGraphicsInstantly ? 0 : HealthBarFadeTime);
    }

    public void forceDeselectInstantly() => deselect(hideGraphicsInstantly: true);

    public virtual void onEnterOcclusionVolume()
    {
        // With two overlapping volumes the count goes 0, 1, 2, 1, 0: the highlight is applied at
        // the first entry and removed at the last exit.
        if (occlusions++ == 0 && occludedHighlightMaterial is { } highlight) applySecondaryMaterial(highlight);
    }

    public virtual void onExitOcclusionVolume()
    {
        if (--occlusions == 0 && occludedHighlightMaterial is { } highlight) removeSecondaryMaterial(highlight);
    }
}
