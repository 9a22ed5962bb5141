/*
 * Builds a closed round container on a platform, as one still picture for the sprite tool. build
 * works upwards: a hollowed drum, posts and lamps around it, a striped rim, and a lid of two
 * mirrored half domes. Cuts only make sense after the solids that they open, so the order of calls
 * matters.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The container in which a new tower is delivered.</summary>
public static class Capsule
{
    public static ArtSet set() => new("Capsule")
    {
        Clips = [new() { Name = "Closed", Facings = 1, Build = (facing, _) => build(facing) }],
    };

    private static Model build(float facing)
    {
        var m = onPlatform(facing);
        m.cylinder(Gunmetal, 0, 0.035f, 0, 0.37f, 0.035f);
        m.blend(0, () =>
        {
            m.prism(Armour, 0, 0.19f, 0, 12, 0.33f, 0.33f, 0.14f);
            m.cylinder(Black, 0, 0.30f, 0, 0.27f, 0.20f, 0.01f, Join.Cut);
        });
        m.ringed(6, 0.335f, i =>
        {
            m.box(GraphitePlain, 0, 0.19f, 0, 0.028f, 0.15f, 0.02f, 0.01f);
            // Only posts 0, 2 and 4 carry a lamp.
            if (i % 2 == 0) m.box(CyanLamp, 0, 0.25f, 0.02f, 0.014f, 0.03f, 0.006f, 0.004f);
        }, 30);
        m.prism(Hazard, 0, 0.30f, 0, 12, 0.337f, 0.337f, 0.022f, 0.006f);
        // The striped prism is solid and would close the drum like a plate, so the opening is cut
        // once more through it.
        m.cylinder(Black, 0, 0.31f, 0, 0.27f, 0.05f, 0.01f, Join.Cut);
        // Two half domes.
        m.both(_ => m.at(0.335f, 0.325f, 0, 0, 0, 0, () => m.blend(0, () =>
        {
            m.ball(Armour, -0.335f, 0, 0, 0.335f, 0.17f, 0.335f);
            m.ball(Black, -0.335f, 0, 0, 0.29f, 0.13f, 0.29f, Join.Cut);
            // Removes the lower half of the ball, leaving a dome that rests on the rim.
            m.box(Black, -0.335f, -0.25f, 0, 0.5f, 0.25f, 0.5f, 0, Join.Cut);
            // Removes what lies beyond the middle line, so this half meets its mirror image there.
            // The handle follows last and is left whole.
            m.box(Amber, -0.835f, 0, 0, 0.5f, 0.5f, 0.5f, 0, Join.Cut);
            m.box(Amber, -0.10f, 0.01f, 0, 0.07f, 0.10f, 0.035f, 0.01f);
        })));
        return m;
    }
}
