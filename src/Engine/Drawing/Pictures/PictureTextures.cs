using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Redoubt.Engine;

/// <summary>
/// Keeps the textures of pictures ready: they are read beside the game, a few ahead, and sent to the device between frames.
/// A scene's pictures go with it, unless a younger one has asked for them too.
/// </summary>
internal static class PictureTextures
{
    /// <summary>How long a frame may be held up for pictures that have been read.</summary>
    private const double MillisecondsPerFrame = 4;

    // Each takes up to 50 MB until it has arrived.
    private static readonly int mostAhead = Math.Clamp(Environment.ProcessorCount, 2, 8);

    private static readonly List<Texture> arriving = [];
    private static readonly List<Texture> present = [];
    private static int patientFrame = -1;

    /// <summary>Counts the scenes that were built.</summary>
    public static int SceneNumber { get; private set; }

    public static bool AreArriving => arriving.Count > 0;

    /// <summary>Bytes that all pictures take on the graphics device.</summary>
    public static long DeviceMemory => present.Sum(texture => texture.DeviceMemory);

    /// <summary>Nobody notices a pause in a scene's very first frame, but everybody would see its pictures come one by one.</summary>
    public static bool WaitsNow => Graphics.WaitsForPictures || Time.FrameCount <= patientFrame;

    public static void announce(Texture texture)
    {
        if (arriving.Contains(texture)) return;
        arriving.Add(texture);
        readAhead();
    }

    public static bool isArriving(Texture texture) => arriving.Contains(texture);

    public static void free(Texture texture)
    {
        arriving.Remove(texture);
        present.Remove(texture);
        texture.stopReading();
        texture.Dispose();
        readAhead();
    }

    /// <summary>The texture has reached the device.</summary>
    public static void add(Texture texture)
    {
        arriving.Remove(texture);
        present.Add(texture);
        readAhead();
    }

    public static void send(GL gl)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < arriving.Count; i++)
        {
            if (!arriving[i].IsRead) continue;
            arriving[i--].bind(gl);
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds > MillisecondsPerFrame) return;
        }
    }

    /// <summary>A scene is about to be built: what is asked for from now on is for its sake.</summary>
    public static int startScene(bool replacesAll)
    {
        if (replacesAll) patientFrame = Time.FrameCount + 1;
        return ++SceneNumber;
    }

    /// <summary>Frees all that was asked for only before the oldest scene that is left.</summary>
    public static void freeOlderThan(int sceneNumber)
    {
        arriving.RemoveAll(texture => !texture.IsBeingRead && texture.SceneNumber < sceneNumber);
        for (var i = present.Count - 1; i >= 0; i--)
        {
            if (present[i].SceneNumber >= sceneNumber) continue;
            present[i].Dispose();
            present.RemoveAt(i);
        }
    }

    public static void reset()
    {
        arriving.Clear();
        patientFrame = -1;
    }

    private static void readAhead()
    {
        var ahead = 0;
        foreach (var texture in arriving)
        {
            if (!texture.IsBeingRead) texture.startReading();
            if (++ahead == mostAhead) return;
        }
    }
}
