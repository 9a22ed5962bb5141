using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Shows a texture, such as a camera's picture.</summary>
public sealed class RawImage : Graphic
{
    public Texture? Texture { get; set; }

    protected internal override void draw(FlatPainter painter) => painter.drawQuad(
        Texture, Rectangle.Rect, new Vector4(0, 1, 1, 0), painter.PackedColour);
}
