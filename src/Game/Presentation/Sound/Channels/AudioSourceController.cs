using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The sounds of one object on one channel. Each start takes a source that is free, or else a new one. There is one
/// class for each <see cref="AudioChannel"/>.
/// </summary>
public abstract class AudioSourceController : CompRefEnhancedBehaviour
{
    private readonly List<AudioSource> audioSources = [];
    private readonly List<Tween> fades = [];

    /// <summary>For sounds started from now on, like <see cref="SpatialBlend"/>.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>0 = heard alike from everywhere, 1 = distance and direction count in full. For channels with a place only.</summary>
    public float SpatialBlend { get; set; } = 1;

    public bool IsAnyClipPlaying
    {
        get
        {
            foreach (var source in audioSources)
                if (isPlayingClip(source)) return true;
            return false;
        }
    }

    /// <summary>Real seconds until the last sound ends. Those that loop don't count, as nobody could wait for them.</summary>
    public float RemainingPlayTime
    {
        get
        {
            var longest = 0f;
            foreach (var source in audioSources)
                if (isPlayingClip(source) && !source.Loop) longest = MathF.Max(longest, source.Clip!.Length - source.PlayPosition);
            return longest;
        }
    }

    protected abstract AudioGroup Group { get; }

    protected virtual bool HasPlace => false;

    /// <summary>Those that fall silent with a pause of their kind.</summary>
    protected virtual HashSet<AudioSource>? PausedSources => null;

    /// <summary>Fade in by the real clock, for sounds that begin while the level's clock stands still.</summary>
    protected virtual bool FadesInRealTime => false;

    public AudioSource playClipOnce(AudioClip clip, float delay = 0, float fadeInTime = 0) => play(clip, false, delay, fadeInTime);

    public AudioSource playClipAndLoop(AudioClip clip, float delay = 0, float fadeInTime = 0) => play(clip, true, delay, fadeInTime);

    /// <summary>Returns the source that plays it.</summary>
    public AudioSource play(AudioClip clip, bool loop, float delay, float fadeInTime)
    {
        var index = takeSource();
        var source = audioSources[index];
        fades[index].kill();
        source.Loop = loop;
        source.Volume = Volume;
        source.SpatialBlend = HasPlace ? SpatialBlend : 0;
        source.Clip = clip;
        if (fadeInTime > 0)
        {
            source.Volume = 0;
            fades[index] = fade(source, Volume, fadeInTime).inRealTime(FadesInRealTime);
        }

        source.play(delay);
        return source;
    }

    public bool isPlaying(AudioClip clip) => findSource(clip) is not null;

    /// <summary>Like its neighbours, for the first source that holds the clip.</summary>
    public void stopClip(AudioClip? clip) => findSource(clip)?.Clip = null;

    public void pauseClip(AudioClip? clip) => findSource(clip)?.pause();

    public void unPauseClip(AudioClip? clip) => findSource(clip)?.resume();

    public void stopAll()
    {
        foreach (var source in audioSources) source.Clip = null;
    }

    /// <summary>Also goes on in a pause.</summary>
    public void fadeAllOutAudioSources(float fadePeriod)
    {
        for (var i = 0; i < audioSources.Count; i++)
        {
            var source = audioSources[i];
            if (!isPlayingClip(source)) continue;
            fades[i].kill();
            fades[i] = fade(source, 0, fadePeriod).inRealTime().onComplete(() => source.Clip = null);
        }
    }

    public override void onRelease()
    {
        base.onRelease();
        foreach (var fade in fades) fade.kill();
        stopAll();
    }

    protected override void onCreated()
    {
        base.onCreated();
        addSource();
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        PausedSources?.ExceptWith(audioSources);
    }

    private static bool isPlayingClip(AudioSource source) => source.IsPlaying || source.IsPaused;

    private static Tween fade(AudioSource source, float volume, float seconds) =>
        Tweens.to(source, static source => source.Volume, static (source, value) => source.Volume = value, volume, seconds)
            .withEase(Ease.Linear);

    private int takeSource()
    {
        for (var i = 0; i < audioSources.Count; i++)
            if (!isPlayingClip(audioSources[i])) return i;
        addSource();
        return audioSources.Count - 1;
    }

    private void addSource()
    {
        var source = SceneObject.add<AudioSource>();
        source.Group = Group;
        if (HasPlace) source.VolumeByDistance = AudioManager.AudioMixerSettings.SfxVolumeWithDistanceCurve;
        audioSources.Add(source);
        fades.Add(default);
        PausedSources?.Add(source);
    }

    private AudioSource? findSource(AudioClip? clip)
    {
        if (clip is null) return null;
        foreach (var source in audioSources)
            if (source.Clip == clip && isPlayingClip(source)) return source;
        return null;
    }
}
