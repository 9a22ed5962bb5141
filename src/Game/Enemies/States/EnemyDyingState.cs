namespace Redoubt;

/// <summary>Stops where it is and dies.</summary>
public class EnemyDyingState : AnimatedDyingState
{
    public override void onStateEnter()
    {
        (Unit as EnemyUnit)?.PlaceInCrowd.leave();
        Unit!.Velocity = default;
        UnitAnimationManager?.Speed = 0;
        base.onStateEnter();
    }
}
