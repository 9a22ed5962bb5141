namespace Redoubt.Studio.Sound;

/// <summary>Random numbers that are the same on every machine and in every version of .NET.</summary>
public sealed class Dice(int seed)
{
    private ulong state = (ulong)seed * 0x9E3779B97F4A7C15 + 0x1234567;

    /// <summary>0 to 1.</summary>
    public float roll()
    {
        state += 0x9E3779B97F4A7C15;
        var mixed = (state ^ (state >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return ((mixed ^ (mixed >> 31)) >> 40) / (float)(1 << 24);
    }

    public float between(float low, float high) => low + (high - low) * roll();

    /// <summary>A value near the given one: <paramref name="share"/> 0.1 strays by up to a tenth.</summary>
    public float near(float value, float share = 0.06f) => value * between(1 - share, 1 + share);

    public int pick(int count) => Math.Min((int)(roll() * count), count - 1);
}
