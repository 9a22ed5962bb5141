using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Shows a texture, such as a camera's picture, or a part of one.</summary>
public sealed class RawImage : Graphic
{
    public Texture? Texture { get; set; }

    /// <summary>Which part, from the lower left; beyond 0 to 1 a repeating texture goes on.</summary>
    public Rect Part { get; set; } = new(0, 0, 1, 1);

    protected internal override void draw(FlatPainter painter) => painter.drawQuad(
        Texture, Rectangle.Rect, new Vector4(Part.MinX, 1 - Part.MinY, Part.MaxX, 1 - Part.MaxY), painter.PackedColour);
}
