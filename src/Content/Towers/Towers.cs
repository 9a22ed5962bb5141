namespace Redoubt.Content;

/// <summary>All towers, each family in a file of its own.</summary>
public static partial class Towers
{
    /// <summary>In the order of the build menu and of the database.</summary>
    public static IReadOnlyList<TowerFamily> All => field ??= [MachineGun, Artillery];
}
