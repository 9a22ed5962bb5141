using Redoubt.Content.Grounds;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>Two roads around one salt pan.</summary>
    public static readonly Level Dustwater = new()
    {
        Name = "Dustwater",
        Number = 2,
        Briefing = "Dustwater boils brine and ships salt. Two haul roads cross the flats and meet at the pans, and they use both. The night "
            + "shift reports wings. Guns and plasma reach the sky; fire and shells don't.",
        Story = "The salt keeps tracks for weeks. These overlap ours.",
        Land = "Salt flats",
        Planet = new(2, "#7A7468", "#D2C29A", "#A08C62") { Air = "#F0DCA4", Seas = 10, Clouds = 15 },
        Credits = new(Campaign: 140, Survival: 300),
        HighestTowers = new(MachineGun: 2, FlameThrower: 2, PlasmaGun: 2, Artillery: 2),
        GrowthOfHealth = 0.29f,
        Waves = ["8R", "11R", "9R 3P", "12F", "10R 5P", "12R 9F", "60S 16R", "14R 10P", "16F 16R", "20R 6P 11F"],
        SideWaves = new() { Ways = "1", Hard = ["", "", "2F", "", "3F", "", "5F", "7F", "", "1F+"] },
        Ground = new()
        {
            Seed = 22,
            Outlook = (new(2.6f, -5.2f), -23),
            Cast = "RPRRP",
            Theme = new("#7A7468", "#C8B894", "#6B6E70", "#A08C62") { Cover = GroundCover.Ripples, Rocks = RockForm.Layered },
            PictureSize = new(34, 19.2f),
            Paths =
            [
                [
                    new(-17.5f, 1), new(-14, 1), new(-11.2f, 4), new(-7.7f, 8), new(-2.8f, 8.6f), new(0.7f, 6), new(2.8f, 2), new(5.6f, 0.6f),
                    new(7.7f, -3), new(10.5f, -4), new(12.6f, -2), new(12.6f, 0.4f),
                ],
                [
                    new(-17.5f, 1), new(-14, 1), new(-11.9f, -4), new(-8.4f, -8), new(-3.5f, -8.6f), new(0.7f, -7), new(3.5f, -9), new(7, -8.4f),
                    new(9.1f, -5.4f), new(10.5f, -4), new(12.6f, -2), new(12.6f, 0.4f),
                ],
            ],
            AirLines = [[new(-17.5f, 4), new(-12.2f, 1.3f), new(-2.7f, 5.4f), new(3.5f, 3.6f), new(7.4f, -2.7f), new(12.6f, 2)]],
            RoadProps = [new(PropKind.Pipeline, 0.4f, 6.4f, 135), new(PropKind.Campfire, -11.6f, 3.6f)],
            TowerSites =
            [
                new(-13.6f, 3.2f), new(-12, 0.4f), new(-8, -6.4f), new(-6, 6.6f), new(-3.6f, -6.8f), new(-3.6f, 6.8f), new(1.2f, -9.2f),
                new(3.6f, 4), new(4.4f, -7.2f), new(7.6f, -4.8f), new(10, -2), new(10.8f, 0), new(13.6f, -3.2f),
            ],
            CommandCentre = new(12.6f, 2),
            WallSites = [(new(5, -9), 270), (new(-3.2f, 8.7f), 270)],
            RimHeight = 1,
            RimCover = 0.45f,
            Landmarks = [new(LandmarkKind.Saltworks, -4.6f, -0.4f, 8)],
            Basins = [new(-6.6f, 0.2f, 2.7f), new(-3.4f, -0.8f, 3), new(-0.4f, -1.6f, 2.4f), new(9.4f, 8, 2.2f), new(12.6f, 8.8f, 1.8f)],
            Scenery = new()
            {
                RockHeight = 0.7f,
                RockCover = 0.3f,
                Stores = [PropKind.SaltSacks],
                RoadsideStep = 7,
                Strays = [PropKind.Cables, PropKind.Cables, PropKind.Bones, PropKind.Ribs, PropKind.Wreck, PropKind.Cables],
            },
            Props =
            [
                // The boiling house beside the pan.
                new(PropKind.Pump, -3.2f, 3, 180), new(PropKind.Cables, -4.5f, 3.3f), new(PropKind.Barrels, -2.3f, 3.6f), new(PropKind.Barrels, -1.7f, 3, 90),
                new(PropKind.Pump, 8.8f, 5.2f), new(PropKind.Barrels, 9.8f, 5), new(PropKind.Lamp, 10.6f, 4.2f, 180), new(PropKind.Antenna, 14.9f, 2.6f, 180),
            ],
        },
    };
}
