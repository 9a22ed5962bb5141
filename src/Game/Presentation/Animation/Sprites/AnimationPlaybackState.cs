namespace Redoubt;

/// <summary>How far an animation had come when it ended.</summary>
public readonly record struct AnimationPlaybackState(float NormalisedPlaybackFraction)
{
    /// <summary>It was not cut short.</summary>
    public bool IsAnimationComplete => NormalisedPlaybackFraction > 0.99f;
}
