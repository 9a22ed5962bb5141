namespace Redoubt;

/// <summary>What to show while a unit is in a kind of state.</summary>
public sealed record StateTypeToRotationAnimationMapping(Type State, RotationSpriteAnimations RotationSpriteAnimations);
