namespace Redoubt;

/// <summary>What kind a unit is. Weapons and selectors filter by masks of kinds.</summary>
[Flags]
public enum SecondaryLayer
{
    None = 0,
    EnemyGroundUnit = 1,
    EnemyAirUnit = 2,
    PlayerTowerUnit = 4,
    PlayerAirUnit = 8,
    CommandCentre = 16,
    FortificationWall = 32,

    /// <summary>Not a unit: the space around a target that enemies react to.</summary>
    TargetProximity = 64,
    FortificationBase = 128,
    PlayerTowerUnitBase = 256,
    All = -1,
}
