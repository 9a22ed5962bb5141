using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Towers
{
    public static readonly TowerFamily Artillery = new("Artillery",
        () => FirstArtillery,
        () => FirstArtillery with
        {
            Entry = TacticalDatabase.Artillery2,
            Health = 100,
            Damage = 110,
            Cycle = 3.1f,
            Range = new(1.8f, 6.4f),
            Reach = 1.1f,
            Muzzle = Art.Artillery2.Muzzle,
            Look = new(Art.Artillery2.Turret, Art.Artillery2.Fire, Art.Artillery2.Unpack, Art.Artillery2.Pack),
        },
        () => FirstArtillery with
        {
            Entry = TacticalDatabase.Artillery3,
            Price = 150,
            Health = 130,
            Damage = 180,
            Cycle = 3,
            Range = new(1.8f, 6.8f),
            Reach = 1.2f,
            Muzzle = Art.Artillery3.Muzzle,
            Look = new(Art.Artillery3.Turret, Art.Artillery3.Fire, Art.Artillery3.Unpack, Art.Artillery3.Pack),
        },
        () => FirstArtillery with
        {
            Entry = TacticalDatabase.TwinMortar,
            Price = 220,
            Health = 160,
            Damage = 290,
            Cycle = 3,
            Range = new(1.8f, 7.2f),
            Reach = 1.3f,
            Muzzle = Art.TwinMortar.Muzzle,
            Look = new(Art.TwinMortar.Turret, Art.TwinMortar.Fire, Art.TwinMortar.Unpack, Art.TwinMortar.Pack),
        },
        () => FirstArtillery with
        {
            Entry = TacticalDatabase.PulseMortar,
            Price = 330,
            Health = 190,
            Damage = 420,
            Range = new(1.8f, 7.6f),
            Reach = 1.5f,
            Muzzle = Art.PulseMortar.Muzzle,
            Look = new(Art.PulseMortar.Turret, Art.PulseMortar.Fire, Art.PulseMortar.Unpack, Art.PulseMortar.Pack),
        });

    public static readonly Template Shell = Template.define("Towers/Shell", ball =>
    {
        var body = ball.addShot(Art.Effects.Glow, 0.55f, new(1, 0.8f, 0.5f), Streaks.Smoke, new(0.9f, 0.8f, 0.7f, 0.7f));
        // Heard across the field: far explosions lose less than far guns.
        ball.add<SfxAudioSourceController>(sound => sound.SpatialBlend = 0.65f);
        ball.add<ShellProjectile>(shell =>
        {
            shell.particleSystemRenderersToDisableOnImpact.Add(body);
            shell.Impact = BattleEffects.ShellExplodes;
            shell.impactAudioClipList = Sounds.ShellExplosion;
        });
    });

    private static TowerValues FirstArtillery => new()
    {
        Entry = TacticalDatabase.Artillery1,
        UnitClass = UnitClass.Artillery,
        Price = 120,
        Health = 80,
        Damage = 65,
        Penetration = [100, 95, 90, 85, 75],
        Cycle = 3.2f,
        Range = new(1.8f, 6),
        Reach = 1,
        Targeting = Targeting.FurthestOnRoadFirst,
        Targets = SecondaryLayer.EnemyGroundUnit,
        FireSounds = Sounds.ArtilleryShot,
        AddWeapon = addShellLauncher,
        Muzzle = Art.Artillery1.Muzzle,
        Look = new(Art.Artillery1.Turret, Art.Artillery1.Fire, Art.Artillery1.Unpack, Art.Artillery1.Pack),
    };

    /// <summary>Its shells pass over everything.</summary>
    private static Weapon addShellLauncher(SceneObject holder, TowerValues values) => holder.add<ShellLauncher>(launcher =>
    {
        launcher.timeBetweenFiring = values.TimeBetweenShots;
        launcher.ShellTemplate = Shell;
        launcher.BlastRadius = values.Reach;
        launcher.MuzzleFlash = BattleEffects.HeavyMuzzleFlash;
        launcher.impactEffectTemplate = new(BattleEffects.Hit);
        launcher.blockingObstructionSecondaryLayerMask = SecondaryLayer.None;
    });
}
