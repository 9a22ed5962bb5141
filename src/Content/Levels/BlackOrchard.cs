using Redoubt.Content.Grounds;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>Two roads cross twice between the rows of an orchard.</summary>
    public static readonly Level BlackOrchard = new()
    {
        Name = "Black Orchard",
        Number = 8,
        Briefing = "The trees came with a settlement. The fruit did not. Two roads cross in the orchard, and what walks there thinks: "
            + "towers near it fall silent, ten seconds at a time. Spread your guns.",
        Story = "Do not eat anything. Do not answer anything.",
        Land = "Infested woods",
        Planet = new(8, "#33303A", "#6B5A66", "#4E3F48") { Air = "#B4A6EA", Cloud = "#CDC2D2", Seas = 15, Clouds = 20, Ice = 5 },
        Credits = new(Campaign: 640, Survival: 300),
        HighestTowers = new(MachineGun: 5, FlameThrower: 5, PlasmaGun: 5, Artillery: 5),
        GrowthOfHealth = 0.17f,
        Waves =
        [
            "3R+ 9R", "2B 2C", "2F+ 12F", "2H 3C", "10R+", "5K 3C", "5B 8P", "5F+ 20F", "1T 10R+", "6H 8R+", "9C 7K",
            "9B 21P", "20R+ 6F+", "2T 7C 4H",
        ],
        Ground = new()
        {
            Seed = 88,
            Outlook = (new(1, 4.7f), 165),
            Cast = "BRKRPR",
            Theme = new("#413C47", "#7B6C66", "#35343E", "#4E3F48") { Cover = GroundCover.Moss },
            PictureSize = new(34, 19.2f),
            Paths =
            [
                [
                    new(-17.5f, 8), new(-13.3f, 8.6f), new(-9.1f, 9), new(-5.6f, 5), new(-4.2f, -1), new(-0.7f, -6.4f), new(3.5f, -8.4f), new(7, -6),
                    new(7, 0), new(4.2f, 5), new(6.3f, 9.4f), new(9.4f, 8.8f), new(10.2f, 4), new(9.9f, -1), new(11.2f, -4), new(13.3f, -3),
                    new(13.3f, 0),
                ],
                [
                    new(-17.5f, -7), new(-13.3f, -8), new(-9.1f, -8.6f), new(-6.3f, -5), new(-4.2f, -1), new(-2.1f, 4.6f), new(0.7f, 9),
                    new(4.2f, 5), new(7, 0), new(7, -6), new(10.5f, -9), new(13.3f, -6.4f), new(13.3f, -3), new(13.3f, 0),
                ],
            ],
            AirLines = [[new(-17.5f, 0), new(-9.1f, -4.1f), new(-3.8f, 3.3f), new(1, 4.8f), new(8.5f, 0.1f), new(13.3f, 1.6f)]],
            TowerSites =
            [
                new(-9.2f, -6), new(-9.2f, 7.2f), new(-4, -4.4f), new(-4, 4.8f), new(-2.4f, -0.8f), new(1.9f, -6.1f), new(1.6f, 6.4f), new(4.1f, -6.5f),
                new(7.6f, -9.3f), new(8, 5), new(8, 7.5f), new(8.4f, 0), new(8.8f, -3.6f), new(9.9f, -5.8f), new(11.6f, -0.8f),
            ],
            CommandCentre = new(13.3f, 1.6f),
            WallSites = [(new(4.4f, -8.2f), 270), (new(9.8f, -8.8f), 270), (new(10.2f, 4.4f), 0)],
            RimHeight = 1.4f,
            Pans = PanKind.Furrows,
            Landmarks = [new(LandmarkKind.MotherTree, 2.1f, -1.2f, Scale: 1.1f)],
            // The beds of the trees.
            Basins =
            [
                new(1.9f, -0.9f, 2.3f), new(3.4f, -2, 1.9f), new(1.1f, 1.9f, 1.7f), new(1.2f, -2.8f, 1.7f),
                new(-13.4f, 0.9f, 3), new(-10.4f, 0.9f, 2.7f), new(-14, -1.4f, 2), new(-13.6f, 3.2f, 2), new(-10, 2.6f, 1.8f), new(-10, -1, 1.8f),
                new(-4, -10.2f, 1.9f), new(-1.6f, -10.6f, 1.8f),
            ],
            Scenery = new()
            {
                RockHeight = 0.9f,
                RockCover = 0.2f,
                Stores = [PropKind.FruitBoxes],
                Strays = [PropKind.Skull, PropKind.Ribs, PropKind.Bones, PropKind.Wreck, PropKind.Bones],
            },
            Props =
            [
                // The trees between the roads, west of them and south of them, and what lies below.
                .. Prop.lots(PropKind.Growth, 3, new(0, 3), new(1.3f, 0), 0), .. Prop.lots(PropKind.Growth, 4, new(0, 1.4f), new(1.3f, 0), 90),
                .. Prop.lots(PropKind.Growth, 5, new(0, -0.2f), new(1.3f, 0), 180),
                .. Prop.lots(PropKind.Growth, 5, new(0, -1.8f), new(1.3f, 0), 0),
                .. Prop.lots(PropKind.Growth, 5, new(0, -3.4f), new(1.3f, 0), 270),
                .. Prop.row(PropKind.Eggs, 2, new(0.65f, 2.2f), new(1.3f, 0), 0, 90),
                .. Prop.row(PropKind.Eggs, 2, new(0.65f, -2.6f), new(3.9f, 0), 90, 90),
                .. Prop.lots(PropKind.Growth, 6, new(-15, 4.2f), new(1.4f, 0), 0),
                .. Prop.lots(PropKind.Growth, 6, new(-15, 2.5f), new(1.4f, 0), 90),
                .. Prop.lots(PropKind.Growth, 6, new(-15, 0.8f), new(1.4f, 0), 180),
                .. Prop.lots(PropKind.Growth, 6, new(-15, -0.9f), new(1.4f, 0), 0),
                .. Prop.lots(PropKind.Growth, 6, new(-15, -2.6f), new(1.4f, 0), 270),
                .. Prop.row(PropKind.Eggs, 3, new(-12.9f, 1.6f), new(1.4f, 0), 0, 90),
                .. Prop.row(PropKind.Eggs, 2, new(-14.3f, -1.8f), new(2.8f, 0), 90, 90),
                .. Prop.lots(PropKind.Growth, 5, new(-5.4f, -8.6f), new(1.3f, 0), 0),
                .. Prop.lots(PropKind.Growth, 6, new(-5.4f, -10.2f), new(1.3f, 0), 90),
                .. Prop.row(PropKind.Eggs, 2, new(-4.75f, -9.4f), new(2.6f, 0), 0, 90),
            ],
        },
    };
}
