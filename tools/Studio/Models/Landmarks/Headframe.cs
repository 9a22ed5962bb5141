/*
 * Builds the tower as one Model: build makes it, lays the shaft, raises four leaning legs with
 * their braces, then hands the same model to wheel, cage and winch, which add their parts at fixed
 * coordinates. The helpers return nothing and agree only through Top and repeated numbers, such as
 * the planes at z = -0.2 and 0.2 that hold both the wheels and the winch ropes. Nothing is random,
 * so facing is the only input.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The tower over a mine's shaft: two wheels, a cage that hangs between up and down, and the house of the winch.</summary>
public static class Headframe
{
    /// <summary>
    /// The legs, platform, wheels, hoisting ropes and top lamp are measured from this height and
    /// move with it; the cage, the winch house and the side lamps have heights of their own and
    /// stay.
    /// </summary>
    private const float Top = 2.75f;

    private static readonly Material
        Girder = new("#7A4A34", 0.75f, 0.2f, 0.8f, grime: 0.9f),
        Timber = new("#5E4C38", 0.95f, grime: 1.1f),
        WheelPaint = new("#C08A3A", 0.7f, wear: 0.8f, grime: 0.7f),
        ShaftLight = new("#FF9A30", 0.4f, light: 1.5f);

    public static Model build(float facing)
    {
        var m = new Model(facing);
        shaft(m);
        // The order runs round the footprint, so leg and leg + 1 always share a side; legs 0 and 1
        // span the front at z = -0.72.
        Vector3[] feet = [v(-0.85f, 0, -0.72f), v(0.85f, 0, -0.72f), v(0.85f, 0, 0.72f), v(-0.85f, 0, 0.72f)];
        // Part 0 is the foot and part 1 the top, where x has shrunk to 36% and z to half: 0.85,
        // 0.72 becomes 0.306, 0.36. The remainder lets leg + 1 = 4 wrap to foot 0.
        Vector3 at(int leg, float part) => Vector3.Lerp(feet[leg % 4], v(feet[leg % 4].X * 0.36f, Top, feet[leg % 4].Z * 0.5f), part);
        for (var leg = 0; leg < 4; leg++)
        {
            m.prism(Concrete, feet[leg].X, 0.05f, feet[leg].Z, 4, 0.16f, 0.13f, 0.07f);
            m.rod(Girder, at(leg, 0), at(leg, 1), 0.062f);
            for (var storey = 0; storey < 4; storey++)
            {
                // Storey 1 runs from 0.25 to 0.5 of the leg. In odd storeys the brace swaps its
                // ends, so the diagonals zigzag.
                float low = storey / 4f, high = (storey + 1) / 4f;
                m.rod(Girder, at(leg, high), at(leg + 1, high), 0.04f);
                // The front stays open for the cage.
                if (leg != 0 || storey > 1) m.rod(Gunmetal, at(leg + storey % 2, low), at(leg + 1 - storey % 2, high), 0.024f);
            }
        }

        m.box(Timber, 0, Top, 0, 0.52f, 0.035f, 0.52f);
        foreach (var z in (float[])[-0.2f, 0.2f]) wheel(m, z);
        cage(m);
        winch(m);
        m.rod(Gunmetal, v(0.42f, Top, 0.35f), v(0.42f, Top + 0.6f, 0.35f), 0.018f);
        m.ball(RedLamp, 0.42f, Top + 0.62f, 0.35f, 0.05f);
        foreach (var x in (float[])[-0.62f, 0.62f])
        {
            m.rod(Gunmetal, v(x, 1.45f, -0.55f), v(x, 1.45f, -0.85f), 0.018f);
            m.ball(AmberLamp, x, 1.38f, -0.86f, 0.075f);
        }

        return m;
    }

    private static void shaft(Model m)
    {
        m.blend(0, () =>
        {
            m.box(ConcreteDark, 0, 0.05f, 0, 0.72f, 0.09f, 0.60f);
            m.box(Black, 0, 0.1f, 0, 0.55f, 0.13f, 0.44f, 0.01f, Join.Cut);
        });
        // What was found below shines up one wall.
        m.box(ShaftLight, 0, 0.004f, 0.34f, 0.5f, 0.02f, 0.09f);
        m.box(Black, 0, 0.004f, -0.1f, 0.54f, 0.012f, 0.34f);
        m.both(_ => m.box(Timber, 0.63f, 0.16f, 0, 0.07f, 0.03f, 0.66f));
    }

    /// <summary>
    /// All of it is laid flat at local y = 0, and the 90 degree turn stands it upright.
    /// </summary>
    private static void wheel(Model m, float z) => m.at(0, Top + 0.56f, z, 0, 90, 0, () =>
    {
        m.ring(WheelPaint, 0, 0, 0, 0.52f, 0.055f);
        m.cylinder(Gunmetal, 0, 0, 0, 0.09f, 0.09f);
        for (var i = 0; i < 4; i++)
        {
            // Each rod crosses the hub from rim to rim, so four of them, 45 degrees apart, make
            // eight spokes.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4 + 0.2f);
            m.rod(WheelPaint, v(-sin * 0.5f, 0, -cos * 0.5f), v(sin * 0.5f, 0, cos * 0.5f), 0.026f);
        }
    });

    private static void cage(Model m)
    {
        const float low = 0.42f, high = 1.12f;
        m.rod(Black, v(0, high, 0), v(0, Top + 0.1f, 0), 0.018f);
        m.box(Hazard, 0, high, 0, 0.34f, 0.035f, 0.30f);
        m.box(Gunmetal, 0, low, 0, 0.34f, 0.035f, 0.30f);
        m.both(_ =>
        {
            foreach (var z in (float[])[-0.28f, 0, 0.28f]) m.rod(Steel, v(0.32f, low, z), v(0.32f, high, z), 0.018f);
        });
        // Bars close the sides and this back face; the face at negative z stays open, as the tower
        // does there.
        foreach (var x in (float[])[-0.15f, 0.02f, 0.18f]) m.rod(Steel, v(x, low, 0.28f), v(x, high, 0.28f), 0.014f);
        m.ball(AmberLamp, 0, high - 0.12f, 0, 0.06f);
    }

    private static void winch(Model m)
    {
        foreach (var z in (float[])[-0.2f, 0.2f])
        {
            // Each rope keeps its wheel's z. It stays outside the turned group below, whose 4
            // degrees would pull it out of that plane.
            m.rod(Black, v(-0.3f, Top + 0.82f, z), v(-2.35f, 0.75f, z), 0.014f);
            m.rod(Girder, v(-0.4f, Top, z * 2), v(-1.75f, 0.05f, z * 3.2f), 0.055f);
        }

        m.at(-2.5f, 0, 0, 4, 0, 0, () =>
        {
            m.box(ConcreteDark, 0, 0.04f, 0, 0.62f, 0.05f, 0.62f);
            m.wedge(Rust, 0, 0.38f, 0, 0.52f, 0.32f, 0.52f, 0.5f, 0.5f);
            m.wedge(Scrap, 0, 0.80f, 0, 0.60f, 0.11f, 0.58f, 0.30f, 0.58f);
            m.box(Black, 0.38f, 0.82f, 0, 0.2f, 0.06f, 0.32f);
            m.box(AmberLamp, -0.2f, 0.45f, -0.525f, 0.11f, 0.08f, 0.01f, 0.004f);
            m.box(AmberLamp, 0.16f, 0.45f, -0.525f, 0.11f, 0.08f, 0.01f, 0.004f);
            m.cylinder(Gunmetal, -0.35f, 1.02f, 0.25f, 0.08f, 0.22f);
        });
    }
}
