namespace Redoubt;

/// <summary>Opens the strip with all levels of a tower.</summary>
public sealed class TacticalDatabaseTowerClassButton : HighlightWhenSelectedButton
{
    public TacticalDatabaseTowerClassInfoDisplayManager page = null!;

    public IReadOnlyList<TowerInfo> TowerInfos { get; set; } = [];

    protected override void onClick()
    {
        page.onTowerClassButtonClicked(this);
        base.onClick();
    }
}
