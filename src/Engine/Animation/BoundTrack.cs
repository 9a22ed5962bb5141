namespace Redoubt.Engine;

/// <summary>A track of one animator.</summary>
internal abstract class BoundTrack
{
    public abstract void show(float time);

    /// <summary>Back to the value that was there before any animation.</summary>
    public abstract void restore();
}

internal sealed class BoundTrack<TTarget, TValue>(TTarget target, Func<TTarget, TValue> read, Action<TTarget, TValue> write,
    Func<float, TValue, TValue> sample) : BoundTrack where TTarget : class
{
    private readonly TValue original = read(target);

    public override void show(float time)
    {
        if (target.exists()) write(target, sample(time, read(target)));
    }

    public override void restore()
    {
        if (target.exists()) write(target, original);
    }
}
