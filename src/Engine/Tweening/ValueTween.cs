/*
 * Moves one value of a target object from where it stands to an end value through the given getter
 * and setter. Instances come from a static stack in take and return to it in putBack, so a caller
 * mustn't hold one afterwards.
 */
namespace Redoubt.Engine;

internal sealed class ValueTween<TTarget, TValue> : TweenState where TTarget : class
{
    private static readonly Stack<ValueTween<TTarget, TValue>> pool = new();

    private TTarget target = null!;
    private Func<TTarget, TValue> getter = null!;
    private Action<TTarget, TValue> setter = null!;
    private TValue from = default!;
    private TValue end = default!;

    public static ValueTween<TTarget, TValue> take(TTarget target, Func<TTarget, TValue> getter,
        Action<TTarget, TValue> setter, TValue end)
    {
        var tween = pool.Count > 0 ? pool.Pop() : new();
        (tween.target, tween.getter, tween.setter, tween.end) = (target, getter, setter, end);
        return tween;
    }

    /// <summary>
    /// Read here, not in take, so changes to the target between the two calls still count.
    /// </summary>
    protected override void begin() => from = getter(target);

    /// <summary>
    /// At exactly 1 the setter gets end itself, free of rounding.
    /// </summary>
    protected override void write(float t) => setter(target, t == 1 ? end : Interpolation<TValue>.between(from, end, t));

    protected override void putBack()
    {
        target = null!;
        pool.Push(this);
    }
}
