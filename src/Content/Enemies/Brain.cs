namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Brain = new("Brain", () => new()
    {
        Code = "X",
        Entry = TacticalDatabase.Brain,
        Armour = ArmourClass.Demon,
        Health = 9000,
        Credits = 1000,
        Speed = 0.3f,
        Gap = 10,
        Length = 1,
        Damage = 0.4f,
        Range = 5,
        Spit = Acid,
        SecondsPerAttack = 3,
        BlowAt = 0.85f,
        AttackSounds = Sounds.AcidSpit,
        Mouth = Art.Brain.Eye,
        IsBoss = true,
        Look = new(Art.Brain.Walk, Art.Brain.Attack, Art.Brain.Death)
        {
            ArrivalCall = Sounds.BrainCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.3f,
        },
    });
}
