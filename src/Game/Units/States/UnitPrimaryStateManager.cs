namespace Redoubt;

/// <summary>Runs what a unit as a whole does.</summary>
public abstract class UnitPrimaryStateManager : UnitStateManager;
