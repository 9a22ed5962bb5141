namespace Redoubt.Benchmarks;

/// <summary>Writes one line for each measurement, in the same units everywhere.</summary>
internal static class Report
{
    /// <param name="per">What took the time: a frame, a step, a call.</param>
    /// <param name="bytes">Managed memory allocated for each of them.</param>
    public static void print(string what, double microseconds, string per, double bytes, string more = "") =>
        Console.WriteLine($"{what,-44}{microseconds,10:0.00} µs a {per,-8}{bytes,8:0.#} bytes   {more}".TrimEnd());
}
