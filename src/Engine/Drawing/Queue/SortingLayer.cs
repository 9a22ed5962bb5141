namespace Redoubt.Engine;

/// <summary>
/// Named layers of the drawing order. A game defines its own, from back to front; "Default" always exists with id 0.
/// </summary>
public static class SortingLayer
{
    private const int Limit = 256;

    private static readonly List<string> names = ["Default"];

    // Indexed by id, read for every renderer in every frame.
    private static readonly byte[] places = new byte[Limit];

    /// <summary>The layer that is drawn last.</summary>
    public static int Topmost
    {
        get
        {
            var topmost = 0;
            for (var id = 1; id < names.Count; id++)
                if (places[id] > places[topmost]) topmost = id;
            return topmost;
        }
    }

    /// <summary>Sets the order of drawing, back to front. Ids already handed out keep their meaning.</summary>
    public static void define(params ReadOnlySpan<string> backToFront)
    {
        for (var place = 0; place < backToFront.Length; place++)
        {
            var id = names.IndexOf(backToFront[place]);
            if (id < 0)
            {
                id = names.Count;
                if (id == Limit) throw new InvalidOperationException($"There are more than {Limit} sorting layers.");
                names.Add(backToFront[place]);
            }
            places[id] = (byte)place;
        }
    }

    public static int idOf(string name)
    {
        var id = names.IndexOf(name);
        return id >= 0 ? id : throw new ArgumentException($"There is no sorting layer {name}.");
    }

    public static string nameOf(int id) => (uint)id < (uint)names.Count ? names[id] : $"unknown {id}";

    /// <summary>Where a layer stands in the order of drawing: 0 is drawn first.</summary>
    public static int placeOf(int id) => places[(byte)id];
}
