using Redoubt.Content.Grounds;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>Two dry canals that join at a sluice.</summary>
    public static readonly Level OchreGate = new()
    {
        Name = "Ochre Gate",
        Number = 4,
        Briefing = "The pumps at Ochre Gate water three settlements. Swarms come down the dry canal from both ends and meet at the sluice. "
            + "Some carry their young and leave them on the way. Keep the command centre standing.",
        Story = "The canal was built to bring water in. It brings in whatever follows it.",
        Land = "Canal desert",
        Planet = new(4, "#6A4F42", "#C08A58", "#8A5E46") { Seas = 15, Clouds = 15, Ice = 5 },
        Credits = new(Campaign: 360, Survival: 300),
        HighestTowers = new(MachineGun: 3, FlameThrower: 3, PlasmaGun: 3, Artillery: 3),
        GrowthOfHealth = 0.35f,
        Waves = ["8R", "7R 2P", "13R", "6F 7R", "1C 13R", "2B 9R", "12R 7P", "14F 8P", "3B 4C", "80S 15R 6P", "4B 2C 8F", "4C 3B 6F"],
        // Swarms from both ends of the canal.
        SideWaves = new()
        {
            Ways = "12",
            Hard = ["", "", "3S", "3S", "4S", "5S", "6S", "6S", "8S", "", "10S", "14S"],
            Survival = ["2S", "6S", "10S", "3R+", "2B", "10R+"],
        },
        Ground = new()
        {
            Seed = 44,
            Outlook = (new(-10.5f, -8.8f), 84),
            Cast = "RRPRC",
            Theme = new("#7E5436", "#C48C50", "#574238", "#A4633A") { Cover = GroundCover.Ripples, Rocks = RockForm.Layered },
            PictureSize = new(34, 19.2f),
            HasWalledRoads = true,
            Paths =
            [
                [
                    new(-17.5f, -5), new(-14, -5.6f), new(-10.5f, -9), new(-7, -6), new(-9.1f, -1), new(-11.9f, 3), new(-9.8f, 8), new(-6, 7.6f),
                    new(-4.9f, 2.6f), new(-2.8f, -2.4f), new(0, -1), new(0, 6.4f),
                ],
                [
                    new(17.5f, -8), new(14, -8), new(10.5f, -4.6f), new(12.6f, 1), new(9.8f, 7), new(6, 6.4f), new(5.6f, 1), new(7, -4.6f), new(4.2f, -9),
                    new(0.7f, -6.4f), new(0, -1), new(0, 6.4f),
                ],
            ],
            AirLines = [[new(17.5f, 0), new(10.5f, 3.6f), new(6.3f, 1), new(2.1f, 0.4f), new(0, 8)]],
            RoadProps = [new(PropKind.Pipeline, 5.5f, 3.7f), new(PropKind.Pipeline, -10.6f, 0.8f, 135)],
            TowerSites =
            [
                new(-13.6f, -8), new(-11.2f, -6.4f), new(-10, 4.4f), new(-9.2f, -6), new(-7.6f, 6.4f), new(-2, -1.2f), new(-2, 1.5f), new(-2, 4.8f),
                new(2, 3.2f), new(2.8f, -6), new(4.8f, -6), new(7.2f, 0.4f), new(8.4f, 5.2f), new(11.8f, 7), new(10.8f, 2.4f), new(12, -4),
            ],
            CommandCentre = new(0, 8),
            WallSites = [(new(0, 3.5f), 180), (new(7.6f, 7.4f), 90)],
            Landmarks = [new(LandmarkKind.SluiceGate, -3.3f, -6.5f, 34, 0.88f)],
            Scenery = new()
            {
                RockHeight = 1.4f,
                RockCover = 0.45f,
                Stores = [PropKind.SluiceParts],
                Roadside = [PropKind.Pump, PropKind.Lamp, PropKind.Barrier],
                RoadsideStep = 6,
                Strays = [PropKind.Wreck, PropKind.Ribs, PropKind.Cables, PropKind.Skull, PropKind.Wreck],
            },
            Props =
            [
                new(PropKind.Pump, 1.3f, 0.3f, 270), new(PropKind.Pump, 1.5f, -0.7f, 270), new(PropKind.Antenna, -2.4f, 8.8f, 180),
                new(PropKind.Crates, -2.4f, 7.2f), new(PropKind.Lamp, 1.3f, 6, 270),
            ],
        },
    };
}
