using System.Numerics;
using Redoubt.Content.Grounds;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>Rows of wrecks; some enemies come out of the middle of the yard, behind the guns.</summary>
    public static readonly Level CinderYard = new()
    {
        Name = "Cinder Yard",
        Number = 7,
        Briefing = "Every wreck of the line ends at Cinder Yard, where the ground is warm and steel is patient. Since last week the "
            + "wrecks stand up. Expect enemies in the middle of the yard, behind the guns that look the other way.",
        Story = "Inventory: 412 hulls. Yesterday: 415.",
        Land = "Lava scrapyard",
        Planet = new(7, "#3C3634", "#7A5A48", "#8A4A32") { Sea = "#241A18", Air = "#F2A67C", Cloud = "#9C8A82", Seas = 30, HasLava = true, Clouds = 12 },
        Credits = new(Campaign: 600, Survival: 300),
        HighestTowers = new(MachineGun: 5, FlameThrower: 5, PlasmaGun: 5, Artillery: 5),
        GrowthOfHealth = 0.13f,
        Waves =
        [
            "12R 4P", "2Hh 6R", "8F 10R", "4C 8R", "3Hh 8R", "4K 3C", "2F+ 20F", "35Sj 6B", "3Hh 26R", "7C 14P",
            "9K 8R+j", "4F+ 10B", "4Hh 8C", "7C 8R+j 3F+",
        ],
        // The wrecks still stand up.
        SideWaves = new() { Ways = "HJ", Survival = ["1R", "1H", "2R+", "2H", "5R+", "2C+"] },
        Ground = new()
        {
            Seed = 77,
            Outlook = (new(10.4f, 7.8f), 172),
            Cast = "HRKHRRH",
            Theme = new("#3C3634", "#7A5A48", "#38363A", "#8A4A32"),
            PictureSize = new(34, 19.2f),
            Paths =
            [
                [
                    new(-17.5f, 8.3f), new(-13.3f, 8.3f), new(-9.8f, 4.7f), new(-11.2f, -0.7f), new(-9.1f, -5.7f), new(-4.9f, -6.1f),
                    new(-2.8f, -1.7f), new(-4.2f, 3.9f), new(-1.4f, 8.3f), new(3.5f, 8.3f), new(5.6f, 4.3f), new(3.5f, -0.1f), new(2.8f, -5.3f),
                    new(5.6f, -9.7f), new(9.1f, -10.7f), new(11.2f, -9.3f), new(11.2f, -7.3f),
                ],
            ],
            Trails = new Dictionary<char, Vector2[][]>
            {
                ['H'] =
                [
                    [
                        new(-6.3f, -11.7f), new(-2.1f, -10.9f), new(0.7f, -8.7f), new(2.8f, -5.3f), new(5.6f, -9.7f), new(9.1f, -10.7f),
                        new(11.2f, -9.3f), new(11.2f, -7.3f),
                    ],
                ],
                ['J'] =
                [
                    [
                        new(14, 8.9f), new(9.8f, 9.1f), new(5.6f, 4.3f), new(3.5f, -0.1f), new(2.8f, -5.3f), new(5.6f, -9.7f), new(9.1f, -10.7f),
                        new(11.2f, -9.3f), new(11.2f, -7.3f),
                    ],
                ],
            },
            AirLines = [[new(-17.5f, 1.3f), new(-12.6f, 2.3f), new(-5.6f, -0.7f), new(2.1f, 0.3f), new(6.3f, -3.7f), new(11.2f, -5.7f)]],
            RoadProps = [new(PropKind.Pipeline, -6.8f, -6.5f, 90), new(PropKind.Burrow, 13.95f, 8.9f, 245)],
            TowerSites =
            [
                new(-11.6f, 4.5f), new(-8.8f, -3.9f), new(-4.8f, -3.5f), new(-4, -9.9f), new(-2.4f, 4.9f), new(0.8f, 6.9f), new(2.8f, -8.7f),
                new(4, 4.9f), new(4.4f, -10.7f), new(4.5f, -3.4f), new(4.8f, -0.7f), new(6, -7.9f), new(8, -8.7f), new(8.4f, 5.7f), new(12, -10.7f),
            ],
            CommandCentre = new(11.2f, -5.7f),
            WallSites = [(new(8.2f, -10.7f), 270), (new(2.8f, -3.4f), 0)],
            RimHeight = 1.7f,
            // The ground is warm, warmest below the largest hull.
            Glows =
            [
                new(11, 0.7f, 2.6f, "#FF6A26"), new(-6.9f, -9.6f, 1.6f, "#FF6A26"), new(6.6f, 1.6f, 1.3f, "#FF6A26"), new(-13.6f, -4.6f, 1.8f, "#FF6A26"),
                new(-7.2f, 0.2f, 1.1f, "#FF6A26"),
            ],
            Landmarks = [new(LandmarkKind.Freighter, 11.5f, 0.9f, 78)],
            Scenery = new()
            {
                RockHeight = 1.2f,
                RockCover = 0.35f,
                Stores = [PropKind.Tyres],
                Roadside = [PropKind.Lamp, PropKind.Barrier],
                Strays = [PropKind.Wreck, PropKind.Cables, PropKind.Container, PropKind.Cables],
            },
            Props =
            [
                // The inventory.
                .. Prop.lots(PropKind.Wreck, 6, new(-7.7f, 6.7f), new(0, -1.5f), 90),
                .. Prop.lots(PropKind.Wreck, 6, new(-6.2f, 6.7f), new(0, -1.5f), 90),
                .. Prop.lots(PropKind.Wreck, 5, new(-0.6f, 3.7f), new(0, -1.4f), 270),
                .. Prop.lots(PropKind.Wreck, 5, new(0.9f, 3.7f), new(0, -1.4f), 270),
                .. Prop.lots(PropKind.Wreck, 5, new(8.6f, 3.5f), new(1.5f, 0)), .. Prop.lots(PropKind.Container, 5, new(8.6f, 1.7f), new(1.5f, 0)),
                .. Prop.lots(PropKind.Wreck, 5, new(8.6f, -0.1f), new(1.5f, 0), 180), .. Prop.lots(PropKind.Wreck, 5, new(8.6f, -1.9f), new(1.5f, 0)),
                .. Prop.lots(PropKind.Wreck, 4, new(-14.4f, -8.3f), new(1.5f, 0)),
                .. Prop.lots(PropKind.Container, 5, new(-14.4f, -10), new(1.5f, 0)),
                .. Prop.lots(PropKind.Wreck, 5, new(-14.7f, 2.5f), new(0, -1.5f), 90),
                .. Prop.lots(PropKind.Wreck, 5, new(-13.2f, 2.5f), new(0, -1.5f), 90),
                // The burrow.
                new(PropKind.Growth, 12.4f, 7.3f), new(PropKind.Eggs, 13.3f, 7.1f), new(PropKind.Growth, 15.2f, 10.5f, 90),
                new(PropKind.Eggs, 11.6f, 6.7f, 180),
            ],
            Craters = [new(11.2f, 6.3f, 0.6f), new(-10.8f, -9.1f, 0.8f), new(1.6f, -11.6f, 0.9f), new(-1.2f, -5.9f, 0.8f), new(7.8f, -3.7f, 0.7f)],
        },
    };
}
