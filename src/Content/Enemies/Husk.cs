namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Husk = new("Husk", () => new()
    {
        Code = "H",
        Text = "Grows inside wrecks and wears what it finds there. When it stands up, it takes the wreck along.",
        DatabaseEntry = 2008,
        Health = 2900,
        Credits = 44,
        Speed = 0.5f,
        Length = 0.95f,
        Damage = 32,
        SecondsPerAttack = 0.82f,
        BlowAt = 0.52f,
        AttackSounds = Sounds.BiteHit,
        Mouth = new(0, 0.2f, 0.7f),
        Look = new(Art.Husk.Walk, Art.Husk.Attack, Art.Husk.Death)
        {
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.5f,
        },
    });
}
