/*
 * Wraps a Timer in a component whose frame hook ticks it, so Enabled decides whether its time runs
 * on. Starting and resuming enable the component; stop, pause and stayDue disable it, which ends
 * the ticking until the next start or resume.
 */
namespace Redoubt;

/// <summary>A timer that ticks by itself, as long as the component is enabled.</summary>
public sealed class StandaloneTimer : EnhancedBehaviour
{
    private readonly Timer timer = new();

    public TimerState State => timer.State;

    public Callback OnEventDueCallback => timer.OnEventDueCallback;

    public float PeriodicityInSeconds
    {
        get => timer.PeriodicityInSeconds;
        set => timer.PeriodicityInSeconds = value;
    }

    public void start()
    {
        // With a period of zero or less this logs an error and leaves the component and the timer
        // as they were.
        if (!hasPeriod()) return;
        Enabled = true;
        timer.start();
    }

    public void start(float length, Action callbackOnEventDue)
    {
        // Period and callback go to the timer before start checks the period, so a refused length
        // such as 0 has still been passed on.
        PeriodicityInSeconds = length;
        replaceExistingEventDueCallBacks(callbackOnEventDue);
        start();
    }

    public void stop()
    {
        Enabled = false;
        timer.stop();
    }

    public void pause()
    {
        Enabled = false;
        timer.pause();
    }

    public void stayDue()
    {
        Enabled = false;
        timer.stayDue();
    }

    public void resume()
    {
        if (!hasPeriod()) return;
        Enabled = true;
        timer.resume();
    }

    public StandaloneTimer pauseWhenDue()
    {
        timer.withPauseWhenDue();
        return this;
    }

    public StandaloneTimer runContinuously()
    {
        timer.withRunContinuously();
        return this;
    }

    public void replaceExistingEventDueCallBacks(Action callback) => timer.replaceExistingEventDueCallBacks(callback);

    protected override void onFrame() => timer.tick();

    private bool hasPeriod()
    {
        if (PeriodicityInSeconds > 0) return true;
        logError("Cannot use a timer with periodicity of zero");
        return false;
    }
}
