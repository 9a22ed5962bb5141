using Redoubt.Engine;

namespace Redoubt;

/// <summary>The card of a tower. It is chosen by moving along the strip, not by a click.</summary>
public sealed class TacticalDatabaseTowerInfo : EnhancedBehaviour
{
    public LivingPicture towerImage = null!;
    public LivingPicture effectiveAgainstImage = null!;
    public TextLabel levelText = null!;
    public TextLabel damageText = null!;
    public TextLabel rateOfFireText = null!;
    public TextLabel rangeText = null!;

    /// <summary>Holds the figures; towers without a weapon have none.</summary>
    public SceneObject towerStatsParent = null!;

    public Image highlightImage = null!;

    /// <summary>Behind the silhouette of a tower that the player hasn't built yet.</summary>
    public SceneObject undiscoveredMark = null!;

    public TowerInfo? TowerInfo { get; private set; }

    public void bindInfo(TowerInfo? info)
    {
        TowerInfo = info;
        SceneObject.Active = info is not null;
        updateDiscoveredState();
        var weapon = info?.PrimaryWeapon?.Invoke();
        towerStatsParent.Active = weapon is not null;
        effectiveAgainstImage.show(weapon is null ? null : info!.BestAgainst?.Invoke());
        if (info is null) return;
        levelText.Text = info.Level.Length > 0 ? info.Level : info.TitleName;
        if (weapon is null) return;
        rateOfFireText.Text = TowerUnitInfoHelper.getTowerRateOfFireDescription(weapon.RateOfFire);
        rangeText.Text = TowerUnitInfoHelper.getTowerRangeDescription(weapon.BaseRange);
        damageText.Text = TowerUnitInfoHelper.getDamageRangeDescription(weapon.DamageType, weapon.getDamageRange());
    }

    public void updateDiscoveredState()
    {
        undiscoveredMark.Active = towerImage.IsSilhouette =
            TowerInfo is not null && DiscoveryManager.IfPresent?.isDiscovered(TowerInfo) != true;
        towerImage.show(TowerInfo);
    }
}
