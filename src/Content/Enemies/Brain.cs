namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Brain = new("Brain", () => new()
    {
        Code = "X",
        Text = "It does not hurry. It looks at one gun, and that gun is gone. It has done this five times on every recording we have.",
        DatabaseEntry = 2013,
        Health = 48000,
        Credits = 1000,
        Speed = 0.3f,
        Length = 5,
        Damage = 120,
        SecondsPerAttack = 3,
        BlowAt = 0.85f,
        AttackSounds = Sounds.AcidSpit,
        Mouth = Art.Brain.Eye,
        Look = new(Art.Brain.Walk, Art.Brain.Attack, Art.Brain.Death)
        {
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.3f,
        },
    });
}
