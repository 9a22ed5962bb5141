/*
 * Builds a freighter with four lifting engines for the sprite tool, as one still clip seen from 32
 * sides. build raises a frame to Altitude and fills it by calling hull, cabin and bay, then
 * mirrors engines, their arms, a fin and a lamp to both sides. The parts share one set of
 * coordinates and are fitted to each other by number alone, so moving one beam or engine means
 * checking its neighbours.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A small freighter between four lifting engines. It carries a capsule below its open middle.</summary>
public static class CargoShip
{
    /// <summary>Of its belly above the platform that it serves.</summary>
    private const float Altitude = 2.3f;

    /// <summary>
    /// The point, the clip's Height and the lift in build use the same Altitude, so the picture and
    /// the numbers given with it agree.
    /// </summary>
    public static ArtSet set() => new("CargoShip")
    {
        // It passes quickly, and is large.
        PixelsPerUnit = 100,
        Points = { ["Altitude"] = new(0, Altitude, 0) },
        Clips = [new() { Name = "Fly", Facings = 32, Height = Altitude, Build = (facing, _) => build(facing) }],
    };

    private static Model build(float facing)
    {
        var m = new Model(facing);
        m.at(0, Altitude, 0, 0, 0, 0, () =>
        {
            hull(m);
            cabin(m);
            bay(m);
            m.both(side =>
            {
                engine(m, 0.80f, 0.16f, 0.72f, 0.24f);
                engine(m, 0.86f, 0.18f, -0.78f, 0.28f);
                // The arms share their z with the engines and run from inside the beams to under
                // the housings: this one spans x 0.32 to 0.72, and the housing starts at 0.56.
                m.wedge(Gunmetal, 0.52f, 0.20f, 0.72f, 0.20f, 0.05f, 0.11f, 0.18f, 0.07f, 0, 0.02f);
                m.wedge(Gunmetal, 0.54f, 0.22f, -0.78f, 0.22f, 0.06f, 0.14f, 0.20f, 0.09f, 0, 0.02f);
                fin(m);
                m.ball(side > 0 ? CyanLamp : RedLamp, 1.10f, 0.30f, 0.72f, 0.035f);
            });
        });
        return m;
    }

    private static void hull(Model m)
    {
        // The beams begin 0.22 from the middle, which leaves a bay 0.44 wide.
        m.both(_ =>
        {
            // Two beams with the bay between them.
            m.wedge(ArmourLarge, 0.39f, 0.20f, -0.02f, 0.17f, 0.19f, 1.02f, 0.12f, 0.94f, 0, 0.03f);
            m.wedge(GraphiteLarge, 0.56f, 0.17f, -0.02f, 0.09f, 0.13f, 0.42f, 0.05f, 0.34f, 0, 0.03f);
            m.box(Amber, 0.39f, 0.395f, -0.05f, 0.035f, 0.012f, 0.42f, 0.006f);
            m.box(Slats, 0.56f, 0.305f, -0.02f, 0.04f, 0.012f, 0.26f, 0.006f);
            m.box(Hazard, 0.36f, 0.05f, 0.0f, 0.12f, 0.03f, 0.42f, 0.01f);
        });
        // Ties the two beams together at the stern, as the cabin does at the bow.
        m.wedge(GraphiteLarge, 0, 0.25f, -0.86f, 0.42f, 0.20f, 0.26f, 0.34f, 0.19f, 0.02f, 0.04f);
        m.box(Slats, 0, 0.455f, -0.84f, 0.22f, 0.025f, 0.13f, 0.01f);
        m.both(_ => m.at(0.19f, 0.24f, -1.13f, 0, -90, 0, () =>
        {
            m.cylinder(Gunmetal, 0, 0, 0, 0.13f, 0.07f, 0.02f);
            m.cylinder(AmberLamp, 0, 0.055f, 0, 0.095f, 0.025f, 0.01f);
        }));
    }

    private static void cabin(Model m)
    {
        m.wedge(ArmourLarge, 0, 0.23f, 0.90f, 0.36f, 0.18f, 0.34f, 0.25f, 0.18f, -0.08f, 0.05f);
        m.wedge(Windows, 0, 0.325f, 1.02f, 0.245f, 0.075f, 0.15f, 0.19f, 0.07f, -0.05f, 0.02f);
        m.wedge(GraphitePlain, 0, 0.12f, 1.18f, 0.22f, 0.07f, 0.10f, 0.19f, 0.06f, -0.02f, 0.03f);
        m.box(Red, 0, 0.425f, 0.76f, 0.16f, 0.012f, 0.05f, 0.005f);
        m.both(_ =>
        {
            m.box(AmberLamp, 0.15f, 0.13f, 1.275f, 0.045f, 0.022f, 0.012f, 0.005f);
            m.rod(Steel, v(0.20f, 0.40f, 0.70f), v(0.22f, 0.60f, 0.62f), 0.012f);
        });
    }

    /// <summary>What it carries hangs from two bridges; seen from above, the way down stays open.</summary>
    private static void bay(Model m)
    {
        foreach (var z in new[] { -0.33f, 0.33f })
        {
            // Reaches 0.30 to either side, well into the beams at 0.22, so the bridge does not
            // hang free.
            m.box(GraphitePlain, 0, 0.31f, z, 0.30f, 0.045f, 0.06f, 0.012f);
            m.box(Amber, 0, 0.362f, z, 0.11f, 0.01f, 0.035f, 0.004f);
        }

        // With radius 0.17 the hub stays inside the bay and leaves a gap at both sides.
        m.cylinder(Gunmetal, 0, 0.30f, 0, 0.17f, 0.06f, 0.015f);
        m.cylinder(Steel, 0, 0.37f, 0, 0.085f, 0.025f, 0.008f);
        // Runs slightly past both bridges at 0.33 and through the hub, so that all three hold
        // together.
        m.rod(Gunmetal, v(0, 0.30f, -0.36f), v(0, 0.30f, 0.36f), 0.045f);
    }

    /// <summary>
    /// Here x, y and z are the middle of the housing in the ship's frame. Widths scale with radius
    /// but heights do not, so large and small engines are equally tall.
    /// </summary>
    internal static void engine(Model m, float x, float y, float z, float radius)
    {
        m.blend(0, () =>
        {
            m.cylinder(Armour, x, y, z, radius, 0.14f, 0.04f);
            // The well goes down to 0.01 above the middle of the housing and does not pierce it.
            // The lamp disc below lies on that floor and is slightly narrower than the well.
            m.cylinder(Black, x, y + 0.10f, z, radius * 0.74f, 0.09f, 0.01f, Join.Cut);
        });
        m.cylinder(CyanLamp, x, y + 0.015f, z, radius * 0.70f, 0.015f, 0.005f);
        m.cylinder(Gunmetal, x, y + 0.06f, z, radius * 0.24f, 0.06f, 0.02f);
        // The ring is laid out around the frame's origin, so the frame is moved to the engine
        // first. The vanes reach from 0.17 to 0.75 of the radius, from inside the hub to the wall.
        m.at(x, y + 0.07f, z, 0, 0, 0, () => m.ringed(6, radius * 0.46f, _ => m.box(GraphitePlain, 0, 0, 0, 0.018f, 0.02f, radius * 0.29f, 0.005f)));
        // Sits at 0.88 of the radius, about the middle of the lip between the well at 0.74 and the
        // outer edge.
        m.ring(Amber, x, y + 0.135f, z, radius * 0.88f, 0.016f);
        m.cylinder(Gunmetal, x, y - 0.17f, z, radius * 0.8f, 0.04f, 0.015f);
    }

    private static void fin(Model m)
    {
        // Tilts fin and band together, with the origin in the middle of the fin's height.
        m.at(0.36f, 0.52f, -0.98f, 0, 0, -14, () =>
        {
            m.wedge(ArmourPlain, 0, 0, 0, 0.028f, 0.17f, 0.18f, 0.02f, 0.09f, -0.09f, 0.012f);
            // As wide as the foot of the fin, which is narrower at this height, so the band stands
            // out a little on both faces.
            m.box(Red, 0, 0.12f, -0.07f, 0.028f, 0.025f, 0.10f, 0.008f);
        });
    }
}
