using System.Numerics;

namespace Redoubt;

/// <summary>Waits: for ever, or for a time that was set.</summary>
public class IdleState : State
{
    private readonly Timer stateExitTimer = new Timer().withPauseWhenDue();
    private int entryFrame;
    private bool isAnimationStillRunning;

    /// <summary>0 when the state doesn't end by itself.</summary>
    public float ExitDelay => stateExitTimer.PeriodicityInSeconds;

    public IdleState withExitDelay(float exitDelayInSeconds, Action? onExitDelayReachedCallback = null)
    {
        stateExitTimer.PeriodicityInSeconds = exitDelayInSeconds;
        if (onExitDelayReachedCallback is not null) stateExitTimer.OnEventDueCallback.add(onExitDelayReachedCallback);
        return this;
    }

    /// <summary>For the running state: it ends this long from now.</summary>
    public void changeExitDelay(float delayFromCurrentTime, Action? onExitTimeCallback = null)
    {
        if (!IsStateActive)
        {
            logError($"Cannot change exit delay. isStateExitPending [{IsStateExitPending}] InCache [{InCache}]");
            return;
        }

        stateExitTimer.PeriodicityInSeconds = delayFromCurrentTime;
        if (delayFromCurrentTime > 0) stateExitTimer.start();
        if (onExitTimeCallback is not null) stateExitTimer.OnEventDueCallback.add(onExitTimeCallback);
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (ExitDelay > 0) stateExitTimer.start();
        else stateExitTimer.stop();
        Unit?.Velocity = Vector3.Zero;

        // A state that follows within this frame keeps its own animation speed.
        entryFrame = TimeManager.FrameCount;
        isAnimationStillRunning = true;
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (isAnimationStillRunning && TimeManager.FrameCount != entryFrame)
        {
            isAnimationStillRunning = false;
            UnitAnimationManager?.Speed = 0;
        }

        if (ExitDelay <= 0) return true;
        var generation = Generation;
        if (!stateExitTimer.tick()) return true;
        // A handler of the timer may have ended the state already.
        if (!IsStateActive || Generation != generation || !IsCurrent) return false;
        resetExitTimer();
        return !processStateExitTimerDue();
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        resetExitTimer();
    }

    /// <summary>Whether the state has ended.</summary>
    protected virtual bool processStateExitTimerDue()
    {
        endStateSuccessfully();
        return true;
    }

    private void resetExitTimer()
    {
        stateExitTimer.PeriodicityInSeconds = 0;
        stateExitTimer.OnEventDueCallback.clear();
        stateExitTimer.stop();
    }
}
