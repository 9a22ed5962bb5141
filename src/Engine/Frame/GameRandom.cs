namespace Redoubt.Engine;

/// <summary>
/// The one source of chance for everything that decides a battle: same seed, same battle.
/// What only eyes and ears notice draws from <see cref="Looks"/>, so that a run without a window decides alike.
/// </summary>
public static class GameRandom
{
    private static Random rules = new(0);

    public static Random Looks { get; private set; } = new(0);

    /// <summary>At least 0, below 1.</summary>
    public static float value() => rules.NextSingle();

    public static float range(float from, float to) => from + (to - from) * rules.NextSingle();

    /// <summary>At least <paramref name="from"/>, below <paramref name="to"/>.</summary>
    public static int range(int from, int to) => from >= to ? from : rules.Next(from, to);

    public static void seed(int seed)
    {
        rules = new Random(seed);
        Looks = new Random(~seed);
    }
}
