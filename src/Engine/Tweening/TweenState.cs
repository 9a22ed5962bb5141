namespace Redoubt.Engine;

/// <summary>What runs behind a <see cref="Tween"/>. Pooled: a handle is valid for one generation only.</summary>
internal abstract class TweenState
{
    /// <summary>Seconds since the start, with the delay.</summary>
    private double elapsed;
    private bool hasBegun;

    public int Generation { get; private set; }

    /// <summary>With its end the tween ends silently.</summary>
    public IDestroyable? Owner { get; set; }

    public float Duration { get; set; }

    public float Delay { get; set; }

    public Ease Ease { get; set; }

    public Curve? EaseCurve { get; set; }

    /// <summary>How often it plays; below 1 endlessly.</summary>
    public int Loops { get; set; }

    public bool TurnsBack { get; set; }

    public bool IsReal { get; set; }

    public bool IsPaused { get; set; }

    /// <summary>Ended in any way; it waits for being put back into its pool.</summary>
    public bool IsDone { get; private set; }

    public int StartFrame { get; set; }

    public Action? Updated { get; set; }

    public Action? Completed { get; set; }

    public Action? Killed { get; set; }

    public virtual bool HasLostOwner => Owner is { IsDestroyed: true };

    /// <summary>Goes on by some seconds. Returns what is left of them after the end, or a negative number before it.</summary>
    public float advance(float seconds)
    {
        if (HasLostOwner) IsDone = true;
        if (IsDone) return seconds;
        elapsed += seconds;
        if (elapsed < Delay) return -1;
        try
        {
            beginOnce();
            var left = play(elapsed - Delay, seconds);
            if (IsDone) return seconds;
            invoke(Updated);
            if (IsDone) return seconds;
            if (left < 0) return left;
            IsDone = true;
            invoke(Completed);
            return Math.Min(left, seconds);
        }
        catch (Exception exception)
        {
            Log.exception(exception, Owner);
            IsDone = true;
            return seconds;
        }
    }

    public void kill()
    {
        if (IsDone) return;
        IsDone = true;
        if (HasLostOwner) return;
        onKilled();
        invoke(Killed);
    }

    public void complete()
    {
        if (IsDone) return;
        IsDone = true;
        if (HasLostOwner) return;
        try
        {
            beginOnce();
            finish();
        }
        catch (Exception exception)
        {
            Log.exception(exception, Owner);
            return;
        }

        invoke(Completed);
    }

    /// <summary>From the beginning, with its settings and callbacks.</summary>
    public void rewind()
    {
        elapsed = 0;
        hasBegun = IsDone = false;
    }

    /// <summary>Back into the pool.</summary>
    public void recycle()
    {
        Generation++;
        rewind();
        Owner = null;
        EaseCurve = null;
        Updated = Completed = Killed = null;
        Delay = 0;
        TurnsBack = IsReal = IsPaused = false;
        putBack();
    }

    /// <summary>Reads the start values.</summary>
    protected abstract void begin();

    /// <summary>Writes the value; 0 is the start and 1 the end, and eases may go beyond them.</summary>
    protected abstract void write(float t);

    protected abstract void putBack();

    /// <summary>Shows the moment; returns like <see cref="advance"/>.</summary>
    protected virtual float play(double time, float seconds)
    {
        if (Duration <= 0 || (Loops > 0 && time >= (double)Duration * Loops))
        {
            finish();
            return (float)(time - (double)Duration * Math.Max(Loops, 1));
        }

        var pass = Math.Floor(time / Duration);
        var t = (float)(time / Duration - pass);
        write(eased(TurnsBack && pass % 2 == 1 ? 1 - t : t));
        return -1;
    }

    protected virtual void finish() => write(eased(TurnsBack && Loops > 0 && Loops % 2 == 0 ? 0 : 1));

    protected virtual void onKilled() { }

    private void beginOnce()
    {
        if (hasBegun) return;
        hasBegun = true;
        begin();
    }

    private float eased(float t) => EaseCurve is { } curve ? curve.evaluate(t) : Ease.apply(t);

    private void invoke(Action? action)
    {
        if (action is null) return;
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.exception(exception, Owner);
        }
    }
}
