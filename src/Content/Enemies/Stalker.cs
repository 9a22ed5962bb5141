/*
 * Defines a tough ranged enemy that also damages towers and throws the Acid template declared
 * beside Spitter. The order in which static fields of a partial class initialize across files
 * isn't fixed, so Acid is read inside the delegate.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Stalker = new("Stalker", () => new()
    {
        Code = "K",
        Entry = TacticalDatabase.Stalker,
        Armour = ArmourClass.Tough,
        Health = 260,
        Credits = 30,
        Speed = 0.7f,
        Gap = 3,
        Length = 1,
        Damage = 0.1f,
        DamageToTowers = 3,
        Range = 2.6f,
        Spit = Acid,
        SecondsPerAttack = 1.2f,
        BlowAt = 0.33f,
        AttackSounds = Sounds.AcidSpit,
        Mouth = Art.Stalker.Muzzle,
        Look = new(Art.Stalker.Walk, Art.Stalker.Attack, Art.Stalker.Death)
        {
            ArrivalCall = Sounds.StalkerCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.7f,
        },
    });
}
