/*
 * Slides the panel between two heights, one change at a time. The panel starts closed and
 * invisible, and fades in with the first wave, or at once where no wave manager exists. Clicks and
 * calls from outside all end in changeSize, which refuses to start while an earlier change or the
 * rest after it still lasts.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Opens and closes the panel of abilities, which appears with the first wave.</summary>
public sealed class SpecialAbilityPanelButton : BaseButton
{
    private const float FadeTime = 0.5f;
    private const float SizeChangeTime = 0.2f;

    /// <summary>After a change, so that a hasty finger doesn't take it back.</summary>
    private const float RestTime = 0.5f;

    /// <summary>What moves.</summary>
    public RectTransform panel = null!;

    /// <summary>How far the closed panel lies below the open one.</summary>
    public float drawerDepth;

    /// <summary>Points up; turned around while the panel is open.</summary>
    public Transform arrow = null!;

    private SpecialAbilityManager specialAbilityManager = null!;
    private CanvasGroup canvasGroup = null!;
    private float openHeight;
    /// <summary>
    /// Switches when a slide starts, so during the slide it tells where the panel is heading.
    /// </summary>
    private bool isMenuCollapsed;

    /// <summary>
    /// True for the slide and the rest after it: 0.2 + 0.5 = 0.7 real seconds.
    /// </summary>
    public bool IsPanelChangingSize { get; private set; }

    /// <summary>
    /// Dropped, not queued, if a change is under way.
    /// </summary>
    public void minimiseSpecialAbilityMenu()
    {
        if (!isMenuCollapsed) changeSize(isOpening: false);
    }

    public void maximiseSpecialAbilityMenu()
    {
        // Asked before the menus close, so that a refused call doesn't deselect units.
        if (IsPanelChangingSize) return;
        InGameUIManager.Instance.closeAllInGameMenusAndDeselectUnits();
        changeSize(isOpening: true);
    }

    protected override void onCreated()
    {
        base.onCreated();
        specialAbilityManager = SceneObject.getComponentInParents<SpecialAbilityManager>(includeSelf: false)!;
        canvasGroup = specialAbilityManager.getRequiredComponent<CanvasGroup>();
        (canvasGroup.Alpha, canvasGroup.Interactable, canvasGroup.BlocksTouches) = (0, false, false);
        openHeight = panel.AnchoredPosition.Y;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Counted from the height the panel was created with: 100 with a depth of 80 gives 20.
        moveTo(openHeight - drawerDepth);
        isMenuCollapsed = true;
        specialAbilityManager.onPanelMinimised();
        if (EnemyWaveSpawnManager.IfPresent is { } waves) waves.OnFirstWaveStartCallback.add(appear);
        else appear();
    }

    protected override void onClick()
    {
        if (IsPanelChangingSize) return;
        onValidButtonClick();
        if (isMenuCollapsed) maximiseSpecialAbilityMenu();
        else minimiseSpecialAbilityMenu();
    }

    /// <summary>
    /// Touches count from the start of the fade, not its end.
    /// </summary>
    private void appear()
    {
        (canvasGroup.Interactable, canvasGroup.BlocksTouches) = (true, true);
        canvasGroup.fadeTo(1, FadeTime);
    }

    /// <summary>Also in a paused battle.</summary>
    private void changeSize(bool isOpening)
    {
        if (IsPanelChangingSize) return;
        IsPanelChangingSize = true;
        isMenuCollapsed = !isOpening;
        arrow.LocalScale = new(1, isOpening ? -1 : 1, 1);
        // The manager hears of opening before the slide, but of closing only after it, in
        // onSizeChanged.
        if (isOpening) specialAbilityManager.onPanelMaximiseStart();
        Tweens.to(this, static button => button.panel.AnchoredPosition.Y, static (button, now) => button.moveTo(now),
            isOpening ? openHeight : openHeight - drawerDepth, SizeChangeTime).inRealTime().onComplete(onSizeChanged);
    }

    private void onSizeChanged()
    {
        if (isMenuCollapsed) specialAbilityManager.onPanelMinimised();
        else specialAbilityManager.OnSpecialAbilityPanelMaximiseCompleteCallbacks.invoke();
        Tweens.after(RestTime, () => IsPanelChangingSize = false).inRealTime().boundTo(this);
    }

    private void moveTo(float height) => panel.AnchoredPosition = panel.AnchoredPosition with { Y = height };
}
