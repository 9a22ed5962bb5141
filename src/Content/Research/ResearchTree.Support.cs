/*
 * Builds the branches of the research tree that are not about towers: command centre, air drone
 * and bomber. The static field All calls each create method once and places the results among the
 * tower branches. Upgrades refer to each other by number, so a prerequisite holds only as long as
 * both sides use the same constant. The first branch sells the unlocks for the drone and the
 * airstrike, and the other two branches name these as their prerequisites.
 */
namespace Redoubt.Content;

public static partial class ResearchTree
{
    /// <summary>
    /// Numbers must differ across the whole tree. Towers take 0 to 330 in createTower, this branch
    /// 400 to 450, the drone 500 to 540 and the bomber 600 to 640. Being constants, they are ready
    /// whenever the static field All is filled.
    /// </summary>
    internal const int SecondCommandCentre = 400, AirDrone = 410;

    private const int RoofGun = 430, RepairTime = 450, Airstrike = 420;

    /// <summary>
    /// Costs 28 points in all: five upgrades at 5 and the range of the roof gun at 3. That range is
    /// the one upgrade here with a prerequisite of its own, since it improves a gun that must be
    /// unlocked first. The percentages are written twice, as an argument and in the description, so
    /// change both together.
    /// </summary>
    private static PurchasableUpgradeOptions createCommandCentre() => new("Command centre", Icons.CommandCentre.Sprite,
        new UnitUnlockUpgrade(RoofGun, "Machine Gun", UnitClass.CommandCentreMachineGun, unlockLevel: 1)
        {
            Cost = 5,
            RequiredExperienceLevel = 2,
            UpgradeImage = Icons.GunTower.Sprite,
            UpgradeDescLong = "Opens a gun for the roof of the command centre, which you buy in battle. Towers stay as they are.",
            TacticalDatabaseInfo = TacticalDatabase.RoofGun,
        },
        new UnitWeaponRangeUpgrade(440, UnitClass.CommandCentreMachineGun, percent: 15)
        {
            Cost = 3,
            RequiredExperienceLevel = 2,
            PrerequisiteUpgradeIds = [RoofGun],
            UpgradeImage = Icons.Range.Sprite,
            UpgradeDescLong = "The gun on the roof reaches 15% further.",
        },
        new AbilityLengthUpgrade(RepairTime, "Quick Repair", AbilityClass.QuickRepair, percent: 50)
        {
            Cost = 5,
            RequiredExperienceLevel = 3,
            UpgradeImage = Icons.QuickRepair.Sprite,
            UpgradeDescLong = "Quick Repair works 50% longer.",
        },
        new UnitUnlockUpgrade(SecondCommandCentre, "Level 2", UnitClass.CommandCentre, unlockLevel: 2)
        {
            Cost = 5,
            RequiredExperienceLevel = 4,
            UpgradeImage = Icons.Upgrade.Sprite,
            UpgradeDescLong = "Opens a second level of the command centre, which you buy in battle: thicker walls, more health.",
            TacticalDatabaseInfo = TacticalDatabase.CommandCentre2,
        },
        new AbilityUnlockUpgrade(AirDrone, "Air Drone", AbilityClass.AirDrone)
        {
            Cost = 5,
            RequiredExperienceLevel = 6,
            UpgradeImage = Icons.AirDrone.Sprite,
            UpgradeDescLong = "A drone that you steer yourself. It strengthens the towers that it flies over, and it is armed.",
            TacticalDatabaseInfo = TacticalDatabase.AirDrone,
        },
        new AbilityUnlockUpgrade(Airstrike, "Airstrike", AbilityClass.Bomber)
        {
            Cost = 5,
            UpgradeImage = Icons.Bomber.Sprite,
            UpgradeDescLong = "A bomber flies over once and drops its load where you point.",
            TacticalDatabaseInfo = TacticalDatabase.Airstrike,
        });

    /// <summary>
    /// Costs 20 points: 3 + 3 + 3 + 5 + 6. No upgrade asks for less than experience level 6, the
    /// level that the drone's own unlock needs. Two of them act on abilities that the drone
    /// carries, its missiles and its shield, and not on AbilityClass.AirDrone itself.
    /// </summary>
    private static PurchasableUpgradeOptions createAirDrone() => new("Air drone", Icons.AirDrone.Sprite,
        new AbilityLengthUpgrade(510, "Flight Time", AbilityClass.AirDrone, percent: 25)
        {
            Cost = 3,
            RequiredExperienceLevel = 6,
            UpgradeImage = Icons.Countdown.Sprite,
            UpgradeDescLong = "The drone stays 25% longer.",
        },
        new UnitSpeedUpgrade(530, UnitClass.AirDrone, percent: 25)
        {
            Cost = 3,
            RequiredExperienceLevel = 6,
            UpgradeImage = Icons.Speed.Sprite,
            UpgradeDescLong = "The drone flies 25% faster.",
        },
        new AbilityLengthUpgrade(520, "Missile Time", AbilityClass.AirDroneRocketAttack, percent: 30)
        {
            Cost = 3,
            RequiredExperienceLevel = 7,
            UpgradeImage = Icons.Rocket.Sprite,
            UpgradeDescLong = "The drone fires missiles for 30% longer.",
        },
        new AbilityRechargeUpgrade(500, AbilityClass.AirDrone, percent: 20)
        {
            Cost = 5,
            RequiredExperienceLevel = 8,
            UpgradeImage = Icons.Restart.Sprite,
            UpgradeDescLong = "The drone is ready again 20% sooner.",
        },
        new AbilityReuseUpgrade(540, AbilityClass.AirDroneShield, executionsPerCharge: 2)
        {
            Cost = 6,
            RequiredExperienceLevel = 9,
            UpgradeImage = Icons.Shield.Sprite,
            UpgradeDescLong = "The drone carries two shields instead of one.",
        })
    {
        // Set on the branch and not on each upgrade: all five depend on the unlock that
        // createCommandCentre sells under number 410.
        PrerequisiteUpgradeIds = [AirDrone],
    };

    /// <summary>
    /// Costs 20 points, like the drone. The numbers don't follow the order of the list (610, 620,
    /// 600, 630, 640), so neither can be worked out from the other. Take an unused number for a new
    /// upgrade and leave the present ones as they are.
    /// </summary>
    private static PurchasableUpgradeOptions createBomber() => new("Bomber", Icons.Bomber.Sprite,
        new UnitWeaponDamageUpgrade(610, UnitClass.Bomber, percent: 25)
        {
            Cost = 3,
            RequiredExperienceLevel = 2,
            UpgradeImage = Icons.Damage.Sprite,
            UpgradeDescLong = "Bombs hurt 25% more.",
        },
        new UnitSpeedUpgrade(620, UnitClass.Bomber, percent: 25)
        {
            Cost = 3,
            RequiredExperienceLevel = 3,
            UpgradeImage = Icons.Speed.Sprite,
            UpgradeDescLong = "The bomber arrives 25% faster.",
        },
        new AbilityRechargeUpgrade(600, AbilityClass.Bomber, percent: 20)
        {
            Cost = 5,
            RequiredExperienceLevel = 5,
            UpgradeImage = Icons.Restart.Sprite,
            UpgradeDescLong = "The airstrike is ready again 20% sooner.",
        },
        new UnitWeaponRangeUpgrade(630, UnitClass.Bomber, percent: 20)
        {
            Cost = 3,
            RequiredExperienceLevel = 4,
            UpgradeImage = Icons.Range.Sprite,
            UpgradeDescLong = "A bomb hurts everyone in a 20% wider circle.",
        },
        new AbilityReuseUpgrade(640, AbilityClass.Bomber, executionsPerCharge: 2)
        {
            Cost = 6,
            RequiredExperienceLevel = 8,
            UpgradeImage = Icons.Bomber.Sprite,
            UpgradeDescLong = "Each charge is good for two airstrikes.",
        })
    {
        // Number 420 in the command centre's branch. That unlock sets no experience level of its
        // own, while the upgrades here start at level 2.
        PrerequisiteUpgradeIds = [Airstrike],
    };
}
