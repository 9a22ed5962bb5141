/*
 * Builds each frame of the brain from a few numbers that run with the clip's time: walk and going
 * for the gait, shot for the attack, death for the collapse. build turns them into overlapping
 * ramps, then places shell, brain and eye inside one tilted frame. The pillars are added outside
 * that frame, so their feet stay on the ground while the body sways. They receive the body's
 * height through their hips instead.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The last enemy: a bare brain in a cage of ribs, carried by six pillars, with one eye that stays shut until it chooses.</summary>
public static class Brain
{
    /// <summary>
    /// Shared by face, which builds the eye here, and by the Eye point, which lies 0.2 in front of
    /// it.
    /// </summary>
    private static readonly Vector3 eye = new(0, 0.76f, 0.92f);

    public static ArtSet set() => new("Brain")
    {
        PixelsPerUnit = 72,
        Points = { ["Eye"] = eye + new Vector3(0, 0, 0.2f) },
        Clips =
        [
            new() { Name = "Walk", Frames = 10, FramesPerSecond = 8, Loops = true, Build = (facing, time) => build(facing, time, 1) },
            new() { Name = "Attack", Frames = 10, FramesPerSecond = 7, Build = (facing, time) => build(facing, 0, 0, shot: time) },
            new() { Name = "Death", Frames = 11, FramesPerSecond = 7, Facings = 8, Build = (facing, time) => build(facing, 0, 0, death: begun(time)) },
        ],
    };

    /// <summary>
    /// going scales the bob, the roll and the steps, so with 0 the body stands still whatever walk
    /// is. shot and death at 0 leave the resting pose.
    /// </summary>
    private static Model build(float facing, float walk, float going, float shot = 0, float death = 0)
    {
        var m = new Model(facing);
        // The lids part, light gathers for most of the time, and one look is enough.
        float open = step(shot, 0, 0.25f) * (1 - step(shot, 0.78f, 1)), charge = step(shot, 0.12f, 0.62f) * (1 - step(shot, 0.66f, 0.78f));
        // The recoil peaks at 0.69, while the charge is still falling from 0.66 to 0.78, and has
        // faded when the clip ends.
        float kick = step(shot, 0.63f, 0.69f) * (1 - step(shot, 0.72f, 1));
        // The stagger dies out at 0.6, just where dead turns the eye dark, while the body goes on
        // sinking until 0.75.
        float stagger = wave(death * 2.5f) * (1 - step(death, 0.35f, 0.6f)), sink = step(death, 0.35f, 0.75f), burst = step(death, 0.25f, 0.9f);
        var dead = death > 0.6f;
        float bob = going * 0.03f * wave(walk * 2 + 0.1f), roll = going * 2.5f * wave(walk);
        var height = bob - 0.05f * charge - 0.36f * sink;
        m.at(0, height, -0.14f * kick, 4 * stagger, 7 * kick - 4 * charge - 9 * sink, roll + 6 * stagger + 8 * sink, () =>
        {
            carapace(m);
            mind(m, death, burst, charge, walk * 2);
            // Dying also forces the lids open, to 0.7 of their full turn: the upper one reaches
            // 43.4 of its 62 degrees.
            face(m, dead, MathF.Max(open, 0.7f * step(death, 0, 0.2f)), charge);
        });
        m.both(side =>
        {
            // Half a turn between the sides, and again for the middle pair, makes two sets of
            // three: right front, right rear and left middle step together, then the others.
            var phase = walk + (side > 0 ? 0 : 0.5f);
            // Multiplying by side cancels the mirroring, so the feet on both sides shift the same
            // way instead of apart.
            var lean = 0.10f * stagger * side;
            pillar(m, v(0.48f, 0.56f + height, 0.42f), v(0.95f + lean, 0, 0.78f), phase, going, sink);
            pillar(m, v(0.56f, 0.56f + height, -0.08f), v(1.12f + lean, 0, -0.06f), phase + 0.5f, going, sink);
            pillar(m, v(0.46f, 0.56f + height, -0.52f), v(0.90f + lean, 0, -0.92f), phase, going, sink);
        });
        return m;
    }

    private static void carapace(Model m)
    {
        m.blend(0.10f, () =>
        {
            m.ball(Pitch, 0, 0.58f, 0, 0.58f, 0.22f, 0.78f);
            m.ball(Pitch, 0, 0.62f, 0.66f, 0.28f, 0.22f, 0.24f);
            m.ball(Pitch, 0, 0.56f, -0.70f, 0.30f, 0.18f, 0.30f);
        });
        m.both(_ =>
        {
            // A collar of heavy plates around the brain.
            for (var i = 0; i < 5; i++)
            {
                // The plates stand at 22, 56, 90, 124 and 158 degrees; mirrored they make ten,
                // with gaps of 44 degrees at front and back.
                float turn = (22 + i * 34) * MathF.PI / 180, x = MathF.Sin(turn), z = MathF.Cos(turn);
                m.at(x * 0.55f, 0.60f, z * 0.74f - 0.02f, turn * 180 / MathF.PI, 0, 0, () => m.plate(ShellRed, 0, 0.02f, 0, 0.25f, 0.20f, 0.22f, -30));
            }
        });
        m.horn(ShellRed, v(0, 0.58f, -0.85f), v(0, 0.55f, -1.15f), v(0, 0.86f, -1.32f), 0.14f, 0.01f, 5);
    }

    private static void mind(Model m, float death, float burst, float charge, float beat)
    {
        float size = 1 + 0.012f * wave(beat) + 0.03f * charge - 0.16f * burst, flat = 1 - 0.35f * burst;
        // What the eye gathers runs through the middle.
        if (charge > 0.05f) m.limb(Scarlet, v(0, 0.98f, 0.50f), v(0, 0.98f, -0.50f), 0.085f * charge, 0.06f * charge);
        m.both(side =>
        {
            // One half outlives the other.
            var flesh = death > (side > 0 ? 0.38f : 0.66f) ? BrainDead : Materials.Brain;
            // Each side opens a blend of its own, so the two lobes of a half melt together while
            // the halves keep the crease between them.
            m.blend(0.05f, () =>
            {
                // The centre drops along with the height, from 0.86 to 0.769 at full burst, so the
                // half slumps onto the carapace instead of shrinking in the air.
                m.ball(flesh, 0.215f, 0.60f + 0.26f * flat, 0.14f, 0.27f * size, 0.30f * size * flat, 0.42f * size);
                m.ball(flesh, 0.225f, 0.60f + 0.25f * flat, -0.28f, 0.27f * size, 0.29f * size * flat, 0.38f * size);
            });
            // Ribs close around it, but not quite.
            for (var i = 0; i < 4; i++)
            {
                float z = 0.44f - 0.32f * i, wide = i is 0 or 3 ? 0.90f : 1, spread = 1 + 0.16f * burst;
                m.horn(Bone, v(0.50f * wide, 0.60f, z), v(0.72f * wide * spread, 1.20f, z - 0.02f), v(0.17f * spread, 1.26f - 0.03f * i + 0.03f * burst, z - 0.05f), 0.085f, 0.018f, 6);
            }
        });
    }

    /// <summary>Two lids of shell over the eye. Shut, a red line glows between them.</summary>
    private static void face(Model m, bool dead, float open, float charge)
    {
        m.at(eye.X, eye.Y, eye.Z, 0, 26, 0, () =>
        {
            m.ball(Pitch, 0, 0, -0.08f, 0.30f, 0.28f, 0.20f);
            m.ball(dead ? Pitch : Scarlet, 0, 0, 0.02f, 0.225f);
            if (charge > 0.05f) m.ball(White, 0, 0.02f, 0.12f, 0.16f * charge);
            lid(m, 1, 62 * open);
            lid(m, -1, 52 * open);
            m.both(_ =>
            {
                m.horn(Bone, v(0.24f, 0.12f, 0), v(0.44f, 0.26f, 0.10f), v(0.40f, 0.38f, 0.36f), 0.085f, segments: 4);
                m.horn(Bone, v(0.20f, -0.18f, 0.02f), v(0.38f, -0.30f, 0.24f), v(0.12f, -0.34f, 0.44f), 0.085f, segments: 4);
            });
        });
    }

    /// <summary>Half a bowl of shell, above (1) or below (-1) the eye, turned away from the slit.</summary>
    private static void lid(Model m, float side, float turn) => m.at(0, 0, 0, 0, turn * side, 0, () =>
    {
        m.ball(ShellRed, 0, 0, 0.02f, 0.29f, 0.275f, 0.275f);
        // The cut reaches 0.03 past the middle, so two shut lids leave a slit of 0.06. Both cuts
        // must follow the shell's ball, as they belong to the body added before them.
        m.box(ShellRed, 0, -0.27f * side, 0, 0.4f, 0.3f, 0.4f, 0, Join.Cut);
        // Hollows the shell to a radius of 0.24, which leaves room for the eyeball of 0.225.
        m.ball(ShellRed, 0, 0, 0.02f, 0.24f, 0.24f, 0.24f, Join.Cut);
    });

    private static void pillar(Model m, Vector3 hip, Vector3 foot, float phase, float going, float sink)
    {
        // The knee stands 0.62 above the middle of the leg, and only 0.34 once sunk, while the
        // foot slides outward by up to 0.18.
        var knee = Vector3.Lerp(hip, foot, 0.5f) + v(0.05f, 0.62f - 0.28f * sink, 0);
        m.walkingLeg(Pitch, ShellRed, hip, knee, foot + v(0.18f * sink, 0, 0), 0.105f, phase, 0.1125f * going, 0.16f * going, 0);
    }
}
