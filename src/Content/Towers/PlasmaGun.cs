/*
 * Defines the plasma gun family, whose towers shoot lightning that jumps from one enemy to the
 * next. All of its weapons are a LightningGun from addLightningGun; the overcharged and the storm
 * variant call that builder first and then replace or add effects. While a gun charges, a glow
 * swells on it, drawn from frames that createCharge computes once and all guns share.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Towers
{
    /// <summary>
    /// The levels are lambdas, so nothing in them is read before they are called. That matters for
    /// ballLight: static fields are initialised in the order of the text, and it stands further
    /// down, so reading it directly here would give an unset colour. The storm tower attacks with
    /// its primary weapon and thus has no SecondWeapon. It builds on FirstPlasmaGun and not on
    /// ArcTower, which is why it names AddUnit itself.
    /// </summary>
    public static readonly TowerFamily PlasmaGun = new("Plasma gun",
        () => FirstPlasmaGun,
        () => FirstPlasmaGun with
        {
            Entry = TacticalDatabase.PlasmaGun2,
            Price = 110,
            Health = 90,
            Damage = 105,
            Range = new(0, 3.6f),
            Cycle = 2.3f,
            Reach = 3,
            Muzzle = Art.PlasmaGun2.Muzzle,
            Look = new(Art.PlasmaGun2.Turret, Art.PlasmaGun2.Fire, Art.PlasmaGun2.Unpack, Art.PlasmaGun2.Pack),
        },
        () => FirstPlasmaGun with
        {
            Entry = TacticalDatabase.PlasmaGun3,
            Price = 150,
            Health = 120,
            Damage = 150,
            Range = new(0, 3.8f),
            Cycle = 2.2f,
            Reach = 3.5f,
            Muzzle = Art.PlasmaGun3.Muzzle,
            Look = new(Art.PlasmaGun3.Turret, Art.PlasmaGun3.Fire, Art.PlasmaGun3.Unpack, Art.PlasmaGun3.Pack),
        },
        () => ArcTower with
        {
            SpecialAttack = new() { MenuEntry = UnitMenus.TimedSpecialAttack, Length = 10, Tint = new Colour(1, 0.7f, 0.25f) },
            SecondWeapon = ArcTower with { AddWeapon = addOverchargedGun, Damage = 300, Cycle = 0.7f },
        },
        () => FirstPlasmaGun with
        {
            Entry = TacticalDatabase.StormTower,
            Price = 330,
            Health = 180,
            Damage = 340,
            Range = new(0, 4.3f),
            Cycle = 1.9f,
            Reach = 5,
            AddUnit = addPlasmaTower,
            AddWeapon = addStormGun,
            SpecialAttack = new()
            {
                MenuEntry = UnitMenus.SpecialAttackAtEnemy,
                Weapon = SpecialAttackWeaponType.Primary,
                // A bolt for each of four must make up for all that the tower could fire meanwhile.
                Rest = 3,
                Tint = ballLight,
            },
            Muzzle = Art.StormTower.Muzzle,
            Look = new(Art.StormTower.Turret, Art.StormTower.Fire, Art.StormTower.Unpack, Art.StormTower.Pack),
        });

    /// <summary>
    /// Number of frames and also the divisor in createCharge, so the last frame always has the full
    /// size.
    /// </summary>
    private const int ChargeFrames = 24;

    /// <summary>The light on a gun that gathers a ball of lightning.</summary>
    private static readonly Colour ballLight = new(0.8f, 0.6f, 1);

    /// <summary>A light that swells until the gun fires.</summary>
    private static readonly RotationSpriteAnimations charge =
        new(new SpriteSheet("Charge", 1, ChargeFrames, ChargeFrames, false, [.. Enumerable.Range(1, ChargeFrames).Select(createCharge)]));

    /// <summary>
    /// Reach is how far a bolt may jump on from an enemy, apart from Range. Levels that leave out
    /// AddWeapon get the plain lightning gun from here.
    /// </summary>
    private static TowerValues FirstPlasmaGun => new()
    {
        Entry = TacticalDatabase.PlasmaGun1,
        UnitClass = UnitClass.Plasma,
        Price = 100,
        Health = 70,
        Damage = 65,
        Penetration = [100, 95, 90, 80, 65],
        Cycle = 2.4f,
        Range = new(0, 3.4f),
        Reach = 2.5f,
        Targeting = Targeting.FlyersFirst,
        FireSounds = Sounds.BoltShot,
        AddWeapon = addLightningGun,
        Muzzle = Art.PlasmaGun1.Muzzle,
        Look = new(Art.PlasmaGun1.Turret, Art.PlasmaGun1.Fire, Art.PlasmaGun1.Unpack, Art.PlasmaGun1.Pack),
    };

    /// <summary>
    /// Used twice by its level: as the tower itself and as the base of its overcharged second
    /// weapon, which keeps the range and the reach of 4.
    /// </summary>
    private static TowerValues ArcTower => FirstPlasmaGun with
    {
        Entry = TacticalDatabase.ArcTower,
        AddUnit = addPlasmaTower,
        Price = 220,
        Health = 150,
        Damage = 210,
        Range = new(0, 4),
        Cycle = 2,
        Reach = 4,
        Muzzle = Art.ArcTower.Muzzle,
        Look = new(Art.ArcTower.Turret, Art.ArcTower.Fire, Art.ArcTower.Unpack, Art.ArcTower.Pack),
    };

    private static TowerUnit addPlasmaTower(SceneObject tower, TowerLook look)
    {
        look.addTo(tower);
        return tower.add<PlasmaTurretTowerUnit>();
    }

    /// <summary>
    /// Also the first step of the overcharged gun and the storm gun, so a change here reaches every
    /// plasma tower.
    /// </summary>
    private static Weapon addLightningGun(SceneObject holder, TowerValues values) => holder.add<LightningGun>(gun =>
    {
        gun.timeBetweenFiring = values.TimeBetweenShots;
        gun.maximumChainedDistance = values.Reach;
        gun.lightningFiringEffectTemplate = BattleEffects.Bolt;
        gun.surfaceDischargeTemplate = BattleEffects.Discharge;
        gun.deathEffectTemplate = BattleEffects.Dissolves;
        gun.jumpAudio = new() { audioClipList = Sounds.BoltJump, audioPlayBackChannel = AudioChannel.Turret };
        // The glow is a child with a renderer of its own, sorted in front of the default layer so
        // that the turret doesn't cover it.
        holder.addChild("Charge", glow =>
        {
            // The tower's own one doesn't know what comes later.
            glow.add<UpdateManager>();
            glow.add<SpriteRenderer>(renderer =>
            {
                renderer.SharedMaterial = BattleEffects.Glowing;
                renderer.Colour = new(0.3f, 0.75f, 1);
                renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
            });
            // Added after the renderer whose sprites it changes. The animation is one static
            // object for all guns, so it mustn't be altered for a single one.
            glow.add<TowerChargeSpriteAnimationController>(controller => controller.ChargingAnimations = charge);
        });
    });

    /// <summary>
    /// Frames count from 1, since frame 0 would have size 0 and the last line divides by the size.
    /// </summary>
    private static Sprite createCharge(int frame)
    {
        var glow = Art.Effects.Glow;
        // The power makes the light grow slowly at first and then ever faster: frame 6 is 0.19
        // wide, frame 12 is 0.53 and frame 24 is 1.5. Without the cast the integer division would
        // give 0 for all frames but the last.
        var size = 1.5f * MathF.Pow((float)frame / ChargeFrames, 1.5f);
        // All frames show the same pixels. Only the pixels per unit differ: fewer of them to a
        // unit make the picture larger.
        return new("Charge", glow.Picture, glow.PixelX, glow.PixelY, glow.PixelWidth, glow.PixelHeight, glow.PivotPixels, glow.PixelWidth / size);
    }

    private static Weapon addOverchargedGun(SceneObject holder, TowerValues values)
    {
        // The cast relies on addLightningGun adding a LightningGun. Its bolt, discharge and death
        // effects are then overwritten, so this call has to come first.
        var gun = (LightningGun)addLightningGun(holder, values);
        gun.lightningFiringEffectTemplate = BattleEffects.OverchargedBolt;
        gun.surfaceDischargeTemplate = BattleEffects.OverchargedDischarge;
        gun.deathEffectTemplate = BattleEffects.BurnsToAsh;
        holder.addOvercharge();
        return gun;
    }

    /// <summary>
    /// Keeps the ordinary bolts and adds what the special attack needs: trunk, branches, ball and
    /// two sounds. They belong on this gun because the storm tower's attack uses the primary
    /// weapon.
    /// </summary>
    private static Weapon addStormGun(SceneObject holder, TowerValues values)
    {
        var gun = (LightningGun)addLightningGun(holder, values);
        gun.specialAttackLightningTrunkEffectTemplate = BattleEffects.BallTrunk;
        gun.specialAttackLightningBranchEffectTemplate = BattleEffects.BallBranch;
        gun.specialAttackLightningBallTemplate = BattleEffects.LightningBall;
        gun.SpecialAttackChargeAudio = new() { audioClipList = Sounds.BallCharge, audioPlayBackChannel = AudioChannel.Turret };
        gun.SpecialAttackFireAudio = new() { audioClipList = Sounds.BoltShot, audioPlayBackChannel = AudioChannel.Turret };
        return gun;
    }
}
