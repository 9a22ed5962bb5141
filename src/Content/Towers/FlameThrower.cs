/*
 * Defines the flame tower family: the values of its levels and the functions that build its unit
 * and weapons. A level is a lambda that copies a base value set through a with expression, and
 * AddUnit and AddWeapon in that set point to the builders further down. Those give two kinds of
 * weapon: a TowerFlameThrower with a jet, and a TowerFlameCannon that throws fuel in bursts. The
 * arguments heat, isBurning and isHot tell the variants of each kind apart.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Towers
{
    /// <summary>
    /// A level names only what differs from its base. The second one, for example, raises the
    /// damage from 17 to 30 but keeps the penetration, targeting, sounds and builders of
    /// FirstFlameThrower. A SecondWeapon is copied from the base and not from the level around it,
    /// so it doesn't carry that level's SpecialAttack, and what it leaves out, such as the range,
    /// equals that of the first weapon.
    /// </summary>
    public static readonly TowerFamily FlameThrower = new("Flame thrower",
        () => FirstFlameThrower,
        () => FirstFlameThrower with
        {
            Entry = TacticalDatabase.FlameThrower2,
            Price = 55,
            Health = 90,
            Damage = 30,
            Range = new(0, 2.8f),
            Muzzle = Art.FlameThrower2.Muzzle,
            Look = new(Art.FlameThrower2.Turret, Art.FlameThrower2.Fire, Art.FlameThrower2.Unpack, Art.FlameThrower2.Pack),
        },
        () => FirstFlameThrower with
        {
            Entry = TacticalDatabase.FlameThrower3,
            Price = 90,
            Health = 120,
            Damage = 52,
            Range = new(0, 3),
            Muzzle = Art.FlameThrower3.Muzzle,
            Look = new(Art.FlameThrower3.Turret, Art.FlameThrower3.Fire, Art.FlameThrower3.Unpack, Art.FlameThrower3.Pack),
        },
        () => FlameCannon with
        {
            SpecialAttack = new() { MenuEntry = UnitMenus.TimedSpecialAttack, Length = 10 },
            SecondWeapon = FlameCannon with { AddWeapon = addFastFlameCannon, Damage = 140, Cycle = 1 },
        },
        () => NapalmThrower with
        {
            SpecialAttack = new() { MenuEntry = UnitMenus.SpecialAttackAtPlace },
            SecondWeapon = NapalmThrower with { AddWeapon = addNapalmSpout, Damage = 190, Cycle = 1, Muzzle = Art.NapalmThrower.Spout },
        });

    /// <summary>Seconds that a flame cannon throws fuel for one wall.</summary>
    private const float BurstLength = 0.6f;

    private const float IgnitorAngle = 50;

    /// <summary>What sets fire to a pool of fuel.</summary>
    private static readonly Template ignitor = Template.define("Towers/Ignitor", flare =>
    {
        // Kept in a variable because the explosive below has to switch off this glow when it hits.
        var body = flare.addShot(Art.Effects.Glow, 0.4f, new(1, 0.6f, 0.25f), Streaks.Ray, new(1, 0.5f, 0.2f, 0.8f));
        flare.addDamageVolume(0.2f);
        flare.add<BallisticExplosive>(shell => shell.particleSystemRenderersToDisableOnImpact.Add(body));
    });

    /// <summary>
    /// Builds a new value set on each read. The other levels start from it, so a change here
    /// reaches all of them that don't override the value.
    /// </summary>
    private static TowerValues FirstFlameThrower => new()
    {
        Entry = TacticalDatabase.FlameThrower1,
        UnitClass = UnitClass.FlameThrower,
        Price = 30,
        Health = 70,
        Damage = 17,
        Penetration = [100, 100, 75, 50, 30],
        Range = new(0, 2.6f),
        Targeting = Targeting.FurthestOnRoadFirst,
        Targets = SecondaryLayer.EnemyGroundUnit,
        FireSounds = [Sounds.FlameJet],
        AddUnit = addFlameTower,
        AddWeapon = addFlameThrower,
        Muzzle = Art.FlameThrower1.Muzzle,
        Look = new(Art.FlameThrower1.Turret, Art.FlameThrower1.Fire, Art.FlameThrower1.Unpack, Art.FlameThrower1.Pack),
    };

    /// <summary>
    /// Its range starts at 1 and not at 0, unlike that of the other flame towers. FiringTime of the
    /// look and burstLength of the weapon both come from BurstLength, so that picture and fuel stop
    /// together.
    /// </summary>
    private static TowerValues FlameCannon => FirstFlameThrower with
    {
        Entry = TacticalDatabase.FlameCannon,
        AddWeapon = addFlameCannon,
        Price = 145,
        Health = 150,
        Damage = 70,
        Range = new(1, 4.6f),
        Cycle = 4.2f,
        FireSounds = Sounds.FlameCannonShot,
        Muzzle = Art.FlameCannon.Muzzle,
        Look = new(Art.FlameCannon.Turret, Art.FlameCannon.Fire, Art.FlameCannon.Unpack, Art.FlameCannon.Pack) { FiringTime = BurstLength },
    };

    /// <summary>
    /// Sets no Cycle, as its first weapon is a jet like that of the early levels. The spout, which
    /// is a cannon, gets its own Cycle of 1 in the level above.
    /// </summary>
    private static TowerValues NapalmThrower => FirstFlameThrower with
    {
        Entry = TacticalDatabase.NapalmThrower,
        AddWeapon = addHotFlameThrower,
        Price = 230,
        Health = 180,
        Damage = 160,
        Range = new(0, 3.4f),
        Muzzle = Art.NapalmThrower.Muzzle,
        Look = new(Art.NapalmThrower.Turret, Art.NapalmThrower.Fire, Art.NapalmThrower.Unpack, Art.NapalmThrower.Pack),
    };

    private static TowerUnit addFlameTower(SceneObject tower, TowerLook look)
    {
        look.addTo(tower);
        return tower.add<FlameThrowerTowerUnit>();
    }

    /// <summary>
    /// AddWeapon takes a function of holder and values, so this overload is the one it binds to.
    /// The named heat argument leads on to the overload with three parameters.
    /// </summary>
    private static Weapon addFlameThrower(SceneObject holder, TowerValues values) => addFlameThrower(holder, values, heat: 0);

    private static Weapon addHotFlameThrower(SceneObject holder, TowerValues values) => addFlameThrower(holder, values, heat: 1);

    /// <summary>
    /// The jet is given the far end of the range, so a longer range in the values also lengthens
    /// the flames.
    /// </summary>
    private static TowerFlameThrower addFlameThrower(SceneObject holder, TowerValues values, float heat)
    {
        holder.addFlameJet(values.Range.Max, heat, values.Muzzle.Z);
        // A child of its own, because the damage volume needs another layer than the weapon that
        // holds it.
        holder.addChild("Heat", volume =>
        {
            volume.Layer = GlobalLayers.damageVolume;
            // A trigger reports what is inside it without pushing it away. The capsule lies along
            // Z; only its radius is set here.
            volume.add<CapsuleCollider>(room => (room.IsTrigger, room.Axis, room.Radius) = (true, CapsuleAxis.Z, 0.35f));
            volume.add<DamageVolumeInflictorRedirector>();
        });
        return holder.add<TowerFlameThrower>(flames =>
        {
            flames.groundFireTemplate = BattleEffects.GroundFire;
            flames.firesStartAudio = new() { audioClipList = Sounds.FlameStart, audioPlayBackChannel = AudioChannel.Turret };
            flames.fireEndAudio = new() { audioClipList = Sounds.FlameEnd, audioPlayBackChannel = AudioChannel.Turret };
        });
    }

    private static Weapon addFlameCannon(SceneObject holder, TowerValues values) => addFlameCannon(holder, values, isBurning: true);

    private static Weapon addFastFlameCannon(SceneObject holder, TowerValues values) => addFlameCannon(holder, values, isBurning: true, isHot: true);

    /// <summary>
    /// Throws fuel that doesn't burn yet: with isBurning false no flame walls are added, and the
    /// fuel leaves splashes and pools instead. A second launcher then throws the ignitor that
    /// lights them.
    /// </summary>
    private static Weapon addNapalmSpout(SceneObject holder, TowerValues values)
    {
        var spout = addFlameCannon(holder, values, isBurning: false);
        (spout.splashTemplate, spout.flameAreaTemplate) = (BattleEffects.FuelSplash, BattleEffects.NapalmPool);
        // The launcher sits on its own child, apart from the cannon on the holder.
        spout.ignitorProjectileLauncher = holder.addChild("Ignitor").add<BallisticProjectileLauncher>(launcher =>
            (launcher.ProjectileTemplate, launcher.LaunchAngle) = (ignitor, IgnitorAngle));
        spout.splashAudio = new() { audioClipList = Sounds.PoolSplash, audioPlayBackChannel = AudioChannel.SoundFx };
        return spout;
    }

    /// <summary>
    /// Shared by all three cannon variants. For the walls isHot counts only together with
    /// isBurning, but the fuel stream gets both.
    /// </summary>
    private static TowerFlameCannon addFlameCannon(SceneObject holder, TowerValues values, bool isBurning, bool isHot = false)
    {
        // The wall controller goes onto the object of the stream's first particle system, not onto
        // the holder. The stream therefore needs at least one system, and their order matters.
        var drops = holder.addFuelStream(values.Muzzle.Z, isBurning, isHot).particleSystems[0].SceneObject;
        if (isBurning) drops.add<FlameWallController>(walls => walls.flameWallTemplateInstance = new(isHot ? BattleEffects.HotFlameWall : BattleEffects.FlameWall));
        return holder.add<TowerFlameCannon>(cannon => (cannon.timeBetweenFiring, cannon.burstLength) = (values.TimeBetweenShots, BurstLength));
    }
}
