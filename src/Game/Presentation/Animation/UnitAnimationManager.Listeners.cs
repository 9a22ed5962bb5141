namespace Redoubt;

public abstract partial class UnitAnimationManager
{
    private readonly Dictionary<int, Callback> animationStateStartEvents = [];
    private readonly Dictionary<int, Callback> animationStateExitEvents = [];
    private readonly Dictionary<int, BoolChangeEvent> animatorBoolParameterChangeEventListeners = [];

    /// <summary>A moment that an animation clip marks.</summary>
    public Callback OnAnimationClipEventCallback { get; } = new();

    /// <summary>An animation with the tag begins; also when the unit turns while it runs.</summary>
    public Callback getAnimationStateStartCallback(int tag) => getCallback(animationStateStartEvents, tag);

    public void invokeAnimationStateStartEvents(int tag) => animationStateStartEvents.GetValueOrDefault(tag)?.invoke();

    /// <summary>An animation with the tag has come to its end; not when another one cuts it short.</summary>
    public Callback getAnimationStateExitCallback(int tag) => getCallback(animationStateExitEvents, tag);

    public void invokeAnimationStateExitEvents(int tag) => animationStateExitEvents.GetValueOrDefault(tag)?.invoke();

    public void invokeAnimationClipEvents() => OnAnimationClipEventCallback.invoke();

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

    private static Callback getCallback(Dictionary<int, Callback> events, int tag)
    {
        if (!events.TryGetValue(tag, out var callback)) events[tag] = callback = new();
        return callback;
    }
}
