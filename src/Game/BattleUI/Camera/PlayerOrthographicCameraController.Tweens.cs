/*
 * Moves and resizes the view over real time, within the limits that moveWithinLimits and
 * resizeWithinLimits apply at every step. Position and size have a tween and a waiting handler
 * each, kept in fields. endPositionTween and endSizeTween call these handlers, whether a tween has
 * run its course or is cut short. closeInOn first ends both tweens, then drives place and size
 * from one progress value.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets scripts lead the view somewhere, also while the battle is paused. The player's own hand comes first.</summary>
public sealed partial class PlayerOrthographicCameraController
{
    private Tween positionTween;
    private Tween orthographicSizeTween;
    /// <summary>
    /// Progress of closeInOn from 0 to 1, set back to 0 before each run.
    /// </summary>
    private float closeness;
    private Action? onPositionReached;
    private Action? onSizeReached;

    /// <param name="time">0 calls back without moving the view.</param>
    public void tweenCameraPositionUsingUnscaledTime(float time, Vector2 target, Action? onComplete = null)
    {
        if (time <= 0)
        {
            onComplete?.Invoke();
            return;
        }

        if (positionTween.IsPlaying) logError("Camera position tween is already running - killing current request");
        positionTween.kill();
        isGliding = false;
        onPositionReached = onComplete;
        positionTween = Tweens.to(this, static view => view.Position2D, static (view, place) => view.follow(place), target, time)
            .inRealTime()
            .onComplete(endPositionTween);
    }

    public void tweenOrthographicSizeUsingUnscaledTime(float time, float target, Action? onComplete = null)
    {
        // Already at the wanted size, so the callback comes at once, whatever the time.
        if (target.approximately(OrthographicSize))
        {
            onComplete?.Invoke();
            return;
        }

        if (orthographicSizeTween.IsPlaying) logException("Camera size tween is already running - killing current request");
        orthographicSizeTween.kill();
        isGliding = false;
        onSizeReached = onComplete;
        orthographicSizeTween = Tweens
            .to(this, static view => view.OrthographicSize, static (view, size) => view.resizeWithinLimits(size), target, time)
            .inRealTime()
            .onComplete(endSizeTween);
    }

    public void tweenCameraPhysicalStateUsingUnscaledTime(CameraPhysicalStateDesc state, float time)
    {
        tweenOrthographicSizeUsingUnscaledTime(time, state.OrthographicSize);
        tweenCameraPositionUsingUnscaledTime(time, state.CameraPosition);
    }

    /// <summary>Place and size change together, as the edge of the field leaves a wide view no room to move.</summary>
    public void closeInOn(Vector2 place, float size, float time)
    {
        // Comes before the start values are read: a waiting handler that moves the view is thereby
        // taken into account.
        interruptTweens();
        (isGliding, closeness) = (false, 0);
        var (start, startSize) = (Position2D, OrthographicSize);
        Tweens.to(() => closeness, value =>
        {
            closeness = value;
            // The view only ever narrows: from 5 towards 3 it is 4 at half progress, while a
            // target of 8 leaves it at 5.
            resizeWithinLimits(float.Lerp(startSize, MathF.Min(size, startSize), value));
            // After the resize, since a smaller view has more room to move. Subtracting the
            // current position also makes up for any shift that the resize caused.
            moveWithinLimits(Vector2.Lerp(start, place, value) - Position2D);
        }, 1, time).withEase(Ease.InOutQuad).inRealTime();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (InGameUIManager.IfPresent is not { } menus) return;
        // The tweens run in real time, so an open menu has to halt them explicitly.
        menus.OnInGameMenuOpenCallback.add(() => pauseTweens(true));
        menus.OnInGameMenuClosedCallback.add(() => pauseTweens(false));
    }

    /// <summary>The way may end early, at the edge of the field.</summary>
    private void follow(Vector2 place)
    {
        var wanted = place - Position2D;
        var moved = moveWithinLimits(wanted);
        // Ends the tween when more than 0.001 units are wanted but less than 0.00001 are granted.
        // A view that still slides along an edge on one axis goes on; tiny steps don't count as
        // blocked.
        if (wanted.LengthSquared() > 1e-6f && moved.LengthSquared() < 1e-10f) endPositionTween();
    }

    /// <summary>Who waits for the end of a tween isn't left waiting.</summary>
    private void interruptTweens()
    {
        if (positionTween.IsPlaying) endPositionTween();
        if (orthographicSizeTween.IsPlaying) endSizeTween();
    }

    private void endPositionTween()
    {
        positionTween.kill();
        var handler = onPositionReached;
        // Cleared before the call, because the handler may start another tween and store its own
        // callback here, which clearing afterwards would wipe out.
        onPositionReached = null;
        handler?.Invoke();
    }

    private void endSizeTween()
    {
        orthographicSizeTween.kill();
        // Taken out and cleared first for the same reason as in endPositionTween.
        var handler = onSizeReached;
        onSizeReached = null;
        handler?.Invoke();
    }

    private void pauseTweens(bool pause)
    {
        if (pause)
        {
            positionTween.pause();
            orthographicSizeTween.pause();
            return;
        }

        positionTween.resume();
        orthographicSizeTween.resume();
    }
}
