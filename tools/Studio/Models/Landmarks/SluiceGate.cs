/*
 * Builds the gate in one Model, with the whole of it shifted by a single m.at, so the helpers work
 * in coordinates centred on the leaf. Build mirrors pier itself through m.both, while the other
 * helpers mirror only the parts that come in pairs. They share nothing but the model and meet by
 * matching numbers: the racks of leaf rise at x = 0.55 to the drums of bridge, and the rope of
 * wheel ends there too. Negative z is the front, where the wheel and the basin lie.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The gate that once let water into two canals: a leaf of painted steel between piers, and the wheel that lifts it.</summary>
public static class SluiceGate
{
    private static readonly Material
        Paint = new("#4C958C", 0.7f, 0.1f, 1.1f, grime: 1.2f),
        PaintDark = new("#326560", 0.75f, 0.1f, 1.1f, grime: 1.2f),
        Stone = new("#8E6E50", 0.95f, wear: 0.4f, pattern: Pattern.Concrete, grime: 1.2f),
        Wet = new("#4A3424", 0.85f, grime: 1),
        Lime = new("#B8AA90", 0.9f, grime: 0.5f),
        Silt = new("#7A5230", 0.98f, grime: 0.9f),
        Puddle = new("#1E5048", 0.45f);

    public static Model build(float facing)
    {
        var m = new Model(facing);
        m.at(-0.8f, 0, 0.5f, 0, 0, 0, () =>
        {
            m.both(_ => pier(m));
            leaf(m);
            bridge(m);
            wheel(m);
            stillingBasin(m);
        });
        return m;
    }

    private static void pier(Model m)
    {
        m.box(ConcreteDark, 1.5f, 0.08f, 0, 0.58f, 0.1f, 0.8f);
        m.wedge(Stone, 1.5f, 1.2f, 0, 0.46f, 1.2f, 0.62f, 0.38f, 0.5f);
        m.wedge(Stone, 1.5f, 0.5f, -0.85f, 0.2f, 0.5f, 0.5f, 0.16f, 0.12f, 0.36f);
        // Wet for a lifetime, and a line of lime where the water stood longest.
        m.box(Wet, 1.5f, 0.3f, 0, 0.465f, 0.26f, 0.625f, 0.004f);
        // The pier narrows from 0.46 at its foot to 0.38 at the top. At this height its half width
        // is about 0.44, so a band of 0.46 still shows.
        m.box(Lime, 1.5f, 0.6f, 0, 0.46f, 0.035f, 0.615f, 0.004f);
        // The rail covers x from 1.01 to 1.15 and so overlaps the edge of the leaf, which ends at
        // 1.05.
        m.box(Gunmetal, 1.08f, 1.2f, -0.3f, 0.07f, 1.15f, 0.1f);
    }

    private static void leaf(Model m)
    {
        const float low = 0.55f, high = 1.95f, middle = (low + high) / 2;
        // The leaf hangs with its lower edge at 0.55; this dark slab behind it reaches 0.62 and
        // fills the opening beneath.
        m.box(Black, 0, 0.3f, 0.2f, 1.05f, 0.32f, 0.05f);
        m.box(Paint, 0, middle, -0.2f, 1.05f, (high - low) / 2, 0.05f);
        // Four beams at heights 0.64, 1.05, 1.46 and 1.87; only the lowest, nearest the water, is
        // rust.
        for (var i = 0; i < 4; i++) m.box(i == 0 ? Rust : PaintDark, 0, low + 0.09f + i * 0.41f, -0.3f, 1.04f, 0.055f, 0.08f);
        for (var i = 0; i < 5; i++) m.box(PaintDark, -0.84f + i * 0.42f, middle, -0.27f, 0.03f, (high - low) / 2, 0.04f);
        m.both(_ =>
        {
            // The patch fits between the beams at 0.64 and 1.05 and the uprights at 0.42 and 0.84,
            // and stands just proud of the leaf's face at z = -0.25.
            m.box(Rust, 0.63f, low + 0.28f, -0.252f, 0.11f, 0.2f, 0.005f, 0.003f);
            // The racks by which it is lifted.
            m.rod(Gunmetal, v(0.55f, high, -0.2f), v(0.55f, 3.05f, -0.2f), 0.05f);
        });
    }

    private static void bridge(Model m)
    {
        // The deck begins at 2.29, a little below the tops of the piers at 2.4, so no gap shows
        // between them.
        m.box(Stone, 0, 2.42f, 0, 2.1f, 0.13f, 0.56f);
        m.box(Hazard, 0, 2.42f, -0.565f, 1.0f, 0.07f, 0.01f, 0.004f);
        m.box(PaintDark, 0, 2.64f, -0.2f, 0.95f, 0.1f, 0.22f);
        m.both(_ => m.at(0.55f, 2.72f, -0.32f, 0, 90, 0, () => m.cylinder(Paint, 0, 0, 0, 0.2f, 0.06f)));
        m.wedge(Paint, -1.5f, 2.85f, 0, 0.42f, 0.3f, 0.42f, 0.42f, 0.42f);
        m.wedge(Rust, -1.5f, 3.22f, 0, 0.5f, 0.09f, 0.5f, 0.2f, 0.48f);
        m.box(AmberLamp, -1.5f, 2.9f, -0.425f, 0.16f, 0.1f, 0.01f, 0.004f);
        // Posts stand at x = 1.1, 1.4, 1.7 and 2.0, the span of the rail that follows. The other
        // end of the bridge carries the cabin instead.
        for (var i = 0; i < 4; i++) m.rod(Gunmetal, v(1.1f + i * 0.3f, 2.5f, -0.5f), v(1.1f + i * 0.3f, 2.85f, -0.5f), 0.016f);
        m.rod(Gunmetal, v(1.1f, 2.85f, -0.5f), v(2.0f, 2.85f, -0.5f), 0.018f);
    }

    private static void wheel(Model m)
    {
        const float x = 2.75f, y = 1.42f, z = -0.75f, size = 1.2f;
        m.at(x, y, z, 0, 90, 0, () =>
        {
            m.ring(Paint, 0, 0, 0, size, 0.1f);
            m.ring(PaintDark, 0, 0, 0, size * 0.5f, 0.045f);
            m.cylinder(Gunmetal, 0, 0, 0, 0.2f, 0.14f);
            m.cylinder(Rust, 0, 0, 0, 0.1f, 0.2f);
            for (var i = 0; i < 8; i++)
            {
                // These spokes start at the hub, so a full circle takes eight. The extra 0.2
                // radians matter: a grip pointing straight down would reach 1.44, past the ground
                // at 1.42, but turned so far its end stops at about 1.41.
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 4 + 0.2f);
                m.rod(Paint, Vector3.Zero, v(sin * size, 0, cos * size), 0.05f);
                // Grips for a whole crew.
                m.rod(Gunmetal, v(sin * size, 0, cos * size), v(sin * (size + 0.24f), 0, cos * (size + 0.24f)), 0.045f);
            }
        });
        m.rod(Gunmetal, v(x, y, z), v(1.7f, y, 0), 0.08f);
        foreach (var foot in (float[])[-0.55f, 0.55f]) m.rod(PaintDark, v(x, y, z + 0.22f), v(x + foot, 0, z + 0.4f), 0.06f);
        // From near the rim, about 1.16 from the hub, the rope runs up to the drum on the bridge
        // at x = 0.55.
        m.rod(Black, v(x - 0.5f, y + 1.05f, z), v(0.6f, 2.8f, -0.36f), 0.025f);
        m.box(ConcreteDark, x, 0.04f, -0.4f, 0.85f, 0.06f, 0.4f);
    }

    /// <summary>Where the fall of the water was broken. The last of it stands there still, and silt fills the corners.</summary>
    private static void stillingBasin(Model m)
    {
        m.box(Wet, 0, 0.01f, -1.5f, 1.15f, 0.02f, 1.3f);
        m.ball(Puddle, 0.1f, 0.01f, -1.15f, 0.85f, 0.04f, 0.6f);
        m.both(side =>
        {
            m.box(Stone, 1.28f, 0.12f, -1.75f, 0.11f, 0.17f, 1.05f);
            // The wall's inner face is at x = 1.17, so this thin strip stands just inside it.
            m.box(Lime, 1.165f, 0.17f, -1.75f, 0.006f, 0.02f, 1.04f, 0.002f);
            m.blend(0.1f, () =>
            {
                m.ball(Silt, 0.85f, 0, -2.5f, 0.5f, 0.1f, 0.45f);
                // The value of side enters the position here, so the silt in the two corners is
                // not a plain mirror image.
                m.ball(Silt, 1.0f, 0, -1.9f + 0.2f * side, 0.24f, 0.09f, 0.5f);
                m.ball(Silt, 0.3f, 0, -2.75f, 0.6f, 0.07f, 0.3f);
            });
        });
        // Teeth that the water had to pass.
        for (var i = 0; i < 4; i++)
            if (i != 2) m.wedge(Stone, -0.75f + i * 0.5f, 0.11f, -1.95f, 0.12f, 0.13f, 0.13f, 0.09f, 0.06f);
    }
}
