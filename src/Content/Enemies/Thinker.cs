/*
 * Defines a slow, reinforced enemy that fights through a weapon component instead of a thrown
 * Spit. AddWeapon is a delegate of its own, so each call equips the holder it is given.
 * AttackFrames = 9 overrides the count EnemyLook would otherwise use, the larger of the sheet's
 * frames and the attack's duration in frames.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Thinker = new("Thinker", () => new()
    {
        Code = "T",
        Entry = TacticalDatabase.Thinker,
        Armour = ArmourClass.Reinforced,
        CanBeFrozen = false,
        Health = 2600,
        Credits = 160,
        Speed = 0.35f,
        Gap = 10,
        Length = 1,
        Damage = 0.25f,
        // A wall falls before the next one is charged, else it would hold a boss for ever.
        DamageToWalls = 100,
        Range = 4.5f,
        SecondsPerAttack = 1,
        AttackSounds = [Sounds.ThinkerHum],
        AddWeapon = holder => holder.add<ThinkerLightningWeapon>(weapon =>
        {
            // The empty mask names no secondary layer as an obstruction that blocks this weapon.
            weapon.blockingObstructionSecondaryLayerMask = SecondaryLayer.None;
            weapon.warningBoltTemplate = BattleEffects.ThinkerFeeler;
            weapon.lightningBoltTemplate = BattleEffects.ThinkerTie;
            weapon.electricalSurfaceDischargeTemplate = BattleEffects.Silence;
        }),
        Mouth = Art.Thinker.Forehead,
        Emanation = BattleEffects.Thoughts,
        Look = new(Art.Thinker.Walk, Art.Thinker.Silence, Art.Thinker.Death)
        {
            ArrivalCall = Sounds.ThinkerCall,
            DeathCries = Sounds.AlienDeathLarge,
            // Its crown stays open.
            AttackFrames = 9,
            WalkingSpeed = 0.35f,
        },
    });
}
