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

    /// <summary>Percent of the world below water.</summary>
    public int Seas { get; init; }

    /// <summary>The seas are molten rock, which glows through its crust.</summary>
    public bool HasLava { get; init; }

    /// <summary>Percent of the sky.</summary>
    public int Clouds { get; init; }

    /// <summary>Percent of the world below polar ice.</summary>
    public int Ice { get; init; }
}
