namespace Redoubt.Content;

/// <summary>What kind of player somebody is.</summary>
/// <param name="PlaceValue">Credits that an empty place counts for: with more, towers become fewer and better.</param>
internal sealed record BuildingPlan(string Name, int PlaceValue)
{
    public static readonly IReadOnlyList<BuildingPlan> All =
    [
        new("wide", PlaceValue: 0),
        new("high", PlaceValue: 30) { Patience = 1.25f },
        new("whole", PlaceValue: 30) { Patience = 1.25f, UsesReserve = true },
        new("front", PlaceValue: 60) { Patience = 1.5f, EntranceValue = 4 },
        new("hasty", PlaceValue: 0) { CallsEarly = true },
        new("careless", PlaceValue: 0) { IsCareless = true },
    ];

    /// <summary>Saves for steps of up to so many times the present credits.</summary>
    public float Patience { get; init; } = 1;

    /// <summary>So many times as much counts what a tower does on the first part of the road: nobody shall get further.</summary>
    public float EntranceValue { get; init; } = 1;

    /// <summary>Calls each wave as soon as the last one has come.</summary>
    public bool CallsEarly { get; init; }

    /// <summary>Raises walls, strikes from the air and uses special attacks.</summary>
    public bool UsesReserve { get; init; }

    /// <summary>Buys anything for any place.</summary>
    public bool IsCareless { get; init; }
}
