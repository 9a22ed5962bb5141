namespace Redoubt.Studio.Sound;

/// <summary>
/// The theme of the whole game, in D minor: a step up and a leap (D E A). It climbs from D over F to G, and comes home. The menu
/// introduces it, each battle earns it at its end, the boss turns it upside down, and victory and defeat have its last word.
/// </summary>
internal static class WatchCall
{
    public const string Melody = """
        D4:1.5 E4:.5 A4:2 | Bb4:1.5 A4:.5 F4:2 | F4:1.5 G4:.5 C5:2 | D5:1 C5:1 G4:2 |
        G4:1.5 A4:.5 D5:2 | F5:2 D5:1 Bb4:1 | E5:1.5 D5:.5 C#5:2 | D5:3 -:1
        """;

    /// <summary>Moves where the melody rests.</summary>
    public const string LowerVoice = """
        A3:2 F3:2 | D3:2 F3:1 G3:1 | A3:2 F3:2 | E3:2 G3:1 A3:1 | Bb3:2 G3:2 | D3:2 F3:2 | A3:2 E3:2 | F3:3 -:1
        """;

    /// <summary>Each battle has this harmony in its own key.</summary>
    public const string Harmony = "Dm | Bb | F | C | Gm | Bb | A | Dm";

    /// <summary>
    /// Eight bars of it over a driving band: the riff leaves its one chord at last, and the last bar only rings.
    /// </summary>
    /// <param name="shift">Semitones from D minor.</param>
    /// <param name="pulse">The rhythm of a bar, as <see cref="Score.playFigure"/> reads it.</param>
    public static void drive(Score score, int bar, int shift, string pulse, Seat wire, Seat strings, float hall, float force = 0.9f)
    {
        var bass = new Seat(0.32f, 0, 0, 0.03f, Yields: true);
        Score.followChords(bar, Harmony, (beat, beats, chord) =>
        {
            chord = chord.transpose(shift);
            var isLast = beat >= (bar + 7) * 4;
            var here = (int)beat / 4;
            foreach (var note in chord.voice(60))
                score.play(Instruments.strings, strings with { Gain = 0.3f, Width = 0.7f, Hall = hall }, beat, note, beats, force * 0.8f);
            if (isLast)
            {
                score.play(Metal.wire, wire, beat, chord.findBass(45), 3, force);
                score.play(Instruments.bass, bass, beat, chord.findBass(33), 3, force);
                return;
            }
            score.playFigure(Metal.wire, wire, here, 1, pulse, chord.findBass(45), force);
            score.playFigure(Instruments.bass, bass, here, 1, pulse.Replace('7', '0'), chord.findBass(33), force * 0.85f);
            score.playFigure(Instruments.shortStrings, strings with { Gain = 0.7f }, here, 1, "0.00.00.0.00.00.", chord.findStep(2, 60),
                force * 0.75f);
        });
        sing(score, bar, shift, hall, force);
    }

    /// <summary>Horns have the melody, violins double it an octave higher, trombones answer below.</summary>
    public static void sing(Score score, int bar, int shift, float hall, float force = 0.9f)
    {
        score.playMelody(Instruments.brass, new Seat(1.05f, -0.15f, 0.2f, hall), bar, Melody, force, shift);
        score.playMelody(Instruments.strings, new Seat(0.6f, 0.1f, 0.6f, hall + 0.1f), bar, Melody, force, shift + 12);
        score.playMelody(Instruments.brass, new Seat(0.6f, 0.35f, 0.2f, hall), bar, LowerVoice, force * 0.8f, shift);
    }
}
