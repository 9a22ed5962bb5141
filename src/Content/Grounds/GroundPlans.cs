/*
 * Describes the battlefield as coordinates that GroundPlan turns into curves, free room and props.
 * With the default picture of 46 by 26 the ground reaches 23 units to either side and about 17
 * forward and back, so both paths begin at x = -25, outside the view. They share their first
 * eleven corners and their last three, and a shared corner that moves must move in both lists. As
 * SmoothPath bends each stretch by the corners around it, the curves already part on the stretch
 * before the fork at (-1.6, -10). No Scenery is set, so Props stays empty.
 */
using System.Numerics;
using static Redoubt.Content.Grounds.GroundPlan;

namespace Redoubt.Content.Grounds;

/// <summary>All battlefields.</summary>
public static class GroundPlans
{
    /// <summary>One long road that winds past most building sites before it reaches the gate, with a short cut past half of them.</summary>
    public static readonly GroundPlan Landing = new()
    {
        Name = "Landing",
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
        Craters = [new(-11, -8.6f, 0.7f), new(-0.2f, 10.6f, 0.5f), new(7, -4.4f, 0.6f), new(18.4f, -8.4f, 0.5f), new(-19.6f, -7.2f, 0.4f), new(5, 11.4f, 0.4f)],
    };

    /// <summary>
    /// Must stay below the plans it lists: static fields are set in the order of the text, so above
    /// Landing it would hold null. It refers to the same object as the field, so curves and props
    /// that a plan keeps after first use serve readers of either. A new battlefield has to be added
    /// here as well to be found through this list.
    /// </summary>
    public static readonly GroundPlan[] All = [Landing];
}
