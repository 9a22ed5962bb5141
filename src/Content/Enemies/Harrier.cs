/*
 * Describes an elite flyer with the pictures of Art.Flyer. Altitude lifts it, and no walking speed
 * is given. As addUnit returns early for flyers, walls are not among its targets and it gets no
 * burn controllers.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Harrier = new("Harrier", () => new()
    {
        Code = "F+",
        Entry = TacticalDatabase.Harrier,
        Armour = ArmourClass.Weak,
        Health = 360,
        Credits = 28,
        Speed = 1.0f,
        Gap = 1.8f,
        Length = 0.95f,
        Damage = 0.14f,
        SecondsPerAttack = 1.05f,
        BlowAt = 0.58f,
        Mouth = new(0, 0, 0.75f),
        AttackSounds = Sounds.BiteHit,
        Look = new(Art.Flyer.Fly, Art.Flyer.Attack, Art.Flyer.Death)
        {
            ArrivalCall = Sounds.ShrikeCall,
            DeathCries = Sounds.FlyerScreech,
            Altitude = Art.Flyer.Altitude.Y,
            IsElite = true,
        },
    });
}
