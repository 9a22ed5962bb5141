using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Effects;

/// <summary>The light of burning things: from dull red over orange and yellow to white.</summary>
public static class Fire
{
    private static readonly (float Heat, Vector3 Light)[] steps =
    [
        (0, default),
        (0.16f, new(0.10f, 0.010f, 0.002f)),
        (0.36f, new(0.75f, 0.085f, 0.006f)),
        (0.58f, new(2.0f, 0.36f, 0.022f)),
        (0.80f, new(3.4f, 1.05f, 0.12f)),
        (1.05f, new(4.5f, 2.3f, 0.70f)),
        (1.50f, new(6.0f, 5.0f, 3.2f)),
    ];

    public static Vector3 colour(float heat)
    {
        if (heat <= 0) return default;
        for (var i = 1; i < steps.Length; i++)
        {
            if (heat >= steps[i].Heat) continue;
            return Vector3.Lerp(steps[i - 1].Light, steps[i].Light, (heat - steps[i - 1].Heat) / (steps[i].Heat - steps[i - 1].Heat));
        }
        return steps[^1].Light;
    }

    /// <summary>Round puffs of several sizes with sharp valleys between them, 0 to 1.</summary>
    public static float puffs(Vector3 p, int seed)
    {
        float sum = 0, weight = 0.58f;
        for (var i = 0; i < 3; i++)
        {
            var near = Noise.cells(p, seed + i).First;
            sum += weight * Noise.saturate(1.05f - near * near * 1.25f);
            weight *= 0.5f;
            // Turned each time, so that no grid shows.
            p = Vector3.Transform(p * 2.1f, turn) + new Vector3(5.2f, 1.7f, 9.3f);
        }
        return Noise.saturate(sum / 1.015f);
    }

    private static readonly Quaternion turn = Quaternion.CreateFromYawPitchRoll(0.7f, 1.1f, 0.4f);
}
