namespace Redoubt;

/// <summary>Knows the player's towers, and what they should attack first.</summary>
public sealed partial class PlayerUnitManager : SingletonManager
{
    public int PriorityTargetCount => 0;

    public void registerActiveTower(TowerUnit tower) { }

    public void deregisterActiveTower(TowerUnit tower) { }

    public bool isPriorityTarget(AttackableTarget target) => false;
}
