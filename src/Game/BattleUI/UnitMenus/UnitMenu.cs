using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The round menu of buttons that opens around a selected unit and stays with it.</summary>
public class UnitMenu : CompRefEnhancedBehaviour
{
    private const float DisabledButtonAlpha = 0.4f;

    /// <summary>Seconds from the middle to its place, for each button.</summary>
    public float totalTimeToExpandMenu = 0.5f;

    /// <summary>Of each button, and of the whole menu when it closes.</summary>
    public float iconAppearTime = 0.5f;

    /// <summary>Each button sets out a little later than the one before.</summary>
    public float delayBetweenIcons;

    public Ease iconMovementEase = Ease.Linear;

    /// <summary>Kept free of buttons, as other parts of the interface lie there.</summary>
    public float upperMargin;

    /// <summary>When there are fewer buttons, places stay free: each keeps its own, whatever a mission allows.</summary>
    public int leastNumberOfPlaces;

    private readonly UnitMenuLayout layout = new();

    /// <summary>In the order of the actions.</summary>
    private readonly List<DisplayedButton> buttons = [];

    private CanvasGroup canvasGroup = null!;
    private ISubjectOfMenuAction? subjectOfMenuItemAction;
    private Tween menuFadeTween;
    private Vector2 positionOffset;
    private int nextPlace;
    private int numberOfPlaces;

    public Callback OnMenuHiddenCallback { get; } = new();

    public Callback OnMenuDisplayedCallback { get; } = new();

    /// <summary>The menu can't be hidden while the player picks a target for one of its actions.</summary>
    public bool IsLockedVisible { get; set; }

    public bool IsActive => SceneObject.ActiveInHierarchy;

    private bool IsInRealTime => InGameUIManager.IfPresent is { DoAllowTowerSelectionWhenPaused: true };

    /// <returns>False when there is nothing to show, or the menu is open for the same unit already.</returns>
    public bool display(ISubjectOfMenuAction subject, IReadOnlyList<UnitMenuAction> unitMenuActions, bool doShowMenuInstantly)
    {
        if (unitMenuActions.Count == 0 || (isDisplayedForUnit(subject) && !menuFadeTween.IsPlaying)) return false;
        subjectOfMenuItemAction = subject;
        menuFadeTween.kill();
        releaseButtons(except: null);
        SceneObject.Active = true;
        nextPlace = getNumberOfFreePlaces(unitMenuActions);
        foreach (var action in unitMenuActions) addButton(action);
        numberOfPlaces = Math.Max(leastNumberOfPlaces, nextPlace);
        arrange();
        for (var i = 0; i < buttons.Count; i++) reveal(i, doShowMenuInstantly);
        canvasGroup.Alpha = 1;
        canvasGroup.BlocksTouches = true;
        OnMenuDisplayedCallback.invoke();
        return true;
    }

    public virtual void hide(bool hideInstantly)
    {
        if (IsLockedVisible || menuFadeTween.IsPlaying || !SceneObject.Active) return;
        // Nobody buys by a tap that comes a moment too late: it is meant for the battlefield.
        canvasGroup.BlocksTouches = false;
        OnMenuHiddenCallback.invoke();
        if (hideInstantly) onHidden();
        else menuFadeTween = canvasGroup.fadeTo(0, iconAppearTime).withEase(Ease.Linear).inRealTime(IsInRealTime).onComplete(onHidden);
    }

    public void hideFor(ISubjectOfMenuAction? subject, bool hideInstantly)
    {
        if (subject is not null && subject == subjectOfMenuItemAction) hide(hideInstantly);
    }

    public bool isDisplayedForUnit(ISubjectOfMenuAction subject) => IsActive && subject == subjectOfMenuItemAction;

    /// <summary>In a window of another size the unit stays in view, and the buttons find new places around it.</summary>
    public void fitToScreen(PlayerOrthographicCameraController view)
    {
        if (!IsActive || buttons.Count == 0 || menuFadeTween.IsPlaying) return;
        var unit = getSubjectArea();
        view.bringIntoView(unit with { Height = unit.Height + upperMargin * Transform.Scale.X });
        arrange();
        foreach (var button in buttons)
        {
            button.MoveTween.kill();
            button.ActionButton.Transform.LocalPosition = new(layout.Places[button.Place], 0);
        }
    }

    /// <summary>All buttons look as at first, and the next click on each only shows what it would do.</summary>
    public void resetButtonStates(ActionButton? actionButtonToExclude)
    {
        foreach (var button in buttons)
            if (button.ActionButton != actionButtonToExclude) button.ActionButton.reset();
    }

    /// <summary>Shows what the step would bring.</summary>
    public virtual void previewUpgrade(UnitUpgrade upgradeToPreview, IUpgradeable upgradeableUnit) { }

    /// <summary>While one action waits for the player to pick its target.</summary>
    public void disableMenuActionsExcept(ActionButton actionButtonToKeep) => releaseButtons(actionButtonToKeep);

    /// <summary>Before the first button, for an entry that is often there: the others then keep their places.</summary>
    protected virtual int getNumberOfFreePlaces(IReadOnlyList<UnitMenuAction> actions) => 0;

    protected override void onCreated()
    {
        base.onCreated();
        canvasGroup = getRequiredComponent<CanvasGroup>();
    }

    protected override void onAfterFrame()
    {
        if (subjectOfMenuItemAction is not null) followSubject();
    }

    private void onHidden()
    {
        canvasGroup.Alpha = 0;
        SceneObject.Active = false;
        resetButtonStates(null);
    }

    private void followSubject() => Position2D = subjectOfMenuItemAction!.Position.asVector2() + positionOffset;

    private void addButton(UnitMenuAction action)
    {
        var instance = ResourceManager.Instance.loadInstance(action.UIButtonTemplate!, Transform);
        (instance.Transform.LocalPosition, instance.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        var button = instance.getComponent<ActionButton>()!;
        button.UnitMenu = this;
        button.setMenuAction(action);
        button.ButtonImage?.Painting = action.ButtonImage;
        button.Button.Interactable = action.IsInteractable;
        button.CanvasGroup.Alpha = 0;
        button.setSubject(subjectOfMenuItemAction);
        var place = action.FixedPlace ?? nextPlace;
        nextPlace = place + 1;
        buttons.Add(new(button, place));
    }

    private void releaseButtons(ActionButton? except)
    {
        for (var i = buttons.Count - 1; i >= 0; i--)
        {
            var button = buttons[i];
            if (button.ActionButton == except) continue;
            buttons.RemoveAt(i);
            button.FadeTween.kill();
            button.MoveTween.kill();
            button.ActionButton.CanvasGroup.Alpha = 0;
            ResourceManager.Instance.release(button.ActionButton.SceneObject);
        }
    }

    private void arrange()
    {
        positionOffset = default;
        followSubject();
        var scale = Transform.Scale.X;
        var middle = Position2D;
        var view = toMenu(CameraManager.Instance.getCameraWorldSpaceRect());
        var buttonSize = buttons[0].ActionButton.getComponent<RectTransform>()!.Size;
        layout.arrange(numberOfPlaces, buttonSize, toMenu(getSubjectArea()), view with { Height = view.Height - upperMargin });
        positionOffset = layout.Offset * scale;
        followSubject();

        Rect toMenu(Rect world) => new((world.Min - middle) / scale, world.Size / scale);
    }

    /// <summary>In the world.</summary>
    private Rect getSubjectArea() => subjectOfMenuItemAction!.MenuCentreAnchorRectTransform is { } anchor
        ? anchor.getAxisAlignedBoundingRectInWorldSpace()
        : new(subjectOfMenuItemAction.Position.asVector2(), default);

    private void reveal(int index, bool instantly)
    {
        var button = buttons[index];
        var group = button.ActionButton.CanvasGroup;
        var transform = button.ActionButton.Transform;
        var alpha = button.ActionButton.Button.Interactable ? 1 : DisabledButtonAlpha;
        var place = new Vector3(layout.Places[button.Place], 0);
        if (instantly)
        {
            (group.Alpha, transform.LocalPosition) = (alpha, place);
            return;
        }

        // From the very middle they would catch the second one of two quick taps on the unit.
        transform.LocalPosition = place / 2;
        var delay = index * delayBetweenIcons;
        buttons[index] = button with
        {
            FadeTween = group.fadeTo(alpha, iconAppearTime).withEase(Ease.Linear).withDelay(delay).inRealTime(IsInRealTime),
            MoveTween = transform.moveLocalTo(place, totalTimeToExpandMenu).withEase(iconMovementEase).withDelay(delay)
                .inRealTime(IsInRealTime),
        };
    }

    private readonly record struct DisplayedButton(ActionButton ActionButton, int Place, Tween FadeTween = default, Tween MoveTween = default);
}
