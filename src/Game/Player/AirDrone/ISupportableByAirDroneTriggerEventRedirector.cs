namespace Redoubt;

/// <summary>Tells a drone whom it flies over.</summary>
public sealed class ISupportableByAirDroneTriggerEventRedirector : TriggerEventRedirector<ISupportableByAirDrone>;
