/*
 * Builds the drone's picture clips for 32 facings in two poses, nose down for flight and level for
 * circling. Both poses come from build, which sets the whole craft at Altitude and takes the lamp
 * material as an argument. The body clips use Glass for the lamps; each lamp clip builds the same
 * craft with a lit material and names the unlit body as what lies behind it.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>
/// A small armed craft on two lifting fans. Its lamps are pictures of their own, as they tell whether the towers below have
/// something to shoot at.
/// </summary>
public static class AirDrone
{
    private const float Altitude = 1.7f;

    /// <summary>Degrees by which the nose hangs down in a fast flight.</summary>
    private const float Dip = 15;

    private static readonly Material redLight = new("#FF1408", 0.5f, light: 1f), greenLight = new("#0CE838", 0.5f, light: 1f);

    public static ArtSet set() => new("AirDrone")
    {
        Points =
        {
            ["Altitude"] = new(0, Altitude, 0),
            ["Missiles"] = new(0.30f, -0.02f, 0.30f),
        },
        Clips =
        [
            new() { Name = "Fly", Facings = 32, Height = Altitude, Build = (facing, _) => fly(facing) },
            new() { Name = "Circle", Facings = 32, Height = Altitude, Build = (facing, _) => circle(facing) },
            lamps("FlyRed", fly, Dip, redLight),
            lamps("FlyGreen", fly, Dip, greenLight),
            lamps("CircleRed", circle, 0, redLight),
            lamps("CircleGreen", circle, 0, greenLight),
        ],
    };

    /// <summary>
    /// The dip must be the one that body uses, Dip for fly and 0 for circle, or the lit lamps would
    /// not lie over the unlit ones.
    /// </summary>
    private static Clip lamps(string name, Func<float, Model> body, float dip, Material lamp) => new()
    {
        Name = name,
        Facings = 32,
        Height = Altitude,
        HasShadow = false,
        Build = (facing, _) => build(facing, dip, lamp),
        Behind = body,
    };

    private static Model fly(float facing) => build(facing, Dip, Glass);

    private static Model circle(float facing) => build(facing, dip: 0, Glass);

    private static Model build(float facing, float dip, Material lamp)
    {
        var m = new Model(facing);
        // A negative pitch lowers the nose, so the dip is negated.
        m.at(0, Altitude, 0, 0, -dip, 0, () =>
        {
            m.wedge(ArmourPlain, 0, 0.04f, 0.04f, 0.17f, 0.09f, 0.44f, 0.10f, 0.26f, -0.06f, 0.03f);
            m.wedge(GraphitePlain, 0, -0.03f, 0.04f, 0.20f, 0.05f, 0.40f, 0.17f, 0.36f, 0, 0.02f);
            m.box(Amber, 0, 0.132f, -0.13f, 0.045f, 0.012f, 0.12f, 0.006f);
            m.ball(lamp, 0, 0.12f, 0.14f, 0.075f, 0.06f, 0.09f);
            m.ring(Gunmetal, 0, 0.115f, 0.14f, 0.085f, 0.016f);
            // Pitched by -90, the cylinder's axis runs along the craft and its lower end points
            // backward, where the lamp sticks out by 0.015.
            m.at(0, 0.06f, -0.42f, 0, -90, 0, () =>
            {
                m.cylinder(Gunmetal, 0, 0, 0, 0.085f, 0.06f, 0.015f);
                m.cylinder(AmberLamp, 0, -0.05f, 0, 0.062f, 0.025f, 0.008f);
            });
            // The side is ignored, as both mirrors the frame itself; whatever is written here for
            // the right also appears on the left.
            m.both(_ =>
            {
                m.wedge(ArmourPlain, 0.27f, 0.03f, -0.04f, 0.16f, 0.03f, 0.11f, 0.15f, 0.08f, 0, 0.012f);
                CargoShip.engine(m, 0.50f, 0.03f, -0.04f, 0.20f);
                missile(m, 0.255f, 0.16f);
                m.at(0.12f, 0.15f, -0.34f, 0, 0, -22, () => m.wedge(Red, 0, 0.03f, 0, 0.018f, 0.09f, 0.09f, 0.012f, 0.045f, -0.05f, 0.008f));
                m.ball(lamp, 0.71f, 0.09f, -0.04f, 0.032f);
            });
        });
        return m;
    }

    private static void missile(Model m, float x, float z)
    {
        // The body ends at z + 0.16 and the nose starts at z + 0.15, so the two overlap and leave
        // no gap.
        m.rod(ArmourPlain, v(x, 0.04f, z - 0.10f), v(x, 0.04f, z + 0.16f), 0.034f);
        m.limb(Red, v(x, 0.04f, z + 0.15f), v(x, 0.04f, z + 0.23f), 0.037f, 0.012f);
    }
}
