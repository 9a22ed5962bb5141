/*
 * Poses a floating head with feelers above and tentacles below, for walk, casting and death clips.
 * build turns the clip time into shared amounts: spread and pulse for the cast, fall and wilt for
 * the death. head and crown are drawn inside one tilted frame, but skirt is drawn outside it, so
 * the tentacle feet stay on the ground. skirt is given the same height as that frame, and this
 * keeps the tentacles joined to the head.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A tall, silent head on a skirt of tentacles. It unfolds a crown of feelers, and machines listen.</summary>
public static class Thinker
{
    public static ArtSet set() => new("Thinker")
    {
        PixelsPerUnit = 82,
        Points = { ["Forehead"] = new(0, 1.12f, 0.42f) },
        Clips =
        [
            new() { Name = "Walk", Frames = 10, FramesPerSecond = 8, Loops = true, Build = (facing, time) => build(facing, time, 1) },
            new() { Name = "Silence", Frames = 12, FramesPerSecond = 10, Facings = 8, Build = (facing, time) => build(facing, 0, 0, cast: time) },
            new() { Name = "Death", Frames = 10, FramesPerSecond = 10, Facings = 8, Build = (facing, time) => build(facing, 0, 0, death: begun(time)) },
        ],
    };

    private static Model build(float facing, float walk, float going, float cast = 0, float death = 0)
    {
        var m = new Model(facing);
        // spread opens by 0.4, holds, and folds again from 0.8. pulse is that amount flickering
        // three times in the clip, so it vanishes whenever the crown is folded.
        float spread = step(cast, 0, 0.4f) * (1 - step(cast, 0.8f, 1)), pulse = spread * (0.7f + 0.3f * wave(cast * 3));
        // wilt is done at 0.5 and fall at 0.85, so the feelers droop ahead of the body.
        float fall = step(death, 0.1f, 0.85f), wilt = step(death, 0, 0.5f);
        var dead = death > 0.55f;
        float bob = going * 0.03f * wave(walk * 2), sway = going * 3 * wave(walk);
        // The centre stands at 0.62, rises to 0.72 in a full cast and ends at 0.26 after the fall.
        var height = 0.62f + bob + 0.10f * spread - 0.36f * fall;
        m.at(0, height, 0, 0, 8 * spread - 24 * fall, sway + 48 * fall * fall, () =>
        {
            // Light dies in stages: the blades of the crown at 0.2, eyes and temples at 0.35, the
            // skin at 0.55. Walk and cast are never both running, so their sum is one beat for
            // either clip.
            head(m, dead, death > 0.35f, pulse, walk + cast * 2);
            crown(m, death > 0.2f, spread, pulse, wilt, going * wave(walk));
        });
        skirt(m, height, walk, going, spread, fall);
        return m;
    }

    private static void head(Model m, bool dead, bool dark, float light, float beat)
    {
        Material skin = dead ? MindDark : Mind, glow = dark ? MindDark : Thought;
        m.blend(0.12f, () =>
        {
            m.ball(MindDark, 0, 0, 0, 0.26f, 0.20f, 0.27f);
            m.ball(skin, 0, 0.32f, 0.02f, 0.30f, 0.29f, 0.30f);
            m.ball(skin, 0, 0.54f, -0.26f, 0.41f, 0.34f, 0.46f);
            m.ball(skin, 0, 0.52f, -0.68f, 0.24f, 0.20f, 0.30f);
        });
        // A visor of shell, and three eyes in it.
        m.plate(MindShell, 0, 0.33f, 0.16f, 0.30f, 0.32f, 0.24f, 32);
        // The middle eye grows with the pulse, from 0.055 to 0.105; the two lower ones keep their
        // size.
        m.ball(glow, 0, 0.48f, 0.365f, 0.055f + 0.05f * light);
        m.both(_ =>
        {
            m.ball(glow, 0.125f, 0.34f, 0.375f, 0.045f);
            m.horn(Bone, v(0.08f, 0.06f, 0.22f), v(0.14f, -0.02f, 0.36f), v(0.03f, -0.14f, 0.38f), 0.045f, segments: 3);
            // Thoughts run along its temples.
            for (var i = 0; i < 4; i++)
            {
                var size = 0.032f + 0.016f * wave(beat - i * 0.22f) + 0.02f * light;
                // The skull narrows at the back, so the last light is pulled in by 0.12, to about
                // 0.23 from the middle, where the others sit at 0.355 or more.
                m.ball(glow, 0.355f + 0.04f * MathF.Sin(i * 1.1f) - 0.03f * (i == 3 ? 4 : 0), 0.62f, -0.07f - 0.19f * i, size, size, size * 1.5f);
            }
        });
    }

    /// <summary>Seven feelers lie back over the head; to silence a tower they open like a fan.</summary>
    private static void crown(Model m, bool dead, float spread, float pulse, float wilt, float sway)
    {
        for (var i = -3; i <= 3; i++)
        {
            // part runs from -1 to 1 across the fan. The outermost feeler leans 0.75 radians when
            // folded and 1.5 when open; the middle one only grows, from 0.86 to 1.12.
            float part = i / 3f, angle = part * (0.75f + 0.75f * spread) + 0.05f * sway, length = 0.86f + 0.26f * spread - 0.06f * MathF.Abs(i);
            float sine = MathF.Sin(angle), cosine = MathF.Cos(angle), lift = 0.25f + 0.75f * spread;
            Vector3 root = v(0.26f * part, 0.78f - 0.05f * MathF.Abs(part), -0.20f);
            // Opening trades depth for height: the middle tip goes from 0.22 up and 0.73 back to
            // 1.12 up and 0.22 back, measured from its root.
            var tip = root + v(sine * length, cosine * length * lift - 0.35f * wilt, -length * (0.85f - 0.65f * spread) * cosine);
            // The midpoint is raised to arch the feeler; wilting takes the arch away while the tip
            // sinks.
            var bend = Vector3.Lerp(root, tip, 0.5f) + v(0, 0.16f * (1 - wilt), 0.06f);
            m.horn(MindShell, root, bend, tip, 0.058f, 0.022f, 6);
            // Each ends in a blade of light.
            var blade = tip + Vector3.Normalize(tip - bend) * (0.13f + 0.07f * pulse);
            m.horn(dead ? MindDark : Thought, tip, Vector3.Lerp(tip, blade, 0.4f), blade, 0.034f + 0.026f * pulse, segments: 2);
        }
    }

    private static void skirt(Model m, float height, float walk, float going, float spread, float fall)
    {
        for (var i = 0; i < 8; i++)
        {
            // The half step puts the first tentacle 22.5 degrees off the front, so none points
            // straight ahead.
            float turn = (i + 0.5f) * MathF.PI / 4, x = MathF.Sin(turn), z = MathF.Cos(turn);
            // Eight steps of 0.375 make three whole cycles, so the wave closes round the ring
            // without a seam.
            var (forward, up) = stride(walk + i * 0.375f);
            float wide = 0.60f + 0.10f * spread + 0.14f * fall;
            // The stride moves feet along z only, whichever way the tentacle points, because that
            // is the way it walks.
            var foot = v(x * wide, 0.035f + 0.10f * up * going, z * wide + 0.131f * forward * going);
            var root = v(x * 0.20f, height - 0.02f, z * 0.20f);
            m.horn(i % 2 == 0 ? Mind : MindDark, root, v(x * 0.62f, height * 0.55f + 0.06f * up * going, z * 0.62f + 0.05f * forward * going), foot, 0.115f, 0.04f, 5);
            m.horn(Bone, foot, foot + v(x * 0.06f, 0.03f, z * 0.06f), foot + v(x * 0.14f, -0.02f, z * 0.14f), 0.034f, segments: 2);
        }
    }
}
