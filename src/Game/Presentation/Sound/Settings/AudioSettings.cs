namespace Redoubt;

/// <summary>The player's volumes in decibels, as they are saved.</summary>
public sealed record AudioSettings : ISavedRecord
{
    public static string FileName => "as.dat";

    public int SettingVersion { get; init; }

    public float SoundEffectsVolume { get; init; }

    public float MusicVolume { get; init; }

    public float VoiceVolume { get; init; }
}
