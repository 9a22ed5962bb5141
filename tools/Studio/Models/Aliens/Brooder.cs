/*
 * Builds the crawler's clips and, from the separate method egg, those of the eggs it leaves
 * behind. build turns the clip's time into ramps for raising, stabbing, squatting and dying, and
 * applies them to a tilted frame with body, plates and basket. The legs are added afterwards
 * outside that frame, so the feet keep to the ground while the body tips. basket reads the shared
 * clutch table, and burst shrinks its eggs and bends its claws open.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A broad crawler with a basket of eggs on its back; it leaves them on the road.</summary>
public static class Brooder
{
    /// <summary>Where the eggs lie in the basket: one in the middle, six around it, three on top.</summary>
    private static readonly (float X, float Y, float Z, float Radius)[] clutch =
    [
        (0, 0, 0, 0.16f), (0.25f, -0.02f, 0.04f, 0.145f), (0.15f, 0, 0.25f, 0.135f), (-0.13f, 0.01f, 0.24f, 0.145f), (-0.26f, -0.02f, -0.01f, 0.14f),
        (-0.14f, -0.01f, -0.25f, 0.15f), (0.14f, 0, -0.24f, 0.14f), (0.10f, 0.14f, 0.08f, 0.125f), (-0.11f, 0.13f, 0.05f, 0.13f), (0, 0.12f, -0.13f, 0.12f),
    ];

    /// <summary>
    /// The clips that call build each move one of its arguments and leave the others at rest. Egg
    /// and Hatch need only one facing and use egg, with the beat for the first and the hatching for
    /// the second.
    /// </summary>
    public static ArtSet set() => new("Brooder")
    {
        PixelsPerUnit = 86,
        Points = { ["EggPlace"] = new(0, 0, -0.78f) },
        Clips =
        [
            new() { Name = "Walk", Frames = 10, FramesPerSecond = 9, Loops = true, Build = (facing, time) => build(facing, time, 1) },
            new() { Name = "Attack", Frames = 8, FramesPerSecond = 11, Loops = true, Build = (facing, time) => build(facing, 0, 0, attack: time) },
            new() { Name = "Lay", Frames = 8, FramesPerSecond = 10, Facings = 8, Build = (facing, time) => build(facing, 0, 0, lay: time) },
            new() { Name = "Death", Frames = 8, FramesPerSecond = 12, Facings = 8, Build = (facing, time) => build(facing, 0, 0, death: begun(time)) },
            new() { Name = "Egg", Frames = 8, FramesPerSecond = 8, Facings = 1, Loops = true, Build = (facing, time) => egg(facing, time, 0) },
            new() { Name = "Hatch", Frames = 10, FramesPerSecond = 14, Facings = 1, Build = (facing, time) => egg(facing, 0, time) },
        ],
    };

    private static Model build(float facing, float walk, float going, float attack = 0, float lay = 0, float death = 0)
    {
        var m = new Model(facing);
        // raise falls over the same stretch, 0.5 to 0.66, in which stab rises, so the front legs
        // swing from one pose into the other without a halt.
        float raise = step(attack, 0, 0.5f) * (1 - step(attack, 0.5f, 0.66f)), stab = step(attack, 0.5f, 0.66f) * (1 - step(attack, 0.75f, 1));
        float squat = step(lay, 0, 0.35f) * (1 - step(lay, 0.7f, 1)), sink = step(death, 0, 0.5f), burst = step(death, 0.3f, 0.7f);
        // Eyes and eggs change material at once, in the middle of the burst, which runs from 0.3
        // to 0.7.
        var dead = death > 0.55f;
        float bob = going * 0.02f * wave(walk * 2), roll = going * 3 * wave(walk);
        // Squatting pitches the nose up by 15 degrees, which brings the tail down toward the road
        // for the egg.
        m.at(0, bob - 0.20f * sink - 0.03f * stab, 0.06f * stab - 0.04f * raise, roll, 10 * raise - 6 * stab + 15 * squat, roll + 12 * sink, () =>
        {
            m.blend(0.06f, () =>
            {
                m.ball(Umber, 0, 0.33f, 0.32f, 0.20f, 0.14f, 0.22f);
                m.ball(Umber, 0, 0.30f, -0.10f, 0.34f, 0.13f, 0.38f);
                m.ball(Umber, 0, 0.31f, 0.52f, 0.13f, 0.10f, 0.12f);
            });
            m.plate(UmberShell, 0, 0.33f, 0.36f, 0.24f, 0.18f, 0.22f, -10);
            m.plate(UmberShell, 0, 0.33f, 0.54f, 0.15f, 0.13f, 0.16f, -4);
            basket(m, walk, burst, dead);
            // The egg shows only in the middle of the clip. It slides down and back to z = -0.72
            // by 0.7, close to EggPlace at -0.78, and is gone from 0.75 on.
            if (lay > 0.25f && lay < 0.75f)
                m.ball(Egg, 0, 0.24f - 0.10f * step(lay, 0.3f, 0.7f), -0.50f - 0.22f * step(lay, 0.3f, 0.7f), 0.12f, 0.12f, 0.15f);
            m.both(_ =>
            {
                m.ball(dead ? Umber : Eye, 0.07f, 0.38f, 0.625f, 0.024f);
                m.ball(dead ? Umber : Eye, 0.115f, 0.355f, 0.58f, 0.018f);
                m.horn(Bone, v(0.08f, 0.27f, 0.58f), v(0.15f, 0.22f, 0.70f), v(0.02f, 0.20f, 0.76f), 0.04f, segments: 3);
            });
        });
        m.both(side =>
        {
            // Neighbouring legs on a side are half a turn apart, and so are the two legs of a
            // pair, so four feet step while the other four are half a turn behind.
            var phase = walk + (side > 0 ? 0 : 0.5f);
            // The hips stand outside the body's frame and have to sink by themselves, from 0.30 to
            // 0.12, to stay with the dying body.
            float reach = 0.133f * going, lift = 0.11f * going, hip = 0.30f - 0.18f * sink;
            // The front pair fights.
            var foot = v(0.38f, 0, 0.72f) + v(0, 0.62f, 0.02f) * raise + v(-0.22f, 0.04f, 0.22f) * stab;
            // The knee follows the foot through both poses: raised, the knee is at 0.68 and the
            // foot at 0.62; in the stab the foot comes down to 0.04 and inward.
            var knee = v(0.36f, 0.48f, 0.50f) + v(0.02f, 0.20f, 0.05f) * raise + v(-0.06f, -0.06f, 0.16f) * stab;
            m.walkingLeg(Umber, UmberShell, v(0.14f, hip, 0.36f), knee, foot, 0.045f, phase, reach, lift, sink);
            m.walkingLeg(Umber, UmberShell, v(0.22f, hip, 0.20f), v(0.53f, 0.46f, 0.22f), v(0.68f, 0, 0.26f), 0.045f, phase + 0.5f, reach, lift, sink);
            m.walkingLeg(Umber, UmberShell, v(0.26f, hip, -0.06f), v(0.56f, 0.45f, -0.12f), v(0.71f, 0, -0.17f), 0.045f, phase, reach, lift, sink);
            m.walkingLeg(Umber, UmberShell, v(0.22f, hip, -0.28f), v(0.47f, 0.44f, -0.44f), v(0.58f, 0, -0.60f), 0.045f, phase + 0.5f, reach, lift, sink);
        });
        return m;
    }

    private static void basket(Model m, float walk, float burst, bool dead)
    {
        m.at(0, 0.46f, -0.12f, 0, 0, 0, () =>
        {
            for (var i = 0; i < clutch.Length; i++)
            {
                var (x, y, z, radius) = clutch[i];
                // The offset of 0.31 per egg keeps them from pulsing in step. At full burst an egg
                // keeps 0.55 of its size, so 0.16 becomes 0.088.
                var size = radius * (1 + 0.05f * wave(walk + i * 0.31f)) * (1 - 0.45f * burst);
                m.ball(dead ? UmberShell : Egg, x, y - 0.10f * burst, z, size, size * 1.08f, size);
            }
            // Curved claws hold them.
            for (var i = 0; i < 8; i++)
            {
                // The half step puts the claws at 22.5, 67.5 degrees and so on, leaving the front
                // clear. The tips use open twice, 1.56 against 1.25 at the bend, so the claws
                // spread outward.
                float turn = (i + 0.5f) * MathF.PI / 4, x = MathF.Sin(turn), z = MathF.Cos(turn), open = 1 + 0.25f * burst;
                m.horn(Bone, v(0.30f * x, -0.16f, 0.33f * z), v(0.50f * x * open, 0.06f, 0.53f * z * open), v(0.27f * x * open * open, 0.19f, 0.29f * z * open * open),
                    0.045f, segments: 4);
            }
        });
    }

    /// <summary>An egg on the road: something turns in it, then it swells, splits into leaves and runs out.</summary>
    private static Model egg(float facing, float beat, float hatch)
    {
        var m = new Model(facing);
        // Swelling brings r from 0.125 to 0.15, then opening shrinks it to 0.0225, and at that
        // point the ball is left out altogether.
        float swell = step(hatch, 0, 0.4f), open = step(hatch, 0.4f, 0.75f), r = 0.125f * (1 + 0.04f * wave(beat) + 0.2f * swell) * (1 - 0.85f * open);
        if (open < 1) m.ball(Egg, 0.008f * wave(beat), 0.02f + r * 1.1f, 0, r, r * 1.3f, r);
        m.ball(Umber, 0, 0.0f, 0, 0.14f, 0.05f, 0.14f);
        // Five leaves, 72 degrees apart; ringed turns each one so that its z points away from the
        // egg.
        m.ringed(5, 0.10f, i =>
        {
            var lean = 0.16f * open + 0.015f * swell;
            // Closed, the tip stands above its root at 0.21; fully open it has dropped to 0.04 and
            // lies 0.175 outward.
            m.horn(UmberShell, v(0, 0.0f, 0), v(0, 0.11f - 0.03f * open, 0.07f + lean * 0.7f), v(0, 0.21f - 0.17f * open, 0.0f + lean), 0.045f, 0.008f, 4);
        });
        return m;
    }
}
