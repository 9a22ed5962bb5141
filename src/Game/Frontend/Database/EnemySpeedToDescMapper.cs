/*
 * Puts a speed into one of three words by its magnitude, so that direction doesn't matter: -0.7
 * gives MEDIUM.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>One word for how fast an enemy is.</summary>
public static class EnemySpeedToDescMapper
{
    public static string getDescriptionUpperCase(float speed)
    {
        switch (MathF.Abs(speed))
        {
            case < 0.5f: return "SLOW";
            case < 1: return "MEDIUM";
            // Infinity and NaN fail this comparison too, and so reach the default.
            case < float.PositiveInfinity: return "FAST";
            default:
                Log.error($"Could not find speed description for speed [{speed}].  Defaulting to [MEDIUM]");
                return "MEDIUM";
        }
    }
}
