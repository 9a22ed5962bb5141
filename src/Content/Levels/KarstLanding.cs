using Redoubt.Content.Grounds;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>One long road winds around every gun.</summary>
    public static readonly Level KarstLanding = new()
    {
        Name = "Karst Landing",
        Number = 1,
        Briefing = "Karst Landing is a field of crushed stone where the freight comes down. Last night the perimeter lamps went out one by one, "
            + "beginning in the west. Something walks the road at the pace of a loaded hauler. Put guns beside it and keep the command centre standing.",
        Story = "Nothing here was alive when the survey passed. The survey passed once, at night.",
        Land = "Dry uplands",
        Planet = new(1, "#5A5450", "#B79A72", "#8A7763") { Air = "#EDB98E", Clouds = 10, Ice = 5 },
        Credits = new(Campaign: 80, Survival: 300),
        Countdown = 15,
        HighestTowers = new(MachineGun: 2, FlameThrower: 2, PlasmaGun: 1, Artillery: 1),
        GrowthOfHealth = 0.14f,
        Waves = ["4R", "5R", "20S 3R", "5R 2P", "1C 6R", "8R 4P", "30S 10R", "3C 6R", "14R 5P", "15S 9R 3C"],
        WallChargeTimes = [Level.WallChargeTime, 145],
        Ground = new()
        {
            Seed = 11,
            Outlook = (new(4.6f, 7.9f), 187),
            Cast = "RPRRPR",
            Theme = new("#5A5450", "#A88F6C", "#55585C", "#8A7763") { Rocks = RockForm.Layered },
            PictureSize = new(34, 19.2f),
            Paths =
            [
                [
                    new(-17.5f, -4), new(-14, -4.6f), new(-11.6f, -2), new(-11.2f, 3), new(-9.1f, 7.6f), new(-6, 8.4f), new(-3.9f, 5), new(-4.5f, 0),
                    new(-6.3f, -4.6f), new(-4.9f, -9), new(-1.1f, -10), new(1.8f, -11), new(4.9f, -10.6f), new(7.1f, -8.8f), new(8.8f, -6.9f),
                    new(11.2f, -5.6f), new(12.3f, -2.2f), new(12.3f, -0.6f),
                ],
            ],
            TowerSites =
            [
                new(-13.6f, -1.6f), new(-9.6f, 2.8f), new(-8.8f, 5.2f), new(-6, 5.2f), new(-5.8f, 2.4f), new(-4.8f, -6), new(-4.4f, -3.6f),
                new(-3.2f, -8), new(0.8f, -9.2f), new(3, -9), new(9.6f, -8.4f), new(10.4f, -3.2f), new(13.6f, -2.8f),
            ],
            CommandCentre = new(12.3f, 1),
            WallSites = [(new(3.6f, -10.9f), 270), (new(-4.2f, 2), 0)],
            Scenery = new() { Stores = [PropKind.Freight], Strays = [PropKind.Wreck, PropKind.Skull, PropKind.Bones, PropKind.Antenna, PropKind.Wreck] },
            Props =
            [
                // Where the freight comes down.
                new(PropKind.LandingPad, 8.9f, 1.9f), new(PropKind.Crates, 10.2f, 3.4f),
                new(PropKind.Crates, 10.8f, 3.8f, 90), new(PropKind.Crates, 10.3f, 4.2f, 180), new(PropKind.Barrels, 7.3f, 3.2f),
                new(PropKind.Lamp, 7.5f, 0.9f), new(PropKind.Lamp, 9.9f, 5.7f, 180), new(PropKind.Lamp, 10.2f, 0.6f), new(PropKind.Cables, 11.9f, 3.2f),
                new(PropKind.Antenna, 13.7f, 3.1f, 180), new(PropKind.Barrels, 14.5f, 2.2f, 90), new(PropKind.Lamp, 14.4f, -0.6f, 270),
            ],
            Landmarks = [new(LandmarkKind.Sinkhole, 2.2f, 0.7f, Scale: 1.12f)],
            WheelTracks = [[new(8.6f, 2.2f), new(7, 0.4f), new(7.3f, -3.4f), new(8.9f, -6.6f)], [new(8.4f, 1.4f), new(7.5f, -0.6f), new(8.2f, -3), new(10.2f, -5.8f)]],
            Craters = [new(4.8f, -3.4f, 0.6f), new(-14.6f, 5, 0.7f), new(3, 8.2f, 0.5f)],
        },
    };
}
