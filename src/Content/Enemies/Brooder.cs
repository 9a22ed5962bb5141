namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Brooder = new("Brooder", () => new()
    {
        Code = "B",
        Text = "Carries its young until they are in the way, then leaves them on the road.",
        DatabaseEntry = 2006,
        Health = 2400,
        Credits = 36,
        Speed = 0.4f,
        Length = 0.95f,
        Damage = 24,
        SecondsPerAttack = 0.73f,
        BlowAt = 0.45f,
        AttackSounds = Sounds.BiteHit,
        Mouth = new(0, 0.2f, 0.75f),
        Look = new(Art.Brooder.Walk, Art.Brooder.Attack, Art.Brooder.Death)
        {
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.399f,
        },
    });
}
