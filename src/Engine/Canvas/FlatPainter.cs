using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Writes flat things into a pass: positions are local units of the object it is aimed at. Upright things of a still
/// interface come to lie exactly on the pixels of the screen.
/// </summary>
public sealed class FlatPainter
{
    // Long enough that rounding in the projection doesn't matter.
    private const float MeasuredLength = 64;

    private DrawPass pass = null!;
    private Vector3 origin;
    private Vector3 right;
    private Vector3 up;
    private Vector2 rightPixels;
    private Vector2 upPixels;
    private bool isUpright;

    /// <summary>How the next triangles are drawn.</summary>
    public DrawState State;

    /// <summary>Pixels for each local unit.</summary>
    public float Scale { get; private set; }

    /// <summary>The usual <see cref="Scale"/> of things at rest here.</summary>
    public float UsualScale { get; private set; }

    internal Vector2 OriginPixel { get; private set; }

    /// <summary>Whether the aimed thing rests, so that it may be moved onto whole pixels.</summary>
    internal bool IsSnapping { get; set; }

    /// <summary>The colour of the aimed graphic with everything that fades it.</summary>
    public Colour Colour { get; private set; }

    public Colour32 PackedColour => Colour;

    internal void begin(DrawPass newPass, in DrawState state, float newUsualScale)
    {
        pass = newPass;
        State = state;
        UsualScale = newUsualScale;
    }

    /// <summary>False when nothing of it could be seen.</summary>
    internal bool aim(Graphic graphic)
    {
        var tint = graphic.Colour * graphic.StateTint;
        Colour = tint.withAlpha(tint.A * graphic.SceneObject.GroupAlpha);
        if (Colour.A <= 0) return false;
        State.Material = graphic.Material ?? Material.Default;
        State.Texture = null;
        return aim(graphic.Transform);
    }

    internal bool aim(Transform transform, Colour colour)
    {
        Colour = colour;
        return colour.A > 0 && aim(transform);
    }

    internal void clip(RectTransform window)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        window.getWorldCorners(corners);
        var (a, b) = (toPixel(corners[0]), toPixel(corners[2]));
        var (min, max) = (Vector2.Min(a, b), Vector2.Max(a, b));
        if (State.Clip != 0)
        {
            var outer = pass.Queue.clip(State.Clip);
            min = Vector2.Max(min, new(outer.X, outer.Y));
            max = Vector2.Max(min, Vector2.Min(max, new(outer.Z, outer.W)));
        }

        State.Clip = pass.Queue.addClip(min, max);
    }

    public Vector3 toWorld(Vector2 local) => origin + right * local.X + up * local.Y;

    /// <summary>One upright rectangle; texture coordinates are left, bottom, right, top.</summary>
    public void drawQuad(Texture? texture, Rect area, Vector4 uv, Colour32 colour)
    {
        State.Texture = texture;
        writeQuad(pass.Queue.addQuads(State, 1), area.Min, area.Max, uv, colour);
    }

    /// <summary>Free triangles: corners with their texture coordinates, three indices for each triangle.</summary>
    public void drawTriangles(Texture? texture, ReadOnlySpan<Vector4> corners, ReadOnlySpan<ushort> triangles, Colour32 colour)
    {
        State.Texture = texture;
        var vertices = pass.Queue.addTriangles(State, corners.Length, triangles.Length, out var indices);
        triangles.CopyTo(indices);
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = new(toWorld(new(corners[i].X, corners[i].Y)), new(corners[i].Z, corners[i].W), colour);
    }

    /// <summary>A painting over an area, made in pixels for exactly this size.</summary>
    public void drawPainting(IPainting painting, Rect area, Colour32 colour, ref PaintedPiece? piece, float rasterScale)
    {
        piece = paint(painting, area, piece, rasterScale);
        var min = snap(area.Min) + (piece.Offset / rasterScale);
        drawQuad(piece.Texture, new(min, piece.Size / rasterScale), piece.Uv, colour);
    }

    /// <summary>The pixels of a painting for an area; the piece of the last frame is taken again when it still fits.</summary>
    public static PaintedPiece paint(IPainting painting, Rect area, PaintedPiece? last, float rasterScale)
    {
        var width = Math.Max((int)MathF.Round(area.Width * rasterScale), 1);
        var height = Math.Max((int)MathF.Round(area.Height * rasterScale), 1);
        return last?.shows(painting, width, height, rasterScale) == true ? last : PaintCache.get(painting, width, height, rasterScale);
    }

    /// <summary>The nearest place whose pixel is whole; moving, turned and slanted things stay where they are.</summary>
    public Vector2 snap(Vector2 local)
    {
        if (!isUpright || !IsSnapping) return local;
        var pixel = OriginPixel + new Vector2(rightPixels.X * local.X, upPixels.Y * local.Y);
        var moved = new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixel;
        return local + moved / new Vector2(rightPixels.X, upPixels.Y);
    }

    internal Span<Vertex> addQuads(int count) => pass.Queue.addQuads(State, count);

    internal void drawSliced(Sprite sprite, Rect area, float unitsPerPixel, Colour32 colour)
    {
        var shape = SpriteShape.of(sprite);
        State.Texture = shape.Texture;
        var unit = sprite.PixelsPerUnit * unitsPerPixel;
        var size = area.Size / unit;
        var start = sprite.BoundsMin / sprite.Size * size;
        var place = toWorld(area.Min - start * unit);
        SpriteWriter.writeSliced(pass.Queue, State, sprite, shape, size, place, right * unit, up * unit, colour);
    }

    internal void writeQuad(Span<Vertex> vertices, Vector2 min, Vector2 max, Vector4 uv, Colour32 colour)
    {
        vertices[0] = new(toWorld(min), new(uv.X, uv.Y), colour);
        vertices[1] = new(toWorld(new(max.X, min.Y)), new(uv.Z, uv.Y), colour);
        vertices[2] = new(toWorld(max), new(uv.Z, uv.W), colour);
        vertices[3] = new(toWorld(new(min.X, max.Y)), new(uv.X, uv.W), colour);
    }

    private bool aim(Transform transform)
    {
        transform.planeAxes(out origin, out right, out up);
        IsSnapping = true;
        OriginPixel = toPixel(origin);
        rightPixels = (toPixel(origin + right * MeasuredLength) - OriginPixel) / MeasuredLength;
        upPixels = (toPixel(origin + up * MeasuredLength) - OriginPixel) / MeasuredLength;
        Scale = Math.Max(rightPixels.Length(), upPixels.Length());
        isUpright = Math.Abs(rightPixels.Y) < 0.0001f * Scale && Math.Abs(upPixels.X) < 0.0001f * Scale
            && rightPixels.X != 0 && upPixels.Y != 0;
        return Scale > 0 && float.IsFinite(Scale);
    }

    private Vector2 toPixel(Vector3 world)
    {
        if (pass.IsOverScreen) return new(world.X, world.Y);
        var seen = Vector4.Transform(world, pass.ViewProjection);
        return (new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) / 2 * pass.PixelSize;
    }
}
