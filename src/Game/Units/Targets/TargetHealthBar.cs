/*
 * Decides when a target's health bar appears, and loads its object on first need. Showing and
 * hiding drive the fades, and a visibility change replays a request missed off screen. The loaded
 * bar is kept in the target's healthBarTemplateInstance; after a hide it is deactivated, not
 * released, so the next show reuses it.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>When the health of a target is shown. A bar asked for off screen waits until its unit comes into view.</summary>
public sealed class TargetHealthBar
{
    public const float FadeTime = 0.25f;

    private readonly AttackableTarget target;
    private readonly Action deactivateAction;
    private bool doShowWhenVisible;

    public TargetHealthBar(AttackableTarget target)
    {
        this.target = target;
        deactivateAction = () => Bar?.SceneObject.Active = false;
    }

    /// <summary>While set no bar is shown.</summary>
    public bool IsSuppressed { get; set; }

    private HealthBarTemplateInstance? Reference => target.healthBarTemplateInstance;

    private HealthBar? Bar => Reference?.Instance;

    private Vector3 Offset => Vector3.Transform(Reference!.PositionOffset, SceneManager.Instance.BaseRotation);

    public void show(float fadeInTime = FadeTime)
    {
        // A request made while suppressed is dropped, not remembered for later.
        if (IsSuppressed) return;
        if (!target.IsVisibleToCamera)
        {
            doShowWhenVisible = true;
            return;
        }

        // Offset and load use Reference without a null check, so the template has to be tested
        // first.
        if (Reference?.Template is null || (Bar ?? load()) is not { } bar) return;
        bar.SceneObject.Active = true;
        var body = target.SpriteRenderer;
        bar.show(
            target.Transform,
            Offset,
            body?.SortingLayerId ?? GlobalSortingsLayers.Default,
            body?.SortingOrder ?? 0,
            fadeInTime);
    }

    public void show(float periodInSeconds, float fadeInTime)
    {
        // Unlike the other overload, a timed request made off screen is not kept.
        if (!target.IsVisibleToCamera) return;
        show(fadeInTime);
        hide(periodInSeconds);
    }

    public void hide(float hideDelay, float fadeTime = FadeTime)
    {
        doShowWhenVisible = false;
        Bar?.hide(hideDelay, fadeTime, deactivateAction);
    }

    public void onHealthChange(float fraction) => Bar?.HealthFraction = fraction;

    public void onVisibilityChange(bool isVisible)
    {
        // Leaving view clears the waiting flag, so on return only a newer request or a target
        // still of interest brings the bar back.
        if (!isVisible) hide(1);
        else if (doShowWhenVisible || target.Attackers.IsHealthOfInterest) show();
    }

    /// <summary>Made in advance, it costs nothing in the middle of a fight.</summary>
    public void prepare()
    {
        if (Reference?.Template is not null) load()?.SceneObject.Active = false;
    }

    private HealthBar? load()
    {
        var instance = ResourceManager.Instance.loadInstance(Reference!.Template!, target.Position + Offset);
        if (instance.getComponent<HealthBar>() is not { } bar) return null;
        Reference.Instance = bar;
        bar.resetWithScale(Reference.Scale);
        // Health changes before the load reached no bar, so the current value is copied now.
        bar.HealthFraction = target.HealthFraction;
        return bar;
    }
}
