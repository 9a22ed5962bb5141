/*
 * Describes a clawed walker, and a template of it that stands up out of a wreck, built from the
 * same values. Husk is set before HuskInWreck, so its lambda must not run until both are, or
 * OnTrails would be null.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Husk = new("Husk", () => new()
    {
        Code = "H",
        Entry = TacticalDatabase.Husk,
        Armour = ArmourClass.Reinforced,
        Health = 550,
        Credits = 44,
        Speed = 0.5f,
        Gap = 3,
        Length = 0.95f,
        Damage = 0.16f,
        SecondsPerAttack = 0.82f,
        BlowAt = 0.52f,
        AttackSounds = Sounds.BiteHit,
        Mouth = new(0, 0.2f, 0.7f),
        OnTrails = HuskInWreck,
        Look = new(Art.Husk.Walk, Art.Husk.Attack, Art.Husk.Death)
        {
            Rise = Art.Husk.Rise,
            ArrivalCall = Sounds.HuskCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.5f,
        },
    });

    /// <summary>Lies there as a wreck, and takes that along when it stands up.</summary>
    public static readonly Template HuskInWreck = Template.define("Enemies/Husk in a wreck", enemy =>
    {
        EnemyBuilder.build(enemy, Husk.Values, rises: true);
        // Comes after build, which gives the unit its usual arrival call and would overwrite this
        // one.
        enemy.getComponent<EnemyUnit>()!.spawnAudio = Husk.Values.Look.createArrivalAudio(Sounds.WreckTearing);
    });
}
