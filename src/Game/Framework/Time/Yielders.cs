using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shared wait objects for routines, one for each duration.</summary>
public static class Yielders
{
    private static readonly Dictionary<float, Wait> timeIntervalToScaledWait = [];
    private static readonly Dictionary<float, Wait> timeIntervalToRealTimeWait = [];

    public static Wait FixedStep => Wait.PhysicsStep;

    /// <summary>Seconds that stand still while the game is paused.</summary>
    public static Wait getWaitScaled(float seconds)
    {
        if (!timeIntervalToScaledWait.TryGetValue(seconds, out var wait))
            timeIntervalToScaledWait[seconds] = wait = Wait.seconds(seconds);
        return wait;
    }

    public static Wait getWaitRealTime(float seconds)
    {
        if (!timeIntervalToRealTimeWait.TryGetValue(seconds, out var wait))
            timeIntervalToRealTimeWait[seconds] = wait = Wait.realSeconds(seconds);
        return wait;
    }
}
