namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Thinker = new("Thinker", () => new()
    {
        Code = "T",
        Entry = TacticalDatabase.Thinker,
        Armour = ArmourClass.Reinforced,
        Health = 2600,
        Credits = 300,
        Speed = 0.35f,
        Gap = 10,
        Length = 1,
        Damage = 0.25f,
        Range = 4.5f,
        Spit = Acid,
        SecondsPerAttack = 1.6f,
        BlowAt = 0.43f,
        AttackSounds = Sounds.AcidSpit,
        Mouth = Art.Thinker.Forehead,
        Look = new(Art.Thinker.Walk, Art.Thinker.Attack, Art.Thinker.Death)
        {
            ArrivalCall = Sounds.ThinkerCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.35f,
        },
    });
}
