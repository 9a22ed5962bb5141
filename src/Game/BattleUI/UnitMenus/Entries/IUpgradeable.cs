namespace Redoubt;

public interface IUpgradeable : ISubjectOfMenuAction
{
    bool CanUpgrade { get; }

    /// <summary>Places the step now.</summary>
    void deploy(UnitUpgrade upgrade);

    /// <summary>A paid step is on its way.</summary>
    void onUpgradeRequested(UnitUpgrade upgrade);
}
