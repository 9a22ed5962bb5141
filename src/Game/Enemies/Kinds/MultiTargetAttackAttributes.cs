namespace Redoubt;

/// <summary>How many others an attack takes along, and how far aside of the first one.</summary>
public readonly record struct MultiTargetAttackAttributes(int SecondaryTargetAttackLimit, float MaxSecondaryTargetAngleDegrees);
