using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

/// <summary>Instruments that hold a tone. Each returns a wave with a peak near its force.</summary>
public static class Instruments
{
    /// <summary>A section of strings, bowed long.</summary>
    public static Wave strings(float frequency, float seconds, float force, Dice dice)
    {
        float attack = Math.Min(0.22f, seconds * 0.35f);
        float length = seconds + 0.45f;
        Shape bow = line((0, 0), (attack, 1), (seconds, 0.85f), (length, 0));
        return Wave.choirOfSaws(length, addVibrato(frequency, 5.3f, 0.0035f, dice), 5, 13, dice)
            .lowPass(bow.times(900 + 2600 * force), 0.6f)
            .highPass(Math.Min(frequency * 0.8f, 120))
            .bell(330, 3).bell(1100, 2)
            .shape(bow).gain(0.42f * force);
    }

    /// <summary>The same section with short strokes: the engine of a battle.</summary>
    public static Wave shortStrings(float frequency, float seconds, float force, Dice dice)
    {
        const float length = 0.34f;
        Wave stroke = Wave.choirOfSaws(length, settle(frequency * 1.012f, frequency, 0.02f), 4, 11, dice)
            .lowPass(settle(1500 + 5000 * force * force, 700, 0.07f), 0.8f)
            .highPass(Math.Min(frequency * 0.8f, 120));
        Wave bite = Wave.whiteNoise(0.03f, dice).bandPass(2300, 1).shape(hit(0.001f, 0.007f));
        return stroke.mix(bite, 0.3f).shape(hit(0.005f, 0.095f)).fade(0, 0.05f).gain(0.6f * force);
    }

    /// <summary>Horns and trombones: the harder they are blown, the brighter.</summary>
    public static Wave brass(float frequency, float seconds, float force, Dice dice)
    {
        float attack = 0.03f + 0.05f * (1 - force);
        float length = seconds * 0.94f + 0.16f;
        Shape breath = line((0, 0), (attack, 1), (attack + 0.12f, 0.8f), (seconds * 0.94f, 0.72f), (length, 0));
        Shape vibrato = addVibrato(frequency, 4.9f, 0.003f, dice);
        // Lips reach the tone from just below.
        Shape pitch = vibrato.times(settle(0.97f, 1, 0.025f));
        Wave tone = Wave.choirOfSaws(length, pitch, 3, 7, dice)
            .lowPass(time => frequency + breath(time) * (500 + 4200 * force * force), 0.85f)
            .shape(breath);
        return tone.gain(0.7f).drive(1 + force).bell(750, 3).highPass(70).gain(0.4f * force);
    }

    /// <summary>A choir on a dark vowel.</summary>
    public static Wave choir(float frequency, float seconds, float force, Dice dice)
    {
        float attack = Math.Min(0.3f, seconds * 0.4f);
        float length = seconds + 0.5f;
        Shape breath = line((0, 0), (attack, 1), (seconds, 0.9f), (length, 0));
        return Wave.choirOfSaws(length, addVibrato(frequency, 5.6f, 0.006f, dice), 6, 17, dice)
            .mix(Wave.pinkNoise(length, dice), 0.06f)
            .formants((constant(560), 4, 1), (constant(950), 5, 0.7f), (constant(2500), 6, 0.28f), (constant(3300), 6, 0.16f))
            .shape(breath).gain(1.1f * force);
    }

    /// <summary>A wide soft bed of old synthesisers.</summary>
    public static Wave pad(float frequency, float seconds, float force, Dice dice)
    {
        float attack = Math.Min(1.1f, seconds * 0.4f);
        float length = seconds + 1.2f;
        Shape level = line((0, 0), (attack, 1), (seconds, 0.9f), (length, 0));
        Shape colour = constant(420 + 900 * force).tremble(0.11f, 0.35f, dice.roll());
        return Wave.choirOfSaws(length, constant(frequency), 4, 10, dice)
            .lowPass(colour, 0.9f)
            .mix(Wave.tone(length, frequency, Form.Triangle), 0.25f)
            .shape(level).gain(0.4f * force);
    }

    /// <summary>A plucked synthesiser bass.</summary>
    public static Wave bass(float frequency, float seconds, float force, Dice dice)
    {
        float length = seconds + 0.05f;
        return Wave.tone(length, frequency, Form.Saw)
            .mix(Wave.tone(length, frequency * 1.004f, Form.Square), 0.5f)
            .lowPass(settle(350 + 2400 * force * force, 260, 0.07f), 1.6f)
            .mix(Wave.tone(length, frequency), 0.6f)
            .shape(line((0, 0), (0.004f, 1), (seconds * 0.8f, 0.6f), (length, 0)))
            .gain(0.5f).drive(1.8f).gain(0.5f * force);
    }

    /// <summary>A deep even tone under everything.</summary>
    public static Wave drone(float frequency, float seconds, float force, Dice dice) =>
        Wave.tone(seconds + 0.8f, frequency)
            .mix(Wave.tone(seconds + 0.8f, frequency * 2, Form.Triangle).lowPass(400), 0.3f)
            .mix(Wave.tone(seconds + 0.8f, frequency * 2.006f, Form.Saw).lowPass(constant(260).tremble(0.4f, 0.4f), 1.2f), 0.2f)
            .shape(line((0, 0), (0.4f, 1), (seconds, 0.9f), (seconds + 0.8f, 0))).gain(0.5f * force);

    /// <summary>Cold glass: a signal from far away.</summary>
    public static Wave glass(float frequency, float seconds, float force, Dice dice) =>
        Wave.bentSine(2.2f, constant(frequency), 3.503f, settle(1.5f * force, 0.05f, 0.16f))
            .mix(Wave.bentSine(2.2f, constant(frequency * 1.003f), 2, constant(0.2f)), 0.6f)
            .shape(hit(0.002f, 0.5f)).fade(0, 0.3f).gain(0.4f * force);

    /// <summary>A short synthesiser note for running figures.</summary>
    public static Wave pluck(float frequency, float seconds, float force, Dice dice) =>
        Wave.choirOfSaws(0.4f, constant(frequency), 3, 8, dice)
            .lowPass(settle(600 + 4500 * force, 350, 0.05f), 2)
            .shape(hit(0.003f, 0.09f)).fade(0, 0.06f).gain(0.5f * force);

    private static Shape addVibrato(float frequency, float rate, float depth, Dice dice)
    {
        float phase = dice.roll();
        float speed = dice.near(rate, 0.08f);
        return seconds =>
            frequency * (1 + depth * Math.Min(seconds / 0.5f, 1) * MathF.Sin((seconds * speed + phase) * MathF.Tau));
    }
}
