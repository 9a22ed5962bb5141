namespace Redoubt.Engine;

/// <summary>
/// One player in the mixer: holds a clip and how it is to sound. All members are for the game's thread; the
/// mixing thread reads the sounding values as they are and answers with its position.
/// </summary>
public sealed class AudioVoice
{
    /// <summary>A cut-off at or above this frequency leaves the sound as it is.</summary>
    public const float FullRange = 20000;
    private readonly AudioMixer mixer;
    private AudioClip? clip;
    private State state;
    private int playId;
    private int firstFrame;
    private volatile float volume = 1;
    private volatile float pan;
    private volatile float pitch = 1;
    private volatile float cutOff = FullRange;
    private volatile bool loop;
    private volatile AudioGroup group;
    // Play id in the upper half, frame in the lower; a frame of −1 says that this play has ended.
    private long progress;

    public AudioVoice(AudioMixer mixer)
    {
        this.mixer = mixer;
        group = mixer.Master;
    }

    private enum State
    {
        Stopped,
        Playing,
        Paused,
    }

    /// <summary>The clip to play. Changing it stops the voice.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (ReferenceEquals(clip, value)) return;
            stop();
            clip = value;
        }
    }

    public bool Loop
    {
        get => loop;
        set => loop = value;
    }

    // One value that is no number would spoil the whole mix for good, so none gets past here.

    /// <summary>A factor, 1 = as recorded.</summary>
    public float Volume
    {
        get => volume;
        set => volume = value > 0 ? value : 0;
    }

    /// <summary>−1 = left, 1 = right.</summary>
    public float Pan
    {
        get => pan;
        set => pan = float.IsNaN(value) ? 0 : Math.Clamp(value, -1, 1);
    }

    /// <summary>Speed of playing, which also raises or lowers the tone.</summary>
    public float Pitch
    {
        get => pitch;
        set => pitch = float.IsNaN(value) ? 1 : Math.Clamp(value, 0.01f, 16);
    }

    /// <summary>Frequencies above this many hertz are dampened.</summary>
    public float CutOff
    {
        get => cutOff;
        set => cutOff = value > 20 ? value : 20;
    }

    public AudioGroup Group
    {
        get => group;
        set => group = value;
    }

    /// <summary>True from the moment a start is asked for, scheduled or not, until the end, a stop or a pause.</summary>
    public bool IsPlaying => state == State.Playing && !HasEnded;

    public bool IsPaused => state == State.Paused && !HasEnded;

    /// <summary>Seconds from the clip's start to what sounds now; 0 before the start and after the end.</summary>
    public float Position
    {
        get
        {
            if (state == State.Stopped) return 0;
            var now = Volatile.Read(ref progress);
            var frame = (int)(now >> 32) == playId ? Math.Max((int)now, 0) : firstFrame;
            return (float)frame / AudioClip.SampleRate;
        }
        set
        {
            if (clip is null || (!IsPlaying && !IsPaused)) return;
            var wasPaused = IsPaused;
            start(mixer.Now, Math.Clamp((int)(value * AudioClip.SampleRate), 0, clip.Frames - 1));
            if (wasPaused)
                pause();
        }
    }

    private bool HasEnded
    {
        get
        {
            var now = Volatile.Read(ref progress);
            return (int)(now >> 32) == playId && (int)now < 0;
        }
    }

    /// <summary>Plays the clip from its start, after a delay in seconds on the mixer's clock.</summary>
    public void play(float delay = 0)
    {
        if (clip is not null)
            start(mixer.Now + (long)(Math.Max(delay, 0) * (double)AudioClip.SampleRate), 0);
    }

    public void stop()
    {
        if (state == State.Stopped) return;
        state = State.Stopped;
        mixer.send(new AudioCommand(AudioCommandKind.Stop, this));
    }

    /// <summary>Holds the voice where it is; of a start still to come the remaining delay is kept.</summary>
    public void pause()
    {
        if (!IsPlaying) return;
        state = State.Paused;
        mixer.send(new AudioCommand(AudioCommandKind.Pause, this));
    }

    public void resume()
    {
        if (state != State.Paused) return;
        state = State.Playing;
        mixer.send(new AudioCommand(AudioCommandKind.Resume, this));
    }

    /// <summary>The mixing thread tells where it is; −1 = ended.</summary>
    internal void report(int id, int frame) => Volatile.Write(ref progress, ((long)id << 32) | (uint)frame);

    private void start(long time, int frame)
    {
        playId++;
        firstFrame = frame;
        state = State.Playing;
        clip!.open();
        if (mixer.IsHeard)
            clip.preload();
        mixer.send(new AudioCommand(AudioCommandKind.Start, this, clip, playId, frame, time));
    }
}
