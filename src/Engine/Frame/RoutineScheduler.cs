/*
 * Runs coroutines: advance moves a routine to its next yield, and wait files it by what it
 * yielded, in one of three lists or with the routine it waits for. The frame loop walks the lists
 * at fixed points through run, which advances those that are due. A routine that ends, by itself,
 * by an exception or by stop, is marked finished and continues those waiting for it. Stopped
 * routines may stay in a list until its next walk skips them.
 */
namespace Redoubt.Engine;

/// <summary>Continues routines when their wait is over.</summary>
internal static class RoutineScheduler
{
    private static readonly List<Routine> frameWaits = [];
    private static readonly List<Routine> stepWaits = [];
    private static readonly List<Routine> frameEndWaits = [];
    private static int step = 1;
    /// <summary>
    /// The step number given to new step waits. It equals step, except between holdNewStepWaits and
    /// the end of runStepWaits, when it is one ahead.
    /// </summary>
    private static int earliestStep = 1;

    public static int Step => step;

    public static int EarliestStep => earliestStep;

    public static Routine? start(Component owner, IEnumerator<Wait?> steps)
    {
        if (owner.IsDestroyed || !owner.SceneObject.ActiveInHierarchy)
        {
            Log.error("A routine can't start on an inactive object.", owner);
            return null;
        }

        var routine = new Routine(owner, steps);
        (owner.Routines ??= []).Add(routine);
        // Runs the first part at once, so the routine may already be finished when it is returned.
        advance(routine);
        return routine;
    }

    public static void stop(Routine routine)
    {
        if (routine.IsFinished) return;
        var nested = routine.Current as Routine;
        // Finished before the nested one is stopped; otherwise the nested one's end would continue
        // this routine.
        finish(routine);
        nested?.stop();
    }

    public static void stopAll(Component owner)
    {
        if (owner.Routines is not { Count: > 0 } routines) return;
        var stopped = routines.ToArray();
        // All are marked before any is ended: one that waits for another of them must not be continued by its end.
        foreach (var routine in stopped) routine.IsFinished = true;
        // The marks set above would make finish return early, so the list is emptied here and the
        // waiting routines are continued directly below.
        routines.Clear();
        foreach (var routine in stopped)
        {
            (routine.Current as Routine)?.stop();
            continueWaiting(routine);
        }
    }

    public static void runFrameWaits() => run(frameWaits, static routine => Time.FrameCount >= routine.DueFrame && isOver(routine));

    /// <summary>Waits for a step that begin from here on, in trigger calls, end after the next step.</summary>
    public static void holdNewStepWaits() => earliestStep = step + 1;

    public static void runStepWaits()
    {
        // With step at 5, a wait begun before the hold is due at 5 and ends now; one from a
        // trigger call is due at 6 and stays.
        run(stepWaits, static routine => routine.Due <= step);
        step++;
    }

    public static void runFrameEndWaits() => run(frameEndWaits, static _ => true);

    public static void reset()
    {
        frameWaits.Clear();
        stepWaits.Clear();
        frameEndWaits.Clear();
        step = earliestStep = 1;
    }

    private static bool isOver(Routine routine) => routine.Current switch
    {
        SecondsWait seconds => seconds.isOver(routine.Due),
        ConditionWait condition => isMet(condition, routine),
        _ => true,
    };

    private static bool isMet(ConditionWait condition, Routine routine)
    {
        try
        {
            // Asking may have ended the routine.
            return condition.isMet() && !routine.IsFinished;
        }
        catch (Exception exception)
        {
            Log.exception(exception, routine.Owner);
            // This marks the routine finished, so run drops it from the list instead of keeping
            // it.
            finish(routine);
            return false;
        }
    }

    private static void run(List<Routine> waits, Func<Routine, bool> isDue)
    {
        // Those that begin to wait during this walk stand behind the old ones and are not looked at.
        var count = waits.Count;
        // Kept routines move to the front in their old order; the gap before the newcomers is cut
        // out at the end.
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var routine = waits[i];
            if (routine.IsFinished) continue;
            if (isDue(routine)) advance(routine);
            else if (!routine.IsFinished) waits[kept++] = routine;
        }

        waits.RemoveRange(kept, count - kept);
    }

    private static void advance(Routine routine)
    {
        routine.Current = null;
        var hasMore = false;
        try
        {
            hasMore = routine.Steps.MoveNext();
        }
        catch (Exception exception)
        {
            // After an exception hasMore is still false, so the routine finishes and those waiting
            // for it go on.
            Log.exception(exception, routine.Owner);
        }

        // Stopped from within its own part: whatever it yielded is ignored.
        if (routine.IsFinished) return;
        if (hasMore) wait(routine, routine.Steps.Current);
        else finish(routine);
    }

    private static void wait(Routine routine, Wait? what)
    {
        routine.Current = what;
        routine.DueFrame = Time.FrameCount + 1;
        switch (what)
        {
            // A routine that has already finished falls through to the frame waits, where it
            // counts as over in the next frame, as null does.
            case Routine { IsFinished: false } other:
                (other.WaitingForThis ??= []).Add(routine);
                return;
            case PhysicsStepWait:
                routine.Due = earliestStep;
                stepWaits.Add(routine);
                return;
            case FrameEndWait:
                frameEndWaits.Add(routine);
                return;
            case SecondsWait seconds:
                // The end is fixed here and kept on the routine, since the wait object may be
                // shared.
                routine.Due = seconds.End;
                break;
        }

        frameWaits.Add(routine);
    }

    private static void finish(Routine routine)
    {
        if (routine.IsFinished) return;
        routine.IsFinished = true;
        routine.Owner.Routines?.Remove(routine);
        continueWaiting(routine);
    }

    private static void continueWaiting(Routine routine)
    {
        if (routine.WaitingForThis is not { } waiting) return;
        routine.WaitingForThis = null;
        foreach (var other in waiting)
        {
            // On an object that is being switched off the other's own end is still to come.
            if (!other.IsFinished && other.Owner.SceneObject.ActiveInHierarchy) advance(other);
        }
    }
}
