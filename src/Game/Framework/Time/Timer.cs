using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Calls its handlers every period of level time. Its owner ticks it each frame; a tick that comes late calls them once
/// for every period that has passed.
/// </summary>
public sealed class Timer
{
    private float timeRemainingOnPause;
    private float nextEventDueTime;
    private bool pauseWhenDue;

    public TimerState State { get; private set; } = TimerState.Stopped;

    public float PeriodicityInSeconds { get; set; }

    public float TimeUntilNextEvent => nextEventDueTime - TimeManager.TimeSinceLevelLoaded;

    public Callback OnEventDueCallback { get; } = new();

    /// <summary>The next event is a full period away.</summary>
    public void start()
    {
        if (!hasPeriod()) return;
        State = TimerState.Running;
        nextEventDueTime = TimeManager.TimeSinceLevelLoaded + PeriodicityInSeconds;
    }

    public void start(float length, Action callbackOnEventDue)
    {
        PeriodicityInSeconds = length;
        replaceExistingEventDueCallBacks(callbackOnEventDue);
        start();
    }

    public void stop() => State = TimerState.Stopped;

    public void pause()
    {
        if (State == TimerState.Paused) return;
        timeRemainingOnPause = State == TimerState.Running ? TimeUntilNextEvent : PeriodicityInSeconds;
        State = TimerState.Paused;
    }

    /// <summary>For a handler that has no use for the event: it waits paused, and comes again as soon as the timer goes on.</summary>
    public void stayDue()
    {
        timeRemainingOnPause = 0;
        State = TimerState.Paused;
    }

    /// <summary>Goes on with the time that was left at the pause; after a stop with a full period.</summary>
    public void resume()
    {
        if (State == TimerState.Running)
        {
            if (Log.IsDevelopment) Log.warning("Not resuming timer; wasn't paused");
            return;
        }

        if (!hasPeriod()) return;
        var remaining = State == TimerState.Paused ? timeRemainingOnPause : PeriodicityInSeconds;
        nextEventDueTime = TimeManager.TimeSinceLevelLoaded + remaining;
        State = TimerState.Running;
    }

    /// <summary>Whether an event fell due.</summary>
    public bool tick()
    {
        if (State != TimerState.Running) return false;
        var events = countEvents();
        if (pauseWhenDue && events > 0)
        {
            // First, so that a handler may let it go on.
            pause();
            OnEventDueCallback.invoke();
            return true;
        }

        for (var i = 0; i < events; i++) OnEventDueCallback.invoke();
        return events > 0;
    }

    public void replaceExistingEventDueCallBacks(Action callback)
    {
        OnEventDueCallback.clear();
        OnEventDueCallback.add(callback);
    }

    /// <summary>Fires once, then waits paused.</summary>
    public Timer withPauseWhenDue()
    {
        pauseWhenDue = true;
        return this;
    }

    public Timer withRunContinuously()
    {
        pauseWhenDue = false;
        return this;
    }

    /// <summary>Moves the due time past now in whole periods, so that the rhythm stays.</summary>
    private int countEvents()
    {
        var period = PeriodicityInSeconds;
        var now = TimeManager.TimeSinceLevelLoaded;
        if (nextEventDueTime > now) return 0;
        var events = 0;
        do
        {
            events++;
            nextEventDueTime += period;
        }
        // A period can be too short to move the number at all.
        while (nextEventDueTime < now && nextEventDueTime + period > nextEventDueTime);
        return events;
    }

    private bool hasPeriod()
    {
        if (PeriodicityInSeconds > 0) return true;
        Log.error("Cannot use a timer with periodicity of zero");
        return false;
    }
}
