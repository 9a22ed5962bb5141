namespace Redoubt.Engine;

/// <summary>The game's one mixer and what drives it: a sound device, or the frame's time where there is none.</summary>
public static class AudioSystem
{
    private static AudioOutput? output;

    public static AudioMixer Mixer { get; private set; } = new();

    /// <summary>True while a sound device plays the mixer.</summary>
    public static bool HasDevice => output is not null;

    /// <summary>Opens the sound device. Without one the game goes on in silence.</summary>
    public static void open()
    {
        if (output is not null)
            return;
        output = AudioOutput.tryOpen(Mixer, out var reason);
        if (output is null)
            Log.warning($"No sound: {reason}");
    }

    /// <summary>Closes the sound device; from then on <see cref="update"/> keeps the time.</summary>
    public static void close()
    {
        output?.Dispose();
        output = null;
    }

    /// <summary>Once a frame, with the seconds that it took.</summary>
    internal static void update(float seconds)
    {
        if (output is null)
            Mixer.advance(seconds);
    }

    /// <summary>Forgets all voices and groups.</summary>
    internal static void reset()
    {
        close();
        AudioListener.reset();
        Mixer = new AudioMixer();
    }
}
