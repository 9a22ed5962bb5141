/*
 * The level-named methods and exception all funnel into write, which counts errors, filters by
 * Threshold, puts the line on the standard error stream and then calls the Written handlers on the
 * caller's thread.
 */
namespace Redoubt.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The engine's log. Texts go to the console and to whoever listens.</summary>
public static class Log
{
    /// <summary>Lets verbose checks and their texts exist only while developing.</summary>
    public static bool IsDevelopment { get; set; } = true;

    /// <summary>Lines below this level are dropped.</summary>
    public static LogLevel Threshold { get; set; } = LogLevel.Warning;

    public static int ErrorCount { get; private set; }

    public static event Action<LogLevel, string>? Written;

    public static void info(string text, object? context = null) => write(LogLevel.Info, text, context);

    public static void warning(string text, object? context = null) => write(LogLevel.Warning, text, context);

    public static void error(string text, object? context = null) => write(LogLevel.Error, text, context);

    public static void exception(Exception exception, object? context = null) => write(LogLevel.Error, exception.ToString(), context);

    internal static void reset()
    {
        ErrorCount = 0;
        // Drops the listeners too, so whoever still wants lines after a reset must subscribe
        // again.
        Written = null;
        Threshold = LogLevel.Warning;
        IsDevelopment = true;
    }

    private static void write(LogLevel level, string text, object? context)
    {
        if (level == LogLevel.Error) ErrorCount++;
        // Compares by the enum's order: with Warning (1) as threshold, Info (0) is dropped, while
        // Warning and Error (2) pass. Reordering the levels would change the filter.
        if (level < Threshold) return;
        var line = context is null ? text : $"[{context}] {text}";
        Console.Error.WriteLine($"{level}: {line}");
        Written?.Invoke(level, line);
    }
}
