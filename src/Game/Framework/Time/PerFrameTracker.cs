namespace Redoubt;

/// <summary>Counts within one frame, for limits per frame.</summary>
public sealed class PerFrameTracker
{
    private int frameNumber;

    /// <summary>Begins at 0 in each frame.</summary>
    public int Count
    {
        get => frameNumber == TimeManager.FrameCount ? field : 0;
        set => (frameNumber, field) = (TimeManager.FrameCount, value);
    }
}
