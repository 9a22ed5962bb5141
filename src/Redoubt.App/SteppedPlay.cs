/*
 * Drives the game by text lines from the standard input and lets only as many fixed frames pass as
 * each line needs. A call of prepareFrame grants one frame; while framesLeft is zero it prints
 * "ready", reads a line and hands its words to follow, which feeds Input directly or writes a
 * gesture through play. The counter framesLeft links the parts: play and the wait line set it,
 * prepareFrame counts it down and IsFrameSeen tells when it has run out.
 */
using System.Globalization;
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.App;

/// <summary>
/// Plays by lines from the standard input. Time passes only while a line takes it, so that whoever plays can look at a
/// picture and think for as long as he likes.
/// </summary>
internal sealed class SteppedPlay
{
    private const string Help = """
        Places are pixels from the upper left corner, as in a picture. Time stands still between the lines.
          click X Y                    with the mouse
          tap X Y                      with a finger
          hold X Y SECONDS             the mouse button, in one place
          drag X Y TO_X TO_Y SECONDS   with a finger; "pull" does it with the mouse
          spread X Y FROM TO SECONDS   two fingers around a place, from one distance to another
          point X Y                    the mouse, without a button
          wheel X Y NOTCHES            positive away from the player
          key NAME                     such as Escape or Space
          wait SECONDS                 lets the game go on
          picture FILE                 saves what is to be seen now
          quit
        """;

    private const double Press = 0.05;

    private int framesLeft;

    /// <summary>Only the last frame before the next line can be looked at.</summary>
    public bool IsFrameSeen => framesLeft == 0;

    /// <summary>Follows the lines up to the next frame; false when there is none. "ready" asks for a line.</summary>
    public bool prepareFrame()
    {
        // A loop, since lines such as point, wheel and picture grant no frame, nor does one that
        // can't be understood; the next line is then asked for at once.
        while (framesLeft == 0)
        {
            Console.WriteLine("ready");
            // The end of the input gives null and ends the game just as "quit" does.
            if (Console.ReadLine() is not { } line || line == "quit") return false;
            // Too few words end in an IndexOutOfRangeException, a bad number in a FormatException
            // and an unknown key name in an ArgumentException. All three only print the help.
            try
            {
                follow(line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            }
            catch (Exception mistake) when (mistake is FormatException or IndexOutOfRangeException or ArgumentException)
            {
                Console.WriteLine(Help);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Console.WriteLine($"The picture can't be saved: {failure.Message}");
            }
        }

        framesLeft--;
        return true;
    }

    private void follow(string[] words)
    {
        float number(int word) => float.Parse(words[word], CultureInfo.InvariantCulture);
        // Turns a y counted from the top into one counted from the bottom: on a screen 1080 high,
        // 100 becomes 980.
        Vector2 place(int word) => new(number(word), Screen.Height - number(word + 1));
        switch (words.Length == 0 ? "" : words[0])
        {
            case "click": press(Input.LeftMouseButton, place(1)); break;
            case "tap": press(0, place(1)); break;
            case "hold": drag(Input.LeftMouseButton, place(1), place(1), number(3)); break;
            case "drag": drag(0, place(1), place(3), number(5)); break;
            case "pull": drag(Input.LeftMouseButton, place(1), place(3), number(5)); break;
            case "spread":
                // Each finger stands half the distance from the place: "spread 400 300 100 200 1"
                // moves finger 0 from x 350 to 300 and finger 1 from 450 to 500.
                var (from, to) = (new Vector2(number(3) / 2, 0), new Vector2(number(4) / 2, 0));
                drag(0, place(1) - from, place(1) - to, number(5));
                drag(1, place(1) + from, place(1) + to, number(5));
                break;
            case "point": Input.mouseMoved(place(1)); break;
            case "wheel":
                Input.mouseMoved(place(1));
                Input.wheelTurned(number(3));
                break;
            case "key":
                var key = Enum.Parse<Key>(words[1], ignoreCase: true);
                Input.keyPressed(key);
                // The key goes down at once and only its release is recorded, Press seconds later,
                // so that it is held for some of the granted frames.
                play(recording => recording.add(Press, new(InputEventKind.KeyReleased, Key: key)));
                break;
            // At least one frame, or a wait that rounds to zero would let no time pass.
            case "wait": framesLeft = Math.Max(1, (int)MathF.Round(number(1) / Session.FixedFrame)); break;
            case "picture": Graphics.saveScreenshot(words[1]); break;
            default: throw new FormatException();
        }
    }

    private void press(long finger, Vector2 place)
    {
        // Negative numbers mean the mouse, whose pointer has to be brought to the place first;
        // fingers count from 0.
        if (finger < 0) Input.mouseMoved(place);
        play(recording => recording.addTap(0, place, finger));
    }

    private void drag(long finger, Vector2 from, Vector2 to, float seconds) =>
        play(recording => recording.addDrag(0, from, to, seconds, finger));

    /// <summary>A hand can't begin the next thing before it has done with this one.</summary>
    private void play(Action<InputRecording> write)
    {
        var recording = new InputRecording();
        write(recording);
        Input.play(recording);
        // Rounds the last event's time up to whole frames and adds one, so that the event falls
        // within them: were a frame 0.02 seconds, a release at 0.05 would give 3 + 1 = 4. The
        // recording must hold at least one event.
        framesLeft = (int)Math.Ceiling(recording.Events[^1].Time / Session.FixedFrame) + 1;
    }
}
