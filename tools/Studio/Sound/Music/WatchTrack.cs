/*
 * Composes a piece of 32 bars in four sections of eight: opening, stars, middle and closing, which
 * begin at beats 0, 32, 64 and 96. compose makes one Score, lets five writers add their
 * instruments to it, and finishes it last. The writers share nothing but the score and the chord
 * strings; where a section begins is written into each of them as a bar or beat number. Moving a
 * section therefore means changing the strings, the ranges and the starting bars together.
 */
namespace Redoubt.Studio.Sound;

/// <summary>
/// The watch: a horn calls over a wide pad, low strings answer, a pulse reminds that the war is not over.
/// Between them a piano is alone under the stars. D minor; the call is a step up and a leap (D E A), and everything grows out of it.
/// </summary>
internal static class WatchTrack
{
    /// <summary>
    /// One chord to a bar, so eight chords make eight bars. The sections are joined end to end, and
    /// a chord more or less here would push the later ones away from the beats 32, 64 and 96 that
    /// the writers test for.
    /// </summary>
    private const string Opening = "Dm9 | Dm9 | Bbmaj7 | Bbmaj7 | Gm7 | Gm7 | Asus | A";
    private const string Stars = "Dm9 | Bbmaj7 | F | C | Dm9 | Gm7 | Bbmaj7 | Asus";
    private const string Middle = "F | C/E | Dm | Bb | F | C | Gm | A";
    private const string Closing = "Dm | Dm/C | Bbmaj7 | F/A | Gm7 | Ebmaj7 | Asus | A";

    public static Wave[] compose(Dice dice)
    {
        // 76 beats a minute and 32 bars. The tempo is repeated in writeDrums, where seconds are
        // turned into beats, and has to change there too.
        var score = new Score(76, 32, dice);
        writePads(score);
        writePiano(score);
        writeMelodies(score);
        writePulse(score);
        writeDrums(score, dice);
        return score.finish(new Room(3.4f, 1, 5200, 0.03f), false, -4, 1.7f);
    }

    private static void writePads(Score score)
    {
        var pad = new Seat(0.34f, 0, 0.75f, 0.3f);
        var low = new Seat(0.4f, 0.1f, 0.3f, 0.22f);
        var drone = new Seat(0.26f, 0, 0, 0.05f);
        var breeze = new Seat(0.15f, 0, 0, 0.3f);
        Score.followChords(0, $"{Opening} | {Stars} | {Middle} | {Closing}", (beat, beats, chord) =>
        {
            var isMiddle = beat is >= 64 and < 96;
            var isStars = beat is >= 32 and < 64;
            // True in every second bar. The note lasts 8 beats, so one breath follows another
            // without a gap, and the pan changes sides: -0.5 at beat 0, 0.5 at 8, -0.5 at 16.
            if (beat % 8 == 0)
                score.play(Instruments.breeze, breeze with { Pan = beat % 16 == 0 ? -0.5f : 0.5f }, beat, 123, 8, 0.7f);
            foreach (var note in chord.voice(55))
                score.play(Instruments.pad, pad, beat, note, beats, isMiddle ? 0.75f : 0.5f);
            score.play(Instruments.drone, drone, beat, chord.findBass(33), beats, 0.75f);
            // The low strings wait four bars and are silent under the piano's section.
            if (beat >= 16 && !isStars)
                score.play(Instruments.strings, low, beat, chord.findBass(43), beats, isMiddle ? 0.6f : 0.45f);
        });
    }

    private static void writePiano(Score score)
    {
        var piano = new Seat(0.62f, -0.1f, 0.12f, 0.45f);
        Score.followChords(8, Stars, (beat, beats, chord) =>
        {
            var notes = chord.voice(50);
            // Places in the chord, up and down again. The length of the chord is no valid place,
            // so it serves as a mark for the first note an octave higher: a chord of three plays
            // 0, 1, 2, 3, 2, 1, where 3 means notes[0] + 12.
            int[] wave = [0, 1, 2, notes.Length, 2, 1];
            score.play(Instruments.piano, piano, beat, chord.findBass(38), 4, 0.42f);
            // Step 0 is left to the bass note, which rings through the bar. The other seven fall
            // on half beats, 0.5 to 3.5, and those on whole beats are a little louder.
            for (var step = 1; step < 8; step++)
            {
                var place = wave[step % wave.Length];
                var note = place == notes.Length ? notes[0] + 12 : notes[place];
                score.play(Instruments.piano, piano, beat + step / 2f, note, 2, step % 2 == 0 ? 0.34f : 0.26f);
            }
        });
        score.playMelody(Instruments.piano, piano, 8, """
            A4:2 D5:1 E5:1 | D5:3 A4:1 | C5:2 A4:1 F4:1 | G4:4 |
            A4:2 D5:1 E5:1 | F5:2 D5:2 | D5:1 C5:1 A4:2 | E4:3 -:1
            """, 0.62f);
        // Two notes of it are remembered at the end.
        score.playMelody(Instruments.piano, piano, 30, "-:2 D5:1 E5:1 | A5:2 -:2", 0.45f);
    }

    private static void writeMelodies(Score score)
    {
        var horn = new Seat(1.05f, -0.25f, 0, 0.55f);
        var violins = new Seat(0.5f, -0.15f, 0.45f, 0.45f);
        var cellos = new Seat(0.75f, 0.35f, 0.2f, 0.35f);
        var glass = new Seat(0.6f, 0.4f, 0, 0.8f);

        score.playMelody(Instruments.brass, horn, 0, """
            D4:1.5 E4:.5 A4:2 | A4:2.5 -:.5 G4:.5 F4:.5 | F4:1.5 G4:.5 D4:2 | -:4 |
            G4:1.5 A4:.5 D5:2 | D5:2 C5:1 Bb4:1 | A4:3 G4:1 | E4:3 -:1
            """, 0.5f);
        // Answers in bar 3, where the horn has nothing but a rest.
        score.playMelody(Instruments.glass, glass, 3, "-:1 A5:.5 E5:.5 D5:2", 0.6f);
        // Enters in the middle of bar 7, over the horn's last held note, and climbs on into its
        // rest.
        score.playMelody(Instruments.glass, glass, 7, "-:2 A5:.5 C#6:.5 E6:1", 0.55f);

        score.playMelody(Instruments.strings, violins, 16, """
            F4:1.5 G4:.5 C5:2 | C5:1 D5:1 G4:2 | A4:1.5 G4:.5 F4:2 | D4:1 F4:1 Bb4:2 |
            A4:1.5 Bb4:.5 C5:2 | E5:2 D5:1 C5:1 | D5:1.5 C5:.5 Bb4:2 | C#5:3 E5:1
            """, 0.8f);
        score.playMelody(Instruments.brass, horn with { Pan = 0.3f }, 16, """
            A3:4 | G3:4 | F3:2 A3:2 | D4:4 | C4:4 | G3:2 C4:2 | Bb3:2 D4:2 | E4:4
            """, 0.38f);

        // The closing begins with the horn's call from bar 0, an octave lower.
        score.playMelody(Instruments.strings, cellos, 24, """
            D3:1.5 E3:.5 A3:2 | A3:2 G3:1 F3:1 | F3:1.5 G3:.5 D3:2 | C3:2 F3:2 |
            G3:1.5 A3:.5 Bb3:2 | G3:3 Bb3:1 | A3:2 D3:2 | E3:4
            """, 0.75f);
        // Glass rests in bars 24, 26, 28 and 30 and answers the cellos in the bars between.
        score.playMelody(Instruments.glass, glass, 24, """
            -:4 | -:1 A5:.5 E5:.5 D5:2 | -:4 | -:1 C6:.5 A5:.5 F5:2 |
            -:4 | -:1 D6:.5 Bb5:.5 G5:2 | -:4 | -:1 E5:.5 A5:.5 C#6:2
            """, 0.6f);
    }

    private static void writePulse(Score score)
    {
        var pulse = new Seat(0.8f, 0, 0, 0.12f);
        var signal = new Seat(0.5f, -0.45f, 0, 0.5f);
        int[] figure = [0, 2, 1, 2, 3, 2, 1, 2];
        // Starts at bar 4, so the first four chords are the second half of Opening written out
        // again; a change there has to be repeated here.
        Score.followChords(4, $"Gm7 | Gm7 | Asus | A | {Stars} | " + Middle + " | " + Closing, (beat, beats, chord) =>
        {
            // The stars stay in the chord string though nothing is played, because their eight
            // bars keep the middle at beat 64.
            if (beat is >= 32 and < 64)
                return;
            // Half steps are exact in a float, so the remainder finds beats 0 and 2 reliably.
            // Notes of 0.4 beats leave a short gap before the next.
            for (float step = 0; step < beats; step += 0.5f)
            {
                var isStrong = step % 2 == 0;
                score.play(Instruments.bass, pulse, beat + step, chord.findBass(38), 0.4f, isStrong ? 0.5f : 0.32f);
                if (beat is >= 64 and < 96)
                {
                    // step * 2 counts the eighths of the bar: step 1.5 gives 3, and figure[3] is
                    // chord step 2. The figure has eight entries, so a chord in the middle may
                    // last 4 beats at most.
                    var note = chord.findStep(figure[(int)(step * 2)], 62);
                    score.play(Instruments.pluck, signal, beat + step, note, 0.4f, isStrong ? 0.55f : 0.4f);
                }
            }
        });
    }

    private static void writeDrums(Score score, Dice dice)
    {
        var far = new Seat(1.1f, 0.1f, 0, 0.6f);
        var hat = new Seat(0.3f, 0.35f, 0, 0.3f);
        for (var bar = 4; bar < 32; bar++)
        {
            if (bar is >= 8 and < 16)
                continue;
            var isMiddle = bar is >= 16 and < 24;
            float beat = bar * 4;
            score.play(Drums.taiko, far, beat, 33, 1, isMiddle ? 0.6f : 0.42f);
            if (isMiddle)
            {
                score.play(Drums.taiko, far, beat + 2.5f, 33, 1, 0.4f);
                score.play(Drums.taiko, far with { Pan = -0.3f }, beat + 3, 40, 1, 0.36f);
                // Hats fall between the beats, at 0.5, 1.5, 2.5 and 3.5.
                for (var step = 0.5f; step < 4; step++)
                    score.play(Drums.hat, hat, beat + step, 60, 0.2f, 0.6f);
            }
            // Two strokes lead out of a group of four bars. Since bars 8 to 15 are skipped above,
            // they sound in bars 7, 19, 23, 27 and 31.
            if (bar % 4 == 3)
            {
                score.play(Drums.taiko, far with { Pan = 0.4f }, beat + 3, 45, 1, 0.3f);
                score.play(Drums.taiko, far with { Pan = 0.4f }, beat + 3.5f, 45, 1, 0.4f);
            }
        }
        score.play(Drums.boom, new Seat(0.5f, 0, 0, 0.3f), 0, 26, 1, 0.7f);
        score.play(Drums.boom, new Seat(0.55f, 0, 0, 0.3f), 64, 29, 1, 0.8f);
        score.play(Drums.boom, new Seat(0.45f, 0, 0, 0.3f), 96, 26, 1, 0.7f);
        // A cymbal swells into the middle.
        var swell = Drums.crash(60, 1, 0.7f, dice).reverse();
        // Placed by its end: the length in seconds times 76 / 60 is its length in beats. A swell
        // of 3 seconds takes 3.8 beats and starts at 60.2, so its peak meets the crash at 64.
        score.add(swell, new Seat(0.22f, 0.2f, 0, 0.5f), 64 - swell.Seconds * 76 / 60);
        score.play(Drums.crash, new Seat(0.4f, -0.3f, 0, 0.6f), 64, 60, 1, 0.8f);
    }
}
