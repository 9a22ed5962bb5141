/*
 * Holds the mixer settings and three sets of audio sources in static state, which a reset of the
 * game loop clears, while the limits for sound classes belong to the instance. Saved volumes are
 * applied at the first activation and again whenever the saved data is deleted. A sound with
 * global rules asks canPlayBasedOnGlobalRules before it starts; the answer also books the start,
 * so it must be asked once for each start and not as a mere query.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What all sounds share: volumes, the pause, the listener's place, and the limits for whole classes of sounds.</summary>
public sealed class AudioManager : SingletonManager
{
    internal static readonly HashSet<AudioSource> sfxAudioSources = [];
    internal static readonly HashSet<AudioSource> uiAudioSources = [];
    internal static readonly HashSet<AudioSource> voiceAudioSources = [];

    private static SharedAudioMixerSettings? audioMixerSettings;

    private readonly Dictionary<AudioClass, PerFrameTracker> audioClassToPerFrameTracker = [];
    private readonly Dictionary<AudioClass, float> audioClassToNextAllowedPlaybackTime = [];

    /// <summary>
    /// A static constructor runs once, so the handler is registered a single time however many
    /// managers come and go.
    /// </summary>
    static AudioManager() => GameLoop.Resetting += forgetMixer;

    /// <summary>
    /// Made at the first use, and again at the first use after a reset.
    /// </summary>
    public static SharedAudioMixerSettings AudioMixerSettings => audioMixerSettings ??= new();

    /// <summary>In decibels, like the other two; 0 is the full volume.</summary>
    public static float SoundEffectsMasterVolume
    {
        get => AudioMixerSettings.SfxMasterAudioMixerGroup.Volume;
        set => AudioMixerSettings.SfxMasterAudioMixerGroup.Volume = value;
    }

    public static float MusicMasterVolume
    {
        get => AudioMixerSettings.MusicAudioMixerGroup.Volume;
        set => AudioMixerSettings.MusicAudioMixerGroup.Volume = value;
    }

    public static float VoiceMasterVolume
    {
        get => AudioMixerSettings.VoiceAudioMixerGroup.Volume;
        set => AudioMixerSettings.VoiceAudioMixerGroup.Volume = value;
    }

    /// <summary>From 0 for silence to 1 for the full volume.</summary>
    public static float convertDbToSliderValue(float decibels) =>
        decibels <= AudioGroup.SilentDecibels ? 0 : MathF.Pow(10, decibels / 20);

    /// <summary>
    /// A value of 0.1 gives -20 decibels, and 0 gives minus infinity, which is raised to the silent
    /// level. The value must not be negative: its logarithm is NaN, which the maximum passes on.
    /// </summary>
    public static float convertSliderValueToDb(float value) => MathF.Max(20 * MathF.Log10(value), AudioGroup.SilentDecibels);

    public void pauseSfx() => pause(sfxAudioSources);

    public void unpauseSfx() => resume(sfxAudioSources);

    public void pauseVoice() => pause(voiceAudioSources);

    public void unpauseVoice() => resume(voiceAudioSources);

    public void pauseUI() => pause(uiAudioSources);

    public void unpauseUI() => resume(uiAudioSources);

    public static AudioSettings getCurrentAudioSettings() => new()
    {
        SettingVersion = SharedAudioMixerSettings.AudioSettingsVersion,
        SoundEffectsVolume = SoundEffectsMasterVolume,
        MusicVolume = MusicMasterVolume,
        VoiceVolume = VoiceMasterVolume,
    };

    /// <summary>Takes over saved volumes; without any, or with those of another version, all are at their full volume.</summary>
    public static void applyAudioSettings(AudioSettings? saved)
    {
        // A missing save yields null here, which differs from the version, so one test covers both
        // cases and the lines below have settings to read.
        if (saved?.SettingVersion != SharedAudioMixerSettings.AudioSettingsVersion) saved = new AudioSettings();
        VoiceMasterVolume = saved.VoiceVolume;
        MusicMasterVolume = saved.MusicVolume;
        SoundEffectsMasterVolume = saved.SoundEffectsVolume;
    }

    /// <summary>
    /// Where the battle is heard from: above the point that the camera looks at, and higher the farther the view is zoomed
    /// out.
    /// </summary>
    public Vector3 getCameraAudioProxyPosition(Vector3 cameraPosition, Vector3 cameraForward, float fractionZoomedOut)
    {
        var level = SceneManager.Instance;
        // A view that doesn't meet the ground leaves no point to hear from, so the camera's own
        // place serves instead.
        if (level.getPositionOnGround(cameraPosition, cameraForward) is not { } seen)
        {
            logError("Ray from camera did not hit ground plane");
            return cameraPosition;
        }

        var height = SharedAudioMixerSettings.CameraAudioSourceDepthRange.getFractionalValue(fractionZoomedOut);
        return seen + level.BaseUpVector * height;
    }

    /// <summary>Whether one more sound of the class may start now; if so, it counts as started.</summary>
    public bool canPlayBasedOnGlobalRules(GlobalAudioPlaybackRules rules, AudioClip clip)
    {
        // Rules without a number for the frame skip the count altogether, neither checking nor
        // raising it.
        if (rules.MaxNumberStartPerFrame is { } most && !countStart(rules.AudioClass, most)) return false;
        var now = TimeManager.TimeSinceLevelLoaded;
        // A class without an entry reads as 0 and is free. The test is strict, so a sound may
        // start at the very moment the hold ends.
        if (audioClassToNextAllowedPlaybackTime.GetValueOrDefault(rules.AudioClass) > now) return false;
        // The longer hold wins: with 0.5 seconds and a clip of 2 seconds that must complete, a
        // start at 10 blocks the class until 12. With neither, nothing is written.
        var hold = MathF.Max(rules.SuppressPlaybackBeforeSeconds ?? 0, rules.SuppressUntilComplete ? clip.Length : 0);
        if (hold > 0) audioClassToNextAllowedPlaybackTime[rules.AudioClass] = now + hold;
        return true;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        loadAudioSettings();
        // Loads again after a deletion, so that the volumes in force don't outlast the data they
        // came from.
        PersistenceManager.OnSerialisedDataDeletedCallback.add(loadAudioSettings);
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        // The callback would otherwise keep the handler after the manager is gone, and the next
        // manager would add it a second time.
        PersistenceManager.OnSerialisedDataDeletedCallback.remove(loadAudioSettings);
    }

    private static void loadAudioSettings() => applyAudioSettings(PersistenceManager.load<AudioSettings>());

    private static void pause(HashSet<AudioSource> sources)
    {
        foreach (var source in sources)
        {
            // What is silent already shall stay so.
            if (source.IsPlaying) source.pause();
            else source.Clip = null;
        }
    }

    private static void resume(HashSet<AudioSource> sources)
    {
        // Reaches sources that were silent at the pause too; they have lost their clip there, so
        // they have nothing to take up again.
        foreach (var source in sources) source.resume();
    }

    private static void forgetMixer()
    {
        audioMixerSettings = null;
        sfxAudioSources.Clear();
        voiceAudioSources.Clear();
        uiAudioSources.Clear();
    }

    private bool countStart(AudioClass audioClass, int most)
    {
        if (!audioClassToPerFrameTracker.TryGetValue(audioClass, out var tracker))
            audioClassToPerFrameTracker[audioClass] = tracker = new();
        // With a limit of 2, two calls raise the count to 1 and 2; a third is refused and leaves
        // it at 2.
        if (tracker.Count >= most) return false;
        tracker.Count++;
        return true;
    }
}
