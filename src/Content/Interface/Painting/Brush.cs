/*
 * Wraps Skia for the paintings: some methods build paths, the others are canvas extensions that
 * fill, stroke, shade or blur them. A painting usually builds its paths first, then paints them
 * from the back to the front. Paints, shaders and filters live only for one call, while a returned
 * path belongs to the caller, who disposes it.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>Short ways to paint what all parts of the interface are made of.</summary>
internal static class Brush
{
    /// <summary>A rectangle with corners cut at 45 degrees.</summary>
    public static SKPath cutRectangle(SKRect area, Cuts cuts)
    {
        // Goes clockwise from the upper left. Two cuts on one side must not be longer than that
        // side together: with 12 and 12 on a width of 20 the upper edge would run backwards from
        // 12 to 8.
        var path = new SKPathBuilder();
        path.MoveTo(area.Left + cuts.TopLeft, area.Top);
        path.LineTo(area.Right - cuts.TopRight, area.Top);
        path.LineTo(area.Right, area.Top + cuts.TopRight);
        path.LineTo(area.Right, area.Bottom - cuts.BottomRight);
        path.LineTo(area.Right - cuts.BottomRight, area.Bottom);
        path.LineTo(area.Left + cuts.BottomLeft, area.Bottom);
        path.LineTo(area.Left, area.Bottom - cuts.BottomLeft);
        path.LineTo(area.Left, area.Top + cuts.TopLeft);
        path.Close();
        using (path) return path.Detach();
    }

    /// <summary>
    /// A negative inset enlarges: -2 on 100 by 40 gives -2 -2 to 102 42, as needed for outlines
    /// that stick out.
    /// </summary>
    public static SKRect rectangle(Vector2 size, float inset = 0) => new(inset, inset, size.X - inset, size.Y - inset);

    /// <summary>
    /// The alpha multiplies the colour's own: 0.5 of a colour with 0.5 gives 0.25, which is stored
    /// as 64.
    /// </summary>
    public static SKColor skia(this Colour colour, float alpha = 1) => new(
        toByte(colour.R), toByte(colour.G), toByte(colour.B), toByte(colour.A * alpha));

    public static void fill(this SKCanvas canvas, SKPath path, Colour colour, float alpha = 1)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour.skia(alpha) };
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// The line is centred on the path, so half of its width lies on either side.
    /// </summary>
    public static void line(this SKCanvas canvas, SKPath path, Colour colour, float alpha, float width)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour.skia(alpha), IsStroke = true, StrokeWidth = width };
        canvas.DrawPath(path, paint);
    }

    /// <summary>From top to bottom.</summary>
    public static void shade(this SKCanvas canvas, SKPath path, params ReadOnlySpan<Colour> colours)
    {
        var bounds = path.Bounds;
        canvas.shade(path, new(bounds.Left, bounds.Top), new(bounds.Left, bounds.Bottom), colours);
    }

    public static void shade(this SKCanvas canvas, SKPath path, SKPoint from, SKPoint to, params ReadOnlySpan<Colour> colours)
    {
        // Without positions the colours are spread evenly: three of them lie at 0, a half and 1.
        var stops = new SKColor[colours.Length];
        for (var i = 0; i < stops.Length; i++) stops[i] = colours[i].skia();
        using var shader = SKShader.CreateLinearGradient(from, to, stops, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(path, paint);
    }

    /// <summary>A soft shape: a shadow when dark and moved, a glow when bright.</summary>
    public static void blur(this SKCanvas canvas, SKPath path, Colour colour, float alpha, float radius, Vector2 moved = default)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius);
        using var paint = new SKPaint { IsAntialias = true, Color = colour.skia(alpha), MaskFilter = filter };
        // Saved and restored so that the shift applies to this shape only and not to what is
        // painted next.
        canvas.Save();
        canvas.Translate(moved.X, moved.Y);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    /// <summary>
    /// Needs at least one point. The path stays open for line, but fill closes it from the last
    /// point to the first.
    /// </summary>
    public static SKPath openLine(params ReadOnlySpan<SKPoint> points)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0]);
        foreach (var point in points[1..]) path.LineTo(point);
        return path.Detach();
    }

    public static SKPath circle(float x, float y, float radius)
    {
        using var path = new SKPathBuilder();
        path.AddCircle(x, y, radius);
        return path.Detach();
    }

    /// <summary>
    /// Adding a half rounds to the nearest: 0.5 becomes 128, and 1 stays 255.
    /// </summary>
    private static byte toByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
