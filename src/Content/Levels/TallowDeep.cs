using Redoubt.Content.Grounds;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>A dark cave below a roof: no artillery, and nothing flies.</summary>
    public static readonly Level TallowDeep = new()
    {
        Name = "Tallow Deep",
        Number = 9,
        Briefing = "The mine broke into a cave that was already lit. Under its roof no shell can climb, no drone can circle and no bomber can dive. Guns, fire "
            + "and plasma will have to do, and nothing larger than level 4 fits through the shaft. The miners left the lamps on, and we "
            + "would like to keep it that way.",
        Story = "Depth 900 metres. Temperature rising, which it should not.",
        Land = "Cavern",
        Planet = new(9, "#2F3238", "#6E6658", "#5A4E44") { Clouds = 5, Ice = 30 },
        Credits = new(Campaign: 400, Survival: 300),
        HighestTowers = new(MachineGun: 4, FlameThrower: 4, PlasmaGun: 4, Artillery: 0),
        GrowthOfHealth = 0.135f,
        LockedAbilities = [AbilityClass.AirDrone, AbilityClass.Bomber],
        Waves =
        [
            "5R+ 30S", "6C", "2B 9P", "2H 5K", "12R+ 70S", "7C 9P", "5B 6C", "1T 12R+", "9H 8K", "34R+", "1T 10C 5B", "8H 9P", "10R+ 8C",
        ],
        // One road leads past both sites: a second wall would hold everybody who gets past the first.
        Walls = [(new(11.8f, 5), 180)],
        Ground = new()
        {
            Seed = 99,
            Outlook = (new(8.9f, 3.7f), 189),
            Cast = "BRCKHRP",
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
            TowerSites =
            [
                new(-10.8f, -4.4f), new(-10.8f, -2.4f), new(-10, -0.4f), new(-6.4f, 6.4f), new(-3.2f, 2.4f), new(-2.4f, -6), new(2.8f, -6.8f),
                new(4.4f, 0), new(4.4f, 6.8f), new(9.5f, 3.9f), new(12.9f, 2),
            ],
            CommandCentre = new(-12.6f, 1),
            WallSites = [(new(11.8f, 5), 180), (new(-8.8f, -3.4f), 0)],
            Landmarks = [new(LandmarkKind.Headframe, 9, -8)],
            RimHeight = 2.4f,
            // Veins of the wax that the place is named after.
            Glows =
            [
                new(0.8f, 3.2f, 2.6f, "#FF9A30"), new(-6, -8, 3, "#FF9A30"), new(8.4f, -8.4f, 3.4f, "#FF9A30"), new(14.6f, 7.4f, 2.6f, "#FF9A30"),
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
                new(PropKind.Crystals, 0.2f, 4.4f, 180, IsPainted: true), new(PropKind.Crystals, -6.2f, -7.4f, IsPainted: true),
                new(PropKind.Crystals, -7, -8.4f, 90, IsPainted: true), new(PropKind.Crystals, -5.6f, -8.6f, 180, IsPainted: true),
                new(PropKind.Crystals, 8, -8, 90, IsPainted: true), new(PropKind.Crystals, 7.3f, -9, IsPainted: true),
                new(PropKind.Crystals, 10, -7.8f, 270, IsPainted: true), new(PropKind.Crystals, 14.4f, 7, IsPainted: true),
                new(PropKind.Crystals, 14.9f, 8, 90, IsPainted: true), new(PropKind.Crystals, -12.8f, 8.2f, 180, IsPainted: true),
                new(PropKind.Crystals, -13.6f, 7.4f, IsPainted: true), new(PropKind.Crystals, 7.9f, 3.8f, 90, IsPainted: true),
                new(PropKind.Crystals, -5.7f, -0.6f, IsPainted: true),
                // The miners' way out.
                .. Prop.lots(PropKind.Rails, 4, new(9, -4), new(0, -1.65f)), new(PropKind.Cart, 9, -2.6f),
            ],
        },
    };
}
