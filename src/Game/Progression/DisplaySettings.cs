using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the player wants to see, or not.</summary>
public sealed record DisplaySettings : ISavedRecord
{
    private static DisplaySettings? current;

    static DisplaySettings() => GameLoop.Resetting += forget;

    public static string FileName => "ds.dat";

    /// <summary>Writing it saves it.</summary>
    public static DisplaySettings Current
    {
        get => current ??= PersistenceManager.load<DisplaySettings>() ?? new();
        set
        {
            current = value;
            PersistenceManager.save(value);
        }
    }

    /// <summary>Static over the whole screen, which not everybody can bear.</summary>
    public bool HasInterference { get; init; } = true;

    public bool IsFullscreen { get; init; }

    public static void switchInterference() => Current = Current with { HasInterference = !Current.HasInterference };

    public static void switchFullscreen() => Current = Current with { IsFullscreen = !Current.IsFullscreen };

    private static void forget() => current = null;
}
