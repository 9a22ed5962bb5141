/*
 * Shuffles a list in place, swapping each position from the last down with a random one; empty and
 * single-element lists stay as they are.
 */
using Redoubt.Engine;

namespace Redoubt;

public static class ListExtension
{
    public static void shuffle<T>(this IList<T> list)
    {
        for (var last = list.Count - 1; last > 0; last--)
        {
            var other = GameRandom.range(0, last + 1);
            (list[other], list[last]) = (list[last], list[other]);
        }
    }
}
