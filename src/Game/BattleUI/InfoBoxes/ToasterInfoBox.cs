using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A box about an entry of the tactical database that slides up from the lower edge of the screen. It is as high as its rectangle,
/// which is tied to that edge.
/// </summary>
public abstract class ToasterInfoBox<T> : CompRefEnhancedBehaviour where T : TacticalDatabaseInfo
{
    /// <summary>Called before the box slides in: it may stand elsewhere for each unit.</summary>
    public Action<Unit?>? standAside;

    private Tween slide;
    private float transitionTimeInSeconds;
    private (T Info, Unit? Unit, float Time)? toDisplayOnHidden;

    /// <summary>Also while it slides in.</summary>
    public bool IsDisplayed { get; private set; }

    protected RectTransform Rectangle => field ??= SceneObject.getComponent<RectTransform>()!;

    /// <summary>A box that is just leaving returns with the new contents.</summary>
    public void display(T info, Unit? unit, float transitionTimeInSeconds)
    {
        if (!IsDisplayed && slide.IsPlaying)
        {
            toDisplayOnHidden = (info, unit, transitionTimeInSeconds);
            return;
        }

        SceneObject.Active = true;
        populateInfo(info, unit);
        this.transitionTimeInSeconds = transitionTimeInSeconds;
        IsDisplayed = true;
        standAside?.Invoke(unit);
        Rectangle.AnchoredPosition = Rectangle.AnchoredPosition with { Y = -Rectangle.Height };
        slideTo(0);
    }

    /// <param name="transitionTime">0 hides it at once; otherwise it leaves as fast as it came.</param>
    public void hide(float transitionTime)
    {
        toDisplayOnHidden = null;
        if (!IsDisplayed) return;
        IsDisplayed = false;
        if (transitionTime > 0) slideTo(-Rectangle.Height).onComplete(onHidden);
        else onHidden();
    }

    /// <summary>Other contents, in place.</summary>
    public void switchInfo(T newInfo, Unit? unit) => populateInfo(newInfo, unit);

    protected abstract void populateInfo(T info, Unit? unit);

    private Tween slideTo(float height)
    {
        slide.kill();
        return slide = Tweens.to(Rectangle, static box => box.AnchoredPosition.Y,
            static (box, height) => box.AnchoredPosition = box.AnchoredPosition with { Y = height }, height, transitionTimeInSeconds)
            .inRealTime(InGameUIManager.IfPresent is { DoAllowTowerSelectionWhenPaused: true });
    }

    private void onHidden()
    {
        slide.kill();
        SceneObject.Active = false;
        if (toDisplayOnHidden is not { } next) return;
        toDisplayOnHidden = null;
        display(next.Info, next.Unit, next.Time);
    }
}
