namespace Redoubt.Studio.Sound;

/// <summary>
/// A stretch of sound on one channel. Sources make one, filters and shapers change it in place and hand it on,
/// so that a recipe reads as a chain.
/// </summary>
public sealed partial class Wave
{
    public const int Rate = 48000;

    public Wave(float[] samples) => Samples = samples;

    public Wave(float seconds) => Samples = new float[toFrames(seconds)];

    public float[] Samples { get; private set; }

    public int Length => Samples.Length;

    public float Seconds => (float)Length / Rate;

    public float Peak
    {
        get
        {
            float peak = 0;
            foreach (var sample in Samples)
                peak = Math.Max(peak, Math.Abs(sample));
            return peak;
        }
    }

    public static int toFrames(float seconds) => (int)MathF.Round(seconds * Rate);

    public static float toGain(float decibels) => MathF.Pow(10, decibels / 20);

    public Wave copy() => new([.. Samples]);

    /// <summary>Adds another wave, some time later, and grows to hold it.</summary>
    public Wave mix(Wave other, float gain = 1, float at = 0) => mixFrames(other, gain, toFrames(at));

    public Wave mixFrames(Wave other, float gain, int at)
    {
        if (at + other.Length > Length)
            lengthen(at + other.Length);
        for (var i = 0; i < other.Length; i++)
            Samples[at + i] += other.Samples[i] * gain;
        return this;
    }

    public Wave gain(float factor)
    {
        for (var i = 0; i < Length; i++)
            Samples[i] *= factor;
        return this;
    }

    /// <summary>Multiplies with a value over time: an envelope or a tremolo.</summary>
    public Wave shape(Shape level)
    {
        for (var i = 0; i < Length; i++)
            Samples[i] *= level((float)i / Rate);
        return this;
    }

    /// <summary>Brings the highest peak to a level, so that what follows knows how loud it is.</summary>
    public Wave level(float peak = 1)
    {
        var highest = Peak;
        return highest > 0 ? gain(peak / highest) : this;
    }

    public Wave fade(float fadeIn, float fadeOut)
    {
        var first = toFrames(fadeIn);
        var last = toFrames(fadeOut);
        for (var i = 0; i < first && i < Length; i++)
            Samples[i] *= (float)i / first;
        for (var i = 0; i < last && i < Length; i++)
            Samples[Length - 1 - i] *= (float)i / last;
        return this;
    }

    public Wave reverse()
    {
        Array.Reverse(Samples);
        return this;
    }

    /// <summary>Cuts the end off where nothing can be heard any more.</summary>
    public Wave trimEnd(float threshold = 0.0012f)
    {
        var limit = Peak * threshold;
        var end = Length;
        while (end > 1 && Math.Abs(Samples[end - 1]) < limit)
            end--;
        Samples = Samples[..end];
        return fade(0, Math.Min(0.03f, Seconds / 4));
    }

    /// <summary>
    /// Makes a loop of a steady sound: its end is faded over its start. The result is shorter by the overlap.
    /// </summary>
    public Wave closeLoop(float overlap)
    {
        var fadeFrames = toFrames(overlap);
        var length = Length - fadeFrames;
        for (var i = 0; i < fadeFrames; i++)
        {
            // Equal power, as both ends differ.
            var (rising, falling) = MathF.SinCos(MathF.PI / 2 * i / fadeFrames);
            Samples[i] = Samples[i] * rising + Samples[length + i] * falling;
        }
        Samples = Samples[..length];
        return this;
    }

    /// <summary>Makes a loop of a sound with a tail: what rings on after the end is added to the start.</summary>
    public Wave wrapTail(float seconds)
    {
        var length = toFrames(seconds);
        for (var i = length; i < Length; i++)
            Samples[i % length] += Samples[i];
        Samples = Samples[..length];
        return this;
    }

    private void lengthen(int length)
    {
        var longer = new float[length];
        Samples.CopyTo(longer, 0);
        Samples = longer;
    }
}
