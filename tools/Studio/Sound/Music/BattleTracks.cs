/*
 * Composes the six battle pieces, each written out as bars, beats and note strings. A method opens
 * a Score with a tempo and a length in bars, lays the drums section by section, puts figures,
 * chords and melodies over them, and ends with score.finish, which gives the waves. Sections start
 * at bars counted from zero, but score.play and the chord callbacks count beats from the start of
 * the piece, four to a bar, so bar 24 is beat 96. The layers agree only through these numbers: to
 * move a section, move its drums, crashes, figures, melodies and the beat constants in its
 * callbacks together.
 */
namespace Redoubt.Studio.Sound;

/// <summary>
/// Music for the fight. Sheet metal drives it, and each piece has a riff of its own on one chord. It grows, holds its breath
/// once, comes back stronger and breaks out into <see cref="WatchCall"/>.
/// </summary>
internal static class BattleTracks
{
    /// <summary>
    /// These four seats are shared by the pieces. Seat is a readonly record struct, so `with` makes
    /// a changed copy for one passage and the shared seat stays as it is. A change made here is
    /// heard in each piece that uses the seat.
    /// </summary>
    private static readonly Seat wire = new(1.25f, 0, 0.75f, 0.06f, Yields: true);
    private static readonly Seat bass = new(0.36f, 0, 0, 0.03f, Yields: true);
    /// <summary>
    /// The only one of the four that does not yield, so the trombones keep their level when the
    /// score makes room for a blow and the tune stays on top.
    /// </summary>
    private static readonly Seat trombones = new(0.95f, 0.25f, 0.2f, 0.25f);
    private static readonly Seat strings = new(0.8f, -0.1f, 0.45f, 0.25f, Yields: true);

    /// <summary>Rivets. A riff that stumbles over a half-tone, and a theme of four notes: up a third, back by steps.</summary>
    public static Wave[] composeRivets(Dice dice)
    {
        // The second number is the length in bars and has to cover the last section. Here the
        // finale begins in bar 40 and the closing crash falls in bar 47, the last of 48.
        var score = new Score(104, 48, dice);
        var drums = new MetalDrums(score, dice, 0.14f);
        // Sixteen signs make one bar of sixteenths: a dot is a rest, a digit a stroke. The strings
        // belong to different voices of the kit, and `with` swaps one voice while the others go on
        // unchanged.
        var approach = new Groove("9.....7.........", "", "..5...5...5.5...", "", "3...3...3...3...");
        var march = new Groove("9..7..8...7.....", "....7....6..7..6", "..6..5....6..5..", "......7.......8.",
            "4353435343534354");
        var halt = new Groove("9...............", "", "", "............4.5.", "3...3...3...3.3.");
        var drive = new Groove("9.6...8.9.6.7...", "....8..5....8.66", "..7.5.7...7.5.7.", "7...7...7...7.7.",
            "5354535453545355");
        drums.play(0, 4, approach, 0.85f, 1);
        drums.play(4, 4, approach with { Answer = "....6.......6.6.", Keg = "....5.......5..." }, 0.9f, 1, true);
        drums.play(8, 8, march, endsInFill: true);
        drums.play(16, 8, march with { Keg = "....7..5.6..7.66" }, endsInFill: true);
        drums.play(24, 6, halt);
        // Two bars of roll lead out of the halt. Within the bar the strokes close up from one on
        // each beat to four sixteenths, 9999, so the drive in bar 32 is reached at a run.
        drums.play(30, 2, new("9...9...9.9.9999", "", "4.4.5.5.6.6.7788"), 0.5f, 1);
        drums.play(32, 8, drive, endsInFill: true);
        // Seven bars, not eight: bar 47 is left to the crash, so the piece ends on a blow and not
        // in the middle of a groove. The other finales leave their last bar free in the same way.
        drums.play(40, 7, drive);
        foreach (var bar in (ReadOnlySpan<int>)[8, 16, 32, 40, 47]) drums.crash(bar);

        // In a figure the digits are semitones above the base note given after it: over 50, a D, 3
        // is F and 1 is the E flat that rubs. The string has 64 sixteenths, four bars, and only
        // the fourth climbs to 5 and falls 5, 3, 1. From bar 2 it runs for 22 bars, so it falls
        // silent just as the halt begins in bar 24.
        const string riff = "0..0..0.3..0.1..0..0..0.3..0.1..0..0..0.3..0.1..0..0..0.5..3.1..";
        score.playFigure(Metal.wire, wire, 2, 22, riff, 50, 0.72f);
        score.playFigure(Metal.wire, wire, 32, 8, riff, 50, 0.85f);
        score.playFigure(Instruments.bass, bass, 8, 16, "0.0.0.0.0.0.1.0.", 38, 0.75f);
        score.playFigure(Instruments.bass, bass, 32, 8, "0.000.000.003.1.", 38, 0.8f);
        // An ostinato on pipes, three against four.
        score.playFigure(Metal.pipe, new Seat(0.5f, 0.4f, 0.1f, 0.2f), 16, 8, "0..3..1..0..", 74, 0.6f);
        score.playFigure(Instruments.shortStrings, strings, 16, 8, "0.00.00.3.00.10.", 62, 0.6f);
        score.playFigure(Instruments.shortStrings, strings, 32, 8, "0.00.00.3.00.10.", 62, 0.75f);

        // The strings swell through the halt: the first chord is at beat 96 and gets 0.5, the last
        // at beat 124 gets 0.5 + 28 / 70 = 0.9. The 96 is this section's start, 24 * 4, and must
        // move with it.
        Score.followChords(24, "Dm | Dm | Eb | Eb | Gm | Bb | Eb | A", (beat, beats, chord) =>
        {
            foreach (var note in chord.voice(62)) score.play(Instruments.strings, strings with { Gain = 0.3f, Hall = 0.4f },
                beat, note, beats, 0.5f + (beat - 96) / 70);
            score.play(Instruments.growl, bass, beat, chord.findBass(38), beats, 0.7f);
        });
        // A melody is written as note, octave, colon and length in beats, with a dash for a rest;
        // each bar adds up to four. These two bars are only a hint of the theme, which comes whole
        // in bar 32.
        score.playMelody(Instruments.brass, trombones, 12, "D3:1 F3:1 Eb3:2 | D3:4", 0.7f);
        score.playMelody(Instruments.brass, trombones, 32, """
            D3:2 F3:2 | Eb3:2 D3:2 | D3:2 F3:2 | Ab3:3 G3:1 | D3:2 F3:2 | Eb3:2 D3:2 | Bb3:2 A3:2 | F3:1 Eb3:1 D3:2
            """, 0.82f);
        // Far off in the halt, and then in full.
        score.playMelody(Instruments.brass, trombones with { Gain = 0.8f, Hall = 0.6f }, 24,
            "D4:1.5 E4:.5 A4:2 | -:4 | -:4 | -:4 | G4:1.5 A4:.5 D5:2 | D5:1 C5:1 Bb4:2", 0.5f);
        // The number after the bar follows the key of the piece, in semitones from D: 0 here, 2
        // for E in Rations, -5 for A in Outposts, -2 for C in Arm's length and -8 for F sharp in
        // Frost. If a piece is moved to another key, this has to move too.
        WatchCall.drive(score, 40, 0, "0.00.00.0.00.07.", wire, strings, 0.25f);
        return score.finish(new Room(1.1f, 0.6f, 5200, 0.012f), false, 0, 1.5f, -3);
    }

    /// <summary>Rations. Everything comes in groups of three, three and two; left and right quarrel about who is next.</summary>
    public static Wave[] composeRations(Dice dice)
    {
        var score = new Score(96, 44, dice);
        var drums = new MetalDrums(score, dice, 0.12f);
        var first = new Groove("9.....7...6.....", "", "7..5..6.........", "........7..5..6.", "");
        var full = new Groove("9..6..7.9..6..7.", "...5.......5..55", "8..6..7....4..4.", "...4..4.8..6..7.", "4.43.43.4.43.434");
        var thin = new Groove("8...............", "", "5..4..5.........", "........5..4..5.", "..3..3....3..3..");
        drums.play(0, 4, first, 0.85f, 1);
        // The same groove goes on with a second voice and a chain under it, so the bass entering
        // in bar 4 joins a beat the ear already knows.
        drums.play(4, 8, first with { Keg = "...4..5....4..5.", Chain = "4.43.43.4.43.434" }, 0.9f, 1, true);
        drums.play(12, 8, full, endsInFill: true);
        drums.play(20, 8, thin, 0.8f, 1);
        drums.play(28, 8, full, endsInFill: true);
        drums.play(36, 7, full with { Keg = "8..68.7.8..68.77" });
        foreach (var bar in (ReadOnlySpan<int>)[4, 12, 28, 36, 43]) drums.crash(bar);

        const string harmony = "Em | Em | F/E | Em | C | C | B7 | B7";
        // Three sections share these eight chords, and the callback looks at `bar` to decide who
        // plays. Bars 20 to 27 are missing on purpose: there the chords are held by the growl
        // further down.
        foreach (var bar in (ReadOnlySpan<int>)[4, 12, 28])
            Score.followChords(bar, harmony, (beat, beats, chord) =>
            {
                // Three, three and two sixteenths, twice in a bar: 0, 0.75 and 1.5, then 2, 2.75
                // and 3.5 beats. The offsets are fixed and reach to 3.5, so each chord must last a
                // whole bar, as all do in this harmony; a shorter one would sound on into the
                // next.
                foreach (var (at, force) in (ReadOnlySpan<(float, float)>)[(0, 1), (0.75f, 0.75f), (1.5f, 0.85f), (2, 0.95f),
                    (2.75f, 0.75f), (3.5f, 0.9f)])
                {
                    score.play(Instruments.bass, bass, beat + at, chord.findBass(40), 0.45f, force * 0.8f);
                    // The first round is for the bass alone; wire and strings join it in bars 12
                    // and 28.
                    if (bar == 4) continue;
                    score.play(Metal.wire, wire, beat + at, chord.findBass(52), 0.4f, force * 0.75f);
                    foreach (var note in chord.voice(59)) score.play(Instruments.shortStrings, strings with { Gain = 0.36f },
                        beat + at, note, 0.25f, force * 0.75f);
                }
            });
        // The quarrel's subject, low and short.
        const string subject = "E3:.75 G3:.75 F#3:.5 E3:2 | -:4 | F3:.75 A3:.75 G3:.5 E3:2 | -:4 | G3:.75 E3:.75 C3:.5 G3:2 | -:4 | A3:.75 F#3:.75 D#3:.5 B2:2 | -:4";
        score.playMelody(Instruments.brass, trombones, 12, subject, 0.75f);
        score.playMelody(Instruments.brass, trombones, 28, subject, 0.85f);
        // The pipe starts one bar after the trombones, whose subject rests every second bar. So it
        // answers in bars 29, 31, 33 and 35, from the left, while they speak in 28, 30, 32 and 34.
        // Shift either by one bar and both talk at once.
        score.playMelody(Metal.pipe, new Seat(0.62f, -0.4f, 0, 0.25f), 29, """
            E5:.75 G5:.75 F#5:.5 E5:2 | -:4 | G5:.75 B5:.75 A5:.5 E5:2 | -:4 | G5:.75 E5:.75 C5:.5 G5:2 | -:4 | A5:.75 F#5:.75 D#5:.5 B4:2
            """, 0.7f);
        score.playMelody(Instruments.strings, strings with { Gain = 0.6f, Hall = 0.45f }, 20, """
            E5:4 | F#5:4 | F5:4 | E5:4 | G5:4 | E5:4 | A5:4 | B5:2 D#6:2
            """, 0.7f);
        Score.followChords(20, harmony, (beat, beats, chord) =>
            score.play(Instruments.growl, bass, beat, chord.findBass(40), beats, 0.75f));
        WatchCall.drive(score, 36, 2, "0..0..0.0..0..0.", wire, strings, 0.22f);
        return score.finish(new Room(0.9f, 0.5f, 5000, 0.01f), false, 0, 1.5f, -3);
    }

    /// <summary>Frost. Half the strokes, all of the hall; glass runs over it, and a bowed pipe sings one long line.</summary>
    public static Wave[] composeFrost(Dice dice)
    {
        var score = new Score(90, 40, dice);
        var drums = new MetalDrums(score, dice, 0.42f);
        var sparse = new Groove("8.......6.......", "", "........7.......", "", "..3...3...3...3.");
        var steady = new Groove("9.....6...7.....", "......5......6..", "........8......4", "....4.......5...",
            "3.4.3.4.3.4.3.44");
        drums.play(0, 8, sparse, 0.8f, 1);
        drums.play(8, 16, steady, 0.9f, 1, true);
        drums.play(24, 8, new("7...............", "", "............5..."), 0.7f, 1, true);
        drums.play(32, 7, steady with { Barrel = "9..5..7.8..5..7." });
        foreach (var bar in (ReadOnlySpan<int>)[8, 16, 32, 39]) drums.crash(bar, 0.85f);

        // The round ends on C#, which pulls back to F#m when the next one begins. The last section
        // has chords of its own that end on F#m, so that the piece comes to rest.
        const string harmony = "F#m | F#m | D | E | F#m | Bm | D | C#";
        foreach (var bar in (ReadOnlySpan<int>)[0, 8, 16, 24, 32])
            Score.followChords(bar, bar == 32 ? "F#m | D | A | E | Bm | D | C# | F#m" : harmony, (beat, beats, chord) =>
            {
                // One deep blow as the quiet section opens. Beat 96 is bar 24, so among all the
                // chords of the piece only one meets this test.
                if (beat == 96) score.play(Drums.boom, bass, beat, 30, 1, 0.8f);
                var high = chord.voice(73);
                // The glass takes two notes a beat, thrown from left to right by turns. The table
                // holds eight steps, enough for a chord of four beats at most, and its indices
                // need a chord voiced with at least three notes. A longer chord would run off its
                // end.
                int[] run = [0, 2, 1, 2, 0, 1, 2, 1];
                for (var step = 0; step < beats * 2; step++)
                    score.play(Instruments.glass, new Seat(0.36f, step % 2 == 0 ? -0.6f : 0.6f, 0, 0.35f, Yields: true),
                        beat + step / 2f, high[run[step]], 0.5f, step % 4 == 0 ? 0.75f : 0.5f);
                // Bars 24 to 31 keep only the glass from this callback; bass and short strings are
                // left out there.
                if (bar == 24) return;
                // The step is 1.5 after an even beat and 0.5 after any other, so in a bar the bass
                // falls on 0, 1.5, 2 and 3.5.
                for (var step = 0f; step < beats; step += step % 2 == 0 ? 1.5f : 0.5f)
                    score.play(Instruments.bass, bass, beat + step, chord.findBass(42), 0.6f, step == 0 ? 0.8f : 0.6f);
                // Only bars 16 to 23 and 32 to 39 get here with strings, since 24 has already
                // returned. The figure fills one whole bar, so the chord must last four beats; the
                // cast turns the beat back into a bar, 68 into 17.
                if (bar >= 16 && beats == 4)
                    score.playFigure(Instruments.shortStrings, strings with { Hall = 0.4f }, (int)beat / 4, 1,
                        "0.0.0.000.0.0.00", chord.findStep(0, 61), 0.65f);
            });
        const string song = "C#5:3 D5:1 | C#5:2 A4:2 | F#5:3 E5:1 | B4:4 | C#5:2 F#5:2 | D5:3 C#5:1 | A4:2 D5:2 | F5:4";
        score.playMelody(Metal.bowedPipe, new Seat(0.95f, 0.15f, 0, 0.7f), 8, song, 0.8f);
        // The strings take over the pipe's song note for note, eight bars later, when the short
        // strokes come in below.
        score.playMelody(Instruments.strings, strings with { Gain = 0.6f, Hall = 0.5f }, 16, song, 0.75f);
        score.playMelody(Metal.bowedPipe, new Seat(0.95f, -0.15f, 0, 0.8f), 24,
            "-:2 C#5:2 | D5:4 | -:2 F#5:2 | G#5:4 | A5:4 | F#5:2 D5:2 | A5:2 D5:2 | F5:4", 0.75f);
        WatchCall.sing(score, 32, -8, 0.5f);
        return score.finish(new Room(3, 1, 7000, 0.025f), false, -1, 1.7f, -2);
    }

    /// <summary>Outposts. The call goes from post to post, left, right and far off; then a gallop sets out to answer it.</summary>
    public static Wave[] composePosts(Dice dice)
    {
        var score = new Score(118, 56, dice);
        var drums = new MetalDrums(score, dice, 0.2f);
        var watch = new Groove("8...............", "", "", "............5...", "3...3...3...3.3.");
        var ride = new Groove("9..68..69..68...", "......6.......66", "....7.......7...", "..4...4...4...44", "5.445.445.445.44");
        var charge = new Groove("9.669.669.669.69", "......7...7...77", "....9.......9..6", "..5...5...5...55", "6.556.556.556.55");
        drums.play(0, 8, watch, 0.8f, 1, true);
        drums.play(8, 8, ride, 0.85f, 1, true);
        drums.play(16, 8, ride, endsInFill: true);
        drums.play(24, 8, ride with { Keg = "..6...6...6.6.77" }, endsInFill: true);
        drums.play(32, 6, watch with { Plate = "........4......." });
        drums.play(38, 2, new("9...9...9.9.9999", "", "4.4.5.5.6.6.7788"), 0.5f, 1);
        drums.play(40, 8, charge, endsInFill: true);
        drums.play(48, 7, charge);
        foreach (var bar in (ReadOnlySpan<int>)[8, 16, 24, 40, 48, 55]) drums.crash(bar);

        // The call in A minor: each post takes it up a little higher.
        var leftPost = new Seat(0.85f, -0.7f, 0, 0.5f);
        var rightPost = new Seat(0.75f, 0.7f, 0, 0.6f);
        var farPost = new Seat(0.7f, 0.1f, 0, 0.9f);
        // Counted from `bar`, the left post calls in 0, the right one answers from the middle of 1
        // through 2, the far one follows in 3, the left calls again in 4, and the far one closes
        // in 5 and 6. All of it fits into the eight quiet bars.
        foreach (var bar in (ReadOnlySpan<int>)[0, 32])
        {
            score.playMelody(Instruments.brass, leftPost, bar, "A3:1.5 B3:.5 E4:2 | -:4 | -:4 | -:4 | D4:1.5 E4:.5 A4:2", 0.6f);
            score.playMelody(Metal.pipe, rightPost, bar + 1, "-:2 E5:1 B4:1 | C5:1.5 D5:.5 G5:2", 0.6f);
            score.playMelody(Metal.bowedPipe, farPost, bar + 3, "E5:2 D5:2 | -:4 | C5:2 B4:2 | G#4:4", 0.7f);
        }

        const string harmony = "Am | Am | F | G | Am | C | Dm | E";
        foreach (var bar in (ReadOnlySpan<int>)[0, 8, 16, 24, 32, 40])
            Score.followChords(bar, harmony, (beat, beats, chord) =>
            {
                // The callback gets beats, the figures below want a bar: beat 68 gives 17.
                var here = (int)beat / 4;
                if (bar is 0 or 32)
                {
                    // The growl rises a little with each bar, from 0.55 to 0.55 + 7 / 30, about
                    // 0.78. The divisor has to be a float, since both bars are whole numbers and
                    // the quotient would otherwise stay at zero.
                    score.play(Instruments.growl, bass, beat, chord.findBass(40), beats, 0.55f + (here - bar) / 30f);
                    foreach (var note in chord.voice(60))
                        score.play(Instruments.strings, strings with { Gain = 0.26f, Hall = 0.45f }, beat, note, beats, 0.6f);
                    return;
                }
                // The charge in bar 40 is played harder than the rides before it, and the short
                // strings follow in proportion.
                var force = bar == 40 ? 0.88f : 0.76f;
                score.playFigure(Metal.wire, wire, here, 1, "0.000.000.000.70", chord.findBass(52), force);
                score.playFigure(Instruments.bass, bass, here, 1, "0..00..00..00.0.", chord.findBass(40), force);
                // The ride builds up by layers: wire and bass from bar 8, short strings only from
                // 16.
                if (bar == 8) return;
                score.playFigure(Instruments.shortStrings, strings, here, 1, "0.000.000.000.00", chord.findStep(1, 62), force * 0.85f);
            });
        // A song to ride to; the violins have it the second time, and the trombones hold against them.
        const string song = "E4:3 D4:1 | C4:2 A3:2 | F4:3 E4:1 | D4:2 B3:2 | E4:1.5 F4:.5 A4:2 | G4:3 E4:1 | F4:2 D4:2 | G#4:2 B4:2";
        score.playMelody(Instruments.brass, trombones, 16, song, 0.75f);
        // The 12 lifts the song by an octave, which keeps the violins clear of the trombones
        // holding long notes below. In bar 40 both play the song together, an octave apart.
        score.playMelody(Instruments.strings, strings with { Gain = 0.62f, Hall = 0.35f }, 24, song, 0.8f, 12);
        score.playMelody(Instruments.brass, trombones, 24, "A3:4 | E3:4 | A3:4 | G3:4 | C4:4 | G3:4 | A3:2 F3:2 | E3:4", 0.65f);
        score.playMelody(Instruments.brass, trombones, 40, song, 0.88f);
        score.playMelody(Instruments.strings, strings with { Gain = 0.6f, Hall = 0.3f }, 40, song, 0.85f, 12);
        WatchCall.drive(score, 48, -5, "0.000.000.000.70", wire, strings, 0.25f);
        return score.finish(new Room(1.6f, 0.7f, 5600, 0.016f), false, 0, 1.5f, -3);
    }

    /// <summary>Arm's length. No hall at all; the riff has a tritone in it, and now and then everybody stops to listen.</summary>
    public static Wave[] composeClose(Dice dice)
    {
        var score = new Score(110, 48, dice);
        var drums = new MetalDrums(score, dice, 0.02f);
        var creep = new Groove("7.....5.........", "", "", "..........4.....", "4334433443344334");
        var fight = new Groove("9...6..98...6...", "..6...6...6...66", "....9.......9..4", ".4.....4.4.....4",
            "5445544554455445");
        var rush = new Groove("9.6.9..98.6.9.9.", "..6.6.6...6.6.66", "....9..5....9.6.", ".5.5...5.5.5...5", "6556655665566556");
        drums.play(0, 8, creep, 0.85f, 1, true);
        // Seven bars each for the fights and for the first rush, so that bars 15, 23 and 39 are
        // free for the single stroke below.
        drums.play(8, 7, fight);
        drums.play(16, 7, fight with { Plate = "....9..4.4..9..4" });
        drums.play(24, 6, creep with { Barrel = "9..9............" });
        drums.play(30, 2, new("9.9.9.9.99999999", "5.5.6.6.77778888"), 0.6f, 1);
        drums.play(32, 7, rush);
        drums.play(40, 7, rush, endsInFill: true);
        // The last bar before each return has one stroke, and silence.
        foreach (var bar in (ReadOnlySpan<int>)[15, 23, 39]) drums.play(bar, 1, new("9..9............", "", "9..9............"));
        foreach (var bar in (ReadOnlySpan<int>)[8, 16, 32, 40, 47]) drums.crash(bar, 0.9f);

        const string riff = "0.0.60.05.0.30.0";
        // The hall is taken out and the width cut from 0.75 to 0.45, to bring the wire close. The
        // other seats of this piece stay at 0.08 or less of hall for the same reason.
        var near = wire with { Gain = 1.2f, Width = 0.45f, Hall = 0 };
        // The counts match the drums: seven bars from 8, 16 and 32 keep the riff out of the silent
        // bars. Lengthen one to eight and the stop is filled in.
        foreach (var (bar, bars, force) in (ReadOnlySpan<(int, int, float)>)[(4, 4, 0.55f), (8, 7, 0.75f), (16, 7, 0.8f),
            (32, 7, 0.85f)])
        {
            score.playFigure(Metal.wire, near, bar, bars, riff, 48, force);
            score.playFigure(Instruments.bass, bass, bar, bars, "0.0.0..00.0.0..0", 36, force);
            // Twelve sixteenths against a bar of sixteen: the figure meets the bar line again only
            // after 48 steps, three bars.
            if (bar >= 16) score.playFigure(Instruments.pluck, new Seat(0.5f, 0.3f, 0.3f, 0, Yields: true), bar, bars,
                "0..6..5..3..", 72, force * 0.8f);
        }
        // The bass stays on C for six bars while the chords change above it, and moves only for Gb
        // and G. The choir grows meanwhile from 0.5 at beat 96 to 0.5 + 28 / 80 = 0.85 at beat
        // 124.
        Score.followChords(24, "Cm | Cm | Db/C | Db/C | Cm | Gb/C | Gb | G", (beat, beats, chord) =>
        {
            score.play(Instruments.growl, bass, beat, chord.findBass(36), beats, 0.8f);
            foreach (var note in chord.voice(60)) score.play(Instruments.choir, strings with { Gain = 0.34f, Hall = 0.08f },
                beat, note, beats, 0.5f + (beat - 96) / 80);
        });
        score.playMelody(Instruments.brass, trombones with { Hall = 0.04f }, 16,
            "C3:3 Eb3:1 | Gb3:4 | F3:3 Eb3:1 | C3:4 | C3:3 Eb3:1 | Gb3:4 | Ab3:2 G3:2", 0.75f);
        // The tune of bar 16 again, an octave higher. Its eighth bar is a rest, so the trombones
        // too keep silent in bar 39.
        score.playMelody(Instruments.brass, trombones with { Hall = 0.04f }, 32, """
            C4:3 Eb4:1 | Gb4:4 | F4:3 Eb4:1 | C4:4 | C4:3 Eb4:1 | Gb4:4 | Ab4:2 G4:2 | -:4
            """, 0.85f);
        WatchCall.drive(score, 40, -2, "0.0.70.0.0.070.0", near with { Width = 0.75f }, strings with { Hall = 0.04f }, 0.04f);
        return score.finish(new Room(0.3f, 0.25f, 6000, 0.004f), false, 0, 1.5f, -3);
    }

    /// <summary>
    /// The brain walks. The pulse of the battle at half its speed, and machines that sing: three waves, each a step higher.
    /// Their tune is the watch's call, turned downward. Then it stands and looks around, and comes once more.
    /// </summary>
    public static Wave[] composeBoss(Dice dice)
    {
        var score = new Score(52, 44, dice);
        var drums = new MetalDrums(score, dice, 0.3f);
        var step = new Groove("9.......7.......", "............5.5.", "", "........7.......", "");
        var walk = new Groove("9..6....8..6....", "......5.....6.66", "....6.......6...", "........8......5", "4.3.4.3.4.3.4.33");
        drums.play(0, 8, step, 0.7f, 1, true);
        drums.play(8, 8, walk, 0.9f, 1, true);
        drums.play(16, 2, step with { Barrel = "9..............." });
        // Used twice: for the third wave in bar 18 and, with another plate, for the return in bar
        // 32.
        var trample = walk with { Barrel = "9.66..8.9.66..8.", Chain = "5454545454545455" };
        drums.play(18, 6, trample);
        drums.play(24, 8, new("8...............", "", "", "..........4....."), 0.6f, 1);
        drums.play(32, 11, trample with { Plate = "....7..5....7.66" }, 0.9f, 1);
        foreach (var bar in (ReadOnlySpan<int>)[0, 8, 18, 24, 32, 40, 43]) drums.crash(bar);

        // One chord to a bar, 44 in all, as long as the score. The rows are bars 0 to 15, 16 to
        // 23, 24 to 31 and 32 to 43. The waves stand in D, E and F sharp minor, from bars 0, 8 and
        // 18; the return begins in G minor and finds its way home to D.
        const string harmony = """
            Dm | Eb/D | Dm | Bbm/D | Dm | Eb/D | Gm/D | A/D | Em | F/E | Em | Cm/Eb | Em | F/E | Am/E | B/E |
            Eb | Ab/Eb | F#m | G/F# | F#m | D/F# | Gm | Eb |
            Bbm | Bbm | Gb/Bb | Ebm/Bb | Bbm | Gb | Cm | D |
            Gm | Ab/G | Gm | Ebm/Gb | Gm | Ab/G | Cm/G | D/F# | Gm | Eb | Asus | Dm
            """;
        Score.followChords(0, harmony, (beat, beats, chord) =>
        {
            // Beats 96 to 127 are bars 24 to 31, where the brain stands. The short strings stop
            // there and the choir drops to 0.6.
            var isStill = beat is >= 96 and < 128;
            // The choir starts at 0.55, has 0.71 at beat 32 and reaches its ceiling of 0.95 at
            // beat 80. After the pause it is back at the ceiling at once.
            var growth = isStill ? 0.6f : Math.Min(0.55f + beat / 200, 0.95f);
            foreach (var note in chord.voice(beat < 32 ? 50 : 57)) score.play(Metal.machineChoir,
                new Seat(0.36f, 0, 0.6f, 0.4f, Yields: true), beat, note, beats, growth);
            score.play(Instruments.growl, bass, beat, chord.findBass(38), beats, 0.85f);
            if (beat < 32 || isStill) return;
            // Sixteenths that go round three chord steps, 0, 1, 2, while the accent falls on every
            // fourth, so the accented step keeps changing. The test for a whole beat is exact,
            // since sums of 0.25 carry no rounding error in a float.
            for (var at = 0f; at < beats; at += 0.25f)
                score.play(Instruments.shortStrings, strings, beat + at, chord.findStep((int)(at * 4) % 3, 50), 0.25f,
                    at % 1 == 0 ? 0.8f : 0.5f);
        });
        var call = trombones with { Gain = 0.85f, Hall = 0.4f };
        score.playMelody(Instruments.brass, call, 2,
            "D3:1.5 C3:.5 A2:2 | F3:3 Db3:1 | D3:1.5 C3:.5 A2:2 | Eb3:4 | Bb3:1.5 A3:.5 G3:2 | E3:2 C#3:2", 0.8f);
        // The tune of bar 2 a whole tone up, to go with E minor; bar 18 lifts it once more, to F
        // sharp. If the harmony is transposed, these strings must be rewritten with it.
        score.playMelody(Instruments.brass, call, 8,
            "E3:1.5 D3:.5 B2:2 | F3:3 C3:1 | E3:1.5 D3:.5 B2:2 | G3:3 Eb3:1 | E3:1.5 D3:.5 B2:2 | F3:4 | C4:1.5 B3:.5 A3:2 | F#3:2 D#3:2", 0.88f);
        score.playMelody(Instruments.brass, call, 18,
            "F#3:1.5 E3:.5 C#3:2 | G3:3 D3:1 | F#3:1.5 E3:.5 C#3:2 | A3:3 F#3:1 | Bb3:1.5 A3:.5 D3:2 | G3:2 Bb3:2", 0.95f);
        score.playMelody(Instruments.strings, strings with { Gain = 0.62f, Hall = 0.4f }, 18,
            "C#6:4 | D6:4 | C#6:4 | D6:4 | D6:2 Bb5:2 | G5:2 Eb6:2", 0.8f);
        // It stands still. Glass blinks, and a bowed pipe turns the tune over slowly.
        score.playMelody(Metal.bowedPipe, new Seat(0.9f, -0.2f, 0, 0.8f), 24,
            "-:4 | Bb4:3 Ab4:1 | F4:4 | Gb4:2 Eb4:2 | Db5:3 C5:1 | Bb4:4 | G4:2 Eb4:2 | F#4:4", 0.75f);
        // Bars 24 and 28 blink from the right, 26 and 30 from the left, each after two beats of
        // rest.
        foreach (var bar in (ReadOnlySpan<int>)[24, 26, 28, 30])
            score.playMelody(Instruments.glass, new Seat(0.6f, bar % 4 == 0 ? 0.6f : -0.6f, 0, 0.7f), bar, "-:2 F6:.5 F6:.5 C6:1", 0.6f);
        score.playMelody(Instruments.brass, call, 32, """
            G3:1.5 F3:.5 D3:2 | Ab3:3 Eb3:1 | G3:1.5 F3:.5 D3:2 | Bb3:3 Gb3:1 | D4:1.5 C4:.5 G3:2 | Eb4:3 C4:1 |
            C4:1.5 Bb3:.5 G3:2 | A3:2 F#3:2 | D4:1.5 C4:.5 Bb3:2 | G3:2 Bb3:2 | E4:2 D4:2 | D3:4
            """, 0.98f);
        score.playMelody(Instruments.strings, strings with { Gain = 0.62f, Hall = 0.4f }, 32, """
            D6:4 | Eb6:4 | D6:4 | Eb6:4 | D6:2 Bb5:2 | C6:2 Ab5:2 | G5:2 C6:2 | D6:4 | D6:2 Bb5:2 | G5:2 Eb6:2 | D6:2 E6:2 | F6:4
            """, 0.85f);
        return score.finish(new Room(3.4f, 1, 5800, 0.03f), false, 0, 1.7f);
    }
}
