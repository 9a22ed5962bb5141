/*
 * Defines the artillery towers: their shells, their values at five levels and the launchers that
 * fire. Each level is a copy of FirstArtillery or TwinMortar with some values replaced. Its
 * AddWeapon function binds a shell template to the shared addShellLauncher, or to addTwinLauncher
 * for two barrels. getBarrel turns a muzzle in the art into the barrel's start and length, with
 * the same launch angle that the launchers get.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Towers
{
    /// <summary>
    /// In degrees from the ground, and below 90, as getBarrel divides by its cosine. Changing it
    /// alters both the flight of the shells and where the barrels are taken to begin.
    /// </summary>
    private const float LaunchAngle = 60;

    private static readonly Template firstShell = Template.define("Towers/Artillery 1/Shell", shell =>
        shell.addShell(Art.Munitions.Shell, blastRadius: 1, BattleEffects.ShellExplodes));

    private static readonly Template secondShell = Template.define("Towers/Artillery 2/Shell", shell =>
        shell.addShell(Art.Munitions.Shell, blastRadius: 1.1f, BattleEffects.ShellExplodes));

    private static readonly Template thirdShell = Template.define("Towers/Artillery 3/Shell", shell =>
        shell.addShell(Art.Munitions.Shell, blastRadius: 1.2f, BattleEffects.HeavyShellExplodes));

    private static readonly Template twinShell = Template.define("Towers/Artillery 4/Shell", shell =>
        shell.addShell(Art.Munitions.Shell, blastRadius: 1.3f, BattleEffects.HeavyShellExplodes));

    /// <summary>
    /// For the second weapon of the twin mortar: the same blast radius as its usual shell, but
    /// another picture and explosion.
    /// </summary>
    private static readonly Template hotShell = Template.define("Towers/Artillery 4/Hot shell", shell =>
        shell.addShell(Art.Munitions.HotShell, blastRadius: 1.3f, BattleEffects.HotShellExplodes));

    /// <summary>
    /// Needs the typed addShell, since the effects on speed and attack set below are fields of
    /// EmpProjectileExplosive.
    /// </summary>
    private static readonly Template pulseShell = Template.define("Towers/Artillery 5/Shell", shot =>
    {
        var shell = shot.addShell<EmpProjectileExplosive>(Art.Munitions.PulseShell, blastRadius: 1.5f, BattleEffects.HeavyShellExplodes);
        shell.lightningFiringEffectTemplate = BattleEffects.Bolt;
        shell.surfaceEffectTemplate = BattleEffects.Stunned;
        shell.speedReduction = new(new(0.4f, 2.5f));
        shell.attackPause = new(new(2));
        shell.impactAudioClipList = Sounds.StunningShell;
    });

    /// <summary>
    /// What a level doesn't name it takes from the one it copies: the second still costs 120, and
    /// the fifth keeps the cycle of 3.2. The fourth level's second weapon fires one shell of 390,
    /// as much as its two usual shells of 195 together. The levels are given as functions because
    /// they read ShellPenetration, which is set after this field and would still be null if they
    /// were worked out here.
    /// </summary>
    public static readonly TowerFamily Artillery = new("Artillery",
        () => FirstArtillery,
        () => FirstArtillery with
        {
            Entry = TacticalDatabase.Artillery2,
            Health = 100,
            Damage = 145,
            Cycle = 3.1f,
            Range = new(1.8f, 6.4f),
            AddWeapon = (holder, values) => addShellLauncher(holder, values, secondShell),
            Muzzle = getBarrel(Art.Artillery2.Muzzle),
            Look = new(Art.Artillery2.Turret, Art.Artillery2.Fire, Art.Artillery2.Unpack, Art.Artillery2.Pack),
        },
        () => FirstArtillery with
        {
            Entry = TacticalDatabase.Artillery3,
            Price = 150,
            Health = 130,
            Damage = 240,
            Cycle = 3,
            Range = new(1.8f, 6.8f),
            AddWeapon = (holder, values) => addShellLauncher(holder, values, thirdShell),
            Muzzle = getBarrel(Art.Artillery3.Muzzle),
            Look = new(Art.Artillery3.Turret, Art.Artillery3.Fire, Art.Artillery3.Unpack, Art.Artillery3.Pack),
        },
        () => TwinMortar with
        {
            SpecialAttack = new() { MenuEntry = UnitMenus.SpecialAttackAtPlace },
            SecondWeapon = TwinMortar with { AddWeapon = (holder, values) => addShellLauncher(holder, values, hotShell), Damage = 390 },
        },
        () => FirstArtillery with
        {
            Entry = TacticalDatabase.PulseMortar,
            Price = 330,
            Health = 190,
            Damage = 560,
            Range = new(1.8f, 7.6f),
            AddUnit = addMortar,
            AddWeapon = (holder, values) => addShellLauncher(holder, values, pulseShell),
            SpecialAttack = new() { MenuEntry = UnitMenus.SpecialAttack },
            SecondWeapon = ShockWave,
            Muzzle = getBarrel(Art.PulseMortar.Muzzle),
            Look = new(Art.PulseMortar.Turret, Art.PulseMortar.Fire, Art.PulseMortar.Unpack, Art.PulseMortar.Pack),
        });

    /// <summary>What shells, bombs and missiles do to each kind of armour, in percent.</summary>
    internal static readonly int[] ShellPenetration = [100, 95, 90, 85, 75];

    /// <summary>
    /// Made anew at each reading, so a copy can be changed without touching the others; the
    /// penetration array, though, is one and the same for all.
    /// </summary>
    private static TowerValues FirstArtillery => new()
    {
        Entry = TacticalDatabase.Artillery1,
        UnitClass = UnitClass.Artillery,
        Price = 120,
        Health = 80,
        Damage = 85,
        Penetration = ShellPenetration,
        Cycle = 3.2f,
        Range = new(1.8f, 6),
        AddWeapon = (holder, values) => addShellLauncher(holder, values, firstShell),
        Targeting = Targeting.FurthestOnRoadFirst,
        Targets = SecondaryLayer.EnemyGroundUnit,
        FireSounds = Sounds.ArtilleryShot,
        Muzzle = getBarrel(Art.Artillery1.Muzzle),
        Look = new(Art.Artillery1.Turret, Art.Artillery1.Fire, Art.Artillery1.Unpack, Art.Artillery1.Pack),
    };

    /// <summary>
    /// Two shells of 195 in a cycle of 3 seconds make 130 damage a second before armour, against
    /// about 27 for the first level.
    /// </summary>
    private static TowerValues TwinMortar => FirstArtillery with
    {
        Entry = TacticalDatabase.TwinMortar,
        Price = 220,
        Health = 160,
        // Of each of two shells.
        Damage = 195,
        Cycle = 3,
        Range = new(1.8f, 7.2f),
        AddUnit = addMortar,
        AddWeapon = addTwinLauncher,
        Muzzle = getBarrel(Art.TwinMortar.Muzzle),
        Look = new(Art.TwinMortar.Turret, Art.TwinMortar.Fire, Art.TwinMortar.Unpack, Art.TwinMortar.Pack),
    };

    /// <summary>It begins at the foot of the tower.</summary>
    private static TowerValues ShockWave => FirstArtillery with
    {
        // Less would be less than what the tower's shells do in the time that it rests afterwards.
        Damage = 2400,
        Range = new(0, 5),
        FireSounds = [Sounds.ShockWaveCharge],
        Muzzle = default,
        AddWeapon = (holder, _) => holder.add<ShockWaveLauncher>(launcher =>
        {
            launcher.ShockWaveTemplate = BattleEffects.ShockWave;
            launcher.firingUnitEffectTemplate = BattleEffects.ShockWaveGathers;
        }),
    };

    /// <summary>
    /// The look goes on first, so its parts are already there when the unit is created.
    /// </summary>
    private static TowerUnit addMortar(SceneObject tower, TowerLook look)
    {
        look.addTo(tower);
        return tower.add<ArtilleryTurretTowerUnit>();
    }

    /// <summary>Where the raised barrel begins whose end is at the muzzle, and how long it is.</summary>
    private static Vector3 getBarrel(Vector3 muzzle)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(LaunchAngle));
        var length = muzzle.Z / cosine;
        // Z goes in as the height of the muzzle and comes out as the length of the barrel. At 60
        // degrees the length is twice the height: a muzzle at (0, 1.2, 0.5) gives a length of 1
        // and a start at Y = 1.2 - 0.866 = 0.334.
        return new(muzzle.X, muzzle.Y - length * sine, length);
    }

    /// <summary>
    /// Shared by the single and the twin launcher. Of the values just the time between shots is
    /// used here; the shell comes separately, so one set of values can go with different shells.
    /// </summary>
    private static BallisticProjectileLauncher addShellLauncher(SceneObject holder, TowerValues values, Template shell) =>
        holder.add<BallisticProjectileLauncher>(launcher =>
    {
        launcher.timeBetweenFiring = values.TimeBetweenShots;
        launcher.ProjectileTemplate = shell;
        launcher.LaunchAngle = LaunchAngle;
        launcher.MuzzleFlash = BattleEffects.HeavyMuzzleFlash;
        // An empty mask, so no kind of obstruction counts as blocking the shot.
        launcher.blockingObstructionSecondaryLayerMask = SecondaryLayer.None;
    });

    private static BallisticProjectileLauncher addTwinLauncher(SceneObject holder, TowerValues values)
    {
        var launcher = addShellLauncher(holder, values, twinShell);
        // Replaces nothing set by addShellLauncher: both barrels fire the same shell with the same
        // angle and flash.
        launcher.MultiShot = new(0.3f, [addBarrel(Art.TwinMortar.Muzzle), addBarrel(Art.TwinMortar.SecondMuzzle)]);
        return launcher;

        Transform addBarrel(Vector3 muzzle)
        {
            var barrel = holder.addChild("Barrel").Transform;
            // Only the shift to the side differs from the holder; the muzzle's other two numbers
            // are left out here and enter through getBarrel.
            barrel.LocalPosition = new(muzzle.X, 0, 0);
            return barrel;
        }
    }
}
