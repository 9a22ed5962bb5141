using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Plays one clip at a time from the place of its object. Falls silent for good when it or its object is switched off.
/// </summary>
public sealed class AudioSource : Component
{
    // A sound at the listener's side is still heard a little on the other ear.
    private const float WidestPan = 0.8f;
    private static readonly List<AudioSource> playing = [];
    private readonly AudioVoice voice = new(AudioSystem.Mixer);
    private bool isListed;

    /// <summary>The clip to play. Changing it stops the source.</summary>
    public AudioClip? Clip
    {
        get => voice.Clip;
        set => voice.Clip = value;
    }

    public bool Loop
    {
        get => voice.Loop;
        set => voice.Loop = value;
    }

    /// <summary>A factor from 0 to 1, before distance and groups.</summary>
    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            placeSound();
        }
    } = 1;

    /// <summary>Speed of playing, which also raises or lowers the tone.</summary>
    public float Pitch
    {
        get => voice.Pitch;
        set => voice.Pitch = value;
    }

    /// <summary>−1 = left, 1 = right, on top of what the place in the scene gives.</summary>
    public float StereoPan { get; set; }

    /// <summary>0 = the same everywhere, 1 = distance and direction count in full.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>Distance from the listener to a volume factor; none = the same at any distance.</summary>
    public Curve? VolumeByDistance { get; set; }

    public AudioGroup Group
    {
        get => voice.Group;
        set => voice.Group = value;
    }

    /// <summary>True from the moment a start is asked for, scheduled or not, until the end, a stop or a pause.</summary>
    public bool IsPlaying => voice.IsPlaying;

    public bool IsPaused => voice.IsPaused;

    /// <summary>Seconds from the clip's start to what sounds now; 0 before the start and after the end.</summary>
    public float PlayPosition
    {
        get => voice.Position;
        set => voice.Position = value;
    }

    /// <summary>Plays the clip from its start, after a delay in seconds on the mixer's clock.</summary>
    public void play(float delay = 0)
    {
        if (!IsActiveAndEnabled)
        {
            if (Log.IsDevelopment)
                Log.warning("A sound source that is switched off can't play", this);
            return;
        }
        placeSound();
        voice.play(delay);
        list();
    }

    /// <summary>Holds the sound where it is; of a start still to come the remaining delay is kept.</summary>
    public void pause() => voice.pause();

    public void resume()
    {
        voice.resume();
        list();
    }

    public void stop() => voice.stop();

    /// <summary>Once a frame, when everything has moved: most sources are silent and cost nothing.</summary>
    internal static void placeAll(bool areHeard)
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var source = playing[i];
            if (source.IsPlaying)
            {
                if (areHeard) source.placeSound();
                continue;
            }

            // A paused one comes back when it goes on.
            source.isListed = false;
            playing[i] = playing[^1];
            playing.RemoveAt(playing.Count - 1);
        }
    }

    internal static void reset() => playing.Clear();

    protected internal override void onDisabled() => voice.stop();

    private void list()
    {
        if (isListed) return;
        isListed = true;
        playing.Add(this);
    }

    private void placeSound()
    {
        var volume = Volume;
        var pan = StereoPan;
        var cutOff = AudioVoice.FullRange;
        if (SpatialBlend > 0 && SceneObject is not null && AudioListener.Current is { } listener)
        {
            var away = Transform.Position - listener.Transform.Position;
            var distance = away.Length();
            if (VolumeByDistance is not null)
                volume *= float.Lerp(1, VolumeByDistance.evaluate(distance), SpatialBlend);
            if (distance > 0)
                pan += WidestPan * SpatialBlend * Vector3.Dot(away, listener.Transform.Right) / distance;
            if (getComponent<AudioLowPassFilter>() is { Enabled: true } filter)
                cutOff = filter.findCutOff(distance);
        }
        voice.Volume = volume;
        voice.Pan = pan;
        voice.CutOff = cutOff;
    }
}
