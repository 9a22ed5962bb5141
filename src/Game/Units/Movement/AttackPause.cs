namespace Redoubt;

/// <summary>For how many seconds a unit that was hit stops attacking.</summary>
public readonly record struct AttackPause(float LengthOfTime);
