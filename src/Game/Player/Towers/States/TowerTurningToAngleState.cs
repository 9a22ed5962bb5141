using Redoubt.Engine;

namespace Redoubt;

public sealed class TowerTurningToAngleState : TowerBaseTurningToAngleState
{
    public TowerTurningToAngleState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) { }

    public override void onStateEnter()
    {
        (UnitAnimationManager as TowerSpriteAnimationManager)?.playRotationAnimation();
        base.onStateEnter();
    }
}
