/*
 * Defines a ranged enemy and the acid ball it throws, a template that Stalker uses too.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Enemies
{
    /// <summary>
    /// Acid is initialized after this field, so it must be read inside the delegate, which runs
    /// only when Values is first needed; read directly here, it would still be null. BlowAt keeps
    /// its default of 0.35 s.
    /// </summary>
    public static readonly EnemyKind Spitter = new("Spitter", () => new()
    {
        Code = "P",
        Entry = TacticalDatabase.Spitter,
        Armour = ArmourClass.Weak,
        Health = 90,
        Credits = 11,
        Speed = 0.6f,
        Gap = 1.6f,
        Length = 1,
        Damage = 0.1f,
        Range = 2.2f,
        SecondsPerAttack = 1.7f,
        AttackSounds = Sounds.AcidSpit,
        Spit = Acid,
        Mouth = Art.Spitter.Mouth,
        Look = new(Art.Spitter.Walk, Art.Spitter.Attack, Art.Spitter.Death)
        {
            ArrivalCall = Sounds.SpitterCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.618f,
        },
    });

    public static readonly Template Acid = Template.define("Enemies/Acid", ball =>
    {
        ball.addShot(Art.Effects.Drop, 0.24f, new(0.62f, 1, 0.3f), Streaks.Slime, new(0.45f, 0.8f, 0.2f, 0.85f));
        ball.addFakeShadow(0.3f);
        ball.add<AcidDrop>();
    });
}
