namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Shrike = new("Shrike", () => new()
    {
        Code = "F",
        Text = "Flies straight to the command centre. Only guns and plasma reach it.",
        DatabaseEntry = 2004,
        Health = 190,
        Credits = 8,
        Speed = 1.05f,
        Gap = 1.3f,
        Length = 0.8f,
        Damage = 14,
        SecondsPerAttack = 1.05f,
        BlowAt = 0.58f,
        AttackSounds = Sounds.BiteHit,
        Mouth = new(0, 0, 0.75f),
        Look = new(Art.Flyer.Fly, Art.Flyer.Attack, Art.Flyer.Death)
        {
            DeathCries = Sounds.FlyerScreech,
            Altitude = Art.Flyer.Altitude.Y,
        },
    });
}
