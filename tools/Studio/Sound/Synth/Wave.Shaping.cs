namespace Redoubt.Studio.Sound;

public sealed partial class Wave
{
    /// <summary>Presses the wave against a soft ceiling: thicker and louder. Level the wave first.</summary>
    public Wave drive(float amount)
    {
        var scale = 1 / MathF.Tanh(amount);
        for (var i = 0; i < Length; i++)
            Samples[i] = MathF.Tanh(Samples[i] * amount) * scale;
        return this;
    }

    /// <summary>Like <see cref="drive"/>, but uneven, which adds warmth below and bite above.</summary>
    public Wave driveUneven(float amount, float offset = 0.3f)
    {
        var rest = MathF.Tanh(offset);
        for (var i = 0; i < Length; i++)
            Samples[i] = MathF.Tanh(Samples[i] * amount + offset) - rest;
        return highPass(18).level();
    }

    /// <summary>Folds loud parts back down: harsh and metallic.</summary>
    public Wave fold(float amount)
    {
        for (var i = 0; i < Length; i++)
            Samples[i] = MathF.Sin(Samples[i] * amount);
        return this;
    }

    /// <summary>Plays it at another speed that may change on the way.</summary>
    public Wave bendSpeed(Shape speed)
    {
        var output = new List<float>(Length);
        double at = 0;
        while (at < Length - 1)
        {
            var i = (int)at;
            output.Add(float.Lerp(Samples[i], Samples[i + 1], (float)(at - i)));
            at += Math.Max(speed((float)output.Count / Rate), 0.05f);
        }
        Samples = [.. output];
        return this;
    }

    /// <summary>Adds the reflections of a place around it.</summary>
    public Wave room(Room room, float wet)
    {
        (Wave left, Wave right) = room.reflect(this);
        return mix(left, wet * 0.7f).mix(right, wet * 0.7f);
    }

    /// <summary>A few clear echoes, each duller than the one before.</summary>
    public Wave echo(float delay, float gain, float brightness, int count)
    {
        var repeat = copy();
        float level = 1;
        for (var i = 1; i <= count; i++)
        {
            level *= gain;
            repeat.lowPass(brightness);
            mix(repeat, level, delay * i * (1 + 0.07f * i));
        }
        return this;
    }
}
