namespace Redoubt;

/// <summary>An action for the moment when a play reaches a frame; it runs once.</summary>
public readonly record struct AnimationFrameCallback(int FrameIndex, Action Callback);
