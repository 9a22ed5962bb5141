using System.Diagnostics;

namespace Redoubt.Studio.Grounds;

/// <summary>A quick look at a part of a battlefield.</summary>
public static class GroundCommand
{
    public static int run(string[] arguments)
    {
        var (level, numbers) = LevelArguments.levelAndNumbers(arguments, 4);
        // The middle of the window in units on the screen, and its size.
        var (x, y, width, height) = numbers is [var a, var b, var c, var d] ? (a, b, c, d) : (0, 0, 16, 9);
        var watch = Stopwatch.StartNew();
        var painter = new GroundPainter(new(level.Ground), new(x - width / 2, y + height / 2), new(width, height), width > 20 ? 40 : 120);
        var path = Path.Combine(Project.Artifacts, $"look/{level.FileName}.png");
        painter.Picture.savePng(path);
        Progress.print($"{path}: {watch.Elapsed.TotalSeconds:0} s, {painter.foreground().Count()} rocks in front of something");
        return 0;
    }
}
