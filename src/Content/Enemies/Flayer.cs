/*
 * Describes an elite with the Ripper's pictures. It keeps the default timing of EnemyValues, a
 * blow 0.35 seconds into an attack of 0.6, so one blow carries 0.16 * 0.6 = 0.096.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Flayer = new("Flayer", () => new()
    {
        Code = "R+",
        Entry = TacticalDatabase.Flayer,
        Armour = ArmourClass.Tough,
        Health = 200,
        Credits = 20,
        Speed = 0.85f,
        Gap = 1.3f,
        Length = 0.85f,
        Damage = 0.16f,
        AttackSounds = Sounds.BiteHit,
        Look = new(Art.Ripper.Walk, Art.Ripper.Attack, Art.Ripper.Death)
        {
            ArrivalCall = Sounds.RipperCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.765f * EliteSkin.Size,
            IsElite = true,
        },
    });
}
