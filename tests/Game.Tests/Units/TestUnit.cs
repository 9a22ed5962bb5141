/*
 * Supplies the pieces from which tests put units together and watch their states. TestUnit starts
 * as a ground enemy and lets a test change its kind and its walk, while TestStateManager and
 * TestAnimationManager let a test end a death animation by hand. ProbeState writes its entry,
 * frames, steps and exit into Events, and probes that are given the same list show the order in
 * which states ran.
 */
namespace Redoubt.Tests.Units;

public sealed class TestUnit : DynamicOffensiveUnit
{
    public TestUnit() => SecondaryLayer = SecondaryLayer.EnemyGroundUnit;

    public TestTarget Target => (TestTarget)AttackableTarget!;

    public TestStateManager States => (TestStateManager)UnitPrimaryStateManager!;

    /// <summary>The next walk; none for an ordinary one.</summary>
    public SteeringAlongPathState? Walk { get; set; }

    public void become(SecondaryLayer kind) => SecondaryLayer = kind;

    public override void moveAlongPathFromSpawnPoint(IPath path) => moveAlongPathImmediately(path);

    /// <summary>
    /// Walk is not cleared here, so once set it serves each later request until a test changes it.
    /// </summary>
    public override SteeringAlongPathState getMovingAlongPathStateInstance() => Walk ?? base.getMovingAlongPathStateInstance();

    public override void suppressOffensiveCapabilities(bool playDisabledAudio) => IsWeaponsFree = false;
}

public sealed class TestTarget : AttackableTarget
{
}

/// <summary>For units that are neither enemies nor towers.</summary>
public sealed class TestStateManager : UnitPrimaryStateManager
{
    public override DyingState getDyingState() => getStateInstance<AnimatedDyingState>();
}

public sealed class TestAnimationManager : UnitAnimationManager
{
    public void finishDying() => invokeAnimationStateExitEvents(AnimatorStateTags.Dying);
}

/// <summary>Writes down what happens to it.</summary>
public class ProbeState : State
{
    public string Name { get; set; } = "?";

    public List<string> Events { get; set; } = [];

    public Action<ProbeState>? OnEnter { get; set; }

    public bool IsValid { get; set; } = true;

    public override bool isValidForExecution() => IsValid;

    public override void onStateEnter()
    {
        base.onStateEnter();
        // Noted before OnEnter runs, so that events caused by the callback come after this entry
        // in the list.
        Events.Add($"+{Name}");
        OnEnter?.Invoke(this);
    }

    public override bool managedUpdate()
    {
        // A frame in which the base class stops the state leaves no mark.
        if (!base.managedUpdate()) return false;
        Events.Add($"{Name}.frame");
        return true;
    }

    public override bool managedFixedStep()
    {
        if (!base.managedFixedStep()) return false;
        Events.Add($"{Name}.step");
        return true;
    }

    public void abort() => abortState();

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        Events.Add($"-{Name}:{status}");
    }
}

/// <summary>A class of its own, so that two can run one after another.</summary>
public sealed class OtherProbeState : ProbeState;
