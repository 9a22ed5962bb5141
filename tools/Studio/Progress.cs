using System.Diagnostics;

namespace Redoubt.Studio;

/// <summary>Tells how far the studio is: in one living line on a terminal, now and then in a line of its own elsewhere.</summary>
public static class Progress
{
    private const int Width = 79;

    private static readonly TimeSpan pause = TimeSpan.FromSeconds(Console.IsErrorRedirected ? 20 : 0.1);
    private static readonly Stopwatch sinceLast = Stopwatch.StartNew();
    private static readonly Lock writing = new();
    private static string task = "";
    private static bool isShown;

    /// <summary>The same items, one by one: what is told names the present one.</summary>
    public static IEnumerable<T> through<T>(IReadOnlyList<T> items, Func<T, string> nameOf)
    {
        for (var i = 0; i < items.Count; i++)
        {
            task = $"{nameOf(items[i])} ({i + 1} of {items.Count})";
            tell("");
            yield return items[i];
        }
    }

    /// <summary>The same work, but each finished part of it counts.</summary>
    public static Action<int> of(string what, int count, Action<int> work)
    {
        var done = 0;
        return i =>
        {
            work(i);
            tell($" {what} {100L * Interlocked.Increment(ref done) / count}%");
        };
    }

    /// <summary>Prints a result; what is told of the work makes room for it.</summary>
    public static void print(string result)
    {
        lock (writing)
        {
            clear();
            Console.WriteLine(result);
        }
    }

    public static void clear()
    {
        if (isShown) Console.Error.Write($"\r{"",Width}\r");
        isShown = false;
    }

    private static void tell(string detail)
    {
        if (sinceLast.Elapsed < pause) return;
        lock (writing)
        {
            if (sinceLast.Elapsed < pause) return;
            sinceLast.Restart();
            if (Console.IsErrorRedirected)
            {
                Console.Error.WriteLine(task + detail);
                return;
            }

            Console.Error.Write($"\r{task + detail,-Width}");
            isShown = true;
        }
    }
}
