/*
 * Composes the two short pieces that end a battle, each on a Score of its own: a brass melody,
 * held chords under it and drums, then finish, which turns what was played into the returned
 * waves. All of it is timed in beats counted from 0, so the melody, the chord string and the drum
 * beats agree only through their numbers; a change to one has to be carried into the others.
 */
namespace Redoubt.Studio.Sound;

/// <summary>The last word of a battle.</summary>
internal static class Stings
{
    /// <summary>
    /// Three single beats, then a fourth split into quarters that grow from 0.6 to 0.85, so that
    /// the full stroke at 4 lands together with the last chord, the boom and the crash.
    /// </summary>
    private static readonly (float Beat, float Force)[] drumBeats =
        [(0, 0.9f), (1, 0.7f), (2, 0.7f), (3, 0.6f), (3.25f, 0.6f), (3.5f, 0.75f), (3.75f, 0.85f), (4, 1)];

    /// <summary>The call of the watch, answered in D major.</summary>
    public static Wave[] composeVictory(Dice dice)
    {
        var score = new Score(104, 4, dice);
        var horns = new Seat(0.8f, -0.2f, 0.3f, 0.4f);
        var chords = new Seat(0.36f, 0.1f, 0.5f, 0.4f);
        score.playMelody(Instruments.brass, horns, 0, "D4:.75 E4:.25 A4:1 G4:.5 C5:.5 B4:.5 C#5:.5 | D5:6", 0.9f);
        score.playMelody(Instruments.brass, horns with { Pan = 0.3f }, 0, "D3:1 F3:1 C3:1 A2:1 | D3:6", 0.8f);
        Score.followChords(0, "D F C A | D", (beat, beats, chord) =>
        {
            // The last D has a bar of its own, which is 4 beats; 6 lets it ring as long as the
            // D5:6 of the horns.
            beats = beat == 4 ? 6 : beats;
            foreach (var note in chord.voice(57))
            {
                score.play(Instruments.strings, chords, beat, note, beats, 0.9f);
                score.play(Instruments.choir, chords, beat, note, beats, 0.7f);
            }
            score.play(Instruments.strings, chords, beat, chord.findBass(38), beats, 0.9f);
        });
        var drum = new Seat(0.8f, 0, 0, 0.35f);
        foreach (var (beat, force) in drumBeats)
            score.play(Drums.taiko, drum, beat, 33, 1, force);
        score.play(Drums.boom, drum, 4, 26, 1, 0.9f);
        score.play(Drums.crash, new Seat(0.5f, 0.3f, 0, 0.4f), 4, 60, 1, 1);
        return score.finish(Room.Hall, false);
    }

    /// <summary>The same call sinks instead of rising.</summary>
    public static Wave[] composeDefeat(Dice dice)
    {
        var score = new Score(66, 3, dice);
        var horn = new Seat(1.2f, -0.15f, 0, 0.6f);
        var low = new Seat(0.5f, 0.1f, 0.4f, 0.4f);
        score.playMelody(Instruments.brass, horn, 0, "D4:.75 E4:.25 A3:1.5 G3:.5 F3:1 | E3:1 D3:4", 0.6f);
        Score.followChords(0, "Dm Bb | Gm/D Dm", (beat, beats, chord) =>
        {
            // Two chords share a bar, so they start at 0, 2, 4 and 6. The last is held to beat 10,
            // one beat longer than the horn, which ends at 9.
            beats = beat == 6 ? 4 : beats;
            foreach (var note in chord.voice(50))
                score.play(Instruments.strings, low, beat, note, beats, 0.6f);
            score.play(Instruments.drone, low, beat, chord.findBass(38), beats, 0.8f);
        });
        var drum = new Seat(0.9f, 0, 0, 0.4f);
        foreach (var beat in (ReadOnlySpan<float>)[0, 2, 4, 6])
            score.play(Drums.taiko, drum, beat, 29, 1, beat == 6 ? 0.9f : 0.6f);
        score.play(Drums.boom, drum, 6, 26, 1, 0.8f);
        return score.finish(Room.Hall, false);
    }
}
