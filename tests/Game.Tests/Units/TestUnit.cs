using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class TestUnit : DynamicOffensiveUnit
{
    public TestUnit() => SecondaryLayer = SecondaryLayer.EnemyGroundUnit;

    public TestTarget Target => (TestTarget)AttackableTarget!;

    public TestStateManager States => (TestStateManager)UnitPrimaryStateManager!;

    public void becomeFlyer() => SecondaryLayer = SecondaryLayer.EnemyAirUnit;

    public override void moveAlongPathFromSpawnPoint(IPath path) => moveAlongPathImmediately(path);

    public override void suppressOffensiveCapabilities(bool playDisabledAudio) => IsWeaponsFree = false;
}

public sealed class TestTarget : AttackableTarget
{
    protected override float getHealthCoefficient() => 1;
}

/// <summary>For units that are neither enemies nor towers.</summary>
public sealed class TestStateManager : UnitPrimaryStateManager
{
    protected override Type getDerivedStateType(Type requested) =>
        requested == typeof(DyingState) ? typeof(AnimatedDyingState) : requested;
}

public sealed class TestAnimationManager : UnitAnimationManager
{
    public void finishDying() => invokeAnimationStateExitEvents(AnimatorStateTags.Dying);
}

/// <summary>Writes down what happens to it.</summary>
public class ProbeState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : State(unitSceneObject, unitStateManager)
{
    public string Name { get; set; } = "?";

    public List<string> Events { get; set; } = [];

    public Action<ProbeState>? OnEnter { get; set; }

    public override void onStateEnter()
    {
        base.onStateEnter();
        Events.Add($"+{Name}");
        OnEnter?.Invoke(this);
    }

    public override bool managedUpdate()
    {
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

/// <summary>A family of its own, so that two can run one after another.</summary>
public sealed class OtherProbeState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
    : ProbeState(unitSceneObject, unitStateManager);
