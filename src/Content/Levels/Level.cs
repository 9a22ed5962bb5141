using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Everything that makes a level its own. Its ground, map and planet are baked from this, too.</summary>
public sealed class Level
{
    /// <summary>Seconds from empty to full.</summary>
    public const float WallChargeTime = 120;

    /// <summary>Also the name of its scene.</summary>
    public required string Name { get; init; }

    /// <summary>Saved progress goes by it. Missions count from 1 and leave none out.</summary>
    public required int Number { get; init; }

    /// <summary>Part of the campaign.</summary>
    public bool IsMission { get; init; } = true;

    /// <summary>False hides it from the menu; "./play --scene" still finds it.</summary>
    public bool IsFinished { get; init; } = true;

    public required string Briefing { get; init; }

    /// <summary>Read while it loads.</summary>
    public required string Story { get; init; }

    /// <summary>Read when the mission is won.</summary>
    public string Victory { get; init; } = "The outpost holds.";

    /// <summary>What kind of country it is, in two words.</summary>
    public required string Land { get; init; }

    public required GroundPlan Ground { get; init; }

    /// <summary>Where the player can raise walls: at all sites of the ground, if nothing else is said.</summary>
    public (Vector2 Place, float Angle)[] Walls { get => field ?? Ground.WallSites; init; }

    /// <summary>Seconds for each of them; those left out take the usual time.</summary>
    public float[] WallChargeTimes { get; init; } = [];

    public float WallHealth => 200 + 200 * (IsMission ? Number : 1);

    public required PlanetLook Planet { get; init; }

    public StartCredits Credits { get; init; } = new(20, 300);

    /// <summary>Where the boss of the last wave sleeps until then; else it comes down the road like all others.</summary>
    public Vector2? BossBed { get; init; }

    /// <summary>Whose death ends the mission; none in most levels.</summary>
    internal EnemyKind? Boss => Waves.SelectMany(WaveGroup.parse).Select(group => group.Kind).FirstOrDefault(kind => kind is { Values.IsBoss: true });

    /// <summary>Elites that come beside the waves, on Hard and in Survival.</summary>
    internal EnemyKind[] Extras => Ground.HasRoof ? [Enemies.Flayer]
        : Number < 10 ? [Enemies.Flayer, Enemies.Harrier] : [Enemies.Flayer, Enemies.Harrier, Enemies.Dread];

    /// <summary>Seconds from the last enemy of a wave to the next wave.</summary>
    public float Countdown { get; init; } = 20;

    /// <summary>
    /// With 0.2, those of the second wave have a fifth more health than those of the first, those of the sixth twice as much. A
    /// road lets only so many pass at once, so that greater numbers alone would not keep up with the player's towers.
    /// </summary>
    public float GrowthOfHealth { get; init; }

    /// <summary>For each whole second that the player saves by calling a wave early; more further down the line.</summary>
    public int EarlyCallCredits => Number switch
    {
        <= 2 => 1,
        <= 5 => 2,
        <= 8 => 4,
        _ => 6,
    };

    /// <summary>The panel of abilities would hide whoever comes along there, and stands at the right.</summary>
    public bool HasRoadAtLowerLeft { get; init; }

    /// <summary>What the player can't call for here, whatever he has researched.</summary>
    public AbilityClass[] LockedAbilities { get; init; } = [];

    public TowerLimits HighestTowers { get; init; } = new(5, 5, 5, 5);

    /// <summary>To its second level, if research has opened that.</summary>
    public bool CanUpgradeCommandCentre { get; init; } = true;

    /// <summary>
    /// The groups of each wave, as <see cref="WaveGroup"/> reads them: "4R 2P" are four Rippers, then two Spitters, by the codes
    /// of <see cref="Enemies"/>; "3Rt" take trail T.
    /// </summary>
    public string[] Waves { get; init; } = [];

    /// <summary>A trail too low for most: enemies with these codes take it in all waves of the tables, whatever the mode.</summary>
    public (char Trail, string[] Codes)? LowWay { get; init; }

    public SideWaves? SideWaves { get; init; }

    /// <summary>Where artillery can't hit anybody.</summary>
    public Vector2[] RelayFields { get; init; } = [];

    /// <summary>It comes down when the battle begins, instead of standing there.</summary>
    public bool DoesCommandCentreLand { get; init; }

    /// <summary>Around each of them a wild alien roams that belongs to no wave.</summary>
    public Vector2[] Nests { get; init; } = [];

    /// <summary>Towers that stand there from the start, with the indices of their sites.</summary>
    public Func<(TowerLevel Tower, int[] Sites)[]> Garrison { get; init; } = () => [];

    /// <summary>Builds what only this level has, after its battlefield.</summary>
    public Action<Level>? BuildExtras { get; init; }

    /// <summary>Names its baked files.</summary>
    public string FileName => Name.ToLowerInvariant().Replace(' ', '-');

    /// <summary>As menus and the loading screen know it.</summary>
    public LevelDesc Description => field ??= new()
    {
        SceneName = Name,
        MissionIdentifier = new(Number),
        MissionName = Name,
        MainMenuDescription = Briefing,
        LevelLoadingDescription = Story,
        LoadingScreenImage = Outlook,
    };

    /// <summary>The whole battlefield in small.</summary>
    public Sprite Map => field ??= open("maps", FileName);

    /// <summary>A small one, for lists.</summary>
    public Sprite PlanetPicture => field ??= open("planets", FileName);

    public PlanetSurface PlanetSurface => field ??=
        new(new(Picture.fromFile(Planets.pathOf(FileName + "-map"))), Colour.parse(Planet.Air), Colour.parse(Planet.Cloud));

    /// <summary>Its ground at nightfall, seen low and close.</summary>
    public Sprite Outlook => field ??= open("outlooks", FileName);

    /// <summary>None until the ground has been baked.</summary>
    public GroundPictures? GroundPictures => field ??= GroundPictures.open(FileName);

    private static Sprite open(string folder, string name) =>
        new(Picture.fromFile(Path.Combine(AppContext.BaseDirectory, "assets", folder, name + ".webp")));
}
