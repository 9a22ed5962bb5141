/*
 * Describes a ranged boss as values that EnemyBuilder turns into parts. AddWeapon takes the place
 * of claws or spit and, as no brood is set, also makes addUnit choose ThinkerEnemyUnit. The lambda
 * gets the weapon's holder and must return the weapon, on which addWeapon then sets damage and
 * sounds.
 */
namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Brain = new("Brain", () => new()
    {
        Code = "X",
        Entry = TacticalDatabase.Brain,
        Armour = ArmourClass.Demon,
        CanBeFrozen = false,
        Health = 9000,
        Credits = 1000,
        Speed = 0.3f,
        Gap = 10,
        Length = 1,
        Damage = 0.4f,
        // A wall falls before the next one is charged, else it would hold a boss for ever.
        DamageToWalls = 100,
        Range = 5,
        SecondsPerAttack = 4,
        AttackSounds = [Sounds.BrainShot],
        AddWeapon = holder => holder.add<BrainBossWeapon>(weapon =>
        {
            weapon.blockingObstructionSecondaryLayerMask = SecondaryLayer.None;
            weapon.firesStartAudio = new() { audioClipList = Sounds.BrainCharge, audioPlayBackChannel = AudioChannel.Enemy };
            // Just the forward part of the eye: its height is in Mouth already, at which addWeapon
            // places the holder.
            weapon.muzzleDistance = Art.Brain.Eye.Z;
            weapon.energyChargeTemplate = BattleEffects.BrainCharge;
            weapon.energyShotTemplate = BattleEffects.BrainShot;
            weapon.hitTemplate = BattleEffects.BrainHits;
        }),
        Mouth = Art.Brain.Eye,
        IsBoss = true,
        Look = new(Art.Brain.Walk, Art.Brain.Attack, Art.Brain.Death)
        {
            ArrivalCall = Sounds.BrainCall,
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.3f,
        },
    });
}
