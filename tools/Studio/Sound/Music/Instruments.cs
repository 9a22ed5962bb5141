/*
 * Makes one note per call from oscillators and noise, shaped by filters and an envelope. Strings,
 * brass and choir go through playTogether, which adds up several slightly different players; the
 * others build their tone directly. Force sets the final gain and in many of them the brightness
 * as well. Envelopes are lists of time and level whose times should rise, so attacks are tied to
 * the length of the note. Several notes outlast the seconds asked for, to let the tone die away.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

/// <summary>Instruments that hold a tone. Each returns a wave with a peak near its force.</summary>
public static class Instruments
{
    /// <summary>A section of strings, bowed long.</summary>
    public static Wave strings(float frequency, float seconds, float force, Dice dice)
    {
        // Short notes get a shorter attack: 0.07 s for a note of 0.2 s, and the full 0.22 s from
        // about 0.63 s on. A note of 2 s then peaks at 1.2 s, has sunk to 0.75 at 2 s and is
        // silent at 2.45 s.
        var attack = Math.Min(0.22f, seconds * 0.35f);
        var length = seconds + 0.45f;
        // Long notes bloom.
        var bow = line((0, 0), (attack, 0.8f), (Math.Max(seconds * 0.6f, attack * 1.2f), 1), (seconds, 0.75f), (length, 0));
        var hair = Wave.pinkNoise(length, dice).bandPass(3400, 0.8f).shape(bow.wander(19, 0.5f, dice));
        // The bow drives the filter as well as the loudness, so the tone opens as it swells, up to
        // 3900 Hz at full force. The high-pass stays below the fundamental: 80 Hz for a note of
        // 100, and never more than 120.
        return playTogether(constant(frequency), length, 6, 11, 5.4f, 0.0045f, dice)
            .lowPass(bow.times(1000 + 2900 * force), 0.6f)
            .highPass(Math.Min(frequency * 0.8f, 120))
            .bell(300, 3).bell(2900, 2)
            .mix(hair, 0.09f)
            .shape(bow).gain(0.42f * force);
    }

    /// <summary>The same section with short strokes: the engine of a battle.</summary>
    public static Wave shortStrings(float frequency, float seconds, float force, Dice dice)
    {
        // The stroke has a fixed length and `seconds` is not used; in a score the gaps between
        // notes make the rhythm, not their lengths.
        const float length = 0.34f;
        // Each stroke starts about 20 cents sharp and settles at once, as a string does under a
        // hard bow. Force counts squared in the filter: 2750 Hz at 0.5, but 6500 at 1.
        var stroke = Wave.choirOfSaws(length, settle(frequency * 1.012f, frequency, 0.02f), 4, 11, dice)
            .lowPass(settle(1500 + 5000 * force * force, 700, 0.07f), 0.8f)
            .highPass(Math.Min(frequency * 0.8f, 120));
        var bite = Wave.whiteNoise(0.03f, dice).bandPass(2300, 1).shape(hit(0.001f, 0.007f));
        return stroke.mix(bite, 0.3f).shape(hit(0.005f, 0.095f)).fade(0, 0.05f).gain(0.6f * force);
    }

    /// <summary>Horns and trombones: the harder they are blown, the brighter.</summary>
    public static Wave brass(float frequency, float seconds, float force, Dice dice)
    {
        // A hard note speaks in 0.03 s, the softest in 0.08. The breath needs its points in order,
        // so 0.94 of the note must be longer than the attack plus 0.12 s: that takes about 0.16 s
        // at full force and 0.21 s at the softest.
        var attack = 0.03f + 0.05f * (1 - force);
        var length = seconds * 0.94f + 0.16f;
        var breath = line((0, 0), (attack, 1), (attack + 0.12f, 0.8f), (seconds * 0.94f, 0.72f), (length, 0));
        // Lips reach the tone from just below.
        var pitch = settle(frequency * 0.97f, frequency, 0.025f);
        // The cut-off never goes below the note itself, so the fundamental remains while the
        // breath is still weak. Above it the breath opens up to 1550 Hz more at half force and
        // 4700 at full.
        var tone = playTogether(pitch, length, 3, 6, 4.9f, 0.003f, dice)
            .lowPass(time => frequency + breath(time) * (500 + 4200 * force * force), 0.85f)
            .shape(breath);
        return tone.gain(0.7f).drive(1 + force).bell(320, 2).highPass(70).gain(0.4f * force);
    }

    /// <summary>A choir on a dark vowel.</summary>
    public static Wave choir(float frequency, float seconds, float force, Dice dice)
    {
        var attack = Math.Min(0.3f, seconds * 0.4f);
        var length = seconds + 0.5f;
        var breath = line((0, 0), (attack, 1), (seconds, 0.9f), (length, 0));
        // The formants stay at the same frequencies whatever the note, and that is what makes a
        // vowel: the voices move, the mouth does not.
        return playTogether(constant(frequency), length, 7, 15, 5.6f, 0.008f, dice)
            .mix(Wave.pinkNoise(length, dice), 0.08f)
            .formants((constant(560), 4, 1), (constant(950), 5, 0.7f), (constant(2500), 6, 0.28f), (constant(3300), 6, 0.16f))
            .shape(breath).gain(1.1f * force);
    }

    /// <summary>A wide soft bed of old synthesisers.</summary>
    public static Wave pad(float frequency, float seconds, float force, Dice dice)
    {
        var attack = Math.Min(1.1f, seconds * 0.4f);
        var length = seconds + 1.2f;
        var level = line((0, 0), (attack, 1), (seconds, 0.9f), (length, 0));
        // Each note starts its slow sweep at a random point, so the notes of a chord do not open
        // and close together.
        var colour = constant(560 + 1500 * force).tremble(0.11f, 0.35f, dice.roll());
        return Wave.choirOfSaws(length, constant(frequency), 4, 10, dice)
            .lowPass(colour, 0.9f)
            .mix(Wave.tone(length, frequency, Form.Triangle), 0.25f)
            .shape(level).gain(0.4f * force);
    }

    /// <summary>A plucked synthesiser bass.</summary>
    public static Wave bass(float frequency, float seconds, float force, Dice dice)
    {
        var length = seconds + 0.05f;
        // The sine is mixed in after the filter, which closes down to 260 Hz, so the bottom of the
        // note stays firm while the pluck fades.
        return Wave.tone(length, frequency, Form.Saw)
            .mix(Wave.tone(length, frequency * 1.004f, Form.Square), 0.5f)
            .lowPass(settle(350 + 2400 * force * force, 260, 0.07f), 1.6f)
            .mix(Wave.tone(length, frequency), 0.6f)
            .shape(line((0, 0), (0.004f, 1), (seconds * 0.8f, 0.6f), (length, 0)))
            .gain(0.5f).drive(1.8f).gain(0.5f * force);
    }

    /// <summary>A long bass note that stirs and snarls.</summary>
    public static Wave growl(float frequency, float seconds, float force, Dice dice)
    {
        var length = seconds + 0.1f;
        var stirring = constant(260 + 700 * force).tremble(4.4f, 0.55f);
        // The tone is levelled before the drive, so the distortion stays even while the filter
        // moves. The sine comes in afterwards and lies clean below the snarl.
        return Wave.choirOfSaws(length, constant(frequency), 3, 14, dice)
            .lowPass(stirring, 1.8f).level().drive(2)
            .mix(Wave.tone(length, frequency), 0.45f)
            .shape(line((0, 0), (0.01f, 1), (seconds, 0.8f), (length, 0))).gain(0.3f * force);
    }

    /// <summary>A piano behind felt.</summary>
    public static Wave piano(float frequency, float seconds, float force, Dice dice)
    {
        var strings = new Mode[9];
        for (var i = 0; i < strings.Length; i++)
        {
            var partial = i + 1;
            // Stiff strings ring sharp in their upper partials: the first is almost true, the
            // ninth 2 % too high.
            var stretched = frequency * partial * MathF.Sqrt(1 + 0.0005f * partial * partial);
            // High notes and high partials die sooner: 1.5 s for the first partial at 220 Hz,
            // about 0.8 s at 880, and 0.26 s for the ninth at 220. The frequency must be above
            // zero, for it is a divisor.
            var decay = 1.5f * MathF.Pow(220 / frequency, 0.45f) / MathF.Pow(partial, 0.8f);
            // Each partial is weaker than the last by a factor that grows with force. At full
            // force the ninth still has 0.12 of the first, at the softest about 0.001.
            strings[i] = new Mode(stretched, decay, MathF.Pow(0.42f + 0.35f * force, i));
        }
        var hammer = Wave.whiteNoise(0.06f, dice).bandPass(1700 + 2000 * force, 0.7f).shape(hit(0.001f, 0.011f));
        return Wave.ring(3.5f, dice, strings).mix(hammer, 0.28f).shape(line((0, 0), (0.002f, 1), (2.6f, 1), (3.5f, 0)))
            .gain(0.5f * force);
    }

    /// <summary>Thin air: a breath that comes and goes.</summary>
    public static Wave breeze(float frequency, float seconds, float force, Dice dice) =>
        Wave.pinkNoise(seconds * 1.4f, dice).bandPass(constant(frequency).wander(0.7f, 0.25f, dice), 0.6f)
            .shape(swell(seconds * 1.4f)).gain(0.5f * force);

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

    /// <summary>Players of one section: each has a tuning, a vibrato and an entry of their own. That makes them people.</summary>
    private static Wave playTogether(
        Shape pitch, float seconds, int players, float cents, float vibratoRate, float vibratoDepth, Dice dice)
    {
        var section = new Wave(seconds);
        for (var player = 0; player < players; player++)
        {
            // There are 1200 cents to an octave, so 11 cents is a factor of about 1.0064, not
            // quite 3 Hz at 440.
            var tuning = MathF.Pow(2, dice.between(-cents, cents) / 1200);
            var rate = dice.near(vibratoRate, 0.12f);
            var depth = vibratoDepth * dice.between(0.5f, 1.3f);
            var phase = dice.roll();
            var late = dice.between(0, 0.012f);
            // The vibrato grows in over the first half second, so short notes stay nearly
            // straight. Rate, depth and phase were drawn once for this player and hold for the
            // whole note.
            var tone = Wave.tone(seconds, time =>
                pitch(time) * tuning * (1 + depth * Math.Min(time / 0.5f, 1) * MathF.Sin((time * rate + phase) * MathF.Tau)),
                Form.Saw, dice.roll());
            // Players who are out of phase add up by the root of their number, so this share keeps
            // six as loud as three. The result of mix is not assigned: it is `section` itself that
            // gathers the players.
            section.mix(tone.shape(time => Math.Clamp((time - late) / 0.01f, 0, 1)), 1 / MathF.Sqrt(players));
        }
        return section;
    }
}
