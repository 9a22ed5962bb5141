namespace Redoubt;

/// <summary>By which research upgrades find their units.</summary>
public enum UnitClass
{
    MachineGun,
    Plasma,
    Artillery,
    FlameThrower,
    CommandCentre,
    AirDrone,
    Bomber,
    Enemy,
    CommandCentreMachineGun,
    FortificationWall,
}
