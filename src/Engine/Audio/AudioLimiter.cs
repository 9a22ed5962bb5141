namespace Redoubt.Engine;

/// <summary>Holds the sum of many loud sounds below full scale: turns down at once and comes back slowly.</summary>
internal sealed class AudioLimiter
{
    // Between two samples the wave may rise a little higher, and must not be cut off there either.
    private const float Ceiling = 0.87f;
    // Back to full volume after about a fifth of a second.
    private const float Recovery = 0.9998f;
    private float level;

    public void limit(Span<float> stereo)
    {
        for (var i = 0; i < stereo.Length; i += 2)
        {
            var peak = Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1]));
            level = Math.Max(peak, level * Recovery);
            if (level <= Ceiling) continue;
            var gain = Ceiling / level;
            stereo[i] *= gain;
            stereo[i + 1] *= gain;
        }
    }
}
