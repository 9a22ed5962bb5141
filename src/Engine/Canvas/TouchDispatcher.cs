/*
 * Answers false for every position and does nothing on a finger's begin, move and end, on a frame
 * or on a reset.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Carries fingers to the interface below them.</summary>
internal static class TouchDispatcher
{
    public static bool isOverInterface(Vector2 position) => false;

    public static void begin(Finger finger)
    {
    }

    public static void move(Finger finger)
    {
    }

    public static void end(Finger finger, bool isCancelled)
    {
    }

    public static void runFrame()
    {
    }

    public static void reset()
    {
    }
}
