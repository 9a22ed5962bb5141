/*
 * Defines the machine gun family, from the first light gun to the rocket gun and the gatling gun.
 * The value sets build on each other: FirstMachineGun leads to ThirdMachineGun, and that one to
 * RocketGun and GatlingGun. Light and heavy guns are a TowerGun set up by addMachineGun, while the
 * gatling variants are a TowerGatlingGun fed by a particle stream. The builders run only when a
 * value set's AddUnit or AddWeapon is called.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Towers
{
    /// <summary>
    /// Must outlast the repetitions set in addMachineGun, at most 2 times 0.08 or 0.16 seconds, and
    /// stay below the shortest Cycle that goes with it, 0.4.
    /// </summary>
    private const float BurstTime = 0.25f;

    /// <summary>
    /// Damage divided by Cycle rises from 10 to 20 to 35 over the first three levels. The special
    /// attacks don't name a weapon, so they use the second one. For the rockets the boost of 1.4
    /// stretches the range of 4.4, inherited from RocketGun, to 6.16.
    /// </summary>
    public static readonly TowerFamily MachineGun = new("Machine gun",
        () => FirstMachineGun,
        () => FirstMachineGun with
        {
            Entry = TacticalDatabase.MachineGun2,
            Price = 45,
            Health = 80,
            Damage = 9,
            Cycle = 0.45f,
            Range = new(0, 3.8f),
            Muzzle = Art.MachineGun2.Muzzle,
            Look = new(Art.MachineGun2.Turret, Art.MachineGun2.Fire, Art.MachineGun2.Unpack, Art.MachineGun2.Pack) { FiringTime = BurstTime },
        },
        () => ThirdMachineGun,
        () => RocketGun with
        {
            SpecialAttack = new() { MenuEntry = UnitMenus.SpecialAttackAtPlace, RangeBoost = 1.4f, Rest = 3 },
            SecondWeapon = RocketGun with
            {
                AddWeapon = addRocketRack,
                Damage = 35,
                Cycle = 8,
                Targeting = Targeting.FurthestOnRoadFirst,
                FireSounds = Sounds.RocketLaunch,
                Loudness = 0.8f,
                Muzzle = Art.RocketGun.Rack,
            },
        },
        () => GatlingGun with
        {
            SpecialAttack = new() { MenuEntry = UnitMenus.TimedSpecialAttack, Length = 10 },
            SecondWeapon = GatlingGun with { AddWeapon = addOverdriveGun, Damage = 570 },
        });

    /// <summary>A heavy round, slow enough to be followed.</summary>
    private static readonly Template round = Template.define("Towers/Round", shot =>
    {
        var body = shot.addShot(Art.Effects.Glow, 0.3f, new(1, 0.75f, 0.4f), Streaks.Ray, new(1, 0.6f, 0.3f, 0.8f));
        shot.add<GunProjectile>(projectile =>
        {
            // The glow and its shadow vanish on impact. The trail of sparks isn't among them, and
            // the release delay leaves it half a second to die away.
            projectile.toDisableOnImpact.AddRange([body.SceneObject, shot.addFakeShadow(0.2f).SceneObject]);
            projectile.trailParticleSystem = shot.addRoundSparks();
            projectile.releaseOnImpactDelay = 0.5f;
        });
    });

    /// <summary>
    /// RoofGun is copied from this set too, so the penetration, targeting, sounds and loudness
    /// given here also apply to the gun of the command centre.
    /// </summary>
    private static TowerValues FirstMachineGun => new()
    {
        Entry = TacticalDatabase.MachineGun1,
        UnitClass = UnitClass.MachineGun,
        Price = 20,
        Health = 60,
        Damage = 5,
        Penetration = [100, 95, 75, 50, 30],
        Cycle = 0.5f,
        Range = new(0, 3.6f),
        Targeting = Targeting.FlyersFirst,
        FireSounds = Sounds.MachineGunShot,
        Loudness = 0.42f,
        AddWeapon = addMachineGun,
        Muzzle = Art.MachineGun1.Muzzle,
        Look = new(Art.MachineGun1.Turret, Art.MachineGun1.Fire, Art.MachineGun1.Unpack, Art.MachineGun1.Pack) { FiringTime = BurstTime },
    };

    /// <summary>
    /// Base of both final levels. RocketGun takes its damage of 14, its Cycle of 0.4 and its sounds
    /// from here without naming them.
    /// </summary>
    private static TowerValues ThirdMachineGun => FirstMachineGun with
    {
        FireSounds = Sounds.HeavyGunShot,
        Entry = TacticalDatabase.MachineGun3,
        Price = 75,
        Health = 110,
        Damage = 14,
        Cycle = 0.4f,
        Range = new(0, 4),
        Muzzle = Art.MachineGun3.Muzzle,
        Look = new(Art.MachineGun3.Turret, Art.MachineGun3.Fire, Art.MachineGun3.Unpack, Art.MachineGun3.Pack) { FiringTime = BurstTime },
    };

    private static TowerValues RocketGun => ThirdMachineGun with
    {
        Entry = TacticalDatabase.RocketGun,
        AddUnit = addRocketTower,
        AddWeapon = addHeavyMachineGun,
        Price = 125,
        Health = 140,
        Range = new(0, 4.4f),
        Muzzle = Art.RocketGun.Muzzle,
        Look = new(Art.RocketGun.Turret, Art.RocketGun.Fire, Art.RocketGun.Unpack, Art.RocketGun.Pack) { FiringTime = BurstTime },
    };

    /// <summary>
    /// Cycle is 0 because this gun fires a continuous stream: its rate is the roundsPerSecond given
    /// in addGatlingGun. The look has no FiringTime either.
    /// </summary>
    private static TowerValues GatlingGun => ThirdMachineGun with
    {
        Entry = TacticalDatabase.GatlingGun,
        AddUnit = addGatlingTower,
        AddWeapon = addGatlingGun,
        Price = 230,
        Health = 170,
        Damage = 145,
        Cycle = 0,
        Range = new(0, 4.6f),
        FireSounds = [Sounds.GatlingFire],
        Loudness = 0.7f,
        Muzzle = Art.GatlingGun.Muzzle,
        Look = new(Art.GatlingGun.Turret, Art.GatlingGun.Fire, Art.GatlingGun.Unpack, Art.GatlingGun.Pack),
    };

    /// <summary>Each of its shots is a short burst.</summary>
    private static Weapon addMachineGun(SceneObject holder, TowerValues values) => holder.add<TowerGun>(gun =>
    {
        gun.timeBetweenFiring = values.TimeBetweenShots;
        // The scatter gun on the roof reuses this builder and turns this off again.
        gun.alignWeaponWithAnimationAngle = true;
        gun.weaponFiringEffectTemplate = new(BattleEffects.GunShot);
        (gun.numberOfFireRepetitions, gun.delayBetweenFireRepetitions) = (2, 0.08f);
    });

    private static Weapon addHeavyMachineGun(SceneObject holder, TowerValues values)
    {
        // The cast holds as long as addMachineGun adds a TowerGun; another type there would throw
        // here.
        var gun = (TowerGun)addMachineGun(holder, values);
        gun.ProjectileVisualisationTemplate = round;
        // Over the rocket gun's full range of 4.4 a round is under way for about 0.31 seconds.
        gun.ProjectileSpeed = 14;
        gun.damageAlongLineOfSight = new(0.2f, BattleEffects.Graze);
        holder.addChild("Wake", BattleEffects.addWake);
        return gun;
    }

    /// <summary>
    /// The smoke has to exist before the unit, which is handed its controller for when the gun
    /// overheats. The look gets a sprite animation manager made for this gun in place of the usual
    /// one.
    /// </summary>
    private static TowerUnit addGatlingTower(SceneObject tower, TowerLook look)
    {
        look.addTo<GatlingGunSpriteAnimationManager>(tower);
        // The controller is added after the child has been set up, so the smoke is already there.
        var smoke = tower.addChild("Smoke", holder =>
        {
            holder.Transform.LocalPosition = BattleGround.at(default, Art.GatlingGun.Muzzle.Y);
            holder.Transform.LocalRotation = BattleGround.Rotation;
            holder.addSmoke(0.8f, new Colour(0.5f, 0.48f, 0.46f, 0.6f));
        }).add<ParticleSystemController>();
        return tower.add<GatlingGunTowerUnit>(unit => unit.overheatedParticleSystemController = smoke);
    }

    /// <summary>
    /// Doesn't read the values; it takes them because AddWeapon demands that signature.
    /// </summary>
    private static Weapon addGatlingGun(SceneObject holder, TowerValues values) =>
        addGatlingGun(holder, new Colour(1, 0.8f, 0.45f), roundsPerSecond: 34, stoppedBy: GlobalLayers.particleObstruction);

    private static Weapon addOverdriveGun(SceneObject holder, TowerValues values)
    {
        // They go through everybody, and end on rocks.
        var gun = addGatlingGun(holder, new Colour(0.6f, 0.85f, 1), roundsPerSecond: 60, stoppedBy: GlobalLayers.obstruction, size: 1.9f);
        // Goes with the rounds that pass through: without it, enemies other than the target would
        // be crossed unharmed.
        gun.OnlyDamageTargetEnemy = false;
        return gun;
    }

    /// <summary>
    /// Returns the concrete type, so that the overdrive gun can be adjusted without a cast. The
    /// stream comes first because the gun needs its controller.
    /// </summary>
    private static TowerGatlingGun addGatlingGun(SceneObject holder, Colour roundColour, float roundsPerSecond, int stoppedBy, float size = 1)
    {
        var stream = holder.addStream(roundColour, roundsPerSecond, stoppedBy, size);
        var gun = holder.add<TowerGatlingGun>(gun =>
        {
            gun.WeaponFiringParticleSystemController = stream;
            gun.firesStartAudio = new() { audioClipList = Sounds.GatlingSpinUp, audioPlayBackChannel = AudioChannel.Turret };
            gun.spinOnlySound = new() { audioClipList = Sounds.GatlingSpin, audioPlayBackChannel = AudioChannel.Turret };
            gun.fireEndAudio = new() { audioClipList = Sounds.GatlingSpinDown, audioPlayBackChannel = AudioChannel.Turret };
        });
        // Added last, when the gun and its three sounds are already on the holder.
        holder.add<GatlingGunAudioController>();
        return gun;
    }
}
