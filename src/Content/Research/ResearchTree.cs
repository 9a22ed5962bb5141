/*
 * Puts the whole research tree together once, when the class is first used. Four branches come
 * from createTower, which gives every tower the same four upgrades at the same prices and changes
 * only the texts, icon and numbers. The other three are built by methods of their own. All of it
 * costs 116 points: 48 for towers, 28 for the command centre and 20 each for drone and bomber. The
 * experience levels pay 111, which leaves 5 for the first visit to the menu, so a new price must
 * be balanced there.
 */
namespace Redoubt.Content;

/// <summary>All that tech points can buy. The first visit to the menu and <see cref="ExperienceLevels"/> pay for all of it.</summary>
public static partial class ResearchTree
{
    /// <summary>In the order of the screen, which opens with the first.</summary>
    public static readonly SharedPurchasableUpgradeRegistry All = new(
        createCommandCentre(),
        createTower("Machine gun", Icons.GunTower, UnitClass.MachineGun, firstId: 100,
            damage: "Harder cores. Every round hurts 10% more.",
            fireRate: "A lighter bolt. 10% more rounds a second.",
            range: "Longer barrels reach 10% further.",
            cost: "Standard parts. Machine guns and their upgrades cost 10% less."),
        createTower("Flame thrower", Icons.FlameTower, UnitClass.FlameThrower, firstId: 200,
            damage: "Thicker fuel. Fire hurts 10% more.",
            fireRate: "Stickier fuel. Fire holds on to them 10% longer.",
            range: "Higher pressure throws the jet 10% further.",
            cost: "Standard parts. Flame throwers and their upgrades cost 10% less."),
        createTower("Plasma gun", Icons.BeamTower, UnitClass.Plasma, firstId: 300,
            damage: "Denser cells. Every bolt hurts 10% more.",
            fireRate: "Colder coils recharge 10% sooner.",
            range: "Tighter fields reach 10% further.",
            cost: "Standard parts. Plasma guns and their upgrades cost 10% less."),
        createTower("Artillery", Icons.MortarTower, UnitClass.Artillery, firstId: 0,
            damage: "Heavier filling. Every shell hurts 10% more.",
            fireRate: "A quicker loader. Shells follow each other 10% sooner.",
            range: "Longer barrels reach 10% further. The dead ground below them stays.",
            cost: "Standard parts. Artillery and its upgrades cost 10% less."),
        createAirDrone(),
        createBomber());

    /// <summary>
    /// Takes four numbers, in steps of ten from firstId: 300 gives 300, 310, 320 and 330. Keep
    /// these clear of every other branch. The four texts are all strings, so callers name them to
    /// keep them from being swapped.
    /// </summary>
    private static PurchasableUpgradeOptions createTower(string name, Icon icon, UnitClass tower, int firstId, string damage,
        string fireRate, string range, string cost)
    {
        // The texts of the callers say 10% in words, so they must change with percent.
        const int price = 3, percent = 10;
        // Damage sets no experience level; fire rate needs 2, cost 3 and range 4.
        return new(name, icon.Sprite,
            new UnitWeaponDamageUpgrade(firstId, tower, percent)
            {
                Cost = price,
                UpgradeImage = Icons.Damage.Sprite,
                UpgradeDescLong = damage,
            },
            new UnitRateOfDamageApplicationUpgrade(firstId + 10, tower, percent)
            {
                Cost = price,
                RequiredExperienceLevel = 2,
                UpgradeImage = Icons.FireRate.Sprite,
                UpgradeDescLong = fireRate,
            },
            new UnitWeaponRangeUpgrade(firstId + 20, tower, percent)
            {
                Cost = price,
                RequiredExperienceLevel = 4,
                UpgradeImage = Icons.Range.Sprite,
                UpgradeDescLong = range,
            },
            new UnitCostUpgrade(firstId + 30, tower, percent)
            {
                Cost = price,
                RequiredExperienceLevel = 3,
                UpgradeImage = Icons.Credits.Sprite,
                UpgradeDescLong = cost,
            });
    }
}
