namespace Redoubt;

/// <summary>Limits for all sounds of a class together. Made once and shared by them.</summary>
public sealed record GlobalAudioPlaybackRules(AudioClass AudioClass)
{
    public int? MaxNumberStartPerFrame { get; init; }

    /// <summary>After a start the class is silent for so many seconds.</summary>
    public float? SuppressPlaybackBeforeSeconds { get; init; }

    /// <summary>After a start the class is silent until the clip has ended.</summary>
    public bool SuppressUntilComplete { get; init; }
}
