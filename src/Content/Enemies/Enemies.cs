namespace Redoubt.Content;

/// <summary>All kinds of enemies, each in a file of its own.</summary>
public static partial class Enemies
{
    /// <summary>In the order of the database.</summary>
    public static IReadOnlyList<EnemyKind> All => field ??=
        [Spawnling, Ripper, Spitter, Shrike, Crusher, Brooder, Stalker, Husk, Flayer, Harrier, Dread, Thinker, Brain];
}
