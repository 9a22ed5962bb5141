/*
 * Turns finger, wheel and pointer input into calls on handler components, starting from the
 * graphic that TouchPicker finds. A finger's handlers are chosen once in begin and kept in a
 * Touch, so move and end reach the same ones even after the finger has left them. Hover and wheel
 * have no such record and look for their target anew in runFrame. Handlers run through call, which
 * logs an exception and lets the remaining steps go on.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Carries fingers, wheel and pointer to the interface below them.</summary>
internal static class TouchDispatcher
{
    private static readonly List<Touch> touches = [];
    private static IHoverHandler? hovered;

    private sealed class Touch(Finger finger)
    {
        public readonly Finger Finger = finger;
        /// <summary>
        /// Null once released, so that a press is ended only once.
        /// </summary>
        public IPressHandler? Pressed;
        public IClickHandler? Clicked;
        public IDragHandler? Dragged;
        public bool IsDragging;
    }

    public static bool isOverInterface(Vector2 position) => TouchPicker.pick(position) is not null;

    public static void begin(Finger finger)
    {
        // A finger that begins beside the interface gets no Touch, so its later moves and its end
        // are ignored here.
        if (!finger.IsPrimary || TouchPicker.pick(finger.Position) is not { } graphic) return;
        var target = graphic.SceneObject;
        var touch = new Touch(finger)
        {
            Pressed = handlerFor<IPressHandler>(target),
            Clicked = handlerFor<IClickHandler>(target),
            Dragged = handlerFor<IDragHandler>(target),
        };
        touches.Add(touch);
        if (touch.Pressed.exists()) call(() => touch.Pressed.onPressed(finger), touch.Pressed);
    }

    public static void move(Finger finger)
    {
        if (find(finger) is not { } touch) return;
        if (!touch.IsDragging)
        {
            // Without a drag handler the touch never counts as dragging, so a finger that wandered
            // can still click if it ends over the same handler.
            if (!finger.HasLeftPlace || !touch.Dragged.exists()) return;
            touch.IsDragging = true;
            // What drags its parent, as a button in a scrolled list does, is not clicked any more.
            if (!ReferenceEquals(touch.Pressed, touch.Dragged)) release(touch);
            if (!ReferenceEquals(touch.Clicked, touch.Dragged)) touch.Clicked = null;
            call(() => touch.Dragged.onDragStarted(finger), touch.Dragged);
        }

        // The move that starts a drag also sends the first onDragged.
        if (touch.Dragged.exists()) call(() => touch.Dragged.onDragged(finger), touch.Dragged);
    }

    public static void end(Finger finger, bool isCancelled)
    {
        if (find(finger) is not { } touch) return;
        // Taken out before the handlers run, so that they already find the finger gone.
        touches.Remove(touch);
        release(touch);
        // The graphic may be another one than at the start, as long as its nearest click handler
        // is the same: pressing a button's label and lifting on its background clicks. IsDragging
        // rules out a click even where one component takes both clicks and drags.
        if (!isCancelled && !touch.IsDragging && touch.Clicked.exists() && TouchPicker.pick(finger.Position) is { } graphic
            && ReferenceEquals(handlerFor<IClickHandler>(graphic.SceneObject), touch.Clicked))
            call(() => touch.Clicked.onClicked(finger), touch.Clicked);
        if (touch.IsDragging && touch.Dragged.exists()) call(() => touch.Dragged.onDragEnded(finger), touch.Dragged);
    }

    /// <summary>Wheel and pointer are looked at once a frame.</summary>
    public static void runFrame()
    {
        var target = Input.MousePosition is { } position ? TouchPicker.pick(position)?.SceneObject : null;
        // With no pointer or nothing below it the target is null, which ends the present hover.
        hover(target is null ? null : handlerFor<IHoverHandler>(target));
        // The wheel is taken only once a handler is found; otherwise its amount is left in Input.
        if (Input.Wheel != 0 && target is not null && handlerFor<IWheelHandler>(target) is { } wheel) turn(wheel, Input.takeWheel());
    }

    public static void reset()
    {
        // Handlers are not told: no release, drag end or hover end is sent.
        touches.Clear();
        hovered = null;
    }

    private static void hover(IHoverHandler? now)
    {
        if (ReferenceEquals(now, hovered)) return;
        var before = hovered;
        // Set before the calls, so that a handler leading back here meets the new state.
        hovered = now;
        if (before.exists()) call(before.onHoverEnded, before);
        if (now.exists()) call(now.onHoverStarted, now);
    }

    private static void turn(IWheelHandler wheel, float amount) => call(() => wheel.onWheelTurned(amount), wheel);

    private static void release(Touch touch)
    {
        var pressed = touch.Pressed;
        touch.Pressed = null;
        if (pressed.exists()) call(() => pressed.onReleased(touch.Finger), pressed);
    }

    private static Touch? find(Finger finger)
    {
        foreach (var touch in touches)
            if (touch.Finger == finger) return touch;
        return null;
    }

    private static T? handlerFor<T>(SceneObject target) where T : class
    {
        // While anything from the target upward waits, there is no handler at all, instead of one
        // further up that is ready.
        if (isAwaitingFirstActivation(target)) return null;
        for (var at = target; at is not null; at = at.Parent)
        {
            var components = at.ComponentList;
            // On one object the first match in component order wins; inactive ones are passed over
            // and the search goes on upward.
            for (var i = 0; i < components.Count; i++)
                if (components[i] is T handler && components[i].IsActiveAndEnabled) return handler;
        }

        return null;
    }

    /// <summary>Whatever answers a touch may need what is only found at first activation, also on other objects of its scene.</summary>
    private static bool isAwaitingFirstActivation(SceneObject target)
    {
        for (var at = target; at is not null; at = at.Parent)
        {
            var components = at.ComponentList;
            for (var i = 0; i < components.Count; i++)
                if (components[i].IsFirstActivationPending) return true;
        }

        return target.Scene is { IsFresh: true };
    }

    private static void call(Action action, object context)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.exception(exception, context);
        }
    }
}
