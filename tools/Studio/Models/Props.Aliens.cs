/*
 * Shapes the remains and growths of aliens as props. Each kind has a method that adds its parts to
 * the Model it is given, and build picks that method by PropKind. The two kinds with a head, bones
 * and skull, share hornedHead at different sizes. What looks irregular comes from fixed numbers
 * and index arithmetic, not from a random source, so a prop keeps its shape from one facing to the
 * next.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

public static partial class Props
{
    /// <summary>Half sunk ribs and the skull of something huge.</summary>
    private static void bones(Model m)
    {
        m.horn(OldBone, v(0, 0.05f, 0.30f), v(0, 0.13f, -0.15f), v(0.06f, 0.01f, -0.75f), 0.055f, 0.02f, 7);
        for (var i = 0; i < 5; i++)
        {
            // Five pairs from z 0.20 back to −0.48. The second pair is the largest: the sizes are
            // 0.87, 1, 0.87, 0.74 and 0.61.
            float z = 0.20f - i * 0.17f, size = 1 - 0.13f * MathF.Abs(i - 1);
            m.both(side =>
            {
                // One rib of the fourth pair is missing, which leaves nine.
                if (side < 0 && i == 3) return;
                m.horn(OldBone, v(0.02f, 0.07f, z), v(0.30f * size, 0.46f * size, z - 0.02f), v(0.28f * size, 0.01f, z - 0.08f), 0.034f, 0.012f, 6);
            });
        }
        m.at(0.04f, 0.10f, 0.52f, 16, 8, 0, () => hornedHead(m));
    }

    private static void hornedHead(Model m, float size = 1)
    {
        // Scales place and radii together, so a part added through it fits a head of any size. The
        // horns below do not go through it and multiply by size themselves.
        void ball(Material material, float x, float y, float z, float rx, float ry, float rz, Join join = Join.Add) =>
            m.ball(material, x * size, y * size, z * size, rx * size, ry * size, rz * size, join);
        m.blend(0.04f, () =>
        {
            ball(OldBone, 0, 0.02f, 0, 0.13f, 0.10f, 0.16f);
            ball(OldBone, 0, -0.02f, 0.15f, 0.075f, 0.055f, 0.11f);
            // The eye sockets are cuts, so they come after the skull and snout they are sunk into.
            ball(Black, 0.065f, 0.06f, 0.09f, 0.036f, 0.036f, 0.036f, Join.Cut);
            ball(Black, -0.065f, 0.06f, 0.09f, 0.036f, 0.036f, 0.036f, Join.Cut);
        });
        m.both(_ => m.horn(OldBone, v(0.10f, 0.05f, -0.04f) * size, v(0.24f, 0.12f, -0.04f) * size, v(0.26f, 0.20f, 0.12f) * size,
            0.036f * size, segments: 4));
    }

    /// <summary>One that lay down on its side: the ribs of one flank stand like a fence around a bent spine.</summary>
    private static void ribs(Model m)
    {
        // The spine is a chain: each limb starts where the previous one ended, and this point just
        // before the first vertebra begins it.
        var last = v(-0.20f, 0.05f, 0.62f);
        for (var i = 0; i < 9; i++)
        {
            // Bend rises from 0 to 1 in the middle and falls back to 0, so x goes from −0.24 to
            // 0.02 and back while z runs from 0.56 to −0.69. The division must be by a float, or
            // along would stay 0 until the last step.
            float along = i / 8f, bend = MathF.Sin(along * MathF.PI);
            var next = v(-0.24f + 0.26f * bend, 0.05f - 0.03f * along, 0.56f - 1.25f * along);
            m.limb(OldBone, last, next, 0.05f - 0.026f * along, 0.048f - 0.026f * along);
            m.ball(OldBone, next.X, next.Y + 0.02f, next.Z, 0.055f - 0.03f * along);
            // Has to come before the continue, or the vertebrae without ribs would drop out of the
            // chain.
            last = next;
            // Only vertebrae 1 to 6 carry a rib. The longest is at 4, where bend is 1; at 1 the
            // size is about 0.72.
            if (i is 0 or > 6) continue;
            var size = 0.55f + 0.45f * bend;
            // Two have broken off and lie where they fell.
            if (i is 2 or 5) m.horn(OldBone, next + v(0.16f, -0.03f, 0), next + v(0.30f, 0, 0.10f), next + v(0.48f, -0.03f, 0.03f), 0.03f, 0.012f, 4);
            else m.horn(OldBone, next, next + v(0.10f, 0.50f * size, -0.03f), next + v(0.44f * size, 0.40f * size, -0.08f), 0.036f, 0.012f, 6);
        }

        m.horn(OldBone, v(-0.34f, 0.03f, 0.20f), v(-0.48f, 0.05f, 0.06f), v(-0.46f, 0.02f, -0.20f), 0.032f, 0.022f, 4);
    }

    /// <summary>A head as large as a barrel, sunk in on one side, with what is left of the neck.</summary>
    private static void skull(Model m)
    {
        // The roll of 14 degrees sinks one side of the head into the ground.
        m.at(0, 0.13f, 0.05f, 0, -4, 14, () => hornedHead(m, 1.6f));
        m.ball(OldBone, 0.06f, 0.03f, -0.36f, 0.075f, 0.06f, 0.05f);
        m.ball(OldBone, 0.13f, 0.02f, -0.50f, 0.065f, 0.05f, 0.045f);
        m.horn(OldBone, v(-0.42f, 0.02f, 0.28f), v(-0.52f, 0.05f, 0.08f), v(-0.46f, 0.02f, -0.16f), 0.034f, 0.02f, 4);
    }

    /// <summary>Roots that creep over the ground, with thorns and a bladder. Dull, so that nobody takes them for an enemy.</summary>
    private static void growth(Model m)
    {
        m.blend(0.06f, () =>
        {
            m.ball(Root, 0, 0.05f, 0, 0.27f, 0.12f, 0.23f);
            m.ball(Root, 0.07f, 0.12f, -0.04f, 0.14f, 0.16f, 0.13f);
            for (var i = 0; i < 7; i++)
            {
                // Seven roots, 51.4 degrees or a seventh of a circle apart, each shifted by 0, 9
                // or 18 degrees. The lengths run 0.42, 0.69, 0.60, 0.51 and then repeat, so
                // neighbours differ.
                float angle = i * 51.4f + i % 3 * 9, length = 0.42f + i * 3 % 4 * 0.09f;
                var last = v(0, 0.05f, 0);
                for (var k = 1; k <= 4; k++)
                {
                    var (sin, cos) = MathF.SinCos((angle + 20 * wave(k * 0.23f + i * 0.3f)) * MathF.PI / 180);
                    var next = v(sin * length * k / 4, 0.045f - 0.011f * k, cos * length * k / 4);
                    // A piece ends as thick as the next begins: the first goes from 0.051 to
                    // 0.040, the second starts at 0.040. Change both numbers together, or the root
                    // gets steps.
                    m.limb(Root, last, next, 0.062f - 0.011f * k, 0.051f - 0.011f * k);
                    last = next;
                }
            }
        });
        m.ball(Pod, 0.09f, 0.22f, 0.02f, 0.095f, 0.10f, 0.095f);
        // Pod and thorns are added outside the blend, so they do not melt into the roots.
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.37f + 2);
            m.horn(Shell, v(sin * 0.17f, 0.10f, cos * 0.15f), v(sin * 0.22f, 0.26f, cos * 0.19f),
                v(sin * 0.34f, 0.30f + i % 2 * 0.09f, cos * 0.26f), 0.034f, segments: 4);
        }
    }

    private static void eggs(Model m)
    {
        m.blend(0.05f, () =>
        {
            m.ball(Root, 0, 0.015f, 0, 0.36f, 0.05f, 0.28f);
            m.ball(Root, 0.22f, 0.01f, 0.12f, 0.22f, 0.04f, 0.18f);
        });
        (float X, float Z, float Size)[] places =
        [
            (-0.16f, -0.06f, 0.12f), (0.04f, -0.12f, 0.14f), (0.00f, 0.11f, 0.105f), (0.22f, 0.02f, 0.115f), (-0.20f, 0.14f, 0.08f),
            (0.30f, 0.18f, 0.07f),
        ];
        foreach (var (x, z, size) in places)
        {
            // The egg's lower end is at 0.03 − 0.15 × size, which is 0.009 for the largest, so
            // each one sits sunk into the bed of roots.
            m.ball(Pod, x, 0.03f + size, z, size * 0.82f, size * 1.15f, size * 0.82f);
            // The yaw is taken from x to make the clutch look uneven: −80 degrees at x −0.16, 20
            // at 0.04. The four thorns bulge outward halfway up and lean back in at about the
            // height of the egg's top.
            m.at(x, 0, z, x * 500, 0, 0, () => m.ringed(4, size * 0.72f, _ =>
                m.horn(Shell, v(0, 0, 0.03f), v(0, size * 1.3f, size * 0.55f), v(0, size * 2.35f, -size * 0.45f), size * 0.26f, segments: 3)));
        }
    }
}
