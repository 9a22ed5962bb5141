using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Pieces that several aliens share.</summary>
public static class Creature
{
    public static float wave(float turns) => MathF.Sin(turns * 2 * MathF.PI);

    /// <summary>Deaths have fewer facings than walks: already falling in its first picture, nobody sees a unit turn.</summary>
    public static float begun(float time) => 0.2f + 0.8f * time;

    /// <summary>Where a foot is while walking: on the ground it moves back evenly, then it swings forward through the air.</summary>
    public static (float Forward, float Up) stride(float turns, float onGround = 0.6f)
    {
        var t = turns - MathF.Floor(turns);
        if (t < onGround) return (1 - 2 * t / onGround, 0);
        var air = (t - onGround) / (1 - onGround);
        return (-MathF.Cos(air * MathF.PI), MathF.Sin(air * MathF.PI));
    }

    /// <summary>A tapering, curved body along three points: a horn, a tail, a blade.</summary>
    public static void horn(this Model m, Material material, Vector3 from, Vector3 bend, Vector3 to, float thick, float tip = 0.004f, int segments = 4)
    {
        Vector3 along(float t) => (1 - t) * (1 - t) * from + 2 * t * (1 - t) * bend + t * t * to;
        float radius(float t) => tip + (thick - tip) * (1 - t * t * 0.55f - t * 0.45f);
        m.blend(thick * 0.25f, () =>
        {
            for (var i = 0; i < segments; i++)
            {
                float t = i / (float)segments, next = (i + 1) / (float)segments;
                m.limb(material, along(t), along(next), radius(t), radius(next), spanStart: t, spanEnd: next);
            }
        });
    }

    /// <summary>Thigh, armoured knee and a shin that ends in a pale spike.</summary>
    public static void leg(this Model m, Material flesh, Vector3 hip, Vector3 knee, Vector3 foot, float thick, Material? shell = null)
    {
        shell ??= Shell;
        var outward = Vector3.Normalize(knee - (hip + foot) * 0.5f);
        var ankle = Vector3.Lerp(knee, foot, 0.5f) + outward * thick * 0.35f;
        m.blend(thick * 0.6f, () =>
        {
            m.limb(flesh, hip, Vector3.Lerp(hip, knee, 0.55f), thick * 1.0f, thick * 1.25f);
            m.limb(flesh, Vector3.Lerp(hip, knee, 0.55f), knee, thick * 1.25f, thick * 0.7f);
        });
        m.blend(thick * 0.4f, () =>
        {
            m.limb(shell, knee + outward * thick * 0.3f, ankle, thick * 1.15f, thick * 0.75f);
            m.limb(shell, knee - outward * thick * 0.2f, knee + (outward + Vector3.Normalize(knee - foot) * 0.7f) * thick * 2.2f, thick * 0.95f, thick * 0.08f);
            m.limb(Bone, Vector3.Lerp(ankle, foot, 0.1f), foot, thick * 0.62f, thick * 0.1f);
        });
    }

    /// <summary>A leg in mid-walk. The foot swings by <paramref name="reach"/> to both sides of its place; death curls it up.</summary>
    public static void walkingLeg(this Model m, Material flesh, Material shell, Vector3 hip, Vector3 knee, Vector3 foot, float thick,
        float phase, float reach, float lift, float curl)
    {
        var (forward, up) = stride(phase);
        foot += new Vector3(0, lift * up, reach * forward);
        knee += new Vector3(0, lift * 0.6f * up, reach * 0.5f * forward);
        foot = Vector3.Lerp(foot, new(foot.X * 0.25f, 0.05f, foot.Z * 0.6f), curl);
        knee = Vector3.Lerp(knee, new(knee.X * 0.85f, knee.Y * 0.3f, knee.Z * 0.85f), curl);
        m.leg(flesh, hip, knee, foot, thick, shell);
    }

    /// <summary>A plate over the back: a thin, arched shield whose rear rim stands off the body.</summary>
    public static void plate(this Model m, Material shell, float x, float y, float z, float wide, float high, float deep, float pitch = 0)
    {
        m.at(x, y, z, 0, pitch, 0, () =>
        {
            m.ball(shell, 0, 0, 0, wide, high, deep);
            m.ball(shell, 0, -high * 0.30f, -deep * 0.32f, wide * 0.92f, high * 0.98f, deep * 1.02f, Join.Cut);
            m.box(shell, 0, -high * 1.18f, 0, wide * 2, high, deep * 2, 0, Join.Cut);
        });
    }
}
