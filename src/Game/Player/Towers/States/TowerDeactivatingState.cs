using Redoubt.Engine;

namespace Redoubt;

public sealed class TowerDeactivatingState : TowerBaseDeactivatingState
{
    public TowerDeactivatingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) { }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // Else it turns first, and enters again after that.
        if (UnitStateManager.CurrentState == this) playDeactivationAnimation();
    }
}
