namespace Redoubt.Benchmarks;

/// <summary>What is no fault by itself, but worth an eye when it grows. Counted over all battles.</summary>
internal sealed class FightFigures
{
    public List<StayInGate> StaysInGates { get; } = [];

    public int WallsRaised { get; set; }

    public int SlippedPastWalls { get; set; }

    public override string ToString()
    {
        float[] stays = [.. StaysInGates.Select(static stay => stay.Seconds).Order()];
        return $"gates held {stays.Length} enemies for up to {getStay(1):0} s, 95 % of them for up to {getStay(0.95f):0} s, "
            + $"{SlippedPastWalls} slipped past {WallsRaised} rising walls";

        float getStay(float share) => stays.Length == 0 ? 0 : stays[(int)(share * (stays.Length - 1))];
    }
}
