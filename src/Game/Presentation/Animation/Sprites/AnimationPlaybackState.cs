namespace Redoubt;

/// <summary>How far an animation had come when it ended.</summary>
public readonly record struct AnimationPlaybackState(float NormalisedPlaybackFraction);
