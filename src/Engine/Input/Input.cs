using System.Numerics;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>
/// What the player does with fingers, mouse and keys. The window reports events at any time; they take effect together
/// at the start of a frame. Positions are pixels from the lower left corner of the screen.
/// </summary>
public static partial class Input
{
    /// <summary>Mouse buttons are fingers with these ids; true fingers count from 0.</summary>
    public const long LeftMouseButton = -1;
    public const long RightMouseButton = -2;
    public const long MiddleMouseButton = -3;

    /// <summary>Fingers that stay longer may be about to drag.</summary>
    public const float ShortTime = 0.2f;

    public const float WheelNotch = 0.1f;

    private const float MillimetresPerInch = 25.4f;
    private const float SmallestDragTolerance = 2;

    private static readonly List<Finger> fingers = [];
    private static readonly HashSet<Key> heldKeys = [];
    private static readonly HashSet<Key> keysPressedNow = [];
    private static List<InputEvent> arriving = [];
    private static List<InputEvent> current = [];

    /// <summary>All fingers that are down, the oldest first.</summary>
    public static ReadOnlySpan<Finger> Fingers => CollectionsMarshal.AsSpan(fingers);

    /// <summary>How far the wheel turned in this frame, positive away from the player; one notch is 0.1.</summary>
    public static float Wheel { get; private set; }

    /// <summary>None while no mouse is over the window.</summary>
    public static Vector2? MousePosition { get; private set; }

    /// <summary>The player's last touch was a finger's, not a mouse's.</summary>
    public static bool IsTouchScreenUsed { get; private set; }

    /// <summary>False from the moment the player turns to another window until he touches or presses something here.</summary>
    public static bool IsAttended { get; private set; } = true;

    /// <summary>Pixels that the mouse may move and still click: a millimetre of screen. A finger may move twice as far.</summary>
    public static float DragTolerance => Math.Max(Screen.DotsPerInch / MillimetresPerInch, SmallestDragTolerance);

    public static event Action<Finger>? FingerBegan;

    public static event Action<Finger>? FingerEnded;

    /// <summary>Follows <see cref="FingerEnded"/> when the finger has stayed in its place.</summary>
    public static event Action<Finger>? FingerTapped;

    public static event Action<Key>? KeyPressed;

    /// <summary>True in the one frame in which the key went down.</summary>
    public static bool wasPressed(Key key) => keysPressedNow.Contains(key);

    public static void touchBegan(long finger, Vector2 position) => add(new(InputEventKind.TouchBegan, finger, position));

    public static void touchMoved(long finger, Vector2 position) => add(new(InputEventKind.TouchMoved, finger, position));

    public static void touchEnded(long finger, Vector2 position) => add(new(InputEventKind.TouchEnded, finger, position));

    public static void touchCancelled(long finger) => add(new(InputEventKind.TouchCancelled, finger));

    /// <summary>Moves the pointer and every held mouse button with it.</summary>
    public static void mouseMoved(Vector2 position) => add(new(InputEventKind.MouseMoved, 0, position));

    /// <summary>The pointer is no longer over the window.</summary>
    public static void mouseLeft() => add(new(InputEventKind.MouseLeft));

    /// <summary>Notches may be parts of one; positive away from the player.</summary>
    public static void wheelTurned(float notches) => add(new(InputEventKind.WheelTurned, Amount: notches * WheelNotch));

    public static void keyPressed(Key key) => add(new(InputEventKind.KeyPressed, Key: key));

    public static void keyReleased(Key key) => add(new(InputEventKind.KeyReleased, Key: key));

    /// <summary>Everything is let go, as when the window loses the player's attention.</summary>
    public static void releaseAll() => add(new(InputEventKind.AllReleased));

    /// <summary>The interface has used the wheel, so the game behind it must not.</summary>
    internal static float takeWheel()
    {
        var amount = Wheel;
        Wheel = 0;
        return amount;
    }

    internal static void runFrame()
    {
        foreach (var finger in Fingers) finger.startFrame();
        keysPressedNow.Clear();
        Wheel = 0;
        playRecordings();
        // Handlers may inject more; that waits for the next frame.
        (current, arriving) = (arriving, current);
        for (var i = 0; i < current.Count; i++) handle(current[i]);
        current.Clear();
        TouchDispatcher.runFrame();
    }

    internal static void reset()
    {
        fingers.Clear();
        heldKeys.Clear();
        keysPressedNow.Clear();
        arriving.Clear();
        current.Clear();
        playing.Clear();
        Wheel = 0;
        MousePosition = null;
        IsAttended = true;
        IsTouchScreenUsed = false;
        FingerBegan = FingerEnded = FingerTapped = null;
        KeyPressed = null;
        TouchDispatcher.reset();
    }

    private static void add(InputEvent input) => arriving.Add(input);

    private static void handle(in InputEvent input)
    {
        if (input.Kind is InputEventKind.TouchBegan or InputEventKind.KeyPressed) IsAttended = true;
        switch (input.Kind)
        {
            case InputEventKind.TouchBegan:
                begin(input.Finger, input.Position);
                break;
            case InputEventKind.TouchMoved:
                if (find(input.Finger) is { } moved) move(moved, input.Position);
                break;
            case InputEventKind.TouchEnded:
                if (find(input.Finger) is not { } ended) break;
                move(ended, input.Position);
                end(ended, isCancelled: false);
                break;
            case InputEventKind.TouchCancelled:
                if (find(input.Finger) is { } cancelled) end(cancelled, isCancelled: true);
                break;
            case InputEventKind.MouseMoved:
                MousePosition = input.Position;
                for (var i = 0; i < fingers.Count; i++)
                    if (fingers[i].Id < 0) move(fingers[i], input.Position);
                break;
            case InputEventKind.MouseLeft:
                MousePosition = null;
                break;
            case InputEventKind.WheelTurned:
                Wheel += input.Amount;
                break;
            case InputEventKind.KeyPressed:
                if (!heldKeys.Add(input.Key)) break;
                keysPressedNow.Add(input.Key);
                raise(KeyPressed, input.Key);
                break;
            case InputEventKind.KeyReleased:
                heldKeys.Remove(input.Key);
                break;
            case InputEventKind.AllReleased:
                while (fingers.Count > 0) end(fingers[0], isCancelled: true);
                heldKeys.Clear();
                IsAttended = false;
                break;
        }
    }

    private static Finger? find(long id)
    {
        foreach (var finger in Fingers)
            if (finger.Id == id) return finger;
        return null;
    }

    private static void begin(long id, Vector2 position)
    {
        if (find(id) is { } lost) end(lost, isCancelled: true);
        IsTouchScreenUsed = id >= 0;
        if (id < 0) MousePosition = position;
        var finger = new Finger(id, position, TouchDispatcher.isOverInterface(position));
        fingers.Add(finger);
        if (fingers.Count > 1)
            foreach (var each in fingers) each.HadCompany = true;
        TouchDispatcher.begin(finger);
        raise(FingerBegan, finger);
    }

    private static void move(Finger finger, Vector2 position)
    {
        if (finger.Position == position) return;
        finger.move(position);
        TouchDispatcher.move(finger);
    }

    private static void end(Finger finger, bool isCancelled)
    {
        fingers.Remove(finger);
        var isTap = !isCancelled && finger.CouldBeTap;
        TouchDispatcher.end(finger, isCancelled);
        raise(FingerEnded, finger);
        if (isTap) raise(FingerTapped, finger);
    }

    private static void raise<T>(Action<T>? handlers, T argument)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(argument);
            }
            catch (Exception exception)
            {
                Log.exception(exception);
            }
        }
    }
}
