/*
 * Takes the bar through showing, waiting and fading. show and hide only set targets and times;
 * onAfterFrame does the work, moving the bar to its parent, then counting down the delay, then
 * stepping the alpha. A pending hide is kept in onHidden, which show and resetWithScale clear, so
 * that an old callback can't end a bar in new use. resetWithScale belongs before show, since it
 * sets the target alpha to 0.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The bar that floats above a unit under attack: green for the health left and red beside it for the health lost.
/// </summary>
public sealed class HealthBar : EnhancedBehaviour
{
    private const float ShownAlpha = 0.8f;

    public SpriteRenderer greenHealth = null!;
    public SpriteRenderer redHealth = null!;

    private Vector3 originalScale;
    private Vector2 fullHealthBarLocalScale;
    private float healthFraction;
    private Transform? parentToFollow;
    private Vector3 offsetFromParentToFollow;

    private float targetAlpha;
    private float fadeSpeed;
    private float hideDelay;
    private float hideFadeTime;
    private Action? onHidden;

    public float HealthFraction
    {
        get => healthFraction;
        set
        {
            // The field starts at 0, so the first reset to 1 gets through and sizes both parts.
            if (value.approximately(healthFraction)) return;
            healthFraction = value;
            // Both parts share one full width: at 0.75 green gets three quarters of it and red one
            // quarter.
            greenHealth.Transform.LocalScale = new(fullHealthBarLocalScale * new Vector2(value, 1), 1);
            redHealth.Transform.LocalScale = new(fullHealthBarLocalScale * new Vector2(1 - value, 1), 1);
        }
    }

    /// <summary>Follows the parent from now on, and fades in.</summary>
    public void show(
        Transform parent,
        Vector3 offSetFromParent,
        int sortingLayerId,
        int sortingOrderWithinLayer,
        float fadeTime)
    {
        parentToFollow = parent;
        offsetFromParentToFollow = offSetFromParent;
        place(greenHealth, sortingLayerId, sortingOrderWithinLayer);
        place(redHealth, sortingLayerId, sortingOrderWithinLayer);
        SceneObject.Active = true;
        onHidden = null;
        fadeTo(ShownAlpha, fadeTime);
    }

    /// <summary>Fades out after the delay, unless the bar is shown again before. An inactive bar ignores it.</summary>
    public void hide(float delay, float fadeTime, Action onFadeCompleteCallback)
    {
        // The callback is dropped as well, so a caller can't wait for it on an inactive bar.
        if (!SceneObject.ActiveInHierarchy) return;
        (hideDelay, hideFadeTime, onHidden) = (delay, fadeTime, onFadeCompleteCallback);
        if (delay <= 0) fadeTo(0, fadeTime);
    }

    /// <summary>Full health again, and this many times the size of the template.</summary>
    public void resetWithScale(Vector3 scale)
    {
        // Based on the scale kept at creation, so that repeated resets don't multiply.
        Transform.LocalScale = originalScale * scale;
        HealthFraction = 1;
        greenHealth.Alpha = redHealth.Alpha = targetAlpha = 0;
        onHidden = null;
    }

    public override void onRelease()
    {
        base.onRelease();
        parentToFollow = null;
        onHidden = null;
        Transform.LocalScale = originalScale;
    }

    protected override void onCreated()
    {
        base.onCreated();
        originalScale = Transform.LocalScale;
        fullHealthBarLocalScale = greenHealth.Transform.LocalScale.asVector2();
    }

    protected override void onAfterFrame()
    {
        // When the parent is gone, the bar stays at its last place and can still fade out there.
        if (parentToFollow is not null && parentToFollow.SceneObject.exists())
            Transform.Position = parentToFollow.Position + offsetFromParentToFollow;
        if (TimeManager.DeltaTime <= 0) return;
        waitToHide(TimeManager.DeltaTime);
        advanceFade(TimeManager.DeltaTime);
    }

    private static void place(SpriteRenderer renderer, int sortingLayerId, int sortingOrder)
    {
        renderer.SortingLayerId = sortingLayerId;
        renderer.SortingOrder = sortingOrder;
    }

    private void fadeTo(float alpha, float fadeTime)
    {
        targetAlpha = alpha;
        // From 0.8 to 0 in 0.5 seconds makes 1.6 a second. Without a fade time the next step is
        // infinite and lands on the target at once.
        fadeSpeed = fadeTime > 0 ? MathF.Abs(alpha - greenHealth.Alpha) / fadeTime : float.PositiveInfinity;
    }

    private void waitToHide(float seconds)
    {
        if (onHidden is null || hideDelay <= 0) return;
        hideDelay -= seconds;
        if (hideDelay <= 0) fadeTo(0, hideFadeTime);
    }

    private void advanceFade(float seconds)
    {
        var difference = targetAlpha - greenHealth.Alpha;
        if (difference != 0)
        {
            var step = fadeSpeed * seconds;
            // The last step assigns the target itself, which lets the test for 0 below be exact.
            greenHealth.Alpha = redHealth.Alpha =
                MathF.Abs(difference) <= step ? targetAlpha : greenHealth.Alpha + MathF.CopySign(step, difference);
        }

        if (onHidden is null || hideDelay > 0 || greenHealth.Alpha != 0) return;
        var hidden = onHidden;
        // Cleared before the call, as the callback may hide this bar anew and that new callback
        // must survive.
        onHidden = null;
        hidden();
    }
}
