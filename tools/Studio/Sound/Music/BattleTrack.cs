namespace Redoubt.Studio.Sound;

/// <summary>
/// The battle: short strings and a bass drive on, brass throws the theme over them (three short blows and a leap
/// up the chord). After a dark halt the call of the calm track returns, as a charge.
/// </summary>
internal static class BattleTrack
{
    private const string Advance = "Dm | Dm | Dm | Dm | Bb | Bb | C | C";
    private const string Theme = "Dm | Dm | Bb | C | Dm | F | Gm | A";
    private const string Halt = "Dm | Eb/D | Dm | Eb/D | Bb | Gm | Asus | A";
    private const string Charge = "Bb | C | Dm | Dm | Bb | C | Asus | A";
    // Sixteenths of a bar: which note of the chord, and where the bows bite.
    private static readonly int[] figure = [0, 0, 0, 2, 0, 0, 1, 0, 0, 2, 0, 0, 1, 0, 2, 1];
    private static readonly bool[] accents =
        [true, false, false, true, false, false, true, false, false, true, false, false, true, false, true, false];

    private const string Melody = """
        D4:.75 D4:.25 D4:.5 F4:.5 A4:2 | G4:.75 F4:.25 E4:1 F4:.5 E4:.5 D4:1 |
        D4:.75 D4:.25 D4:.5 F4:.5 Bb4:2 | A4:.75 G4:.25 E4:1 G4:2 |
        A4:.75 A4:.25 A4:.5 D5:.5 F5:2 | E5:.75 D5:.25 C5:1 A4:2 |
        Bb4:1.5 A4:.5 G4:1 Bb4:1 | A4:1 C#5:1 E5:2
        """;

    public static Wave[] compose(Dice dice)
    {
        var score = new Score(132, 40, dice);
        writeEngine(score);
        writeMelodies(score);
        writeChords(score);
        writeDrums(score, dice);
        return score.finish(new Room(2, 0.9f, 4600, 0.02f), true);
    }

    private static void writeEngine(Score score)
    {
        var cellos = new Seat(0.85f, 0.3f, 0.25f, 0.2f);
        var violas = new Seat(0.55f, -0.35f, 0.2f, 0.25f);
        var bass = new Seat(0.62f, 0, 0, 0.04f);
        Score.followChords(0, $"{Advance} | {Theme} | {Theme} | {Halt} | {Charge}", (beat, beats, chord) =>
        {
            bool isHalt = beat is >= 96 and < 128;
            for (int step = 0; step < 16; step++)
            {
                float at = beat + step / 4f;
                float force = accents[step] ? 0.9f : 0.55f;
                if (!isHalt || beat >= 112)
                    score.play(Instruments.shortStrings, cellos, at, chord.findStep(figure[step], 38), 0.25f, force);
                if (beat >= 64 && !isHalt)
                {
                    int note = chord.findStep(figure[(step + 8) % 16], 50);
                    score.play(Instruments.shortStrings, violas, at, note, 0.25f, force * 0.9f);
                }
                if (step % 2 == 0 && (!isHalt || step is 0 or 6))
                {
                    float beatsHeld = isHalt ? 1 : 0.42f;
                    score.play(Instruments.bass, bass, at, chord.findBass(38), beatsHeld, accents[step] ? 0.9f : 0.65f);
                }
            }
        });
    }

    private static void writeMelodies(Score score)
    {
        var horns = new Seat(0.7f, -0.2f, 0.3f, 0.35f);
        var trombones = new Seat(0.5f, 0.3f, 0.15f, 0.3f);
        var violins = new Seat(0.62f, -0.3f, 0.35f, 0.35f);
        score.playMelody(Instruments.brass, horns, 8, Melody, 0.8f);
        score.playMelody(Instruments.brass, horns, 16, Melody, 0.92f);
        score.playMelody(Instruments.brass, trombones, 16, Melody, 0.75f, -12);
        score.playMelody(Instruments.strings, violins, 16, """
            A5:4 | G5:2 F5:2 | F5:4 | E5:2 G5:2 | A5:4 | A5:2 C6:2 | Bb5:2 D6:2 | C#6:2 E6:2
            """, 0.8f);
        score.playMelody(Instruments.brass, trombones, 24, """
            D3:.75 D3:.25 D3:.5 F3:.5 A3:2 | G3:.75 Eb3:.25 Bb2:3 | D3:.75 D3:.25 D3:.5 F3:.5 A3:2 | Bb3:.75 G3:.25 Eb3:3
            """, 0.95f);
        score.playMelody(Instruments.strings, violins, 28, "D5:4 | Bb4:2 D5:2 | D5:2 E5:2 | E5:2 G5:2", 0.75f);
        const string call = """
            F4:1.5 G4:.5 Bb4:2 | C5:3 Bb4:.5 C5:.5 | D5:1.5 E5:.5 A5:2 | A5:1 G5:1 F5:1 E5:1 |
            D5:1.5 C5:.5 Bb4:2 | C5:1.5 D5:.5 E5:2 | D5:2 E5:1 D5:1 | C#5:2 E5:2
            """;
        score.playMelody(Instruments.brass, horns, 32, call, 0.95f);
        score.playMelody(Instruments.strings, violins, 32, call, 0.9f, 0);
        score.playMelody(Instruments.brass, trombones, 32, call, 0.7f, -12);
    }

    private static void writeChords(Score score)
    {
        var choir = new Seat(0.34f, 0, 0.6f, 0.5f);
        var lowBrass = new Seat(0.36f, 0.15f, 0.35f, 0.3f);
        var pad = new Seat(0.3f, 0, 0.8f, 0.3f);
        Score.followChords(0, Advance, (beat, beats, chord) =>
        {
            foreach (int note in chord.voice(50))
                score.play(Instruments.pad, pad, beat, note, beats, 0.7f);
            // Blows on the chord announce the theme.
            if (beat >= 16)
                foreach (int note in chord.voice(45))
                    score.play(Instruments.brass, lowBrass, beat, note, beat % 8 == 0 ? 1.5f : 0.5f, 0.75f);
        });
        Score.followChords(16, $"{Theme} | {Halt} | {Charge}", (beat, beats, chord) =>
        {
            foreach (int note in chord.voice(57))
                score.play(Instruments.choir, choir, beat, note, beats, beat is >= 96 and < 112 ? 0.6f : 0.8f);
            if (beat >= 128)
                foreach (int note in chord.voice(45))
                    score.play(Instruments.brass, lowBrass, beat, note, 3.5f, 0.7f);
        });
    }

    private static void writeDrums(Score score, Dice dice)
    {
        var low = new Seat(0.5f, 0, 0, 0.25f);
        var middle = new Seat(0.42f, -0.4f, 0, 0.3f);
        var high = new Seat(0.42f, 0.45f, 0, 0.3f);
        var snare = new Seat(0.75f, 0.1f, 0, 0.25f);
        var hat = new Seat(0.36f, 0.4f, 0, 0.1f);
        var iron = new Seat(0.7f, -0.5f, 0, 0.45f);
        for (int bar = 0; bar < 40; bar++)
        {
            float beat = bar * 4;
            if (bar is >= 24 and < 28)
            {
                score.play(Drums.taiko, low, beat, 31, 1, 1);
                score.play(Drums.taiko, low, beat + 1.5f, 31, 1, 0.7f);
                score.play(Drums.anvil, iron, beat + 2, 57, 1, 0.9f);
                continue;
            }
            foreach (float step in (ReadOnlySpan<float>)[0, 0.75f, 1.5f, 2.5f])
                score.play(Drums.taiko, low, beat + step, 31, 1, step == 0 ? 1 : 0.75f);
            foreach (float step in (ReadOnlySpan<float>)[1, 2.25f, 3])
                score.play(Drums.taiko, middle, beat + step, 38, 1, 0.7f);
            if (bar >= 4)
                foreach (float step in (ReadOnlySpan<float>)[0.5f, 1.75f, 2, 3.25f])
                    score.play(Drums.taiko, high, beat + step, 45, 1, 0.5f);
            if (bar >= 8)
            {
                score.play(Drums.snare, snare, beat + 1, 60, 1, 0.9f);
                score.play(Drums.snare, snare, beat + 3, 60, 1, 1);
                foreach (float step in (ReadOnlySpan<float>)[1.75f, 2.25f, 3.5f, 3.75f])
                    score.play(Drums.snare, snare, beat + step, 60, 1, 0.35f);
            }
            for (float step = 0; step < 4 && bar >= 2; step += 0.25f)
                score.play(Drums.hat, hat, beat + step, 60, 0.2f, step % 1 == 0.5f ? 0.9f : 0.5f);
            if (bar >= 16 && bar % 2 == 0)
                score.play(Drums.anvil, iron, beat + 3, 60, 1, 0.7f);
            if (bar % 8 == 7)
                writeFill(score, beat + 2, [low, middle, high, snare]);
        }
        foreach (int bar in (ReadOnlySpan<int>)[0, 8, 16, 24, 32])
        {
            score.play(Drums.boom, new Seat(0.6f, 0, 0, 0.2f), bar * 4, 26, 1, 0.9f);
            score.play(Drums.crash, new Seat(0.8f, bar % 16 == 0 ? -0.4f : 0.4f, 0, 0.35f), bar * 4, 60, 1, 0.9f);
        }
        Wave riser = Drums.riser(8 * 60 / 132f, dice);
        foreach (int bar in (ReadOnlySpan<int>)[6, 30, 38])
            score.add(riser, new Seat(0.22f, 0, 0, 0.3f), bar * 4);
    }

    /// <summary>Two beats of sixteenths that swell into the next section.</summary>
    private static void writeFill(Score score, float beat, Seat[] seats)
    {
        for (int step = 0; step < 8; step++)
        {
            float force = 0.5f + 0.06f * step;
            score.play(Drums.taiko, seats[2 - step * 3 / 8], beat + step / 4f, 45 - step * 3 / 8 * 7, 1, force);
            score.play(Drums.snare, seats[3], beat + step / 4f, 60, 1, force * 0.8f);
        }
    }
}
