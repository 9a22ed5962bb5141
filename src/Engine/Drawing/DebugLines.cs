/*
 * Collects world-space lines and draws each as a thin quad turned towards the viewer. The source
 * is registered with Graphics only while there are lines: add registers it with the first, and
 * startFrame removes it once the last has run out.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>Thin lines over everything, to see what can't be seen otherwise. Only developers get them.</summary>
public static class DebugLines
{
    private const float PixelWidth = 2;

    private static readonly List<Line> lines = [];
    private static readonly Source source = new();
    private static readonly Material material = new(Shader.Sprite, "Debug lines");

    /// <summary>
    /// End is a moment on the Time.Real clock, after which startFrame drops the line.
    /// </summary>
    private readonly record struct Line(Vector3 From, Vector3 To, Colour32 Colour, double End);

    public static int Count => lines.Count;

    /// <param name="seconds">Real time; 0 for one frame.</param>
    public static void add(Vector3 from, Vector3 to, Colour colour, float seconds = 0)
    {
        if (!Log.IsDevelopment) return;
        if (lines.Count == 0) Graphics.add(source);
        lines.Add(new(from, to, colour, Time.Real + seconds));
    }

    internal static void startFrame()
    {
        if (lines.Count == 0) return;
        lines.RemoveAll(static line => line.End < Time.Real);
        if (lines.Count == 0) Graphics.remove(source);
    }

    /// <summary>
    /// Leaves the source registered, so Graphics.reset must clear its own list as well; otherwise
    /// the next add would register it twice and draw every line double.
    /// </summary>
    internal static void reset() => lines.Clear();

    private sealed class Source : IDrawSource
    {
        public void draw(DrawPass pass)
        {
            // The lines are in world units, but this pass counts in pixels.
            if (pass.IsOverScreen) return;
            var state = new DrawState { Material = material, SortingLayer = SortingLayer.Topmost, SortingOrder = short.MaxValue };
            var vertices = pass.Queue.addQuads(state, lines.Count);
            foreach (ref readonly var line in CollectionsMarshal.AsSpan(lines))
            {
                // Perpendicular to both the line and the direction to the viewer, so the quad
                // shows its full width.
                var side = Vector3.Cross(pass.directionTo(line.From), line.To - line.From);
                // Sets the length to half the line's width at its start: at 0.01 units per pixel,
                // 0.01 to each side, 2 pixels in all.
                side *= pass.unitsPerPixel(line.From) * PixelWidth / 2 / MathF.Max(side.Length(), float.Epsilon);
                vertices[0] = new(line.From - side, default, line.Colour);
                vertices[1] = new(line.From + side, default, line.Colour);
                vertices[2] = new(line.To + side, default, line.Colour);
                vertices[3] = new(line.To - side, default, line.Colour);
                vertices = vertices[4..];
            }
        }
    }
}
