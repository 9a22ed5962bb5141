/*
 * Describes a plain clawed walker. Damage counts per second, as EnemyBuilder.getDamage multiplies
 * it by SecondsPerAttack: a blow against the command centre carries 0.12 * 0.82 = 0.0984 and falls
 * 0.54 seconds into the attack.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Crusher = new("Crusher", () => new()
    {
        Code = "C",
        Entry = TacticalDatabase.Crusher,
        Armour = ArmourClass.Tough,
        Health = 320,
        Credits = 30,
        Speed = 0.45f,
        Gap = 2.6f,
        Length = 0.95f,
        Damage = 0.12f,
        SecondsPerAttack = 0.82f,
        BlowAt = 0.54f,
        AttackSounds = Sounds.BiteHit,
        Mouth = new(0, 0.2f, 0.75f),
        Look = new(Art.Crusher.Walk, Art.Crusher.Attack, Art.Crusher.Death)
        {
            ArrivalCall = Sounds.CrusherCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.441f,
        },
    });
}
