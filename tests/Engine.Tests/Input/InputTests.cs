/*
 * Feeds touches, mouse, wheel and keys into Input as a window would and checks what comes out
 * after a frame. The constructor's listeners turn finger events into words, which the tests
 * compare in order through takeEvents. State such as Fingers and Wheel is read after runFrames,
 * since it describes the frame just run.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public class InputTests : EngineTest
{
    private static readonly Vector2 place = new(100, 100);

    public InputTests()
    {
        Input.FingerBegan += finger => Events.Add("down");
        Input.FingerEnded += finger => Events.Add("up");
        Input.FingerTapped += finger => Events.Add("tap");
    }

    /// <summary>
    /// Movement decides, not time: 60 frames (1.2 s) with 3 units still make a tap, while 8 units
    /// spoil it within 2 frames.
    /// </summary>
    [Theory]
    [InlineData(5, 0, "down up tap")]
    [InlineData(9, 3, "down up tap")]
    [InlineData(2, 8, "down up")]
    [InlineData(60, 3, "down up tap")]
    public void aTapStaysInItsPlace(int frames, float movement, string expected)
    {
        Input.touchBegan(1, place);
        runFrames();
        Input.touchMoved(1, place + new Vector2(movement, 0));
        runFrames(frames - 1);
        // Coming back does not make it still again.
        Input.touchEnded(1, place);
        runFrames();
        Assert.Equal(expected, takeEvents());
    }

    [Fact]
    public void aFingerThatRestsBesideAnotherDoesNotTap()
    {
        Input.touchBegan(1, place);
        // Neither finger moves and one alone could rest far longer and still tap, so it is the
        // company of the other that rules the tap out.
        Input.touchBegan(2, place * 2);
        runFrames(20);
        Input.touchEnded(2, place * 2);
        Input.touchEnded(1, place);
        runFrames();
        Assert.Equal("down down up up", takeEvents());
    }

    [Fact]
    public void aFingerKnowsItsWayAndItsAge()
    {
        Input.touchBegan(7, place);
        runFrames(2);
        Input.touchMoved(7, place + Vector2.UnitX);
        // Movement spans the whole frame, from the place before it to the last one reported: (30,
        // 40), not the sum of both calls' offsets.
        Input.touchMoved(7, place + new Vector2(30, 40));
        runFrames();
        var finger = Input.Fingers[0];
        Assert.Equal((place, place + new Vector2(30, 40), new Vector2(30, 40)),
            (finger.StartPosition, finger.Position, finger.Movement));
        // Three frames have run, but the one in which the finger began adds nothing to its age.
        Assert.Equal(2 * FrameTime, finger.HeldTime, 0.001f);
        runFrames();
        Assert.Equal(Vector2.Zero, finger.Movement);
    }

    [Fact]
    public void aHeldMouseButtonFollowsTheMouseAndACancelledOneDoesNotTap()
    {
        Input.touchBegan(Input.LeftMouseButton, place);
        // The mouse reports its place without naming a button; the finger of the held button has
        // to follow it.
        Input.mouseMoved(place + Vector2.One);
        runFrames();
        Assert.Equal(place + Vector2.One, Input.Fingers[0].Position);
        Input.touchBegan(1, place);
        // Both fingers end with an up and without a tap, and Fingers is empty after the frame.
        Input.releaseAll();
        runFrames();
        Assert.Equal("down down up up", takeEvents());
        Assert.True(Input.Fingers.IsEmpty);
    }

    [Fact]
    public void aFailingListenerDoesNotSilenceTheOthers()
    {
        // The listener that throws is added first, so the A below proves that the call went on to
        // the next one. The failure is logged as one error.
        Input.KeyPressed += key => throw new InvalidOperationException("broken");
        Input.KeyPressed += key => Events.Add($"{key}");
        Input.keyPressed(Key.A);
        runFrames();
        Assert.Equal("A", takeEvents());
        Assert.Equal(1, Log.ErrorCount);
    }

    [Fact]
    public void wheelAndKeysCountForOneFrame()
    {
        // Turns within a frame add up, at a tenth each: (1 + 2) * 0.1 = 0.3.
        Input.wheelTurned(1);
        Input.wheelTurned(2);
        Input.keyPressed(Key.F11);
        Input.keyPressed(Key.F11);
        runFrames();
        Assert.Equal(0.3f, Input.Wheel, 0.0001f);
        Assert.True(Input.wasPressed(Key.F11));
        runFrames();
        Assert.Equal(0, Input.Wheel);
        Assert.False(Input.wasPressed(Key.F11));
    }

    [Fact]
    public void scriptsTapAndDrag()
    {
        var script = new InputRecording();
        script.addTap(0.1, place);
        script.addDrag(0.4, place, place + new Vector2(40, 0), 0.5);
        Input.play(script);
        // 15 frames reach 0.3 s, past the tap at 0.1 and short of the drag at 0.4. Another 40
        // reach 1.1 s, when the drag is over; its 40 units keep it from being a tap.
        runFrames(15);
        Assert.Equal("down up tap", takeEvents());
        runFrames(40);
        Assert.Equal("down up", takeEvents());
    }
}
