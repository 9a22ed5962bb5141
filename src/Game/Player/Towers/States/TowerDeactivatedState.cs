namespace Redoubt;

/// <summary>The tower stands folded, and unfolds for the next target.</summary>
public sealed class TowerDeactivatedState : TowerIdleState
{
    public override void onStateEnter()
    {
        if (UnitStateManager.ItemsQueuedCount > 0) endStateSuccessfully();
        else base.onStateEnter();
    }

    protected override void invokeTargetEnterAttackRangeStateChange(AttackableTarget target) =>
        TowerUnit.getTowerActivatingState().executeImmediately();
}
