namespace Redoubt.Engine;

/// <summary>
/// Gathers the sounds of a group, and turns them down together while they are louder than they should be: slowly, so that
/// single blows keep their force. It can step back for the blows of another group, and then does so at once.
/// </summary>
internal sealed class AudioLeveller(AudioGroup group, float decibels)
{
    // Of three decibels too many, one remains.
    private const float Strictness = 2f / 3;
    private const float RiseSeconds = 0.25f;
    private const float FallSeconds = 1.2f;
    private const float BlowRiseSeconds = 0.008f;
    private const float BlowFallSeconds = 0.3f;

    // Nobody steps back for what is below the first level; for the second one and above, all the way.
    private const float QuietBlow = -28;
    private const float FullBlow = -14;

    private readonly float highestPower = MathF.Pow(10, decibels / 10);
    private readonly float[] block = new float[AudioMixer.BlockFrames * 2];
    private float power;
    private float blow;
    private float gain = 1;
    private volatile AudioLeveller? leader;
    private float stepBackDecibels;

    /// <summary>Where the next block is mixed, as if at the group's full volume; empty at its start.</summary>
    public Span<float> Block => block;

    /// <summary>0 to 1.</summary>
    private float Blow => Math.Clamp((10 * MathF.Log10(blow + 1e-9f) - QuietBlow) / (FullBlow - QuietBlow), 0, 1);

    public void stepBackFor(AudioLeveller louder, float decibels)
    {
        stepBackDecibels = decibels;
        leader = louder;
    }

    /// <summary>For all groups before the first of them is added, as they listen to each other.</summary>
    public void measure()
    {
        var sum = 0f;
        foreach (var sample in block) sum += sample * sample;
        var now = sum / AudioMixer.BlockFrames;
        power = follow(power, now, RiseSeconds, FallSeconds);
        var volume = group.TotalGain;
        blow = follow(blow, now * volume * volume, BlowRiseSeconds, BlowFallSeconds);
    }

    public void addTo(Span<float> output)
    {
        // The volume comes last: to turn a group down has to count alike in small fights and in large ones.
        var wanted = group.TotalGain;
        if (power > highestPower) wanted *= MathF.Pow(highestPower / power, Strictness / 2);
        if (leader is { } louder) wanted *= MathF.Pow(10, -stepBackDecibels * louder.Blow / 20);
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

    private static float follow(float value, float now, float riseSeconds, float fallSeconds)
    {
        var seconds = now > value ? riseSeconds : fallSeconds;
        return value + (now - value) * MathF.Min(1, AudioMixer.BlockFrames / (AudioClip.SampleRate * seconds));
    }
}
