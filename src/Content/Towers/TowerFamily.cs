namespace Redoubt.Content;

/// <summary>The levels of a tower, each an upgrade of the one before.</summary>
public sealed class TowerFamily
{
    public TowerFamily(string name, params Func<TowerValues>[] levels)
    {
        Name = name;
        Levels = [.. levels.Select((read, i) => new TowerLevel(name, i + 1, () => Levels!.ElementAtOrDefault(i + 1), read))];
    }

    public string Name { get; }

    public IReadOnlyList<TowerLevel> Levels { get; }

    public bool IsArmed => Levels[0].Values.AddWeapon is not null;
}
