/*
 * Fills a gallery scene with battle effects that repeat at fixed intervals on real ground. build
 * sets up the stage first, because the callbacks fetch their instances from the ResourceManager
 * created there, and then calls one add method per exhibit. Most of these go through perform,
 * which labels a spot and hands an interval and a callback to an EffectShow. What must outlast a
 * single run, such as a target or a step count, lives in locals that the callback captures, so
 * exhibits of the same kind do not disturb each other.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All effects of a battle on real ground, over and over.</summary>
internal static partial class EffectSection
{
    /// <summary>
    /// The rocks write this value and the wanderer's materials refer to it. It differs from the 30
    /// used in addPlatform, which keeps the marks of rocks and shaft apart.
    /// </summary>
    private const int RockStencil = 9;

    /// <summary>
    /// It is subtracted from a position, so a label ends up 0.75 below its exhibit and 5 nearer to
    /// the camera, which stands at a negative z.
    /// </summary>
    private static readonly Vector3 labelOffset = new(0, 0.75f, 5);

    /// <summary>
    /// A ripper that stands still, since its speed is 0. The lightning, death, teleport and hit
    /// exhibits load it.
    /// </summary>
    private static readonly Template victim = Template.define("Gallery/Victim", enemy =>
    {
        addRipper(enemy, 0);
        enemy.add<SphereCollider>(body => body.Radius = 0.35f);
    });

    /// <summary>
    /// Kept apart from the victim because addBurning needs the burn controller on the unit it
    /// loads.
    /// </summary>
    private static readonly Template inflammable = Template.define("Gallery/Inflammable", enemy =>
    {
        addRipper(enemy, 0);
        enemy.add<UnitFlameBurnController>(burn =>
        {
            burn.unitBurnEffectTemplate = new(BattleEffects.BurningUnit);
            burn.localBurnEffectOffset = new(0, 0.15f, 0.35f);
            burn.singleBurnIntensity = 0.9f;
            burn.burnTimeMultiplierAfterLeavingDamageVolume = 4;
        });
    });

    /// <summary>
    /// addWanderer fetches the stencil controller without a null check, so it has to be part of
    /// this template.
    /// </summary>
    private static readonly Template wanderer = Template.define("Gallery/Wanderer", enemy =>
    {
        addRipper(enemy, 0.8f);
        enemy.add<MaterialGroupStencilValueController>();
    });

    /// <summary>
    /// Walks like the wanderer, but has a collider for the trigger volumes along its way instead of
    /// a stencil controller.
    /// </summary>
    private static readonly Template passer = Template.define("Gallery/Passer", enemy =>
    {
        addRipper(enemy, 0.8f);
        enemy.add<SphereCollider>(body => body.Radius = 0.2f);
    });

    /// <summary>
    /// A trigger on the same layer as the volumes from addVolume. addPassage fetches its
    /// ParticleSystemController to light the fire again, so that component must stay.
    /// </summary>
    private static readonly Template campFire = Template.define("Gallery/Camp fire", fire =>
    {
        fire.Layer = GlobalLayers.renderEffectVolume;
        fire.Transform.Rotation = BattleGround.Rotation;
        fire.addFire(0.4f);
        fire.add<ParticleSystemController>();
        fire.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 0.2f));
        fire.add<ParticleSystemTriggerSuppression>();
    });

    public static void build()
    {
        // The centre and height are in world units, whereas the spots below are metres on the
        // battlefield that place still has to tilt. The two kinds of numbers cannot be compared
        // directly.
        GalleryStage.build(new(-9.6f, 3.1f), 8.6f);
        GalleryStage.addGround();
        addRocks();
        addWanderer(new(-11.6f, 8.2f));

        addDeath("Dissolves", new(-15.2f, 4.4f), BattleEffects.Dissolves);
        addDeath("Burns to ash", new(-13.4f, 4.4f), BattleEffects.BurnsToAsh);
        addDeath("Bursts", new(-11.7f, 4.4f), BattleEffects.Bursts);
        addTower("Shield", new(-9.4f, 4.4f), BattleEffects.Shield, 5);
        addTower("Upgrade complete", new(-7.4f, 4.4f), BattleEffects.UpgradeComplete, 2.5f);
        addTeleport(new(-4.6f, 4.4f));
        addTower("Can be supported", new(-8.6f, 6.6f), Highlights.Supportable, 5);
        addTower("Named", new(-6.4f, 6.6f), Highlights.Named, 5);
        addTower("Called out", new(-3.6f, 6.6f), Highlights.WallReady, 5);

        addImpact("Shell explodes", new(-15.4f, 2), BattleEffects.ShellExplodes);
        addImpact("Acid", new(-2.3f, 4.4f), BattleEffects.AcidSplashes);
        addImpact("Gaze", new(-2.1f, 2), BattleEffects.BrainHits);
        addHits("Hits flesh", new(-13.7f, 2), BattleEffects.BulletHitsFlesh);
        addHits("Hits ground", new(-12.4f, 2), BattleEffects.BulletHitsGround);
        addGun(new(-9, 2));
        addParticles("Badly damaged", new(-3.4f, 2), BattleEffects.DamageSmoke, 100);

        addParticles("Wall rises", new(-15.2f, 0), BattleEffects.WallDust, 2.5f);
        addHits("Heavy walker", new(-13, 0), BattleEffects.WalkerDust);
        addBurning(new(-11, 0));
        addHitUnit(new(-9.2f, 0));
        addPlatform(new(-6.6f, 0));
        addLightning(new(-4.6f, -0.2f));
        addLightningBall(new(-4.8f, 2));
        addPassage(new(-16.6f, 6.4f));
    }

    /// <summary>
    /// Shared by the four enemy templates, which add what sets them apart afterwards. A speed of 0
    /// makes a unit that stays where it was loaded. The health of 4 is far below the 100 damage in
    /// addDeath, so one blow there is enough.
    /// </summary>
    private static void addRipper(SceneObject enemy, float speed)
    {
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<UpdateManager>();
        Enemies.Ripper.Values.Look.addTo(enemy);
        enemy.add<GalleryDummy>(unit => unit.Speed = speed);
        enemy.add<GalleryTarget>(target => target.baseHealth = 4);
        enemy.add<GalleryStates>();
    }

    /// <summary>
    /// The spot's second number is depth on the ground, not height: (-9.4, 4.4) becomes (-9.4, 0,
    /// 4.4) before it is tilted into the world.
    /// </summary>
    private static Vector3 place(Vector2 spot) => GalleryStage.fromGround(new(spot.X, 0, spot.Y));

    /// <summary>
    /// The callback gets the EffectShow itself and reads the exhibit's place from its Position,
    /// already in world units. Offsets added there are therefore not tilted with the ground.
    /// </summary>
    private static void perform(string name, Vector2 spot, float interval, Action<EffectShow> action)
    {
        var show = new SceneObject(name);
        show.Transform.Position = place(spot);
        GalleryStage.addLabel(show.Transform.Position - labelOffset, name);
        show.add<EffectShow>(performer => (performer.Interval, performer.Perform) = (interval, action));
    }

    private static void addLightning(Vector2 spot)
    {
        AttackableTarget? target = null;
        perform("Lightning", spot, 0.8f, show =>
        {
            var pool = ResourceManager.Instance;
            // Loaded in the first run and kept, so that later bolts strike the same unit. The bolt
            // and the discharge are fetched anew in each run.
            target ??= pool.loadInstance(victim, show.Position + new Vector3(2.2f, 0.5f, 0)).getComponent<GalleryTarget>()!;
            pool.loadInstance(BattleEffects.Bolt, show.Position).getComponent<LightningFiringEffect>()!.apply(show.Position, target);
            pool.loadInstance(BattleEffects.Discharge, show.Position).getComponent<ElectricalSurfaceDischarge>()!.apply(target, 0.75f);
        });
    }

    private static void addLightningBall(Vector2 spot) => perform("Ball", spot, 2, show =>
    {
        var ball = ResourceManager.Instance.loadInstance(BattleEffects.LightningBall, show.Position).getComponent<PlasmaLightningBallController>()!;
        ball.initialise();
        // 1.4 is shorter than the interval of 2, so one ball is gone before the next appears.
        ResourceManager.Instance.release(ball.SceneObject, 1.4f);
    });

    /// <summary>The tower sinks with the lift and comes up again, hidden by the front of the shaft.</summary>
    private static void addPlatform(Vector2 spot)
    {
        // Must be the same in the mask's material and in the tower's controller, or the rim would
        // no longer hide the tower.
        const int stencil = 30;
        var marking = new Material(Shader.Sprite, "Shaft");
        marking.setInt(ShaderProperty.StencilValue, stencil);
        marking.setInt(ShaderProperty.StencilWrite, 1);
        var platform = new SceneObject("Platform");
        platform.Transform.Position = place(spot);
        GalleryStage.addLabel(place(spot) - labelOffset, "Sinks behind a rim");
        var body = platform.add<SpriteRenderer>(sprite => (sprite.Sprite, sprite.SortingOrder) = (Art.Platform.Active, -2));
        // The mask is fully transparent and serves to write the stencil. Its order of -1 puts it
        // after the platform at -2 and before the tower, whose pixels need the mark to be there
        // already.
        platform.addChild("Mask", mask => mask.add<SpriteRenderer>(sprite =>
        {
            sprite.Sprite = Art.Platform.Mask;
            sprite.SharedMaterial = marking;
            sprite.Alpha = 0;
            sprite.SortingOrder = -1;
        }));
        var tower = platform.addChild("Tower", child =>
        {
            child.add<SpriteRenderer>(sprite => sprite.Sprite = Art.MachineGun1.Unpack.First);
            child.add<MaterialGroupStencilValueController>();
        });
        tower.getComponent<MaterialGroupStencilValueController>()!.overrideStencilValue(stencil);
        // The lift moves the platform's picture and the tower, while the mask is not handed to it.
        platform.add<GalleryLift>(lift => (lift.Body, lift.Load) = (body, tower.Transform));
    }

    private static void addDeath(string name, Vector2 spot, Template effect)
    {
        // One weapon serves all runs. It carries the effect, so the way the victim dies depends on
        // the weapon and not on the victim.
        var weapon = new SceneObject("Weapon").add<GalleryWeapon>(w => w.deathEffectTemplate = effect);
        AttackableTarget? target = null;
        var isAlive = false;
        perform(name, spot, 1.6f, show =>
        {
            // Runs alternate between loading a victim and killing it, so a death is seen every 3.2
            // seconds. The first run turns the flag to true and loads, which is why the target is
            // set before the first blow.
            isAlive = !isAlive;
            if (isAlive) target = ResourceManager.Instance.loadInstance(victim, show.Position).getComponent<GalleryTarget>();
            else target!.applyDamage(100, weapon, applyCreditsIfKilled: false, doShowHealthBar: false);
        });
    }

    private static void addTower(string name, Vector2 spot, Template effect, float interval)
    {
        // Built while inactive and switched on when all its components are in place, so that none
        // of them starts on a half-built tower.
        var tower = new SceneObject("Tower", active: false);
        tower.Transform.Position = place(spot);
        tower.add<UpdateManager>();
        Towers.MachineGun.Levels[0].Values.Look.addTo(tower);
        tower.add<SphereCollider>(body => body.Radius = 0.35f);
        tower.add<GalleryDummy>(unit => unit.Speed = 0);
        tower.Active = true;
        perform(name, spot, interval, show =>
        {
            var bundle = ResourceManager.Instance.loadInstance(effect, show.Position);
            bundle.getComponent<EffectBundle>()!.apply(tower, automaticallyReleaseOnCompletion: true);
            // These three are released by time, after four fifths of the interval: with 5 they
            // show for 4 and pause for 1. The other effects end by themselves and rely on the
            // automatic release.
            if (effect == BattleEffects.Shield || effect == Highlights.Supportable || effect == Highlights.Named)
                ResourceManager.Instance.release(bundle, interval * 0.8f);
        });
    }

    /// <summary>Every other journey is a fast one.</summary>
    private static void addTeleport(Vector2 spot)
    {
        SceneObject? traveller = null;
        SceneObject? departure = null;
        // It flips at a departure, and the arrival after it uses the same value. The first arrival
        // is thus fast, the next departure and arrival slow, and the pair after that fast again.
        var isFast = true;
        perform("Teleport", spot, 2, show =>
        {
            var pool = ResourceManager.Instance;
            // A traveller without a departure effect is standing there, so this run sends it off.
            // In any other state the run clears up and lets a new one arrive.
            if (traveller is not null && departure is null)
            {
                isFast = !isFast;
                departure = pool.loadInstance(isFast ? BattleEffects.TeleportDepartFast : BattleEffects.TeleportDepart, show.Position);
                // Not released automatically, because the effect has to last until the next run
                // takes the traveller away.
                departure.getComponent<EffectBundle>()!.apply(traveller, automaticallyReleaseOnCompletion: false);
                return;
            }

            // The effect hides the traveller until it is gone.
            pool.release(traveller);
            // This follows the traveller's release, so that the unit does not show for a moment
            // when its cover goes. Clearing the variable makes the next run a departure.
            pool.release(departure);
            departure = null;
            traveller = pool.loadInstance(victim, show.Position);
            pool.loadInstance(isFast ? BattleEffects.TeleportArriveFast : BattleEffects.TeleportArrive, show.Position)
                .getComponent<EffectBundle>()!.apply(traveller, automaticallyReleaseOnCompletion: true);
        });
    }

    /// <summary>
    /// The effect states its own Duration, and the instance goes back to the pool after that time.
    /// </summary>
    private static void addImpact(string name, Vector2 spot, Template effect) => perform(name, spot, 3, show =>
    {
        var impact = ResourceManager.Instance.loadInstance(effect, show.Position).getComponent<ImpactEffect>()!;
        impact.onImpact();
        ResourceManager.Instance.release(impact.SceneObject, impact.Duration);
    });

    /// <summary>
    /// Loads an instance in each run, unlike addParticles, which replays a single one.
    /// </summary>
    private static void addHits(string name, Vector2 spot, Template effect) => perform(name, spot, 0.7f, show =>
        ResourceManager.Instance.loadInstance(effect, show.Position).getComponent<ParticleEffect>()!.apply(null));

    private static void addParticles(string name, Vector2 spot, Template effect, float interval)
    {
        ParticleSystemController? particles = null;
        perform(name, spot, interval, show =>
            (particles ??= ResourceManager.Instance.loadInstance(effect, show.Position).getComponent<ParticleSystemController>()!).play());
    }

    /// <summary>The flames stay on its head while it turns, and die down slowly when it has left the fire.</summary>
    private static void addBurning(Vector2 spot)
    {
        // At 0.3 seconds a step, a round lasts 7.2 seconds, with 2.4 in the fire and 4.8 outside
        // it.
        const int steps = 24, stepsInFire = 8;
        var fire = new SceneObject("Fire").add<GalleryWeapon>();
        UnitFlameBurnController? burn = null;
        var step = 0;
        perform("Burns", spot, 0.3f, show =>
        {
            burn ??= ResourceManager.Instance.loadInstance(inflammable, show.Position).getComponent<UnitFlameBurnController>()!;
            // The damage is tiny, about 0.0024 in a round against a health of 4, so the unit burns
            // on without dying. Entering and leaving must name the same weapon.
            if (step == 0) burn.onEnterBurnVolume(fire, damageToApplyPerSecond: 0.001f);
            if (step == stepsInFire) burn.onExitBurnVolume(fire, burnTimeAfterExitFromDamageVolume: 1, extraBurnTimeAsFractionOfTimeInDamageVolume: 0);
            step = (step + 1) % steps;
            // A full turn takes 32 runs and a round 24, so the flames start at a different angle
            // from one round to the next.
            burn.Unit!.CurrentAngleAroundYAxis += 11.25f;
        });
    }

    private static void addHitUnit(Vector2 spot)
    {
        SceneObject? unit = null;
        perform("Flashes when hit", spot, 0.5f, show =>
        {
            // The same unit takes all the hits, and only the flash is loaded anew.
            unit ??= ResourceManager.Instance.loadInstance(victim, show.Position);
            ResourceManager.Instance.loadInstance(BattleEffects.Hit, show.Position)
                .getComponent<EffectBundle>()!.apply(unit, automaticallyReleaseOnCompletion: true);
        });
    }

    private static void addGun(Vector2 spot)
    {
        var weapon = new SceneObject("Weapon").add<GalleryWeapon>();
        ParticleSystemController? flash = null;
        perform("Machine gun hits metal", spot, 0.16f, show =>
        {
            var target = show.Position + new Vector3(4, 0.6f, 0);
            if (flash is null)
            {
                flash = ResourceManager.Instance.loadInstance(BattleEffects.GunShot, show.Position)
                    .getComponent<ParticleSystemController>()!;
                // Turned once at loading, which is enough because neither the gun nor its target
                // moves.
                flash.Rotation = Rotations.look(target - show.Position, Vector3.UnitY);
            }

            flash.play();
            ResourceManager.Instance.loadInstance(BattleEffects.Tracer, show.Position)
                .getComponent<TracerFireEffect>()!.apply(show.Position, target, weapon);
            // Plays at the target in the same run in which the tracer sets out from the gun.
            ResourceManager.Instance.loadInstance(BattleEffects.BulletHitsMetal, target).getComponent<ParticleEffect>()!.apply(null);
        });
    }
}
