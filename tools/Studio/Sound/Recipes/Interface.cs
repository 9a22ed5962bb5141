/*
 * Builds the sounds of buttons, messages, credits and alarms, mostly from tuned tones with a
 * little noise. addInterface registers the makers; the alarm for low health goes through addLoop
 * because it repeats. Musical intervals carry the meaning: the notification and the credits rise,
 * the refusal and the low health alarm fall. makePause serves two sounds by way of a flag and lays
 * makeClick under its sweep, so a change to the click is heard there too.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    private void addInterface()
    {
        add("Click", "A button is pressed.", SoundKind.Interface, makeClick);
        add("Hover", "The pointer moves onto a button.", SoundKind.Tick, makeHover);
        add("Refusal", "What was asked for is not possible.", SoundKind.Interface, makeRefusal);
        add("Notification", "A message appears.", SoundKind.Interface, makeNotification);
        // Halting and resuming share one recipe; the lambda binds the flag, since add takes makers
        // that need only the dice.
        add("Pause", "The game is halted.", SoundKind.Interface, dice => makePause(dice, true));
        add("Resume", "The game goes on.", SoundKind.Interface, dice => makePause(dice, false));
        add("CreditsGained", "Credits come in.", SoundKind.Interface, makeCredits);
        add("Typing", "A letter appears on a terminal.", SoundKind.Tick, 3, makeTyping);
        add("WaveAlarm", "A new wave of aliens is coming.", SoundKind.Alarm, makeWaveAlarm);
        addLoop("LowHealthAlarm", "The command centre is about to fall.", SoundKind.Bed, makeLowHealthAlarm);
    }

    private static Wave makeClick(Dice dice)
    {
        // Three layers at falling pitch make up the key: a noise tick for the contact, a body that
        // drops from 1450 to 820, and a low weight that lasts longest.
        var tick = Wave.whiteNoise(0.012f, dice).bandPass(3400, 1).shape(hit(0.0003f, 0.002f)).level();
        var body = Wave.tone(0.09f, settle(1450, 820, 0.008f)).shape(hit(0.001f, 0.014f)).level();
        var weight = Wave.tone(0.09f, settle(300, 150, 0.01f)).shape(hit(0.001f, 0.02f)).level();
        return new Wave(0.1f).mix(tick, 0.4f).mix(body, 0.6f).mix(weight, 0.26f).level().room(Room.Chamber, 0.07f)
            .trimEnd(0.008f);
    }

    private static Wave makeHover(Dice dice) =>
        Wave.tone(0.05f, glide((0, 1250), (0.03f, 1560))).shape(hit(0.002f, 0.009f)).level()
            .mix(Wave.whiteNoise(0.01f, dice).highPass(5000).shape(hit(0.0005f, 0.0015f)), 0.12f)
            .trimEnd(0.01f);

    private static Wave makeRefusal(Dice dice)
    {
        var buzz = new Wave(0.34f);
        // Two pulses, the second lower by a minor third (349.2 to 293.7). The saw sounds an octave
        // beneath, as 174.6 is half of 349.2. A pulse lasts 0.11 s and the next starts at 0.125 s,
        // so a gap of 15 ms keeps them apart.
        for (var i = 0; i < 2; i++)
        {
            var pulse = Wave.tone(0.11f, i == 0 ? 349.2f : 293.7f, Form.Square)
                .mix(Wave.tone(0.11f, i == 0 ? 174.6f : 146.8f, Form.Saw), 0.6f)
                .lowPass(1900, 0.9f).shape(line((0, 0), (0.004f, 1), (0.085f, 0.85f), (0.11f, 0)));
            buzz.mix(pulse, 1, i * 0.125f);
        }
        return buzz.level().drive(1.3f).room(Room.Chamber, 0.1f).trimEnd(0.006f);
    }

    private static Wave makeNotification(Dice dice)
    {
        var chime = new Wave(0.9f);
        // The second note lies a fifth above the first (880 / 587.33 is about 1.5) and starts
        // while the first still rings. It ends at 0.79 s, within the 0.9 s buffer.
        foreach (var (at, note) in (ReadOnlySpan<(float, float)>)[(0, 587.33f), (0.09f, 880)])
        {
            // The partials at two and three times the note decay faster than the note itself, 0.09
            // and 0.04 against 0.15. The chime therefore starts bright and ends almost pure, as a
            // struck bell does.
            var tone = Wave.bentSine(0.7f, constant(note), 2.002f, settle(1.3f, 0.1f, 0.09f)).shape(hit(0.003f, 0.15f))
                .mix(Wave.tone(0.7f, note * 2).shape(hit(0.002f, 0.09f)), 0.35f)
                .mix(Wave.tone(0.7f, note * 3).shape(hit(0.002f, 0.04f)), 0.22f);
            chime.mix(tone, 1, at);
        }
        return chime.level().room(new Room(0.8f, 0.5f, 5000, 0.01f), 0.2f).trimEnd(0.005f);
    }

    private static Wave makePause(Dice dice, bool isHalting)
    {
        // The two paths mirror each other over two octaves, 620 to 155 and back, so that halting
        // sounds like winding down and resuming like winding up.
        var path = isHalting ? glide((0, 620), (0.2f, 155)) : glide((0, 155), (0.2f, 620));
        // The filter follows at three times the pitch, from 1860 down to 465 when halting, so the
        // tone colour stays much the same along the sweep.
        var sweep = Wave.choirOfSaws(0.28f, path, 3, 8, dice).lowPass(path.times(3), 1)
            .shape(line((0, 0), (0.01f, 1), (0.28f, 0))).level();
        return sweep.mix(makeClick(dice).level(), 0.5f).level().room(Room.Chamber, 0.14f).trimEnd(0.006f);
    }

    private static Wave makeCredits(Dice dice)
    {
        var coins = new Wave(0.5f);
        // A quick fifth upward, 1318.5 to 1975.5. Only 55 ms separate the notes, so they are heard
        // as one clink of coins and not as a tune.
        foreach (var (at, note) in (ReadOnlySpan<(float, float)>)[(0, 1318.5f), (0.055f, 1975.5f)])
            coins.mix(Wave.bentSine(0.4f, constant(note), 3.51f, settle(1.8f, 0, 0.03f)).shape(hit(0.001f, 0.07f)), 1, at);
        return coins.level().room(Room.Chamber, 0.12f).trimEnd(0.006f);
    }

    private static Wave makeTyping(Dice dice) =>
        Wave.whiteNoise(0.02f, dice).bandPass(dice.between(1900, 2600), 2.5f).shape(hit(0.0003f, 0.003f)).level()
            .mix(Wave.tone(0.03f, dice.between(620, 760)).shape(hit(0.0005f, 0.005f)), 0.5f).trimEnd(0.01f);

    /// <summary>Two blasts of a great horn, as of a ship that warns its crew.</summary>
    private static Wave makeWaveAlarm(Dice dice)
    {
        (float, float)[] chord = [(73.42f, 1), (146.83f, 0.9f), (220, 0.6f), (311.13f, 0.32f)];
        // Blasts start at 0 and 1.2 s and last 1.05 s, so the second ends at 2.25 s; what remains
        // of the 3.2 s is left to the echo of the hall.
        var alarm = new Wave(3.2f);
        for (var i = 0; i < 2; i++)
        {
            const float length = 1.05f;
            var horn = new Wave(length);
            // Voices slide up into their notes from 88% of the pitch, 73.42 from about 64.6, as a
            // horn does when it starts to speak. The chord's top note, 311.13, is a semitone above
            // the octave of 146.83, and that clash makes it threatening.
            foreach (var (note, gain) in chord)
                horn.mix(Wave.choirOfSaws(length, settle(note * 0.88f, note, 0.05f), 5, 14, dice), gain);
            // The filter opens within 0.14 s and closes again towards the end, so the horn swells
            // in brightness as well as loudness. These calls alter horn in place, which is why the
            // result is not kept.
            horn.lowPass(glide((0, 300), (0.14f, 5200), (0.8f, 2600), (length, 350)), 1.1f)
                .shape(line((0, 0), (0.05f, 1), (0.8f, 0.85f), (length, 0)).tremble(17, 0.12f)).level().drive(2.4f).bell(1300,
                    5).highPass(90);
            var strike = Wave.tone(0.5f, settle(110, 42, 0.05f)).shape(hit(0.002f, 0.13f)).level().drive(2);
            // The first blast is held to 0.8 so that the second comes as a rise. The strike shares
            // the offset and gives the horn a hard front.
            alarm.mix(horn, i == 0 ? 0.8f : 1, i * 1.2f).mix(strike, 0.5f, i * 1.2f);
        }
        return alarm.level().room(Room.Hall, 0.2f).trimEnd(0.004f);
    }

    private static Wave makeLowHealthAlarm(Dice dice)
    {
        const float length = 1.6f;
        var alarm = new Wave(length);
        for (var i = 0; i < 2; i++)
        {
            // The call falls by a fourth, 466.16 to 349.23. The saw is tuned 0.6% higher than the
            // square, about 2.8 Hz at the first note, and the slow beating roughens the tone.
            var note = i == 0 ? 466.16f : 349.23f;
            var call = Wave.tone(0.36f, note, Form.Square).mix(Wave.tone(0.36f, note * 1.006f, Form.Saw), 0.7f)
                .bandPass(1250, 0.7f).shape(line((0, 0), (0.012f, 1), (0.3f, 0.9f), (0.36f, 0))).level().drive(1.6f);
            alarm.mix(call, 1, i * 0.4f);
        }
        // Calls end at 0.76 s and the rest of the 1.6 s is the pause before the repeat. wrapTail
        // is given that same length, where single sounds use trimEnd: trimming would shift the
        // period of the alarm.
        return alarm.level().room(new Room(0.5f, 0.5f, 3500, 0.01f), 0.16f).wrapTail(length);
    }
}
