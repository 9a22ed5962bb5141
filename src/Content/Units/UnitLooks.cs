namespace Redoubt.Content;

/// <summary>The looks of all kinds of units. Each is opened when the first unit of its kind is made.</summary>
public static class UnitLooks
{
    public static EnemyLook Ripper => field ??= new(Art.Ripper.Walk, Art.Ripper.Attack, Art.Ripper.Death)
    {
        DeathCries = Sounds.AlienDeathSmall,
    };

    public static TowerLook MachineGun1 => field ??=
        new(Art.MachineGun1.Turret, Art.MachineGun1.Fire, Art.MachineGun1.Unpack, Art.MachineGun1.Pack);
}
