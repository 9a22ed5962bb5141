using Redoubt.Engine;

namespace Redoubt;

/// <summary>What destroyed the tower shows its end; its platform becomes free.</summary>
public sealed class TowerUnitDyingState : DyingState
{
    private TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    public override bool CanInterrupt => false;

    public override DyingState withoutDyingAnimation() => this;

    public override void onStateEnter()
    {
        base.onStateEnter();
        endStateSuccessfully();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        TowerUnit.onKilled();

        // Not when the tower is put to sleep by others, as at the end of the level.
        if (UnitSceneObject.ActiveInHierarchy) ResourceManager.IfPresent?.release(UnitSceneObject, seconds: 0);
    }
}
