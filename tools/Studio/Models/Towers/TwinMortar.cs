/*
 * Turns a pose into a model for TowerClips.turning, which asks for it at each facing, at each
 * entry of the shot list and along the unfolding. One signed number, shot, moves both tubes: build
 * gives each side its own part of it and tube turns that into a slide. The base, the shells and
 * the cheeks ignore shot; open moves only the hazard blocks and the tilt of the tubes.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Artillery's fourth level: two steep tubes side by side, with hot shells ready between them.</summary>
public static class TwinMortar
{
    /// <summary>
    /// Distance of each tube from the middle. The muzzle points use it too, so they stay in line
    /// with the barrels.
    /// </summary>
    private const float Apart = 0.155f;

    /// <summary>
    /// At 10 frames a second, the first −1, at index 3, comes 0.3 s after the start, so list and
    /// rate have to change together. The closing 0 brings both tubes home.
    /// </summary>
    public static ArtSet set() => TowerClips.set("TwinMortar", 4,
        // The second shell follows 0.3 s after the first.
        TowerClips.turning(build, 10, loops: false, 1, 1, 0.5f, -1, -1, -0.5f, 0),
        ("Muzzle", v(Apart, 0.86f, 0.42f)), ("SecondMuzzle", v(-Apart, 0.86f, 0.42f)));

    /// <param name="shot">How far the right tube is back; below 0 the left one.</param>
    private static Model build(float facing, float shot, float open)
    {
        var m = tower(facing, OlivePlain, 4);
        // The hazard blocks move out first, by 0.05 until open is 0.5; the tubes start to rise at
        // 0.3, while the blocks still move.
        float raise = step(open, 0.3f, 1), legs = step(open, 0, 0.5f);
        m.prism(Gunmetal, 0, 0.04f, 0, 8, 0.355f, 0.34f, 0.04f, 0.015f);
        m.prism(Olive, 0, 0.125f, 0, 8, 0.33f, 0.28f, 0.055f);
        m.bolted(facing, () => m.ringed(4, 0.32f, _ => m.wedge(Hazard, 0, 0.07f, 0.03f + 0.05f * legs, 0.07f, 0.05f, 0.06f, 0.055f, 0.04f, 0, 0.012f), 45));
        m.both(_ =>
        {
            m.wedge(Olive, 0.315f, 0.29f, -0.02f, 0.04f, 0.16f, 0.19f, 0.032f, 0.09f, 0.03f, 0.018f);
            m.at(0.36f, 0.36f, 0.01f, 0, 0, 90, () => m.cylinder(Orange, 0, 0, 0, 0.065f, 0.018f, 0.008f));
        });
        m.wedge(GraphitePlain, 0, 0.24f, -0.02f, 0.035f, 0.14f, 0.17f, 0.03f, 0.09f, 0.03f, 0.012f);
        shells(m);
        // The tilt grows from 32 to 54 degrees. Max drops the sign that belongs to the other tube:
        // at shot −0.5, side −1 gets 0.5 and side 1 gets 0.
        m.at(0, 0.36f, 0, 0, 32 + 22 * raise, 0, () => m.both(side => tube(m, MathF.Max(0, shot * side))));
        return m;
    }

    private static void shells(Model m)
    {
        m.box(GraphitePlain, 0, 0.20f, -0.27f, 0.19f, 0.03f, 0.065f, 0.012f);
        for (var i = -1; i <= 1; i++)
        {
            m.rod(Copper, v(i * 0.115f, 0.22f, -0.27f), v(i * 0.115f, 0.30f, -0.27f), 0.045f);
            m.limb(AmberLamp, v(i * 0.115f, 0.32f, -0.27f), v(i * 0.115f, 0.39f, -0.27f), 0.040f, 0.014f);
        }
    }

    /// <summary>
    /// The tube is modelled upright and laid down by the turn of −90 degrees. Recoil is a shift
    /// along z inside the tilted frame, so the tube slides along its own axis at any tilt; 0.5
    /// takes it back by 0.055.
    /// </summary>
    private static void tube(Model m, float recoil) => m.at(Apart, 0, -0.11f * recoil, 0, -90, 0, () =>
    {
        m.box(Olive, 0, -0.11f, 0, 0.105f, 0.09f, 0.105f, 0.03f);
        m.cylinder(OlivePlain, 0, 0.14f, 0, 0.108f, 0.17f, 0.015f);
        m.cylinder(Orange, 0, 0.22f, 0, 0.114f, 0.030f, 0.006f);
        m.cylinder(Gunmetal, 0, 0.38f, 0, 0.090f, 0.12f, 0.012f);
        m.blend(0, () =>
        {
            m.cylinder(Gunmetal, 0, 0.53f, 0, 0.125f, 0.07f, 0.02f);
            m.cylinder(Black, 0, 0.58f, 0, 0.086f, 0.12f, 0.004f, Join.Cut);
        });
        m.ring(Orange, 0, 0.595f, 0, 0.108f, 0.022f);
    });
}
