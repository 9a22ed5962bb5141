namespace Redoubt.Content;

/// <summary>
/// All entries of the tactical database. Saved progress names them by their numbers: never change one, never use one again.
/// </summary>
public static partial class TacticalDatabase
{
    private static List<TacticalDatabaseInfo>? all;

    public static IReadOnlyList<TacticalDatabaseInfo> All => all!;

    private static T add<T>(T entry) where T : TacticalDatabaseInfo
    {
        // Made by the first entry: fields of the other files may come before one that is set here.
        (all ??= []).Add(entry);
        return entry;
    }
}
