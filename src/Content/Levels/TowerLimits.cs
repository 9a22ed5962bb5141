namespace Redoubt.Content;

/// <summary>The highest level of each family of towers that a mission allows; 0 for none.</summary>
public readonly record struct TowerLimits(int MachineGun, int FlameThrower, int PlasmaGun, int Artillery)
{
    public int this[UnitClass family] => family switch
    {
        UnitClass.MachineGun => MachineGun,
        UnitClass.FlameThrower => FlameThrower,
        UnitClass.Plasma => PlasmaGun,
        UnitClass.Artillery => Artillery,
        _ => 0,
    };
}
