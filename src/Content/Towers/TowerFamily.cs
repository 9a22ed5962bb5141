namespace Redoubt.Content;

/// <summary>The levels of a tower, each an upgrade of the one before.</summary>
public sealed class TowerFamily(string name, params Func<TowerValues>[] levels)
{
    public string Name { get; } = name;

    public IReadOnlyList<TowerLevel> Levels { get; } = [.. levels.Select((read, i) => new TowerLevel($"{name} {i + 1}", read))];
}
