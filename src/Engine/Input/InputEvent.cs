using System.Numerics;

namespace Redoubt.Engine;

public enum InputEventKind
{
    TouchBegan,
    TouchMoved,
    TouchEnded,

    /// <summary>The system took the finger away: neither a tap nor a click.</summary>
    TouchCancelled,
    MouseMoved,
    WheelTurned,
    KeyPressed,
    KeyReleased,
    MouseLeft,
    AllReleased,
}

/// <summary>One thing that the player did. Positions are pixels from the lower left corner of the screen.</summary>
public readonly record struct InputEvent(
    InputEventKind Kind, long Finger = 0, Vector2 Position = default, float Amount = 0, Key Key = Key.None);
