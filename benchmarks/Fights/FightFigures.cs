namespace Redoubt.Benchmarks;

/// <summary>What is no fault by itself, but worth an eye when it grows: counted over all battles.</summary>
internal sealed class FightFigures
{
    /// <summary>How many seconds each enemy spent inside a gate.</summary>
    public List<float> StaysInGates { get; } = [];

    public int WallsRaised { get; set; }

    /// <summary>Enemies who still had a wall before them when it rose, and whom it should hold.</summary>
    public int MetByWalls { get; set; }

    public int SlippedPastWalls { get; set; }

    public override string ToString()
    {
        StaysInGates.Sort();
        return $"gates held {StaysInGates.Count} enemies for up to {getStay(1):0} s, 95 % for up to {getStay(0.95f):0} s; "
            + $"{SlippedPastWalls} of {MetByWalls} slipped past {WallsRaised} rising walls";
    }

    private float getStay(float share) => StaysInGates.Count == 0 ? 0 : StaysInGates[(int)(share * (StaysInGates.Count - 1))];
}
