using System.Numerics;
using Redoubt.Content.Grounds;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>Straight through both bends of the road, which is there for all that is too high for the timbers.</summary>
    private static readonly Vector2[] minersRails =
    [
        new(17.5f, -3), new(13.3f, -3), new(9.3f, -3.4f), new(5.6f, -5), new(2.1f, -9.4f), new(-2.8f, -9), new(-6.8f, -8.8f), new(-10.2f, -6.9f),
        new(-12.6f, -4), new(-12.6f, -0.6f),
    ];

    /// <summary>A dark cave below a roof: no artillery, and nothing flies. Small enemies take a way of their own.</summary>
    public static readonly Level TallowDeep = new()
    {
        Name = "Tallow Deep",
        Number = 9,
        Briefing = "The mine broke into a cave that was already lit. Under its roof neither shells nor aircraft fly, and towers end at level 4. "
            + "The road takes two long bends. The miners' rails go straight through, below timbers too low for anything large: the small "
            + "ones take them.",
        Story = "Depth 900 metres. Temperature rising, which it should not.",
        Land = "Cavern",
        Planet = new(9, "#2F3238", "#6E6658", "#5A4E44") { Clouds = 5, Ice = 30 },
        Credits = new(Campaign: 400, Survival: 300),
        HighestTowers = new(MachineGun: 4, FlameThrower: 4, PlasmaGun: 4, Artillery: 0),
        GrowthOfHealth = 0.145f,
        LockedAbilities = [AbilityClass.AirDrone, AbilityClass.Bomber],
        Waves =
        [
            "5R+ 30S", "6C 3R+", "2B 14P", "2H 4K 5R+", "12R+ 70S", "7C 14P", "5B 5C 12R+",
            "1T 15R+", "8H 7K 12R+", "20R+ 16P", "1T 9C 4B 7R+", "7H 14P", "12R+ 9C",
        ],
        LowWay = ('M', ["S", "R", "R+", "P"]),
        Ground = new()
        {
            Seed = 99,
            Outlook = (new(4.4f, -5.6f), 58),
            Cast = "RPRRPRR",
            Theme = new("#3A3C42", "#8A7D68", "#33373F", "#5A4E44") { Cover = GroundCover.Scree, Rocks = RockForm.Round, Drips = "#D9A055" },
            PictureSize = new(34, 19.2f),
            Daylight = 0.28f,
            HasRoof = true,
            Paths =
            [
                [
                    new(17.5f, -3), new(13.3f, -3), new(10.5f, 1), new(11.9f, 6), new(9.1f, 10), new(4.2f, 9.6f), new(2.8f, 5), new(5.6f, 1),
                    new(5.6f, -5), new(2.1f, -9.4f), new(-2.8f, -9), new(-4.2f, -4), new(-1.4f, 0.6f), new(-2.8f, 6.4f), new(-7, 8.6f),
                    new(-9.1f, 4), new(-8.4f, -2), new(-10.5f, -6), new(-12.6f, -4), new(-12.6f, -0.6f),
                ],
            ],
            Trails = new Dictionary<char, Vector2[][]>
            {
                ['M'] = [minersRails],
            },
            TowerSites =
            [
                new(-10.7f, -4.25f), new(-10.6f, -1.65f), new(-10.2f, 0.9f), new(-6.4f, 6.4f), new(-3.2f, 2.4f), new(-2.4f, -6), new(2.5f, -6.7f),
                new(4.4f, 0), new(4.4f, 6.8f), new(9.5f, 3.9f), new(12.9f, 2),
            ],
            CommandCentre = new(-12.6f, 1),
            WallSites = [(new(11.8f, 5), 180)],
            Landmarks = [new(LandmarkKind.Headframe, 9, -8)],
            Rails = [minersRails, [new(11.6f, -3), new(10.7f, -3.5f), new(10.35f, -4.7f), new(10.4f, -6.3f), new(10, -7.8f)]],
            RoadProps = [new(PropKind.PitFrame, 8.4f, -3.65f, 90), new(PropKind.PitFrame, -4.8f, -8.95f, 90)],
            RimHeight = 2.4f,
            // Veins of the wax that the place is named after.
            Glows =
            [
                new(0.8f, 3.2f, 2.6f, "#FF9A30"), new(-6.2f, -5.4f, 2.6f, "#FF9A30"), new(8.4f, -8.4f, 3.4f, "#FF9A30"), new(14.6f, 7.4f, 2.6f, "#FF9A30"),
                new(-13, 8.6f, 3, "#FF9A30"), new(8, 3.6f, 1.8f, "#FF9A30"), new(-5.8f, -0.4f, 2, "#FF9A30"),
            ],
            Scenery = new()
            {
                RockHeight = 2.4f,
                RockCover = 0.75f,
                Stores = [PropKind.OreTubs],
                RoadsideStep = 4.6f,
                Strays = [PropKind.Cart, PropKind.Cables, PropKind.Cart, PropKind.Bones],
            },
            Props =
            [
                new(PropKind.Crystals, 0.6f, 3.2f, IsPainted: true), new(PropKind.Crystals, 1.2f, 2.2f, 90, IsPainted: true),
                new(PropKind.Crystals, 0.2f, 4.4f, 180, IsPainted: true), new(PropKind.Crystals, -6.2f, -4.8f, IsPainted: true),
                new(PropKind.Crystals, -7, -5.7f, 90, IsPainted: true), new(PropKind.Crystals, -5.6f, -6, 180, IsPainted: true),
                new(PropKind.Crystals, 8, -8, 90, IsPainted: true), new(PropKind.Crystals, 7.3f, -9, IsPainted: true),
                new(PropKind.Crystals, 10, -7.8f, 270, IsPainted: true), new(PropKind.Crystals, 14.4f, 7, IsPainted: true),
                new(PropKind.Crystals, 14.9f, 8, 90, IsPainted: true), new(PropKind.Crystals, -12.8f, 8.2f, 180, IsPainted: true),
                new(PropKind.Crystals, -13.6f, 7.4f, IsPainted: true), new(PropKind.Crystals, 7.9f, 3.8f, 90, IsPainted: true),
                new(PropKind.Crystals, -5.7f, -0.6f, IsPainted: true),
                new(PropKind.Cart, 10.4f, -5.2f),
            ],
        },
    };
}
