using System.Numerics;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>
/// Living particles, oldest first, one column for each of their values. Columns are a little longer than needed, so that
/// they can be worked through in whole vectors.
/// </summary>
internal sealed class ParticleStore
{
    public const int X = 0;
    public const int Y = 1;
    public const int Z = 2;
    public const int SpeedX = 3;
    public const int SpeedY = 4;
    public const int SpeedZ = 5;
    public const int Age = 6;
    public const int Lifetime = 7;
    public const int Size = 8;
    public const int Angle = 9;
    public const int Spin = 10;
    public const int Chance = 11;
    public const int Red = 12;
    public const int Green = 13;
    public const int Blue = 14;
    public const int Alpha = 15;

    /// <summary>From here on three columns for each point of the trails.</summary>
    public const int Trail = 16;

    private const int SmallestCapacity = 32;

    private float[][] columns = new float[Trail][];
    private int capacity;

    public ParticleStore() => Array.Fill(columns, []);

    public int Count { get; private set; }

    public int TrailPoints => (columns.Length - Trail) / 3;

    public Span<float> this[int column] => columns[column].AsSpan(0, Count);

    /// <summary>The whole column in vectors; what lies behind the last particle may be written, too.</summary>
    public Span<Vector<float>> vectors(int column)
    {
        var length = (Count + Vector<float>.Count - 1) / Vector<float>.Count * Vector<float>.Count;
        return MemoryMarshal.Cast<float, Vector<float>>(columns[column].AsSpan(0, length));
    }

    /// <summary>Adds a particle with unset values.</summary>
    public int add()
    {
        if (Count == capacity) resize(Math.Max(capacity * 2, SmallestCapacity));
        return Count++;
    }

    public void clear() => Count = 0;

    /// <summary>Removes all that are too old; the others keep their order, as it decides which covers which.</summary>
    /// <param name="onlyTimes">Moves nothing but their ages and lifetimes, where nobody looks at the rest.</param>
    public void removeDead(bool onlyTimes)
    {
        Span<float> ages = this[Age], lifetimes = this[Lifetime];
        var first = 0;
        while (first < Count && ages[first] < lifetimes[first]) first++;
        if (first == Count) return;

        var moved = onlyTimes ? columns.AsSpan(Age, 2) : columns;
        // Whole runs of the living move at once.
        var kept = first;
        var at = first;
        while (at < Count)
        {
            while (at < Count && !(ages[at] < lifetimes[at])) at++;
            var start = at;
            while (at < Count && ages[at] < lifetimes[at]) at++;
            if (at == start) continue;
            foreach (var column in moved) column.AsSpan(start, at - start).CopyTo(column.AsSpan(kept));
            // The ages ahead are still in their old places, as runs only move back.
            kept += at - start;
        }

        Count = kept;
    }

    public void setTrailPoints(int points)
    {
        if (points == TrailPoints) return;
        var old = columns.Length;
        Array.Resize(ref columns, Trail + points * 3);
        for (var i = old; i < columns.Length; i++) columns[i] = new float[capacity];
    }

    private void resize(int newCapacity)
    {
        capacity = newCapacity;
        for (var i = 0; i < columns.Length; i++) Array.Resize(ref columns[i], capacity);
    }
}
