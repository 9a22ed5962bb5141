using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Carries the unit over the battlefield.</summary>
public class MovingState : State
{
    private readonly DynamicOffensiveUnit? dynamicOffensiveUnit;
    private readonly Action<float> onSpeedChangeAction;

    public MovingState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager)
    {
        dynamicOffensiveUnit = unitSceneObject.getComponent<DynamicOffensiveUnit>();
        onSpeedChangeAction = onSpeedChange;
    }

    /// <summary>World units a second that the unit aims at.</summary>
    protected float AverageSpeed { get; set; }

    public MovingState withAverageSpeed(float averageSpeed)
    {
        AverageSpeed = averageSpeed;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        UnitAnimationManager?.Speed = AverageSpeed;
        dynamicOffensiveUnit?.OnSpeedChangeCallback.add(onSpeedChangeAction);
        Unit!.IsInMovingState = true;
    }

    public virtual Vector3 getPredictedPosition(float seconds) => CachedPosition + Unit!.Velocity * seconds;

    protected virtual void onSpeedChange(float newSpeed)
    {
        UnitAnimationManager?.Speed = newSpeed;
        AverageSpeed = newSpeed;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        dynamicOffensiveUnit?.OnSpeedChangeCallback.remove(onSpeedChangeAction);
        Unit!.IsInMovingState = false;
        if (!Unit.Velocity.approximately(Vector3.Zero)) return;
        UnitAnimationManager?.Speed = 0;
        Unit.Velocity = Vector3.Zero;
    }
}
