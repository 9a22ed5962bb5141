namespace Redoubt.Engine;

/// <summary>
/// What a routine yields to be continued later; <c>null</c> waits for the next frame.
/// Waits hold no progress, so one object may serve any number of routines.
/// </summary>
public abstract class Wait
{
    public static readonly Wait PhysicsStep = new PhysicsStepWait();
    public static readonly Wait FrameEnd = new FrameEndWait();

    /// <summary>Scaled seconds; 0 still costs a frame.</summary>
    public static Wait seconds(float seconds) => new SecondsWait(seconds, false);

    public static Wait realSeconds(float seconds) => new SecondsWait(seconds, true);

    /// <summary>Asked once a frame.</summary>
    public static Wait until(Func<bool> condition) => new ConditionWait(condition);
}

internal sealed class PhysicsStepWait : Wait;

internal sealed class FrameEndWait : Wait;

internal sealed class SecondsWait(float duration, bool isReal) : Wait
{
    public double End => Now + duration;

    private double Now => isReal ? Time.Real : Time.Scaled;

    public bool isOver(double end) => Now >= end;
}

internal sealed class ConditionWait(Func<bool> condition) : Wait
{
    public bool isMet() => condition();
}
