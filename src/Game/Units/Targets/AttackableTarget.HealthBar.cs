/*
 * Shows, hides and loads the health bar of a target. The bar is loaded once into
 * healthBarTemplateInstance, then switched off after hiding and on again for the next show.
 * Visibility gates it: a request made off screen is only noted in doShowHealthBarWhenVisible, and
 * onVisibleToCamera carries it out unless a hide came first.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public abstract partial class AttackableTarget
{
    private const float FadeTime = 0.25f;

    public HealthBarTemplateInstance? healthBarTemplateInstance;

    private SpriteRenderer? spriteRenderer;
    private Action? deactivateHealthBarAction;
    private bool doShowHealthBarWhenVisible;

    /// <summary>While set no bar is shown.</summary>
    public bool IsHealthBarSuppressed { get; set; }

    /// <summary>Only units that fight back are told; a bar asked for off screen waits for it.</summary>
    public virtual bool IsVisibleToCamera { get; private set; }

    /// <summary>
    /// Callers check the template first, as this fails without a healthBarTemplateInstance.
    /// </summary>
    private Vector3 HealthBarOffset => Vector3.Transform(healthBarTemplateInstance!.PositionOffset, SceneManager.BaseRotation);

    public void showHealthBar(float fadeInTime)
    {
        if (IsHealthBarSuppressed) return;
        if (!IsVisibleToCamera)
        {
            doShowHealthBarWhenVisible = true;
            return;
        }

        if (healthBarTemplateInstance?.Template is null) return;
        var bar = healthBarTemplateInstance.Instance ?? loadHealthBar();
        if (bar is null) return;
        bar.SceneObject.Active = true;
        bar.show(
            Transform,
            HealthBarOffset,
            spriteRenderer?.SortingLayerId ?? GlobalSortingsLayers.Default,
            spriteRenderer?.SortingOrder ?? 0,
            spriteRenderer?.SharedMaterial?.RenderQueue == Material.GeometryQueue,
            fadeInTime);
    }

    public void showHealthBar(float periodInSeconds, float fadeInTime)
    {
        if (!IsVisibleToCamera) return;
        showHealthBar(fadeInTime);
        // The hide is queued at once, with the period as its delay.
        hideHealthBar(periodInSeconds, FadeTime);
    }

    public void hideHealthBar(float hideDelay, float fadeTime)
    {
        // Also drops a request still waiting for the target to come into view.
        doShowHealthBarWhenVisible = false;
        healthBarTemplateInstance?.Instance?.hide(hideDelay, fadeTime, deactivateHealthBarAction ??= deactivateHealthBar);
    }

    private void onVisibleToCamera()
    {
        // Must be set before the call below, which would otherwise only note the request again.
        IsVisibleToCamera = true;
        if (doShowHealthBarWhenVisible) showHealthBar(FadeTime);
    }

    private void onNotVisibleToCamera()
    {
        IsVisibleToCamera = false;
        hideHealthBar(1, FadeTime);
    }

    private void prepareHealthBar()
    {
        if (healthBarTemplateInstance?.Template is not null) loadHealthBar()?.SceneObject.Active = false;
    }

    private HealthBar? loadHealthBar()
    {
        var reference = healthBarTemplateInstance!;
        var instance = ResourceManager.loadInstance(reference.Template!, Position + HealthBarOffset);
        if (instance.getComponent<HealthBar>() is not { } bar) return null;
        reference.Instance = bar;
        bar.resetWithScale(reference.Scale);
        // Health changes reach only a loaded bar, so a new one has to catch up here.
        bar.HealthFraction = HealthFraction;
        return bar;
    }

    private void deactivateHealthBar() => healthBarTemplateInstance?.Instance?.SceneObject.Active = false;
}
