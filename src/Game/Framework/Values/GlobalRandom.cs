using Redoubt.Engine;

namespace Redoubt;

/// <summary>The one source of chance for all rules: the same seed and the same steps give the same battle.</summary>
public static class GlobalRandom
{
    private static Random source = new(0);

    static GlobalRandom() => GameLoop.Resetting += static () => seed(0);

    public static void seed(int value) => source = new Random(value);

    /// <summary>Both bounds included.</summary>
    public static float range(float min, float max) => min + (max - min) * source.NextSingle();

    /// <summary>The upper bound excluded.</summary>
    public static int range(int min, int max) => source.Next(min, max);
}
