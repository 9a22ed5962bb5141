namespace Redoubt.Content;

public static partial class Towers
{
    /// <summary>Belongs to the command centre, so no platform offers it.</summary>
    public static readonly TowerLevel RoofGun = new("Roof gun", 1, () => null, () => FirstMachineGun with
    {
        Entry = TacticalDatabase.RoofGun,
        UnitClass = UnitClass.CommandCentreMachineGun,
        Price = 90,
        Health = 80,
        Damage = 6,
        Cycle = 0.4f,
        Range = new(0, 4),
        Muzzle = Art.MachineGun2.Muzzle,
        Look = new(Art.MachineGun2.Turret, Art.MachineGun2.Fire, Art.MachineGun2.Unpack, Art.MachineGun2.Pack),
    }, TowerBuilder.buildStep<CommandCentreTurretUpgrade>);
}
