/*
 * Models a six-legged alien with two scythes, and describes its clips for walking, attacking and
 * dying. Each clip fills in a Pose and leaves the rest at its defaults, and build turns that into
 * weights for the helpers. Two frames are nested: the outer one rolls the whole creature over in
 * death, legs included, and the inner one bobs and tilts only body and scythes. The legs sit
 * between the two, so they fall with the creature but are not dragged along by its lunges.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The common melee alien: six legs, a plated back and two scythes.</summary>
public static class Ripper
{
    public static ArtSet set() => new("Ripper")
    {
        // There are many pictures of them; nothing is lost beside a ground of the same detail.
        PixelsPerUnit = 120,
        Clips =
        [
            new() { Name = "Walk", Facings = 32, Frames = 10, FramesPerSecond = 17, Loops = true, Build = (facing, time) => build(facing, new() { walk = time }) },
            new() { Name = "Attack", Frames = 8, FramesPerSecond = 14, Loops = true, Build = (facing, time) => build(facing, new() { attack = time }) },
            new() { Name = "Death", Frames = 8, FramesPerSecond = 14, Facings = 8, Build = (facing, time) => build(facing, new() { death = begun(time) }) },
        ],
    };

    private struct Pose
    {
        /// <summary>
        /// Null means not walking, which differs from 0, the first moment of a step. Build derives
        /// going from it, and that switches off stride and sway in the other clips.
        /// </summary>
        public float? walk;
        public float attack, death;
    }

    private static Model build(float facing, Pose pose)
    {
        var m = new Model(facing);
        float death = pose.death, fall = step(death, 0.05f, 0.75f), curl = step(death, 0.3f, 1);
        // With begun applied, death passes 0.55 a little before the middle of the clip; from there
        // eyes, glow and flesh take their dead materials.
        var dead = death > 0.55f;
        Material flesh = dead ? FleshDead : Flesh, dark = dead ? FleshDead : FleshDark, eye = dead ? Shell : Eye, glow = dead ? FleshDead : Toxic;

        // The scythes rise slowly, then strike within two frames.
        float raise = step(pose.attack, 0, 0.5f) * (1 - step(pose.attack, 0.55f, 0.7f)), strike = step(pose.attack, 0.5f, 0.68f) * (1 - step(pose.attack, 0.72f, 1));
        float walk = pose.walk ?? 0, going = pose.walk.HasValue ? 1 : 0;
        float bob = going * 0.022f * wave(walk * 2 + 0.1f), sway = going * 4 * wave(walk);
        // A last jerk into the air: highest at death 0.31 and over by 0.625. The clip starts at
        // 0.2, so its first picture is already about 0.10 up.
        var hop = 0.12f * MathF.Sin(MathF.Min(1, death * 1.6f) * MathF.PI);

        // The roll turns about a point on the ground and would push the body under it: a centre at
        // 0.27 ends near -0.25. The lift of 0.44 brings it back to about 0.19, so the creature
        // lies on its back.
        m.at(0, 0.44f * fall * MathF.Sqrt(fall) + hop, 0, 8 * sway / 4, 0, 156 * fall, () =>
        {
            m.at(0, 0.015f + bob - 0.03f * strike, 0.08f * strike - 0.05f * raise, sway, 9 * raise - 8 * strike, 0, () =>
            {
                body(m, flesh, dark, eye, glow);
                // One scythe rises to 85 percent of the other, which keeps the attack from looking
                // like a mirror image.
                m.both(side => scythe(m, flesh, side > 0 ? raise : raise * 0.85f, strike, going * wave(walk + (side > 0 ? 0 : 0.5f)), curl));
            });
            m.both(side =>
            {
                var phase = walk + (side > 0 ? 0 : 0.5f);
                // Front and rear legs step nearly together and the middle one half a turn apart.
                // The other side is shifted by half a turn as well, so three legs carry the body
                // while the other three swing. Hips and knees add the bob themselves, as the feet
                // must not.
                leg(m, dark, v(0.10f, 0.26f + bob, 0.06f), v(0.27f, 0.36f + bob, 0.14f), v(0.37f, 0, 0.19f), phase, going, curl, 0.034f);
                leg(m, dark, v(0.10f, 0.26f + bob, -0.10f), v(0.29f, 0.37f + bob, -0.12f), v(0.39f, 0, -0.14f), phase + 0.5f, going, curl, 0.034f);
                leg(m, dark, v(0.09f, 0.26f + bob, -0.24f), v(0.23f, 0.36f + bob, -0.36f), v(0.30f, 0, -0.46f), phase + 0.08f, going, curl, 0.032f);
            });
        });
        return m;
    }

    private static void leg(Model m, Material flesh, Vector3 hip, Vector3 knee, Vector3 foot, float phase, float going, float curl, float thick)
    {
        var (forward, up) = stride(phase);
        foot += v(0, 0.12f * up, 0.135f * forward) * going;
        knee += v(0, 0.07f * up, 0.07f * forward) * going;
        // Curling comes after the step, so at full curl the foot is drawn in close to the middle
        // whatever it was doing. The knee has to stay off the midpoint between hip and foot,
        // because m.leg takes its outward direction from that difference.
        foot = Vector3.Lerp(foot, v(foot.X * 0.22f, 0.03f, foot.Z * 0.6f), curl);
        knee = Vector3.Lerp(knee, v(knee.X * 0.85f, 0.10f, knee.Z * 0.85f), curl);
        m.leg(flesh, hip, knee, foot, thick);
    }

    private static void body(Model m, Material flesh, Material dark, Material eye, Material glow)
    {
        m.blend(0.07f, () =>
        {
            m.ball(flesh, 0, 0.27f, 0.04f, 0.135f, 0.12f, 0.17f);
            m.ball(dark, 0, 0.28f, -0.20f, 0.125f, 0.115f, 0.17f);
            m.limb(flesh, v(0, 0.30f, 0.13f), v(0, 0.33f, 0.27f), 0.085f, 0.07f);
            m.ball(flesh, 0, 0.33f, 0.30f, 0.085f, 0.07f, 0.11f);
        });
        m.plate(Shell, 0, 0.30f, 0.08f, 0.165f, 0.135f, 0.155f, -16);
        m.plate(Shell, 0, 0.305f, -0.07f, 0.165f, 0.135f, 0.15f, -18);
        m.plate(Shell, 0, 0.29f, -0.21f, 0.145f, 0.125f, 0.14f, -22);
        m.plate(Shell, 0, 0.275f, -0.33f, 0.105f, 0.105f, 0.13f, -26);
        m.plate(Shell, 0, 0.33f, 0.31f, 0.095f, 0.085f, 0.13f, -8);
        // The square lets the roots drop faster towards the tail, from 0.405 to 0.397, 0.373 and
        // 0.333, following the curve of the back.
        for (var i = 0; i < 4; i++)
            m.horn(Bone, v(0, 0.405f - 0.008f * i * i, 0.06f - i * 0.125f), v(0, 0.51f - 0.01f * i * i, 0.04f - i * 0.13f),
                v(0, 0.56f - 0.022f * i, -0.06f - i * 0.135f), 0.030f, segments: 2);
        m.horn(Shell, v(0, 0.29f, -0.38f), v(0, 0.33f, -0.52f), v(0, 0.46f, -0.60f), 0.055f);
        m.both(_ =>
        {
            m.ball(eye, 0.056f, 0.355f, 0.385f, 0.022f);
            m.ball(glow, 0.118f, 0.30f, -0.12f, 0.016f, 0.02f, 0.05f);
            m.horn(Bone, v(0.055f, 0.29f, 0.36f), v(0.075f, 0.25f, 0.45f), v(0.012f, 0.24f, 0.49f), 0.022f, segments: 3);
            m.horn(Bone, v(0.13f, 0.35f, 0.10f), v(0.20f, 0.38f, 0.08f), v(0.22f, 0.42f, -0.02f), 0.022f, segments: 2);
        });
    }

    private static void scythe(Model m, Material flesh, float raise, float strike, float swing, float curl)
    {
        Vector3 shoulder = v(0.11f, 0.31f, 0.13f), elbow = v(0.26f, 0.45f, 0.25f + 0.03f * swing), tip = v(0.17f, 0.15f, 0.54f + 0.04f * swing);
        // Later blends win: strike overrides raise, and curl overrides both, pulling the blades in
        // under the dying body.
        elbow = Vector3.Lerp(elbow, v(0.27f, 0.60f, 0.18f), raise);
        tip = Vector3.Lerp(tip, v(0.20f, 0.80f, 0.44f), raise);
        elbow = Vector3.Lerp(elbow, v(0.20f, 0.40f, 0.36f), strike);
        tip = Vector3.Lerp(tip, v(0.06f, 0.05f, 0.62f), strike);
        elbow = Vector3.Lerp(elbow, v(0.24f, 0.16f, 0.30f), curl);
        tip = Vector3.Lerp(tip, v(0.02f, 0.02f, 0.20f), curl);
        m.blend(0.03f, () =>
        {
            m.limb(flesh, shoulder, elbow, 0.052f, 0.038f);
            m.ball(Shell, elbow.X, elbow.Y, elbow.Z, 0.05f);
        });
        // Carries on in the direction of the upper arm before turning to the tip, which hooks the
        // blade. At rest this point is at height 0.378, where a straight blade would be at 0.315.
        var bend = Vector3.Lerp(elbow, tip, 0.45f) + (elbow - shoulder) * 0.45f;
        m.horn(Bone, elbow, bend, tip, 0.046f, segments: 5);
    }
}
