/*
 * Describes a clawed walker that lays eggs on its way. Brood makes EnemyBuilder add a
 * SpawningEnemyUnit with its spawning state switched on, and Look.Lay brings the animations for
 * laying, so the two belong together.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Brooder = new("Brooder", () => new()
    {
        Code = "B",
        Entry = TacticalDatabase.Brooder,
        Armour = ArmourClass.Tough,
        Health = 450,
        Credits = 36,
        Speed = 0.4f,
        Gap = 4,
        Length = 0.95f,
        Damage = 0.1f,
        SecondsPerAttack = 0.73f,
        BlowAt = 0.45f,
        AttackSounds = Sounds.BiteHit,
        Mouth = new(0, 0.2f, 0.75f),
        Brood = Spawnling,
        Look = new(Art.Brooder.Walk, Art.Brooder.Attack, Art.Brooder.Death)
        {
            Lay = Art.Brooder.Lay,
            ArrivalCall = Sounds.BrooderCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.399f,
        },
    });
}
