namespace Redoubt.Content;

public static partial class Towers
{
    public static readonly TowerFamily MachineGun = new("Machine gun",
        () => FirstMachineGun,
        () => FirstMachineGun with
        {
            Entry = TacticalDatabase.MachineGun2,
            Price = 45,
            Health = 80,
            Damage = 4.6f,
            Range = new(0, 3.8f),
            Muzzle = Art.MachineGun2.Muzzle,
            Look = new(Art.MachineGun2.Turret, Art.MachineGun2.Fire, Art.MachineGun2.Unpack, Art.MachineGun2.Pack),
        },
        () => FirstMachineGun with
        {
            Entry = TacticalDatabase.MachineGun3,
            Price = 75,
            Health = 110,
            Damage = 8.2f,
            Range = new(0, 4),
            Muzzle = Art.MachineGun3.Muzzle,
            Look = new(Art.MachineGun3.Turret, Art.MachineGun3.Fire, Art.MachineGun3.Unpack, Art.MachineGun3.Pack),
        });

    private static TowerValues FirstMachineGun => new()
    {
        Entry = TacticalDatabase.MachineGun1,
        Price = 20,
        Health = 60,
        Damage = 2.2f,
        Cycle = 1 / 7f,
        Burst = 9,
        Range = new(0, 3.6f),
        FireSounds = Sounds.MachineGunShot,
        Loudness = 0.23f,
        Muzzle = Art.MachineGun1.Muzzle,
        Look = new(Art.MachineGun1.Turret, Art.MachineGun1.Fire, Art.MachineGun1.Unpack, Art.MachineGun1.Pack),
    };
}
