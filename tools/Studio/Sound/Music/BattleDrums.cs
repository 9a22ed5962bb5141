/*
 * Writes the drum part into a score that the caller has set up. write goes through the bars, picks
 * the groove of each eight-bar section and hands its patterns to strike, while writeFill takes
 * over the end of most sections. A second pass marks the section starts, and risers lead into
 * three of them. Positions are in beats, four to a bar and four steps to a beat.
 */
namespace Redoubt.Studio.Sound;

/// <summary>The drums of the battle. Each section has a groove of its own, and no two bars are struck quite alike.</summary>
internal static class BattleDrums
{
    private static readonly Seat low = new(0.52f, 0, 0, 0.25f);
    private static readonly Seat middle = new(0.4f, -0.4f, 0, 0.3f);
    private static readonly Seat high = new(0.4f, 0.45f, 0, 0.3f);
    private static readonly Seat snare = new(0.62f, 0.1f, 0, 0.25f);
    private static readonly Seat hat = new(0.26f, 0.4f, 0, 0.1f);
    private static readonly Seat iron = new(0.6f, -0.5f, 0, 0.45f);

    private static readonly Groove approach = new("9..6..7...6.....", "....5.......5...", "", "", "..3...3...3...3.");
    private static readonly Groove march = new("9..7..8...7.....", "....7....6..7...", "..4....44....4..", "....9..3.3..9.33", "4353435343534354");
    private static readonly Groove light = new("8.........5.....", "......4.....4..4", "..4..4....4..4..", "", "..4...4...4...44");
    private static readonly Groove halt = new("9.....7.........", "", "", "", "");
    private static readonly Groove gallop = new("9.66..9.66..8...", "....7.....7...7.", "...4..4....4..44", "....9.......9..5", "4.3543.543.543.5");
    private static readonly Groove night = new("9.........6..5..", "", ".......4......3.", "........9.......", "3.423.4.3.423.43");
    private static readonly Groove climb = new("9...8...9...8...", "..6...6...6...66", "", "3343334333433343", "..5...5...5...5.");
    private static readonly Groove charge = new("9..7..9...7.8...", "....7..6.6..7..6", "..5....55....5.5", "....9..4.4..9.44", "5354535453545355");

    /// <summary>
    /// Entry n covers bars 8n to 8n+7, so ten entries serve 80 bars and a longer score would run
    /// past the end. The order follows the section bars in BattleTrack.
    /// </summary>
    private static readonly Groove[] sections = [approach, march, march, light, halt, gallop, night, climb, charge, charge];

    public static void write(Score score, Dice dice)
    {
        for (var bar = 0; bar < score.Bars; bar++)
        {
            var groove = sections[bar / 8];
            // The climb swells from 0.6 in its first bar to 1.02 in its eighth. Records compare by
            // content, so another groove with the same patterns would count as the climb too.
            var growth = groove == climb ? 0.6f + bar % 8 * 0.06f : 1;
            var endsInFill = bar % 8 == 7 && groove != halt;
            var steps = endsInFill ? 8 : 16;
            // In a fill bar only the low drum stops after eight steps, to leave the last two beats
            // to the fill. Its pattern must therefore have all sixteen characters.
            strike(score, Drums.taiko, low, bar, groove.Low[..steps], 31, 1, dice);
            strike(score, Drums.taiko, middle, bar, groove.Middle, 38, growth, dice);
            strike(score, Drums.taiko, high, bar, groove.High, 45, growth, dice);
            strike(score, Drums.snare, snare, bar, groove.Snare, 60, growth, dice);
            strike(score, Drums.hat, hat, bar, groove.Hat, 60, 1, dice);
            if (groove == halt || (bar >= 16 && bar % 4 == 2 && groove != light))
                score.play(Drums.anvil, iron, bar * 4 + (groove == halt ? 2 : 3), groove == halt ? 57 : 60, 1, 0.75f);
            if (endsInFill)
                writeFill(score, bar * 4 + 2, bar / 8 % 3);
        }
        for (var bar = 0; bar < score.Bars; bar += 8)
        {
            score.play(Drums.boom, new Seat(0.5f, 0, 0, 0.2f), bar * 4, 26, 1, 0.9f);
            score.makeRoom(bar * 4, 0.5f);
            if (sections[bar / 8] != light)
                score.play(Drums.crash, new Seat(0.6f, bar % 16 == 0 ? -0.4f : 0.4f, 0, 0.35f), bar * 4, 60, 1, 0.85f);
        }
        // Eight beats at 132 a minute last about 3.64 seconds, so risers from bars 6, 38 and 62
        // end as bars 8, 40 and 64 begin. A new tempo in BattleTrack must be set here too.
        var riser = Drums.riser(8 * 60 / 132f, dice);
        foreach (var bar in (ReadOnlySpan<int>)[6, 38, 62])
            score.add(riser, new Seat(0.2f, 0, 0, 0.3f), bar * 4);
    }

    private static void strike(Score score, Instrument drum, Seat seat, int bar, string pattern, int note, float growth, Dice dice)
    {
        for (var step = 0; step < pattern.Length; step++)
        {
            if (pattern[step] == '.')
                continue;
            // A 9 gives full force. A 4 gives 0.44 and may be dropped below, a 5 gives 0.56 and is
            // always struck.
            var force = (pattern[step] - '0') / 9f;
            // Soft strokes come and go.
            if (force < 0.5f && dice.roll() < 0.2f)
                continue;
            var beat = bar * 4 + step / 4f;
            score.play(drum, seat, beat, note, 1, force * growth * dice.near(1, 0.08f));
            // Only an 8 or a 9 gets past 0.85, as a 7 gives 0.78.
            if (seat == low && force > 0.85f)
                score.makeRoom(beat, 0.28f);
        }
    }

    /// <summary>Two beats that swell into the next section.</summary>
    private static void writeFill(Score score, float beat, int kind)
    {
        var pattern = kind switch { 0 => "56677889", 1 => "7.67.899", _ => "8..8.889" };
        Seat[] seats = [high, middle, low];
        for (var step = 0; step < 8; step++)
        {
            if (pattern[step] == '.')
                continue;
            var force = (pattern[step] - '0') / 9f;
            // Steps 0 to 2 fall on the high drum, 3 to 5 on the middle and 6 and 7 on the low one,
            // with notes 45, 38 and 31 as in the grooves.
            var depth = step * 3 / 8;
            score.play(Drums.taiko, seats[depth], beat + step / 4f, 45 - depth * 7, 1, force * 0.95f);
            score.play(Drums.snare, snare, beat + step / 4f, 60, 1, force * 0.75f);
        }
    }

    /// <summary>One bar in sixteenths: a digit is a stroke and its force.</summary>
    private sealed record Groove(string Low, string Middle, string High, string Snare, string Hat);
}
