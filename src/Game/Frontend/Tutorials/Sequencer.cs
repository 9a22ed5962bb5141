using Redoubt.Engine;

namespace Redoubt;

/// <summary>Plays a list of steps, one after the other, when it is enabled. Tutorials and the beginnings of levels are such lists.</summary>
public sealed class Sequencer : EnhancedBehaviour
{
    /// <summary>Its steps have no time of their own; only <see cref="wait"/> takes some.</summary>
    private readonly List<Action<Action>> steps = [];

    private int run;

    /// <summary>Waits stand still while the battle is paused; else only while the player is in the pause menu.</summary>
    public bool pauseAutomaticallyWithGame = true;

    public bool IsPlaying { get; private set; }

    public Sequencer then(Action step) => thenAwait(proceed =>
    {
        step();
        proceed();
    });

    /// <summary>The sequence goes on when the step calls back.</summary>
    public Sequencer thenAwait(Action<Action> step)
    {
        steps.Add(step);
        return this;
    }

    public Sequencer wait(float seconds) => thenAwait(proceed => startRoutine(proceedAfter(seconds, proceed)));

    /// <summary>From the first step, also when it is playing.</summary>
    public void startSequence()
    {
        stopAllRoutines();
        IsPlaying = true;
        play(0, ++run);
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        startSequence();
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        stopAllRoutines();
        // Who calls back later has nothing to go on with.
        run++;
        IsPlaying = false;
    }

    private void play(int index, int currentRun)
    {
        if (currentRun != run) return;
        if (index == steps.Count)
        {
            IsPlaying = false;
            return;
        }

        var hasProceeded = false;
        try
        {
            steps[index](proceed);
        }
        catch (Exception fault)
        {
            // A player must not be stuck in a lesson.
            Log.exception(fault, this);
            proceed();
        }

        void proceed()
        {
            if (hasProceeded) return;
            hasProceeded = true;
            play(index + 1, currentRun);
        }
    }

    private IEnumerator<Wait?> proceedAfter(float seconds, Action proceed)
    {
        for (var left = seconds; left > 0;)
        {
            yield return null;
            if (pauseAutomaticallyWithGame) left -= Time.DeltaTime;
            else if (InGameUIManager.IfPresent is not { IsInGameMenuOpen: true }) left -= Time.RealDeltaTime;
        }

        proceed();
    }
}
