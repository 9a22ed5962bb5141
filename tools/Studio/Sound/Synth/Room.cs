namespace Redoubt.Studio.Sound;

/// <summary>The reverberation of a place: eight delay lines that feed each other and lose their brightness.</summary>
/// <param name="Decay">Seconds until the reverberation has fallen by 60 dB.</param>
/// <param name="Size">1 = a hall, 0.2 = a small chamber.</param>
/// <param name="Brightness">Frequency in hertz above which the walls swallow.</param>
/// <param name="Delay">Seconds until the first reflection.</param>
public sealed record Room(float Decay, float Size, float Brightness, float Delay = 0.005f)
{
    public static readonly Room Chamber = new(0.35f, 0.25f, 5000, 0.003f);
    public static readonly Room OpenField = new(1.1f, 0.9f, 2200, 0.03f);
    public static readonly Room Hall = new(2.4f, 1, 5200, 0.02f);
    private static readonly int[] lengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];

    /// <summary>The reflections alone, for the left and the right ear.</summary>
    public (Wave Left, Wave Right) reflect(Wave input)
    {
        var length = input.Length + Wave.toFrames(Decay * 1.1f + Delay);
        var left = new float[length];
        var right = new float[length];
        var lineCount = lengths.Length;
        var lines = new float[lineCount][];
        var gains = new float[lineCount];
        var dulled = new float[lineCount];
        var at = new int[lineCount];
        for (var i = 0; i < lineCount; i++)
        {
            var size = Math.Max((int)(lengths[i] * (0.15f + 0.85f * Size)), 16);
            lines[i] = new float[size];
            gains[i] = MathF.Pow(10, -3f * size / Wave.Rate / Decay);
        }
        var dull = MathF.Exp(-MathF.Tau * Brightness / Wave.Rate);
        var delay = Wave.toFrames(Delay);
        Span<float> taps = stackalloc float[lineCount];
        for (var frame = 0; frame < length; frame++)
        {
            var source = frame - delay;
            var sound = source >= 0 && source < input.Length ? input.Samples[source] * 0.35f : 0;
            for (var i = 0; i < lineCount; i++)
            {
                var tap = lines[i][at[i]] * gains[i];
                dulled[i] = tap + (dulled[i] - tap) * dull;
                taps[i] = dulled[i];
            }
            left[frame] = taps[0] + taps[2] - taps[4] + taps[6];
            right[frame] = taps[1] - taps[3] + taps[5] + taps[7];
            spread(taps);
            for (var i = 0; i < lineCount; i++)
            {
                lines[i][at[i]] = taps[i] + (i % 2 == 0 ? sound : -sound);
                at[i] = at[i] + 1 == lines[i].Length ? 0 : at[i] + 1;
            }
        }
        return (new Wave(left), new Wave(right));
    }

    /// <summary>Sends each line to all others without changing the energy (a Hadamard turn).</summary>
    private static void spread(Span<float> taps)
    {
        for (var half = 1; half < taps.Length; half *= 2)
        {
            for (var i = 0; i < taps.Length; i++)
            {
                if ((i & half) != 0)
                    continue;
                var sum = taps[i] + taps[i | half];
                taps[i | half] = taps[i] - taps[i | half];
                taps[i] = sum;
            }
        }
        var scale = 1 / MathF.Sqrt(taps.Length);
        for (var i = 0; i < taps.Length; i++)
            taps[i] *= scale;
    }
}
