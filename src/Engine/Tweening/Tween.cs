namespace Redoubt.Engine;

/// <summary>
/// Handle of a change over time. It may outlive the change: after the end every call does nothing, and so does a
/// handle that was never set. Settings are made right after the start, in a chain.
/// </summary>
public readonly record struct Tween
{
    private readonly TweenState? state;
    private readonly int generation;

    internal Tween(TweenState state) => (this.state, generation) = (state, state.Generation);

    /// <summary>Neither completed nor killed; also true in its delay and while paused.</summary>
    public bool IsPlaying => Live is not null;

    internal TweenState? Live =>
        state is { IsDone: false, HasLostOwner: false } && state.Generation == generation ? state : null;

    /// <summary>The start value is read when the delay is over.</summary>
    public Tween withDelay(float seconds)
    {
        if (Live is { } live) live.Delay = Math.Max(seconds, 0);
        return this;
    }

    public Tween withEase(Ease ease)
    {
        if (Live is { } live) (live.Ease, live.EaseCurve) = (ease, null);
        return this;
    }

    /// <param name="count">How often it plays altogether; 0 for endlessly.</param>
    /// <param name="turnsBack">Every second time it plays from the end to the start.</param>
    public Tween withLoops(int count = 0, bool turnsBack = false)
    {
        if (Live is { } live) (live.Loops, live.TurnsBack) = (count, turnsBack);
        return this;
    }

    /// <summary>Goes on in a pause and heeds no time scale.</summary>
    public Tween inRealTime(bool isReal = true)
    {
        if (Live is { } live) live.IsReal = isReal;
        return this;
    }

    /// <summary>Ends silently when this object or component is destroyed. Tweens of a transform or component do so already.</summary>
    public Tween boundTo(IDestroyable owner)
    {
        if (Live is { } live) live.Owner = owner;
        return this;
    }

    /// <summary>Called after each change of the value. Like all callbacks, a new one takes the place of the old.</summary>
    public Tween onUpdate(Action? action)
    {
        if (Live is { } live) live.Updated = action;
        return this;
    }

    public Tween onComplete(Action? action)
    {
        if (Live is { } live) live.Completed = action;
        return this;
    }

    public Tween onKill(Action? action)
    {
        if (Live is { } live) live.Killed = action;
        return this;
    }

    /// <summary>For a path: called with the index of each point that is reached.</summary>
    public Tween onWaypoint(Action<int>? action)
    {
        if (Live is PathTween path) path.WaypointReached = action;
        return this;
    }

    /// <summary>Leaves the value where it is and runs the kill callback only.</summary>
    public void kill() => Live?.kill();

    /// <summary>Jumps to the final value and runs the complete callback only, both inside this call.</summary>
    public void complete() => Live?.complete();

    public void pause()
    {
        if (Live is { } live) live.IsPaused = true;
    }

    public void resume()
    {
        if (Live is { } live) live.IsPaused = false;
    }
}
