using System.Numerics;

namespace Redoubt.Engine;

public static partial class Input
{
    private const double RoundingError = 0.0001;

    private static readonly List<(InputRecording Recording, double Start, int Next)> playing = [];

    /// <summary>Does it all, at its times from now on, beside what the player does himself.</summary>
    public static void play(InputRecording recording) => playing.Add((recording, Time.Real, 0));

    /// <summary>Puts a finger down now and lifts it in the next frame.</summary>
    public static void tap(Vector2 position)
    {
        var tap = new InputRecording();
        tap.addTap(0, position);
        play(tap);
    }

    private static void playRecordings()
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var (recording, start, next) = playing[i];
            var events = recording.Events;
            while (next < events.Count && start + events[next].Time <= Time.Real + RoundingError) add(events[next++].Input);
            if (next == events.Count) playing.RemoveAt(i);
            else playing[i] = (recording, start, next);
        }
    }
}
