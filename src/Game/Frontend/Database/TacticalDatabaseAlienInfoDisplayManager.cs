/*
 * Adds health, armour and speed to what the list page shows of a chosen entry. The base display
 * runs first, for null as well; without an enemy the three labels keep their last text.
 */
using System.Globalization;
using Redoubt.Engine;

namespace Redoubt;

public sealed class TacticalDatabaseAlienInfoDisplayManager : TacticalDatabaseListPage
{
    private const string ARMOUR_TEXT_TO_REMOVE = "FLESH";

    public TextLabel healthText = null!;
    public TextLabel armourText = null!;
    public TextLabel speedText = null!;

    protected override void display(TacticalDatabaseInfo? entry)
    {
        base.display(entry);
        if (entry is not EnemyInfo enemy) return;
        healthText.Text = enemy.Health.ToString(CultureInfo.InvariantCulture);
        armourText.Text = enemy.ArmourDesc.Replace(ARMOUR_TEXT_TO_REMOVE, "");
        speedText.Text = enemy.SpeedDescOverride ?? enemy.SpeedDesc;
    }
}
