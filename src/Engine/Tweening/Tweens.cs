namespace Redoubt.Engine;

/// <summary>
/// Runs all tweens, in the order of their start: of two that drive one value, the later one writes last.
/// Callbacks may start, kill and complete any of them.
/// </summary>
public static class Tweens
{
    private static readonly List<TweenState?> running = [];

    /// <summary>Changes a value of the target to an end value; give static lambdas and nothing is allocated.</summary>
    /// <typeparam name="TValue">float, Vector2, Vector3, Vector4, Quaternion or Colour.</typeparam>
    public static Tween to<TTarget, TValue>(TTarget target, Func<TTarget, TValue> read, Action<TTarget, TValue> write, TValue end,
        float duration) where TTarget : class => start(ValueTween<TTarget, TValue>.take(target, read, write, end), target, duration);

    public static Tween to<TValue>(Func<TValue> read, Action<TValue> write, TValue end, float duration) =>
        to(new Access<TValue>(read, write), static access => access.Read(),
            static (access, value) => access.Write(value), end, duration);

    /// <summary>Calls the action after scaled seconds; a tween without a value.</summary>
    public static Tween after(float seconds, Action? action) =>
        start(SequenceTween.take([]), null, 0).withDelay(seconds).onComplete(action);

    /// <summary>
    /// Plays tweens one after the other, without losing time between them. They follow this one's clock and end with it.
    /// Looped, every step starts from the value it then finds.
    /// </summary>
    public static Tween sequence(params ReadOnlySpan<Tween> steps)
    {
        var sequence = SequenceTween.take(steps);
        foreach (var step in steps)
        {
            var place = step.Live is { } live ? running.LastIndexOf(live) : -1;
            if (place >= 0) running[place] = null;
        }

        return start(sequence, null, 0);
    }

    internal static Tween start(TweenState state, object? owner, float duration)
    {
        state.Owner = owner as IDestroyable;
        state.Duration = duration;
        state.Ease = Ease.OutQuad;
        state.Loops = 1;
        state.StartFrame = Time.FrameCount;
        running.Add(state);
        return new Tween(state);
    }

    internal static void update()
    {
        // Those that callbacks start wait for the next update.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i] is not { IsPaused: false, IsDone: false } state) continue;
            // A tween's time begins with its start, so the frame that started it doesn't count.
            var seconds = state.StartFrame == Time.FrameCount ? 0 : state.IsReal ? Time.RealDeltaTime : Time.DeltaTime;
            state.advance(seconds);
        }

        var kept = 0;
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i] is not { } state) continue;
            if (state.IsDone || state.HasLostOwner) state.recycle();
            else running[kept++] = state;
        }

        running.RemoveRange(kept, running.Count - kept);
    }

    internal static void reset() => running.Clear();

    private sealed record Access<TValue>(Func<TValue> Read, Action<TValue> Write);
}
