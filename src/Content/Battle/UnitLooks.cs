namespace Redoubt.Content;

/// <summary>The looks of all kinds of units. Each is opened when the first unit of its kind is made.</summary>
public static class UnitLooks
{
    public static EnemyLook Ripper => field ??= new(Art.Ripper.Walk, Art.Ripper.Attack, Art.Ripper.Death)
    {
        DeathCries = Sounds.AlienDeathSmall,
        WalkingSpeed = 0.765f,
    };

    public static EnemyLook Spitter => field ??= new(Art.Spitter.Walk, Art.Spitter.Attack, Art.Spitter.Death)
    {
        DeathCries = Sounds.AlienDeathLarge,
    };

    public static EnemyLook Flyer => field ??= new(Art.Flyer.Fly, Art.Flyer.Attack, Art.Flyer.Death)
    {
        DeathCries = Sounds.FlyerScreech,
        Altitude = Art.Flyer.Altitude.Y,
    };

    public static TowerLook MachineGun1 => field ??=
        new(Art.MachineGun1.Turret, Art.MachineGun1.Fire, Art.MachineGun1.Unpack, Art.MachineGun1.Pack);

    public static TowerLook Artillery1 => field ??=
        new(Art.Artillery1.Turret, Art.Artillery1.Fire, Art.Artillery1.Unpack, Art.Artillery1.Pack);
}
