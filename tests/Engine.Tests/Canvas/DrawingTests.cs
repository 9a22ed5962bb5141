/*
 * Checks what a canvas puts into the render queue: its colours, its number of vertices and the
 * memory it takes. The helper draw empties the queue of the shared pass and has the canvas fill it
 * anew, so the tests see only the latest drawing.
 */
using System.Numerics;
using SkiaSharp;

namespace Redoubt.Engine.Tests;

public class DrawingTests : CanvasTest
{
    private readonly DrawPass pass = new(new RenderQueue()) { PixelSize = Screen.Size };

    private sealed record Dot : IPainting
    {
        public void paint(SKCanvas canvas, Vector2 size) => canvas.DrawCircle(size.X / 2, size.Y / 2, size.X / 2, new SKPaint());
    }

    [Fact]
    public void drawingAStillInterfaceAllocatesNothing()
    {
        for (var i = 0; i < 300; i++)
        {
            add<Image>(Canvas.SceneObject, "image", i, i, 50, 50).Painting = new Dot();
            add<TextLabel>(Canvas.SceneObject, "label", i, i, 50, 50).Text = $"Text {i}";
        }

        // Drawn a hundred times first, so that what is prepared once, such as painted images and
        // text, doesn't count.
        for (var i = 0; i < 100; i++) draw();
        Assert.Equal(0, bytesAllocatedBy(draw));
    }

    [Fact]
    public void groupsFadeAndHide()
    {
        var image = add<Image>(Canvas.SceneObject, "image", 0, 0, 50, 50);
        var group = Canvas.SceneObject.add<CanvasGroup>(g => g.Alpha = 0.5f);
        draw();
        // Half of 255, rounded up.
        Assert.Equal(128, colourOfFirst().Alpha);
        group.Alpha = 0;
        draw();
        Assert.Equal(0, pass.Queue.VertexCount);
        var sprite = new SceneObject("sprite", image.SceneObject).add<SpriteRenderer>();
        // The sprite finds the group of the canvas through its parents; a group that is switched
        // off no longer counts.
        Assert.Equal(0, sprite.GroupAlpha);
        group.Enabled = false;
        Assert.Equal(1, sprite.GroupAlpha);
    }

    // The part that is shown, and how many corners its shape has.
    [Theory]
    [InlineData(0.05f, 3)]
    [InlineData(0.25f, 4)]
    [InlineData(0.5f, 5)]
    [InlineData(0.99f, 7)]
    public void aDialIsCutAlongItsHand(float amount, int corners)
    {
        var image = add<Image>(Canvas.SceneObject, "image", 0, 0, 50, 50);
        (image.Fill, image.FillAmount) = (FillKind.Clockwise, amount);
        draw();
        // The shape has the centre, the start in the middle of an edge, each corner passed and the
        // end of the hand. A square's corners lie at 45, 135, 225 and 315 degrees: 0.05 is 18
        // degrees and passes none, 3 in all; 0.99 passes four, 7 in all.
        Assert.Equal(corners, pass.Queue.VertexCount);
    }

    private unsafe Colour32 colourOfFirst() => pass.Queue.Vertices[0].Colour;

    private void draw()
    {
        pass.Queue.clear();
        Canvas.draw(pass);
    }
}
