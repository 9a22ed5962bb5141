/*
 * Shows the player which enemy is selected, with a reticle and an info box, and takes both away
 * again. showSelection also makes the unit the CurrentSelection and signs up for two events that
 * end the selection: its target can no longer be attacked, or the unit is released. hideSelection
 * undoes all of this.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the player sees of an enemy that he has selected.</summary>
public partial class EnemyUnit
{
    private const float InfoBoxHideTime = 0.5f;

    /// <summary>
    /// Both delegates are kept, since deregistering needs the same instance that was registered.
    /// </summary>
    private Action? letGoAction;
    private Action<AttackableTarget>? letGoOfTargetAction;

    private void showSelection()
    {
        if (InputManager.IfPresent is null) return;
        // Has to come before CurrentSelection is set below, or it would deselect this unit too.
        if (InputManager.Instance.CurrentSelection != this) InGameUIManager.IfPresent?.closeAllInGameMenusAndDeselectUnits();
        InGameUIManager.IfPresent?.EnemySelectionReticle?.display(this);
        if (UnitInfo is not null) InGameUIManager.IfPresent?.showEnemyUnitInfoBox(UnitInfo, this);
        InputManager.Instance.CurrentSelection = this;
        AttackableTarget?.registerOnTargetCanNoLongerBeAttackedCallback(letGoOfTargetAction ??= _ => deselect());
        OnReleaseCallback.add(letGoAction ??= forceDeselectInstantly);
    }

    private void hideSelection(bool instantly)
    {
        if (InputManager.IfPresent is null) return;
        InGameUIManager.IfPresent?.EnemySelectionReticle?.hide();
        InGameUIManager.IfPresent?.hideEnemyUnitInfoBox(instantly ? 0 : InfoBoxHideTime);
        // Another unit may have become the selection by now, and that one has to stay.
        if (InputManager.Instance.CurrentSelection == this) InputManager.Instance.CurrentSelection = null;
        if (letGoOfTargetAction is not null) AttackableTarget?.deregisterOnTargetCanNoLongerBeAttackedCallback(letGoOfTargetAction);
        if (letGoAction is not null) OnReleaseCallback.remove(letGoAction);
    }
}
