/*
 * Composes the calm pieces, each as a left and a right wave. Every composer creates a Score, lets
 * followChords call back once per chord to write the harmony, lays melodies and single sounds over
 * it, and calls finish last, since that mixes the hall in and sets the final level. The number of
 * bars given to the Score has to agree with the chord row and with where the melodies start,
 * counted in bars of four beats. One dice runs through each piece, so the order of the calls also
 * decides which rolls a note gets.
 */
namespace Redoubt.Studio.Sound;

/// <summary>Music for the time without a fight.</summary>
internal static class QuietTracks
{
    /// <summary>
    /// A seat's numbers are gain, pan, width and hall. With a width above 0 each note is played as
    /// two different takes, here at pan -0.8 and 0.8, each at 0.7 of the gain.
    /// </summary>
    private static readonly Seat pad = new(0.44f, 0, 0.8f, 0.35f);
    private static readonly Seat far = new(0.8f, 0.35f, 0, 1);
    /// <summary>
    /// No width and hardly any hall: a single take in the middle, close to the ear.
    /// </summary>
    private static readonly Seat heart = new(0.8f, 0, 0, 0.08f);

    /// <summary>
    /// The line in the dust: a bowed pipe asks, strings answer, a piano remembers. Now and then something metal gives way
    /// beyond the horizon. A minor, without haste.
    /// </summary>
    public static Wave[] composeHorizon(Dice dice)
    {
        // The three rows have 8, 8 and 6 bars, which together make the 22 given to the Score.
        // Changing a row moves the ones after it, and then the beat range and the starting bars
        // below must move too.
        const string asking = "Am9 | Am9 | Fmaj7 | Fmaj7 | Dm9 | Dm9 | Esus | Em7";
        const string answer = "Am | G | Fmaj7 | C | Dm7 | Am | Bb | E";
        const string memory = "Am9 | Fmaj7 | Dm9 | Esus | Am9 | Am9";
        var score = new Score(56, 22, dice);
        Score.followChords(0, $"{asking} | {answer} | {memory}", (beat, beats, chord) =>
        {
            // Beats 32 to 63 are bars 8 to 15, the answer row.
            var isAnswer = beat is >= 32 and < 64;
            // The voicing folds all chord notes into the octave from 55 up, so the pad moves
            // little between chords. Am9 becomes 57, 59, 60, 64, with the ninth folded down
            // between root and third.
            foreach (var note in chord.voice(55)) score.play(Instruments.pad, pad, beat, note, beats, isAnswer ? 0.7f : 0.5f);
            score.play(Instruments.drone, new Seat(0.24f, 0, 0, 0.1f), beat, chord.findBass(33), beats, 0.7f);
            if (isAnswer) score.play(Instruments.strings, new Seat(0.42f, 0.1f, 0.3f, 0.3f), beat, chord.findBass(43), beats,
                0.5f);
        });
        // Each bar line makes playMelody check that the beats so far fill whole bars, and it
        // throws if not. No line follows the last bar, so that one is not checked.
        score.playMelody(Metal.bowedPipe, new Seat(0.5f, -0.2f, 0, 0.8f), 0, """
            E5:3 C5:1 | B4:4 | A4:3 E5:1 | C5:4 | F5:2 E5:2 | D5:3 C5:1 | B4:4 | -:4
            """, 0.75f);
        score.playMelody(Instruments.strings, new Seat(0.4f, -0.2f, 0.4f, 0.45f), 8, """
            E5:3 D5:.5 C5:.5 | D5:2 B4:2 | C5:3 B4:.5 A4:.5 | G4:2 E5:2 | F5:2 E5:1 D5:1 | E5:2 C5:2 | D5:3 F5:1 | E5:2 G#4:2
            """, 0.8f);
        // The lower voice to the melody above: the same instrument over the same eight bars, but
        // seated to the right.
        score.playMelody(Instruments.strings, new Seat(0.5f, 0.4f, 0.2f, 0.35f), 8, """
            C4:4 | B3:2 G3:2 | A3:4 | E3:2 G3:2 | A3:2 F3:2 | E3:4 | F3:2 D3:2 | E3:4
            """, 0.65f);
        // Five bars from bar 16 on, so the last of the 22 bars is left to the chords.
        score.playMelody(Instruments.piano, new Seat(0.8f, -0.1f, 0.1f, 0.6f), 16, """
            A4:1.5 B4:.5 E5:2 | C5:2 A4:2 | D5:1.5 E5:.5 A5:2 | A5:1 G5:1 E5:2 | A4:1.5 B4:.5 E5:2
            """, 0.55f);
        // Note 38 comes from the left, the higher ones from the right. The last starts at beat 78,
        // ten beats before the end, and has time to ring out.
        foreach (var (beat, note) in (ReadOnlySpan<(float, float)>)[(6, 40), (30.5f, 45), (62, 38), (78, 40)])
            score.play(Metal.distant, far with { Pan = note > 39 ? 0.45f : -0.4f }, beat, note, 1, 0.7f);
        blow(score, dice);
        // Both sides are divided by their common peak in finish, so the gains in a piece count
        // only against each other. The 3 is the air, not the weight, which keeps its default.
        return score.finish(new Room(4, 1, 6500, 0.04f), false, 0, 3);
    }

    /// <summary>One chord that hardly moves, and a relay that counts.</summary>
    public static Wave[] composeLoading(Dice dice)
    {
        var score = new Score(60, 10, dice);
        // The slash chords keep D in the bass, so the drone below holds note 38 through all ten
        // bars.
        Score.followChords(0, "Dm9 | Dm9 | Dm9 | Gm7/D | Gm7/D | Dm9 | Dm9 | Bbmaj7/D | Asus/D | Dm9", (beat, beats, chord) =>
        {
            foreach (var note in chord.voice(57)) score.play(Instruments.pad, pad, beat, note, beats, 0.65f);
            score.play(Instruments.drone, heart with { Gain = 0.3f }, beat, chord.findBass(38), beats, 0.6f);
            // Only the highest note of the voicing is bowed. From 74 up that is 81 for Dm9 and
            // Asus and 82 for Gm7 and Bbmaj7, so the line moves by a mere half-tone.
            score.play(Metal.bowedPipe, new Seat(0.4f, 0.3f, 0.2f, 0.7f), beat, chord.voice(74)[^1], beats, 0.5f);
        });
        var relay = new Seat(0.75f, -0.3f, 0, 0.25f);
        // Every stroke in the figures is a 0, so the relay stays on note 100 and only the rhythm
        // counts. Bars 3 and 7 have eight strokes instead of five, and the side changes with each
        // bar.
        for (var bar = 0; bar < 10; bar++)
            score.playFigure(Metal.relay, relay with { Pan = bar % 2 == 0 ? -0.35f : 0.3f }, bar, 1,
                bar % 4 == 3 ? "0...0...0.0.0000" : "0...0...0...0.0.", 100, 0.7f);
        score.play(Metal.distant, far, 18, 45, 1, 0.5f);
        return score.finish(new Room(3.2f, 1, 6500, 0.03f), false, -3, 2.5f);
    }

    /// <summary>Before the first wave: a pulse, a half-tone that won't go away, and a horn that calls for those still outside.</summary>
    public static Wave[] composeWaiting(Dice dice)
    {
        var score = new Score(72, 20, dice);
        // Every chord but Dm names D as its bass, which agrees with the fixed note 38 of the
        // pulse. Eb over that D makes the half-tone that rubs.
        Score.followChords(0, """
            Dm | Dm | Dm | Dm | Eb/D | Eb/D | Dm | Dm | Gm/D | Gm/D | Eb/D | Eb/D | Dm | Dm | Bb/D | Bb/D | Eb/D | Eb/D | Asus/D | A/D
            """, (beat, beats, chord) =>
        {
            // Rises evenly from 0.5 at the start to 0.88 at beat 76, where the last chord begins.
            var growth = 0.5f + beat / 80 * 0.4f;
            for (var step = 0; step < 4; step++)
            {
                score.play(Metal.pulse, heart, beat + step, 38, 0.5f, growth * (step == 0 ? 1 : 0.75f));
                if (beat >= 32) score.play(Metal.pulse, heart, beat + step + 0.5f, 38, 0.5f, growth * 0.5f);
            }
            // Leaves only this chord's call, so the first two bars have the pulse alone. The pulse
            // must therefore be written above this line.
            if (beat < 8) return;
            foreach (var note in chord.voice(62)) score.play(Instruments.strings, pad with { Gain = 0.22f }, beat, note, beats,
                growth);
        });
        score.playMelody(Instruments.brass, new Seat(0.95f, -0.25f, 0, 0.75f), 4, """
            -:1 D4:1 Eb4:2 | -:4 | -:1 D4:1 A4:2 | A4:2 G4:1 F4:1 | G4:1 A4:1 Bb4:2 | -:4 | -:1 G4:1 Eb4:2 | -:4 |
            -:1 D4:1 Eb4:2 | D4:3 -:1 | F4:1 G4:1 Bb4:2 | D5:4 | Eb5:4 | -:4 | D5:2 E5:2 | C#5:4
            """, 0.55f);
        // Falls in bars 6, 10, 14 and 18, half a beat after the third beat, with notes 44 and 39
        // in turns.
        for (var bar = 6; bar < 20; bar += 4) score.play(Metal.distant, far, bar * 4 + 2.5f, bar % 8 == 6 ? 44 : 39, 1, 0.6f);
        blow(score, dice);
        return score.finish(new Room(3, 1, 6000, 0.03f), false, -1, 2);
    }

    /// <summary>The same hour on another world: two beats of a heart, bowed metal close together, and single notes that wait for a reply.</summary>
    public static Wave[] composeVigil(Dice dice)
    {
        var score = new Score(60, 18, dice);
        Score.followChords(0, """
            Bm | Bm | G/B | G/B | Em/B | Em/B | F# | F# | Bm | Bm | Cmaj7/B | Cmaj7/B | Em | Em | G | C | F#sus | F#
            """, (beat, beats, chord) =>
        {
            var growth = 0.6f + beat / 72 * 0.3f;
            // Two double beats to a bar: strokes on 0 and 2 at full growth, each followed 0.3
            // beats later by one at 0.7. The whole numbers are exact as floats, so the remainder
            // tells the two kinds apart.
            foreach (var at in (ReadOnlySpan<float>)[0, 0.3f, 2, 2.3f])
                score.play(Metal.pulse, heart, beat + at, chord.findBass(35), 0.4f, growth * (at % 1 == 0 ? 1 : 0.7f));
            if (beat < 8) return;
            foreach (var note in chord.voice(66)) score.play(Metal.bowedPipe, new Seat(0.4f, 0, 0.7f, 0.6f), beat, note, beats,
                growth * 0.8f);
            score.play(Instruments.growl, new Seat(0.22f, 0, 0.2f, 0.2f), beat, chord.findBass(35), beats, growth * 0.6f);
        });
        // Sixteen bars from bar 2 on reach the end of the 18. The melody enters together with the
        // bowed chords, which skip the first two bars.
        score.playMelody(Instruments.piano, new Seat(1, 0.1f, 0.1f, 0.7f), 2, """
            -:1 F#4:1 G4:1 F#4:1 | D4:4 | -:1 E4:1 G4:1 F#4:1 | B3:4 | -:1 C#5:1 A#4:2 | -:4 | -:1 F#4:1 G4:1 F#4:1 | D5:4 |
            -:1 E5:1 D5:1 B4:1 | G4:4 | -:1 G4:1 B4:1 E5:1 | D5:2 B4:2 | -:2 B4:1 D5:1 | E5:3 C5:1 | B4:2 C#5:2 | A#4:4
            """, 0.6f);
        blow(score, dice);
        return score.finish(new Room(3.4f, 1, 6500, 0.03f), false, -1, 2);
    }

    /// <summary>Wind in gusts, none like the one before.</summary>
    private static void blow(Score score, Dice dice)
    {
        // The first gust comes at beat 0 and none begins in the last ten beats, so with at most
        // nine beats each ends within the piece. Gusts start 3 to 11 beats apart and last 4 to 9,
        // so some overlap and others leave a gap.
        for (float beat = 0; beat < score.Bars * 4 - 10; beat += dice.between(3, 11))
            score.play(Instruments.breeze, new Seat(dice.between(0.08f, 0.2f), dice.between(-0.8f, 0.8f), 0, 0.4f), beat,
                dice.between(74, 97), dice.between(4, 9), 0.8f);
    }
}
