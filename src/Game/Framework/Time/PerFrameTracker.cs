namespace Redoubt;

/// <summary>Counts within one frame, for limits per frame.</summary>
public sealed class PerFrameTracker
{
    public int FrameNumber { get; set; }

    public int Count { get; set; }
}
