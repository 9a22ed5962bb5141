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
        Look = new(Art.Husk.Walk, Art.Husk.Attack, Art.Husk.Death)
        {
            ArrivalCall = Sounds.HuskCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.5f,
        },
    });
}
