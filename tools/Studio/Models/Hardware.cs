using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Pieces that several human machines share.</summary>
public static class Hardware
{
    /// <summary>Height of the platform's deck, on which towers stand.</summary>
    public const float DeckHeight = 0.115f;

    public static Model tower(float facing) => new(facing) { Pedestal = (DeckHeight, 0.54f, 0.72f) };

    public static void turningRing(this Model m, float radius = 0.30f)
    {
        m.cylinder(Gunmetal, 0, 0.035f, 0, radius + 0.05f, 0.035f);
        m.cylinder(GraphitePlain, 0, 0.085f, 0, radius, 0.035f, 0.015f);
        m.ringed(8, radius + 0.028f, i => m.cylinder(Steel, 0, 0.072f, 0, 0.012f, 0.01f, 0.003f), 22.5f);
    }

    /// <summary>Eases from 0 to 1 while a value runs through a part of its way.</summary>
    public static float step(float value, float from, float to) => Rendering.Noise.smooth(from, to, value);

    public static Vector3 v(float x, float y, float z) => new(x, y, z);
}
