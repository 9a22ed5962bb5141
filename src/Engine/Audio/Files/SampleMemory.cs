namespace Redoubt.Engine;

/// <summary>
/// Memory of decoded sounds. Pieces of music take it in turns: as garbage, their many megabytes would start a full collection.
/// </summary>
internal static class SampleMemory
{
    /// <summary>About 22 seconds of music; shorter sounds stay decoded.</summary>
    private const int Unit = 1 << 21;

    /// <summary>One piece ends while the next one begins.</summary>
    private const int MostSpares = 2;

    private static readonly List<short[]> spares = [];

    /// <summary>Silence, with at least so many samples.</summary>
    public static short[] take(int count)
    {
        if (count < Unit) return new short[count];
        lock (spares)
        {
            if (spares.FindIndex(spare => spare.Length >= count) is >= 0 and var found)
            {
                var memory = spares[found];
                spares.RemoveAt(found);
                Array.Clear(memory);
                return memory;
            }
        }

        return new short[(count + Unit - 1) / Unit * Unit];
    }

    public static void giveBack(short[] memory)
    {
        if (memory.Length < Unit) return;
        lock (spares)
        {
            if (spares.Count == MostSpares) spares.RemoveAt(0);
            spares.Add(memory);
        }
    }
}
