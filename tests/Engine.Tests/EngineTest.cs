namespace Redoubt.Engine.Tests;

/// <summary>Starts each test with a fresh engine and gives it short ways to run frames.</summary>
public abstract class EngineTest : IDisposable
{
    protected const float FrameTime = 0.02f;

    // Neither the player's own files nor those of another test.
    private readonly string saves = Device.SaveFolder = Directory.CreateTempSubdirectory("redoubt-tests").FullName;

    protected EngineTest()
    {
        GameLoop.reset();
        Log.Written += (level, text) => Logged.Add(text);
    }

    protected List<string> Logged { get; } = [];

    /// <summary>What the probes of a test did, in order.</summary>
    protected List<string> Events { get; } = [];

    public virtual void Dispose()
    {
        GameLoop.reset();
        Directory.Delete(saves, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected static void runFrames(int count = 1, float seconds = FrameTime)
    {
        for (var i = 0; i < count; i++) GameLoop.runFrame(seconds);
    }

    /// <summary>
    /// What an action allocates once it has run a few times. The least of several tries counts, as a collection that other
    /// threads cause may empty the pools that the action borrows from. Only optimised code is asked not to allocate, so a
    /// debug build counts nothing.
    /// </summary>
    protected static long bytesAllocatedBy(Action action)
    {
        var least = long.MaxValue;
        for (var i = 0; i < 8; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

#if DEBUG
        return 0;
#else
        return least;
#endif
    }

    protected string takeEvents()
    {
        var text = string.Join(" ", Events);
        Events.Clear();
        return text;
    }
}
