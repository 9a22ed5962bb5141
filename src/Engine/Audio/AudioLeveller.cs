namespace Redoubt.Engine;

/// <summary>
/// Gathers the sounds of a group, and turns them down together while they are louder than they should be: slowly, so that
/// single blows keep their force.
/// </summary>
internal sealed class AudioLeveller(float decibels)
{
    // Of three decibels too many, one remains.
    private const float Strictness = 2f / 3;
    private const float RiseSeconds = 0.25f;
    private const float FallSeconds = 1.2f;
    private readonly float highestPower = MathF.Pow(10, decibels / 10);
    private readonly float[] block = new float[AudioMixer.BlockFrames * 2];
    private float power;
    private float gain = 1;

    /// <summary>Where the next block is mixed; empty at its start.</summary>
    public Span<float> Block => block;

    public void addTo(Span<float> output)
    {
        var sum = 0f;
        foreach (var sample in block) sum += sample * sample;
        var now = sum / AudioMixer.BlockFrames;
        power += (now - power) * AudioMixer.BlockFrames / (AudioClip.SampleRate * (now > power ? RiseSeconds : FallSeconds));
        var wanted = power > highestPower ? MathF.Pow(highestPower / power, Strictness / 2) : 1;
        var step = (wanted - gain) / AudioMixer.BlockFrames;
        for (var i = 0; i < block.Length; i += 2)
        {
            gain += step;
            output[i] += block[i] * gain;
            output[i + 1] += block[i + 1] * gain;
        }
        gain = wanted;
        Array.Clear(block);
    }
}
