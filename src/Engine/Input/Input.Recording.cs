using System.Numerics;

namespace Redoubt.Engine;

public static partial class Input
{
    private const double RoundingError = 0.0001;

    private static readonly List<(InputRecording Recording, double Start, int Next)> playing = [];
    private static InputRecording? recorded;
    private static double recordingStart;

    /// <summary>From now on everything the player does is written down, until <see cref="stopRecording"/>.</summary>
    public static InputRecording record()
    {
        recordingStart = Time.Real;
        return recorded = new InputRecording();
    }

    public static void stopRecording() => recorded = null;

    /// <summary>Does it all again, at the same distances in real time, beside what the player does himself.</summary>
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
