using Redoubt.Content.Grounds;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>A beach road that turns back twice below the dock.</summary>
    public static readonly Level ShelfNine = new()
    {
        Name = "Shelf Nine",
        Number = 3,
        Briefing = "Eight shelves of this coast have slid into the sea. The ninth carries a dock, a fuel store and us. The plated ones from "
            + "the landing field were the first of many. They come up the beach road in a row. The dock has unloaded better parts. Use "
            + "them.",
        Story = "High water at four, low water at ten. They come at any time.",
        Land = "Cold coast",
        Planet = new(3, "#434C55", "#8D979C", "#5E6264") { Air = "#7FB0E6", Sea = "#1F4357", Seas = 55, Clouds = 20, Ice = 15 },
        Credits = new(Campaign: 200, Survival: 300),
        HighestTowers = new(MachineGun: 3, FlameThrower: 3, PlasmaGun: 3, Artillery: 3),
        GrowthOfHealth = 0.3f,
        Waves = ["10R", "9R 4P", "12F", "12R 6P", "4C 4R", "60S 12P", "5C 7P", "18F 16R", "7C 14R", "7C 12P", "7C 12F 15R"],
        Ground = new()
        {
            Seed = 33,
            Outlook = (new(-1.2f, 3.2f), -25),
            Cast = "CRPCR",
            Theme = new("#434C55", "#858C8E", "#3C4550", "#5E6264") { Cover = GroundCover.Scree, Rocks = RockForm.Round },
            PictureSize = new(34, 19.2f),
            Paths =
            [
                [
                    new(17.5f, 6), new(14, 6.4f), new(9.1f, 9), new(3.5f, 9.2f), new(-0.7f, 7), new(-1.4f, 2.8f), new(2.1f, 0.8f), new(7, 1),
                    new(10.5f, -2), new(10.2f, -7), new(6.3f, -9.6f), new(1.4f, -8), new(-2.1f, -4.6f), new(-6.3f, -4), new(-9.1f, -7.6f),
                    new(-12.6f, -6), new(-13.3f, -1), new(-10.9f, 2), new(-10.5f, 5.4f),
                ],
            ],
            AirLines = [[new(17.5f, 9), new(10.5f, 7), new(3.5f, 7), new(0, 4.4f), new(-5.6f, 4), new(-10.5f, 7)]],
            TowerSites =
            [
                new(-12, 4), new(-11.6f, -3.2f), new(-9.6f, -5.2f), new(-9.2f, 3.6f), new(-2.4f, -6.4f), new(2, 2.8f), new(2.4f, 7.2f), new(2.8f, -6.8f),
                new(3.7f, -1.1f), new(7.2f, -7.6f), new(7.6f, 7.6f), new(8.8f, -3), new(12.6f, -3.2f), new(13, 8.4f),
            ],
            CommandCentre = new(-10.5f, 7),
            WallSites = [(new(4.9f, 1), 270), (new(10.8f, -4.1f), 0)],
            RimHeight = 1.6f,
            Landmarks = [new(LandmarkKind.StrandedFreighter, -4.9f, 8.9f, 78)],
            Basins =
            [
                new(-5.4f, 13.4f, 4.4f, true), new(-10, 16, 5.4f, true), new(-16.5f, 15, 4.6f, true), new(2, 16.6f, 5.4f, true), new(9, 17.4f, 6, true),
                new(-17, -14, 5.6f, true), new(-8.5f, -16, 6.4f, true), new(0, -16.6f, 6, true), new(8, -18, 6.4f, true),
            ],
            Scenery = new()
            {
                RockHeight = 1.3f,
                RockCover = 0.5f,
                Stores = [PropKind.Floats],
                Strays = [PropKind.Container, PropKind.Container, PropKind.Wreck, PropKind.Container, PropKind.Bones, PropKind.Container],
            },
            Props =
            [
                // The dock.
                new(PropKind.Container, -6.6f, 7.4f, 90), new(PropKind.Container, -5.2f, 6.8f, 135), new(PropKind.Crates, -6.8f, 6.3f),
                new(PropKind.Lamp, -7.6f, 8.2f, 90), new(PropKind.Lamp, -4.2f, 7.8f, 270), new(PropKind.Barrels, -4.1f, 6.5f), new(PropKind.Container, -3.5f, 5.3f, 45),
                new(PropKind.Antenna, -13.2f, 7.4f, 180), new(PropKind.Barrels, -13, 6.2f, 90),
            ],
        },
    };
}
