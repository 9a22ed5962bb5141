namespace Redoubt.Engine;

/// <summary>
/// The areas that ground can be marked with. An id, once given, holds for the life of the program,
/// as others keep ids and bits in static tables: there is nothing here to reset.
/// </summary>
public static class NavigationAreas
{
    public const int Walkable = 0;
    public const int NotWalkable = 1;
    public const int All = -1;

    private static readonly List<string> names = ["Walkable", "Not Walkable"];

    /// <summary>The id of the area with this name; a new name gets the next free id.</summary>
    public static int idOf(string name)
    {
        lock (names)
        {
            var id = names.IndexOf(name);
            if (id >= 0) return id;
            if (names.Count == 32)
                throw new InvalidOperationException($"No bit is left for the navigation area \"{name}\"");
            names.Add(name);
            return names.Count - 1;
        }
    }

    public static string nameOf(int id)
    {
        lock (names)
            return names[id];
    }

    public static int maskOf(int id) => 1 << id;
}
