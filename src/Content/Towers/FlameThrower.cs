namespace Redoubt.Content;

public static partial class Towers
{
    public static readonly TowerFamily FlameThrower = new("Flame thrower",
        () => FirstFlameThrower,
        () => FirstFlameThrower with
        {
            Entry = TacticalDatabase.FlameThrower2,
            Price = 55,
            Health = 90,
            Damage = 25,
            Range = new(0, 2.8f),
            Muzzle = Art.FlameThrower2.Muzzle,
            Look = new(Art.FlameThrower2.Turret, Art.FlameThrower2.Fire, Art.FlameThrower2.Unpack, Art.FlameThrower2.Pack),
        },
        () => FirstFlameThrower with
        {
            Entry = TacticalDatabase.FlameThrower3,
            Price = 90,
            Health = 120,
            Damage = 43,
            Range = new(0, 3),
            Muzzle = Art.FlameThrower3.Muzzle,
            Look = new(Art.FlameThrower3.Turret, Art.FlameThrower3.Fire, Art.FlameThrower3.Unpack, Art.FlameThrower3.Pack),
        },
        () => FirstFlameThrower with
        {
            Entry = TacticalDatabase.FlameCannon,
            Price = 145,
            Health = 150,
            Damage = 85,
            Range = new(1, 4.6f),
            Cycle = 4.2f,
            FireSounds = Sounds.FlameCannonShot,
            Muzzle = Art.FlameCannon.Muzzle,
            Look = new(Art.FlameCannon.Turret, Art.FlameCannon.Fire, Art.FlameCannon.Unpack, Art.FlameCannon.Pack),
        },
        () => FirstFlameThrower with
        {
            Entry = TacticalDatabase.NapalmThrower,
            Price = 230,
            Health = 180,
            Damage = 135,
            Range = new(0, 3.4f),
            Muzzle = Art.NapalmThrower.Muzzle,
            Look = new(Art.NapalmThrower.Turret, Art.NapalmThrower.Fire, Art.NapalmThrower.Unpack, Art.NapalmThrower.Pack),
        });

    private static TowerValues FirstFlameThrower => new()
    {
        Entry = TacticalDatabase.FlameThrower1,
        UnitClass = UnitClass.FlameThrower,
        Price = 30,
        Health = 70,
        Damage = 14,
        Penetration = [100, 100, 75, 50, 30],
        Range = new(0, 2.6f),
        Targeting = Targeting.FurthestOnRoadFirst,
        Targets = SecondaryLayer.EnemyGroundUnit,
        FireSounds = Sounds.FlameStart,
        Muzzle = Art.FlameThrower1.Muzzle,
        Look = new(Art.FlameThrower1.Turret, Art.FlameThrower1.Fire, Art.FlameThrower1.Unpack, Art.FlameThrower1.Pack),
    };
}
