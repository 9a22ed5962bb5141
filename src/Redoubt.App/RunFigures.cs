/*
 * Session calls count after each simulated frame and describe once at the end. The first warm
 * frame only stores the totals of the runtime so far, and describe subtracts them from the totals
 * at the end. The longest frame and pause come from the frames after it.
 */
using System.Globalization;

namespace Redoubt.App;

/// <summary>What a run costs in time and memory, for its last line. At first it loads and warms up, which doesn't count.</summary>
internal sealed class RunFigures
{
    private int framesBefore;
    private long allocatedBefore;
    private int collections;
    private int collectionsBefore;
    private TimeSpan pausedBefore;
    private TimeSpan longestFrame;
    private TimeSpan longestPause;

    public int Frames { get; private set; }

    public void count(TimeSpan frame, bool isWarm)
    {
        Frames++;
        if (!isWarm) return;
        // Zero means that no totals are stored yet. Frames is at least 1 here, so this happens
        // just once.
        if (framesBefore == 0)
        {
            framesBefore = Frames;
            allocatedBefore = GC.GetTotalAllocatedBytes();
            collections = collectionsBefore = GC.CollectionCount(0);
            pausedBefore = GC.GetTotalPauseDuration();
            return;
        }

        if (frame > longestFrame) longestFrame = frame;
        // The pauses below belong to the latest collection, so they are read only when the count
        // has moved. Generation 0 counts collections of older generations as well.
        if (GC.CollectionCount(0) == collections) return;
        collections = GC.CollectionCount(0);
        foreach (var pause in GC.GetGCMemoryInfo(GCKind.Any).PauseDurations)
            if (pause > longestPause) longestPause = pause;
    }

    /// <summary>What the game itself wouldn't have allocated.</summary>
    public void leaveOut(long bytes) => allocatedBefore += bytes;

    public string describe()
    {
        // With 3,000,000 bytes since frame 300 and an end at frame 600 this gives 10,000. The 1
        // avoids a division by zero if no frame followed the first warm one.
        var allocated = (GC.GetTotalAllocatedBytes() - allocatedBefore) / Math.Max(1, Frames - framesBefore);
        return string.Create(CultureInfo.InvariantCulture,
            $"allocatedPerFrame={allocated} collections={GC.CollectionCount(0) - collectionsBefore}"
            + $" paused={(GC.GetTotalPauseDuration() - pausedBefore).TotalMilliseconds:0.0}ms"
            + $" longestPause={longestPause.TotalMilliseconds:0.0}ms longestFrame={longestFrame.TotalMilliseconds:0.0}ms");
    }
}
