namespace Redoubt;

/// <summary>Improves what stands there already, at once.</summary>
public class ImmediateUpgradeButton : UpgradeButton
{
    protected override bool applyAction()
    {
        if (SubjectOfAction is { CanUpgrade: false })
        {
            refuse(RefusalReason.Busy);
            return false;
        }

        if (!base.applyAction()) return false;
        SubjectOfAction!.deploy(MenuAction!);
        return true;
    }
}
