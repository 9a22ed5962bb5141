namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Thinker = new("Thinker", () => new()
    {
        Code = "T",
        Text = "Towers near it fall silent, as if they had been told something. Ten seconds later they remember their job.",
        DatabaseEntry = 2012,
        Health = 13800,
        Credits = 300,
        Speed = 0.35f,
        Length = 4.5f,
        Damage = 50,
        SecondsPerAttack = 1.6f,
        BlowAt = 0.43f,
        AttackSounds = Sounds.AcidSpit,
        Mouth = Art.Thinker.Forehead,
        Look = new(Art.Thinker.Walk, Art.Thinker.Attack, Art.Thinker.Death)
        {
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.35f,
        },
    });
}
