namespace Redoubt;

/// <summary>Some enemies of a kind, one after another.</summary>
public sealed record EnemyGroupToSpawn(Template Template, int NumberToSpawn = 1)
{
    /// <summary>Seconds before each of them.</summary>
    public Range DelayBeforeSpawn { get; init; }

    /// <summary>None for any path of the spawner.</summary>
    public UnitPath? PathToFollow { get; init; }

    /// <summary>How likely each of them comes at all.</summary>
    public float SpawnProbabilityFraction { get; init; } = 1;
}
