/*
 * Defines a weak walker whose values are built when EnemyKind first reads them; timing is left to
 * the EnemyValues defaults, so its blow falls 0.35 s into a 0.6 s attack.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Ripper = new("Ripper", () => new()
    {
        Code = "R",
        Entry = TacticalDatabase.Ripper,
        Armour = ArmourClass.Weak,
        Health = 45,
        Credits = 6,
        Speed = 0.75f,
        Gap = 1.1f,
        Length = 0.7f,
        Damage = 0.1f,
        AttackSounds = Sounds.BiteHit,
        Look = new(Art.Ripper.Walk, Art.Ripper.Attack, Art.Ripper.Death)
        {
            ArrivalCall = Sounds.RipperCall,
            DeathCries = Sounds.AlienDeathSmall,
            WalkingSpeed = 0.765f,
        },
    });
}
