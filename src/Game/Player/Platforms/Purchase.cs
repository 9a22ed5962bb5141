namespace Redoubt;

/// <summary>How credits turn into steps, whoever asks for them. Each purchase tells why it was refused, or nothing.</summary>
public static class Purchase
{
    /// <summary>For an empty platform. A ship brings the tower.</summary>
    public static RefusalReason? build(IUpgradeable platform, TowerUpgrade step)
    {
        if (pay(platform, step) is { } reason) return reason;
        CargoShipManager.Instance.deliverUpgrade(platform, step);
        return null;
    }

    /// <summary>For what stands there already. The work begins at once.</summary>
    public static RefusalReason? improve(IUpgradeable unit, TowerUpgrade step)
    {
        if (!unit.CanUpgrade) return RefusalReason.Busy;
        if (pay(unit, step) is { } reason) return reason;
        unit.deploy(step);
        return null;
    }

    private static RefusalReason? pay(IUpgradeable unit, TowerUpgrade step)
    {
        var score = ScoreManager.Instance;
        var cost = step.Cost;
        if (score.Credits < cost)
        {
            score.onInsufficientCreditsValidationFired();
            return RefusalReason.NotEnoughCredits;
        }

        if (!unit.IsMenuActionAllowed) return RefusalReason.Busy;
        score.Credits -= cost;
        unit.onUpgradeRequested(step);
        return null;
    }
}
