/*
 * Blends colour keys, and separate alpha keys if given, into one colour for a time. The exact way
 * searches the sorted keys on each call; the fast one reads a table, filled from the exact one at
 * the first sample. The table stays valid because the keys don't change after construction.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A colour over a range from 0 to 1, clamped outside. Colour and alpha may have keys of their own.</summary>
public sealed class Gradient
{
    private const int TableSteps = 64;

    private readonly (float Time, Colour Colour)[] colours;
    private readonly (float Time, float Alpha)[]? alphas;
    private Vector4[]? table;

    public Gradient(params ReadOnlySpan<(float Time, Colour Colour)> keys) => colours = sorted(keys);

    /// <summary>The alphas of the colours don't count.</summary>
    public Gradient(ReadOnlySpan<(float Time, Colour Colour)> colourKeys, ReadOnlySpan<(float Time, float Alpha)> alphaKeys)
        : this(colourKeys) => alphas = sorted(alphaKeys);

    public Gradient(Colour from, Colour to) : this((0, from), (1, to))
    {
    }

    public Colour evaluate(float time)
    {
        var colour = colours.Length == 0 ? Colour.White : between(colours, time, out var right, out var t)
            ? Colour.lerp(colours[right - 1].Colour, colours[right].Colour, t)
            : colours[right].Colour;
        // An empty list of alpha keys counts as none: the blended colour keeps its own alpha.
        if (alphas is not { Length: > 0 }) return colour;
        return colour.withAlpha(between(alphas, time, out right, out t)
            ? alphas[right - 1].Alpha + (alphas[right].Alpha - alphas[right - 1].Alpha) * t
            : alphas[right].Alpha);
    }

    /// <summary>Fast and slightly rounded, for every particle in every frame.</summary>
    internal Vector4 sample(float time)
    {
        var values = table ?? bake();
        var place = Math.Clamp(time, 0, 1) * TableSteps;
        var step = (int)place;
        return Vector4.Lerp(values[step], values[step + 1], place - step);
    }

    private static (float Time, T Value)[] sorted<T>(ReadOnlySpan<(float Time, T Value)> keys)
    {
        var sorted = keys.ToArray();
        Array.Sort(sorted, static (a, b) => a.Time.CompareTo(b.Time));
        return sorted;
    }

    /// <summary>False when the key at <paramref name="right"/> holds alone.</summary>
    private static bool between<T>((float Time, T Value)[] keys, float time, out int right, out float t)
    {
        t = 0;
        right = 0;
        while (right < keys.Length && keys[right].Time <= time) right++;
        // Before the first key, that key holds. An empty array ends here too, with an index that
        // fits nothing, so callers check for keys first.
        if (right == 0) return false;
        if (right == keys.Length)
        {
            right--;
            return false;
        }

        // The left key is at or before the time and the right one after it, so the divisor is
        // above 0. Keys at 0 and 0.5 give 0.5 for time 0.25.
        t = (time - keys[right - 1].Time) / (keys[right].Time - keys[right - 1].Time);
        return true;
    }

    private Vector4[] bake()
    {
        // Steps 0 to 64 take 65 entries. The extra one repeats the last, since a sample at time 1
        // lands on step 64 and also reads entry 65.
        var values = new Vector4[TableSteps + 2];
        for (var i = 0; i <= TableSteps; i++) values[i] = evaluate((float)i / TableSteps).toVector();
        values[^1] = values[^2];
        return table = values;
    }
}
