namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Flayer = new("Flayer", () => new()
    {
        Code = "R+",
        Text = "A ripper that lived long enough to grow a shell.",
        DatabaseEntry = 2009,
        Health = 1060,
        Credits = 20,
        Speed = 0.85f,
        Length = 0.85f,
        Damage = 14,
        AttackSounds = Sounds.BiteHit,
        Look = new(Art.Ripper.Walk, Art.Ripper.Attack, Art.Ripper.Death)
        {
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.765f * EliteSkin.Size,
            IsElite = true,
        },
    });
}
