namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Stalker = new("Stalker", () => new()
    {
        Code = "K",
        Text = "The first that looked at a tower and stopped. It does not walk on until one of the two is gone.",
        DatabaseEntry = 2007,
        Health = 1380,
        Credits = 30,
        Speed = 0.7f,
        Length = 2.6f,
        Damage = 20,
        SecondsPerAttack = 1.2f,
        BlowAt = 0.33f,
        AttackSounds = Sounds.AcidSpit,
        Mouth = Art.Stalker.Muzzle,
        Look = new(Art.Stalker.Walk, Art.Stalker.Attack, Art.Stalker.Death)
        {
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.7f,
        },
    });
}
