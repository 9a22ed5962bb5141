/*
 * Draws one sprite on the plane that its transform spans, with one material or two. Both draw and
 * drawIfSeen fetch the origin and plane axes and pass them to write, which refreshes the packed
 * colour and calls drawWith per material. There SpriteWriter receives the sprite's cached shape
 * and writes it sliced, with a margin or plain. The box for culling comes from localEdges and
 * boundsOf, which work on the same axes.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Shows a sprite in the x-y plane of its object.</summary>
public sealed class SpriteRenderer : Renderer, IPictureUser
{
    private Colour colour = Colour.White;
    private Colour32 packedColour = Colour32.White;
    /// <summary>
    /// The GroupAlpha that packedColour was made with; 1 matches the white it starts as.
    /// </summary>
    private float packedAlpha = 1;

    public Sprite? Sprite { get; set; }

    public Colour Colour
    {
        get => colour;
        set
        {
            colour = value;
            // NaN equals no number, so the next write is sure to pack the new colour.
            packedAlpha = float.NaN;
        }
    }

    public float Alpha
    {
        get => colour.A;
        set => Colour = colour.withAlpha(value);
    }

    /// <summary>
    /// In units: stretches the middle of the sprite to this size and keeps its borders; none for the sprite's own size.
    /// </summary>
    public Vector2? SlicedSize { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (Sprite is null) return new(Transform.Position, Transform.Position);
            var edges = localEdges(Sprite);
            Transform.planeAxes(out var origin, out var right, out var up);
            return boundsOf(edges, origin, right, up);
        }
    }

    void IPictureUser.preparePictures()
    {
        if (Sprite is not null) SpriteShape.preparePictures(Sprite);
    }

    protected internal override void draw(DrawPass pass)
    {
        if (Sprite is null) return;
        Transform.planeAxes(out var origin, out var right, out var up);
        write(pass, origin, right, up);
    }

    // One look at the transform serves both the test and the drawing.
    internal override bool drawIfSeen(DrawPass pass, Camera camera)
    {
        if (Sprite is null) return false;
        placement.planeAxes(out var origin, out var right, out var up);
        if (!camera.sees(boundsOf(localEdges(Sprite), origin, right, up))) return false;
        write(pass, origin, right, up);
        return true;
    }

    private protected override bool isSeenBy(Camera camera) => Sprite is not null && base.isSeenBy(camera);

    private void write(DrawPass pass, Vector3 origin, Vector3 right, Vector3 up)
    {
        // Both callers have already returned on a null Sprite, which the code below relies on.
        if (SharedMaterial is null) return;
        if (packedAlpha != GroupAlpha)
        {
            packedAlpha = GroupAlpha;
            packedColour = colour.withAlpha(colour.A * GroupAlpha);
        }
        var shape = SpriteShape.of(Sprite!);
        drawWith(SharedMaterial, pass, shape, origin, right, up);
        if (SecondMaterial is not null) drawWith(SecondMaterial, pass, shape, origin, right, up);
    }

    private void drawWith(Material material, DrawPass pass, SpriteShape shape, Vector3 origin, Vector3 right, Vector3 up)
    {
        // A colour with all bits zero adds nothing to the picture, but a stencil write still has
        // its effect.
        if (packedColour.Bits == 0 && !material.WritesStencil) return;
        var state = stateAt(pass, material, origin);
        state.Texture = shape.Texture;
        if (material.Shader.NeedsPlace) state.Place = pass.Queue.addPlace(new(shape.UvEdges, shape.UvPerUnit));
        // A sliced size takes precedence, even with a shader that draws outside the sprite.
        if (SlicedSize is { } size) SpriteWriter.writeSliced(pass.Queue, state, Sprite!, shape, size, origin, right, up, packedColour);
        else if (material.Shader.DrawsOutside) SpriteWriter.writeWithMargin(pass.Queue, state, shape, origin, right, up, packedColour);
        else SpriteWriter.write(pass.Queue, state, shape, origin, right, up, packedColour);
    }

    private Vector4 localEdges(Sprite sprite)
    {
        if (SlicedSize is not { } size) return new(sprite.BoundsMin, sprite.BoundsMax.X, sprite.BoundsMax.Y);
        // Scaling the corner keeps the pivot at the same fraction of the size: a left edge of -0.5
        // on a sprite 2 wide, sliced to 6, becomes -1.5, and the right edge 4.5.
        // SpriteWriter.writeSliced computes the same corner, so change both together.
        var min = sprite.BoundsMin / sprite.Size * size;
        return new(min, min.X + size.X, min.Y + size.Y);
    }

    private static Bounds boundsOf(Vector4 edges, Vector3 origin, Vector3 right, Vector3 up)
    {
        var centre = origin + right * ((edges.X + edges.Z) / 2) + up * ((edges.Y + edges.W) / 2);
        // Absolute axes keep min below max when the sprite is turned or mirrored: edges -1 to 3
        // with right (-1, 0, 0) give centre -1 and extent 2, so -3 to 1.
        var extents = Vector3.Abs(right) * ((edges.Z - edges.X) / 2) + Vector3.Abs(up) * ((edges.W - edges.Y) / 2);
        return new(centre - extents, centre + extents);
    }
}
