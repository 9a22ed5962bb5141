namespace Redoubt;

/// <summary>A tower's special attack. It is always offered; its button knows whether it is charged.</summary>
public sealed class TowerSpecialAttackMenuAction : UnitMenuAction;
