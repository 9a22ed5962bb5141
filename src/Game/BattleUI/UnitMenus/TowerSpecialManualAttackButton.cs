/*
 * Turns a click into a picking mode in which the player chooses where the special attack lands.
 * startSpecialAbilitySelectionMode locks the menu and the range, changes the input mode and adds
 * listeners for what can end the picking. They all lead to endSpecialAbilitySelectionMode, which
 * undoes this once per picking, guarded by isPointOnPathSelectionModeActive. A picked place is
 * tested for reach before the tower gets its order. Routines beside this hide the button, move the
 * aim marker and put off the end after a background click.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The player picks a place on the enemies' path, within the reach of the special attack. The menu steps back meanwhile.</summary>
public sealed class TowerSpecialManualAttackButton : TowerSpecialAbilityButton
{
    private const float RangeFadeTime = 0.4f;

    /// <summary>Enemies may be picked as well, for the place where they are.</summary>
    public bool canSelectEnemy;

    private readonly Action endPickingAction;
    private readonly Action onBackgroundClickAction;
    private readonly Action<RechargeableSpecialAbilityButton> onAbilityClickedAction;
    private readonly Action<bool> onTowerWeaponFreeChangedAction;
    private TowerRangeVisualisationController? range;
    /// <summary>
    /// Set only while a background click waits for the next frame.
    /// </summary>
    private Routine? deferOnBackgroundClickRoutine;
    private Routine? aiming;
    private BarrageAreaMarker? aim;
    private bool isPointOnPathSelectionModeActive;

    public TowerSpecialManualAttackButton()
    {
        endPickingAction = endSpecialAbilitySelectionMode;
        onAbilityClickedAction = _ => endSpecialAbilitySelectionMode();
        // Further clicks during the wait start no second routine.
        onBackgroundClickAction = () => deferOnBackgroundClickRoutine ??= startRoutine(endInNextFrame());
        onTowerWeaponFreeChangedAction = _ => endSpecialAbilitySelectionMode();
    }

    private static SpecialAbilityManager? Abilities => SpecialAbilityManager.IfPresent;

    public override void onRelease()
    {
        // Comes before the base call, which sets the subject to null: the listeners on the tower
        // could no longer be reached after that.
        endSpecialAbilitySelectionMode();
        base.onRelease();
    }

    protected override bool applyAction()
    {
        // A second press may come before the button is out of sight.
        if (!isPointOnPathSelectionModeActive) startSpecialAbilitySelectionMode();
        return true;
    }

    private void startSpecialAbilitySelectionMode()
    {
        var tower = Tower!;
        var input = InputManager.Instance;
        isPointOnPathSelectionModeActive = true;
        SubjectOfAction!.IsSelectionPinned = true;
        // TowerMenu.hide does nothing while this is set, so the menu survives closing orders
        // during the picking.
        UnitMenu.IsLockedVisible = true;
        UnitMenu.OnMenuHiddenCallback.add(endPickingAction);
        range = SubjectOfAction.TowerRangeVisualisationController;
        range?.displayRangeVisualisation(tower, tower.SpecialAttackWeaponRangeBoostMultiplier, maskPath: true);
        range?.IsRangeVisualisationLockedVisible = true;
        if (canSelectEnemy) input.switchToPickPointOnPathOrEnemyUnitInputMode(onPointOnPathPicked, endPickingAction, onEnemyPicked);
        else input.switchToPickPointOnPathInputMode(onPointOnPathPicked, endPickingAction);
        UnitMenu.disableMenuActionsExcept(this);
        tower.OnWeaponsFreeChangedCallback.add(onTowerWeaponFreeChangedAction);
        Abilities?.OnAbilityClickedCallback.add(onAbilityClickedAction);
        input.OnPickingCancelledCallback.add(endPickingAction);
        input.OnBackgroundPointerClickReleaseCallback.add(onBackgroundClickAction);
        startRoutine(hideInNextFrame());
        if (tower.BarrageRadius is { } radius) aiming = startRoutine(showAim(tower, radius));
    }

    private void endSpecialAbilitySelectionMode()
    {
        if (!isPointOnPathSelectionModeActive) return;
        // Cleared before the rest, because calls further down, such as resetInputMode, may signal
        // the end again.
        isPointOnPathSelectionModeActive = false;
        var input = InputManager.Instance;
        input.OnBackgroundPointerClickReleaseCallback.remove(onBackgroundClickAction);
        deferOnBackgroundClickRoutine?.stop();
        deferOnBackgroundClickRoutine = null;
        aiming?.stop();
        // There is a marker only if the mouse has been over a place within reach.
        if (aim is not null) ResourceManager.Instance.release(aim.SceneObject);
        aim = null;
        input.OnPickingCancelledCallback.remove(endPickingAction);
        Abilities?.OnAbilityClickedCallback.remove(onAbilityClickedAction);
        Tower?.OnWeaponsFreeChangedCallback.remove(onTowerWeaponFreeChangedAction);
        SubjectOfAction?.IsSelectionPinned = false;
        // Unlocked first, else nothing closes.
        UnitMenu.IsLockedVisible = false;
        if (range is { IsRangeVisualisationActiveAndEnabled: true }) range.IsRangeVisualisationLockedVisible = false;
        range?.hideRangeVisualisation(RangeFadeTime);
        range = null;
        // Comes off before the menu is hidden below, as it is meant for closings from elsewhere.
        UnitMenu.OnMenuHiddenCallback.remove(endPickingAction);
        UnitMenu.hide(hideInstantly: false);
        input.resetInputMode();
        input.deselectAll();
    }

    /// <summary>Out of reach, the order is dropped.</summary>
    private void onPointOnPathPicked(Vector3 point)
    {
        // Tower and result are taken before the picking ends: ending hides the menu and clears the
        // selection, which may leave the button without its subject.
        var tower = Tower!;
        var canBeHit = canHit(tower, point);
        endSpecialAbilitySelectionMode();
        if (canBeHit) tower.attackSpecial(point);
        else refuse(RefusalReason.OutOfReach);
    }

    /// <summary>Out of reach, the player may pick another one.</summary>
    private void onEnemyPicked(Unit enemy)
    {
        // Tested here too, because a miss passed on to onPointOnPathPicked would end the picking.
        if (canHit(Tower!, enemy.Position)) onPointOnPathPicked(enemy.Position);
        else refuse(RefusalReason.OutOfReach);
    }

    /// <summary>
    /// A tower without a special attack weapon yields null, which counts as out of reach.
    /// </summary>
    private static bool canHit(TowerUnit tower, Vector3 point) =>
        tower.SpecialAttackWeapon?.canTargetPositionBeHit(point, tower.SpecialAttackWeaponRangeBoostMultiplier) == true;

    private IEnumerator<Wait?> hideInNextFrame()
    {
        // The picking may have ended during the wait, and then the button must keep its size.
        yield return null;
        // The pool gives it its size back.
        if (isPointOnPathSelectionModeActive) Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>What would be hit at the mouse. Fingers show no place before they tap.</summary>
    private IEnumerator<Wait?> showAim(TowerUnit tower, float barrageRadius)
    {
        var area = new BarrageArea(SceneManager.Instance, NavigationManager.Instance);
        // Has no end of its own; endSpecialAbilitySelectionMode stops it.
        while (true)
        {
            yield return null;
            // Without a mouse, off the path or out of reach, the marker is only hidden, ready for
            // a later frame.
            if (Input.MousePosition is not { } mouse || InputManager.Instance.getPositionOnPath(mouse) is not { } point || !canHit(tower, point))
            {
                aim?.hide();
                continue;
            }

            // Taken when first needed and then kept for the whole picking. If the tower has none
            // to give, the next frame asks again.
            aim ??= tower.takeBarrageAreaMarker();
            area.fitOntoPath(point, barrageRadius, barrageRadius);
            aim?.show(area.Rect);
        }
    }

    /// <summary>
    /// The wait lets a pick that arrives in the same frame as the background click go first; that
    /// pick ends the mode and stops this routine.
    /// </summary>
    private IEnumerator<Wait?> endInNextFrame()
    {
        yield return null;
        // Cleared first, so that the call below doesn't stop the very routine it runs in.
        deferOnBackgroundClickRoutine = null;
        endSpecialAbilitySelectionMode();
    }
}
