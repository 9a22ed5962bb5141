/*
 * Drives the battle camera with simulated fingers, wheel turns, scripted moves and changing window
 * sizes, and checks where the view ends up. A test feeds Input, lets the engine react through
 * runFrames and then reads View, Camera or the recorded events, so checks on input come after at
 * least one frame. Taking the events also empties the record, which is why a later takeEvents
 * reports just what happened since the one before.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.BattleUI;

public sealed class PlayerCameraTests : BattleViewTest
{
    /// <summary>
    /// Computed once when the type is initialised, so it keeps its value even after a test sets
    /// another Screen.Size.
    /// </summary>
    private static readonly Vector2 middle = Screen.Size / 2;

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void theViewFollowsTheFingerAndCoastsAlikeAtAnyFrameRate(int framesPerSecond)
    {
        var frame = 1f / framesPerSecond;
        // The view is twice the orthographic size high, so this is the world length of one pixel.
        // Dividing by it turns a speed in world units into finger pixels.
        var unitsPerPixel = 2 * Camera.OrthographicSize / Screen.Height;
        Input.touchBegan(1, middle);
        runFrames(1, frame);
        // 15 units a second, for half a second.
        var steps = framesPerSecond / 2;
        for (var i = 1; i <= steps; i++)
        {
            // The finger goes left, which pushes the view right. Positions count from the start of
            // the drag: 15 steps of 0.5 units at 30 frames a second and 72 smaller ones at 144
            // both add up to 7.5 units.
            Input.touchMoved(1, middle - new Vector2(15 * frame / unitsPerPixel * i, 0));
            runFrames(1, frame);
        }

        // What moves less than a finger trembles is lost.
        Assert.InRange(View.Position2D.X, 6.9f, 7.51f);
        var released = View.Position2D.X;
        Input.touchEnded(1, middle - new Vector2(15 * frame / unitsPerPixel * steps, 0));
        runFrames(framesPerSecond / 2, frame);
        // With a speed of 15 the coast is 225 / 200 = 1.125 units, the stopping distance v² / 2a
        // for a steady braking of 100 units per second squared. Both frame rates must meet it, so
        // braking can't depend on the number of frames.
        Assert.Equal(15 * 15 / 200f, View.Position2D.X - released, 0.08f);
        Assert.Equal(0, View.Position2D.Y);
    }

    [Fact]
    public void whoHoldsStillBeforeLettingGoDoesNotCoast()
    {
        Input.touchBegan(1, middle);
        for (var i = 1; i <= 10; i++)
        {
            Input.touchMoved(1, middle + new Vector2(0, -20 * i));
            runFrames();
        }

        // The finger stays down without moving for these frames, so the speed of the drag has to
        // be forgotten before the release. Otherwise the view would coast on after line of rest
        // and the distance below would exceed 0.01.
        runFrames(15);
        var held = View.Position2D;
        Input.touchEnded(1, middle + new Vector2(0, -200));
        runFrames(20);
        Assert.Equal(0, Vector2.Distance(held, View.Position2D), 0.01f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void theWheelZoomsAroundThePointer(int framesPerSecond)
    {
        View.resizeWithinLimits(7);
        var pointer = Screen.Size * new Vector2(0.8f, 0.3f);
        Input.mouseMoved(pointer);
        // The world point under the pointer is noted before zooming. Zooming around the middle of
        // the screen would shift it, since the pointer is off centre at 0.8 and 0.3.
        var place = Camera.screenToWorld(new(pointer, 0));
        Input.wheelTurned(2);
        runFrames(framesPerSecond, 1f / framesPerSecond);
        // Two notches take 2 * 35 / 60 = 1.17 off the size, from 7 to about 5.83, after one second
        // at either frame rate.
        Assert.Equal(7 - 2 * 35 / 60f, Camera.OrthographicSize, 0.01f);
        Assert.True(Vector3.Distance(place, Camera.screenToWorld(new(pointer, 0))) < 0.01f);
    }

    [Fact]
    public void twoFingersZoomAroundTheirMiddleAlsoInAPause()
    {
        View.resizeWithinLimits(7);
        // With time stopped, a zoom that relied on scaled time would not move at all.
        Time.TimeScale = 0;
        var centre = Screen.Size * new Vector2(0.3f, 0.5f);
        Input.touchBegan(1, centre - new Vector2(100, 0));
        Input.touchBegan(2, centre + new Vector2(100, 0));
        runFrames();
        var place = Camera.screenToWorld(new(centre, 0));
        Input.touchMoved(1, centre - new Vector2(140, 0));
        Input.touchMoved(2, centre + new Vector2(140, 0));
        runFrames();
        // The gap between the fingers grows from 200 to 280 pixels. At size 7 the view is 14 units
        // high, so the 80 extra pixels are worth 80 * 14 / height units, and that much is taken
        // off the size.
        Assert.Equal(7 - 80 * 14f / Screen.Height, Camera.OrthographicSize, 0.01f);
        Assert.True(Vector3.Distance(place, Camera.screenToWorld(new(centre, 0))) < 0.01f);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    [InlineData(3440, 1440)]
    [InlineData(4000, 600)]
    public void nobodySeesBeyondTheField(int width, int height)
    {
        Screen.Size = new(width, height);
        runFrames();
        // Asks for a place far outside, so the view starts pressed into a corner, where zooming
        // out would show the outside unless the position gives way too.
        View.moveWithinLimits(new(100, 100));
        Input.mouseMoved(new(1, 1));
        for (var i = 0; i < 60; i++)
        {
            Input.wheelTurned(-3);
            runFrames();
            expectInside();
        }

        Assert.Equal(Limits.OrthographicSizeConstraint.Max, Camera.OrthographicSize, 0.01f);
        // At 16:9 a view 22 high is 39.1 wide and fits the field of 40 by 22. At 3:1 the same
        // height would need 66, so the view has to shrink by itself when the window changes.
        Screen.Size = new(height * 3, height);
        runFrames();
        expectInside();

        void expectInside()
        {
            // The outer bounds are the edges of the field, at 20 and 11 from its middle, with
            // 0.001 for rounding.
            var view = CameraManager.getCameraWorldSpaceRect();
            Assert.InRange(view.MinX, -20.001f, 20);
            Assert.InRange(view.MaxX, -20, 20.001f);
            Assert.InRange(view.MinY, -11.001f, 11);
            Assert.InRange(view.MaxY, -11, 11.001f);
        }
    }

    [Fact]
    public void largeScreensShowMore()
    {
        var factor = new ScreenAreaToZoomFactor();
        Assert.Equal((1, 1.3f), (factor.getOrthographicScaleFactor(5), factor.getOrthographicScaleFactor(60)));
        // The root, about 4.02, is half the height of a 16:9 view that covers 115 square units;
        // the factor for large screens raises it to about 5.23.
        Assert.Equal(MathF.Sqrt(115 * 9 / 64f) * 1.3f, Limits.OrthographicSizeConstraint.Min, 0.001f);
        Assert.Equal(Limits.OrthographicSizeConstraint.Min, Camera.OrthographicSize);
    }

    [Fact]
    public void othersHearOfMovesThatCount()
    {
        View.OnMoveCallback.add(() => Events.Add("move"));
        View.OneTimeOnMoveCallback.add(() => Events.Add("once"));
        View.OnZoomCallback.add(() => Events.Add("zoom"));
        // Five steps of 0.03 make 0.15 units but a single event, so small moves add up until they
        // count instead of being reported one by one.
        for (var i = 0; i < 5; i++) View.Position2D += new Vector2(0.03f, 0);
        Assert.Equal("move once", takeEvents());
        View.Position2D += new Vector2(1, 0);
        // This change is too small to be reported; the next one is, which leaves one zoom. The
        // one-time callback stays silent, as it was used up by the first move.
        View.OrthographicSize += 0.0001f;
        View.OrthographicSize += 0.5f;
        Assert.Equal("move zoom", takeEvents());
    }

    [Fact]
    public void aScriptLeadsTheViewUntilThePlayerTakesIt()
    {
        Time.TimeScale = 0;
        View.tweenCameraPositionUsingUnscaledTime(0.2f, new(5, 2), () => Events.Add("there"));
        View.tweenOrthographicSizeUsingUnscaledTime(0.2f, 6, () => Events.Add("wide"));
        runFrames(20);
        // Both tweens last equally long, so the order of their callbacks is left open and the
        // names are sorted before comparing.
        Assert.Equal("there wide", string.Join(' ', takeEvents().Split(' ').Order()));
        Assert.True(Vector2.Distance(new(5, 2), View.Position2D) < 0.001f);
        Assert.Equal(6, View.OrthographicSize, 0.001f);

        // The goal lies beyond the field and can't be reached, yet the callback must still come,
        // or a script waiting for it would hang.
        View.tweenCameraPositionUsingUnscaledTime(1, new(100, 2), () => Events.Add("edge"));
        runFrames(30);
        Assert.Equal("edge", takeEvents());

        View.tweenCameraPositionUsingUnscaledTime(1, new(-5, 0), () => Events.Add("taken"));
        runFrames(3);
        Input.touchBegan(1, middle);
        runFrames();
        Input.touchMoved(1, middle + new Vector2(30, 0));
        runFrames();
        // Dragging ends the script's move early and still calls its callback. Afterwards the view
        // must stay put while the finger rests, which shows that the tween no longer pulls it
        // towards -5.
        Assert.Equal("taken", takeEvents());
        var place = View.Position2D;
        runFrames(5);
        Assert.Equal(place, View.Position2D);
        Assert.Empty(Logged);
    }

    [Fact]
    public void withoutControlTheHandDoesNothing()
    {
        CameraManager.enableCameraControls(false);
        var before = (View.Position2D, View.OrthographicSize);
        Input.touchBegan(1, middle);
        runFrames();
        Input.touchMoved(1, middle + new Vector2(200, 0));
        Input.wheelTurned(-3);
        runFrames(10);
        Assert.Equal(before, (View.Position2D, View.OrthographicSize));

        View.OnCameraControlEnabledCallback.add(() => Events.Add("control"));
        CameraManager.enableCameraControls(true);
        // Enabling what is enabled already raises no second event.
        CameraManager.enableCameraControls(true);
        Assert.Equal("control", takeEvents());
    }
}
