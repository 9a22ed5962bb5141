using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Fading and scaling by request. A component remembers what it animates: a new request for the same target takes the
/// place of the running one, or waits for its end.
/// </summary>
public abstract partial class EnhancedBehaviour
{
    private const float SameScale = 1e-10f;

    private Dictionary<CanvasGroup, Tween>? runningFadeTweens;
    private Dictionary<Transform, Tween>? runningScaleTweens;

    /// <summary>
    /// Without <paramref name="abortCurrentFade"/> the fade begins when the running one has ended; then only the last
    /// such request counts, and the running one's action is not called. Nor is the action called when there is nothing
    /// to do, or at once, on an inactive object.
    /// </summary>
    public void fade(
        CanvasGroup group, float duration, float targetAlpha, float delay = 0, bool abortCurrentFade = true, Action? onComplete = null)
    {
        runningFadeTweens ??= [];
        if (!SceneObject.ActiveInHierarchy || group.Alpha == targetAlpha)
        {
            stop(runningFadeTweens, group);
            group.Alpha = targetAlpha;
            return;
        }

        replace(runningFadeTweens, group, abortCurrentFade, onComplete, () => group.fadeTo(targetAlpha, duration).withDelay(delay));
    }

    /// <summary>Changes the local scale, by the same rules as a fade.</summary>
    public void scale(
        Transform target, Vector3 targetScale, float duration, float delay = 0, bool abortCurrentScale = true,
        Action? onComplete = null)
    {
        runningScaleTweens ??= [];
        if (!SceneObject.ActiveInHierarchy)
        {
            stop(runningScaleTweens, target);
            target.LocalScale = targetScale;
        }
        else if (Vector3.DistanceSquared(target.LocalScale, targetScale) < SameScale)
        {
            stop(runningScaleTweens, target);
        }
        else
        {
            replace(runningScaleTweens, target, abortCurrentScale, onComplete, () =>
                target.scaleTo(targetScale, duration).withDelay(delay));
        }
    }

    private void stopTweens()
    {
        stopAll(runningFadeTweens);
        stopAll(runningScaleTweens);
    }

    private static void replace<T>(Dictionary<T, Tween> running, T target, bool abortCurrent, Action? onComplete, Func<Tween> start)
        where T : notnull
    {
        var current = running.GetValueOrDefault(target);
        if (current.IsPlaying && !abortCurrent)
        {
            current.onComplete(begin);
            return;
        }

        current.kill();
        begin();

        void begin() => running[target] = start().onComplete(() =>
        {
            running.Remove(target);
            onComplete?.Invoke();
        });
    }

    private static void stop<T>(Dictionary<T, Tween> running, T target) where T : notnull
    {
        if (running.Remove(target, out var current)) current.kill();
    }

    private static void stopAll<T>(Dictionary<T, Tween>? running) where T : notnull
    {
        if (running is not { Count: > 0 }) return;
        foreach (var tween in running.Values) tween.kill();
        running.Clear();
    }
}
