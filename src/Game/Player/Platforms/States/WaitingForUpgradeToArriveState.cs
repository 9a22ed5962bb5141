namespace Redoubt;

/// <summary>The platform's lamps run until a ship brings what was ordered.</summary>
public sealed class WaitingForUpgradeToArriveState : State
{
    public override void onStateEnter()
    {
        base.onStateEnter();
        UnitAnimationManager?.upgradeRequested();
    }
}
