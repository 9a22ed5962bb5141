using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Input with its times, to be played by <see cref="Input.play"/>.</summary>
public sealed class InputRecording
{
    // Longer than a frame, so that the finger is seen lying, and short enough for a tap.
    private const double TapTime = 0.05;

    private const long ScriptedFinger = 1000;

    private readonly List<(double Time, InputEvent Input)> events = [];

    /// <summary>By time, in seconds from the start.</summary>
    public IReadOnlyList<(double Time, InputEvent Input)> Events => events;

    public void add(double time, InputEvent input)
    {
        var place = events.Count;
        while (place > 0 && events[place - 1].Time > time) place--;
        events.Insert(place, (time, input));
    }

    public void addTap(double time, Vector2 position, long finger = ScriptedFinger)
    {
        add(time, new(InputEventKind.TouchBegan, finger, position));
        add(time + TapTime, new(InputEventKind.TouchEnded, finger, position));
    }

    public void addDrag(double time, Vector2 from, Vector2 to, double duration, long finger = ScriptedFinger)
    {
        const int steps = 20;
        add(time, new(InputEventKind.TouchBegan, finger, from));
        for (var i = 1; i <= steps; i++)
        {
            var part = (float)i / steps;
            add(time + duration * part, new(InputEventKind.TouchMoved, finger, Vector2.Lerp(from, to, part)));
        }

        add(time + duration, new(InputEventKind.TouchEnded, finger, to));
    }
}
