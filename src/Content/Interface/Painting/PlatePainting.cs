/*
 * Paints a steel plate in two stages. Shadow, ink outline and shading come first and may reach
 * beyond the shape; then stains, bevel and chips are painted under a clip that keeps them inside.
 * The bevel and the chips take their positions from Cuts, so they follow the shape when it
 * changes.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A worn plate of painted steel.</summary>
/// <param name="Seed">Plates with different ones have their stains and chips in other places.</param>
public sealed record PlatePainting(Cuts Cuts, int Seed = 1) : IPainting
{
    private const float EdgeForOneChip = 20;

    public float Margin => 24;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        var area = Brush.rectangle(size);
        using var shape = Brush.cutRectangle(area, Cuts);
        // Shrinking by a negative amount lengthens the cuts: 14 becomes 14.63, while a corner
        // without a cut stays square.
        using var outline = Brush.cutRectangle(Brush.rectangle(size, -1.5f), Cuts.shrunkBy(-1.5f));
        canvas.blur(shape, Palette.Ink, 0.55f, 9, new(2, 5));
        canvas.fill(outline, Palette.Ink, 0.9f);
        canvas.shade(shape, Palette.SteelLight, Palette.Steel, Palette.SteelDark);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        Grime.draw(canvas, area, Seed);
        drawBevel(canvas, area);
        drawChips(canvas, area);
        canvas.Restore();
    }

    /// <summary>Light comes from the upper left.</summary>
    private void drawBevel(SKCanvas canvas, SKRect area)
    {
        // The clip hides the outer half of both lines, so about 1.2 of the light one is seen.
        using var lit = Brush.openLine(new(area.Left, area.Bottom - Cuts.BottomLeft), new(area.Left, area.Top + Cuts.TopLeft),
            new(area.Left + Cuts.TopLeft, area.Top), new(area.Right - Cuts.TopRight, area.Top));
        using var dark = Brush.openLine(new(area.Right, area.Top + Cuts.TopRight), new(area.Right, area.Bottom - Cuts.BottomRight),
            new(area.Right - Cuts.BottomRight, area.Bottom), new(area.Left + Cuts.BottomLeft, area.Bottom));
        canvas.line(lit, Palette.Edge, 0.75f, 2.4f);
        canvas.line(dark, Palette.Ink, 0.6f, 3);
    }

    /// <summary>Bare metal along the upper and the left edge, more of it near the corners.</summary>
    private void drawChips(SKCanvas canvas, SKRect area)
    {
        // The same seed and size give the same chips at each paint. Another call to random inside
        // the loop would move the chips that follow.
        var random = new Random(Seed * 7 + 3);
        var bare = Colour.parse("#B4BEC4");
        // One chip for each 20 units of width and height together: 300 by 100 gets 20.
        for (var left = (int)((area.Width + area.Height) / EdgeForOneChip); left > 0; left--)
        {
            var isOnTop = random.NextSingle() < 0.62f;
            // The power draws places towards 0, so 0.5 becomes about 0.22; half of them are then
            // turned round to 0.78, which gathers chips at both ends.
            var place = MathF.Pow(random.NextSingle(), 2.2f);
            if (random.Next(2) == 0) place = 1 - place;
            // Between 2 and 18, mostly short: a random 0.5 gives 4.
            var length = 2 + MathF.Pow(random.NextSingle(), 3) * 16;
            var depth = 1 + random.NextSingle() * 2;
            using var chip = isOnTop
                ? chipOnTop(area.Left + Cuts.TopLeft + place * (area.Width - Cuts.TopLeft - Cuts.TopRight - length), area.Top,
                    length, depth)
                : chipOnLeft(area.Left, area.Top + Cuts.TopLeft + place * (area.Height - Cuts.TopLeft - length), length, depth);
            canvas.fill(chip, bare, 0.55f);
        }
    }

    /// <summary>
    /// Left open, as fill closes it along the edge of the plate.
    /// </summary>
    private static SKPath chipOnTop(float x, float y, float length, float depth) => Brush.openLine(
        new(x, y), new(x + length, y), new(x + length * 0.7f, y + depth + 0.6f), new(x + length * 0.35f, y + depth * 1.7f));

    private static SKPath chipOnLeft(float x, float y, float length, float depth) => Brush.openLine(
        new(x, y), new(x, y + length), new(x + depth, y + length * 0.6f));
}
