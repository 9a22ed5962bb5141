/*
 * Defines a weak enemy whose Look sets an Altitude; above zero, that makes IsFlyer true and picks
 * the hovering idle animation. No WalkingSpeed is given, so DrawnSpeed stays null. Its blow falls
 * 0.58 s into a 1.05 s attack.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Shrike = new("Shrike", () => new()
    {
        Code = "F",
        Entry = TacticalDatabase.Shrike,
        Armour = ArmourClass.Weak,
        Health = 48,
        Credits = 8,
        Speed = 0.95f,
        Gap = 1.3f,
        Length = 0.8f,
        Damage = 0.09f,
        SecondsPerAttack = 1.05f,
        BlowAt = 0.58f,
        AttackSounds = Sounds.BiteHit,
        Mouth = new(0, 0, 0.75f),
        Look = new(Art.Flyer.Fly, Art.Flyer.Attack, Art.Flyer.Death)
        {
            ArrivalCall = Sounds.ShrikeCall,
            DeathCries = Sounds.FlyerScreech,
            Altitude = Art.Flyer.Altitude.Y,
        },
    });
}
