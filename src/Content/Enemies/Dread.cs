namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Dread = new("Dread", () => new()
    {
        Code = "C+",
        Text = "Nothing on the line has a thicker shell. Plasma and heavy shells hurt it. Everything else is noise.",
        DatabaseEntry = 2011,
        Health = 7400,
        Credits = 110,
        Speed = 0.4f,
        Length = 1.15f,
        Damage = 45,
        SecondsPerAttack = 0.82f,
        BlowAt = 0.54f,
        Mouth = new(0, 0.2f, 0.75f),
        AttackSounds = Sounds.BiteHit,
        Look = new(Art.Crusher.Walk, Art.Crusher.Attack, Art.Crusher.Death)
        {
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.441f * EliteSkin.Size,
            IsElite = true,
        },
    });
}
