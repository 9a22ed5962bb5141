namespace Redoubt.Engine;

/// <summary>The game's one mixer and what drives it: a sound device, or the frame's time where there is none.</summary>
public static class AudioSystem
{
    private static AudioOutput? output;
    private static AudioRecorder? recorder;

    public static AudioMixer Mixer { get; private set; } = new();

    /// <summary>Opens the sound device. Without one the game goes on in silence.</summary>
    public static void open()
    {
        if (output is not null) return;
        output = AudioOutput.tryOpen(Mixer, out var reason);
        if (output is null)
            Log.warning($"No sound: {reason}");
    }

    /// <summary>Writes all that would be heard to a WAV file, instead of playing it.</summary>
    public static void record(string path) => recorder = new AudioRecorder(Mixer, path);

    /// <summary>Closes the sound device or the recording; from then on <see cref="update"/> keeps the time.</summary>
    public static void close()
    {
        recorder?.Dispose();
        recorder = null;
        output?.Dispose();
        output = null;
    }

    /// <summary>Once a frame, with the seconds that it took.</summary>
    internal static void update(float seconds)
    {
        AudioSource.placeAll(Mixer.IsHeard);
        if (recorder is not null)
            recorder.write(seconds);
        else if (output is null)
            Mixer.advance(seconds);
    }

    /// <summary>Forgets all voices and groups.</summary>
    internal static void reset()
    {
        close();
        AudioListener.reset();
        AudioSource.reset();
        Mixer = new AudioMixer();
    }
}
