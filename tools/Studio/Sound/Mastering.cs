/*
 * Brings a sound to its target loudness in place. master centres each wave, then alternates gain
 * and limit four times, with limit last so that the ceiling holds, and fades the ends of what does
 * not loop. limit builds one gain curve for all channels: the gain each frame needs, spread by
 * findLowestAround, released slowly, then smoothed by average. The first channel sets the frame
 * count, so the others must be at least as long.
 */
namespace Redoubt.Studio.Sound;

/// <summary>Brings a finished sound to its kind's loudness and below the ceiling.</summary>
public static class Mastering
{
    /// <summary>The highest peak that a finished file may have.</summary>
    public const float HighestPeak = 0.891f;
    private const float LookAhead = 0.003f;
    private const float Release = 0.06f;

    public static void master(Wave[] channels, SoundKind kind, bool isLoop)
    {
        foreach (var channel in channels)
            removeOffset(channel);
        // Limiting takes loudness away, so it is measured and made good a few times.
        var ceiling = HighestPeak * 0.9f;
        for (var pass = 0; pass < 4; pass++)
        {
            var loudness = kind.IsSteady ? Loudness.measureMean(channels) : Loudness.measureLoudest(channels);
            // Later passes add at most 3 dB, so that gain does not run away against the limiter;
            // turning down has no bound. Being 5 dB short gives 5 in the first pass and 3 in a
            // later one.
            var gain = Wave.toGain(Math.Min(kind.Loudness - loudness, pass == 0 ? 200 : 3));
            foreach (var channel in channels)
                channel.gain(gain);
            limit(channels, ceiling, isLoop);
        }
        // A loop keeps its ends, since a fade would be heard as a dip at the seam on each turn.
        if (!isLoop)
            foreach (var channel in channels)
                channel.fade(0.0005f, 0.004f);
    }

    /// <summary>Turns down shortly before each peak, so that nothing is cut off. A loop is limited in a circle.</summary>
    public static void limit(Wave[] channels, float ceiling, bool isLoop)
    {
        var length = channels[0].Length;
        var ahead = Wave.toFrames(LookAhead);
        var wanted = new float[length];
        var isNeeded = false;
        for (var i = 0; i < length; i++)
        {
            var peak = channels.Max(channel => Math.Abs(channel.Samples[i]));
            // With a ceiling of 0.8, a peak of 1.6 wants a gain of 0.5.
            wanted[i] = peak > ceiling ? ceiling / peak : 1;
            isNeeded |= peak > ceiling;
        }
        if (!isNeeded)
            return;
        var lowest = findLowestAround(wanted, ahead, isLoop);
        var release = 1 - MathF.Exp(-1 / (Release * Wave.Rate));
        float held = 1;
        // The first round of a loop only finds the state that its end leaves behind.
        for (var round = isLoop ? 0 : 1; round < 2; round++)
        {
            for (var i = 0; i < length; i++)
            {
                held = Math.Min(lowest[i], held + (1 - held) * release);
                if (round == 1)
                    lowest[i] = held;
            }
        }
        // The reach must be the one used for spreading: then each value averaged around a peak is
        // no higher than the gain that peak wants, and neither is their mean.
        var smooth = average(lowest, ahead, isLoop);
        foreach (var channel in channels)
            for (var i = 0; i < length; i++)
                channel.Samples[i] *= smooth[i];
    }

    private static void removeOffset(Wave wave)
    {
        var mean = (float)wave.Samples.Average(sample => (double)sample);
        for (var i = 0; i < wave.Length; i++)
            wave.Samples[i] -= mean;
    }

    private static float[] findLowestAround(float[] values, int reach, bool isLoop)
    {
        var lowest = new float[values.Length];
        Array.Fill(lowest, 1);
        for (var i = 0; i < values.Length; i++)
        {
            if (values[i] == 1)
                continue;
            for (var near = i - reach; near <= i + reach; near++)
                if (find(near, values.Length, isLoop) is var place and >= 0)
                    lowest[place] = Math.Min(lowest[place], values[i]);
        }
        return lowest;
    }

    private static float[] average(float[] values, int reach, bool isLoop)
    {
        var result = new float[values.Length];
        double sum = 0;
        float read(int i) => values[isLoop ? find(i, values.Length, true) : Math.Clamp(i, 0, values.Length - 1)];
        for (var i = -reach; i < reach; i++)
            sum += read(i);
        for (var i = 0; i < values.Length; i++)
        {
            sum += read(i + reach);
            result[i] = (float)(sum / (2 * reach + 1));
            sum -= read(i - reach);
        }
        return result;
    }

    private static int find(int place, int length, bool isLoop)
    {
        // A remainder in C# keeps its sign, hence the second one: place -3 of 10 becomes 7.
        if (isLoop)
            return (place % length + length) % length;
        return place >= 0 && place < length ? place : -1;
    }
}
