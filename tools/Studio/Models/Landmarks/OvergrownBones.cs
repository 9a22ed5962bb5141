/*
 * Lays a skeleton along one curve, the local function spine. Build walks it from 0 to 1, joins
 * each point to the last, and adds ribs and moss on the way; then it places the skull, the ferns
 * and loose tufts. One Random with a fixed seed serves the ferns and tufts in turn, so an added or
 * moved draw changes all that come after it.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Something large lay down here long ago, and the forest has begun to wear it.</summary>
public static class OvergrownBones
{
    private static readonly Material
        Bones = new("#A59A7E", 0.8f, pattern: Pattern.Bone, second: "#5C5A3C", grime: 0.9f),
        Moss = new("#4A5A30", 0.95f, softness: 0.3f),
        MossDark = new("#2C3A24", 0.95f, softness: 0.2f),
        Spores = new("#E8A23C", 0.4f, light: 0.7f, softness: 0.6f);

    public static Model build(float facing)
    {
        var m = new Model(facing);
        var random = new Random(6);
        const int joints = 26;
        var last = spine(0);
        for (var i = 1; i <= joints; i++)
        {
            var along = i / (float)joints;
            var next = spine(along);
            // The sine runs from 0.5 to 3 radians, so the spine swells to about 0.17 near along =
            // 0.43 and thins to about 0.04 at the tail.
            var thick = 0.15f * MathF.Sin(0.5f + along * 2.5f) + 0.02f;
            m.limb(Bones, last, next, thick * 0.6f, thick * 0.55f);
            m.ball(Bones, next.X, next.Y + thick * 0.5f, next.Z, thick * 0.55f, thick * 1.05f, thick * 0.8f);
            // Joints 4 to 18 carry ribs. The direction next - last must be taken before last moves
            // on.
            if (i is > 3 and < 19) ribs(m, next, next - last, i, along);
            if (i % 3 == 0) tuft(m, random, next + v(0, thick, 0), thick * 1.5f);
            last = next;
        }

        m.at(-3.05f, 0.32f, -0.1f, -82, -6, 10, () => skull(m));
        foreach (var (x, z) in ((float, float)[])[(-1.9f, -0.75f), (-1.1f, 0.95f), (-0.2f, -0.95f), (0.5f, 0.15f), (1.2f, 1.25f), (1.7f, -0.6f), (2.7f, 0.35f), (-2.3f, 0.85f), (-0.6f, 0.1f)])
            m.at(x, 0, z, random.Next(360), 0, 0, () => Fern.grow(m, random));
        for (var i = 0; i < 26; i++)
        {
            var along = random.NextSingle();
            // The point is scattered up to 1.1 to either side of the spine, then its height is
            // replaced, so the tuft grows on the ground and not on the bone.
            var foot = spine(along) + v(0.3f * (random.NextSingle() - 0.5f), 0, (random.NextSingle() - 0.5f) * 2.2f);
            tuft(m, random, foot with { Y = 0.02f }, 0.1f + 0.14f * random.NextSingle());
        }

        return m;

        // X runs evenly from -2.45 to 3.25. The height peaks at 0.28 and sinks almost to the
        // ground at the tail, while the cubic term swings the tail aside.
        static Vector3 spine(float along) => v(-2.45f + 5.7f * along, 0.30f * MathF.Sin(0.5f + 2.5f * along) - 0.02f, 0.42f * MathF.Sin(along * 4.6f) + 0.9f * along * along * along);
    }

    private static void ribs(Model m, Vector3 root, Vector3 way, int i, float along)
    {
        var size = 1.15f * MathF.Sin(0.55f + along * 3.1f);
        // The way along the spine is turned a quarter and flattened, so ribs spread level even
        // where the spine climbs. Its length can't be zero, since x advances about 0.22 at each
        // joint.
        var aside = Vector3.Normalize(v(-way.Z, 0, way.X));
        foreach (var side in (float[])[-1, 1])
        {
            // A few have broken; they lie where they fell.
            var isBroken = (i * 5 + (side > 0 ? 2 : 0)) % 11 == 0;
            // The remainder test picks three broken ribs: joint 11 on side -1, joints 4 and 15 on
            // side 1. These bend only 0.1 above the root and reach out to 1.25 of size, where
            // whole ones arch high and come down at 0.86.
            Vector3 away = aside * side, bend = root + away * (0.72f * size) + v(0.06f, isBroken ? 0.1f : 1.15f * size, 0);
            var tip = root + away * (isBroken ? 1.25f : 0.86f) * size + v(0.12f, 0, 0);
            m.horn(Bones, root, bend, tip with { Y = 0.01f }, 0.068f, 0.022f, 7);
            if ((i + (side > 0 ? 1 : 0)) % 3 == 0)
                m.ball(Moss, (root.X + bend.X) / 2, bend.Y * 0.56f + 0.08f, (root.Z + bend.Z) / 2, 0.075f, 0.05f, 0.16f);
        }
    }

    private static void skull(Model m)
    {
        // The black balls cut eye sockets and nostrils into the bone of this blend; horns and
        // teeth are added after it and keep their own edges.
        m.blend(0.07f, () =>
        {
            m.ball(Bones, 0, 0.06f, 0, 0.40f, 0.30f, 0.46f);
            m.ball(Bones, 0, -0.06f, 0.48f, 0.23f, 0.16f, 0.40f);
            m.both(_ =>
            {
                m.ball(Bones, 0.26f, 0.16f, 0.22f, 0.13f, 0.1f, 0.2f);
                m.ball(Black, 0.23f, 0.19f, 0.3f, 0.11f, 0.12f, 0.13f, Join.Cut);
                m.ball(Black, 0.07f, 0.05f, 0.76f, 0.04f, 0.06f, 0.07f, Join.Cut);
            });
        });
        m.both(_ =>
        {
            m.horn(Bones, v(0.3f, 0.18f, -0.12f), v(0.85f, 0.42f, -0.25f), v(0.92f, 0.5f, 0.5f), 0.11f, 0.015f, 7);
            for (var i = 0; i < 4; i++) m.horn(Bones, v(0.17f, -0.14f, 0.45f + i * 0.09f), v(0.19f, -0.2f, 0.46f + i * 0.09f), v(0.17f, -0.3f, 0.48f + i * 0.09f), 0.025f);
        });
        // A generator of its own keeps this tuft out of the sequence that build shares.
        tuft(m, new(4), v(-0.08f, 0.33f, -0.12f), 0.2f);
    }

    private static void tuft(Model m, Random random, Vector3 at, float size)
    {
        for (var i = 0; i < 7; i++)
        {
            // Steps of 2.4 radians, close to the golden angle, with a distance that grows as the
            // root of i, spread the clumps evenly: the first in the centre, the seventh about 1.22
            // of size away.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            float away = size * 0.5f * MathF.Sqrt(i), part = size * (0.3f + 0.3f * random.NextSingle());
            m.ball(random.Next(3) == 0 ? MossDark : Moss, at.X + sin * away, at.Y, at.Z + cos * away, part * 1.2f, part * 0.5f, part);
        }

        // Two tufts in three end here on average. A tuft therefore takes 15 draws without stalks
        // and 24 with them, which shifts the later ones.
        if (random.Next(3) > 0) return;
        // Stalks with the spores that colour the air.
        for (var i = 0; i < 3; i++)
        {
            var tip = at + v((random.NextSingle() - 0.5f) * size * 2, 0.2f + 0.12f * random.NextSingle(), (random.NextSingle() - 0.5f) * size * 2);
            m.limb(MossDark, at, tip, 0.014f, 0.01f);
            m.ball(Spores, tip.X, tip.Y, tip.Z, 0.042f, 0.034f, 0.042f);
        }
    }
}
