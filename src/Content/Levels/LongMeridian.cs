using Redoubt.Content.Grounds;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>Three roads through long grass, which join one after another below the mast.</summary>
    public static readonly Level LongMeridian = new()
    {
        Name = "Long Meridian",
        Number = 10,
        Briefing = "Three roads run along the meridian to the mast that speaks for the whole line. They come on all three at once. They were "
            + "quiet while the mast was down for repairs, so it seems that they listen. The largest wear a shell that only plasma and "
            + "heavy shells respect.",
        Story = "Radio silence from midnight. Theirs began an hour earlier.",
        HasRoadAtLowerLeft = true,
        Land = "High steppe",
        Planet = new(10, "#5C5A48", "#A89C70", "#7A6C50") { Seas = 30, Clouds = 30, Ice = 15 },
        Credits = new(Campaign: 820, Survival: 300),
        HighestTowers = new(MachineGun: 5, FlameThrower: 5, PlasmaGun: 5, Artillery: 5),
        GrowthOfHealth = 0.08f,
        Waves =
        [
            "2C 4R+", "2F+ 1H", "2B 10P", "1C+ 4C", "7R+ 13F", "5K 3H", "1C+ 8C", "6F+ 10R+", "1T 6H", "4C+ 4B",
            "15R+ 15P", "11K 6H", "15F+ 4C+", "6C+ 12C", "1T 15R+ 6C+",
        ],
        Ground = new()
        {
            Seed = 110,
            Outlook = (new(1.2f, -4.7f), 51),
            Cast = "CRHCRKB",
            Theme = new("#5C5A48", "#B0A27C", "#4C4E4C", "#7A6C50") { Cover = GroundCover.Scree, Rocks = RockForm.Round },
            Grass = 0.85f,
            PictureSize = new(34, 19.2f),
            Paths =
            [
                [
                    new(-17.5f, 8.1f), new(-11.9f, 9.1f), new(-6.3f, 8.1f), new(-4.2f, 4.1f), new(0, 3.1f), new(2.1f, 7.7f), new(6.3f, 8.1f),
                    new(8.4f, 3.7f), new(6.3f, -0.9f), new(8.4f, -5.5f), new(11.2f, -5.3f), new(13.3f, -2.9f), new(13.3f, -0.5f),
                ],
                [
                    new(-17.5f, -0.9f), new(-13.3f, -0.9f), new(-9.8f, 2.1f), new(-6.3f, -0.3f), new(-2.8f, -2.5f), new(1.4f, -1.5f),
                    new(3.5f, -5.5f), new(6.3f, -0.9f), new(8.4f, -5.5f), new(11.2f, -5.3f), new(13.3f, -2.9f), new(13.3f, -0.5f),
                ],
                [
                    new(-17.5f, -9.9f), new(-11.9f, -9.9f), new(-7.7f, -6.9f), new(-4.2f, -9.5f), new(0, -10.9f), new(4.2f, -10.5f), new(8.4f, -9.9f),
                    new(10.5f, -7.5f), new(13.3f, -5.3f), new(13.3f, -2.9f), new(13.3f, -0.5f),
                ],
            ],
            AirLines = [[new(-17.5f, 4.1f), new(-9.9f, 1.2f), new(-4.1f, 1.3f), new(2.7f, 5.1f), new(8, 0.4f), new(13.3f, 1.1f)]],
            RoadProps = [new(PropKind.Pipeline, -12.2f, 0, 45), new(PropKind.Campfire, -5.4f, -8.5f)],
            TowerSites =
            [
                new(-13.2f, -8.3f), new(-10, 0.3f), new(-8.4f, -8.9f), new(-7.5f, 6.3f), new(-6, 1.9f), new(-3.8f, -0.2f), new(-2.8f, -8.5f),
                new(-1.6f, -0.4f), new(2.8f, 6.3f), new(3.2f, -8.9f), new(4, -1.7f), new(5.1f, 6.2f), new(8, -7.3f), new(8.8f, -2.9f),
                new(9, -0.1f), new(10.8f, -3.3f), new(11.6f, -1.3f),
            ],
            CommandCentre = new(13.3f, 1.1f),
            Landmarks = [new(LandmarkKind.SignalMast, 12.2f, 5.6f)],
            WallSites = [(new(9.9f, -5.8f), 270), (new(-1.2f, -2.4f), 270), (new(5.4f, 8.4f), 270)],
            RimHeight = 1.1f,
            RimCover = 0.35f,
            Scenery = new()
            {
                RockHeight = 0.8f,
                RockCover = 0.12f,
                Stores = [PropKind.CableDrums],
                RoadsideStep = 6,
                Strays = [PropKind.Cables, PropKind.Bones, PropKind.Cart, PropKind.Cables],
            },
            Props =
            [
                // The wire along the meridian.
                .. SmoothPath.through([new(-17, -5.4f), new(-9.6f, -3.9f), new(1.6f, -5.8f)], stepsPerUnit: 0.44f)
                    .Select(place => new Prop(PropKind.Antenna, place.X, place.Y, IsPainted: true)),
            ],
        },
    };
}
