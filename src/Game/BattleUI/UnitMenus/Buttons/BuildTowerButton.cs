namespace Redoubt;

/// <summary>Orders a tower for an empty platform. A ship brings it.</summary>
public sealed class BuildTowerButton : UpgradeButton
{
    protected override bool applyAction()
    {
        if (!base.applyAction()) return false;
        GlobalManagerRegistry.getManager<CargoShipManager>()!.deliverUpgrade(SubjectOfAction!, MenuAction);
        return true;
    }
}
