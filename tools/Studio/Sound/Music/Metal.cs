/*
 * Builds metal and machine sounds by layering tones, ringing modes and filtered noise, then
 * shaping the sum and scaling it by force, so that a force of 0 gives silence. The methods share
 * one signature, which lets Score take them as an Instrument and call them with a frequency in
 * hertz, a length in seconds and a force from 0 to 1. They keep no state: chance comes from the
 * dice passed in, and Score keeps the finished waves for reuse. The struck sounds ring for a fixed
 * time and ignore the seconds, while bowedPipe, wire and machineChoir hold for them and add a
 * release.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

/// <summary>What an outpost has to make music with: barrels, plates, pipes, wires and its machines.</summary>
public static class Metal
{
    /// <summary>An empty oil barrel, struck with a fist of cloth.</summary>
    public static Wave barrel(float frequency, float seconds, float force, Dice dice)
    {
        // The pitch starts above the note and falls to it, further for a harder stroke. At note
        // 36, about 65 Hz, a force of 1 starts at 1.9 times that, near 124 Hz.
        var belly = Wave.tone(0.9f, settle(frequency * (1.5f + 0.4f * force), frequency, 0.03f)).shape(hit(0.0015f, 0.15f));
        var shell = Wave.ring(0.6f, dice, Wave.metal(frequency * 3.3f, 0.075f, 10, dice)).level();
        // Force opens the filter as well as the gain: a cutoff of 4150 Hz at 0.5 and 7400 Hz at 1,
        // so a soft stroke is duller and not just quieter.
        var fist = Wave.whiteNoise(0.1f, dice).lowPass(900 + 6500 * force).highPass(190).shape(hit(0.0006f, 0.012f)).level();
        // The layers are levelled before the drive, so that the distortion depends on force and
        // not on how loud the layers happen to add up.
        return belly.mix(shell, 0.35f).mix(fist, 0.6f).level().drive(1.2f + force).trimEnd().gain(0.8f * force);
    }

    /// <summary>A steel plate on two ropes. Short, dry and bright.</summary>
    public static Wave plate(float frequency, float seconds, float force, Dice dice) =>
        Wave.ring(0.5f, dice, Wave.metal(frequency, 0.045f + 0.05f * force, 14, dice)).highPass(240)
            .mix(Wave.whiteNoise(0.03f, dice).highPass(2200).shape(hit(0.0004f, 0.006f)).level(), 0.5f)
            .level().drive(1 + force).trimEnd().gain(0.55f * force);

    /// <summary>A large thin sheet that is thrown about.</summary>
    public static Wave sheet(float frequency, float seconds, float force, Dice dice) =>
        Wave.ring(1.8f, dice, Wave.metal(frequency, 0.3f, 22, dice)).highPass(500).level()
            .mix(Wave.whiteNoise(1.8f, dice).bandPass(constant(4300).wander(13, 0.3f, dice), 0.5f).level(), 0.8f)
            .shape(hit(0.003f, 0.16f + 0.2f * force).wander(17, 0.3f, dice)).level().trimEnd().gain(0.5f * force);

    /// <summary>A chain that is shaken once.</summary>
    public static Wave chain(float frequency, float seconds, float force, Dice dice) =>
        Wave.dust(0.16f, line((0, 3800), (0.16f, 500)), dice).highPass(4200).level()
            .mix(Wave.whiteNoise(0.16f, dice).highPass(7000).level(), 0.3f)
            .shape(hit(0.004f, 0.016f + 0.03f * force)).level().gain(0.4f * force);

    /// <summary>A cut pipe: the one of these that has a note.</summary>
    public static Wave pipe(float frequency, float seconds, float force, Dice dice) =>
        Wave.ring(2.4f, dice,
                new Mode(frequency, 0.5f, 1), new Mode(frequency * 2.756f, 0.26f, 0.6f * force),
                    new Mode(frequency * 5.404f, 0.12f, 0.5f * force),
                new Mode(frequency * 8.933f, 0.05f, 0.35f * force))
            .mix(Wave.whiteNoise(0.02f, dice).bandPass(3400, 1).shape(hit(0.0004f, 0.003f)), 0.5f).fade(0, 0.3f)
            .gain(0.42f * force);

    /// <summary>The same pipe under a bow: cold, and slow to speak.</summary>
    public static Wave bowedPipe(float frequency, float seconds, float force, Dice dice)
    {
        // The extra 1.6 seconds are the release, in which the bow curve falls to 0 after the
        // note's own time is over.
        var length = seconds + 1.6f;
        // Short notes get a shorter attack, so that its end stays before the point at seconds in
        // the curve below. A note of 1 second rises for 0.4; from 1.25 seconds on it is 0.5.
        var attack = Math.Min(0.5f, seconds * 0.4f);
        var bow = line((0, 0), (attack, 1), (seconds, 0.85f), (length, 0));
        // The second tone lies 0.35 percent higher, so the two beat slowly, about 1.5 times a
        // second at 440 Hz. The upper partials use the ratios of pipe and are shaped by the bow
        // before the whole is shaped again. Where the bow stands at 0.5 the ground tone has 0.5,
        // the next partial 0.25 and the highest 0.125, so the brightness arrives last.
        return Wave.tone(length, constant(frequency).tremble(4.6f, 0.0025f))
            .mix(Wave.tone(length, frequency * 1.0035f), 0.7f)
            .mix(Wave.tone(length, frequency * 2.756f).shape(bow), 0.24f)
            .mix(Wave.tone(length, frequency * 5.404f).shape(bow.times(bow)), 0.13f * force)
            .mix(Wave.whiteNoise(length, dice).bandPass(frequency * 5.4f, 9), 0.5f)
            .shape(bow.wander(7, 0.12f, dice)).gain(0.32f * force);
    }

    /// <summary>Something large gives way, far off.</summary>
    public static Wave distant(float frequency, float seconds, float force, Dice dice) =>
        Wave.ring(6, dice,
                new Mode(frequency, 1.9f, 0.8f), new Mode(frequency * 1.52f, 1.6f, 1), new Mode(frequency * 2.37f, 1.3f, 0.9f),
                    new Mode(frequency * 3.94f, 0.9f, 0.7f),
                new Mode(frequency * 5.81f, 0.7f, 0.5f), new Mode(frequency * 9.3f, 0.4f, 0.4f))
            .shape(line((0, 0), (0.03f, 1), (4, 1), (6, 0)).tremble(0.9f, 0.25f)).level().gain(0.5f * force);

    /// <summary>A relay: two contacts close together.</summary>
    public static Wave relay(float frequency, float seconds, float force, Dice dice)
    {
        // One click serves for both contacts, so they differ in time and strength but not in
        // colour.
        var contact = Wave.whiteNoise(0.02f, dice).bandPass(frequency, 2).shape(hit(0.0002f, 0.0022f)).level();
        // The first contact is the weaker one; the second follows 11 milliseconds later, together
        // with a low knock. At note 100 the click sits near 2637 Hz and the knock near 738 Hz.
        return new Wave(0.06f).mix(contact, 0.6f).mix(contact, 1, 0.011f)
            .mix(Wave.tone(0.05f, frequency * 0.28f).shape(hit(0.0005f, 0.006f)), 0.5f, 0.011f).gain(0.4f * force);
    }

    /// <summary>A thick wire over a pickup, damped by the hand.</summary>
    public static Wave wire(float frequency, float seconds, float force, Dice dice)
    {
        var length = seconds + 0.09f;
        // The clean tone joins after the drive, so the ground note stays firm under the distorted
        // saws. The envelope comes last because it would otherwise change how hard the drive is
        // hit. Its points must rise in time, which needs seconds * 0.7 to be above 0.003.
        return Wave.choirOfSaws(length, settle(frequency * 1.02f, frequency, 0.015f), 3, 7, dice)
            .mix(Wave.tone(length, frequency * 1.5f, Form.Saw), 0.35f)
            .lowPass(settle(900 + 5200 * force, 420 + 500 * force, 0.08f), 0.9f).level().drive(2.5f + 2 * force)
            .mix(Wave.tone(length, frequency), 0.5f)
            .shape(line((0, 0), (0.003f, 1), (seconds * 0.7f, 0.55f), (length, 0))).gain(0.34f * force);
    }

    /// <summary>A heart of oil and valves: felt first, then heard.</summary>
    public static Wave pulse(float frequency, float seconds, float force, Dice dice) =>
        Wave.tone(0.6f, settle(frequency * 1.3f, frequency, 0.02f))
            .mix(Wave.tone(0.6f, frequency * 2, Form.Saw).lowPass(settle(300 + 1500 * force, 160, 0.05f), 1.3f), 0.5f)
            .shape(hit(0.012f, 0.11f)).gain(0.6f * force);

    /// <summary>Machines that have learned a vowel.</summary>
    public static Wave machineChoir(float frequency, float seconds, float force, Dice dice)
    {
        var length = seconds + 0.7f;
        var attack = Math.Min(0.5f, seconds * 0.4f);
        var breath = line((0, 0), (attack, 1), (seconds, 0.9f), (length, 0));
        // The dice choose where in its slow sway the mouth begins, so takes of one note open and
        // close differently.
        var mouth = constant(620).tremble(0.23f, 0.3f, dice.roll());
        // The two lower formants move together, the second at 1.9 times the first (620 and 1178 Hz
        // at the centre), while the upper two stand still. Breath also steers the bent sine, so
        // the tone changes as it swells.
        return Wave.choirOfSaws(length, constant(frequency), 5, 13, dice)
            .mix(Wave.bentSine(length, constant(frequency), 1.5f, breath.times(2.4f)), 0.8f)
            .formants((mouth, 4, 1), (mouth.times(1.9f), 5, 0.8f), (constant(2750), 5, 0.55f), (constant(4100), 5, 0.3f))
            .shape(breath.tremble(8.67f, 0.2f * force)).gain(1.1f * force);
    }
}
