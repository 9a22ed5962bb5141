/*
 * Starts the rotation animation, where a sprite manager exists, then begins the turn.
 */
namespace Redoubt;

public sealed class TowerTurningToAngleState : TowerBaseTurningToAngleState
{
    public override void onStateEnter()
    {
        (UnitAnimationManager as TowerSpriteAnimationManager)?.playRotationAnimation();
        base.onStateEnter();
    }
}
