using Silk.NET.OpenGL;

namespace Redoubt.Engine;

/// <summary>
/// Keeps the textures of pictures ready: they are read beside the game and sent to the device one a frame. Loading a scene
/// frees all that were not drawn since the load before it.
/// </summary>
internal static class PictureTextures
{
    private static readonly List<Texture> arriving = [];
    private static readonly List<Texture> present = [];
    private static int patientFrame = -1;

    /// <summary>Counts the scenes that were loaded in place of others.</summary>
    public static int SceneNumber { get; private set; }

    public static bool AreArriving => arriving.Count > 0;

    /// <summary>Nobody notices a pause in a scene's very first frame, but everybody would see its pictures come one by one.</summary>
    public static bool WaitsNow => Graphics.WaitsForPictures || Time.FrameCount <= patientFrame;

    public static void announce(Texture texture) => arriving.Add(texture);

    /// <summary>The texture has reached the device.</summary>
    public static void add(Texture texture)
    {
        arriving.Remove(texture);
        present.Add(texture);
    }

    public static void sendNext(GL gl)
    {
        for (var i = 0; i < arriving.Count; i++)
        {
            if (!arriving[i].IsRead) continue;
            arriving[i].bind(gl);
            return;
        }
    }

    public static void startScene()
    {
        for (var i = present.Count - 1; i >= 0; i--)
        {
            if (present[i].LastScene == SceneNumber) continue;
            present[i].Dispose();
            present.RemoveAt(i);
        }

        SceneNumber++;
        patientFrame = Time.FrameCount + 1;
    }

    public static void reset()
    {
        arriving.Clear();
        patientFrame = -1;
    }
}
