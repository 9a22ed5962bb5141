using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Lets a tap select the player's unit that it hangs below. The unit opens its menu and shows that it is selected; it is
/// let go when it is lost or when the player moves the view.
/// </summary>
public sealed class UnitSelector : CompRefEnhancedBehaviour, ISelectableUnit
{
    private const SecondaryLayer UnitsWithAbilities = SecondaryLayer.PlayerTowerUnit | SecondaryLayer.CommandCentre;

    public Audio? successfulySelectedAudio;
    public Audio? errorSelectingAudio;

    private readonly Action<AttackableTarget> onTargetLostAction;
    private readonly Action onCameraMoveOrZoomAction;
    private Unit unit = null!;
    private AttackableTarget? attackableTarget;
    private bool isSelected;

    public UnitSelector() => (onTargetLostAction, onCameraMoveOrZoomAction) = (_ => deselect(), onCameraMoveOrZoom);

    public override Unit Unit => unit;

    public bool IsAvailableForSelection => unit.IsAvailableForSelection;

    /// <summary>The tower or command centre for which the player may choose an ability's place here.</summary>
    public Unit? UnitForSpecialAbility =>
        unit.UnitForSpecialAbility is { } able && (able.SecondaryLayer & UnitsWithAbilities) != 0 ? able : null;

    public void select(bool forceSelect)
    {
        if (!forceSelect && !InputManager.Instance.AreInGameButtonsEnabled) return;
        if (!IsAvailableForSelection)
        {
            errorSelectingAudio?.playRandom(SceneObject);
            return;
        }

        // Else the unit's answer, which closes all menus, would let go of what is just being selected.
        if (isSelected) forceDeselectInstantly();
        successfulySelectedAudio?.playRandom(SceneObject);
        isSelected = true;
        unit.onSelected();
        InputManager.Instance.CurrentSelection = this;
        attackableTarget?.registerOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        if (CameraManager.Instance.PlayerOrthographicCameraController is not { } view) return;
        view.OnMoveCallback.add(onCameraMoveOrZoomAction);
        view.OnZoomCallback.add(onCameraMoveOrZoomAction);
    }

    public void deselect() => deselect(forceDeselect: false, hideGraphicsInstantly: false);

    public void forceDeselectInstantly() => deselect(forceDeselect: true, hideGraphicsInstantly: true);

    public void deselect(bool forceDeselect, bool hideGraphicsInstantly)
    {
        if (!isSelected || (!forceDeselect && !InputManager.Instance.AreInGameButtonsEnabled)) return;
        isSelected = false;
        unit.onDeselected(hideGraphicsInstantly);
        InputManager.Instance.CurrentSelection = null;
        attackableTarget?.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        if (CameraManager.Instance.PlayerOrthographicCameraController is not { } view) return;
        view.OnMoveCallback.remove(onCameraMoveOrZoomAction);
        view.OnZoomCallback.remove(onCameraMoveOrZoomAction);
    }

    /// <summary>By force: nobody may keep a selection that lies in the pool.</summary>
    public override void onRelease()
    {
        base.onRelease();
        forceDeselectInstantly();
    }

    protected override void onCreated()
    {
        base.onCreated();
        unit = getComponentInFirstParent<Unit>()!;
        attackableTarget = getComponentInFirstParent<AttackableTarget>();
    }

    private void onCameraMoveOrZoom()
    {
        if (!unit.IsSelectionPinned && CameraManager.Instance.PlayerOrthographicCameraController is { IsFittingToScreen: false }) deselect();
    }
}
