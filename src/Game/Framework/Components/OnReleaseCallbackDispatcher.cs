namespace Redoubt;

/// <summary>Lets others listen for the release of its object to the pool.</summary>
public sealed class OnReleaseCallbackDispatcher : EnhancedBehaviour;
