/*
 * Composes an 80-bar piece at 132 beats a minute by letting each write method add its parts to one
 * shared score, which compose finishes only when all are in. writeEngine and writeChords both walk
 * through Harmony and choose instruments by the section that a chord falls in; writeOpening,
 * writeMiddle and writeClimax place written-out melodies at the section bars. These melodies are
 * not derived from Harmony, so a change to the chords of a section has to be matched in its
 * melodies by hand. BattleDrums keeps its own list of the same sections.
 */
namespace Redoubt.Studio.Sound;

/// <summary>
/// The battle: short strings and a bass drive on, brass throws the theme over them (three short blows and a leap
/// up the chord). It is long and keeps changing its ground, as it is heard for hours: every eight bars something new
/// leads, every second section leaves air. At the end the call of the calm track returns, as a charge.
/// </summary>
internal static class BattleTrack
{
    private const int Bars = 80;
    /// <summary>
    /// This and the constants below are the bars where sections start, eight apart; the opening at
    /// bar 0 has no name. findSection returns these very numbers, so a start that is no multiple of
    /// 8 would never match. playMelody takes bars, while play takes beats, hence the factors of 4
    /// further down.
    /// </summary>
    private const int Theme = 8;
    private const int FullTheme = 16;
    private const int Bridge = 24;
    private const int Halt = 32;
    private const int Return = 40;
    private const int Night = 48;
    private const int Climb = 56;
    private const int Charge = 64;
    private const int Triumph = 72;

    private const string ThemeChords = "Dm | C | Bb | C | Dm | F | Gm | A";

    /// <summary>
    /// One chord to a bar except in the last, which holds two, and 80 bars in all, eight for each
    /// section. Adding or dropping a bar would shift all later chords away from their melodies and
    /// drums.
    /// </summary>
    private const string Harmony = $"""
        Dm | Dm | Dm | Dm | Bb | Bb | C | C | {ThemeChords} | {ThemeChords} |
        F | C/E | Dm | Bb | F/A | Gm | Bb | C | Dm | Eb/D | Dm | Eb/D | Bb | Gm | Asus | A |
        Dm | C | Bb | C | Dm | Gm | Bb | A | Gm | Dm/F | Eb | Bb/D | Gm | F | Eb | A |
        Dm | Eb | F | Gm | A | Bb | C | A | Bb | C | Dm | Dm | Bb | C | Asus | A |
        Bb | C | Dm | F | Gm | Bb | C | Asus A
        """;

    /// <summary>
    /// Eight bars of four beats each, written as note and length. It fits both places where it is
    /// played, since both stand on ThemeChords.
    /// </summary>
    private const string Melody = """
        D4:.75 D4:.25 D4:.5 F4:.5 A4:2 | G4:.75 F4:.25 E4:1 F4:.5 E4:.5 D4:1 |
        D4:.75 D4:.25 D4:.5 F4:.5 Bb4:2 | A4:.75 G4:.25 E4:1 G4:2 |
        A4:.75 A4:.25 A4:.5 D5:.5 F5:2 | E5:.75 D5:.25 C5:1 A4:2 |
        Bb4:1.5 A4:.5 G4:1 Bb4:1 | A4:1 C#5:1 E5:2
        """;

    // Which note of the chord the bows play on each sixteenth, and where they bite. Sections take turns.
    private static readonly int[][] figures =
    [
        [0, 0, 0, 2, 0, 0, 1, 0, 0, 2, 0, 0, 1, 0, 2, 1],
        [0, 0, 1, 0, 0, 2, 0, 0, 1, 0, 0, 2, 0, 1, 2, 1],
        [0, 2, 1, 2, 0, 2, 1, 2, 0, 2, 1, 2, 0, 1, 2, 1],
    ];

    /// <summary>
    /// Here only the dot matters: the engine plays a dot at 0.5 and any digit at 0.85, whatever its
    /// value.
    /// </summary>
    private static readonly string[] accents = ["9..8..9..8..9.8.", "9.7..9.7..9.7.8.", "9...8...9...8.8."];

    public static Wave[] compose(Dice dice)
    {
        var score = new Score(132, Bars, dice);
        writeEngine(score);
        writeOpening(score);
        writeMiddle(score);
        writeClimax(score);
        writeChords(score);
        BattleDrums.write(score, dice);
        return score.finish(new Room(2, 0.9f, 4600, 0.02f), true);
    }

    /// <summary>
    /// The cast comes first, so these are whole divisions: beat 100 gives 3, then bar 24, which is
    /// Bridge.
    /// </summary>
    private static int findSection(float beat) => (int)beat / 32 * 8;

    private static void writeEngine(Score score)
    {
        var cellos = new Seat(0.74f, 0.3f, 0.25f, 0.2f, Yields: true);
        var violas = new Seat(0.5f, -0.35f, 0.2f, 0.25f, Yields: true);
        var arpeggio = new Seat(0.5f, 0.2f, 0.5f, 0.3f, Yields: true);
        Score.followChords(0, Harmony, (beat, beats, chord) =>
        {
            var section = findSection(beat);
            var style = section / 8 % 3;
            var low = chord.voice(50);
            var high = chord.voice(57);
            // Each bar of four breathes: a little more toward its end.
            var breath = 0.94f + beat / 4 % 4 * 0.03f;
            // The cellos rest where the plucked arpeggio plays, and in Halt they wait until its
            // fifth bar, where the violins come in as well.
            var hasCellos = section switch
            {
                Bridge or Night => false,
                Halt => beat >= Halt * 4 + 16,
                _ => true,
            };
            // Steps count from the start of the chord, not of the bar, so a chord that begins in
            // mid-bar starts the figure and its accents afresh.
            for (var step = 0; step < beats * 4; step++)
            {
                var at = beat + step / 4f;
                var force = (accents[style][step % 16] == '.' ? 0.5f : 0.85f) * breath;
                var place = figures[style][step % 16];
                if (hasCellos)
                    score.play(Instruments.shortStrings, cellos, at, low[place], 0.25f, force);
                // The violas read the figure half a bar ahead of the cellos. In the third figure,
                // step 13 gives the cellos note 1 and the violas note 2.
                if (section is FullTheme or Return or Charge or Triumph || (section == Climb && beat >= Climb * 4 + 16))
                    score.play(Instruments.shortStrings, violas, at, high[figures[style][(step + 8) % 16]], 0.25f, force * 0.9f);
                // Night plays each step and so takes the chord notes in the order 0, 2, 1. Bridge
                // plays only the even steps, which makes the same formula rise as 0, 1, 2. Steps 5
                // to 7 of each half bar are raised by 12.
                if (section == Night || (section == Bridge && step % 2 == 0))
                    score.play(Instruments.pluck, arpeggio, at, high[step * 2 % 3] + (step % 8 > 4 ? 12 : 0), 0.25f, force * 0.75f);
            }
            writeBass(score, section, beat, beats, chord);
        });
    }

    /// <summary>
    /// Called once for each chord, after the strings. Night and Halt get a single held note that
    /// ends just before the next chord; the others repeat the root in a rhythm.
    /// </summary>
    private static void writeBass(Score score, int section, float beat, float beats, Chord chord)
    {
        var bass = new Seat(0.56f, 0, 0, 0.03f, Yields: true);
        var root = chord.findBass(31);
        if (section is Night or Halt)
        {
            score.play(Instruments.growl, bass, beat, root, beats * 0.95f, section == Night ? 0.8f : 0.6f);
            return;
        }
        var rhythm = section switch
        {
            Bridge => "9.....6.7.......",
            Return => "9.66..8.6.9.6.6.",
            _ => "9.6.7.9.6.7.9.7.",
        };
        // The rhythm is read without wrapping round, so a chord may last four beats at most.
        // Digits are tenths here, so a 9 is 0.9 and not full force as on the drums.
        for (var step = 0; step < beats * 4; step++)
            if (rhythm[step] != '.')
                score.play(Instruments.bass, bass, beat + step / 4f, root, section == Bridge ? 1 : 0.42f, (rhythm[step] - '0') / 10f);
    }

    private static void writeOpening(Score score)
    {
        var horns = new Seat(0.7f, -0.2f, 0.3f, 0.35f);
        var trombones = new Seat(0.5f, 0.3f, 0.15f, 0.3f);
        var violins = new Seat(0.62f, -0.3f, 0.35f, 0.35f);
        var cellos = new Seat(0.62f, 0.35f, 0.2f, 0.3f);
        score.playMelody(Instruments.brass, horns, Theme, Melody, 0.78f);
        score.playMelody(Instruments.brass, horns, FullTheme, Melody, 0.92f);
        // The trombones double the horns 12 notes lower, so that the second time round the theme
        // is heavier and not just louder.
        score.playMelody(Instruments.brass, trombones, FullTheme, Melody, 0.75f, -12);
        score.playMelody(Instruments.strings, violins, FullTheme, """
            A5:4 | G5:2 E5:2 | F5:4 | E5:2 G5:2 | A5:4 | A5:2 C6:2 | Bb5:2 D6:2 | C#6:2 E6:2
            """, 0.8f);

        // The song of those who hold the ground: the calm track's melody, in haste.
        score.playMelody(Instruments.strings, violins with { Gain = 0.95f }, Bridge, """
            F4:1.5 G4:.5 C5:2 | C5:1 D5:1 G4:2 | A4:1.5 G4:.5 F4:2 | D4:1 F4:1 Bb4:2 |
            C5:1.5 D5:.5 F5:2 | D5:2 Bb4:1 D5:1 | D5:1.5 F5:.5 E5:1 D5:1 | E5:3 G5:1
            """, 0.85f);
        // The engine's cellos are silent in this section, which leaves the low strings to this
        // slower line.
        score.playMelody(Instruments.strings, cellos, Bridge, """
            A3:2 C4:2 | G3:2 E3:2 | F3:2 A3:2 | Bb3:2 D4:2 | C4:2 A3:2 | Bb3:2 G3:2 | F3:2 Bb3:2 | G3:2 C4:2
            """, 0.7f);
    }

    private static void writeMiddle(Score score)
    {
        var horns = new Seat(0.7f, -0.2f, 0.3f, 0.45f);
        var trombones = new Seat(0.66f, 0.3f, 0.15f, 0.3f);
        var violins = new Seat(0.55f, -0.3f, 0.35f, 0.35f);
        score.playMelody(Instruments.brass, trombones, Halt, """
            D3:.75 D3:.25 D3:.5 F3:.5 A3:2 | G3:.75 Eb3:.25 Bb2:3 | D3:.75 D3:.25 D3:.5 F3:.5 A3:2 | Bb3:.75 G3:.25 Eb3:3
            """, 0.92f);
        // Enters when the four bars of the trombones are over, on the same bar as the returning
        // cellos of the engine.
        score.playMelody(Instruments.strings, violins, Halt + 4, "D5:4 | Bb4:2 D5:2 | D5:2 E5:2 | E5:2 G5:2", 0.75f);

        // The theme's opening rhythm comes back here in the low brass, with new endings to suit
        // the other chords of this section.
        score.playMelody(Instruments.brass, trombones, Return, """
            D3:.75 D3:.25 D3:.5 F3:.5 A3:2 | G3:.75 F3:.25 E3:1 D3:2 |
            D3:.75 D3:.25 D3:.5 F3:.5 Bb3:2 | C4:.75 Bb3:.25 G3:1 E3:2 |
            D3:.75 D3:.25 D3:.5 F3:.5 D4:2 | Bb3:.75 A3:.25 G3:1 D3:2 |
            F3:.75 G3:.25 Bb3:1 D4:1 F4:1 | E4:3 C#4:1
            """, 0.88f);
        score.playMelody(Instruments.strings, violins, Return, """
            A5:1 G5:.5 F5:.5 E5:1 F5:1 | E5:4 | Bb5:1 A5:.5 G5:.5 F5:1 D5:1 | E5:2 G5:2 |
            A5:1 G5:.5 F5:.5 E5:1 F5:1 | G5:2 Bb5:2 | D6:1 C6:.5 Bb5:.5 A5:1 F5:1 | E5:2 C#6:2
            """, 0.75f);

        // Far away, only the theme's first notes.
        score.playMelody(Instruments.brass, horns with { Gain = 0.62f, Hall = 0.8f }, Night, """
            -:2 D4:.75 D4:.25 F4:1 | A4:3 -:1 | -:2 Eb4:.75 Eb4:.25 G4:1 | Bb4:3 -:1 |
            -:2 G4:.75 G4:.25 Bb4:1 | C5:3 -:1 | -:2 G4:.75 G4:.25 Bb4:1 | C#5:2 E5:2
            """, 0.65f);
    }

    private static void writeClimax(Score score)
    {
        var horns = new Seat(0.7f, -0.2f, 0.3f, 0.35f);
        var trombones = new Seat(0.52f, 0.3f, 0.15f, 0.3f);
        var violins = new Seat(0.62f, -0.3f, 0.35f, 0.35f);
        // The theme climbs step by step, and the trombones are at its heels.
        string[] steps = ["D F A", "Eb G Bb", "F A C5", "G Bb D5", "A C#5 E5", "Bb D5 F5", "C5 E5 G5"];
        // Each entry spells the chord that Harmony has in that bar of the climb, from Dm up to C,
        // so the two must change together. The eighth bar, on A, is written out below.
        for (var i = 0; i < steps.Length; i++)
        {
            // A note without an octave gets a 4: "F A C5" becomes F4, A4 and C5.
            string[] notes = [.. steps[i].Split(' ').Select(note => char.IsDigit(note[^1]) ? note : note + "4")];
            var call = $"{notes[0]}:.75 {notes[0]}:.25 {notes[0]}:.5 {notes[1]}:.5";
            score.playMelody(Instruments.brass, horns, Climb + i, $"{call} {notes[2]}:2", 0.68f + i * 0.04f);
            // The rest of two beats puts the answer under the horns' long third note. The call
            // itself lasts two beats, so both parts fill the bar exactly.
            score.playMelody(Instruments.brass, trombones, Climb + i, $"-:2 {call}", 0.66f + i * 0.04f, -12);
        }
        score.playMelody(Instruments.brass, horns, Climb + 7, "A4:1 C#5:1 E5:2", 0.95f);
        score.playMelody(Instruments.strings, violins, Climb + 4, "A5:4 | Bb5:4 | C6:4 | C#6:2 E6:2", 0.85f);

        const string call1 = """
            F4:1.5 G4:.5 Bb4:2 | C5:3 Bb4:.5 C5:.5 | D5:1.5 E5:.5 A5:2 | A5:1 G5:1 F5:1 E5:1 |
            D5:1.5 C5:.5 Bb4:2 | C5:1.5 D5:.5 E5:2 | D5:2 E5:1 D5:1 | C#5:2 E5:2
            """;
        // The last bar goes from D5 to C#5 after two beats, as its chord goes from Asus to A.
        const string call2 = """
            F4:1.5 G4:.5 Bb4:2 | C5:3 Bb4:.5 C5:.5 | D5:1.5 E5:.5 A5:2 | A5:2 G5:1 F5:1 |
            G5:1.5 F5:.5 D5:2 | D5:1.5 F5:.5 Bb5:2 | G5:2 E5:1 C5:1 | D5:2 C#5:2
            """;
        score.playMelody(Instruments.brass, horns, Charge, call1, 0.9f);
        score.playMelody(Instruments.strings, violins, Charge, call1, 0.88f);
        score.playMelody(Instruments.brass, horns, Triumph, call2, 0.95f);
        score.playMelody(Instruments.brass, trombones, Triumph, call2, 0.75f, -12);
        score.playMelody(Instruments.strings, violins, Triumph, """
            D6:4 | E6:4 | F6:4 | C6:2 F6:2 | D6:4 | F6:4 | E6:2 G6:2 | E6:4
            """, 0.85f);
    }

    /// <summary>
    /// Lays held chords under the melodies, with a second walk through Harmony. Theme and Return
    /// match none of the conditions, so there the brass stands over the engine and drums without
    /// them.
    /// </summary>
    private static void writeChords(Score score)
    {
        var choir = new Seat(0.34f, 0, 0.6f, 0.5f, Yields: true);
        var lowBrass = new Seat(0.34f, 0.15f, 0.35f, 0.3f);
        var pad = new Seat(0.28f, 0, 0.8f, 0.3f, Yields: true);
        Score.followChords(0, Harmony, (beat, beats, chord) =>
        {
            var section = findSection(beat);
            if (section is 0 or Bridge or Night)
                foreach (var note in chord.voice(57))
                    score.play(Instruments.pad, pad, beat, note, beats, section == 0 ? 0.6f : 0.8f);
            if (section is FullTheme or Halt or Climb or Charge or Triumph)
                foreach (var note in chord.voice(60))
                    score.play(Instruments.choir, choir, beat, note, beats, section == Halt ? 0.55f : 0.78f);
            // Blows on the chord announce the theme.
            var isAnnounced = section == 0 && beat >= 16;
            // From bar 4 to bar 7 the brass strikes short blows of 0.75 beats. In Charge and
            // Triumph it holds each chord for 85 percent of its length, so that a gap still parts
            // it from the next.
            if (isAnnounced || section is Charge or Triumph)
                foreach (var note in chord.voice(48))
                    score.play(Instruments.brass, lowBrass, beat, note, isAnnounced ? 0.75f : beats * 0.85f, 0.7f);
        });
    }
}
