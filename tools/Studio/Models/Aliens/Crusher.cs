/*
 * Models a heavy alien on four legs and two fists, and describes its clips for walking, attacking
 * and dying. Each clip in set turns a facing and a time into a fresh Model through build. There
 * the time becomes a few weights, such as raise, slam, sink and open, which the helpers use to
 * place their shapes on that one model; nothing is kept between pictures. Body and wings are drawn
 * inside a tilted frame, legs and arms outside it, so the feet stay put while the trunk bobs.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A walking bunker: two thick wings of shell that shut like a door, and fists to break walls with.</summary>
public static class Crusher
{
    /// <summary>
    /// Walk and Attack loop, so their pose at time 1 must equal the one at time 0. Walking repeats
    /// after one whole turn, and both attack weights are back at zero by the end.
    /// </summary>
    public static ArtSet set() => new("Crusher")
    {
        PixelsPerUnit = 96,
        Clips =
        [
            new() { Name = "Walk", Frames = 10, FramesPerSecond = 9, Loops = true, Build = (facing, time) => build(facing, time, 1) },
            new() { Name = "Attack", Frames = 9, FramesPerSecond = 11, Loops = true, Build = (facing, time) => build(facing, 0, 0, attack: time) },
            new() { Name = "Death", Frames = 8, FramesPerSecond = 12, Facings = 8, Build = (facing, time) => build(facing, 0, 0, death: begun(time)) },
        ],
    };

    private static Model build(float facing, float walk, float going, float attack = 0, float death = 0)
    {
        var m = new Model(facing);
        // Both fists go up slowly with the whole front of the body, and come down at once.
        float raise = step(attack, 0, 0.55f) * (1 - step(attack, 0.56f, 0.68f)), slam = step(attack, 0.56f, 0.68f) * (1 - step(attack, 0.78f, 1));
        // The stagger peaks at death 0.25 and is over at 0.5. As begun starts the clip at 0.2, the
        // first picture is already tipped by about 11 of the 12 degrees.
        float sink = step(death, 0.05f, 0.55f), open = step(death, 0.35f, 0.9f), stagger = MathF.Sin(MathF.Min(1, death * 2) * MathF.PI);
        var dead = death > 0.6f;
        float bob = going * 0.022f * wave(walk * 2 + 0.1f), roll = going * 3.5f * wave(walk);
        m.at(0, bob - 0.24f * sink - 0.04f * slam + 0.06f * raise, 0.07f * slam - 0.06f * raise, 0, 19 * raise - 9 * slam + 12 * stagger, roll - 9 * sink, () =>
        {
            body(m, dead, open);
            m.both(side => wing(m, open));
        });
        // The shapes are given for positive x and both supplies the mirrored side. The second side
        // runs half a turn later and the front leg half a turn off the rear one, so diagonal legs
        // step together. Each arm moves with the rear leg of its own side.
        m.both(side =>
        {
            var phase = walk + (side > 0 ? 0 : 0.5f);
            pillar(m, v(0.26f, 0.32f, -0.05f), v(0.50f, 0, -0.02f), phase + 0.5f, going, sink);
            pillar(m, v(0.24f, 0.32f, -0.34f), v(0.42f, 0, -0.44f), phase, going, sink);
            arm(m, phase, going, raise, slam, sink);
        });
        return m;
    }

    private static void body(Model m, bool dead, float open)
    {
        m.blend(0.08f, () =>
        {
            m.ball(Slate, 0, 0.36f, 0.10f, 0.33f, 0.20f, 0.32f);
            m.ball(SlateDark, 0, 0.36f, -0.22f, 0.33f, 0.20f, 0.32f);
            m.ball(Slate, 0, 0.35f, 0.42f, 0.15f, 0.12f, 0.14f);
        });
        // Light shows in the gap between the wings.
        m.limb(dead ? SlateDark : Toxic, v(0, 0.60f - 0.1f * open, 0.22f), v(0, 0.54f - 0.1f * open, -0.42f), 0.045f, 0.03f);
        m.plate(SlateShell, 0, 0.37f, 0.44f, 0.19f, 0.16f, 0.20f, -6);
        m.both(_ =>
        {
            m.horn(Bone, v(0.10f, 0.46f, 0.50f), v(0.19f, 0.52f, 0.58f), v(0.17f, 0.50f, 0.74f), 0.045f, segments: 3);
            m.ball(dead ? SlateDark : Eye, 0.085f, 0.40f, 0.585f, 0.028f);
            m.horn(Bone, v(0.10f, 0.29f, 0.50f), v(0.16f, 0.24f, 0.66f), v(0.05f, 0.27f, 0.71f), 0.045f, segments: 3);
        });
    }

    /// <summary>One half of the door: plates from tail to neck, each over the next, with a row of studs.</summary>
    private static void wing(Model m, float open)
    {
        m.at(0.02f + 0.07f * open, 0, 0, 7 * open, 0, -16 * open, () =>
        {
            void plate(float y, float z, float wide, float high, float deep, float pitch)
            {
                m.plate(SlateShell, 0, y, z, wide, high, deep, pitch);
                // Cuts away what reaches past the centre line to negative x, leaving half a plate
                // whose straight edge meets the mirrored half.
                m.box(SlateShell, -0.5f, y, z, 0.5f, 1, 1, 0, Join.Cut);
            }
            plate(0.30f, -0.40f, 0.36f, 0.26f, 0.28f, -24);
            plate(0.35f, -0.20f, 0.45f, 0.31f, 0.30f, -16);
            plate(0.39f, 0.08f, 0.50f, 0.35f, 0.32f, -8);
            // The thick edge of the door, and teeth that lock it.
            m.horn(Bone, v(0.02f, 0.645f, 0.27f), v(0.33f, 0.67f, 0.39f), v(0.515f, 0.36f, 0.20f), 0.055f, 0.035f, 6);
            // The teeth reach over the centre line: shut, their tips lie at 0.02 - 0.045 = -0.025,
            // between those of the other wing. Fully open, the shift alone brings them to 0.045,
            // clear of the middle.
            for (var i = 0; i < 3; i++)
            {
                float z = 0.13f - 0.2f * i, y = 0.725f - 0.045f * i;
                m.horn(Bone, v(0.13f, y - 0.035f, z), v(0.06f, y + 0.045f, z), v(-0.045f, y - 0.005f, z), 0.042f, 0.012f, 3);
            }
            for (var i = 0; i < 3; i++)
            {
                float x = 0.36f - 0.035f * i, z = 0.12f - 0.24f * i, y = 0.60f - 0.045f * i;
                m.horn(Bone, v(x, y - 0.03f, z), v(x + 0.07f, y + 0.05f, z), v(x + 0.11f, y + 0.08f, z - 0.08f), 0.05f, segments: 2);
            }
        });
    }

    private static void pillar(Model m, Vector3 hip, Vector3 foot, float phase, float going, float sink)
    {
        var (forward, up) = stride(phase, 0.62f);
        // Multiplying by going matters even at phase 0, where stride returns a foot fully forward;
        // without it a standing or dying Crusher would be caught in mid-step. As it sinks, the hip
        // drops to 0.12 and the knee to 0.14, so the legs splay out under the weight.
        foot += v(0.10f * sink, 0.10f * up * going, 0.152f * forward * going);
        hip -= v(0, 0.2f * sink, 0);
        var knee = v(foot.X + 0.03f, 0.26f - 0.12f * sink + 0.06f * up * going, (hip.Z + foot.Z) / 2 + 0.03f);
        m.blend(0.05f, () =>
        {
            m.limb(SlateDark, hip, knee, 0.10f, 0.085f);
            m.limb(Slate, knee, foot + v(0, 0.07f, 0), 0.085f, 0.095f);
        });
        for (var i = -1; i < 2; i++)
            m.horn(Bone, foot + v(0.04f * i, 0.07f, 0.05f), foot + v(0.065f * i, 0.08f, 0.12f), foot + v(0.075f * i, 0.01f, 0.15f), 0.034f, segments: 2);
    }

    private static void arm(Model m, float phase, float going, float raise, float slam, float sink)
    {
        var (forward, up) = stride(phase, 0.62f);
        Vector3 shoulder = v(0.30f, 0.40f + 0.10f * raise, 0.24f), fist = v(0.42f, 0.10f + 0.10f * up * going, 0.46f + 0.152f * forward * going);
        // The order decides which pose wins, since a later one at full weight replaces those
        // before it. Raise fades while slam grows, so the fist sweeps straight from overhead to
        // the ground: with both at 0.5 its height goes from 0.10 to 0.51 and then to 0.295.
        fist = Vector3.Lerp(fist, v(0.38f, 0.92f, 0.50f), raise);
        fist = Vector3.Lerp(fist, v(0.20f, 0.08f, 0.78f), slam);
        fist = Vector3.Lerp(fist, v(0.56f, 0.09f, 0.50f), sink);
        shoulder -= v(0, 0.2f * sink, 0);
        // Worked out after the fist has its final place, so the joint follows each pose and stays
        // bent outwards.
        var elbow = Vector3.Lerp(shoulder, fist, 0.45f) + v(0.16f, 0.10f, -0.03f);
        m.blend(0.05f, () =>
        {
            m.limb(Slate, shoulder, elbow, 0.10f, 0.085f);
            m.limb(Slate, elbow, fist, 0.085f, 0.10f);
        });
        m.ball(SlateShell, fist.X, fist.Y + 0.02f, fist.Z, 0.135f, 0.115f, 0.14f);
        for (var i = -1; i < 2; i++)
        {
            var root = fist + v(0.07f * i, 0, 0.09f);
            m.horn(Bone, root, root + v(0.02f * i, 0.02f, 0.08f), root + v(0.01f * i, -0.07f, 0.12f), 0.042f, segments: 2);
        }
    }
}
