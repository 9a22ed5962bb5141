/*
 * Shows the player which enemy is picked: begin brings up reticle, info box and health bar, and
 * end takes them away. While selected, the unit's release and its target's loss both call end,
 * through handlers that begin adds and end removes. IsSelected makes an end without a begin do
 * nothing.
 */
namespace Redoubt;

/// <summary>What the player sees of an enemy that he has selected.</summary>
public sealed class EnemySelection
{
    private const float InfoBoxHideTime = 0.5f;
    private const float HealthBarFadeTime = 0.25f;

    private readonly EnemyUnit unit;
    /// <summary>
    /// Both handlers are kept, since end must remove the same delegates that begin added.
    /// </summary>
    private readonly Action letGo;
    private readonly Action<AttackableTarget> letGoOfTarget;

    public EnemySelection(EnemyUnit unit)
    {
        this.unit = unit;
        letGo = () => end(instantly: true);
        letGoOfTarget = _ => end(instantly: false);
    }

    public bool IsSelected { get; private set; }

    public void begin()
    {
        IsSelected = true;
        if (InputManager.IfPresent is { } input)
        {
            var screen = InGameUIManager.IfPresent;
            // Picking the same unit again leaves open menus alone.
            if (input.CurrentSelection != unit) screen?.closeAllInGameMenusAndDeselectUnits();
            screen?.EnemySelectionReticle?.display(unit);
            if (unit.UnitInfo is { } info) screen?.showEnemyUnitInfoBox(info, unit);
            input.CurrentSelection = unit;
            unit.AttackableTarget?.registerOnTargetCanNoLongerBeAttackedCallback(letGoOfTarget);
            unit.OnReleaseCallback.add(letGo);
        }

        unit.AttackableTarget?.HealthBar.show(HealthBarFadeTime);
    }

    public void end(bool instantly)
    {
        if (!IsSelected) return;
        // Cleared first, so that a call coming back here from the steps below returns at once.
        IsSelected = false;
        if (InputManager.IfPresent is { } input)
        {
            InGameUIManager.IfPresent?.EnemySelectionReticle?.hide();
            InGameUIManager.IfPresent?.hideEnemyUnitInfoBox(instantly ? 0 : InfoBoxHideTime);
            if (input.CurrentSelection == unit) input.CurrentSelection = null;
            unit.AttackableTarget?.deregisterOnTargetCanNoLongerBeAttackedCallback(letGoOfTarget);
            unit.OnReleaseCallback.remove(letGo);
        }

        // While anyone still attacks the enemy, its health bar stays.
        if (unit.AttackableTarget is { Attackers.Count: 0 } target) target.HealthBar.hide(0, instantly ? 0 : HealthBarFadeTime);
    }
}
