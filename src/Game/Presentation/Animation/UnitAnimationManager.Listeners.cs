namespace Redoubt;

public abstract partial class UnitAnimationManager
{
    private readonly Dictionary<int, Callback> animationStateStartEvents = [];
    private readonly Dictionary<int, Callback> animationStateExitEvents = [];
    private readonly Dictionary<int, BoolChangeEvent> animatorBoolParameterChangeEventListeners = [];
    private readonly Callback animationClipEvent = new();

    /// <summary>An animation with the tag begins; also when the unit turns while it runs.</summary>
    public void registerAnimationStateStartEventListener(int tag, Action handler) => add(animationStateStartEvents, tag, handler);

    public void deregisterAnimationStateStartEventListener(int tag, Action handler) =>
        animationStateStartEvents.GetValueOrDefault(tag)?.remove(handler);

    public void invokeAnimationStateStartEvents(int tag) => animationStateStartEvents.GetValueOrDefault(tag)?.invoke();

    /// <summary>An animation with the tag has come to its end; not when another one cuts it short.</summary>
    public void registerAnimationStateExitEventListener(int tag, Action handler) => add(animationStateExitEvents, tag, handler);

    public void deregisterAnimationStateExitEventListener(int tag, Action handler) =>
        animationStateExitEvents.GetValueOrDefault(tag)?.remove(handler);

    public void invokeAnimationStateExitEvents(int tag) => animationStateExitEvents.GetValueOrDefault(tag)?.invoke();

    /// <summary>A moment that an animation clip marks.</summary>
    public void registerAnimationClipEventListener(Action handler) => animationClipEvent.add(handler);

    public void deregisterAnimationClipEventListener(Action handler) => animationClipEvent.remove(handler);

    public void invokeAnimationClipEvents() => animationClipEvent.invoke();

    /// <summary>Hears of each change of the parameter, whether or not the animation knows it.</summary>
    /// <remarks>Not a plain callback, as the first listener after a time without any begins with false again.</remarks>
    public void registerAnimatorBoolParameterChangeEventListener(int parameterId, Action<bool> handler)
    {
        if (!animatorBoolParameterChangeEventListeners.TryGetValue(parameterId, out var listeners))
            animatorBoolParameterChangeEventListeners[parameterId] = listeners = new();
        listeners.OnChangeCallback.add(handler);
    }

    public void deregisterAnimatorBoolParameterChangeEventListener(int parameterId, Action<bool> handler)
    {
        if (!animatorBoolParameterChangeEventListeners.TryGetValue(parameterId, out var listeners)) return;
        listeners.OnChangeCallback.remove(handler);
        if (listeners.OnChangeCallback.NumberOfRegisteredActions == 0) animatorBoolParameterChangeEventListeners.Remove(parameterId);
    }

    protected void invokeBoolChangeCallbacks(int parameterId, bool value) =>
        animatorBoolParameterChangeEventListeners.GetValueOrDefault(parameterId)?.notify(value);

    private static void add(Dictionary<int, Callback> events, int tag, Action handler)
    {
        if (!events.TryGetValue(tag, out var handlers)) events[tag] = handlers = new();
        handlers.add(handler);
    }
}
