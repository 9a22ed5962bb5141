namespace Redoubt.Content;

/// <summary>All towers, each family in a file of its own.</summary>
public static partial class Towers
{
    /// <summary>In the order of the build menu and of the database.</summary>
    public static IReadOnlyList<TowerFamily> All => field ??= [MachineGun, FlameThrower, PlasmaGun, Artillery];

    /// <summary>What platforms may offer.</summary>
    public static IReadOnlyList<TowerFamily> Buildable => field ??= [.. All.Where(family => family.IsArmed)];
}
