namespace Redoubt;

/// <summary>An improvement that is installed on a unit during a battle.</summary>
public abstract class UnitUpgrade;
