using Redoubt.Content.Grounds;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content;

public static partial class Levels
{
    /// <summary>Where every unit is tried out. One long road winds past most building sites, with a short cut past half of them.</summary>
    public static readonly Level TestRange = new()
    {
        Name = "Test range",
        Number = 100,
        IsMission = false,
        Briefing = "A dry landing field with one long road. Every gun that the colony builds is proven here first, on real targets.",
        Story = "The pumps at Ochre Gate water three settlements, and the road to them leads past the old landing field. "
            + "Swarms come down it from the west. Keep the command centre standing.",
        Land = "Canal desert",
        Walls = [(new(10.5f, 1.4f), 0), (new(5.4f, -10.9f), 270)],
        WallChargeTimes = [20, 30],
        // It never falls here: thicker walls would be wasted.
        CanUpgradeCommandCentre = false,
        Planet = new(3, "#3D332E", "#8A6248", "#C7AA8A") { Seas = 15, Clouds = 15, Ice = 5 },
        Garrison = () =>
        [
            (Towers.MachineGun.Levels[0], [1, 2, 6]), (Towers.MachineGun.Levels[1], [4, 13]), (Towers.MachineGun.Levels[2], [11, 17]),
            (Towers.MachineGun.Levels[3], [14]), (Towers.MachineGun.Levels[4], [19, 20]),
            (Towers.Artillery.Levels[0], [3]), (Towers.Artillery.Levels[2], [8]), (Towers.Artillery.Levels[4], [12]),
            (Towers.FlameThrower.Levels[0], [15]), (Towers.FlameThrower.Levels[2], [9]), (Towers.FlameThrower.Levels[3], [16]),
            (Towers.FlameThrower.Levels[4], [10]),
            (Towers.PlasmaGun.Levels[0], [0]), (Towers.PlasmaGun.Levels[2], [7]), (Towers.PlasmaGun.Levels[4], [5]),
        ],
        // Two of three walkers take the long road, which else would be quiet at its end.
        BuildExtras = level => EndlessBattle.build(level, roads: [0, 0, 1]),
        Ground = new()
        {
            Outlook = (new(-17.4f, -3.6f), 8),
            Paths =
            [
                [
                    new(-25, -4), new(-20, -4.6f), new(-16.6f, -2), new(-16, 3), new(-13, 7.6f), new(-8.6f, 8.4f), new(-5.6f, 5), new(-6.4f, 0),
                    new(-9, -4.6f), new(-7, -9), new(-1.6f, -10), new(2.4f, -7.2f), new(2.6f, -1.6f), new(1.2f, 4), new(4, 8.6f), new(9, 8.4f),
                    new(11.4f, 4), new(10, -1), new(12, -5.4f), new(16, -5.6f), new(17.6f, -2.2f), new(17.6f, -0.6f),
                ],
                [
                    new(-25, -4), new(-20, -4.6f), new(-16.6f, -2), new(-16, 3), new(-13, 7.6f), new(-8.6f, 8.4f), new(-5.6f, 5), new(-6.4f, 0),
                    new(-9, -4.6f), new(-7, -9), new(-1.6f, -10), new(2.6f, -11), new(7, -10.6f), new(10.2f, -8.8f), new(12.6f, -6.9f), new(16, -5.6f),
                    new(17.6f, -2.2f), new(17.6f, -0.6f),
                ],
            ],
            TowerSites =
            [
                new(-19, -1.6f), new(-13.6f, -0.8f), new(-13.2f, 3.8f), new(-9.4f, 5.4f), new(-9.2f, 1.4f), new(-3.4f, 3.2f), new(-4, -2.8f),
                new(-5.4f, -6.2f), new(-1, -7), new(0, -3.4f), new(5, -3), new(4.2f, 3.6f), new(7, 5.8f), new(8.2f, 1.2f), new(13.2f, -1.6f),
                new(14, -8.2f), new(13.8f, 5.6f), new(3.8f, -9), new(9.2f, -12), new(15, -3.2f), new(20, -2.6f),
            ],
            CommandCentre = new(17.6f, 1),
            WallSites = [(new(-16.4f, 0.6f), 180), (new(2.6f, -4.2f), 180), (new(10.5f, 1.4f), 0), (new(5.4f, -10.9f), 270)],
            Rocks =
            [
                // The rim of the field.
                new(-21, 2.6f, 2.2f, 1.4f), new(-22, 7.6f, 2.6f, 1.6f), new(-19.4f, 12.6f, 3, 1.7f), new(-14, 14.4f, 2.4f, 1.5f), new(-9, 14.2f, 2.2f, 1.2f),
                new(-3.4f, 13.4f, 2.6f, 1.6f), new(2, 14.8f, 2.4f, 1.4f), new(7.4f, 13.6f, 2, 1.3f), new(12.4f, 13.4f, 2.6f, 1.7f), new(18, 13, 2.8f, 1.6f),
                new(21.8f, 8.6f, 2.4f, 1.5f), new(22.6f, 3.4f, 1.6f, 1.2f), new(22.4f, -4, 2, 1.4f), new(21, -10, 2.8f, 1.6f), new(16.6f, -13.6f, 2.6f, 1.3f),
                new(10.4f, -13.8f, 2.4f, 1.2f), new(5, -13, 2, 1.1f), new(-1, -15, 2.2f, 1.2f), new(-8, -14.4f, 2.4f, 1.3f), new(-14, -13.4f, 2.8f, 1.5f),
                new(-20, -12.4f, 3, 1.6f), new(-22.4f, -8.4f, 1.8f, 1.1f),
                // Between the bends.
                new(-12.8f, -5.6f, 1.9f, 1.4f), new(-15, -9, 1.4f, 1), new(-11, 2.8f, 0.7f, 0.8f), new(-2.2f, 7.6f, 1.8f, 1.4f), new(-1.8f, 0.2f, 0.9f, 0.9f),
                new(-3.2f, -4.8f, 0.5f, 0.6f), new(6.6f, -7.4f, 1.8f, 1.3f), new(5.6f, 0.2f, 1, 1), new(6.6f, 3.4f, 0.6f, 0.7f), new(14.6f, 9.6f, 1.2f, 1),
                new(14.4f, 2.2f, 0.8f, 0.8f), new(8.4f, -4.6f, 0.6f, 0.7f), new(-18, 6.4f, 1, 1),
            ],
            Boulders =
            [
                new(-9.8f, 7.35f, 0.42f, 1.9f), new(-20.4f, -5.9f, 0.45f, 2), new(-2.6f, -11.3f, 0.48f, 2.1f), new(6, 7.9f, 0.4f, 1.8f),
                new(15.2f, -7.2f, 0.42f, 1.9f),
            ],
            Props =
            [
                // The nest that the enemies come from.
                new(PropKind.Growth, -21.9f, -6.3f, 180), new(PropKind.Eggs, -21.1f, -6.9f), new(PropKind.Eggs, -22.3f, -7.1f, 90),
                new(PropKind.Growth, -20.6f, -7.8f, 20), new(PropKind.Eggs, -19.7f, -7.1f, 180),
                new(PropKind.Skull, -19.2f, -6.1f, 140), new(PropKind.Growth, -18.7f, -7.4f, 270),
                new(PropKind.Eggs, -21.4f, -2.9f, 90), new(PropKind.Growth, -22.2f, -2.5f, 20),
                // Where they have fed.
                new(PropKind.Ribs, -18.1f, 1.6f, 200), new(PropKind.Growth, -17.6f, 2.9f), new(PropKind.Skull, -18.5f, 3.2f, 90),
                new(PropKind.Bones, -14.4f, 1.6f, 180),
                // A convoy that didn't get through.
                new(PropKind.Wreck, -12.5f, -8.9f, 90), new(PropKind.Wreck, -10.8f, -9.3f, 135),
                new(PropKind.Wreck, -9.2f, -10.5f, 90), new(PropKind.Crates, -11.6f, -10.2f, 90),
                new(PropKind.Barrels, -10.3f, -10.5f, 180), new(PropKind.Crates, -12.9f, -10),
                new(PropKind.Barrier, -8.3f, -11.6f, 45), new(PropKind.Skull, -13.8f, -10.2f, 90),
                // The forward supply dump.
                new(PropKind.Crates, -1.5f, 3.3f), new(PropKind.Crates, -0.8f, 3.9f, 90), new(PropKind.Crates, -0.6f, 3, 180),
                new(PropKind.Barrels, -1.4f, 4.3f, 90), new(PropKind.Barrels, -0.1f, 3.4f), new(PropKind.Lamp, -1.9f, 3.8f, 90),
                new(PropKind.Sandbags, -1, 5), new(PropKind.Sandbags, -0.9f, 2.2f, 180), new(PropKind.Wreck, -2.7f, 5, 225),
                // A listening post inside the upper bend.
                new(PropKind.Antenna, 8.9f, 4.3f, 180), new(PropKind.Cables, 8.3f, 3.4f, 90), new(PropKind.Crates, 9.4f, 3.7f, 270),
                new(PropKind.Barrels, 8.5f, 5.1f), new(PropKind.Sandbags, 9.7f, 4.8f, 45), new(PropKind.Lamp, 7.7f, 4.4f, 180),
                new(PropKind.Sandbags, 3, 3.9f, 270), new(PropKind.Sandbags, 7.1f, 7),
                // Those who watched over the road at its middle.
                new(PropKind.Barrier, 3.9f, -5.4f, 90), new(PropKind.Barrier, 1.1f, -5, 90),
                new(PropKind.Sandbags, 1.1f, -3.7f, 90), new(PropKind.Lamp, 0.4f, -4.5f, 180), new(PropKind.Crates, -0.4f, -4.6f),
                new(PropKind.Barrels, -1, -4.2f, 270),
                // The left battery.
                new(PropKind.Crates, -12.3f, 2.7f, 90), new(PropKind.Barrels, -11.8f, 3.3f, 180),
                new(PropKind.Cables, -11.3f, 4.3f, 90), new(PropKind.Lamp, -10.4f, 5, 180),
                new(PropKind.Sandbags, -14.1f, 3.1f, 225), new(PropKind.Sandbags, -8, 1.9f, 90),
                // Single things.
                new(PropKind.Wreck, -11.7f, -3, 135), new(PropKind.Sandbags, -5.1f, -2.3f, 270),
                new(PropKind.Antenna, -2.6f, -1.5f, 180), new(PropKind.Bones, -11.2f, 9.9f, 270), new(PropKind.Ribs, 0.2f, 8.5f),
                new(PropKind.Skull, -0.9f, 9.6f, 180), new(PropKind.Lamp, 6, -2.5f, 180), new(PropKind.Barrels, 5.5f, -4),
                new(PropKind.Wreck, 12.6f, -10.4f, 45), new(PropKind.Lamp, 12.2f, -1.1f, 180), new(PropKind.Bones, 9, -8.1f, 90),
                // The base, its stores beside the landing pad.
                new(PropKind.LandingPad, 18.2f, 5.2f), new(PropKind.Crates, 19.7f, 5.5f, 90), new(PropKind.Crates, 19.9f, 4.8f),
                new(PropKind.Barrels, 19.6f, 4.2f), new(PropKind.Lamp, 16.8f, 4.4f, 180), new(PropKind.Antenna, 15.3f, 1.6f, 180),
                new(PropKind.Cables, 15.4f, 0.6f, 90), new(PropKind.Crates, 15.3f, -0.5f), new(PropKind.Lamp, 16.3f, -0.9f, 180),
                new(PropKind.Lamp, 18.9f, -0.9f, 180), new(PropKind.Barrels, 20, -0.8f, 90),
                new(PropKind.Barrier, 18.9f, -1.9f, 90), new(PropKind.Barrier, 16.2f, -2, 90),
                new(PropKind.Sandbags, 18.9f, -4, 135), new(PropKind.Barrier, 18.2f, -5.2f, 135),
                new(PropKind.Wreck, 20.6f, -5.4f, 315), new(PropKind.Antenna, 20.8f, 1.4f, 90),
            ],
            Craters = [new(-11, -8.6f, 0.7f), new(-0.2f, 10.6f, 0.5f), new(7, -4.4f, 0.6f), new(18.4f, -8.4f, 0.5f), new(-19.6f, -7.2f, 0.4f), new(5, 11.4f, 0.4f)],
            AirLines =
            [
                [new(-25, -2), new(-18, 1.4f), new(-11, 2.2f), new(-3, 7), new(4, 6.4f), new(10, 4.6f), new(15, 2), new(17, -0.6f)],
                [new(-25, -5), new(-17, -6), new(-10.6f, -2), new(-3, -4), new(3, -8), new(9.6f, -6), new(14, -4), new(17.6f, -0.6f)],
                [new(-25, 3), new(-17, 4.6f), new(-8, 3.6f), new(-1, 0.6f), new(5.4f, 1.6f), new(11, -3), new(15, -4), new(17.8f, -0.6f)],
            ],
        },
    };
}
