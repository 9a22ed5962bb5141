namespace Redoubt.Content;

/// <summary>A world as it is seen from space.</summary>
/// <param name="Seed">Gives another map of lands.</param>
/// <param name="Low">The colour of its basins.</param>
/// <param name="Middle">The colour of its plains.</param>
/// <param name="High">The colour of its highlands.</param>
public sealed record PlanetLook(int Seed, string Low, string Middle, string High)
{
    public string Sea { get; init; } = "#20262B";

    public string Air { get; init; } = "#7FD0E6";

    public string Cloud { get; init; } = "#E9E2D6";

    /// <summary>Heights count from about −1 to 1.</summary>
    public float SeaLevel { get; init; } = -0.1f;

    /// <summary>The lower, the more clouds.</summary>
    public float ClearSky { get; init; } = 0.52f;

    /// <summary>Where the polar caps begin; 1 is the pole.</summary>
    public float Ice { get; init; } = 0.86f;
}
