using Redoubt.Engine;

namespace Redoubt;

/// <summary>The platform's lamps run until a ship brings what was ordered.</summary>
public sealed class WaitingForUpgradeToArriveState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
    : State(unitSceneObject, unitStateManager)
{
    public override void onStateEnter()
    {
        base.onStateEnter();
        UnitAnimationManager?.upgradeRequested();
    }
}
