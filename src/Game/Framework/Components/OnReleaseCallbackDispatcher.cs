namespace Redoubt;

/// <summary>Added to an object whose release to the pool somebody wants to hear of.</summary>
public sealed class OnReleaseCallbackDispatcher : EnhancedBehaviour;
