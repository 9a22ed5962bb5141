using System.Globalization;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Tells what a tower or a step of the command centre can do, and what it costs. Compared with the tower that it would replace, what
/// is better stands out.
/// </summary>
public sealed class TowerInfoBox : UnitInfoBox<TowerInfo>
{
    private const string ImprovedTag = " <sprite=0>";

    public TextLabel weaponLevelText = null!;
    public TextLabel rateOfFireText = null!;
    public TextLabel damageText = null!;
    public TextLabel rangeText = null!;
    public TextLabel costText = null!;

    /// <summary>Beside the price: what the next click does, if the credits reach.</summary>
    public TextLabel stepText = null!;

    /// <summary>In place of the weapon's values, for buildings without one.</summary>
    public TextLabel descriptionText = null!;

    /// <summary>For steps that make another kind of tower: what its values don't tell.</summary>
    public TextLabel noveltyText = null!;

    public SceneObject weaponParent = null!;
    public SceneObject costParent = null!;
    public Colour defaultTextColour = Colour.White;
    public Colour upgradedStatsHighlightColour = Colour.White;
    public Colour defaultCostColour = Colour.White;
    public Colour differentCostColour = Colour.White;

    private TowerUnit? referenceTower;
    private int price;
    private string step = "";

    /// <summary>The tower to compare with from now on.</summary>
    public TowerInfoBox withReferenceTower(TowerUnit? tower)
    {
        referenceTower = tower;
        return this;
    }

    /// <summary>The player may earn what is missing while he reads.</summary>
    protected override void onFrame()
    {
        base.onFrame();
        describeStep();
    }

    protected override void populateInfo(TowerInfo info, Unit? unit)
    {
        base.populateInfo(info, unit);
        var tower = unit as TowerUnit;
        weaponLevelText.Text = info.Level;
        weaponParent.Active = tower is not null;
        descriptionText.Text = tower is null ? info.DetailedInfo : "";
        noveltyText.Text = referenceTower?.UnitInfo is { } old && old.TitleName != info.TitleName ? info.DetailedInfo : "";
        noveltyText.SceneObject.Active = noveltyText.Text.Length > 0;
        if (tower is not null) describeWeapon(tower);
        describeCost(info.Cost, tower);
    }

    private void describeWeapon(TowerUnit tower)
    {
        var old = referenceTower;
        // Who shoots without a pause has no shots to be counted.
        var growth = tower.DamageType == old?.DamageType ? tower.RateOfFire / old.RateOfFire : null;
        var rate = TowerUnitInfoHelper.getTowerRateOfFireDescription(tower.RateOfFire);
        show(rateOfFireText, rate, isBetter: tower.RateOfFire > old?.RateOfFire,
            old is null ? null : TowerUnitInfoHelper.getTowerRateOfFireDescription(old.RateOfFire), growth);

        var damage = describeDamage(tower);
        var oldDamage = old is null ? null : describeDamage(old);
        var hitsHarder = old is not null && damage != oldDamage
            && (tower.DamageMinMax.Max > old.DamageMinMax.Max || tower.DamageMinMax.Min > old.DamageMinMax.Min);
        show(damageText, damage, hitsHarder, oldDamage);

        var range = describeRange(tower);
        show(rangeText, range, isBetter: tower.MaxRange > old?.MaxRange, old is null ? null : describeRange(old), tower.MaxRange / old?.MaxRange);
    }

    /// <summary>What is better is lit up and has a mark. Where its words stay the same, it tells by how much.</summary>
    private void show(TextLabel label, string text, bool isBetter, string? oldText, float? growth = null)
    {
        var gain = text == oldText && growth is { } factor ? $" +{(factor - 1) * 100:0}%" : "";
        label.Text = isBetter ? text + gain + ImprovedTag : text;
        label.Colour = isBetter ? upgradedStatsHighlightColour : defaultTextColour;
    }

    private void describeCost(int cost, TowerUnit? tower)
    {
        costParent.Active = cost != 0;
        costText.Text = cost == 0 ? "-" : cost.ToString(CultureInfo.InvariantCulture);
        // A sale returns less than the tower has cost.
        var isSale = tower is { OriginalCost: not 0 } && tower.OriginalCost != cost;
        costText.Colour = isSale ? differentCostColour : defaultCostColour;
        price = isSale ? 0 : cost;
        // Without a tower it is the command centre that grows.
        step = isSale ? "PRESS AGAIN TO SELL" : tower is not null && referenceTower is null ? "PRESS AGAIN TO BUILD" : "PRESS AGAIN TO UPGRADE";
        describeStep();
    }

    private void describeStep() =>
        stepText.Text = price > ScoreManager.IfPresent?.Credits ? "PRICE" : step;

    private static string describeDamage(TowerUnit tower) =>
        TowerUnitInfoHelper.getDamageRangeDescription(tower.DamageType, tower.DamageMinMax);

    private static string describeRange(TowerUnit tower) =>
        TowerUnitInfoHelper.getTowerRangeDescription(new(tower.MinRange, tower.MaxRange));
}
