/*
 * Starts the rotation animation first, because the base entry may already change the state.
 */
namespace Redoubt;

public sealed class TowerTurningToAttackTargetState : TowerBaseTurningToAttackTargetState
{
    public override void onStateEnter()
    {
        (UnitAnimationManager as TowerSpriteAnimationManager)?.playRotationAnimation();
        base.onStateEnter();
    }
}
