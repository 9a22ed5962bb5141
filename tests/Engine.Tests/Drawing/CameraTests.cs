/*
 * Checks that the camera's conversions between world, viewport and screen agree with each other
 * and with the matrix used for drawing, and that renderers learn whether they are in view. The
 * helpers place a camera 10 units before the origin and compare points with a small tolerance. For
 * visibility, a change only counts once something has been drawn, so the tests draw or run a frame
 * after each step.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Engine.Tests;

public sealed class CameraTests : EngineTest
{
    [Theory]
    [InlineData(true, 0f)]
    [InlineData(true, 0.7f)]
    [InlineData(false, 0.7f)]
    public void pointsConvertThereAndBack(bool isOrthographic, float turn)
    {
        var camera = createCamera();
        camera.IsOrthographic = isOrthographic;
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(turn, turn / 2, turn / 3);
        // Straight ahead, so it must appear in the middle of the view whatever the turn, with its
        // distance of 20 as depth.
        var middle = camera.Transform.Position + camera.Transform.Forward * 20;
        var point = middle + camera.Transform.Right * 2 + camera.Transform.Up;

        close(new(0.5f, 0.5f, 20), camera.worldToViewport(middle));
        var viewport = camera.worldToViewport(point);
        Assert.True(viewport.X > 0.5f && viewport.Y > 0.5f);
        close(point, camera.viewportToWorld(viewport));
        close(point, camera.screenToWorld(camera.worldToScreen(point)));
        // The ray need not start at the camera, so the distance is measured from its own origin.
        close(point, camera.screenRay(camera.worldToScreen(point).AsVector2()) is var ray
            ? ray.at(Vector3.Distance(ray.Origin, point)) : default);

        // What is drawn stands where the conversion says.
        var drawn = Vector4.Transform(new Vector4(point, 1), camera.viewProjection(Screen.AspectRatio));
        // Dividing by W gives -1 to 1, and halving and adding 0.5 brings that to the viewport's 0
        // to 1.
        Assert.Equal(viewport.X, drawn.X / drawn.W / 2 + 0.5f, 4);
        Assert.Equal(viewport.Y, drawn.Y / drawn.W / 2 + 0.5f, 4);
    }

    [Fact]
    public void heightOfTheViewStaysWhenTheScreenChanges()
    {
        var camera = createCamera();
        Screen.Size = new(1000, 500);
        // Half the height is 5 units, so on a screen twice as wide as high the point 10, 5 is the
        // upper right corner.
        close(new(1000, 500, 1), camera.worldToScreen(camera.Transform.Position + new Vector3(10, 5, 1)));
        Screen.Size = new(500, 500);
        // On a square screen the corner moves in to 5 across, while the 5 upwards stay.
        close(new(500, 500, 1), camera.worldToScreen(camera.Transform.Position + new Vector3(5, 5, 1)));
    }

    [Fact]
    public void renderersHearWhetherTheyAreSeenWithoutAWindow()
    {
        createCamera();
        var seen = new SceneObject("Seen");
        var notices = seen.add<Notices>();
        var renderer = seen.add<SpriteRenderer>(r => r.Sprite = new Sprite(new Picture("Dot", 10, 10, () => new byte[400]), 10));
        Graphics.draw();
        // The view ends at 5 * 16 / 9 = 8.89. The sprite is 1 unit wide and reaches back to 8.7,
        // so it is still seen though its middle is not.
        seen.Transform.Position = new(9.2f, 0, 0);
        Graphics.draw();
        // Two drawings give one notice, as only a change is told.
        Assert.Equal("visible", notices.Heard);

        change(() => seen.Transform.Position = new(20, 0, 0));
        change(() => seen.Transform.Position = default);
        change(() => renderer.Enabled = false);
        // Switching a visible renderer off counts as going out of view.
        Assert.Equal("visible invisible visible invisible", notices.Heard);
        Assert.False(renderer.IsVisible);
    }

    [Fact]
    public void aRendererThatNobodyListensToTellsWhetherItIsSeen()
    {
        createCamera();
        var renderer = new SceneObject("Lonely").add<SpriteRenderer>(r =>
            r.Sprite = new Sprite(new Picture("Dot", 10, 10, () => new byte[400]), 10));
        runFrames();
        Assert.True(renderer.IsVisible);
        change(() => renderer.Transform.Position = new(20, 0, 0));
        // IsVisible has to be kept up even without a component that takes the notices.
        Assert.False(renderer.IsVisible);
    }

    private static void change(Action step)
    {
        step();
        runFrames();
    }

    private static Camera createCamera()
    {
        var camera = new SceneObject("Camera").add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        return camera;
    }

    private static void close(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{expected} is not {actual}");

    private sealed class Notices : Component
    {
        public string Heard { get; private set; } = "";

        protected internal override void onBecameVisible() => Heard = $"{Heard} visible".Trim();

        /// <summary>
        /// Trim drops the leading space when this is the first word.
        /// </summary>
        protected internal override void onBecameInvisible() => Heard = $"{Heard} invisible".Trim();
    }
}
