/*
 * Builds the boiling house with its salt cones and the gutters that lead to it, as one model.
 * build() places the house, which is modelled around its own middle, then the cones and gutters in
 * the model's coordinates. One random source with a fixed seed runs through the cones, so each
 * build gives the same heaps, but a cone added early in the list changes the shape of those after
 * it.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Where the brine of the pans is boiled down. The salt is tipped to cones beside it.</summary>
public static class BoilingHouse
{
    private static readonly Material
        Salt = new("#A39D90", 0.98f, grime: 0.5f),
        Wall = new("#9A8F7C", 0.9f, pattern: Pattern.Concrete, grime: 1),
        Roof = new("#6E8B86", 0.75f, 0.1f, 0.8f, pattern: Pattern.Slats, grime: 1),
        RoofRust = new("#7A5240", 0.85f, 0.1f, 0.8f, pattern: Pattern.Slats, grime: 1.2f),
        Brick = new("#6E4434", 0.9f, grime: 1.3f),
        Planks = new("#6A5844", 0.95f, grime: 1);

    public static Model build(float facing)
    {
        var m = new Model(facing);
        m.at(4.1f, 0, 0.55f, 0, 0, 0, () => house(m));
        var random = new Random(2);
        (float X, float Z, float Size)[] cones = [(2.2f, -2.75f, 0.62f), (3.6f, -2.45f, 0.78f), (5.0f, -2.2f, 0.6f), (4.7f, -3.35f, 0.42f), (6.0f, -1.7f, 0.36f)];
        foreach (var (x, z, size) in cones) cone(m, random, x, z, size);

        // Gutters on trestles bring the brine in.
        for (var i = 0; i < 5; i++)
        {
            // Each length of gutter is 2 * 0.42 = 0.84 long and they are 0.8 apart, so they
            // overlap by 0.04 and leave no gap.
            m.box(Planks, 2.75f - i * 0.8f, 0.34f, 2.28f, 0.42f, 0.02f, 0.09f, 0.005f);
            m.box(Planks, 2.75f - i * 0.8f, 0.38f, 2.37f, 0.42f, 0.045f, 0.015f, 0.005f);
            m.box(Planks, 2.75f - i * 0.8f, 0.38f, 2.19f, 0.42f, 0.045f, 0.015f, 0.005f);
            // The two legs lean toward each other and meet the gutter's floor at 0.34.
            m.rod(Planks, v(2.4f - i * 0.8f, 0, 2.14f), v(2.4f - i * 0.8f, 0.34f, 2.24f), 0.022f);
            m.rod(Planks, v(2.4f - i * 0.8f, 0, 2.42f), v(2.4f - i * 0.8f, 0.34f, 2.32f), 0.022f);
        }

        return m;
    }

    private static void house(Model m)
    {
        m.box(ConcreteDark, 0, 0.05f, 0, 1.05f, 0.06f, 1.3f);
        m.box(Wall, 0, 0.42f, 0, 0.86f, 0.4f, 1.1f, 0.015f);
        // A steep roof, open along its ridge for the steam.
        m.both(side =>
        {
            m.at(0.5f, 0.98f, 0, 0, 0, -33, () =>
            {
                m.box(Roof, 0, 0, 0, 0.54f, 0.025f, 1.24f, 0.006f);
                // Mirroring turns only x around, so the side is used to put the rusty patch at
                // opposite ends of the two slopes.
                m.box(RoofRust, 0.04f, 0.012f, side * 0.5f, 0.48f, 0.022f, 0.3f, 0.006f);
                for (var i = 0; i < 5; i++) m.box(Gunmetal, 0, 0.032f, -1 + i * 0.5f, 0.535f, 0.012f, 0.014f, 0.003f);
            });
            m.box(Planks, 0.16f, 1.3f, 0, 0.016f, 0.12f, 0.85f, 0.004f);
        });
        // A cap above the ridge, resting on the planks at both sides of the opening.
        m.box(Roof, 0, 1.45f, 0, 0.26f, 0.022f, 0.95f, 0.005f);
        m.wedge(Wall, 0, 1.0f, 0, 0.8f, 0.2f, 1.08f, 0.2f, 1.06f);
        foreach (var z in (float[])[-0.65f, 0.65f])
        {
            m.cylinder(Brick, 1.12f, 1.1f, z, 0.13f, 1.1f, 0.01f);
            m.cylinder(Charred, 1.12f, 2.2f, z, 0.15f, 0.07f, 0.01f);
            m.cylinder(FadedWhite, 1.12f, 1.75f, z, 0.135f, 0.1f, 0.004f);
        }

        m.box(Black, 0, 0.34f, -1.1f, 0.26f, 0.3f, 0.02f, 0.005f);
        m.box(AmberLamp, 0, 0.74f, -1.14f, 0.09f, 0.02f, 0.02f, 0.005f);
        // Not mirrored: the windows are in the wall at negative x only.
        foreach (var z in (float[])[-0.7f, 0, 0.7f]) m.box(Windows, -0.865f, 0.5f, z, 0.01f, 0.11f, 0.17f, 0.004f);
    }

    private static void cone(Model m, Random random, float x, float z, float size) => m.blend(0.12f * size, () =>
    {
        // Its foot is at size * (0.38 - 0.42), a little below the ground, so no gap shows under
        // it.
        m.prism(Salt, x, size * 0.38f, z, 16, size * 0.95f, size * 0.06f, size * 0.42f, 0.03f);
        // Its foot has slipped here and there.
        for (var i = 0; i < 4; i++)
        {
            // A quarter turn for each slip plus at most 1 radian, so the four never change places.
            // They lie 0.6 to 0.75 of the size out, and with their own radius of 0.34 they can
            // reach past the foot at 0.95.
            var (sin, cos) = MathF.SinCos(i * 1.57f + random.NextSingle());
            var reach = size * (0.6f + 0.15f * random.NextSingle());
            m.ball(Salt, x + sin * reach, 0, z + cos * reach, size * 0.34f, size * 0.2f, size * 0.34f);
        }
    });
}
