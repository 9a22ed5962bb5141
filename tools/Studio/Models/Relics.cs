/*
 * Builds large scenery as procedural models: vehicle wrecks, a broken freighter, trees and a
 * giant's bones. Public methods create a Model, fill it through nested callbacks, where at places
 * a group and blend joins or cuts shapes, and return it; private helpers only add to the Model
 * they are handed. hull and tree draw from the caller's Random, freighter and motherTree seed
 * their own, and the two bone models draw nothing. Inserting, dropping or moving a draw can alter
 * whatever is built after it. Both tree methods collect branch tips first and then hand them to
 * crown for foliage and fruit.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>What is painted into a ground: of these no two need to look alike, and none is too large.</summary>
public static partial class Relics
{
    /// <summary>
    /// Leaves and Ashen each have a pale twin, because crown picks between the two colours of a
    /// pair for every tuft.
    /// </summary>
    private static readonly Material
        Hull = new("#523C31", 0.85f, 0.15f, 0.35f, pattern: Pattern.Panels, scale: 0.42f, grime: 1.2f),
        HullPale = new("#7C6C58", 0.8f, 0.1f, 0.35f, pattern: Pattern.Panels, scale: 0.3f, grime: 1.2f),
        Bark = new("#2A2326", 0.9f, pattern: Pattern.Flesh, second: "#151215", softness: 0.1f),
        Leaves = new("#2E2A30", 0.95f, softness: 0.2f),
        LeavesPale = new("#4C302E", 0.95f, softness: 0.25f),
        Ashen = new("#6A5C58", 0.95f, softness: 0.3f),
        AshenPale = new("#8A7A72", 0.95f, softness: 0.3f),
        FrozenBone = new("#A8B2AE", 0.7f, pattern: Pattern.Bone, second: "#5E7076", grime: 0.8f),
        Fruit = new("#C9A86A", 0.4f, light: 0.10f, pattern: Pattern.Sac, second: "#7A5A48", softness: 0.6f);

    /// <summary>A vehicle that has stood in a yard for years: each has lost something else.</summary>
    public static Model hull(Random random, float facing)
    {
        var m = new Model(facing);
        // Rust stands in the list twice, so it comes up in two draws of seven. The paint is drawn
        // even for press, which picks its own colours.
        Material[] paints = [Rust, Scrap, FadedRed, FadedAmber, FadedBlue, Charred, Rust];
        var paint = paints[random.Next(paints.Length)];
        // Next(6) yields 0 to 5 and the default takes 3, 4 and 5: half of the hulls are a single
        // truck, and a sixth each are pressed blocks, a tanker or two trucks stacked.
        switch (random.Next(6))
        {
            case 0:
                press(m, random);
                break;
            case 1:
                tanker(m, paint, random);
                break;
            case 2:
                truck(m, paint, random);
                // The upper truck is raised by 0.42 and built at nine tenths of the size. Its
                // paint is a fresh draw, so both can still match.
                m.at(0.05f, 0.42f, -0.08f, 24 - random.Next(48), random.Next(10) - 5, 8, () => truck(m, paints[random.Next(paints.Length)], random, 0.9f));
                break;
            default:
                truck(m, paint, random);
                break;
        }

        // None to three loose pieces, 0.45 to 0.75 away from the middle. i counts down, so three
        // pieces come as scrap, tyre, scrap, and a single one is scrap.
        for (var i = random.Next(4); i > 0; i--)
        {
            float angle = random.NextSingle() * MathF.Tau, away = 0.45f + 0.3f * random.NextSingle();
            // The callback reads i, which is one variable for the whole loop, so it has to run
            // inside at, before i is lowered. Other callbacks that use a for counter depend on the
            // same.
            m.at(MathF.Sin(angle) * away, 0.03f, MathF.Cos(angle) * away, random.Next(360), random.Next(16), random.Next(16), () =>
            {
                if (i % 2 == 0) m.cylinder(Rubber, 0, 0.02f, 0, 0.1f, 0.04f, 0.02f);
                else m.box(Scrap, 0, 0, 0, 0.06f + 0.1f * random.NextSingle(), 0.012f, 0.1f, 0.006f);
            });
        }

        return m;
    }

    /// <summary>
    /// Adds one truck to m. size scales the width and length of the body but neither its heights
    /// nor the wheel radius. Before scaling the length is 0.42 to 0.60; lean is -6, 0 or 6 degrees.
    /// </summary>
    private static void truck(Model m, Material paint, Random random, float size = 1)
    {
        float length = (0.42f + 0.18f * random.NextSingle()) * size, lean = random.Next(3) * 6 - 6;
        bool hasCabin = random.Next(4) > 0, isOpen = random.Next(3) > 0;
        m.at(0, 0.02f, 0, 0, random.Next(9) - 4, lean, () =>
        {
            // The body comes first and the cuts follow in the same blend: a load bed in two trucks
            // of three, then a dent in one flank, with the side settled by an even draw.
            m.blend(0, () =>
            {
                m.wedge(paint, 0, 0.20f, -0.05f, 0.25f * size, 0.11f, length, 0.21f * size, length * 0.9f, 0, 0.02f);
                if (isOpen) m.box(Charred, 0, 0.34f, -0.2f, 0.17f * size, 0.13f, length * 0.5f, 0.02f, Join.Cut);
                m.ball(Charred, random.Next(2) == 0 ? 0.27f : -0.27f, 0.28f, random.NextSingle() * 0.5f - 0.3f, 0.13f, join: Join.Cut);
            });
            if (hasCabin)
            {
                m.wedge(paint, 0, 0.38f, length * 0.5f, 0.2f * size, 0.09f, 0.16f, 0.16f * size, 0.1f, -0.03f, 0.02f);
                m.box(Black, 0, 0.39f, length * 0.5f + 0.15f, 0.14f * size, 0.045f, 0.03f, 0.01f);
            }
            else m.box(Gunmetal, 0.03f, 0.33f, length * 0.55f, 0.1f, 0.06f, 0.1f);

            // Six wheel places: i % 2 picks the side and i / 2 - 1 the row, so i = 5 lands at x
            // -0.26 in row +1, the cabin's end. Each place stays empty with a chance of one in
            // three, and then draws no angle either.
            for (var i = 0; i < 6; i++)
            {
                if (random.Next(3) == 0) continue;
                float side = i % 2 == 0 ? 0.26f : -0.26f, z = (i / 2 - 1) * length * 0.72f;
                m.at(side * size, 0.1f, z, random.Next(20) - 10, 0, 90, () => m.cylinder(Rubber, 0, 0, 0, 0.112f, 0.045f, 0.02f));
            }
        });
    }

    /// <summary>Hulls pressed to blocks, two or three on a heap.</summary>
    private static void press(Model m, Random random)
    {
        Material[] paints = [Rust, FadedRed, Scrap, FadedAmber, FadedBlue];
        // The bound is drawn anew on each pass. Four blocks are certain, a fifth follows in two
        // cases of three, and a sixth needs a draw of 2; i = 6 can't pass.
        for (var i = 0; i < 4 + random.Next(3); i++)
        {
            // The first four blocks take the corners of a square, x ±0.21 and z ±0.23. From i = 4
            // on they lie on top at 0.43, with x shrunk to ±0.063 so that they rest near the
            // middle.
            float x = (i % 2 - 0.5f) * 0.42f, z = (i / 2 % 2 - 0.5f) * 0.46f;
            m.at(i >= 4 ? x * 0.3f : x, i >= 4 ? 0.43f : 0.14f, i >= 4 ? 0.05f : z, random.Next(24) - 12, random.Next(8) - 4, 0, () =>
            {
                m.box(paints[(i + random.Next(3)) % paints.Length], 0, 0, 0, 0.18f, 0.14f, 0.2f, 0.035f);
                // Both darker boxes are pushed off centre until they break through the painted
                // one: 0.05 + 0.14 reaches 0.19 against its 0.18, and the gunmetal box does the
                // same on the other side.
                m.box(Charred, 0.05f, 0.02f, 0, 0.14f, 0.125f, 0.205f, 0.02f);
                m.box(Gunmetal, -0.04f, -0.04f, 0.02f, 0.15f, 0.11f, 0.195f, 0.02f);
            });
        }
    }

    /// <summary>
    /// Adds a chassis, a holed tank, three hoops and up to four wheels. A cylinder's axis is
    /// upright until it is turned, so a pitch of 90 to 94 degrees lays the tank along z.
    /// </summary>
    private static void tanker(Model m, Material paint, Random random)
    {
        m.box(Charred, 0, 0.14f, 0, 0.2f, 0.04f, 0.62f);
        m.at(0, 0.33f, -0.08f, 0, 90 + random.Next(5), 0, () => m.blend(0, () =>
        {
            m.cylinder(paint, 0, 0, 0, 0.2f, 0.46f, 0.06f);
            m.ball(Charred, 0.1f, 0.1f - 0.3f * random.NextSingle(), -0.2f, 0.15f, join: Join.Cut);
        }));
        // At a radius of 0.212 the hoops stand out from the tank's 0.2; at an equal radius they
        // would vanish into its skin.
        foreach (var z in (float[])[-0.38f, 0, 0.3f]) m.at(0, 0.33f, z, 0, 90, 0, () => m.cylinder(Gunmetal, 0, 0, 0, 0.212f, 0.014f, 0.004f));
        m.both(side =>
        {
            // The wheel on the positive side is certain, the one opposite is there half the time.
            // The || stops early, so only the other side uses up a draw.
            if (side > 0 || random.Next(2) == 0) m.at(0.23f, 0.1f, -0.36f, 0, 0, 90, () => m.cylinder(Rubber, 0, 0, 0, 0.112f, 0.045f, 0.02f));
            m.at(0.23f, 0.1f, 0.3f, 12, 0, 90, () => m.cylinder(Rubber, 0, 0, 0, 0.112f, 0.045f, 0.02f));
        });
    }

    /// <summary>The largest hull of the yard, broken in two: engines, a gap of bare ribs, and the bow that has rolled aside.</summary>
    public static Model freighter(float facing)
    {
        var m = new Model(facing);
        // The fixed seed makes the wreck the same on every call. The stern, the bow and the
        // scattered plates share this one sequence, so another draw in the stern also changes the
        // bow.
        var random = new Random(5);
        Material[] cargo = [FadedBlue, FadedRed, FadedAmber, Scrap];
        m.at(0, 0, -1.75f, 0, 0, 3, () =>
        {
            m.blend(0, () =>
            {
                m.wedge(Hull, 0, 0.42f, 0, 1.02f, 0.42f, 1.45f, 0.78f, 1.4f, 0, 0.03f);
                m.box(Charred, 0, 0.72f, 0.62f, 0.64f, 0.46f, 0.75f, 0.02f, Join.Cut);
                // Where it broke, plates are torn at all angles.
                for (var i = 0; i < 9; i++)
                    m.at(-1 + i * 0.25f, 0.1f + 0.8f * random.NextSingle(), 1.42f, random.Next(70) - 35, random.Next(40) - 20, random.Next(90), () =>
                        m.box(Charred, 0, 0, 0.05f, 0.15f, 0.17f, 0.26f, 0.01f, Join.Cut));
                m.ball(Charred, 1.02f, 0.55f, -0.1f, 0.3f, 0.22f, 0.42f, Join.Cut);
                m.ball(Charred, -0.62f, 0.9f, -0.35f, 0.24f, 0.2f, 0.36f, Join.Cut);
            });
            // Two columns in three rows. The height cycles through 0.34, 0.40 and 0.46 by i % 3,
            // so neighbours don't line up, and i % 4 starts the colours over at the fifth crate.
            for (var i = 0; i < 6; i++)
                m.at((i % 2 - 0.5f) * 0.58f, 0.34f + 0.06f * (i % 3), 0.08f + i / 2 * 0.42f, random.Next(30) - 15, 0, random.Next(14) - 7, () =>
                    m.box(cargo[i % 4], 0, 0, 0, 0.24f, 0.12f, 0.17f, 0.012f));
            foreach (var z in (float[])[-0.2f, 0.28f, 0.74f, 1.18f]) m.rod(Gunmetal, v(-0.72f, 0.85f, z), v(0.72f, 0.85f, z + 0.05f), 0.03f);
            m.box(HullPale, 0.08f, 0.94f, -0.86f, 0.56f, 0.13f, 0.36f, 0.02f);
            m.box(HullPale, 0.14f, 1.15f, -0.92f, 0.36f, 0.1f, 0.25f, 0.02f);
            m.box(Black, 0.14f, 1.17f, -0.67f, 0.3f, 0.045f, 0.015f, 0.004f);
            m.cylinder(Gunmetal, -0.32f, 1.1f, -0.95f, 0.09f, 0.09f);
            m.rod(Gunmetal, v(0.34f, 1.2f, -0.95f), v(0.62f, 1.7f, -1.15f), 0.02f);
            m.both(side =>
            {
                // Two engines a side. side enters the length, 0.26 on the positive side and 0.14
                // on the other, so the two pairs differ although both repeats the same code.
                foreach (var x in (float[])[0.32f, 0.78f])
                    m.at(x, 0.4f, -1.52f, 0, 90, 0, () => m.blend(0, () =>
                    {
                        m.cylinder(Gunmetal, 0, 0, 0, 0.21f, 0.2f + 0.06f * side, 0.02f);
                        m.cylinder(Black, 0, -0.14f, 0, 0.155f, 0.2f, 0.01f, Join.Cut);
                    }));
                m.at(1.3f, 0.2f, -0.75f, 0, 0, -14, () => m.wedge(Hull, 0, 0, 0, 0.42f, 0.035f, 0.42f, 0.4f, 0.26f, -0.12f, 0.01f));
                m.limb(Gunmetal, v(0.99f, 0.62f, -1.3f), v(0.95f, 0.62f, 0.9f), 0.035f, 0.035f);
            });
        });
        // What held both halves together.
        m.limb(Gunmetal, v(0, 0.08f, -0.4f), v(0.12f, 0.06f, 2f), 0.1f, 0.07f);
        for (var i = 0; i < 6; i++)
        {
            // i * 5 % 4 runs 0, 1, 2, 3, 0, 1, which gives rib heights of 0.98, 0.82, 0.66, 0.50,
            // 0.98 and 0.82.
            float z = -0.05f + i * 0.32f, high = 0.98f - 0.16f * (i * 5 % 4);
            m.both(side =>
            {
                // One rib is missing on each side, at different places, which leaves ten of
                // twelve. The return only ends the callback for that side.
                if ((side > 0 && i == 3) || (side < 0 && i == 5)) return;
                m.horn(WreckDark, v(0.1f, 0.06f, z), v(1.25f, 0.04f, z + 0.03f), v(0.82f, high, z + 0.03f * i * side), 0.05f, 0.04f, 7);
            });
        }

        // The bow has its own frame, turned by 19 and rolled by -16 degrees. Its torn edge is at
        // negative z, facing the stern, so the cuts sit there.
        m.at(0.35f, 0, 2.75f, 19, 0, -16, () =>
        {
            m.blend(0, () =>
            {
                m.wedge(Hull, 0, 0.38f, 0, 0.9f, 0.4f, 0.95f, 0.62f, 0.85f, -0.06f, 0.03f);
                m.wedge(Hull, 0, 0.35f, 1.05f, 0.8f, 0.36f, 0.55f, 0.5f, 0.2f, -0.25f, 0.05f);
                m.box(Charred, 0, 0.4f, -0.85f, 0.66f, 0.27f, 0.55f, 0.02f, Join.Cut);
                for (var i = 0; i < 8; i++)
                    m.at(-0.9f + i * 0.26f, 0.15f + 0.7f * random.NextSingle(), -0.95f, random.Next(70) - 35, random.Next(40) - 20, random.Next(90), () =>
                        m.box(Charred, 0, 0, 0, 0.14f, 0.16f, 0.24f, 0.01f, Join.Cut));
                m.ball(Charred, 0.42f, 0.8f, 0.25f, 0.2f, 0.2f, 0.3f, Join.Cut);
            });
            m.box(Gunmetal, -0.05f, 0.82f, 0.5f, 0.16f, 0.06f, 0.12f);
            m.cylinder(Gunmetal, -0.2f, 0.83f, -0.25f, 0.12f, 0.04f);
        });
        for (var i = 0; i < 34; i++)
        {
            // Multiplying two draws favours small plates: sizes run from 0.04 to 0.17, but the
            // mean is only about 0.07.
            float x = random.NextSingle() * 4f - 2f, z = random.NextSingle() * 3.4f - 1, size = 0.04f + 0.13f * random.NextSingle() * random.NextSingle();
            m.at(x, 0.03f, z, random.Next(360), random.Next(40) - 20, random.Next(40) - 20, () =>
                m.box(i % 3 == 0 ? Hull : i % 3 == 1 ? Scrap : Charred, 0, 0, 0, size, 0.016f, size * 0.6f, 0.006f));
        }

        return m;
    }

    /// <summary>A tree of the orchard. The bare ones have been eaten from below.</summary>
    public static Model tree(Random random, float facing)
    {
        var m = new Model(facing);
        var tips = new List<Vector3>();
        // One tree in five is bare. It gets a twig at each elbow, no tufts, and fewer fruits.
        bool isBare = random.Next(5) == 0;
        float high = 0.42f + 0.16f * random.NextSingle(), lean = 0.12f * random.NextSingle();
        var fork = v(lean, high, 0);
        m.blend(0.05f, () =>
        {
            m.limb(Bark, v(0, 0, 0), fork, 0.085f, 0.06f);
            // Each pass makes a root and a branch in one direction. 1.256 is about a fifth of a
            // full turn, and the jitter of up to 0.7 stays below that step, so the branches keep
            // their order around the trunk.
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 1.256f + random.NextSingle() * 0.7f);
                var reach = 0.22f + 0.2f * random.NextSingle();
                m.limb(Bark, v(0, 0.09f, 0), v(sin * reach, 0, cos * reach), 0.055f, 0.014f);
                reach = 0.24f + 0.2f * random.NextSingle();
                var tip = fork + v(sin * reach, 0.14f + 0.22f * random.NextSingle(), cos * reach);
                // The elbow is the midpoint lowered by 0.05, so the branch sags before it rises.
                // Both limbs have radius 0.034 there and meet without a step.
                var elbow = (fork + tip) / 2 + v(0, -0.05f, 0);
                m.limb(Bark, fork, elbow, 0.05f, 0.034f);
                m.limb(Bark, elbow, tip, 0.034f, 0.014f);
                tips.Add(tip);
                // (cos, -sin) is at right angles to the branch's own (sin, cos), so the twig
                // sticks out sideways.
                if (isBare) m.limb(Bark, elbow, elbow + v(cos * 0.16f, 0.12f, -sin * 0.16f), 0.022f, 0.007f);
            }
        });
        // tips is filled inside the blend callback, so crown has to come after it. A size of 0
        // suppresses the tufts, and the fruit value of 1 or 3 is a chance in four.
        crown(m, random, tips, isBare ? 0 : 0.15f, isBare ? 1 : 3);
        return m;
    }

    /// <summary>
    /// Dresses every tip with tufts and perhaps one fruit. isOld doubles the tufts from 13 to 26,
    /// makes each smaller and switches to the ashen colours.
    /// </summary>
    private static void crown(Model m, Random random, List<Vector3> tips, float size, int fruit, bool isOld = false)
    {
        var (dark, pale) = isOld ? (Ashen, AshenPale) : (Leaves, LeavesPale);
        foreach (var tip in tips)
        {
            // Small tufts that grow into each other; the light ones on top.
            var tufts = isOld ? 26 : 13;
            for (var k = 0; k < tufts && size > 0; k++)
            {
                // Steps of 2.4 radians, close to the golden angle, with a radius that grows as the
                // square root of k spread the tufts evenly over a disc. At size 0.15 the last of
                // 13 lies about 0.195 from the tip.
                var (sin, cos) = MathF.SinCos(k * 2.4f);
                var spot = tip + v(sin * MathF.Sqrt(k / (float)tufts), 0.42f * random.NextSingle() - 0.1f, cos * MathF.Sqrt(k / (float)tufts)) * (size * 1.35f);
                var leaf = size * (0.22f + 0.26f * random.NextSingle()) * (isOld ? 0.6f : 1);
                m.at(spot.X, spot.Y, spot.Z, random.Next(360), random.Next(50) - 25, random.Next(50) - 25, () =>
                    m.ball(spot.Y > tip.Y + 0.15f * size || k % 4 == 0 ? pale : dark, 0, 0, 0, leaf * 1.25f, leaf * 0.42f, leaf * 0.8f));
            }

            // Next(4) gives 0 to 3, so fruit = 3 lets three tips in four bear one and fruit = 1
            // only one in four.
            if (random.Next(4) >= fruit) continue;
            var hang = tip + v(random.NextSingle() - 0.5f, -0.1f, random.NextSingle() - 0.7f) * 0.2f;
            m.ball(Fruit, hang.X, hang.Y + 0.08f, hang.Z, 0.04f, 0.05f, 0.04f);
        }
    }

    /// <summary>What all others grew from: the one pale crown among black ones.</summary>
    public static Model motherTree(float facing)
    {
        var m = new Model(facing);
        // A fixed seed, so this tree has the same shape on each call.
        var random = new Random(8);
        var tips = new List<Vector3>();
        m.blend(0.14f, () =>
        {
            m.limb(Bark, v(0, 0, 0), v(0.05f, 0.75f, 0), 0.44f, 0.3f);
            m.limb(Bark, v(0.05f, 0.75f, 0), v(-0.05f, 1.25f, 0), 0.3f, 0.24f);
            // Nine roots, 0.698 radians or about a ninth of a turn apart. Each is a chain of six
            // limbs that starts inside the trunk and bends through the sine added to its angle.
            for (var i = 0; i < 9; i++)
            {
                float angle = i * 0.698f + 0.25f * random.NextSingle(), length = 1.5f + 0.9f * random.NextSingle();
                var last = v(0, 0.25f, 0);
                for (var k = 1; k <= 6; k++)
                {
                    var (sin, cos) = MathF.SinCos(angle + 0.32f * MathF.Sin(k * 1.3f + i));
                    var next = v(sin * length * k / 6, 0.16f * (1 - k / 6f) + (k % 2 == 0 ? 0.035f : -0.02f), cos * length * k / 6);
                    // Starting from 1.1 rather than 1 keeps the radius above zero: at k = 6 both
                    // ends still come to 0.016.
                    m.limb(Bark, last, next, 0.16f * (1.1f - k / 6f), 0.16f * (1.1f - (k + 1) / 7f));
                    last = next;
                }
            }
        });
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.785f + 0.4f * random.NextSingle());
            float reach = 0.75f + 0.45f * random.NextSingle();
            var tip = v(sin * reach, 1.55f + 0.45f * random.NextSingle(), cos * reach);
            m.horn(Bark, v(0, 1.1f, 0), v(sin * reach * 0.6f, 1.3f, cos * reach * 0.6f), tip, 0.13f, 0.04f, 6);
            tips.Add(tip);
            // Each bough yields a second tip 0.3 to its side, so eight boughs give sixteen. With
            // the five of the inner loop, crown gets 21 tips and places 546 tufts.
            tips.Add(tip + v(cos * 0.3f, 0.05f, -sin * 0.3f));
        }

        // The middle of the crown is thinner, so that the fork shows through.
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.257f + 0.9f);
            var tip = v(sin * 0.42f, 1.95f + 0.12f * (i % 2), cos * 0.42f);
            m.limb(Bark, v(0, 1.2f, 0), tip, 0.09f, 0.03f);
            tips.Add(tip);
        }

        crown(m, random, tips, 0.24f, 3, isOld: true);
        // It has a mouth, which nobody believes who hasn't seen it.
        m.ball(Black, 0.02f, 0.5f, -0.36f, 0.13f, 0.24f, 0.1f);
        for (var i = 0; i < 5; i++)
            m.ball(Fruit, 0.05f * (i - 2), 0.38f + 0.05f * (i % 2), -0.45f, 0.03f, 0.04f, 0.03f);
        return m;
    }

    /// <summary>What of the frozen giant rises above the ice: its ribs still close over what was its heart, but for two that broke.</summary>
    public static Model thawedRibs(float facing)
    {
        var m = new Model(facing);
        for (var i = 0; i < 5; i++)
        {
            // along takes the values 3/21, 6/21 up to 15/21, which are points of the spine in
            // frozenGiant. The formulas for spine and z repeat those used there, so change both
            // together or the ribs leave the backbone.
            float along = (3 + i * 3) / 21f, size = MathF.Sin(0.8f + i * 0.46f), z = 1.6f - 3.9f * along;
            var spine = 0.85f * MathF.Sin(along * 5.2f) * (0.35f + along);
            foreach (var side in (float[])[-1, 1])
            {
                // Turns rib measures into model space. away and high grow with the rib's size,
                // back doesn't, and side flips only away, so the curved spine itself isn't
                // mirrored.
                Vector3 at(float away, float high, float back) => v(spine + side * away * size, high * size, z - back);
                // The broken ribs are i = 3 on the negative side and i = 1 on the positive one;
                // their horns end at 0.62 of the size instead of curving inwards to 1.55.
                if (i == (side < 0 ? 3 : 1)) m.horn(FrozenBone, at(0.72f, -0.1f, 0), at(0.95f, 0.3f, 0), at(1.0f, 0.62f, 0.05f), 0.105f, 0.05f, 6);
                else m.horn(FrozenBone, at(0.72f, -0.1f, 0), at(1.45f, 1.25f, 0.05f), at(0.12f, 1.55f, 0.22f), 0.105f, 0.028f, 10);
            }
        }

        return m;
    }

    /// <summary>Far larger than anything that walks today. Only its shape comes through the ice.</summary>
    public static Model frozenGiant(float facing)
    {
        var m = new Model(facing);
        var last = v(0, 0.1f, 1.8f);
        for (var i = 0; i < 22; i++)
        {
            // The sine swells and then dies away: thick is about 0.155 at the first joint, peaks
            // near 0.29 and ends at 0.03, the constant that keeps the tail from vanishing.
            float along = i / 21f, thick = 0.26f * MathF.Sin(0.5f + along * 2.64f) + 0.03f;
            var next = v(0.85f * MathF.Sin(along * 5.2f) * (0.35f + along), 0.1f, 1.6f - 3.9f * along);
            m.limb(OldBone, last, next, thick * 0.55f, thick * 0.5f);
            m.ball(OldBone, next.X, 0.16f, next.Z, thick * 0.8f, thick, 0.06f);
            // Ribs grow from joints 2 to 16, fifteen pairs, leaving neck and tail free.
            if (i is > 1 and < 17)
                m.both(side =>
                {
                    var size = 1.25f * MathF.Sin(0.35f + along * 2.9f);
                    // both mirrors what is drawn, so the spine's x is multiplied by side first. On
                    // the negative side the two flips cancel, and both ribs start at the same
                    // joint.
                    m.horn(OldBone, next with { X = side * next.X }, v(side * next.X + 0.42f * size, 0.2f, next.Z - 0.02f),
                        v(side * next.X + 0.72f * size, 0.08f, next.Z - 0.36f), 0.06f, 0.02f, 5);
                });
            last = next;
        }

        // The skull gets its own blend, so its two balls flow together and the eye sockets are cut
        // from them last.
        m.blend(0.08f, () =>
        {
            m.ball(OldBone, 0, 0.12f, 1.95f, 0.42f, 0.2f, 0.48f);
            m.ball(OldBone, 0, 0.1f, 2.45f, 0.24f, 0.14f, 0.42f);
            m.both(_ => m.ball(Black, 0.22f, 0.26f, 2.1f, 0.11f, 0.12f, 0.13f, Join.Cut));
        });
        m.both(_ => m.horn(OldBone, v(0.3f, 0.12f, 1.8f), v(0.85f, 0.15f, 1.7f), v(0.95f, 0.1f, 2.5f), 0.1f, 0.02f, 6));
        return m;
    }
}
