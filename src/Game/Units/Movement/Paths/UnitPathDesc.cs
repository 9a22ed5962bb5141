namespace Redoubt;

/// <summary>A path, and which of its points a unit is heading to.</summary>
public readonly record struct UnitPathDesc(IPath Path, int NextPathPointIndex);
