namespace Redoubt.Studio.Sound;

public enum Form
{
    Sine,
    Triangle,
    Saw,
    Square,
}

/// <summary>One way in which a struck body rings.</summary>
public readonly record struct Mode(float Frequency, float Decay, float Gain);

public sealed partial class Wave
{
    public static Wave tone(float seconds, float frequency, Form form = Form.Sine, float phase = 0) =>
        tone(seconds, _ => frequency, form, phase);

    /// <summary>An oscillator whose frequency may move. Its corners are rounded so that high notes stay clean.</summary>
    public static Wave tone(float seconds, Shape frequency, Form form = Form.Sine, float phase = 0)
    {
        var wave = new Wave(seconds);
        double at = phase;
        for (var i = 0; i < wave.Length; i++)
        {
            var step = Math.Min(frequency((float)i / Rate) / Rate, 0.45f);
            wave.Samples[i] = oscillate((float)at, step, form);
            at += step;
            at -= Math.Floor(at);
        }
        return wave;
    }

    /// <summary>Several saws slightly out of tune: broad and alive.</summary>
    public static Wave choirOfSaws(float seconds, Shape frequency, int count, float detuneCents, Dice dice)
    {
        var wave = new Wave(seconds);
        for (var voice = 0; voice < count; voice++)
        {
            var cents = count == 1 ? 0 : (2f * voice / (count - 1) - 1) * detuneCents;
            var factor = MathF.Pow(2, cents / 1200);
            wave.mix(tone(seconds, time => frequency(time) * factor, Form.Saw, dice.roll()), 1 / MathF.Sqrt(count));
        }
        return wave;
    }

    /// <summary>A sine whose phase is bent by another one: bells, metal, electric growl.</summary>
    public static Wave bentSine(float seconds, Shape frequency, float ratio, Shape depth)
    {
        var wave = new Wave(seconds);
        double carrier = 0;
        double bender = 0;
        for (var i = 0; i < wave.Length; i++)
        {
            var time = (float)i / Rate;
            var step = frequency(time) / Rate;
            wave.Samples[i] = MathF.Sin((float)carrier * MathF.Tau + depth(time) * MathF.Sin((float)bender * MathF.Tau));
            carrier = (carrier + step) % 1;
            bender = (bender + step * ratio) % 1;
        }
        return wave;
    }

    public static Wave whiteNoise(float seconds, Dice dice)
    {
        var wave = new Wave(seconds);
        for (var i = 0; i < wave.Length; i++)
            wave.Samples[i] = dice.between(-1, 1);
        return wave;
    }

    /// <summary>Noise that falls by 3 dB an octave, like wind and rain.</summary>
    public static Wave pinkNoise(float seconds, Dice dice)
    {
        var wave = whiteNoise(seconds, dice);
        float slow = 0, middle = 0, fast = 0;
        for (var i = 0; i < wave.Length; i++)
        {
            var white = wave.Samples[i];
            slow = 0.99765f * slow + white * 0.0990460f;
            middle = 0.96300f * middle + white * 0.2965164f;
            fast = 0.57000f * fast + white * 1.0526913f;
            wave.Samples[i] = (slow + middle + fast + white * 0.1848f) * 0.25f;
        }
        return wave;
    }

    /// <summary>Noise that falls by 6 dB an octave: rumble.</summary>
    public static Wave brownNoise(float seconds, Dice dice)
    {
        var wave = whiteNoise(seconds, dice);
        float sum = 0;
        for (var i = 0; i < wave.Length; i++)
        {
            sum = sum * 0.996f + wave.Samples[i] * 0.09f;
            wave.Samples[i] = sum;
        }
        return wave;
    }

    /// <summary>Single clicks at random times, so many a second: the grain of debris, fire and sparks.</summary>
    public static Wave dust(float seconds, Shape density, Dice dice)
    {
        var wave = new Wave(seconds);
        for (var i = 0; i < wave.Length; i++)
            if (dice.roll() < density((float)i / Rate) / Rate)
                wave.Samples[i] = MathF.Pow(dice.roll(), 3) * (dice.roll() < 0.5f ? -1 : 1);
        return wave;
    }

    /// <summary>A struck body: all its modes ring and die away together.</summary>
    public static Wave ring(float seconds, Dice dice, params Mode[] modes)
    {
        var wave = new Wave(seconds);
        foreach (var mode in modes)
            wave.mix(tone(seconds, mode.Frequency, phase: dice.roll()).shape(Shapes.hit(0.0006f, mode.Decay)), mode.Gain);
        return wave;
    }

    /// <summary>Modes of a metal plate or bar above a base tone; the high ones die first.</summary>
    public static Mode[] metal(float frequency, float decay, int count, Dice dice)
    {
        var modes = new Mode[count];
        for (var i = 0; i < count; i++)
        {
            var ratio = MathF.Pow(i + 1, 1.35f) * dice.between(0.93f, 1.07f);
            modes[i] = new Mode(frequency * ratio, decay / MathF.Pow(ratio, 0.65f), 1 / MathF.Pow(ratio, 0.55f));
        }
        return modes;
    }

    /// <summary>Bubbles in something wet: each a short sine that slips upward.</summary>
    public static Wave bubbles(float seconds, Shape density, float lowest, float highest, Dice dice)
    {
        var wave = new Wave(seconds);
        float time = 0;
        while (true)
        {
            time += -MathF.Log(1 - dice.roll() * 0.999f) / Math.Max(density(time), 0.5f);
            if (time >= seconds)
                return wave;
            var frequency = lowest * MathF.Pow(highest / lowest, dice.roll());
            var decay = dice.between(3, 9) / frequency;
            var rise = dice.between(0.5f, 3) * frequency;
            var bubble = tone(decay * 6, at => frequency + rise * at / (decay * 6)).shape(Shapes.hit(1 / frequency, decay));
            wave.mix(bubble, MathF.Pow(dice.roll(), 1.5f) * MathF.Pow(lowest / frequency, 0.4f), time);
        }
    }

    /// <summary>
    /// The raw voice of a throat: a row of pulses that never are quite alike. The rougher, the more they stumble.
    /// </summary>
    public static Wave throat(float seconds, Shape pitch, float roughness, Dice dice)
    {
        var wave = new Wave(seconds);
        double at = 0;
        float speed = 1;
        float loudness = 1;
        var isWeak = false;
        for (var i = 0; i < wave.Length; i++)
        {
            var step = pitch((float)i / Rate) * speed / Rate;
            at += step;
            if (at >= 1)
            {
                at -= 1;
                isWeak = !isWeak;
                speed = 1 + roughness * dice.between(-0.35f, 0.35f);
                loudness = (1 - roughness * 0.5f * dice.roll()) * (isWeak ? 1 - roughness * 0.5f : 1);
            }
            // Opens slowly, shuts at once.
            var phase = (float)at;
            var flow = phase < 0.6f ? MathF.Sin(phase / 0.6f * MathF.PI * 0.5f) : Math.Max(0, 1 - (phase - 0.6f) / 0.08f);
            wave.Samples[i] = (flow - 0.4f) * loudness;
        }
        return wave.highPass(30);
    }

    internal static float oscillate(float phase, float step, Form form)
    {
        switch (form)
        {
            case Form.Saw:
                return 2 * phase - 1 - roundCorner(phase, step);
            case Form.Square:
                var half = phase + 0.5f;
                half -= MathF.Floor(half);
                return (phase < 0.5f ? 1 : -1) + roundCorner(phase, step) - roundCorner(half, step);
            case Form.Triangle:
                return 4 * Math.Abs(phase - 0.5f) - 1;
            default:
                return MathF.Sin(phase * MathF.Tau);
        }
    }

    private static float roundCorner(float phase, float step)
    {
        if (phase < step)
        {
            phase /= step;
            return phase + phase - phase * phase - 1;
        }
        if (phase > 1 - step)
        {
            phase = (phase - 1) / step;
            return phase * phase + phase + phase + 1;
        }
        return 0;
    }
}
