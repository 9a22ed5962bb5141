using Redoubt.Engine;

namespace Redoubt;

/// <summary>The ruin stays where it is.</summary>
public sealed class CommandCentreDyingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
    : DyingState(unitSceneObject, unitStateManager), ICommandCentreState
{
    public override DyingState withoutDyingAnimation() => this;

    public override void onStateEnter()
    {
        base.onStateEnter();
        endStateSuccessfuly();
    }
}
