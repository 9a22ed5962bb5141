namespace Redoubt.Engine;

/// <summary>
/// A sound that can be played. Its length is known at once, with or without a sound device; the samples are
/// decoded in the background when they are first wanted. A file that is missing or no sound gives one error
/// line and sounds as a short beep.
/// </summary>
public sealed class AudioClip
{
    public const int SampleRate = OpusFile.SampleRate;
    private readonly Lock sync = new();
    // None for samples made at run time.
    private string? path;
    private volatile short[]? samples;
    private int channels;
    private int frames;
    private volatile int decodedFrames;
    private volatile bool isOpened;
    private bool isDecoding;

    private AudioClip(string name, string? path)
    {
        Name = name;
        this.path = path;
    }

    public string Name { get; }

    /// <summary>Seconds from start to end at normal pitch.</summary>
    public float Length => (float)Frames / SampleRate;

    /// <summary>Samples of one channel from start to end.</summary>
    public int Frames
    {
        get
        {
            open();
            return frames;
        }
    }

    public int Channels
    {
        get
        {
            open();
            return channels;
        }
    }

    /// <summary>How many frames from the start can be played already.</summary>
    internal int DecodedFrames => decodedFrames;

    /// <summary>The interleaved samples, valid up to <see cref="DecodedFrames"/>.</summary>
    internal short[]? Samples => samples;

    /// <summary>A clip of a file; relative paths count from the program's folder. The file is not touched yet.</summary>
    public static AudioClip fromFile(string path) =>
        new(Path.GetFileNameWithoutExtension(path), Path.Combine(AppContext.BaseDirectory, path));

    /// <summary>A clip of interleaved samples made at run time.</summary>
    public static AudioClip fromSamples(string name, ReadOnlySpan<float> samples, int channels = 1)
    {
        var clip = new AudioClip(name, null);
        clip.setSamples(samples, channels);
        return clip;
    }

    /// <summary>Starts decoding in the background, so that a later start sounds without delay.</summary>
    public void preload()
    {
        open();
        lock (sync)
        {
            if (isDecoding || decodedFrames == frames) return;
            isDecoding = true;
        }
        ThreadPool.UnsafeQueueUserWorkItem(static clip => clip.decode(), this, false);
    }

    /// <summary>Frees the decoded samples once nothing plays them any more; the next start decodes anew.</summary>
    public void unload()
    {
        lock (sync)
        {
            if (path is null || isDecoding || samples is not { } unused) return;
            decodedFrames = 0;
            samples = null;
            SampleMemory.giveBack(unused);
        }
    }

    /// <summary>Decodes to the end before it returns.</summary>
    internal void load()
    {
        preload();
        while (decodedFrames < frames)
            Thread.Sleep(1);
    }

    public override string ToString() => Name;

    /// <summary>Finds the length. For the game's thread: whoever mixes must not wait for files.</summary>
    internal void open()
    {
        if (isOpened) return;
        lock (sync)
        {
            if (isOpened) return;
            try
            {
                (channels, frames) = OpusFile.readLength(path!);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
            {
                reportBroken(error);
                path = null;
                setBeep();
            }
            isOpened = true;
        }
    }

    private void decode()
    {
        var decoded = SampleMemory.take(frames * channels);
        samples = decoded;
        try
        {
            new OpusFile(File.ReadAllBytes(path!)).decode(decoded, ready => decodedFrames = ready);
        }
        catch (Exception error)
        {
            reportBroken(error);
        }
        // What a damaged file still lacks stays silent.
        lock (sync)
        {
            decodedFrames = frames;
            isDecoding = false;
        }
    }

    private void reportBroken(Exception error) =>
        Log.error($"Can't play the sound \"{path}\": {(File.Exists(path) ? error.Message : "no such file")}");

    private void setBeep()
    {
        var beep = new float[SampleRate / 5];
        for (var i = 0; i < beep.Length; i++)
        {
            var fade = Math.Min(1, Math.Min(i, beep.Length - i) / 480f);
            beep[i] = 0.1f * fade * MathF.Sin(i * MathF.Tau * 880 / SampleRate);
        }
        setSamples(beep, 1);
    }

    private void setSamples(ReadOnlySpan<float> values, int channelCount)
    {
        var converted = new short[values.Length];
        for (var i = 0; i < values.Length; i++)
            converted[i] = (short)MathF.Round(Math.Clamp(values[i], -1, 1) * short.MaxValue);
        samples = converted;
        channels = channelCount;
        frames = values.Length / channelCount;
        decodedFrames = frames;
        isOpened = true;
    }
}
