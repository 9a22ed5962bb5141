namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Harrier = new("Harrier", () => new()
    {
        Code = "F+",
        Text = "A shrike with a thicker hide. It comes out of the dust and is gone before the shells land.",
        DatabaseEntry = 2010,
        Health = 1900,
        Credits = 28,
        Speed = 1.0f,
        Length = 0.95f,
        Damage = 21,
        SecondsPerAttack = 1.05f,
        BlowAt = 0.58f,
        Mouth = new(0, 0, 0.75f),
        AttackSounds = Sounds.BiteHit,
        Look = new(Art.Flyer.Fly, Art.Flyer.Attack, Art.Flyer.Death)
        {
            DeathCries = Sounds.FlyerScreech,
            Altitude = Art.Flyer.Altitude.Y,
            IsElite = true,
        },
    });
}
