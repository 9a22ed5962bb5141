using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the player sees of an enemy that he has selected.</summary>
public partial class EnemyUnit
{
    private const float InfoBoxHideTime = 0.5f;

    private Action? letGoAction;
    private Action<AttackableTarget>? letGoOfTargetAction;

    private void showSelection()
    {
        if (!InputManager.exists()) return;
        if (InputManager.CurrentSelection != this) InGameUIManager?.closeAllInGameMenusAndDeselectUnits();
        InGameUIManager?.EnemySelectionReticle?.display(this);
        if (UnitInfo is not null) InGameUIManager?.showEnemyUnitInfoBox(UnitInfo, this);
        InputManager.CurrentSelection = this;
        AttackableTarget?.registerOnTargetCanNoLongerBeAttackedCallback(letGoOfTargetAction ??= _ => deselect());
        OnReleaseCallback.add(letGoAction ??= forceDeselectInstantly);
    }

    private void hideSelection(bool instantly)
    {
        if (!InputManager.exists()) return;
        InGameUIManager?.EnemySelectionReticle?.hide();
        InGameUIManager?.hideEnemyUnitInfoBox(instantly ? 0 : InfoBoxHideTime);
        if (InputManager.CurrentSelection == this) InputManager.CurrentSelection = null;
        if (letGoOfTargetAction is not null) AttackableTarget?.deregisterOnTargetCanNoLongerBeAttackedCallback(letGoOfTargetAction);
        if (letGoAction is not null) OnReleaseCallback.remove(letGoAction);
    }
}
