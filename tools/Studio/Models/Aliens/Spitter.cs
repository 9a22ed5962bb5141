/*
 * Models a crawling, acid-spitting slug for the sprite tool, with walk, attack and death clips.
 * Each clip fills one field of a Pose, and build turns that into a few eased amounts such as rear,
 * spit, burst and flat, which the helpers share. The trunk is a row of blended balls; feet, sacs,
 * hoops and maw are laid over it in the same tilted frame. The head hangs on the point that neck
 * returns, so trunk and head must both take it from there.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The common ranged alien: a slug that carries acid on its back and spits it.</summary>
public static class Spitter
{
    /// <summary>
    /// Radii of the trunk balls from tail to head. The loop in build takes its count from this
    /// array, but its spacing and its tests on i are tuned to six entries.
    /// </summary>
    private static readonly float[] girth = [0.045f, 0.095f, 0.15f, 0.185f, 0.18f, 0.14f];

    /// <summary>
    /// The Mouth point is a fixed number and is not worked out from neck, so check it by hand when
    /// the reach of the head changes.
    /// </summary>
    public static ArtSet set() => new("Spitter")
    {
        // There are many pictures of them; nothing is lost beside a ground of the same detail.
        PixelsPerUnit = 120,
        Points = { ["Mouth"] = new(0, 0.44f, 0.50f) },
        Clips =
        [
            new() { Name = "Walk", Facings = 32, Frames = 9, FramesPerSecond = 17, Loops = true, Build = (facing, time) => build(facing, new() { walk = time }) },
            new() { Name = "Attack", Frames = 9, FramesPerSecond = 14, Build = (facing, time) => build(facing, new() { attack = time }) },
            new() { Name = "Death", Frames = 9, FramesPerSecond = 14, Facings = 8, Build = (facing, time) => build(facing, new() { death = begun(time) }) },
        ],
    };

    /// <summary>
    /// Fields that a clip leaves out stay zero, which means no attack and no death; walk 0 is
    /// simply the first phase of the crawl.
    /// </summary>
    private struct Pose
    {
        public float walk, attack, death;
    }

    private static Model build(float facing, Pose pose)
    {
        var m = new Model(facing);
        // It rears up while it fills its throat, then throws its head forward.
        float rear = step(pose.attack, 0, 0.5f) * (1 - step(pose.attack, 0.55f, 0.72f)), spit = step(pose.attack, 0.52f, 0.7f) * (1 - step(pose.attack, 0.78f, 1));
        // The sacs burst before the body sinks: burst is complete at 0.4, while flat only starts
        // at 0.3 and runs to the end.
        float burst = step(pose.death, 0.1f, 0.4f), flat = step(pose.death, 0.3f, 1);
        var dead = pose.death > 0.5f;
        Material flesh = dead ? MossDark : Moss, dark = MossDark;

        // The square holds the roll back at first: at flat 0.5 it is 9.5 degrees, at 1 it is 38.
        m.at(0, -0.03f * flat, 0, 0, 0, 38 * flat * flat, () =>
        {
            m.blend(0.07f, () =>
            {
                for (var i = 0; i < girth.Length; i++)
                {
                    // Swells run from tail to head.
                    float swell = wave(pose.walk - i * 0.18f), r = girth[i], z = -0.42f + i * 0.135f + 0.02f * swell;
                    // Only the last two balls rise with the neck, by 0.05 and 0.10 at full rear.
                    // sag presses heights down to 0.55 when flat.
                    float lift = i > 3 ? (i - 3) * 0.05f * rear : 0, sag = 1 - 0.45f * flat;
                    // A swelling ball grows taller and a little narrower, as if squeezed. The
                    // three tail balls wriggle sideways fully, the front ones at 0.3 of that.
                    m.ball(i < 2 ? dark : flesh, 0.035f * wave(pose.walk + i * 0.2f) * (i < 3 ? 1 : 0.3f), (r * 0.72f + 0.02f * swell + lift) * sag, z,
                        r * (1.12f - 0.07f * swell + 0.25f * flat), r * (0.88f + 0.12f * swell) * sag, 0.115f);
                }
                m.limb(flesh, v(0, 0.15f, 0.26f), neck(rear, spit, flat), 0.125f, 0.10f);
            });
            m.both(side => feet(m, dark, pose.walk, flat));
            sacs(m, burst, dead, pose.walk);
            hoops(m, pose.walk, flat, rear);
            // The same call as for the neck limb above, so the head stays on its end in every
            // pose.
            var head = neck(rear, spit, flat);
            // Positive pitch lifts the face: 18 degrees at rest, 52 fully reared, -4 in the spit.
            // Rearing opens the mouth halfway, spitting opens it fully.
            m.at(head.X, head.Y + 0.02f, head.Z + 0.02f, 0, 18 + 34 * rear - 22 * spit - 35 * flat, 0, () => maw(m, flesh, dark, dead, MathF.Max(rear * 0.5f, spit)));
        });
        return m;
    }

    /// <summary>
    /// At rest the neck ends at height 0.27 and 0.40 forward. Full rear gives 0.44 and 0.31, full
    /// spit 0.25 and 0.48.
    /// </summary>
    private static Vector3 neck(float rear, float spit, float flat) =>
        v(0, 0.27f + 0.17f * rear - 0.02f * spit - 0.17f * flat, 0.40f - 0.09f * rear + 0.08f * spit);

    private static void feet(Model m, Material dark, float walk, float flat)
    {
        for (var i = 0; i < 6; i++)
        {
            // The steps of 0.17 spread six feet over most of one cycle, so a ripple runs along the
            // body. Left and right move together, since the caller passes no side.
            var (forward, up) = stride(walk + i * 0.17f, 0.55f);
            // Feet stand widest at i = 3, with x 0.205, and draw in to 0.115 at the tail.
            float x = 0.205f - MathF.Abs(i - 3f) * 0.030f, z = -0.36f + i * 0.125f;
            m.horn(Bone, v(x * 0.75f, 0.09f, z), v(x + 0.10f, 0.13f + 0.05f * up, z + forward * 0.055f),
                v(x + 0.11f + 0.04f * flat, 0.05f * up + 0.06f * flat, z + forward * 0.09f), 0.036f, segments: 3);
        }
    }

    /// <summary>Acid shines through thin skin; after death it has run out.</summary>
    private static void sacs(Model m, float burst, bool dead, float walk)
    {
        // The sine makes the sacs swell a little before they collapse: size is about 1.04 at burst
        // 0.2, 0.975 at 0.5 and 0.45 at the end.
        var size = 1 - 0.55f * burst + 0.25f * MathF.Sin(burst * MathF.PI);
        m.blend(0.03f, () =>
        {
            for (var i = 0; i < 4; i++)
            {
                var r = (0.165f - MathF.Abs(i - 1.2f) * 0.022f) * size * (1 + 0.05f * wave(walk - i * 0.2f));
                // Sacs alternate 0.02 to either side, and the squared term bends the row down
                // towards the tail, 0.108 lower at the last one.
                m.ball(dead ? MossDark : Acid, i % 2 == 0 ? 0.02f : -0.02f, 0.275f - 0.012f * i * i - 0.10f * burst, 0.08f - i * 0.135f, r, r * 0.95f, r * 0.72f);
            }
        });
    }

    /// <summary>Few ribs hold the sacs, each with a thorn.</summary>
    private static void hoops(Model m, float walk, float flat, float rear)
    {
        // i takes 0, 2 and 4 and also indexes the tables below, so those need five entries.
        for (var i = 0; i < 5; i += 2)
        {
            // i counts from the front here, so adding i * 0.18 sends the wave from tail to head,
            // the same way as the swells in build.
            float z = 0.165f - i * 0.132f + 0.022f * wave(walk - 0.45f + i * 0.18f), size = new[] { 0.19f, 0.215f, 0.235f, 0.165f, 0.135f }[i] * (1 + 0.10f * wave(walk - 0.7f + i * 0.18f));
            float foot = new[] { 0.15f, 0.14f, 0.13f, 0.11f, 0.08f }[i] + 0.012f * wave(walk - 0.7f + i * 0.18f) + (i == 0 ? 0.05f * rear : 0), high = size * (1 - 0.35f * flat);
            // Both halves start at x = 0 and so meet on the back, where the thorn below is rooted
            // too.
            m.both(_ => m.horn(MossShell, v(0, foot + high, z), v(size * 1.05f, foot + high * 0.95f, z + 0.01f), v(size * 1.02f, foot - 0.05f, z + 0.02f), 0.042f, 0.014f, 5));
            m.horn(Bone, v(0, foot + high, z), v(0, foot + high + 0.08f, z - 0.01f), v(0, foot + high + 0.12f - i * 0.012f, z - 0.09f), 0.032f, segments: 3);
        }
    }

    /// <summary>A round mouth full of teeth, looking along z.</summary>
    private static void maw(Model m, Material flesh, Material dark, bool dead, float open)
    {
        // The quarter turn makes local up point out of the face, so the round parts can be built
        // upright.
        m.at(0, 0, 0, 0, -90, 0, () =>
        {
            m.blend(0.01f, () =>
            {
                m.prism(flesh, 0, 0.03f, 0, 14, 0.095f, 0.128f + 0.015f * open, 0.075f, 0.03f);
                // The cut must follow the lip that it hollows. Both widen by 0.015 with open,
                // which keeps the rim equally thick.
                m.cylinder(dark, 0, 0.12f, 0, 0.086f + 0.015f * open, 0.11f, 0.01f, Join.Cut);
            });
            // Added after the cut, so it stays in the hollow as a glowing throat.
            m.ball(dead ? MossDark : Toxic, 0, 0.0f, 0, 0.07f + 0.02f * open);
            m.ringed(9, 0.106f, i => m.horn(Bone, v(0, 0.08f, 0), v(0, 0.15f, 0.012f + 0.02f * open), v(0, 0.185f, -0.045f + 0.05f * open), 0.024f, segments: 2));
        });
        m.plate(MossShell, 0, 0.075f, -0.02f, 0.125f, 0.085f, 0.135f, -4);
        m.both(_ =>
        {
            m.ball(dead ? MossShell : Eye, 0.088f, 0.105f, 0.045f, 0.021f);
            m.ball(dead ? MossShell : Eye, 0.118f, 0.075f, 0.0f, 0.016f);
            m.horn(Bone, v(0.10f, 0.10f, -0.04f), v(0.17f, 0.16f, -0.05f), v(0.18f, 0.20f, -0.14f), 0.024f, segments: 3);
        });
    }
}
