/*
 * Models a winged alien that hovers, stings over its own head and falls from the sky when it dies.
 * The clips in set call build, which turns beat, attack and death into a height, a tilt and the
 * weights for body, tail and wings. Altitude ties the drawn height to the Height of each clip and
 * to the named point, so all of them move together when it changes. Fly and Attack also give a
 * Cast, which is the same pose with a smaller wing swing.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A flying alien: skin stretched between long fingers, and a barbed tail.</summary>
public static class Flyer
{
    private const float Altitude = 0.85f;

    /// <summary>
    /// Attack doubles its time to fit two whole beats, so the wings end where they began. Death
    /// holds the beat at 0.1 and lets the folding move the wings instead.
    /// </summary>
    public static ArtSet set() => new("Flyer")
    {
        // There are many pictures of them; nothing is lost beside a ground of the same detail.
        PixelsPerUnit = 120,
        Points = { ["Altitude"] = new(0, Altitude, 0) },
        Clips =
        [
            new()
            {
                Name = "Fly", Frames = 10, FramesPerSecond = 15, Loops = true, Height = Altitude,
                // Wings at full beat lie edge-on to the light half of the time; their shadow would be a stump.
                Build = (facing, time) => build(facing, time, 0), Cast = (facing, time) => build(facing, time, 0, 0.3f),
            },
            new()
            {
                Name = "Attack", Frames = 12, FramesPerSecond = 12, Facings = 8, Height = Altitude,
                Build = (facing, time) => build(facing, time * 2, 0, attack: time),
                Cast = (facing, time) => build(facing, time * 2, 0, 0.3f, time),
            },
            new()
            {
                Name = "Death", Frames = 10, FramesPerSecond = 15, Facings = 8, Height = Altitude,
                Build = (facing, time) => build(facing, 0.1f, begun(time)),
            },
        ],
    };

    private static Model build(float facing, float beat, float death, float swing = 1, float attack = 0)
    {
        var m = new Model(facing);
        // The square makes it drop as a falling body does, slowly and then fast: at the first
        // picture, death 0.2, it has lost 0.04 * 0.75 = 0.03 of height, and at death 1 it is down
        // to about 0.13.
        float fall = death * death, fold = step(death, 0, 0.6f), rest = step(death, 0.8f, 1);
        var dead = death > 0.7f;
        // The wings push it up while they go down.
        var height = Altitude + 0.05f * wave(beat + 0.30f) - fall * (Altitude - 0.10f);
        // It rises and draws back, then swoops and stings past its head.
        float draw = step(attack, 0, 0.4f) * (1 - step(attack, 0.42f, 0.6f)), sting = step(attack, 0.4f, 0.58f) * (1 - step(attack, 0.68f, 1));
        // The sting starts at 0.4, just before the draw begins to fade at 0.42, so the dive grows
        // out of the backward pull without a rest between them.
        height += 0.13f * draw - 0.16f * sting;
        m.at(0, height, 0.42f * sting - 0.16f * draw, 55 * death, 28 * draw - 14 * sting - 10 * MathF.Sin(death * MathF.PI), 150 * step(death, 0.05f, 0.95f), () =>
        {
            body(m, dead, wave(beat + 0.1f), draw, sting);
            // The wings are mirrored, so a lean of equal sign would lift or drop both. Multiplying
            // by side gives them opposite signs, and the dying body tumbles with one wing up and
            // the other down.
            m.both(side => wing(m, beat, swing, fold, side * 0.3f * death, rest));
        });
        return m;
    }

    private static void body(Model m, bool dead, float sway, float draw, float sting)
    {
        Material flesh = dead ? EmberDark : Ember, dark = EmberDark;
        m.blend(0.05f, () =>
        {
            m.ball(dark, 0, 0, 0.08f, 0.10f, 0.088f, 0.16f);
            m.ball(flesh, 0, 0.005f, 0.26f, 0.068f, 0.058f, 0.10f);
            m.ball(dark, 0, -0.02f, -0.12f, 0.078f, 0.068f, 0.14f);
        });
        // Called with the pose weights before the back plates are added; it makes its own blends,
        // apart from the one that joins the trunk.
        tail(m, dark, sway, draw, sting);
        m.plate(EmberShell, 0, 0.005f, 0.15f, 0.105f, 0.095f, 0.115f, -14);
        m.plate(EmberShell, 0, 0.00f, 0.03f, 0.105f, 0.095f, 0.115f, -16);
        m.plate(EmberShell, 0, -0.02f, -0.09f, 0.09f, 0.085f, 0.11f, -18);
        m.plate(EmberShell, 0, 0.01f, 0.29f, 0.068f, 0.062f, 0.105f, -6);
        for (var i = 0; i < 3; i++)
            m.horn(Bone, v(0, 0.075f - 0.01f * i, 0.12f - i * 0.12f), v(0, 0.15f - 0.01f * i, 0.11f - i * 0.12f), v(0, 0.165f - 0.01f * i, 0.03f - i * 0.12f), 0.020f, segments: 2);
        m.both(_ =>
        {
            m.ball(dead ? EmberShell : Eye, 0.048f, 0.02f, 0.335f, 0.020f);
            m.horn(Bone, v(0.035f, -0.02f, 0.33f), v(0.05f, -0.05f, 0.41f), v(0.01f, -0.05f, 0.45f), 0.020f, segments: 3);
            m.horn(EmberShell, v(0.05f, 0.03f, 0.24f), v(0.12f, 0.07f, 0.20f), v(0.13f, 0.10f, 0.10f), 0.022f, segments: 3);
            m.ball(dead ? EmberDark : Toxic, 0.085f, -0.005f, -0.02f, 0.016f, 0.02f, 0.05f);
        });
    }

    /// <summary>It trails in flight, curls up over the back before a sting, and shoots out over the head.</summary>
    private static void tail(Model m, Material flesh, float sway, float draw, float sting)
    {
        var lift = 0.05f * sway;
        Vector3 bend = v(0, -0.05f + 0.6f * lift, -0.44f), end = v(0, 0.10f + lift, -0.62f);
        // Unlike bend and end, these two are offsets from the end of the tail, added when the barb
        // is drawn. The barb therefore rides along wherever the tail goes.
        Vector3 barb = v(0, 0.08f + lift, -0.04f), tip = v(0, 0.10f + lift, -0.14f);
        void towards(float part, Vector3 newBend, Vector3 newEnd, Vector3 newBarb, Vector3 newTip)
        {
            (bend, end) = (Vector3.Lerp(bend, newBend, part), Vector3.Lerp(end, newEnd, part));
            (barb, tip) = (Vector3.Lerp(barb, newBarb, part), Vector3.Lerp(tip, newTip, part));
        }

        // Draw comes first so that a full sting overrides it. The tail then ends at z 0.46 and the
        // barb at 0.46 + 0.14 = 0.60, well past the eyes at 0.335.
        towards(draw, v(0, 0.16f, -0.52f), v(0, 0.44f, -0.30f), v(0, 0.06f, 0.06f), v(0, 0.05f, 0.17f));
        towards(sting, v(0, 0.55f, -0.16f), v(0, 0.26f, 0.46f), v(0, -0.05f, 0.07f), v(0, -0.16f, 0.14f));
        m.horn(flesh, v(0, -0.02f, -0.20f), bend, end, 0.055f, 0.018f, 7);
        m.horn(Bone, end, end + barb, end + tip, 0.034f, segments: 3);
    }

    /// <summary>The outer half follows the inner one a little late, so the skin bends with every beat.</summary>
    private static void wing(Model m, float beat, float swing, float fold, float lean, float rest)
    {
        // The sums are in degrees until the conversion, but lean is added in radians. At full
        // swing the inner half beats between -17 and 37 degrees; the 0.3 used for shadows narrows
        // that to about 2 to 18. Folding fades the beat out altogether.
        var inner = (10 + 27 * swing * wave(beat) * (1 - fold) + 20 * fold) * MathF.PI / 180 + lean;
        // Folded, the outer half hangs at -74 degrees. Once the body nears the ground, rest eases
        // that to -32, so the wing spreads a little where it lies.
        var outer = (-4 + 40 * swing * wave(beat - 0.13f) * (1 - fold) - 70 * fold * (1 - 0.6f * rest)) * MathF.PI / 180 + lean;
        const float wrist = 0.27f;
        // Bends a flat wing plan into place: x is the length along the wing, turned by the inner
        // angle up to the wrist and by the outer one beyond it. A tip at 0.76 is 0.27 of inner and
        // 0.49 of outer wing. Points with x 0 keep their place at any angle, which holds the skin
        // to the body.
        Vector3 at(float x, float z, float bulge = 0)
        {
            float first = MathF.Min(x, wrist), second = MathF.Max(0, x - wrist), narrow = 1 - 0.35f * fold;
            return v(0.06f + (first * MathF.Cos(inner) + second * MathF.Cos(outer)) * narrow,
                0.03f + first * MathF.Sin(inner) + second * MathF.Sin(outer) + bulge, z);
        }

        Vector3 root = at(0, 0.06f), joint = at(wrist, 0.19f), neck = at(0, 0.20f), hip = at(0, -0.24f);
        Vector3 first1 = at(0.76f, -0.04f), second1 = at(0.62f, -0.33f), third = at(0.36f, -0.42f);
        // These lie between the finger tips but closer to the joint, which gives the rear edge its
        // scallops; the bulge lifts them so the skin looks filled with air.
        Vector3 gap1 = at(0.58f, -0.13f, 0.02f), gap2 = at(0.43f, -0.26f, 0.025f), gap3 = at(0.17f, -0.23f, 0.025f);
        // Every triangle shares a whole edge with another one, so the skin has no holes. Keep the
        // corners as shared points when changing the shape.
        m.blend(0.006f, () =>
        {
            m.sheet(EmberSkin, joint, first1, gap1);
            m.sheet(EmberSkin, joint, second1, gap1);
            m.sheet(EmberSkin, joint, second1, gap2);
            m.sheet(EmberSkin, joint, third, gap2);
            m.sheet(EmberSkin, joint, third, gap3);
            m.sheet(EmberSkin, joint, gap3, root);
            m.sheet(EmberSkin, root, gap3, hip);
            m.sheet(EmberSkin, neck, joint, root);
        });
        m.limb(EmberShell, root, joint, 0.040f, 0.028f);
        // The bones end in the same points as the skin, so they stay on its edges through beat,
        // fold and lean.
        m.horn(EmberShell, joint, Vector3.Lerp(joint, first1, 0.5f) + v(0, 0.02f, 0.06f), first1, 0.028f, 0.005f, 5);
        m.horn(EmberShell, joint, Vector3.Lerp(joint, second1, 0.5f) + v(0, 0.025f, 0.01f), second1, 0.020f, 0.005f, 4);
        m.horn(EmberShell, joint, Vector3.Lerp(joint, third, 0.5f) + v(0, 0.025f, 0), third, 0.020f, 0.005f, 4);
        m.horn(Bone, joint, joint + v(0.02f, 0.03f, 0.06f), joint + v(0.07f, 0.02f, 0.12f), 0.024f, segments: 3);
    }
}
