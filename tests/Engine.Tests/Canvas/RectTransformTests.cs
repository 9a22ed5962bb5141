/*
 * Checks where rectangles end up when their anchors, their parent, the camera or the screen
 * change. The constructor runs anew for each case and puts a parent of 400 by 300 at 100, 200, so
 * its edges lie at 100 and 500 across and at 200 and 500 upwards. The tests change something and
 * read corners or positions straight away; no frame runs in between, so a value that is only
 * refreshed by a frame would fail here.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public class RectTransformTests : CanvasTest
{
    private readonly RectTransform parent;
    private readonly RectTransform child;

    public RectTransformTests()
    {
        parent = add<RectTransform>(Canvas.SceneObject, "parent", 100, 200, 400, 300);
        child = new SceneObject("child", parent.SceneObject).add<RectTransform>();
    }

    // Anchors, pivot, offset of the lower left and of the upper right corner; then the expected corners on the screen.
    [Theory]
    [InlineData("0 0  0 0  0.5 0.5  10 20  60 50", "110 220 160 250")]
    [InlineData("1 1  1 1  0 1  -60 -50  -10 -20", "440 450 490 480")]
    [InlineData("0 0  1 1  0.5 0.5  10 20  -30 -40", "110 220 470 460")]
    [InlineData("0.5 0  0.5 1  1 0  -20 0  20 0", "280 200 320 500")]
    [InlineData("0.25 0.5  0.75 0.5  0 0  0 -10  0 10", "200 340 400 360")]
    public void anchorsTieCornersToTheParent(string values, string expected)
    {
        // Two spaces part the groups in the data, so empty entries have to go before parsing.
        var v = values.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(float.Parse).ToArray();
        child.AnchorMin = new(v[0], v[1]);
        child.AnchorMax = new(v[2], v[3]);
        child.Pivot = new(v[4], v[5]);
        child.OffsetMin = new(v[6], v[7]);
        child.OffsetMax = new(v[8], v[9]);
        var corners = cornersOf(child);
        // Corner 0 is the lower left and corner 2 the upper right. In the last case the left edge
        // is 100 + 0.25 * 400 + 0 = 200 and the lower one 200 + 0.5 * 300 - 10 = 340.
        Assert.Equal(expected, $"{corners[0].X} {corners[0].Y} {corners[2].X} {corners[2].Y}");
    }

    [Fact]
    public void aMovedObjectKeepsItsNewDistanceWhenTheParentGrows()
    {
        child.pin(Vector2.One, new(-10, -10), new(50, 50));
        child.Transform.Position += new Vector3(-5, -7, 0);
        Assert.Equal(new(-15, -17), child.AnchoredPosition);
        parent.Size = new(500, 400);
        // The parent's upper right corner went from 500, 500 to 600, 600, and the child kept its
        // distance of 15 and 17 from it.
        Assert.Equal(new Vector3(600 - 15, 600 - 17, 0), child.Transform.Position);

        // A new place counts from the parent, wherever the object was moved before.
        child.Transform.Position += new Vector3(30, 0, 0);
        child.fromTopLeft(10, 10, 50, 50);
        // The position is that of the pivot, still the upper right corner since the pin: 100 + 10
        // + 50 across, 10 below the top at 600.
        Assert.Equal(new Vector3(100 + 60, 600 - 10, 0), child.Transform.Position);
    }

    [Fact]
    public void cornersComeInTheirOrderAndFollowTheCameraAtOnce()
    {
        var camera = new SceneObject("camera").add<Camera>(c => c.OrthographicSize = 5.4f);
        Canvas.Mode = CanvasMode.InFrontOfCamera;
        Canvas.Camera = camera;
        check(0, 0, 5.4f);
        camera.Transform.Position = new(3, 4, 0);
        check(3, 4, 5.4f);
        camera.OrthographicSize = 10.8f;
        check(3, 4, 10.8f);

        void check(float x, float y, float half)
        {
            var corners = cornersOf(parent);
            // World units for one canvas unit: 0.01 at a half height of 5.4, so the left edge is
            // at -9.6 + 1 = -8.6.
            var unit = half * 2 / 1080;
            float left = x - half * 16 / 9 + 100 * unit, bottom = y - half + 200 * unit;
            Vector3[] expected = [new(left, bottom, 10), new(left, bottom + 300 * unit, 10),
                new(left + 400 * unit, bottom + 300 * unit, 10), new(left + 400 * unit, bottom, 10)];
            for (var i = 0; i < 4; i++)
                Assert.True(Vector3.Distance(expected[i], corners[i]) < 0.001f, $"{i}: {corners[i]}, not {expected[i]}");
        }
    }

    [Fact]
    public void sizesGrowWithTheHeightOfTheScreen()
    {
        Screen.Size = new(1280, 720);
        var corners = cornersOf(parent);
        Assert.Equal(100 * 2 / 3f, corners[0].X, 0.001f);
        Assert.Equal(1920, Canvas.Rectangle.Width, 0.01f);
        // What fits on a screen of 4:3 also fits on a narrower one.
        Screen.Size = new(720, 1080);
        // The width stays at 1080 * 4 / 3 = 1440, which makes the scale 0.5 and the height 1080 /
        // 0.5 = 2160.
        Assert.Equal((1440, 2160), (Canvas.Rectangle.Width, Canvas.Rectangle.Height));

        Canvas.SceneObject.Active = false;
        Screen.Size = new(1000, 540);
        Canvas.SceneObject.Active = true;
        // The canvas was inactive when the screen changed, so it has to catch up on activation:
        // scale 540 / 1080, width 1000 / 0.5.
        Assert.Equal((2000, 50), (Canvas.Rectangle.Width, cornersOf(parent)[0].X));
    }
}
