/*
 * Shows a master volume on a slider and writes each move back. The base class converts between
 * decibels and slider values, and each subclass only names the AudioManager property it reads and
 * sets.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets the slider of its object set one of the master volumes.</summary>
public abstract class VolumeSliderButton : InjectableEnhancedBehaviour
{
    [InjectComponent] private Slider slider = null!;

    /// <summary>In decibels.</summary>
    protected abstract float Volume { get; set; }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Silent and before the handler is added, so that showing the volume doesn't set it again
        // through two conversions.
        slider.setSilently(AudioManager.convertDbToSliderValue(Volume));
        // Takes effect with each move; nothing is saved here.
        slider.Changed += value => Volume = AudioManager.convertSliderValueToDb(value);
    }
}

public sealed class SfxVolumeSliderButton : VolumeSliderButton
{
    protected override float Volume
    {
        get => AudioManager.SoundEffectsMasterVolume;
        set => AudioManager.SoundEffectsMasterVolume = value;
    }
}

public sealed class MusicVolumeSliderButton : VolumeSliderButton
{
    protected override float Volume
    {
        get => AudioManager.MusicMasterVolume;
        set => AudioManager.MusicMasterVolume = value;
    }
}

public sealed class VoiceVolumeSliderButton : VolumeSliderButton
{
    protected override float Volume
    {
        get => AudioManager.VoiceMasterVolume;
        set => AudioManager.VoiceMasterVolume = value;
    }
}
