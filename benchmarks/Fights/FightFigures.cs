namespace Redoubt.Benchmarks;

/// <summary>What is no fault by itself, but worth an eye when it grows: counted over all battles.</summary>
internal sealed class FightFigures
{
    /// <summary>How many seconds each enemy spent inside a gate.</summary>
    public List<float> StaysInGates { get; } = [];

    public int WallsRaised { get; set; }

    public int SlippedPastWalls { get; set; }

    public override string ToString()
    {
        StaysInGates.Sort();
        return $"gates held {StaysInGates.Count} enemies for up to {getStay(1):0} s, 95 % for up to {getStay(0.95f):0} s; "
            + $"{SlippedPastWalls} slipped past {WallsRaised} rising walls";
    }

    private float getStay(float share) => StaysInGates.Count == 0 ? 0 : StaysInGates[(int)(share * (StaysInGates.Count - 1))];
}
