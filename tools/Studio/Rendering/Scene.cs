using System.Numerics;

namespace Redoubt.Studio.Rendering;

/// <summary>The one camera and the one set of lights that everything is baked with, so that all pictures fit together.</summary>
public static class Scene
{
    /// <summary>The camera looks down 50°: a unit of height is this long on the screen ...</summary>
    public const float Upright = 0.64278764f;

    /// <summary>... and a unit of ground away from the viewer this long.</summary>
    public const float Depth = 0.76604444f;

    public static readonly Vector3 View = new(0, -Depth, Upright), ScreenUp = new(0, Upright, Depth);

    public static readonly Vector3 Key = Vector3.Normalize(new(-0.62f, 0.92f, 0.26f));
    public static readonly Vector3 Fill = Vector3.Normalize(new(-0.25f, 0.55f, -0.80f));
    public static readonly Vector3 Rim = Vector3.Normalize(new(0.70f, 0.30f, 0.65f));

    public static readonly Vector3 KeyLight = new Vector3(1.0f, 0.89f, 0.72f) * 2.35f;
    public static readonly Vector3 FillLight = new Vector3(1.0f, 0.93f, 0.86f) * 0.55f;
    public static readonly Vector3 SkyLight = new Vector3(0.42f, 0.55f, 0.78f) * 0.62f;
    public static readonly Vector3 RimLight = new Vector3(0.50f, 0.74f, 1.0f) * 1.5f;

    /// <summary>Dust and light that the ground throws back.</summary>
    public static readonly Vector3 Dust = Colour.fromHex("#6E6156");

    /// <summary>What shiny surfaces mirror: a pale horizon, the sky, and one warm bright spot.</summary>
    public static Vector3 mirrored(Vector3 direction, float roughness)
    {
        var sky = Vector3.Lerp(new(0.62f, 0.60f, 0.58f), new(0.20f, 0.27f, 0.38f), Noise.saturate(direction.Y * 1.3f));
        float edge = 0.08f + roughness * 0.5f, spot = 0.93f - roughness * 0.35f;
        var light = Vector3.Lerp(Dust * 0.55f, sky, Noise.smooth(-edge, edge, direction.Y));
        light += KeyLight * (1.1f - roughness) * 0.9f
            * Noise.smooth(spot - 0.12f - roughness * 0.3f, spot + 0.06f, Vector3.Dot(direction, Key));
        return light + new Vector3(0.25f, 0.35f, 0.45f) * (1 - roughness) * Noise.smooth(0.6f, 0.95f, Vector3.Dot(direction, Rim));
    }
}
