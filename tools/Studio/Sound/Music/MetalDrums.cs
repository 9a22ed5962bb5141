namespace Redoubt.Studio.Sound;

/// <summary>Players of struck metal. They read grooves: in each line a digit is a stroke and its force, a bar has sixteen places.</summary>
/// <param name="Hall">How much of the place is heard around them: 0 is dry and near.</param>
internal sealed class MetalDrums(Score score, Dice dice, float hall)
{
    private readonly Seat low = new(0.46f, 0, 0, hall * 0.6f);
    private readonly Seat high = new(0.8f, -0.35f, 0, hall);
    private readonly Seat left = new(1.15f, -0.55f, 0, hall);
    private readonly Seat right = new(1.15f, 0.55f, 0, hall);
    private readonly Seat chain = new(0.9f, 0.25f, 0, hall * 0.5f);

    /// <summary>Plays some bars, swelling from one strength to another. The last one can end in a fill.</summary>
    public void play(int bar, int bars, Groove groove, float from = 1, float to = 1, bool endsInFill = false)
    {
        for (var i = 0; i < bars; i++)
        {
            var strength = float.Lerp(from, to, bars == 1 ? 1 : i / (bars - 1f));
            var steps = endsInFill && i == bars - 1 ? 8 : 16;
            strike(Metal.barrel, low, bar + i, groove.Barrel, 36, strength, steps);
            strike(Metal.barrel, high, bar + i, groove.Keg, 43, strength, steps);
            // Two plates answer each other.
            strike(Metal.plate, left, bar + i, groove.Plate, 62, strength, steps);
            strike(Metal.plate, right, bar + i, groove.Answer, 69, strength, steps);
            strike(Metal.chain, chain, bar + i, groove.Chain, 60, strength, 16);
            if (steps == 8) fill((bar + i) * 4 + 2, strength);
        }
    }

    public void crash(int bar, float force = 1)
    {
        score.play(Metal.sheet, new Seat(1.2f, bar % 16 == 0 ? -0.3f : 0.35f, 0, 0.2f + hall), bar * 4, 55, 1, force);
        score.play(Drums.boom, new Seat(0.34f, 0, 0, hall * 0.5f), bar * 4, 26, 1, force);
        score.makeRoom(bar * 4, 0.5f);
    }

    private void strike(Instrument drum, Seat seat, int bar, string pattern, int note, float strength, int steps)
    {
        for (var step = 0; step < Math.Min(pattern.Length, steps); step++)
        {
            if (pattern[step] == '.') continue;
            var force = (pattern[step] - '0') / 9f;
            // Soft strokes come and go.
            if (force < 0.5f && dice.roll() < 0.15f) continue;
            var beat = bar * 4 + step / 4f;
            score.play(drum, seat, beat, note, 1, force * strength * dice.near(1, 0.07f));
            if (seat == low && force > 0.85f) score.makeRoom(beat, 0.25f);
        }
    }

    private void fill(float beat, float strength)
    {
        var pattern = dice.pick(3) switch { 0 => "5.667789", 1 => "7.7.6899", _ => "8..8.789" };
        for (var step = 0; step < 8; step++)
        {
            if (pattern[step] == '.') continue;
            var force = (pattern[step] - '0') / 9f * strength;
            score.play(Metal.barrel, step < 5 ? high : low, beat + step / 4f, step < 5 ? 45 - step : 36, 1, force);
            score.play(Metal.plate, step % 2 == 0 ? left : right, beat + step / 4f, 60 + step, 1, force * 0.7f);
        }
    }
}

internal sealed record Groove(string Barrel, string Keg = "", string Plate = "", string Answer = "", string Chain = "");
