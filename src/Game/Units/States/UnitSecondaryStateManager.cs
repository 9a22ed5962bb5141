namespace Redoubt;

/// <summary>Runs what a unit does besides, such as firing a second weapon.</summary>
public abstract class UnitSecondaryStateManager : UnitStateManager;
