namespace Redoubt;

/// <summary>Runs the second weapon of towers that fire two at once.</summary>
public sealed class TowerUnitSecondaryStateManager : UnitSecondaryStateManager;
