using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Artillery's last level: a short, very wide bore inside glowing coils, on a base that stores the shock wave.</summary>
public static class PulseMortar
{
    public static ArtSet set() => new("PulseMortar")
    {
        Points = { ["Muzzle"] = new(0, 0.84f, 0.40f) },
        Clips = TowerClips.turning(build, 12, loops: false, 1, 1, 0.55f, 0.2f, 0),
    };

    private static Model build(float facing, float shot, float open)
    {
        var m = tower(facing);
        float raise = step(open, 0.3f, 1), wake = step(open, 0, 0.4f);
        m.cylinder(Gunmetal, 0, 0.04f, 0, 0.43f, 0.04f, 0.015f);
        m.ring(wake > 0.5f ? CyanLamp : Steel, 0, 0.083f, 0, 0.395f, 0.014f);
        m.prism(Armour, 0, 0.13f, 0, 8, 0.33f, 0.28f, 0.06f);
        m.ringed(4, 0.37f, _ => m.wedge(GraphitePlain, 0, 0.11f, 0, 0.055f, 0.085f, 0.065f, 0.04f, 0.035f, 0, 0.012f), 45);
        m.both(_ =>
        {
            m.wedge(Armour, 0.275f, 0.30f, -0.02f, 0.045f, 0.17f, 0.20f, 0.035f, 0.09f, 0.03f, 0.018f);
            m.at(0.325f, 0.38f, 0.01f, 0, 0, 90, () =>
            {
                m.cylinder(Gunmetal, 0, 0, 0, 0.085f, 0.02f, 0.008f);
                m.cylinder(CyanLamp, 0, -0.02f, 0, 0.042f, 0.012f, 0.004f);
            });
        });
        m.at(0, 0.37f, 0, 0, 8 + 44 * raise, 0, () => m.at(0, 0, -0.08f * shot, 0, -90, 0, () => barrel(m, shot)));
        return m;
    }

    /// <summary>Up runs toward the mouth.</summary>
    private static void barrel(Model m, float shot)
    {
        m.cylinder(Graphite, 0, -0.10f, 0, 0.17f, 0.10f, 0.03f);
        m.cylinder(Gunmetal, 0, 0.20f, 0, 0.135f, 0.26f, 0.015f);
        for (var i = 0; i < 3; i++)
        {
            m.ring(Copper, 0, 0.06f + i * 0.135f, 0, 0.155f, 0.038f);
            m.ring(CyanLamp, 0, 0.127f + i * 0.135f, 0, 0.146f, 0.016f + 0.014f * shot);
        }
        m.blend(0, () =>
        {
            m.prism(ArmourPlain, 0, 0.53f, 0, 8, 0.165f, 0.205f, 0.075f, 0.02f);
            m.cylinder(Black, 0, 0.58f, 0, 0.145f, 0.12f, 0.004f, Join.Cut);
        });
        m.cylinder(CyanLamp, 0, 0.48f, 0, 0.10f, 0.01f, 0.004f);
        m.ring(CyanLamp, 0, 0.575f, 0, 0.148f, 0.012f + 0.010f * shot);
    }
}
