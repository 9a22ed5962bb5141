namespace Redoubt;

/// <summary>An upgrade is being installed; each kind shows it in its own way.</summary>
public abstract class UpgradingState : State
{
    protected UnitUpgrade? Upgrade { get; private set; }

    public UpgradingState withUpgrade(UnitUpgrade upgrade)
    {
        Upgrade = upgrade;
        return this;
    }
}
