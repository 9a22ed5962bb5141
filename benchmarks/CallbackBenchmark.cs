using System.Diagnostics;

namespace Redoubt.Benchmarks;

/// <summary>
/// Two handlers that remove themselves when they are called, as most in the game do: by its own lists of handlers, and by what the
/// language offers, which leaves garbage.
/// </summary>
internal static class CallbackBenchmark
{
    private const int Calls = 1_000_000;

    private static readonly Callback callback = new();
    private static readonly Action first = () => leave(first!);
    private static readonly Action second = () => leave(second!);
    private static Action? delegates;
    private static int handled;

    public static void run()
    {
        measure("callbacks: a list of handlers", static () =>
        {
            callback.add(first);
            callback.add(second);
            callback.invoke();
        });
        measure("callbacks: combined delegates", static () =>
        {
            delegates += leaveFirst;
            delegates += leaveSecond;
            delegates();
        });
    }

    private static void measure(string what, Action call)
    {
        // The first round compiles.
        for (var i = 0; i < Calls; i++) call();
        handled = 0;
        var before = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < Calls; i++) call();
        var seconds = watch.Elapsed.TotalSeconds;
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Report.print(what, seconds * 1e6 / Calls, "call", (double)allocated / Calls, $"{(double)handled / Calls:0} handlers");
    }

    private static void leave(Action handler)
    {
        handled++;
        callback.remove(handler);
    }

    private static void leaveFirst()
    {
        handled++;
        delegates -= leaveFirst;
    }

    private static void leaveSecond()
    {
        handled++;
        delegates -= leaveSecond;
    }
}
