/*
 * Declares the towers of the database, with the command centre and its roof gun among them. Each
 * field calls tower, which fills in an entry and passes it to add, so the order of the fields is
 * their order in the shared list. Targets, pictures and films are kept as functions and looked up
 * only when called. That lets a tower name an enemy whose own field may not have been set yet.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class TacticalDatabase
{
    /// <summary>Half turned to the viewer.</summary>
    private const float TowerAngle = 135;

    /// <summary>
    /// C# doesn't fix whether the enemy fields or these are set first when a static class is spread
    /// out like this. Passing Shrike itself could store null for good, while the function reads the
    /// field when it is called.
    /// </summary>
    public static readonly TowerInfo MachineGun1 = tower(1101, "Machine Gun", 1,
        "Two barrels and a belt. Cheap, quick, and the only thing at this price that looks up. Armour shrugs it off.",
        () => Shrike, () => Art.MachineGun1.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo MachineGun2 = tower(1102, "Machine Gun", 2,
        "Longer barrels and a better bearing. Same noise, more of it.",
        () => Shrike, () => Art.MachineGun2.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo MachineGun3 = tower(1103, "Machine Gun", 3,
        "Two belts, so it never stops to reload. Dock crews set their watches by it.",
        () => Shrike, () => Art.MachineGun3.Turret.at(TowerAngle, 0));

    /// <summary>
    /// The title changes at level 4, but the number goes on in its row: 1101 to 1105 are levels 1
    /// to 5 of one line, and the lines up to 14xx follow the same pattern.
    /// </summary>
    public static readonly TowerInfo RocketGun = tower(1104, "Rocket Gun", 4,
        "Heavy rounds that also hurt whoever is in the way, and a rack of six rockets. Its special attack empties the magazine on one "
        + "spot, far beyond its reach.",
        () => Harrier, () => Art.RocketGun.Turret.at(TowerAngle, 0));

    /// <summary>
    /// Each entry names its own best target, so it can change within a line: Shrike for the first
    /// three, then Harrier, and Flayer here.
    /// </summary>
    public static readonly TowerInfo GatlingGun = tower(1105, "Gatling Gun", 5,
        "Spinning barrels, one long stream. In overdrive a round goes through the first target and keeps its appointment with the "
        + "second.",
        () => Flayer, () => Art.GatlingGun.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo FlameThrower1 = tower(1201, "Flame Thrower", 1,
        "Fuel, pressure, a spark. Short reach, but whoever is hit burns on.",
        () => Ripper, () => Art.FlameThrower1.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo FlameThrower2 = tower(1202, "Flame Thrower", 2,
        "A wider nozzle. Keep crates away from it.",
        () => Ripper, () => Art.FlameThrower2.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo FlameThrower3 = tower(1203, "Flame Thrower", 3,
        "Hot enough to glaze the road. The glaze is useful: it shows where they died.",
        () => Ripper, () => Art.FlameThrower3.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo FlameCannon = tower(1204, "Flame Cannon", 4,
        "Throws burning fuel in an arc and leaves a wall of fire on the road. It cannot hit what stands beside it.",
        () => Ripper, () => Art.FlameCannon.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo NapalmThrower = tower(1205, "Napalm Thrower", 5,
        "White heat at short range. A second nozzle pours a burning pool for whoever comes next.",
        () => Ripper, () => Art.NapalmThrower.Turret.at(TowerAngle, 0));

    /// <summary>
    /// The third line, 13xx. Its first four levels name Crusher and the last one Dread.
    /// </summary>
    public static readonly TowerInfo PlasmaGun1 = tower(1301, "Plasma Gun", 1,
        "A bolt that jumps from one body to the next until its power is used up. Armour hardly matters to it.",
        () => Crusher, () => Art.PlasmaGun1.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo PlasmaGun2 = tower(1302, "Plasma Gun", 2,
        "Denser cells. The bolt reaches more of them.",
        () => Crusher, () => Art.PlasmaGun2.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo PlasmaGun3 = tower(1303, "Plasma Gun", 3,
        "Three coils. Radios within a kilometre complain.",
        () => Crusher, () => Art.PlasmaGun3.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo ArcTower = tower(1304, "Arc Tower", 4,
        "Can be overcharged for ten seconds. The manual asks for eight.",
        () => Crusher, () => Art.ArcTower.Turret.at(TowerAngle, 0));

    /// <summary>
    /// Named as a field, so the compiler checks that the enemy exists. A number or a title in its
    /// place could go stale unnoticed.
    /// </summary>
    public static readonly TowerInfo StormTower = tower(1305, "Storm Tower", 5,
        "Throws a ball of lightning at any point of the road within reach, or at a flyer. The ball looks for company.",
        () => Dread, () => Art.StormTower.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo Artillery1 = tower(1401, "Artillery", 1,
        "Shells in a high arc. Reaches far over rocks, but not what stands at its feet.",
        () => Husk, () => Art.Artillery1.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo Artillery2 = tower(1402, "Artillery", 2,
        "A heavier shell and a calmer crew.",
        () => Husk, () => Art.Artillery2.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo Artillery3 = tower(1403, "Artillery", 3,
        "The crater counts as roadworks.",
        () => Husk, () => Art.Artillery3.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo TwinMortar = tower(1404, "Twin Mortar", 4,
        "Two tubes. Its special shells stay hot long after they land.",
        () => Husk, () => Art.TwinMortar.Turret.at(TowerAngle, 0));

    public static readonly TowerInfo PulseMortar = tower(1405, "Pulse Mortar", 5,
        "Shells that stun what they don't kill. Its shock wave clears the ground around it.",
        () => Dread, () => Art.PulseMortar.Turret.at(TowerAngle, 0));

    /// <summary>
    /// The arguments are named because the best target is left out. BestAgainst stays null for both
    /// levels of the centre, so code that shows an entry has to expect that. The picture is the
    /// first one of the building's sheet, with no angle to choose.
    /// </summary>
    public static readonly TowerInfo CommandCentre1 = tower(1501, "Command Centre", 1,
        "Mast, pumps, beds, and the only door that locks. If it falls, the outpost is closed.", picture: () => Art.CommandCentre.Level1.First,
        film: () => UnitFilms.commandCentre(Art.CommandCentre.Level1));

    /// <summary>
    /// Must pass its own sheet to the film as well as to the picture, or the film would show the
    /// building of level 1.
    /// </summary>
    public static readonly TowerInfo CommandCentre2 = tower(1502, "Command Centre", 2,
        "A second layer of plate: 60% more health. Nobody asked about the first.", picture: () => Art.CommandCentre.Level2.First,
        film: () => UnitFilms.commandCentre(Art.CommandCentre.Level2));

    /// <summary>
    /// Has no level, though its number follows those of the centre, so the last digit can't be read
    /// as a level here. The film is given by the method's name, which makes nothing until it is
    /// called.
    /// </summary>
    public static readonly TowerInfo RoofGun = tower(1503, "Roof Gun", null,
        "Bolted to the roof and loaded with scrap. It covers the door, and likes a crowd.",
        () => Shrike, () => Art.RoofGun.Turret.at(TowerAngle, 0), UnitFilms.roofGun);

    /// <summary>
    /// Level becomes text at once: 3 gives "Level 3", and null gives an empty text where the bare
    /// pattern would leave "Level " with nothing after it. Only the centre and the roof gun pass a
    /// film, so for the other towers Film starts as null.
    /// </summary>
    private static TowerInfo tower(int uniqueId, string title, int? level, string text, Func<EnemyInfo>? bestAgainst = null,
        Func<Sprite>? picture = null, Func<UnitFilm>? film = null) => add(new TowerInfo
        {
            UniqueId = uniqueId,
            TitleName = title,
            Level = level is null ? "" : $"Level {level}",
            DetailedInfo = text,
            BestAgainst = bestAgainst,
            Picture = picture,
            Film = film,
        });
}
