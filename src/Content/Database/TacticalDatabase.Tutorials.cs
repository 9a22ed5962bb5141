/*
 * Declares the tutorials of the database, each with a title, an icon, a text and, for some, a
 * film. The fields run through the helper tutorial, which builds the entry and passes it to add,
 * so they are listed in the order in which they stand. Films are functions that borrow from
 * towers, enemies and UnitFilms. They run when a film is asked for, so those classes needn't be
 * ready while this one is being set up.
 */
namespace Redoubt.Content;

public static partial class TacticalDatabase
{
    /// <summary>
    /// The film is the radar of the centre at level 1, the same one that the entry CommandCentre1
    /// shows.
    /// </summary>
    public static readonly TutorialInfo StartingWaves = tutorial(3001, "Starting waves", Icons.Wave,
        "The first wave waits for you. Build first, look at the road, then press \"First wave\" at the command centre. Later waves follow by "
        + "themselves.", () => UnitFilms.commandCentre(Art.CommandCentre.Level1));

    /// <summary>
    /// Gives no film, so Film is null and only the icon is there to be shown.
    /// </summary>
    public static readonly TutorialInfo Research = tutorial(3002, "Research", Icons.Research,
        "Experience brings levels, levels bring tech points. Upgrades count in every mission. Selling them returns all points, so try "
        + "things out.");

    public static readonly TutorialInfo MissionBriefing = tutorial(3003, "Mission briefing", Icons.Medium,
        "Medium is the campaign. Hard has tougher enemies and uninvited elites. Survival opens after your first win and ends when you "
        + "do.");

    /// <summary>
    /// One turn of the bomber in 16 seconds. BombingRun asks for the same film, but each call makes
    /// a new one, so the two share no state.
    /// </summary>
    public static readonly TutorialInfo Airstrike = tutorial(3004, "Airstrike", Icons.Bomber,
        "Bought in the research tree. The bomb falls on the point that you choose. Enemies walk on while the bomber is on its way.",
        () => UnitFilms.circle(Art.Bomber.Fly, 16));

    public static readonly TutorialInfo QuickRepair = tutorial(3005, "Quick repair", Icons.QuickRepair,
        "For ten seconds the command centre heals five times as fast.");

    /// <summary>
    /// Levels counts from zero, so this is the second artillery level. The chain ends in a call of
    /// that entry's Film, which has to be set by then: calling null would throw.
    /// </summary>
    public static readonly TutorialInfo HeavyTowers = tutorial(3006, "Heavy towers", Icons.MortarTower,
        "Plasma and artillery cost more and pay off against armour. Plasma jumps between bodies, shells hurt everyone near the crater.",
        () => Towers.Artillery.Levels[1].Values.Entry.Film!());

    public static readonly TutorialInfo TargetingModes = tutorial(3007, "Targeting modes", Icons.TargetFirst,
        "First: whoever is nearest to the centre; guns and plasma take flyers first. Weak: fewer of them, sooner. Strong: the "
        + "toughest first.");

    /// <summary>
    /// The method itself is passed, as it takes no arguments and already has the right shape.
    /// </summary>
    public static readonly TutorialInfo Walls = tutorial(3008, "Walls", Icons.Wall,
        "Charging takes two minutes and starts again when the wall is gone. A wall is worth as much as the guns that reach it. Flyers "
        + "ignore it.", UnitFilms.wall);

    public static readonly TutorialInfo CallingWavesEarly = tutorial(3009, "Calling waves early", Icons.Countdown,
        "Each second saved pays credits, charges your abilities and counts for the score. Further down the line it pays more. The "
        + "enemies arrive all the same.");

    public static readonly TutorialInfo UpgradingTowers = tutorial(3010, "Upgrading towers", Icons.Upgrade,
        "An upgrade takes a few seconds, and the tower is silent meanwhile: don't begin one while they stand in front of it. A sale "
        + "returns half of what the last step cost.");

    /// <summary>
    /// Shows the building of level 2, which is what the upgrade leads to.
    /// </summary>
    public static readonly TutorialInfo CommandCentreUpgrades = tutorial(3011, "Upgrading the centre", Icons.CommandCentre,
        "A second level for more health, a gun for the roof. Unlocked by research, paid in credits.",
        () => UnitFilms.commandCentre(Art.CommandCentre.Level2));

    public static readonly TutorialInfo SpecialAttacks = tutorial(3012, "Special attacks", Icons.SpecialAttack,
        "Towers of level 4 and 5 have one each. The lights on the platform show the charge. Afterwards the tower rests for a moment.");

    /// <summary>
    /// Index 2 is the third level, in step with the title. If levels are ever put in or taken out
    /// before it, the film no longer fits the text.
    /// </summary>
    public static readonly TutorialInfo ThirdTowerLevel = tutorial(3013, "Level 3", Icons.GunTower,
        "More of everything. Often one good tower at a bend beats two on a straight.",
        () => Towers.MachineGun.Levels[2].Values.Entry.Film!());

    /// <summary>
    /// Index 4 is level 5, the upper of the two that the text speaks of.
    /// </summary>
    public static readonly TutorialInfo ExperimentalTowers = tutorial(3014, "Experimental towers", Icons.BeamTower,
        "Levels 4 and 5 change what a tower does, not only how well it does it.",
        () => Towers.PlasmaGun.Levels[4].Values.Entry.Film!());

    /// <summary>
    /// A turn takes 12 seconds here and 16 for the bomber, so the drone circles faster.
    /// </summary>
    public static readonly TutorialInfo AirDrone = tutorial(3015, "Air drone", Icons.AirDrone,
        "Flies for half a minute. Towers below it hurt more. Use the missiles early and keep the shield for the moment when they reach "
        + "your guns.", () => UnitFilms.circle(Art.AirDrone.Circle, 12));

    public static readonly TutorialInfo BombingRun = tutorial(3016, "Bombing run", Icons.Bomber,
        "Aim where they will be. A wall makes that easier.", () => UnitFilms.circle(Art.Bomber.Fly, 16));

    /// <summary>
    /// Enemies keep their film with their look, so it is read there and not called like the film of
    /// a tower's entry.
    /// </summary>
    public static readonly TutorialInfo Flyers = tutorial(3017, "Flyers", Icons.Flyer,
        "They take the short way over rocks and walls. Keep a gun or plasma near the centre.",
        () => Enemies.Shrike.Values.Look.Film);

    /// <summary>
    /// Flayer stands for all elites here. Its film comes from its own look, not from that of
    /// Ripper.
    /// </summary>
    public static readonly TutorialInfo Elites = tutorial(3018, "Elites", Icons.Armoured,
        "Larger, paler and with a light of their own. They are worth more, too.", () => Enemies.Flayer.Values.Look.Film);

    /// <summary>
    /// The icon is fetched when the field is set, but its sprite only when the picture is asked
    /// for. Without a film the entry is still complete.
    /// </summary>
    private static TutorialInfo tutorial(int uniqueId, string title, Icon icon, string text, Func<UnitFilm>? film = null) =>
        add(new TutorialInfo { UniqueId = uniqueId, TitleName = title, DetailedInfo = text, Picture = () => icon.Sprite, Film = film });
}
