/*
 * Draws a picture into the rectangle of its object, whole or only in part. On each draw a painting
 * wins over a sprite, the image's own painting over the one that the sprite carries, and with
 * neither a plain quad is left. Paintings become pixels first, kept in a piece that later draws
 * and advance painting share. Sprites go to the painter directly, sliced if they have a border.
 * Partial fills end in a cropped quad or in a fan of triangles.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Shows a sprite or a painting in its rectangle; a plain rectangle when it has neither.</summary>
public sealed class Image : Graphic, IPictureUser
{
    /// <summary>
    /// Handed back to the painter on each draw, which keeps it while painting, pixel size and scale
    /// still match and otherwise takes another.
    /// </summary>
    private PaintedPiece? piece;

    public Sprite? Sprite { get; set; }

    /// <summary>Comes before the sprite.</summary>
    public IPainting? Painting { get; set; }

    /// <summary>Fits the picture into the rectangle without distorting it.</summary>
    public bool KeepsShape { get; set; }

    public FillKind Fill { get; set; }

    /// <summary>The part that is shown, 0 to 1.</summary>
    public float FillAmount
    {
        get;
        // The clamp lets draw and drawPainting test for exactly 0 and 1, even when a caller passes
        // -0.2 or 1.3.
        set => field = Math.Clamp(value, 0, 1);
    } = 1;

    /// <summary>In units of the interface.</summary>
    public Vector2 NativeSize => Sprite is null ? Rectangle.Size : new(Sprite.PixelWidth, Sprite.PixelHeight);

    public void useNativeSize() => Rectangle.Size = NativeSize;

    void IPictureUser.preparePictures()
    {
        // Only a sprite drawn from its own texture needs this; with a painting in its place, draw
        // never asks for the sprite's shape.
        if (Sprite is not null && (Painting ?? Sprite.Painting) is null) SpriteShape.preparePictures(Sprite);
    }

    internal void paintInAdvance(float scale)
    {
        if ((Painting ?? Sprite?.Painting) is { } painting) piece = FlatPainter.paint(painting, Rectangle.Rect, piece, scale);
    }

    protected internal override void draw(FlatPainter painter)
    {
        if (Fill != FillKind.None && FillAmount == 0) return;
        var area = Rectangle.Rect;
        // With no sprite, NativeSize is the rectangle's own size, so the area stays as it is, even
        // for a painting.
        if (KeepsShape) area = fit(area, NativeSize);
        var painting = Painting ?? Sprite?.Painting;
        if (painting is not null)
        {
            drawPainting(painter, painting, area);
            return;
        }

        if (Sprite is null)
        {
            drawPart(painter, null, area, default);
        }
        else if (Sprite.Border != default && Fill == FillKind.None)
        {
            // Slicing is for whole pictures only: once a fill is chosen, a bordered sprite takes
            // the other branch and is stretched and cropped like a plain one.
            painter.drawSliced(Sprite, area, 1, painter.PackedColour);
        }
        else
        {
            var shape = SpriteShape.of(Sprite);
            drawPart(painter, shape.Texture, area, shape.UvEdges);
        }
    }

    /// <summary>The largest area of the shape of <paramref name="size"/> in the middle of another one.</summary>
    internal static Rect fit(Rect area, Vector2 size)
    {
        // Avoids dividing by zero for a picture without width or height.
        if (size.X <= 0 || size.Y <= 0) return area;
        // The tighter side decides: 50 by 50 in an area of 200 by 100 gives min(4, 2) = 2, so 100
        // by 100 in the middle.
        var scale = Math.Min(area.Width / size.X, area.Height / size.Y);
        return new(area.Centre - size * scale / 2, size * scale);
    }

    private void drawPainting(FlatPainter painter, IPainting painting, Rect area)
    {
        var scale = RasterScale.choose(painter);
        if (Fill == FillKind.None || FillAmount == 1)
        {
            painter.drawPainting(painting, area, painter.PackedColour, ref piece, scale);
            return;
        }

        piece = FlatPainter.paint(painting, area, piece, scale);
        // Offset and size of the piece are in pixels, so dividing by the scale brings them back to
        // local units. Snapping comes before the crop, so the picture stays put while the amount
        // changes.
        drawPart(painter, piece.Texture, new(painter.snap(area.Min) + piece.Offset / scale, piece.Size / scale), piece.Uv);
    }

    private void drawPart(FlatPainter painter, Texture? texture, Rect area, Vector4 uv)
    {
        switch (Fill)
        {
            case FillKind.None:
                painter.drawQuad(texture, area, uv, painter.PackedColour);
                return;
            case FillKind.Clockwise:
            case FillKind.Anticlockwise:
                drawSector(painter, texture, area, uv);
                return;
        }

        // Shares of the area, measured from the lower left; a fill moves just one edge.
        Vector2 from = Vector2.Zero, to = Vector2.One;
        switch (Fill)
        {
            case FillKind.FromLeft:
                to.X = FillAmount;
                break;
            case FillKind.FromRight:
                from.X = 1 - FillAmount;
                break;
            case FillKind.FromBelow:
                to.Y = FillAmount;
                break;
            case FillKind.FromAbove:
                from.Y = 1 - FillAmount;
                break;
        }

        // The same shares cut area and texture, so the picture is cropped, not squeezed: FromRight
        // at 0.25 shows the last quarter of both.
        Vector2 uvStart = new(uv.X, uv.Y), uvSize = new(uv.Z - uv.X, uv.W - uv.Y);
        var part = Rect.between(area.Min + area.Size * from, area.Min + area.Size * to);
        painter.drawQuad(texture, part, new(uvStart + uvSize * from, uvStart.X + uvSize.X * to.X, uvStart.Y + uvSize.Y * to.Y),
            painter.PackedColour);
    }

    /// <summary>A fan from the middle over the corners that the hand has passed.</summary>
    private void drawSector(FlatPainter painter, Texture? texture, Rect area, Vector4 uv)
    {
        const int cornerCount = 4;
        // At most seven points: the middle, the top where the hand starts, four corners and the
        // place where it stops. Five triangles join them.
        Span<Vector4> points = stackalloc Vector4[cornerCount + 3];
        Span<ushort> triangles = stackalloc ushort[(cornerCount + 1) * 3];
        var count = 0;
        points[count++] = pointAt(area, uv, new(0.5f));
        points[count++] = pointAt(area, uv, edgePoint(0));
        // Corners lie at 0.125, 0.375, 0.625 and 0.875 of a round. At 0.5 two are passed, which
        // makes five points and three triangles.
        for (var corner = 0; corner < cornerCount; corner++)
            if ((corner + 0.5f) / cornerCount < FillAmount)
                points[count++] = pointAt(area, uv, edgePoint((corner + 0.5f) / cornerCount));
        points[count++] = pointAt(area, uv, edgePoint(FillAmount));
        for (var i = 0; i < count - 2; i++)
        {
            triangles[i * 3] = 0;
            triangles[i * 3 + 1] = (ushort)(i + 1);
            triangles[i * 3 + 2] = (ushort)(i + 2);
        }

        painter.drawTriangles(texture, points[..count], triangles[..((count - 2) * 3)], painter.PackedColour);
    }

    /// <summary>Where a hand that has made this part of its round leaves the unit square.</summary>
    private Vector2 edgePoint(float part)
    {
        var (sin, cos) = MathF.SinCos(part * MathF.Tau);
        var hand = new Vector2(Fill == FillKind.Clockwise ? sin : -sin, cos);
        // Dividing by the longer part stretches the hand from the circle to the square's edge: at
        // 0.125 both parts are equal, which gives the corner (1, 1) when clockwise.
        return new Vector2(0.5f) + hand / Math.Max(Math.Abs(sin), Math.Abs(cos)) / 2;
    }

    private static Vector4 pointAt(Rect area, Vector4 uv, Vector2 part) => new(
        area.X + area.Width * part.X, area.Y + area.Height * part.Y, uv.X + (uv.Z - uv.X) * part.X, uv.Y + (uv.W - uv.Y) * part.Y);
}
