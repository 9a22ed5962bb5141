namespace Redoubt;

/// <summary>The player's volumes in decibels, as they are saved.</summary>
public sealed class AudioSettings
{
    public int settingVersion;
    public float soundEffectsVolume;
    public float musicVolume;
    public float voiceVolume;
}
