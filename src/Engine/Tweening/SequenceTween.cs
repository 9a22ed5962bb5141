namespace Redoubt.Engine;

internal sealed class SequenceTween : TweenState
{
    private static readonly Stack<SequenceTween> pool = new();

    private readonly List<TweenState> steps = [];
    private int current;
    private int passes;

    public static SequenceTween take(ReadOnlySpan<Tween> steps)
    {
        var sequence = pool.Count > 0 ? pool.Pop() : new();
        foreach (var step in steps)
            if (step.Live is { } state) sequence.steps.Add(state);
        return sequence;
    }

    protected override void begin()
    {
        if (current > 0 || passes > 0)
            foreach (var step in steps) step.rewind();
        current = passes = 0;
    }

    protected override void write(float t) { }

    protected override float play(double time, float seconds)
    {
        // In the update that ends the delay only the time after it counts.
        var left = (float)Math.Min(seconds, time);
        while (true)
        {
            for (; current < steps.Count; current++)
            {
                var beyond = steps[current].advance(left);
                if (IsDone || beyond < 0) return -1;
                left = beyond;
            }

            if (++passes >= Loops && Loops > 0) return left;
            current = 0;
            foreach (var step in steps) step.rewind();
            // Steps without length must not loop for ever inside one update.
            if (left <= 0 || !hasLength()) return -1;
        }
    }

    protected override void finish()
    {
        for (; current < steps.Count; current++) steps[current].complete();
    }

    protected override void onKilled()
    {
        for (; current < steps.Count; current++) steps[current].kill();
    }

    protected override void putBack()
    {
        foreach (var step in steps) step.recycle();
        steps.Clear();
        current = passes = 0;
        pool.Push(this);
    }

    private bool hasLength()
    {
        foreach (var step in steps)
            if (step.Duration + step.Delay > 0) return true;
        return false;
    }
}
