namespace Redoubt;

/// <summary>A step that is paid for with credits.</summary>
public class TowerUpgrade : UnitUpgrade
{
    /// <summary>Credits before research makes it cheaper.</summary>
    public int cost;

    public TowerInfo? TowerInfo { get; set; }

    public UnitClass UnitClass => UpgradeTemplate!.read<Unit>()!.UnitClass;

    /// <summary>Rounded to the nearest whole credit, halves to the even one.</summary>
    public override int Cost
    {
        get
        {
            var reduction = PurchasedUpgradeManager.IfPresent?.getCostReductionFraction(UnitClass) ?? 0;
            return Math.Max(0, (int)MathF.Round((1 - reduction) * cost));
        }
    }

    /// <summary>Research could unlock the step in this mission, but the player hasn't bought that yet.</summary>
    public override bool IsLocked =>
        PurchasedUpgradeManager.IfPresent?.isUnitUpgradeLocked(UnitClass, UpgradeLevel) == true
        && UpgradeLevel <= (UpgradeManager.IfPresent?.getMaxUpgradeLevel(UnitClass) ?? int.MaxValue);
}
