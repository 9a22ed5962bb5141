using System.Numerics;
using Redoubt.Content.Grounds;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>A double bend over frozen lakes; a relay lets some enemies leave out its middle.</summary>
    public static readonly Level WhiteAnvil = new()
    {
        Name = "White Anvil",
        Number = 6,
        Briefing = "The ice is four kilometres thick and rings like metal under traffic. Some arrivals no longer walk the whole road: "
            + "they stop beside the old relay mast, and then they are elsewhere. Watch both ends of that jump. "
            + "Artillery can't aim into the light around them.",
        Story = "Fuel freezes at night. Flame crews sleep beside the tanks.",
        Land = "Ice plateau",
        Planet = new(6, "#5F6B78", "#B9C7CF", "#77808A") { Seas = 5, Clouds = 35, Ice = 80 },
        Credits = new(Campaign: 420, Survival: 300),
        HighestTowers = new(MachineGun: 4, FlameThrower: 4, PlasmaGun: 4, Artillery: 4),
        GrowthOfHealth = 0.15f,
        Waves =
        [
            "15R", "10R 5P", "16F", "5C", "3K 14R", "6R+t 7P", "3B 4C", "3F+ 22F", "6K 4C", "20Rt 12R+t", "5F+ 27F",
            "8C 12R+", "7B 8C 13P", "5K 8C 11R+t 3F+",
        ],
        // Both ends of the jump.
        RelayFields = [new(-8.4f, 0), new(3.5f, 9.6f)],
        SideWaves = new() { Ways = "T", Survival = ["2R", "2R+", "4R+", "2K", "8R+", "12R+"] },
        Ground = new()
        {
            Seed = 66,
            Outlook = (new(-9, -7.4f), 57),
            Cast = "CRKRBR",
            // Lighter and bluer than the planet from afar: lakes keep only half of the dust's colour.
            Theme = new("#7F8F9E", "#A4CCEA", "#566472", "#77808A") { Cover = GroundCover.Ripples },
            PictureSize = new(34, 19.2f),
            Paths =
            [
                [
                    new(-17.5f, 7), new(-13.3f, 7.6f), new(-9.1f, 5), new(-8.4f, 0), new(-11.2f, -5), new(-8.4f, -10), new(-2.8f, -10.4f),
                    new(0.7f, -7), new(0, -1), new(-2.8f, 3), new(-1.4f, 8.6f), new(3.5f, 9.6f), new(6.3f, 6), new(5.6f, 0), new(7, -5),
                    new(10.5f, -5.6f), new(12.6f, -2), new(12.6f, 1.4f),
                ],
            ],
            Trails = new Dictionary<char, Vector2[][]>
            {
                ['T'] =
                [
                    [
                        new(-17.5f, 7), new(-13.3f, 7.6f), new(-9.1f, 5), new(-8.4f, 0),
                    ],
                    [
                        new(3.5f, 9.6f), new(6.3f, 6), new(5.6f, 0), new(7, -5), new(10.5f, -5.6f), new(12.6f, -2), new(12.6f, 1.4f),
                    ],
                ],
            },
            AirLines = [[new(-17.5f, -4), new(-9.9f, -4.4f), new(-6.9f, -6.5f), new(-1.3f, 3.5f), new(6.9f, 0), new(12.6f, 3)]],
            RoadProps = [new(PropKind.Pipeline, 5.6f, 0.4f), new(PropKind.Campfire, -1.2f, 0.7f)],
            TowerSites =
            [
                new(-13.6f, 5.6f), new(-11.6f, 5.2f), new(-10, 3.2f), new(-9.6f, -5.2f), new(-6.8f, -8.8f), new(-1.2f, 4.8f), new(-0.8f, -6.8f),
                new(3.2f, 7.8f), new(4.4f, 5.7f), new(7.2f, -1.2f), new(8.4f, -3.6f), new(10.2f, -3.8f), new(11.1f, -1.6f), new(11.2f, 0.8f),
            ],
            CommandCentre = new(12.6f, 3),
            WallSites = [(new(10.6f, -5.5f), 270), (new(6.2f, 6.6f), 0)],
            RimHeight = 1.8f,
            RimCover = 0.7f,
            Pans = PanKind.Ice,
            Landmarks = [new(LandmarkKind.FrozenGiant, -4.4f, -3.3f, 205, 0.9f)],
            Basins =
            [
                new(-4.6f, -3.7f, 2.8f), new(-5.4f, -5.8f, 1.7f), new(2.6f, 1.6f, 1.6f), new(2.3f, 3.8f, 1.8f), new(4.6f, -9.6f, 2.9f),
                new(8.4f, -10.4f, 2.4f),
                new(-14.6f, -6, 3.2f), new(-15, -1, 2.8f), new(12.6f, 9.6f, 3.4f), new(9.2f, 3.6f, 1.3f),
            ],
            Scenery = new()
            {
                RockHeight = 1.3f,
                RockCover = 0.4f,
                Stores = [PropKind.FuelSledge],
                RoadsideStep = 6,
                Strays = [PropKind.Cables, PropKind.Wreck, PropKind.Container, PropKind.Bones, PropKind.Cables],
            },
            Props =
            [
                // Both ends of the jump look alike.
                new(PropKind.LandingPad, -5.7f, 1.2f), new(PropKind.Antenna, -6.9f, 0.2f, 90), new(PropKind.Antenna, -4.4f, 0.4f, 270),
                new(PropKind.Antenna, -5.6f, 2.6f, 180), new(PropKind.Cables, -5.3f, 3.5f, 90),
                new(PropKind.LandingPad, 5.8f, 10.9f), new(PropKind.Antenna, 4.4f, 11, 90), new(PropKind.Antenna, 7.2f, 10.8f, 270),
            ],
        },
    };
}
