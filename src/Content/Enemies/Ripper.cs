namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Ripper = new("Ripper", () => new()
    {
        Code = "R",
        Text = "Six legs, two blades, no plan. Follows the road because the road is there.",
        DatabaseEntry = 2002,
        Health = 240,
        Credits = 6,
        Speed = 0.75f,
        Gap = 1.1f,
        Length = 0.7f,
        Damage = 9,
        AttackSounds = Sounds.BiteHit,
        Look = new(Art.Ripper.Walk, Art.Ripper.Attack, Art.Ripper.Death)
        {
            DeathCries = Sounds.AlienDeathSmall,
            WalkingSpeed = 0.765f,
        },
    });
}
