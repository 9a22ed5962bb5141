/*
 * Poses a small six-legged creature and hands its walk, attack and death clips to the sprite tool
 * as one art set. The clip callbacks in set() turn a facing and a time into a call of build, which
 * starts a fresh Model, so no pose carries over from one frame to the next. A clip drives its own
 * motion and leaves the others at zero, which is their rest pose. build places the legs itself and
 * leaves trunk, eyes and jaws to body.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A hatchling the size of a boot: a round belly on quick legs, and jaws too large for it.</summary>
public static class Spawnling
{
    public static ArtSet set() => new("Spawnling")
    {
        PixelsPerUnit = 120,
        Clips =
        [
            new() { Name = "Walk", Frames = 8, FramesPerSecond = 24, Loops = true, Build = (facing, time) => build(facing, time, 1) },
            new() { Name = "Attack", Frames = 8, FramesPerSecond = 16, Loops = true, Build = (facing, time) => build(facing, 0, 0, attack: time) },
            new() { Name = "Death", Frames = 7, FramesPerSecond = 16, Facings = 8, Build = (facing, time) => build(facing, 0, 0, death: begun(time)) },
        ],
    };

    /// <summary>
    /// walk is the phase in the step cycle, while going scales how much of it shows. Attack and
    /// Death pass 0 for going, which removes bob, stride and foot lift.
    /// </summary>
    private static Model build(float facing, float walk, float going, float attack = 0, float death = 0)
    {
        var m = new Model(facing);
        // It crouches, then leaps at the foe with open jaws.
        float crouch = step(attack, 0, 0.4f) * (1 - step(attack, 0.42f, 0.55f)), leap = step(attack, 0.4f, 0.58f) * (1 - step(attack, 0.65f, 1));
        // The hop peaks at 0.16 when death is 1/3 and is back at zero from 2/3 on, as the Min
        // holds the sine at half a turn.
        float fall = step(death, 0, 0.7f), curl = step(death, 0.25f, 0.9f), hop = 0.16f * MathF.Sin(MathF.Min(1, death * 1.5f) * MathF.PI);
        var dead = death > 0.5f;
        Material flesh = dead ? RawDark : Raw;
        var bob = going * 0.014f * wave(walk * 2);
        m.at(0, 0.20f * fall + hop, 0, 40 * fall, 0, 165 * fall, () =>
        {
            // Only the trunk sits in this inner frame, so it can sink or lunge while the feet keep
            // their own places.
            m.at(0, bob - 0.035f * crouch + 0.07f * leap, 0.11f * leap - 0.06f * crouch, going * 6 * wave(walk), 16 * crouch - 10 * leap, 0, () =>
                body(m, flesh, dead, MathF.Max(0.35f * going, MathF.Max(crouch, leap * (1 - step(attack, 0.55f, 0.66f))))));
            m.both(side =>
            {
                for (var i = 0; i < 3; i++)
                {
                    // Neighbours on one side are half a cycle apart and the sides are offset by
                    // half, so front and rear legs swing with the middle leg opposite.
                    var (forward, up) = stride(walk + (side > 0 ? 0 : 0.5f) + i * 0.5f, 0.6f);
                    float z = 0.07f - i * 0.085f, x = i == 1 ? 0.225f : 0.19f, reach = 0.11f * going;
                    var foot = v(x, 0.06f * up * going, z * 1.9f + forward * reach + 0.05f * leap);
                    var knee = v(x * 0.72f, 0.19f + 0.03f * up * going, z * 1.35f + forward * reach * 0.5f);
                    // Draws the foot towards a point under the belly; at curl 1 it lies exactly
                    // there.
                    foot += (v(0.05f, 0.03f, z) - foot) * curl;
                    m.leg(RawDark, v(0.05f, 0.12f, z), knee, foot, 0.021f, RawDark);
                }
            });
        });
        return m;
    }

    private static void body(Model m, Material flesh, bool dead, float open)
    {
        m.blend(0.04f, () =>
        {
            m.ball(flesh, 0, 0.165f, -0.085f, 0.115f, 0.105f, 0.125f);
            m.ball(RawDark, 0, 0.14f, 0.04f, 0.065f, 0.055f, 0.07f);
            m.ball(flesh, 0, 0.155f, 0.115f, 0.085f, 0.068f, 0.08f);
        });
        m.horn(Bone, v(0, 0.25f, -0.06f), v(0, 0.31f, -0.08f), v(0, 0.32f, -0.15f), 0.026f, segments: 2);
        m.horn(Bone, v(0, 0.22f, -0.15f), v(0, 0.27f, -0.19f), v(0, 0.26f, -0.26f), 0.022f, segments: 2);
        m.both(_ =>
        {
            m.ball(dead ? RawDark : Eye, 0.048f, 0.195f, 0.165f, 0.022f);
            // Opening moves the tip from 0.012 to 0.067 off the middle, so the mirrored jaws part
            // sideways.
            m.horn(Bone, v(0.055f, 0.13f, 0.15f), v(0.09f + 0.05f * open, 0.12f, 0.23f), v(0.012f + 0.055f * open, 0.11f, 0.275f), 0.026f, segments: 3);
        });
    }
}
