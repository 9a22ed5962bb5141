/*
 * Builds a howitzer for the sprite tool: standing still, firing, and unfolding from its packed
 * state. The clips call build with two amounts, recoil for the barrel's slide and open for the
 * unfolding, whose defaults give a deployed gun at rest. build sets up the base, legs and cheeks,
 * then tilts a frame in which barrel draws the gun. Pack has no pose of its own; it plays the
 * Unpack clip backwards and finds it by name.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A howitzer: one huge raised barrel with a wide muzzle brake, and legs spread behind it, known from every side.</summary>
public static class Artillery
{
    /// <summary>A turret turns slowly and in plain sight: few pictures would make it jerk.</summary>
    private const int Facings = 32;

    /// <summary>
    /// In Fire, Cast ignores the time and builds the gun at rest, so it does not follow the sliding
    /// barrel as Build does.
    /// </summary>
    public static ArtSet set() => new("Artillery1")
    {
        Points = { ["Muzzle"] = new(0, 0.86f, 0.52f) },
        Clips =
        [
            new() { Name = "Turret", Facings = Facings, Build = (facing, _) => build(facing) },
            new()
            {
                Name = "Fire", Facings = Facings, Frames = 8, FramesPerSecond = 16,
                Build = (facing, time) => build(facing, recoil(time)), Cast = (facing, _) => build(facing),
            },
            new() { Name = "Unpack", Facings = 1, Frames = 12, FramesPerSecond = 12, Build = (facing, time) => build(facing, 0, time) },
            new() { Name = "Pack", Reversed = "Unpack", FramesPerSecond = 12 },
        ],
    };

    /// <summary>Back at once, then slowly forward.</summary>
    private static float recoil(float time) => time <= 0 ? 0.6f : time < 0.2f ? 1 : 1 - step(time, 0.2f, 1);

    private static Model build(float facing, float recoil = 0, float open = 1)
    {
        var m = tower(facing);
        // The legs spread during the first half and the barrel rises from 0.3 on, so the two
        // motions overlap.
        float raise = step(open, 0.3f, 1), legs = step(open, 0, 0.5f);
        m.prism(Gunmetal, 0, 0.04f, 0, 8, 0.34f, 0.32f, 0.04f, 0.015f);
        m.prism(Armour, 0, 0.125f, 0, 8, 0.28f, 0.24f, 0.055f);
        m.both(_ =>
        {
            m.at(0.14f, 0.09f, -0.20f, -30 * legs, 0, 0, () =>
            {
                m.wedge(GraphitePlain, 0, 0, -0.08f - 0.08f * legs, 0.045f, 0.04f, 0.17f, 0.035f, 0.15f, 0, 0.012f);
                // Slides back by the same 0.08 as the leg above, which keeps the striped foot on
                // its end.
                m.box(Hazard, 0, 0.012f, -0.24f - 0.08f * legs, 0.065f, 0.05f, 0.022f, 0.008f);
            });
            m.wedge(Armour, 0.205f, 0.29f, -0.02f, 0.045f, 0.16f, 0.20f, 0.035f, 0.09f, 0.03f, 0.018f);
            m.at(0.255f, 0.36f, 0.01f, 0, 0, 90, () =>
            {
                m.cylinder(Gunmetal, 0, 0, 0, 0.075f, 0.02f, 0.008f);
                m.cylinder(Amber, 0, -0.02f, 0, 0.038f, 0.012f, 0.004f);
            });
        });
        // The pivot lies at 0.36, the height of the round side bearings. Pitch goes from 8 degrees
        // packed to 48 deployed.
        m.at(0, 0.36f, 0, 0, 8 + 40 * raise, 0, () => barrel(m, recoil));
        return m;
    }

    /// <summary>Built along z, tilted up by its caller.</summary>
    private static void barrel(Model m, float recoil)
    {
        // These rods stay outside the sliding frame below, so the barrel moves back between them.
        m.both(_ =>
        {
            m.rod(Steel, v(0.085f, 0.125f, -0.14f), v(0.085f, 0.125f, 0.20f), 0.030f);
            m.rod(Copper, v(0.085f, 0.125f, 0.2f), v(0.085f, 0.125f, 0.36f), 0.016f);
        });
        // The slide is taken along z before the quarter turn, so it follows the tilted barrel:
        // 0.066 at recoil 0.6 and 0.11 at full recoil.
        m.at(0, 0, -0.11f * recoil, 0, -90, 0, () =>
        {
            // Up runs along the barrel here.
            m.box(Graphite, 0, -0.13f, 0, 0.125f, 0.115f, 0.115f, 0.03f);
            m.box(Red, 0, -0.245f, 0, 0.07f, 0.012f, 0.07f, 0.01f);
            m.cylinder(ArmourPlain, 0, 0.15f, 0, 0.118f, 0.18f, 0.015f);
            m.cylinder(Amber, 0, 0.25f, 0, 0.124f, 0.022f, 0.006f);
            m.cylinder(GraphitePlain, 0, 0.04f, 0, 0.127f, 0.028f, 0.01f);
            m.cylinder(Gunmetal, 0, 0.42f, 0, 0.092f, 0.14f, 0.012f);
            m.blend(0, () =>
            {
                m.cylinder(Gunmetal, 0, 0.60f, 0, 0.150f, 0.085f, 0.02f);
                // Reaches 0.2 to either side, past the brake's radius of 0.150, so the slot is
                // open at both flanks.
                m.box(Black, 0, 0.60f, 0, 0.2f, 0.022f, 0.07f, 0.005f, Join.Cut);
                // The bore starts at 0.54, inside the brake, and runs beyond its end at 0.685, so
                // no skin closes the muzzle.
                m.cylinder(Black, 0, 0.68f, 0, 0.082f, 0.14f, 0.004f, Join.Cut);
            });
            m.cylinder(Amber, 0, 0.515f, 0, 0.118f, 0.012f, 0.005f);
        });
    }
}
