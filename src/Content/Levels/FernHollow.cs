using System.Numerics;
using Redoubt.Content.Grounds;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>A spiral around a swamp: the inner platforms see everybody twice.</summary>
    public static readonly Level FernHollow = new()
    {
        Name = "Fern Hollow",
        Number = 5,
        Briefing = "Nobody planted Fern Hollow. The road winds around the clearing once before it turns inwards, so a good place sees "
            + "everything twice. Some of them now stop beside a tower and stay until it is gone. Unlabelled crates have arrived. They "
            + "hold experimental towers.",
        Story = "Masks on. The air is fine; it is the floor that breathes.",
        HasRoadAtLowerLeft = true,
        Land = "Spore forest",
        Planet = new(5, "#3F4A3C", "#7C8A58", "#5C5A48") { Air = "#9CE0C4", Seas = 25, Clouds = 30 },
        Credits = new(Campaign: 220, Survival: 300),
        HighestTowers = new(MachineGun: 4, FlameThrower: 4, PlasmaGun: 4, Artillery: 4),
        GrowthOfHealth = 0.15f,
        Waves =
        [
            "14R", "10R 5P", "17F", "3C 12R", "5R+ 16R", "5K 14R", "4B 4C", "24F 7R+", "9C 14F", "7K 9R+ 10R",
            "5B 8C 14F", "8C 10R+ 24F", "8K 10C 5F+ 7F",
        ],
        DoesCommandCentreLand = true,
        Nests = [new(-1.8f, -2.4f), new(-3.4f, -0.4f), new(3.8f, 0.6f)],
        Ground = new()
        {
            Seed = 55,
            Outlook = (new(-6.9f, 2.2f), 72),
            Cast = "KBRKCR",
            Theme = new("#3F4A3C", "#80785C", "#3E4644", "#5C5A48") { Cover = GroundCover.Moss, Rocks = RockForm.Round },
            PictureSize = new(34, 19.2f),
            Paths =
            [
                [
                    new(-17.5f, -8.6f), new(-12.6f, -9.9f), new(-6.3f, -11), new(1.4f, -10.8f), new(8.4f, -9.5f), new(12.3f, -4.6f), new(11.6f, 3.3f),
                    new(7, 8.3f), new(0, 9), new(-6.3f, 7.9f), new(-9.8f, 3.3f), new(-9.1f, -2.2f), new(-5.6f, -5.5f), new(-0.7f, -6.4f),
                    new(4.2f, -5.3f), new(5.6f, -1.6f), new(2.8f, -0.9f), new(0, 0.4f),
                ],
            ],
            AirLines = [[new(-17.5f, 7), new(-8.4f, 4.6f), new(-4.2f, 7.9f), new(2.8f, 8.3f), new(4.9f, 4.3f), new(0, 1.9f)]],
            TowerSites =
            [
                new(-10, -8.8f), new(-8.4f, 1.1f), new(-5.6f, 6.6f), new(-5.2f, -9.5f), new(-2.8f, -8.1f), new(-0.8f, 7.6f), new(0.4f, -1.4f),
                new(0.8f, -9.2f), new(2.7f, -4.5f), new(3.6f, -2.4f), new(4.2f, 5.6f), new(7.2f, -8.4f), new(8, 5.9f), new(10.8f, -0.4f),
                new(10.8f, -3),
            ],
            CommandCentre = new(0, 1.9f),
            WallSites = [(new(12.5f, 0), 180), (new(5.6f, -2.2f), 180)],
            RimHeight = 1.5f,
            HasFerns = true,
            // Something large lay down behind the command centre.
            Landmarks = [new(LandmarkKind.OvergrownBones, -0.4f, 5.4f)],
            Basins =
            [
                new(-5.8f, 0.8f, 1.6f, true), new(-5, -0.9f, 1.9f, true), new(-3.2f, -2, 1.3f, true), new(5.6f, 3.4f, 1.4f, true),
                new(7.2f, 2.2f, 1.5f, true),
                new(8.7f, -0.5f, 1.2f, true), new(-14.8f, 2.4f, 2, true), new(-13.2f, 0.6f, 1.7f, true), new(15, -9.9f, 2.2f, true),
                new(13.2f, -11, 1.6f, true),
            ],
            Scenery = new()
            {
                RockHeight = 1,
                RockCover = 0.4f,
                Stores = [PropKind.SealedCases],
                Strays = [PropKind.Bones, PropKind.Skull, PropKind.Wreck],
            },
            Props =
            [
                // Loose bones. Those below the skeleton give way to it, and keep rocks away.
                .. Prop.lots(PropKind.Ribs, 5, new(-3.4f, 5.4f), new(1.3f, 0), 90), new(PropKind.Skull, 3, 5.4f, 90, IsPainted: true),
                new(PropKind.Antenna, -2.3f, 2.6f, 180),
                // What grows here keeps to the water, away from the road, where it could be taken for somebody.
                .. from place in (Vector2[])
                [
                    new(-2.2f, -3.5f), new(-1.2f, -3.9f), new(-3.3f, -3.7f), new(-3.4f, 0.2f), new(-3.8f, 1.1f), new(-5.3f, 2.8f), new(4.2f, 2.1f),
                    new(5.2f, 1.5f), new(7.3f, 4.1f), new(8, -3.5f), new(8.7f, -2.6f), new(8.4f, -5.3f), new(-12.4f, -1.8f), new(-13.6f, -2.3f),
                    new(-11.8f, -3.4f), new(-13.5f, -4), new(-12.2f, -4.8f), new(-10.6f, -6), new(13.2f, 5.5f), new(12.4f, 6.6f), new(14.4f, 4.6f),
                ]
                select new Prop(PropKind.Growth, place.X, place.Y, IsPainted: true),
                new(PropKind.Eggs, -1.6f, -3), new(PropKind.Eggs, -4.4f, 2, 90), new(PropKind.Eggs, 6.1f, 0.7f), new(PropKind.Eggs, 7.8f, -4.6f),
                new(PropKind.Eggs, -12.8f, -2.8f), new(PropKind.Eggs, -11.2f, -5.1f, 90), new(PropKind.Eggs, 13.6f, 6.6f),
            ],
        },
    };
}
