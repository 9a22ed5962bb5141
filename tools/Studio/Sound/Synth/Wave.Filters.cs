/*
 * Filters waves with one second-order filter that yields low, band and high outputs together; Pass
 * chooses which is kept. A fixed frequency becomes a constant shape, so both kinds of overload
 * share filter. The methods change this wave and return it for chaining, so whoever still needs
 * the unfiltered sound must copy first.
 */
namespace Redoubt.Studio.Sound;

public sealed partial class Wave
{
    // A moving filter follows its shape in steps this fine.
    private const int FilterStep = 16;

    private enum Pass
    {
        Low,
        High,
        Band,
    }

    public Wave lowPass(float frequency, float resonance = 0.707f) => filter(_ => frequency, resonance, Pass.Low);

    public Wave lowPass(Shape frequency, float resonance = 0.707f) => filter(frequency, resonance, Pass.Low);

    public Wave highPass(float frequency, float resonance = 0.707f) => filter(_ => frequency, resonance, Pass.High);

    public Wave highPass(Shape frequency, float resonance = 0.707f) => filter(frequency, resonance, Pass.High);

    public Wave bandPass(float frequency, float resonance = 2) => filter(_ => frequency, resonance, Pass.Band);

    public Wave bandPass(Shape frequency, float resonance = 2) => filter(frequency, resonance, Pass.Band);

    /// <summary>Shapes a raw voice by the cavities of a mouth: each passes its own frequency.</summary>
    public Wave formants(params (Shape Frequency, float Resonance, float Gain)[] cavities)
    {
        // The cavities work side by side, each on a copy of the raw voice; in a chain, each would
        // remove what the others let through.
        var sum = new Wave(new float[Length]);
        foreach (var (frequency, resonance, gain) in cavities)
            sum.mix(copy().bandPass(frequency, resonance), gain);
        Samples = sum.Samples;
        return this;
    }

    /// <summary>Raises or lowers the range around a frequency.</summary>
    public Wave bell(float frequency, float decibels, float width = 1)
    {
        // The wave itself already counts once, so only the difference is added: +6 dB is a gain of
        // about 2 and adds the band once, -6 dB takes away about half of it.
        var gain = toGain(decibels) - 1;
        var band = copy().bandPass(frequency, 1 / width);
        return mix(band, gain);
    }

    private Wave filter(Shape frequency, float resonance, Pass pass)
    {
        var damping = 1 / resonance;
        float first = 0, second = 0, a1 = 0, a2 = 0, a3 = 0;
        for (var i = 0; i < Length; i++)
        {
            if (i % FilterStep == 0)
            {
                // The tangent grows without bound toward half the sample rate, and the clamp also
                // tames shapes that stray to zero or below.
                var g = MathF.Tan(MathF.PI * Math.Clamp(frequency((float)i / Rate), 10, 21000) / Rate);
                a1 = 1 / (1 + g * (g + damping));
                a2 = g * a1;
                a3 = g * a2;
            }
            var input = Samples[i];
            var difference = input - second;
            var band = a1 * first + a2 * difference;
            var low = second + a2 * first + a3 * difference;
            // first and second carry the filter's memory to the next sample, so they outlast a
            // change of frequency.
            first = 2 * band - first;
            second = 2 * low - second;
            // Scaling by the damping holds the band's gain at 1 at its centre, whatever the
            // resonance.
            Samples[i] = pass switch
            {
                Pass.Low => low,
                Pass.High => input - damping * band - low,
                _ => band * damping,
            };
        }
        return this;
    }
}
