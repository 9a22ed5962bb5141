namespace Redoubt.Content;

/// <summary>The highest level of each family of towers that a mission allows; 0 for none.</summary>
public readonly record struct TowerLimits(int MachineGun, int FlameThrower, int PlasmaGun, int Artillery);
