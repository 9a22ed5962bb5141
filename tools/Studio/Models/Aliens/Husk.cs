/*
 * Models a creature grown into a vehicle wreck, with clips for walking, attacking, rising from the
 * ground and dying. All of them go through build, where up says how far it stands and reach how
 * far its arms are planted; rising drives both from 0 to 1 and death takes them back. Head and
 * hull are drawn in the body's tilted frame. Legs and arms are drawn outside it and receive the
 * body height instead, so hips and shoulders follow the body while hands and feet find their own
 * places.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Something that grew inside a wreck and wears it: sinews under a rusty hull, with one lamp still burning.</summary>
public static class Husk
{
    public static ArtSet set() => new("Husk")
    {
        PixelsPerUnit = 96,
        Clips =
        [
            new() { Name = "Walk", Frames = 10, FramesPerSecond = 9, Loops = true, Build = (facing, time) => build(facing, time, 1) },
            new() { Name = "Attack", Frames = 9, FramesPerSecond = 11, Loops = true, Build = (facing, time) => build(facing, 0, 0, attack: time) },
            new() { Name = "Rise", Frames = 15, FramesPerSecond = 10, Facings = 8, Build = (facing, time) => build(facing, 0, 0, rise: time) },
            new() { Name = "Death", Frames = 9, FramesPerSecond = 12, Facings = 8, Build = (facing, time) => build(facing, 0, 0, death: begun(time)) },
        ],
    };

    /// <summary>
    /// The default rise of 1 means fully standing, which is what the other clips need; with 0 they
    /// would start as a heap on the ground.
    /// </summary>
    private static Model build(float facing, float walk, float going, float attack = 0, float rise = 1, float death = 0)
    {
        var m = new Model(facing);
        float raise = step(attack, 0, 0.5f) * (1 - step(attack, 0.54f, 0.66f)), slam = step(attack, 0.54f, 0.66f) * (1 - step(attack, 0.76f, 1));
        // The wreck stirs, arms push it up, and it stands.
        float up = step(rise, 0.25f, 0.9f) * (1 - step(death, 0.1f, 0.65f)), reach = step(rise, 0.08f, 0.4f) * (1 - step(death, 0.2f, 0.8f));
        // The last factor is zero from rise 0.6 on, so the default rise of 1 leaves the other
        // clips without a tremble.
        var shudder = 3f * wave(rise * 6) * step(rise, 0, 0.1f) * (1 - step(rise, 0.35f, 0.6f));
        float bob = going * 0.025f * wave(walk * 2 + 0.1f), roll = going * 5 * wave(walk), apart = step(death, 0.3f, 0.8f);
        // The lamp flickers on: it lights after 0.14, goes out between 0.2 and 0.27 and then stays
        // lit until death reaches 0.5.
        var lit = rise > 0.14f && rise is not (> 0.2f and < 0.27f) && death < 0.5f;
        // The body lies at 0.13 and stands at 0.64.
        var height = 0.13f + 0.51f * up + bob + 0.05f * raise - 0.08f * slam;

        m.at(0, height, 0.02f * up - 0.06f * raise + 0.10f * slam, going * 4 * wave(walk), 30 * up + 14 * raise - 30 * slam, roll + shudder + 14 * apart, () =>
        {
            m.blend(0.07f, () =>
            {
                m.ball(Sinew, 0, 0, 0.04f, 0.25f, 0.13f, 0.26f);
                m.ball(Sinew, 0, 0.0f, -0.20f, 0.20f, 0.11f, 0.18f);
                m.limb(Sinew, v(0, 0.02f, 0.22f), v(0, 0.02f, 0.25f + 0.09f * up), 0.10f, 0.08f);
            });
            // The body pitches up by 30 when it stands. The head turns back by 28 of that, so it
            // looks ahead and not at the sky.
            m.at(0, 0.03f, 0.26f + 0.11f * up, 0, -28 * up, 0, () => head(m, lit));
            hull(m, apart);
        });
        m.both(side =>
        {
            var phase = walk + (side > 0 ? 0 : 0.5f);
            leg(m, height, up, phase, going);
            arm(m, side, height, up, reach, raise, slam, phase + 0.5f, going);
        });
        return m;
    }

    private static void head(Model m, bool lit)
    {
        m.box(WreckDark, 0, 0.02f, 0.03f, 0.125f, 0.10f, 0.12f, 0.04f);
        m.cylinder(Gunmetal, 0, 0.115f, 0.0f, 0.05f, 0.02f);
        // The lamp is built lying flat and then tipped as a whole, so its rim and glass stay
        // together and face forward.
        m.at(0, 0.03f, 0.15f, 0, -68, 0, () =>
        {
            m.cylinder(Gunmetal, 0, 0, 0, 0.095f, 0.03f);
            m.ball(lit ? AmberLamp : Glass, 0, -0.02f, 0, 0.075f, 0.04f, 0.075f);
            m.ball(lit ? AmberLamp : Glass, 0, 0.02f, 0, 0.075f, 0.04f, 0.075f);
        });
        m.both(_ => m.horn(Bone, v(0.07f, -0.05f, 0.06f), v(0.13f, -0.08f, 0.16f), v(0.03f, -0.10f, 0.22f), 0.032f, segments: 3));
    }

    /// <summary>Plates of an old vehicle; ribs have grown around their edges. After death they slide off.</summary>
    private static void hull(Model m, float apart)
    {
        m.at(0, 0.15f, -0.08f - 0.05f * apart, 4, 0, 0, () =>
        {
            m.box(Wreck, 0, 0, 0, 0.27f, 0.055f, 0.31f, 0.03f);
            m.box(WreckStripes, 0, 0.058f, 0.20f, 0.25f, 0.01f, 0.05f, 0.005f);
            m.cylinder(Gunmetal, 0.02f, 0.06f, -0.03f, 0.13f, 0.03f);
            m.cylinder(Black, 0.02f, 0.095f, -0.03f, 0.09f, 0.012f);
            m.box(WreckDark, -0.1f, 0.058f, -0.23f, 0.09f, 0.01f, 0.04f, 0.004f);
        });
        // The side plates differ in place and dressing, so each is built by itself and not through
        // both. With apart they slide outwards, sink and tilt further, while the barrel and the
        // ribs keep their place in the body.
        m.at(0.31f + 0.12f * apart, 0.08f - 0.05f * apart, -0.04f, 0, 0, -38 - 20 * apart, () =>
        {
            m.box(Amber, 0, 0.02f, 0, 0.16f, 0.04f, 0.27f, 0.025f);
            m.box(Wreck, 0.06f, 0.05f, -0.08f, 0.08f, 0.03f, 0.13f, 0.02f);
        });
        m.at(-0.31f - 0.14f * apart, 0.08f - 0.05f * apart, -0.07f, -6, 0, 38 + 22 * apart, () =>
        {
            m.box(Wreck, 0, 0.02f, 0, 0.16f, 0.04f, 0.24f, 0.025f);
            m.ring(Rubber, -0.02f, 0.08f, -0.02f, 0.11f, 0.045f);
        });
        m.limb(Gunmetal, v(0.17f, 0.17f, -0.18f), v(0.24f, 0.42f, -0.44f), 0.045f, 0.04f);
        m.limb(Steel, v(0.24f, 0.42f, -0.44f), v(0.25f, 0.46f, -0.48f), 0.055f, 0.055f);
        // The middle point pulls the curve without being touched: at half way a rib is at x 0.26 /
        // 4 + 0.60 / 2 + 0.13 / 4, about 0.40, and not 0.60. Move it twice as far as the rib
        // should bulge.
        m.both(_ =>
        {
            for (var i = 0; i < 3; i++)
                m.horn(Bone, v(0.26f, -0.04f, 0.13f - 0.18f * i), v(0.60f, 0.26f, 0.13f - 0.18f * i), v(0.13f, 0.30f, 0.09f - 0.18f * i), 0.055f, segments: 4);
        });
    }

    private static void leg(Model m, float height, float up, float phase, float going)
    {
        var (forward, lift) = stride(phase);
        // Up blends from legs folded under the wreck to a standing pose. Standing still, the hip
        // is at 0.56 and the foot at 0.04, which puts the knee at 0.30 + 0.04 = 0.34.
        Vector3 hip = v(0.15f, height - 0.08f * up, -0.16f), foot = Vector3.Lerp(v(0.16f, 0.04f, -0.22f), v(0.26f, 0.04f, -0.10f), up);
        foot += v(0, 0.13f * lift, 0.167f * forward) * going;
        var knee = Vector3.Lerp(v(0.20f, 0.08f, -0.10f), (hip + foot) / 2 + v(0.09f, 0.04f, 0.13f), up);
        m.blend(0.04f, () =>
        {
            m.limb(Sinew, hip, knee, 0.095f, 0.075f);
            m.limb(Sinew, knee, foot, 0.075f, 0.06f);
        });
        m.ball(Wreck, knee.X, knee.Y, knee.Z + 0.02f, 0.085f, 0.085f, 0.075f);
        for (var i = -1; i < 2; i += 2)
            m.horn(Bone, foot, foot + v(0.05f * i, 0.03f, 0.08f), foot + v(0.055f * i, -0.03f, 0.15f), 0.045f, segments: 2);
    }

    /// <summary>One hand is a slab of the hull, the other has claws.</summary>
    private static void arm(Model m, float side, float height, float up, float reach, float raise, float slam, float phase, float going)
    {
        var swing = going * 0.13f * wave(phase);
        // Each blend starts from the result of the one before: folded, planted on the ground,
        // hanging, raised, slammed down. The walking swing is part of the hanging pose alone, so
        // it has no effect while the creature lies down.
        Vector3 shoulder = v(0.26f, height + 0.05f * up, 0.14f + 0.05f * up), hand = Vector3.Lerp(v(0.22f, 0.08f, 0.16f), v(0.50f, 0.06f, 0.34f), reach);
        hand = Vector3.Lerp(hand, v(0.52f, 0.27f, 0.34f + swing), up);
        hand = Vector3.Lerp(hand, v(0.36f, 1.15f, 0.36f), raise);
        hand = Vector3.Lerp(hand, v(0.18f, 0.12f, 0.72f), slam);
        var elbow = (shoulder + hand) / 2 + v(0.13f, 0.06f, -0.07f) * (0.4f + 0.6f * reach);
        m.blend(0.04f, () =>
        {
            m.limb(Sinew, shoulder, elbow, 0.095f, 0.07f);
            m.limb(Sinew, elbow, hand, 0.07f, 0.085f);
        });
        m.limb(Wreck, Vector3.Lerp(elbow, hand, 0.25f), Vector3.Lerp(elbow, hand, 0.7f), 0.095f, 0.105f);
        // Blade and claws point along the forearm, so they turn with each pose. Hand and elbow
        // must not coincide, as a zero vector has no direction to normalise.
        Vector3 along = Vector3.Normalize(hand - elbow), ahead = v(0, 0, 1);
        // The condition covers this blade alone; the claws below grow on both hands.
        if (side > 0) m.horn(Steel, hand, hand + along * 0.12f + ahead * 0.05f, hand + along * 0.16f + ahead * 0.24f, 0.085f, 0.02f, 3);
        for (var i = -1; i < 2; i++)
            m.horn(Bone, hand + v(0.05f * i, 0, 0), hand + v(0.07f * i, 0, 0) + along * 0.11f, hand + v(0.05f * i, 0, 0) + along * 0.14f + ahead * 0.10f, 0.04f, segments: 2);
    }
}
