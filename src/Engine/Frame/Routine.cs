namespace Redoubt.Engine;

/// <summary>A running routine: a handle to stop it, and something that another routine can wait for.</summary>
public sealed class Routine : Wait
{
    internal Routine(Component owner, IEnumerator<Wait?> steps) => (Owner, Steps) = (owner, steps);

    public bool IsFinished { get; internal set; }

    internal Component Owner { get; }

    internal IEnumerator<Wait?> Steps { get; }

    internal Wait? Current { get; set; }

    /// <summary>The physics step or the time at which the current wait ends, by its kind.</summary>
    internal double Due { get; set; }

    /// <summary>The first frame in which the current wait may end.</summary>
    internal int DueFrame { get; set; }

    internal List<Routine>? WaitingForThis { get; set; }

    /// <summary>
    /// Ends it for good, with the routine it waits for. Called from inside its own running part, that part finishes.
    /// </summary>
    public void stop() => RoutineScheduler.stop(this);
}
