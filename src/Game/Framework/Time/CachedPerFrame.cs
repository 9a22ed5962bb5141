namespace Redoubt;

/// <summary>A value that counts only in the frame in which it was stored.</summary>
public struct CachedPerFrame<T>
{
    private T value;

    // The frame's number plus one, so that a fresh cache is invalid in every frame.
    private int stamp;

    public T CachedValue
    {
        readonly get => value;
        set
        {
            this.value = value;
            stamp = TimeManager.FrameCount + 1;
        }
    }

    public readonly bool IsValid => stamp == TimeManager.FrameCount + 1;
}
