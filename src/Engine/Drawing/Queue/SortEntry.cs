namespace Redoubt.Engine;

/// <summary>A key and what it stands for, sorted by counting digits: stable, and quick for what is in order already.</summary>
internal readonly record struct SortEntry(ulong Key, int Item)
{
    private const int DigitBits = 11;
    private const int Digits = 1 << DigitBits;

    /// <summary>Returns the array that holds the result; the other one becomes the scratch array.</summary>
    public static SortEntry[] sort(SortEntry[] entries, ref SortEntry[] scratch, int count)
    {
        if (count < 2) return entries;
        ulong first = entries[0].Key, previous = first, varying = 0;
        var isSorted = true;
        foreach (ref readonly var entry in entries.AsSpan(0, count))
        {
            varying |= entry.Key ^ first;
            isSorted &= entry.Key >= previous;
            previous = entry.Key;
        }
        if (isSorted) return entries;
        if (scratch.Length < entries.Length) scratch = new SortEntry[entries.Length];

        Span<int> starts = stackalloc int[Digits];
        var (from, to) = (entries, scratch);
        for (var shift = 0; shift < 64; shift += DigitBits)
        {
            if ((varying >> shift & Digits - 1) == 0) continue;
            starts.Clear();
            foreach (ref readonly var entry in from.AsSpan(0, count)) starts[(int)(entry.Key >> shift) & Digits - 1]++;
            var sum = 0;
            foreach (ref var start in starts) (start, sum) = (sum, sum + start);
            foreach (ref readonly var entry in from.AsSpan(0, count)) to[starts[(int)(entry.Key >> shift) & Digits - 1]++] = entry;
            (from, to) = (to, from);
        }
        scratch = to;
        return from;
    }
}
