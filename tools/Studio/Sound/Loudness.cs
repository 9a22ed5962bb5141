namespace Redoubt.Studio.Sound;

/// <summary>
/// Loudness as people hear it, in decibels below full scale (the usual broadcast weighting): highs count more, lows less.
/// </summary>
public static class Loudness
{
    private const float Window = 0.2f;

    /// <summary>
    /// The loudest fifth of a second. What is shorter counts as less loud than it peaks, as the ear has it too.
    /// </summary>
    public static float measureLoudest(IReadOnlyList<Wave> channels)
    {
        var energy = sumEnergy(channels);
        var window = Wave.toFrames(Window);
        double sum = 0;
        double loudest = 0;
        for (var i = 0; i < energy.Length; i++)
        {
            sum += energy[i];
            if (i >= window)
                sum -= energy[i - window];
            loudest = Math.Max(loudest, sum);
        }
        return toDecibels(loudest / window);
    }

    /// <summary>The mean over the whole length, for music and beds.</summary>
    public static float measureMean(IReadOnlyList<Wave> channels)
    {
        var energy = sumEnergy(channels);
        return toDecibels(energy.Sum() / energy.Length);
    }

    private static float toDecibels(double energy) => (float)(-0.691 + 10 * Math.Log10(energy + 1e-12));

    private static double[] sumEnergy(IReadOnlyList<Wave> channels)
    {
        var energy = new double[channels[0].Length];
        // A single channel comes out of both loudspeakers.
        double share = channels.Count == 1 ? 2 : 1;
        foreach (var channel in channels)
        {
            double x1 = 0, x2 = 0, y1 = 0, y2 = 0, z1 = 0, z2 = 0;
            for (var i = 0; i < channel.Length; i++)
            {
                double x = channel.Samples[i];
                // The head's shadow raises the highs, then a high-pass takes the lows.
                var y = 1.53512485958697 * x - 2.69169618940638 * x1 + 1.19839281085285 * x2
                    + 1.69065929318241 * y1 - 0.73248077421585 * y2;
                var z = y - 2 * y1 + y2 + 1.99004745483398 * z1 - 0.99007225036621 * z2;
                (x2, x1, y2, y1, z2, z1) = (x1, x, y1, y, z1, z);
                energy[i] += z * z * share;
            }
        }
        return energy;
    }
}
