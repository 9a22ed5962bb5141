/*
 * Builds a four-engined aircraft for the sprite tool as a single still clip seen from sixteen
 * sides. build lifts one frame to Altitude and draws the hull in it, then uses a mirrored block
 * for wing, two engines, tail fin and tip lamp. Inside that frame positions count from the
 * aircraft itself, so they do not change with its height.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A broad wing with four burning engines. It passes once, and fast.</summary>
public static class Bomber
{
    /// <summary>It flies higher still, but its shadow must stay in sight.</summary>
    private const float Altitude = 2.7f;

    /// <summary>
    /// Altitude is given three times, as a point, as the clip's Height and as the lift in build.
    /// They share the constant so that they agree.
    /// </summary>
    public static ArtSet set() => new("Bomber")
    {
        PixelsPerUnit = 100,
        Points = { ["Altitude"] = new(0, Altitude, 0) },
        Clips = [new() { Name = "Fly", Facings = 16, Height = Altitude, Build = (facing, _) => build(facing) }],
    };

    private static Model build(float facing)
    {
        var m = new Model(facing);
        m.at(0, Altitude, 0, 0, 0, 0, () =>
        {
            m.wedge(ArmourLarge, 0, 0.08f, 0.12f, 0.31f, 0.16f, 1.06f, 0.18f, 0.86f, -0.10f, 0.05f);
            m.wedge(GraphitePlain, 0, 0.02f, 1.12f, 0.17f, 0.08f, 0.17f, 0.12f, 0.10f, -0.04f, 0.04f);
            m.wedge(Windows, 0, 0.205f, 0.72f, 0.14f, 0.05f, 0.17f, 0.10f, 0.09f, -0.05f, 0.02f);
            m.box(Hazard, 0, 0.235f, 0.02f, 0.10f, 0.012f, 0.24f, 0.006f);
            m.box(Slats, 0, 0.235f, -0.48f, 0.09f, 0.014f, 0.14f, 0.006f);
            m.both(side =>
            {
                wing(m);
                engine(m, 0.36f, 0.10f, -0.58f, 0.145f);
                engine(m, 0.78f, 0.09f, -0.46f, 0.130f);
                m.at(0.23f, 0.27f, -0.86f, 0, 0, -16, () =>
                {
                    m.wedge(ArmourPlain, 0, 0.04f, 0, 0.026f, 0.19f, 0.20f, 0.02f, 0.10f, -0.12f, 0.012f);
                    m.box(Red, 0, 0.19f, -0.10f, 0.028f, 0.03f, 0.11f, 0.008f);
                });
                // Mirroring copies the shape, but side still tells the halves apart, so the two
                // tips get lamps of different colour.
                m.ball(side > 0 ? CyanLamp : RedLamp, 1.56f, 0.07f, -0.56f, 0.036f);
            });
        });
        return m;
    }

    /// <summary>Swept back; a red band near the tip, steel along the front edge.</summary>
    private static void wing(Model m)
    {
        // Makes one strip of the wing between two distances from the middle, always within the
        // same tapered outline.
        void part(Rendering.Material material, float inner, float outer, float lift, float half)
        {
            // Front and back edges are straight lines in x. The wing is about 1.06 deep at 0.15
            // and 0.30 at 1.55, so a band cut anywhere fits both edges.
            var (innerFront, outerFront) = (0.52f - 0.62f * inner, 0.52f - 0.62f * outer);
            var (innerBack, outerBack) = (-0.62f - 0.08f * inner, -0.62f - 0.08f * outer);
            m.sheet(material, v(inner, lift, innerFront), v(outer, lift, outerFront), v(inner, lift, innerBack), half, 0.012f);
            // The second triangle shares the slanting edge of the first; together they fill the
            // four corners.
            m.sheet(material, v(outer, lift, outerFront), v(outer, lift, outerBack), v(inner, lift, innerBack), half, 0.012f);
        }

        part(ArmourPlain, 0.15f, 1.55f, 0.06f, 0.030f);
        // Lies higher than the main wing but is thinner, so only a thin layer of red shows above
        // the surface.
        part(Red, 1.16f, 1.30f, 0.085f, 0.014f);
        part(GraphitePlain, 1.44f, 1.56f, 0.07f, 0.032f);
        // The ends are worked out from the front edge in part: x = 1.54 gives 0.52 - 0.955, or
        // -0.435. Change the slope there and this rod must follow.
        m.rod(Steel, v(0.20f, 0.06f, 0.40f), v(1.54f, 0.06f, -0.435f), 0.036f);
        m.rod(GraphitePlain, v(0.50f, 0.095f, -0.20f), v(1.40f, 0.095f, -0.56f), 0.012f);
    }

    /// <summary>
    /// Only the widths follow radius; lengths are fixed, so the smaller outer engines are just as
    /// long.
    /// </summary>
    private static void engine(Model m, float x, float y, float z, float radius) => m.at(x, y, z, 0, -90, 0, () =>
    {
        // Up runs forward.
        m.cylinder(Blue, 0, 0.08f, 0, radius, 0.26f, 0.03f);
        m.cylinder(Amber, 0, 0.22f, 0, radius + 0.006f, 0.020f, 0.008f);
        m.cylinder(Black, 0, 0.345f, 0, radius * 0.72f, 0.012f, 0.004f);
        m.cylinder(Gunmetal, 0, -0.24f, 0, radius * 0.92f, 0.08f, 0.015f);
        // The flame trails behind the nozzle and tapers from 0.66 to 0.2 of the radius.
        m.limb(AmberLamp, v(0, -0.31f, 0), v(0, -0.46f, 0), radius * 0.66f, radius * 0.2f);
    });
}
