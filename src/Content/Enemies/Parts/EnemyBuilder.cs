/*
 * Assembles an enemy from EnemyValues by adding components and children to a SceneObject. The
 * order in build matters: the look brings the sprite renderer and animation manager that later
 * steps fetch, and addUnit settles the unit's class and the targets that addWeapon reads. Flyers,
 * nests, elites and bosses come from choices by value in the helpers, and the templates for
 * corpses and for stopping bullets are shared between enemies.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Makes an enemy out of its values.</summary>
internal static class EnemyBuilder
{
    private const float TurnSpeed = 200;

    /// <summary>Weapons don't aim lower, or a wall would hide small ones who gnaw at it from the guns behind it.</summary>
    private const float LowestAim = 0.3f;

    /// <summary>Whose body reaches higher has a wide health bar.</summary>
    private const float LargeTop = 0.8f;

    /// <summary>How far claws reach; with that a target is known to have gone.</summary>
    private const float ReachOfClaws = 1.3f;

    private const float ShotSpeed = 4.5f;

    /// <summary>In front of the body.</summary>
    private static readonly TemplateDesc<ParticleEffect> bulletHits = new(BattleEffects.BulletHitsFlesh) { PositionOffset = new(0, 0, -0.4f) };

    /// <summary>
    /// Shows the same hit for a round that ends here as for one that passes through, since
    /// addTarget uses bulletHits for that as well.
    /// </summary>
    private static readonly WeaponParticleCollisionDesc stopsBullets = new()
    {
        ParticleColliderTemplate = Template.define("Enemies/Stops bullets", body =>
        {
            body.Layer = GlobalLayers.particleObstruction;
            body.add<SphereCollider>(sphere => sphere.Radius = 0.2f);
            body.add<EnemyParticleCollisionController>();
        }),
        BulletImpactParticleEffectTemplate = bulletHits,
    };

    /// <summary>
    /// Corpse.show fills in the last picture of the dead. Both renderers lie in the layer behind
    /// the units, where the body's order of 2 puts it over its shadow and over the aura of an
    /// elite, which has 1.
    /// </summary>
    public static readonly Template Corpse = Template.define("Enemies/Corpse", corpse =>
    {
        var body = corpse.addChild("Body").add<SpriteRenderer>(renderer =>
        {
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            renderer.SortingOrder = 2;
        });
        var shadow = corpse.addChild("Shadow").add<SpriteRenderer>(renderer => renderer.SortingLayerId = GlobalSortingsLayers.behindDefault);
        shadow.SceneObject.add<BodyShadow>(follower => follower.body = body);
        corpse.add<Corpse>(dead => (dead.Body, dead.Shadow) = (body, shadow));
        corpse.add<FadeOutSpriteOnEnable>(fade => (fade.fadeDelay, fade.fadeTime) = (3, 2));
    });

    /// <param name="rises">From the ground, before it walks.</param>
    public static void build(SceneObject enemy, EnemyValues values, bool rises = false)
    {
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<SphereCollider>(body => body.Radius = 0.3f);
        enemy.add<UpdateManager>();
        // Either way the look must come before the rest: the flyer's layer, the boss's selector
        // and the rim read its renderer.
        if (rises) values.Look.addRisingTo(enemy, values.SecondsPerAttack);
        else addLook(enemy, values);
        enemy.add<SpriteGeometryHelper>();
        // From the start, as it must not take along flames that only pass by.
        enemy.add<RendererGroupController>();
        enemy.add<PathFollowData>();
        addUnit(enemy, values);
        enemy.fitReticle();
        addTarget(enemy, values);
        // A flyer never starts by standing up, whatever rises says. For walkers, null leaves the
        // first state to the manager.
        if (values.IsFlyer) enemy.add<FlyingEnemyUnitPrimaryStateManager>();
        else enemy.add<EnemyUnitPrimaryStateManager>(states => states.getStartState = rises ? own => own.getStateInstance<StandingUpState>() : null);
        if (values.Armour == ArmourClass.Demon) enemy.add<HeavySteps>();
        if (values.IsBoss) addBossParts(enemy);
        BodySounds.addTo(enemy, values);
        BodyRim.addTo(enemy);
        enemy.add<AlienRemains>(remains => (remains.Altitude, remains.IsBoss) = (values.Look.Altitude, values.IsBoss));
        addWeapon(enemy, values);
    }

    /// <summary>
    /// Picks the unit's class by the first value that fits: flight, brood, a weapon of its own,
    /// damage to towers. So a flyer with a brood lays nothing, and a kind with its own weapon
    /// doesn't become a TowerAttackingEnemyUnit even if it harms towers. The rest works on the
    /// common base EnemyUnit.
    /// </summary>
    private static void addUnit(SceneObject enemy, EnemyValues values)
    {
        if (values.IsFlyer) addFlyer(enemy, values.Look.Altitude);
        else if (values.Brood is { } brood) addNest(enemy, brood);
        else if (values.AddWeapon is not null) enemy.add<ThinkerEnemyUnit>(unit =>
            (unit.MultipleTargetAttackAttributes, unit.attackMaxFovAngle) = (new(2, 180), 180));
        else if (values.DamageToTowers > 0) enemy.add<TowerAttackingEnemyUnit>();
        else enemy.add<EnemyUnit>();
        var unit = enemy.getComponent<EnemyUnit>()!;
        unit.UnitInfo = values.Entry;
        unit.spawnAudio = values.Look.createArrivalAudio();
        // Writes to the entry in the database, not to this unit, so the text there follows from
        // Speed.
        values.Entry.SpeedDesc = EnemySpeedToDescMapper.getDescriptionUpperCase(values.Speed);
        unit.EnemyUnitLevel = values.Look.IsElite ? EnemyUnitLevel.Elite : EnemyUnitLevel.Standard;
        unit.Speed = values.Speed;
        unit.CanBeFrozen = values.CanBeFrozen;
        unit.specialParticleEffect = new(values.Look.IsElite ? BattleEffects.ToxicVapour : values.Emanation);
        unit.MaxTurnSpeed = TurnSpeed;
        unit.lengthForPassingObstructions = values.Length;
        // The mask grows by kind: the command centre for all, towers for TowerAttackingEnemyUnit,
        // and walls for those who walk. Flyers leave before the walls, and so without flames and
        // heat.
        unit.attackableSecondaryLayerMask = SecondaryLayer.CommandCentre;
        if (unit is TowerAttackingEnemyUnit) unit.attackableSecondaryLayerMask |= SecondaryLayer.PlayerTowerUnit;
        if (values.IsFlyer) return;
        unit.attackableSecondaryLayerMask |= SecondaryLayer.FortificationWall;
        unit.occludedHighlightMaterial = Occlusion.HiddenEnemy;
        addFlames(enemy, values.Look);
        addHeat(enemy);
    }

    private static void addTarget(SceneObject enemy, EnemyValues values) => enemy.add<TargetOfPlayerUnit>(target =>
    {
        target.baseHealth = values.Health;
        target.ArmourClass = values.Armour;
        target.DeathCredits = values.Credits;
        // A boss dies its own death, whatever kills it.
        target.doApplyDeathSpecialEffects = !values.IsBoss;
        target.deathCreditsVisualisationTemplate = FloatingTexts.DeathCredits;
        target.describe(values.Entry);
        target.BulletPassThroughEffect = bulletHits;
        target.weaponParticleCollisionDesc = stopsBullets;
        target.deathAudio = values.Look.createDeathAudio();
        if (values.IsBoss || values.Look.IsElite) target.Attackers.FirstAttackAudio = values.Look.createDefiance();
        // A boss has a bar 1.7 times the large width and 1.6 times as thick, however high its
        // body. Others get the large width above LargeTop, so a top of exactly 0.8 still has the
        // small one.
        target.healthBarTemplateInstance = new(HealthBars.Alien)
        {
            // The ground's upward direction leans away from the viewer.
            PositionOffset = new(0, (values.Look.Top + 0.08f) / MathF.Cos(BattleGround.Tilt * MathF.PI / 180), 0),
            Scale = values.IsBoss ? new(HealthBars.Large * 1.7f, 1.6f, 1) : new(values.Look.Top > LargeTop ? HealthBars.Large : 1, 1, 1),
        };
        // A middle at 0.2 is raised to 0.3, while one at 0.5 stays.
        target.targetTransform = enemy.addChild("Aim", aim => aim.Transform.LocalPosition = new(0, MathF.Max(values.Look.Middle, LowestAim), 0)).Transform;
    });

    private static void addBossParts(SceneObject enemy)
    {
        // The layer depends on the direction: the viewer is on the side of negative Z, so that one
        // is drawn in front of the units.
        enemy.add<ProjectileRenderLayerChangeHelper>(missiles => missiles.directionLinkedLayerDescs =
        [
            (Vector3.UnitZ, new(GlobalSortingsLayers.Default, 0)),
            (-Vector3.UnitZ, new(GlobalSortingsLayers.inFrontOfDefault, 0)),
        ]);
        enemy.add<EnemyBossUnitEventController>();
        // Its foot alone would be hard to tap, and asleep it has no other.
        enemy.addChild("Selector", body =>
        {
            body.Layer = GlobalLayers.selector;
            var picture = enemy.getComponent<SpriteRenderer>()!.Sprite!;
            // A picture 2 wide and 3 high gives a box of 1.4 by 2.1, halfway between its lower and
            // upper bounds.
            body.add<BoxCollider>(box => (box.Size, box.Centre) = (new(picture.Size * 0.7f, 1), new(0, (picture.BoundsMin.Y + picture.BoundsMax.Y) / 2, 0)));
        });
        // Flames don't get past it. Smaller than its body, which has to burn.
        enemy.addChild("Bulk", bulk =>
        {
            bulk.Layer = GlobalLayers.particleObstruction;
            bulk.add<SphereCollider>(sphere => sphere.Radius = 0.25f);
            bulk.add<EnemyParticleCollisionController>();
        });
    }

    /// <summary>
    /// The first match wins: laying, hatching, no spit, spit. Frame events for the attack, taken
    /// from BlowAt, are set here just for the last, so a spitter that also had Lay or Egg would go
    /// without them.
    /// </summary>
    private static void addLook(SceneObject enemy, EnemyValues values)
    {
        if (values.Look.Lay is not null) values.Look.addLayingTo(enemy, values.SecondsPerAttack);
        else if (values.Look.Egg is not null) values.Look.addHatchingTo(enemy, values.SecondsPerAttack);
        else if (values.Spit is null) values.Look.addTo<EnemySpriteAnimationManager>(enemy, values.SecondsPerAttack);
        else values.Look.addTo<SlugSpriteAnimationManager>(enemy, values.SecondsPerAttack)
            .attackingAnimationFrameIndexEvents = values.Look.getAttackFrames(values.BlowAt);
    }

    /// <summary>Seen on those that burn.</summary>
    private static void addFlames(SceneObject enemy, EnemyLook look) => enemy.add<UnitFlameBurnController>(burning =>
    {
        burning.unitBurnEffectTemplate = new(BattleEffects.BurningUnit);
        // Serves both offsets below: the first lifts the flames by it, the second takes back the
        // depth that this lift brings on the tilted ground.
        var height = look.Middle * 0.6f;
        burning.localBurnEffectOffset = new(0, height, 0);
        // Only just before the body, however high: whatever hides that hides its flames too, such as a neighbour or a pipeline.
        burning.worldBurnEffectOffset = new(0, 0, -0.05f - BattleGround.at(default, height).Z);
        burning.singleBurnIntensity = 0.7f;
        // Grows with the body but not below 0.8: a top of 0.5 gives 0.7 and is raised, a top of 1
        // gives 1.4.
        burning.burnEffectLocalScale = new(MathF.Max(0.8f, look.Top * 1.4f));
    });

    private static void addHeat(SceneObject enemy) => enemy.add<UnitRadiationBurnController>(burning =>
    {
        burning.unitBurnEffectTemplate = new(BattleEffects.ScorchedUnit);
        burning.stopBurnOnDeath = true;
    });

    private static void addNest(SceneObject enemy, EnemyKind brood) => enemy.add<SpawningEnemyUnit>(unit =>
    {
        unit.templateToSpawn = brood.Template;
        unit.spawnPeriod = new(6, 6);
        unit.timeToHatch = new(2, 2);
        unit.pathWithoutEggs = 2;
        // Z points to the unit's front, so a place behind it is negative; the sign is turned to
        // make it a distance.
        unit.trailingSpawnDistance = -Art.Brooder.EggPlace.Z;
        unit.UseSpawningState = true;
    });

    private static void addFlyer(SceneObject enemy, float altitude)
    {
        enemy.getComponent<SpriteRenderer>()!.SortingLayerId = GlobalSortingsLayers.air;
        enemy.add<FlyingEnemyUnit>(unit =>
        {
            // A band around the altitude: for 1 it runs from 0.92 to 1.12.
            unit.heightAbovePath = new(altitude - 0.08f, altitude + 0.12f);
            unit.doesPictureFall = true;
        });
        // Needs the shadow that the look has made, so addLook has to run before.
        enemy.add<FlyerShadow>(follower => follower.Shadow = enemy.getComponent<SingleSpriteAnimationManager>()!.ShadowRenderer!.Transform);
    }

    private static void addWeapon(SceneObject enemy, EnemyValues values) => enemy.addChild("Weapon", holder =>
    {
        holder.Transform.LocalPosition = BattleGround.at(default, values.Mouth.Y);
        holder.add<EnemyAudioSourceController>();
        // A weapon of its own goes first, then claws if there is no Spit, else the spit. AddWeapon
        // must return what it added: on null, a second weapon would join it on the same holder.
        var weapon = values.AddWeapon?.Invoke(holder) ?? (values.Spit is null ? addClaws(enemy, holder, values) : addSpit(holder, values));
        if (weapon.IsRanged) weapon.BaseRange = new(0, values.Range);
        weapon.damageByArmourClass = getDamage(values);
        weapon.damageToWallsMultiplier = values.DamageToWalls;
        weapon.fireAudioClips = values.AttackSounds;
        holder.addChild("Range", range =>
        {
            range.Layer = GlobalLayers.enemyUnitWeaponRange;
            range.add<SphereCollider>(sphere => sphere.IsTrigger = true);
            range.add<AttackableTargetTriggerEventDispatcher>(dispatcher =>
            {
                dispatcher.primaryLayerMask = Layers.mask(GlobalLayers.playerTowerUnit);
                // Takes the mask from the unit, so that both agree on what can be attacked; a
                // change to it after this point would not reach the dispatcher.
                dispatcher.secondaryLayerMask = enemy.getComponent<EnemyUnit>()!.attackableSecondaryLayerMask;
            });
        });
    });

    private static Weapon addClaws(SceneObject enemy, SceneObject holder, EnemyValues values)
    {
        // The sparks and the sound of the claws share BlowAt, so both come when the blow falls.
        enemy.add<StrikeSparks>(sparks => (sparks.Mouth, sparks.BlowAt) = (values.Mouth, values.BlowAt));
        return holder.add<EnemyMeleeWeapon>(claws =>
        {
            claws.BaseRange = new(0, ReachOfClaws);
            claws.fireAudioEffectDelaySeconds = values.BlowAt;
        });
    }

    private static Weapon addSpit(SceneObject holder, EnemyValues values) => holder.add<EnemyRangedWeapon>(weapon =>
    {
        weapon.projectileVisualisationTemplate = values.Spit;
        weapon.projectileSpeed = ShotSpeed;
        weapon.blockingObstructionSecondaryLayerMask = SecondaryLayer.None;
        // The holder stands at the mouth's height already, so Y is taken out here, or it would
        // count twice.
        weapon.startLocation = holder.addChild("Mouth", mouth =>
            mouth.Transform.LocalPosition = BattleGround.offset(values.Mouth with { Y = 0 }, 0)).Transform;
    });

    /// <summary>Towers have light armour, walls and the command centre a heavy one.</summary>
    private static float[] getDamage(EnemyValues values)
    {
        // Turns damage per second into damage per attack: 0.3 with an attack every 0.82 seconds
        // gives 0.246. A slower attack therefore hits harder but does the same over time.
        var (centre, tower) = (values.Damage * values.SecondsPerAttack, values.DamageToTowers * values.SecondsPerAttack);
        // The place in the array is the armour class, from light to heavy: three for towers, then
        // two for walls and the centre. The multiplier for walls is set apart, in addWeapon.
        return [tower, tower, tower, centre, centre];
    }
}
