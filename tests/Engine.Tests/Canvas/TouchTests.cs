/*
 * Plays fingers, mouse and wheel into the engine and checks which controls answer. Each button
 * made here adds its name to Events when clicked, and takeEvents joins the names with spaces and
 * empties the list, so one string shows both who was clicked and in which order. Input calls only
 * report what happened; the tests run a frame before they look at the result. Two overlapping
 * buttons from the constructor serve the tests about who lies on top.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public class TouchTests : CanvasTest
{
    private readonly Button below;
    private readonly Button above;

    public TouchTests()
    {
        below = button("below", 100, 100, 100, 100);
        // Added after the other one, so it lies on top. Both cover 150 to 200 across, where a tap
        // at 160, 120 lands.
        above = button("above", 150, 100, 100, 100);
    }

    [Fact]
    public void theTopmostGraphicTakesTheTap()
    {
        tap(120, 120);
        tap(160, 120);
        tap(20, 20);
        // The tap at 20, 20 hits neither button and leaves no name.
        Assert.Equal("below above", takeEvents());
    }

    // What is done to the upper button, and who takes a tap where both lie.
    [Theory]
    [InlineData("disabled", "")]
    [InlineData("group not interactable", "")]
    [InlineData("group lets through", "below")]
    [InlineData("transparent", "below")]
    [InlineData("faded by group", "below")]
    [InlineData("graphic off", "below")]
    [InlineData("wants none", "below")]
    [InlineData("culled", "below")]
    [InlineData("squashed", "below")]
    [InlineData("button off", "")]
    public void invisibleThingsDoNotCountAndDisabledOnesSwallow(string change, string expected)
    {
        // Only the bit of layer 7 is cleared, the layer to which the case "culled" moves the upper
        // button.
        new SceneObject("camera").add<Camera>(c => c.CullingMask = ~(1 << 7));
        var graphic = above.getComponent<Image>()!;
        switch (change)
        {
            // A disabled button still takes the touch, so the result is empty and the lower button
            // hears nothing.
            case "disabled": above.Interactable = false; break;
            case "group not interactable": above.SceneObject.add<CanvasGroup>(g => g.Interactable = false); break;
            case "group lets through": above.SceneObject.add<CanvasGroup>(g => g.BlocksTouches = false); break;
            case "transparent": graphic.Colour = Colour.Clear; break;
            case "faded by group": above.SceneObject.add<CanvasGroup>(g => g.Alpha = 0); break;
            // Without its graphic the button has nothing to be hit, so the touch falls through.
            // Switching off the button alone, as in the last case, leaves the graphic there to
            // swallow it.
            case "graphic off": graphic.Enabled = false; break;
            case "wants none": graphic.WantsTouches = false; break;
            case "culled": above.SceneObject.Layer = 7; break;
            // A width of 0 leaves no area to hit, though the object stays active.
            case "squashed": above.Transform.LocalScale = new(0, 1, 1); break;
            case "button off": above.Enabled = false; break;
        }

        tap(160, 120);
        Assert.Equal(expected, takeEvents());
    }

    [Fact]
    public void noTouchReachesASceneBeforeItsFirstActivations()
    {
        Scenes.define("menu", () =>
        {
            var canvas = new SceneObject("fresh").add<Canvas>(c => c.SortingOrder = 9);
            button("fresh", 0, 0, 50, 50, canvas.SceneObject);
            // What a button leads to stands elsewhere as a rule.
            new SceneObject("manager").add<Late>(late => late.events = Events);
        });
        Scenes.load("menu");
        for (var frame = 0; frame < 3; frame++)
        {
            // Touch and release both come before the frame, so every frame gets a whole tap to
            // deal with.
            Input.touchBegan(1, new(20, 20));
            Input.touchEnded(1, new(20, 20));
            runFrames();
        }

        // Three taps give a single click, and it comes after the activation of an object that was
        // created later than the button.
        Assert.Equal("activated fresh", takeEvents());
    }

    [Fact]
    public void aWorldCanvasIsTouchedThroughItsCamera()
    {
        // A half height of 5 shows 10 units on 1080 pixels, so one unit is 108 pixels.
        var camera = new SceneObject("camera").add<Camera>(c => c.OrthographicSize = 5);
        camera.Transform.Position = new(50, 0, -10);
        var canvas = new SceneObject("sign").add<Canvas>(c => c.Mode = CanvasMode.InWorld);
        canvas.Transform.Position = new(52, 0, 0);
        canvas.Rectangle.Size = new(1, 1);
        canvas.SceneObject.add<Image>();
        canvas.SceneObject.add<Button>().Clicked += () => Events.Add("sign");
        tap(960 + 2 * 108, 540);
        // The sign is 1 unit wide and stands 2 units right of the camera, so 3 units to the right
        // is beside it.
        tap(960 + 3 * 108, 540);
        Assert.Equal("sign", takeEvents());
    }

    [Fact]
    public void aFingerKnowsThatItBeganOverTheInterfaceAndMustComeBackToClick()
    {
        Input.touchBegan(1, new(120, 120));
        Input.touchBegan(2, new(20, 20));
        runFrames();
        Assert.True(Input.Fingers[0].BeganOverInterface);
        Assert.False(Input.Fingers[1].BeganOverInterface);
        // The fingers swap places: one leaves the button it pressed, the other ends on a button it
        // never pressed. Neither may click.
        Input.touchEnded(1, new(20, 20));
        Input.touchEnded(2, new(120, 120));
        runFrames();
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void draggingTheListUnderAButtonIsNoClick()
    {
        var list = add<TouchArea>(Canvas.SceneObject, "list", 400, 100, 200, 200);
        list.SceneObject.add<TouchEvents>(e =>
        {
            e.DragStarted = _ => Events.Add("start");
            e.DragEnded = _ => Events.Add("end");
        });
        // The button fills the list, so the finger lands on the button while the drag handlers sit
        // on its parent.
        var inside = button("inside", 0, 0, 200, 200, list.SceneObject);
        Input.touchBegan(1, new(500, 200));
        runFrames();
        Assert.Equal(ControlState.Pressed, inside.State);
        Input.touchMoved(1, new(500, 220));
        runFrames();
        // The move of 20 went to the list as a drag, and the button gave up its press.
        Assert.Equal(ControlState.Normal, inside.State);
        // The finger is back where it began, over the button, and still there is no click after a
        // drag.
        Input.touchEnded(1, new(500, 200));
        runFrames();
        Assert.Equal("start end", takeEvents());
    }

    [Fact]
    public void aSliderFollowsTheFinger()
    {
        var slider = add<Image>(Canvas.SceneObject, "slider", 400, 400, 200, 20).SceneObject.add<Slider>(s => s.Max = 10);
        slider.Changed += value => Events.Add($"{value:0.#}");
        Input.touchBegan(1, new(450, 410));
        runFrames();
        Input.touchMoved(1, new(500, 410));
        runFrames();
        Input.touchMoved(1, new(900, 410));
        Input.touchEnded(1, new(900, 410));
        runFrames();
        // The slider spans 400 to 600, so 450 gives 50 / 200 * 10 = 2.5. At 900 the finger is past
        // the end and the value stops at 10.
        Assert.Equal("2.5 5 10", takeEvents());
    }

    [Fact]
    public void aScrollViewMovesItsContentWithinTheWindowAndHidesWhatIsOutside()
    {
        var window = add<TouchArea>(Canvas.SceneObject, "window", 400, 100, 200, 200);
        window.SceneObject.add<ViewWindow>();
        // The content hangs from the window's upper left corner. With a height of 500 it reaches
        // from 300 down to -200 on the screen.
        var content = new SceneObject("content", window.SceneObject).add<RectTransform>(r => r.pin(new(0, 1), default, new(200, 500)));
        var view = window.SceneObject.add<ScrollView>(s => s.Content = content);
        button("row", 0, 250, 200, 50, content.SceneObject);

        // The row lies at 50 to 100 on the screen, just below the window, so this tap is on the
        // row but must not reach it.
        tap(500, 70);
        Assert.Equal("", takeEvents());
        Assert.Equal(1, view.Position.Y);
        Input.mouseMoved(new(500, 200));
        Input.wheelTurned(-100);
        runFrames();
        // The wheel turn is more than enough, and the position stops at 0, the lower end; 1 is the
        // upper end.
        Assert.Equal(0, view.Position.Y, 0.001f);
        // The frame has used up the wheel's turn.
        Assert.Equal(0, Input.Wheel);
        view.Position = new(0, 0.5f);
        // 500 - 200 = 300 units are hidden, and half of them move the row up by 150 to 200 to 250,
        // with its middle at 225.
        tap(500, 100 + 125);
        Assert.Equal("row", takeEvents());

        // The content follows the finger that drags it, whatever others do.
        Input.touchBegan(1, new(500, 150));
        Input.touchBegan(2, new(900, 500));
        runFrames();
        var before = view.Offset.Y;
        Input.touchMoved(1, new(500, 190));
        Input.touchMoved(2, new(900, 900));
        runFrames();
        // Finger 1 moved by 40. The 400 of finger 2, which began outside the window, must not
        // show.
        Assert.Equal(before + 40, view.Offset.Y, 0.001f);

        // Let go in motion it glides, until somebody asks for a place.
        Input.touchEnded(1, new(500, 190));
        runFrames(2);
        // More than the 40 of the finger, so the content went on by itself after the release.
        Assert.True(view.Offset.Y > before + 41);
        view.Position = new(0, 0.5f);
        runFrames();
        // A glide that outlived the new position would have carried the content away from 0.5 in
        // this frame.
        Assert.Equal(0.5f, view.Position.Y, 0.001f);
    }

    [Fact]
    public void aButtonIsHighlightedWhileThePointerIsOverIt()
    {
        Input.mouseMoved(new(120, 120));
        runFrames(2);
        Assert.Equal((ControlState.Highlighted, ControlState.Normal), (below.State, above.State));
        Input.mouseMoved(new(160, 120));
        runFrames(2);
        // The pointer is over both buttons now, but only the upper one may light up.
        Assert.Equal((ControlState.Normal, ControlState.Highlighted), (below.State, above.State));
        Input.mouseLeft();
        runFrames(2);
        Assert.Equal(ControlState.Normal, above.State);
    }

    private sealed class Late : Component
    {
        public List<string> events = [];

        /// <summary>
        /// Marks the moment of activation among the clicks.
        /// </summary>
        protected internal override void onFirstActivated() => events.Add("activated");
    }

    /// <summary>
    /// Makes a button that logs its name. The coordinates count from the parent's lower left
    /// corner, and without a parent the button goes on the test's canvas.
    /// </summary>
    private Button button(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        // The image comes first because it is the graphic that touches hit; tests also fetch it
        // from the button's object.
        var button = add<Image>(parent ?? Canvas.SceneObject, name, x, y, width, height).SceneObject.add<Button>();
        button.Clicked += () => Events.Add(name);
        return button;
    }
}
