using Redoubt.Engine;

namespace Redoubt;

/// <summary>The groups of the mixer, and how sounds of the battlefield change with the listener's distance.</summary>
public sealed class SharedAudioMixerSettings
{
    private const float FarAway = 18;
    private const float FarAwayVolume = 0.05f;
    private const float CrowdGap = 0.08f;
    private const float CrowdPitchSpread = 0.06f;
    private const float CrowdLevel = -23;
    private const float BattleLevel = -18;
    private const float VoiceLevel = -16;

    // Towers and monsters have to let an explosion through, and so has the music.
    private const float CrowdStepsBack = 8;
    private const float MusicStepsBack = 5;
    private const int MostShotsAtOnce = 5;
    private const int MostCriesAtOnce = 6;

    public SharedAudioMixerSettings()
    {
        var mixer = AudioSystem.Mixer;
        SfxMasterAudioMixerGroup = mixer.addGroup("sfxMasterVolume");
        TurretFxAudioMixerGroup = mixer.addGroup("turrets", SfxMasterAudioMixerGroup);
        MonsterSfxAudioMixerGroup = mixer.addGroup("monsters", SfxMasterAudioMixerGroup);
        UIAudioMixerGroup = mixer.addGroup("interface", SfxMasterAudioMixerGroup);
        MusicAudioMixerGroup = mixer.addGroup("musicMasterVolume");
        VoiceAudioMixerGroup = mixer.addGroup("voiceMasterVolume");
        foreach (var group in (ReadOnlySpan<AudioGroup>)[SfxMasterAudioMixerGroup, TurretFxAudioMixerGroup, MonsterSfxAudioMixerGroup])
            (group.SmallestGap, group.PitchSpread) = (CrowdGap, CrowdPitchSpread);
        (TurretFxAudioMixerGroup.MostAtOnce, MonsterSfxAudioMixerGroup.MostAtOnce) = (MostShotsAtOnce, MostCriesAtOnce);
        // Fast forward brings four times as many shots, and the music should still be heard. Buttons are no part of the battle.
        mixer.holdLevel(SfxMasterAudioMixerGroup, BattleLevel);
        mixer.holdLevel(TurretFxAudioMixerGroup, CrowdLevel);
        mixer.holdLevel(MonsterSfxAudioMixerGroup, CrowdLevel);
        mixer.holdLevel(VoiceAudioMixerGroup, VoiceLevel);
        mixer.holdLevel(UIAudioMixerGroup, 0);
        mixer.holdLevel(MusicAudioMixerGroup, 0);
        mixer.stepBack(TurretFxAudioMixerGroup, SfxMasterAudioMixerGroup, CrowdStepsBack);
        mixer.stepBack(MonsterSfxAudioMixerGroup, SfxMasterAudioMixerGroup, CrowdStepsBack);
        mixer.stepBack(MusicAudioMixerGroup, SfxMasterAudioMixerGroup, MusicStepsBack);
        SfxVolumeWithDistanceCurve = createCurve(AudioVolumeFlatZoneDepthFraction, AudioVolumeFractionWithDistance, FarAwayVolume);
        SfxLowPassFilterCurve = createCurve(
            AudioLowPassFlatZoneDepthFraction, AudioLowPassFractionWithDistance, AudioLowPassFractionWithDistance.Min);
    }

    /// <summary>How high the listener is above the battlefield, from the closest to the farthest view.</summary>
    public static Range CameraAudioSourceDepthRange { get; } = new(3, 8);

    /// <summary>Saved volumes of another version are dropped.</summary>
    public static int AudioSettingsVersion => 1;

    public AudioGroup SfxMasterAudioMixerGroup { get; }

    public AudioGroup TurretFxAudioMixerGroup { get; }

    public AudioGroup MonsterSfxAudioMixerGroup { get; }

    public AudioGroup UIAudioMixerGroup { get; }

    public AudioGroup MusicAudioMixerGroup { get; }

    public AudioGroup VoiceAudioMixerGroup { get; }

    public Curve SfxVolumeWithDistanceCurve { get; }

    /// <summary>The share of the audible frequencies that is let through.</summary>
    public Curve SfxLowPassFilterCurve { get; }

    /// <summary>The share of the range, at each of its ends, in which nothing changes.</summary>
    private static float AudioVolumeFlatZoneDepthFraction => 0.2f;

    private static float AudioLowPassFlatZoneDepthFraction => 0.2f;

    /// <summary>From the far end to the near one.</summary>
    private static Range AudioVolumeFractionWithDistance => new(0.45f, 1);

    private static Range AudioLowPassFractionWithDistance => new(0.25f, 1);

    private static Curve createCurve(float flatZone, Range fractions, float farAway)
    {
        var depth = CameraAudioSourceDepthRange;
        var flat = depth.Size * flatZone;
        return new((0, 1), (depth.Min + flat, fractions.Max), (depth.Max - flat, fractions.Min), (FarAway, farAway));
    }
}
