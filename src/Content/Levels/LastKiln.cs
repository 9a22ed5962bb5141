using Redoubt.Content.Grounds;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>The nest, where the brain sleeps beside the road until its wave.</summary>
    public static readonly Level LastKiln = new()
    {
        Name = "Last Kiln",
        Number = 11,
        Briefing = "The line was built to reach this place: the hottest spot of a burning world, and older than the line. Everything that followed "
            + "our freight comes out of it. At the kiln sits the one that thinks for them. Hold until it gets up. Then put the fire out.",
        Story = "End of the line. All freight unloaded. No return cargo.",
        Victory = "They fell where they stood when the brain died.",
        Land = "The nest",
        Planet = new(11, "#2B2230", "#5E3F42", "#6A3A34") { Air = "#F0A284", Cloud = "#A8989A", Seas = 25, HasLava = true, Clouds = 15 },
        Credits = new(Campaign: 800, Survival: 300),
        HighestTowers = new(MachineGun: 5, FlameThrower: 5, PlasmaGun: 5, Artillery: 5),
        GrowthOfHealth = 0.076f,
        BossBed = new(13, 8),
        Waves =
        [
            "4R+ 3C", "1F+ 3H 1K", "3B 4K", "1C+ 3C 4R+", "8R+ 4F+", "6K 4H", "2C+ 6B", "7F+ 1T 4K", "18C", "4C+ 15R+",
            "11H 10B", "2T 10F+", "5C+ 12K", "26R+ 16C", "23C 3T", "1X 4C+ 8R+ 5F+",
        ],
        DoesCommandCentreLand = true,
        Nests = [new(-9, 3), new(-15.2f, -1), new(-7.4f, 1.6f)],
        Ground = new()
        {
            Seed = 111,
            Outlook = (new(-1.2f, -0.9f), 95),
            Cast = "CRKHRB",
            Theme = new("#3A3038", "#85705F", "#2B282E", "#5E3A34"),
            Daylight = 0.62f,
            PictureSize = new(34, 19.2f),
            Paths =
            [
                [
                    new(17.5f, 5), new(13.3f, 5), new(9.8f, 9), new(4.9f, 9.6f), new(1.8f, 6.6f), new(3.2f, 3), new(0.6f, -0.2f), new(-2.8f, 0.8f),
                    new(-3.4f, 5), new(-6.3f, 8.6f), new(-9.8f, 6), new(-9.1f, 0), new(-11.2f, -4), new(-13.3f, -2.6f), new(-13.3f, 0.4f),
                ],
                [
                    new(17.5f, 5), new(13.3f, 5), new(11.9f, 0), new(14, -6), new(10.5f, -10), new(5.6f, -9), new(2.6f, -5.6f), new(-1.6f, -5.4f),
                    new(-4.4f, -8.4f), new(-8.4f, -9.3f), new(-11.2f, -7), new(-11.2f, -4), new(-13.3f, -2.6f), new(-13.3f, 0.4f),
                ],
            ],
            AirLines = [[new(17.5f, 0), new(13.6f, 2.1f), new(4.1f, -2), new(-1.3f, 0.4f), new(-7.7f, 5), new(-13.3f, 2)]],
            TowerSites =
            [
                new(-11.6f, -0.8f), new(-10.8f, 1.2f), new(-9.2f, -6.4f), new(-7.6f, 6), new(-6.4f, -7.6f), new(-5.6f, 5.6f), new(-1.2f, 1.8f),
                new(-0.6f, -7.4f), new(0.9f, 1.7f), new(1.6f, -7.6f), new(3.8f, 6.8f), new(8, -7.8f), new(8.4f, 7), new(10.8f, 5.6f), new(12.2f, -5),
                new(13.6f, 2.8f),
            ],
            CommandCentre = new(-13.3f, 2),
            WallSites = [(new(-1.3f, 0), 90), (new(-1.5f, -5.4f), 90)],
            Landmarks = [new(LandmarkKind.GreatKiln, 7.6f, -0.4f)],
            RimHeight = 1.9f,
            // Where the brain sleeps.
            Basins = [new(13, 8, 1.3f)],
            // The fire below reaches far, and the one that sleeps has the second warmest place.
            Glows =
            [
                new(7.6f, -0.4f, 4.6f, "#FF5A1E"), new(13, 8, 2.8f, "#FF5A1E"), new(14.8f, -0.7f, 2.4f, "#E04420"), new(5.8f, -11, 2.6f, "#E04420"),
                new(-0.6f, 8.8f, 2.4f, "#C03A24"), new(-5.8f, 0.4f, 2.2f, "#C03A24"), new(0, -2.8f, 2.4f, "#C03A24"),
            ],
            Scenery = new()
            {
                RockHeight = 1.2f,
                RockCover = 0.3f,
                Stores = [PropKind.FireBricks],
                RoadsideStep = 7,
                Strays = [PropKind.Skull, PropKind.Ribs, PropKind.Wreck, PropKind.Bones, PropKind.Skull],
            },
            Props =
            [
                // The nest around the kiln, thinner toward the west.
                new(PropKind.Spire, 10.9f, -2.2f), new(PropKind.Spire, 4.3f, -1.6f, 90), new(PropKind.Spire, 10.4f, 2.2f, 180),
                new(PropKind.Eggs, 10.4f, -2.9f), new(PropKind.Eggs, 4.9f, -2.3f, 90), new(PropKind.Spire, 14.2f, -0.5f, 270),
                new(PropKind.Spire, 15.3f, 0.2f), new(PropKind.Eggs, 14.9f, -1.1f, 180),
                new(PropKind.Spire, 15.2f, -4.4f), new(PropKind.Spire, 16.2f, -5.2f, 90), new(PropKind.Spire, 16, 8, 180),
                new(PropKind.Spire, 15.4f, 9.2f), new(PropKind.Eggs, 14.8f, 7.4f), new(PropKind.Eggs, 11.6f, 9.2f, 90),
                new(PropKind.Spire, -0.8f, 8.6f), new(PropKind.Spire, 0, 9.6f, 90), new(PropKind.Eggs, -1.6f, 9, 180),
                new(PropKind.Spire, -5.6f, 0.6f, 180), new(PropKind.Eggs, -6.2f, 1.4f), new(PropKind.Eggs, -5.2f, -0.4f, 90),
                new(PropKind.Spire, -0.7f, -2.4f, 90), new(PropKind.Spire, 0.5f, -2.9f), new(PropKind.Eggs, -0.3f, -3.4f, 270),
                new(PropKind.Spire, 5.4f, -10.8f), new(PropKind.Eggs, 6.4f, -11.2f, 90),
            ],
        },
    };
}
