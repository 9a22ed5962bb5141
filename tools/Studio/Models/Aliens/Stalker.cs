/*
 * Poses a tall four-legged shooter for the sprite tool, in walk, attack and death clips. The
 * callbacks in set() hand a facing and one running value to build, which derives the lean, recoil,
 * glow and collapse from it. Trunk and barrel are built by body around their own centre and then
 * moved as one piece. The legs are placed outside that frame, so the feet hold their ground while
 * the trunk sways, kicks or tips over.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A marksman on stilts: a narrow pale body, high above all others, around one long barrel of bone.</summary>
public static class Stalker
{
    /// <summary>
    /// The Muzzle point is fixed, so raising the body or lengthening the barrel in the code below
    /// calls for a new value here.
    /// </summary>
    public static ArtSet set() => new("Stalker")
    {
        PixelsPerUnit = 94,
        Points = { ["Muzzle"] = new(0, 0.86f, 0.86f) },
        Clips =
        [
            new() { Name = "Walk", Frames = 10, FramesPerSecond = 11, Loops = true, Build = (facing, time) => build(facing, time, 1) },
            new() { Name = "Attack", Frames = 9, FramesPerSecond = 13, Build = (facing, time) => build(facing, 0, 0, attack: time) },
            new() { Name = "Death", Frames = 8, FramesPerSecond = 12, Facings = 8, Build = (facing, time) => build(facing, 0, 0, death: begun(time)) },
        ],
    };

    private static Model build(float facing, float walk, float going, float attack = 0, float death = 0)
    {
        var m = new Model(facing);
        // It leans into the shot while its throat fills with light; the shot throws it back.
        float aim = step(attack, 0, 0.45f) * (1 - step(attack, 0.8f, 1)), kick = step(attack, 0.5f, 0.58f) * (1 - step(attack, 0.62f, 0.95f));
        // The glow begins to fade at 0.56, just after the kick has started at 0.5, so light and
        // recoil overlap.
        float charge = step(attack, 0.05f, 0.5f) * (1 - step(attack, 0.56f, 0.7f));
        // Squaring fall makes the drop gather speed: height is 0.80 at first, 0.64 at half fall
        // and 0.16 at the end.
        float fall = step(death, 0.1f, 0.8f), height = 0.80f - 0.64f * fall * fall, tilt = 65 * fall;
        var dead = death > 0.6f;
        // The body bobs twice in a cycle, once for each pair of legs, but sways sideways once.
        float bob = going * 0.025f * wave(walk * 2 + 0.15f), sway = going * 0.02f * wave(walk);
        m.at(sway, height + bob - 0.05f * aim, 0.05f * aim - 0.13f * kick, 0, 5 * kick - 3 * aim, tilt, () => body(m, dead, charge));
        m.both(side =>
        {
            // The sides are half a cycle apart and the rear leg adds another half, so diagonal
            // legs step together.
            var phase = walk + (side > 0 ? 0 : 0.5f);
            // hip follows height and bob to keep the legs on the trunk. brace sets the feet 0.05
            // wider while it aims.
            float reach = 0.191f * going, lift = 0.20f * going, hip = height + bob - 0.02f, brace = 0.05f * aim;
            m.walkingLeg(Pitch, IvoryShell, v(0.08f, hip, 0.08f), v(0.33f, 1.02f - 0.4f * fall, 0.22f - 0.04f * kick), v(0.44f + brace, 0, 0.38f), 0.05f, phase, reach, lift, 0.8f * fall);
            m.walkingLeg(Pitch, IvoryShell, v(0.08f, hip, -0.12f), v(0.33f, 1.04f - 0.4f * fall, -0.26f - 0.06f * kick), v(0.44f + brace, 0, -0.44f), 0.05f, phase + 0.5f, reach, lift, 0.8f * fall);
        });
        return m;
    }

    private static void body(Model m, bool dead, float charge)
    {
        Material glow = dead ? Pitch : Scarlet;
        m.blend(0.05f, () =>
        {
            m.ball(Pitch, 0, 0, 0.02f, 0.15f, 0.12f, 0.22f);
            m.ball(Pitch, 0, 0.01f, -0.20f, 0.10f, 0.09f, 0.17f);
        });
        m.plate(IvoryShell, 0, 0.01f, 0.06f, 0.21f, 0.17f, 0.22f, -8);
        m.plate(IvoryShell, 0, 0.01f, -0.13f, 0.19f, 0.16f, 0.20f, -14);
        m.plate(IvoryShell, 0, 0, -0.28f, 0.14f, 0.13f, 0.17f, -22);
        m.horn(IvoryShell, v(0, 0.02f, -0.34f), v(0, 0.06f, -0.52f), v(0, 0.24f, -0.64f), 0.055f);
        // The barrel: two bones around a channel of light.
        var size = 0.026f + 0.03f * charge;
        m.limb(glow, v(0, 0.045f, 0.22f), v(0, 0.045f, 0.70f), size * 0.9f, size);
        // The radius follows charge, so the test leaves out a ball too small to matter, 0.004 or
        // less.
        if (charge > 0.05f) m.ball(Scarlet, 0, 0.045f, 0.76f, 0.085f * charge);
        m.both(_ =>
        {
            // The bone tips part from 0.06 to 0.09 off the middle as the channel between them
            // fills.
            m.horn(Pitch, v(0.07f, 0.02f, 0.10f), v(0.11f, 0.045f, 0.45f), v(0.06f + 0.03f * charge, 0.045f, 0.82f), 0.072f, 0.026f, 5);
            m.ball(glow, 0.115f, 0.10f, 0.215f, 0.03f);
            m.horn(Ivory, v(0.12f, 0.10f, -0.02f), v(0.23f, 0.20f, -0.08f), v(0.24f, 0.26f, -0.24f), 0.045f, segments: 3);
        });
    }
}
