using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Pieces that several human machines share.</summary>
public static class Hardware
{
    /// <summary>How many times larger than written the platform is.</summary>
    public const float PlatformSize = 1.2f;

    /// <summary>Height of the platform's deck, on which towers stand.</summary>
    public const float DeckHeight = 0.115f * PlatformSize;

    /// <summary>Each level of a tower is larger than the one before, whatever it is made of.</summary>
    public static float sizeOfTower(int level) => 1.32f + 0.06f * level;

    public static Model onPlatform(float facing) =>
        new(facing) { Pedestal = (DeckHeight, 0.54f * PlatformSize, 0.72f * PlatformSize) };

    /// <summary>A tower's stand; all that is added is on it.</summary>
    /// <param name="paint">The colour of its family.</param>
    public static Model tower(float facing, Material paint, int level)
    {
        var m = onPlatform(facing);
        m.bolted(facing, () => stand(m, paint, level));
        m.Size = sizeOfTower(level);
        return m;
    }

    /// <summary>What doesn't turn with the tower; its front is toward the viewer.</summary>
    public static void bolted(this Model m, float facing, Action parts) => m.at(0, 0, 0, 180 - facing, 0, 0, parts);

    /// <summary>From far above, its colour tells the family and its lamps the level.</summary>
    private static void stand(Model m, Material paint, int level)
    {
        m.prism(paint, 0, 0.03f, 0, 24, 0.555f, 0.535f, 0.03f, 0.01f);
        m.cylinder(Gunmetal, 0, 0.035f, 0, 0.45f, 0.03f, 0.01f);
        for (var i = 0; i < level; i++)
            m.at(0, 0, 0, (i - (level - 1) / 2f) * 14, 0, 0, () =>
            {
                m.box(Black, 0, 0.03f, 0.64f, 0.080f, 0.03f, 0.070f, 0.012f);
                m.ball(White, 0, 0.06f, 0.64f, 0.052f);
            });
    }

    public static void turningRing(this Model m, float radius = 0.30f)
    {
        m.cylinder(Gunmetal, 0, 0.035f, 0, radius + 0.05f, 0.035f);
        m.cylinder(GraphitePlain, 0, 0.085f, 0, radius, 0.035f, 0.015f);
        m.ringed(8, radius + 0.028f, i => m.cylinder(Steel, 0, 0.072f, 0, 0.012f, 0.01f, 0.003f), 22.5f);
    }

    /// <summary>Eases from 0 to 1 while a value runs through a part of its way.</summary>
    public static float step(float value, float from, float to) => Noise.smooth(from, to, value);

    public static Vector3 v(float x, float y, float z) => new(x, y, z);
}
