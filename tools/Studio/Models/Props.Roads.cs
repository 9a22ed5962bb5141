using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>What belongs on a road: walkers pass below it, come out of it, or tread it out.</summary>
public static partial class Props
{
    /// <summary>Where no light comes and no dust settles.</summary>
    private static readonly Material Dark = new("#040405", 1, grime: 0);

    private static readonly Material Timber = new("#86613A", 0.95f, grime: 0.8f);

    /// <summary>Two pipes that cross a road on trestles, high enough for whatever comes along.</summary>
    private static void pipeline(Model m)
    {
        const float side = 1.15f, top = 1.12f;
        m.both(_ =>
        {
            m.wedge(ConcreteDark, side, 0.06f, 0, 0.17f, 0.07f, 0.3f, 0.14f, 0.26f);
            foreach (var z in (float[])[-0.21f, 0.21f]) m.rod(Gunmetal, v(side, 0.1f, z), v(side, top - 0.1f, z * 0.85f), 0.032f);
            m.rod(Gunmetal, v(side, 0.2f, -0.2f), v(side, top - 0.2f, 0.18f), 0.018f);
            m.rod(Gunmetal, v(side, 0.2f, 0.2f), v(side, top - 0.2f, -0.18f), 0.018f);
            m.box(FadedAmber, side, top - 0.11f, 0, 0.05f, 0.03f, 0.26f);
        });
        foreach (var z in (float[])[-0.12f, 0.12f])
        {
            var paint = z < 0 ? Rust : FadedBlue;
            m.both(_ =>
            {
                m.limb(paint, v(0, top, z), v(side + 0.2f, top, z), 0.085f, 0.085f);
                m.limb(paint, v(side + 0.2f, top, z), v(side + 0.34f, -0.02f, z), 0.085f, 0.085f);
                foreach (var x in (float[])[0.42f, 0.98f])
                    m.at(x, top, z, 0, 0, 90, () => m.cylinder(Gunmetal, 0, 0, 0, 0.108f, 0.026f, 0.006f));
            });
        }

        m.ring(FadedRed, 0.1f, top + 0.17f, 0.12f, 0.07f, 0.012f);
        m.rod(Gunmetal, v(0.1f, top + 0.05f, 0.12f), v(0.1f, top + 0.17f, 0.12f), 0.016f);
        // For who drives below it.
        m.box(Hazard, 0, top - 0.12f, 0.2f, 0.5f, 0.045f, 0.012f, 0.004f);
        m.box(Hazard, 0, top - 0.12f, -0.2f, 0.5f, 0.045f, 0.012f, 0.004f);
    }

    /// <summary>Timbers that once held a gallery's roof, so low that only small ones pass.</summary>
    private static void pitFrame(Model m)
    {
        const float side = 0.82f, top = 0.78f;
        m.both(_ =>
        {
            foreach (var z in (float[])[-0.15f, 0.15f])
            {
                m.limb(Timber, v(side + 0.08f, 0, z), v(side - 0.04f, top, z), 0.075f, 0.062f);
                m.rod(Timber, v(side - 0.02f, top * 0.55f, z), v(side - 0.3f, top - 0.02f, z), 0.035f);
            }

            m.rod(Timber, v(side + 0.05f, 0.3f, -0.18f), v(side + 0.05f, 0.3f, 0.18f), 0.03f);
            m.ball(AmberLamp, side - 0.1f, top - 0.16f, 0.22f, 0.05f);
        });
        foreach (var z in (float[])[-0.15f, 0.15f]) m.limb(Timber, v(-side - 0.16f, top + 0.05f, z), v(side + 0.16f, top + 0.03f, z), 0.07f, 0.08f);
        // What is left of the planks above.
        foreach (var (x, yaw) in ((float, float)[])[(-0.74f, 3), (-0.5f, -5), (0.6f, 5)])
            m.at(x, top + 0.13f, 0, yaw, 0, 0, () => m.box(CanvasDark, 0, 0, 0, 0.08f, 0.018f, 0.27f, 0.006f));
        // Warns whoever drives below it, and who looks from above.
        m.box(WreckStripes, 0, top + 0.12f, 0, 0.22f, 0.02f, 0.24f, 0.006f);
        foreach (var z in (float[])[-0.245f, 0.245f]) m.box(Hazard, 0, top + 0.03f, z, 0.46f, 0.055f, 0.012f, 0.004f);
    }

    /// <summary>A heap of slag that something has dug itself through, with a row of thorns around the hole.</summary>
    private static void burrow(Model m)
    {
        m.blend(0, () =>
        {
            // Slabs that lean on each other, the higher the nearer to the middle.
            for (var i = 0; i < 34; i++)
            {
                float turn = i * 137.5f, away = 0.16f * MathF.Sqrt(i), size = 0.34f - 0.003f * i;
                var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
                float x = sin * away * 1.15f, z = cos * away - 0.3f, height = 0.62f * (1 - away * away * 0.95f);
                m.at(x, height, z, turn * 0.7f, 24 * wave(i * 0.29f), 20 * wave(i * 0.43f), () =>
                    m.box(i % 4 == 0 ? Rust : i % 3 == 0 ? Scrap : Charred, 0, 0, 0, size, size * 0.55f, size * 0.8f, 0.035f));
            }

            m.ball(Dark, 0, 0, -0.3f, 1.0f, 0.55f, 0.9f);
            m.ball(Dark, 0, 0.1f, 0.75f, 0.5f, 0.56f, 1.15f, Join.Cut);
        });
        // No light reaches the ground in there.
        m.prism(Dark, 0, 0.012f, 0.12f, 16, 0.52f, 0.5f, 0.014f);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos((i - 4) * 0.36f);
            float x = sin * 0.56f, y = 0.06f + cos * 0.5f;
            m.horn(EmberShell, v(x * 1.1f, y, 0.32f), v(x * 1.05f, y + 0.06f, 0.62f), v(x * 0.6f, y * 0.72f, 0.74f), 0.07f, 0.012f, 5);
        }

        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.25f + 0.5f);
            m.limb(Root, v(sin * 0.5f, 0.5f, cos * 0.4f - 0.35f), v(sin * 1.25f, 0.02f, cos * 1.0f - 0.25f), 0.085f, 0.035f);
        }

        m.ball(Pilot, -0.62f, 0.4f, 0.36f, 0.05f);
        m.ball(Pilot, 0.68f, 0.42f, 0.38f, 0.045f);
        m.ball(Pilot, 0.5f, 0.66f, 0.08f, 0.035f);
    }

    /// <summary>Stones around three burnt logs; its flames are added in the battle.</summary>
    private static void campfire(Model m)
    {
        m.prism(Dark, 0, 0.006f, 0, 11, 0.3f, 0.26f, 0.008f, 0.004f);
        m.ringed(11, 0.29f, i => m.ball(i % 3 == 0 ? Concrete : ConcreteDark, 0, 0.035f, 0, 0.07f, 0.05f + i % 2 * 0.012f, 0.055f));
        for (var i = 0; i < 3; i++)
            m.at(0, 0.07f, 0, i * 60 + 10, 6, 0, () => m.limb(i == 1 ? Scrap : Charred, v(0, 0, -0.24f), v(0, 0.04f, 0.22f), 0.042f, 0.034f));
    }
}
