/*
 * Describes an elite that borrows the Crusher's pictures. IsElite gives it toxic vapour and a cry
 * when first attacked, Demon armour adds heavy steps, and its walking speed grows with its body to
 * 0.441 * 1.2 = 0.5292.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Dread = new("Dread", () => new()
    {
        Code = "C+",
        Entry = TacticalDatabase.Dread,
        Armour = ArmourClass.Demon,
        CanBeFrozen = false,
        Health = 1400,
        Credits = 85,
        Speed = 0.4f,
        Gap = 5,
        Length = 1.15f,
        Damage = 0.3f,
        SecondsPerAttack = 0.82f,
        BlowAt = 0.54f,
        Mouth = new(0, 0.2f, 0.75f),
        AttackSounds = Sounds.BiteHit,
        Look = new(Art.Crusher.Walk, Art.Crusher.Attack, Art.Crusher.Death)
        {
            ArrivalCall = Sounds.CrusherCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.441f * EliteSkin.Size,
            IsElite = true,
        },
    });
}
