using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the player wants to see, or not.</summary>
public sealed record DisplaySettings
{
    private static DisplaySettings? current;

    static DisplaySettings() => GameLoop.Resetting += () => current = null;

    /// <summary>Writing it saves it.</summary>
    public static DisplaySettings Current
    {
        get => current ??= PersistenceManager.loadDisplaySettings() ?? new();
        set
        {
            current = value;
            PersistenceManager.save(value);
        }
    }

    /// <summary>Static over the whole screen, which not everybody can bear.</summary>
    public bool HasInterference { get; init; } = true;
}
