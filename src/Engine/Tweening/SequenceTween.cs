namespace Redoubt.Engine;

internal sealed class SequenceTween : TweenState
{
    private static readonly Stack<SequenceTween> pool = new();

    private readonly List<TweenState> steps = [];
    private int current;
    private int passes;

    /// <summary>An endless one also ends with the last of its steps' owners: nobody else would end it.</summary>
    public override bool HasLostOwner => base.HasLostOwner || (Loops <= 0 && steps.Count > 0 && haveStepsLostOwners());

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
            var before = left;
            for (; current < steps.Count; current++)
            {
                var beyond = steps[current].advance(left);
                if (IsDone || beyond < 0) return -1;
                left = beyond;
            }

            if (++passes >= Loops && Loops > 0) return left;
            current = 0;
            foreach (var step in steps) step.rewind();
            // Steps that take no time must not loop for ever inside one update.
            if (left <= 0 || left == before) return -1;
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

    private bool haveStepsLostOwners()
    {
        foreach (var step in steps)
            if (!step.HasLostOwner) return false;
        return true;
    }
}
