/*
 * Builds unit templates from plain values. defineEnemy and defineTower each turn a record into a
 * template with a body, a look, a unit with its states, and a child that carries the weapon. The
 * extension methods and small factories add pieces that several templates share, such as ranges,
 * shots, health bars and platforms. The two records hold what differs between units, with defaults
 * for what a definition may leave out.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

internal static partial class TrialUnits
{
    private static Template defineEnemy(string name, EnemyValues values) => Template.define($"Test range/{name}", enemy =>
    {
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<SphereCollider>(body => body.Radius = 0.3f);
        enemy.add<UpdateManager>();
        values.Look().addTo(enemy);
        // The look decides whether an enemy flies: an altitude above 0 sets Flies, moves the
        // picture to the air layer and lifts it by that height.
        var altitude = values.Look().Altitude;
        // Needs the renderer, so the look must have been added before.
        if (altitude > 0) enemy.getComponent<SpriteRenderer>()!.SortingLayerId = GlobalSortingsLayers.air;
        enemy.add<TrialEnemy>(unit =>
        {
            unit.Flies = altitude > 0;
            (unit.Speed, unit.MaxTurnSpeed, unit.lengthForPassingObstructions) = (values.Speed, 200, values.Length);
            unit.renderingHeightOffset = altitude;
        });
        enemy.add<TrialEnemyTarget>(target =>
        {
            (target.baseHealth, target.deathAudio) = (values.Health, values.Look().createDeathAudio());
            target.healthBarTemplateInstance = new(HealthBars.Alien) { PositionOffset = new(0, 0.95f, 0) };
            // The aim point is a child, so it moves along with the enemy, 0.25 above its origin.
            target.targetTransform = enemy.addChild("Aim", aim => aim.Transform.LocalPosition = new(0, 0.25f, 0)).Transform;
        });
        enemy.add<TrialEnemyStates>();
        enemy.addChild("Bite", bite =>
        {
            // Only the mouth's height places this child; the weapon gets the whole offset as
            // Mouth.
            bite.Transform.LocalPosition = BattleGround.at(default, values.Mouth.Y);
            bite.add<EnemyAudioSourceController>();
            bite.add<TrialBite>(weapon =>
            {
                weapon.damageByArmourClass = everywhere(values.Damage);
                weapon.fireAudioClips = values.BiteSounds;
                (weapon.Spit, weapon.Mouth, weapon.SecondsPerBite) = (values.Spit, values.Mouth, values.SecondsPerBite);
                weapon.BlowAt = values.BlowAt;
            });
        });
    });

    private static Template defineTower(string name, TowerValues values) => Template.define($"Test range/{name}", tower =>
    {
        tower.Layer = GlobalLayers.playerTowerUnit;
        tower.add<SphereCollider>(body => body.Radius = 0.35f);
        tower.add<UpdateManager>();
        values.Look().addTo(tower);
        tower.addPlatform();
        tower.add<TrialTower>(unit =>
        {
            (unit.MaxTurnSpeed, unit.AimsAtFlyers) = (values.TurnSpeed, values.Shell is null);
            unit.UnpackingAudio = new() { audioClipList = Sounds.TurretUnpack, audioPlayBackChannel = AudioChannel.Turret };
        });
        tower.add<TrialTowerStates>();
        // The obstruction dispatcher must sit on the far range itself, because
        // WatchingTower.onCreated looks for it on that object.
        tower.addRange(GlobalLayers.playerUnitWeaponMaxRange, values.Range.Max).add<ObstructionTriggerEventDispatcher>();
        // A minimum of 0 needs no second sphere: MachineGun (0 to 3.6) gets the far range alone,
        // Artillery (1.6 to 6) gets both.
        if (values.Range.Min > 0) tower.addRange(GlobalLayers.playerUnitWeaponMinRange, values.Range.Min);
        tower.addChild("Gun", gun =>
        {
            gun.Transform.LocalPosition = BattleGround.at(default, values.Muzzle.Y);
            gun.add<TurretAudioSourceController>(sound => sound.Volume = values.Loudness);
            gun.add<TrialGun>(weapon =>
            {
                (weapon.BaseRange, weapon.Muzzle, weapon.ShotsPerSecond) = (values.Range, values.Muzzle, values.ShotsPerSecond);
                weapon.damageByArmourClass = everywhere(values.Damage);
                weapon.fireAudioClips = values.FireSounds;
                if (values.Shell is not null) weapon.impactEffectTemplate = new(BattleEffects.Hit);
                (weapon.Shell, weapon.FiringTime) = (values.Shell, values.FiringTime);
                // No layer blocks a gun that fires shells; other guns keep the mask they have by
                // default.
                if (values.Shell is not null) weapon.blockingObstructionSecondaryLayerMask = SecondaryLayer.None;
            });
        });
    });

    /// <summary>
    /// Stretches the bar in width only; its height stays as it is.
    /// </summary>
    private static HealthBarTemplateInstance addBar(Vector3 offset) =>
        new(HealthBars.Human) { PositionOffset = offset, Scale = new(HealthBars.Large, 1, 1) };

    /// <summary>
    /// Returns the new child, so that the caller can add more to it, as defineTower does for the
    /// far range. The layer says which range it is, and the mask admits enemies only.
    /// </summary>
    private static SceneObject addRange(this SceneObject tower, int layer, float radius) => tower.addChild("Range", range =>
    {
        range.Layer = layer;
        range.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        range.add<AttackableTargetTriggerEventDispatcher>(dispatcher =>
            dispatcher.primaryLayerMask = Layers.mask(GlobalLayers.enemyUnit));
    });

    private static Audio createHitAudio(AudioClip[] clips) =>
        new() { audioClipList = clips, audioPlayBackChannel = AudioChannel.SoundFx, suppressLocalPlaybackBeforeSeconds = 2 };

    /// <summary>Enemies notice the building when they come this near.</summary>
    private static void addProximity(this SceneObject building, float radius) => building.addChild("Proximity", child =>
    {
        child.Layer = GlobalLayers.playerTowerUnit;
        child.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        child.add<AttackableTargetProximityVolume>();
    });

    /// <summary>Something that flies, with a trail behind it.</summary>
    private static SpriteRenderer addShot(this SceneObject shot, Sprite picture, float size, Colour colour, Material trailLook, Colour trailColour)
    {
        shot.add<TrailRenderer>(trail =>
        {
            // Among the units: the blast at its end lies over it.
            (trail.SharedMaterial, trail.Colour, trail.Width, trail.Lifetime) = (trailLook, trailColour, size * 0.8f, 0.35f);
        });
        shot.add<TrailRendererController>();
        // Dividing by the picture's width makes the body as wide as size, whatever the picture: a
        // size of 0.24 and a picture 0.5 wide give a scale of 0.48. The renderer is returned so
        // that a shell can list it among those to disable on impact.
        return shot.addChild("Body", child => child.Transform.LocalScale = new(size / picture.Size.X)).add<SpriteRenderer>(renderer =>
            (renderer.Sprite, renderer.Colour, renderer.SortingLayerId) = (picture, colour, GlobalSortingsLayers.inFrontOfDefault));
    }

    /// <summary>The tower stands on its lift.</summary>
    private static void addPlatform(this SceneObject tower) => tower.addChild("Platform", platform =>
    {
        // Lowered by the height of the deck, because TrialField places a tower that much above the
        // ground: the platform's foot comes back to the ground and the tower stands on the deck.
        platform.Transform.LocalPosition = -BattleGround.at(default, Art.Platform.Deck.Y);
        platform.addPlatformPicture(Art.Platform.Active);
    });

    /// <summary>
    /// Works without a tower too: TrialField uses it for the empty platforms.
    /// </summary>
    public static void addPlatformPicture(this SceneObject platform, Sprite picture)
    {
        platform.add<SpriteRenderer>(renderer =>
            (renderer.Sprite, renderer.SortingLayerId, renderer.SortingOrder) = (picture, GlobalSortingsLayers.behindDefault, -4));
        // One order below the picture, so that the shadow is drawn under it.
        platform.addChild("Shadow").add<SpriteRenderer>(renderer =>
            (renderer.Sprite, renderer.SortingLayerId, renderer.SortingOrder) = (picture.Shadow,
                GlobalSortingsLayers.behindDefault, -5));
    }

    /// <summary>The same damage to every kind of armour.</summary>
    private static float[] everywhere(float damage) => [damage, damage, damage, damage, damage];

    private sealed record EnemyValues
    {
        /// <summary>
        /// Called several times while one enemy is defined, so it must describe the same look each
        /// time.
        /// </summary>
        public required Func<EnemyLook> Look { get; init; }

        public required float Health { get; init; }

        public required float Speed { get; init; }

        /// <summary>
        /// Becomes lengthForPassingObstructions and doesn't change the body, whose radius is 0.3
        /// for every enemy defined here.
        /// </summary>
        public required float Length { get; init; }

        public required float Damage { get; init; }

        public required AudioClip[] BiteSounds { get; init; }

        /// <summary>
        /// Stays null for an enemy that bites instead of spitting.
        /// </summary>
        public Template? Spit { get; init; }

        public Vector3 Mouth { get; init; } = new(0, 0.3f, 0.4f);

        public float SecondsPerBite { get; init; } = 0.6f;

        public float BlowAt { get; init; } = 0.35f;
    }

    private sealed record TowerValues
    {
        public required Func<TowerLook> Look { get; init; }

        public required Range Range { get; init; }

        public required float Damage { get; init; }

        /// <summary>
        /// Times Damage this gives the damage per second on one target if no shot misses: 2.2 * 7 =
        /// 15.4 for MachineGun and 34 * 0.45 = 15.3 for Artillery.
        /// </summary>
        public required float ShotsPerSecond { get; init; }

        public required AudioClip[] FireSounds { get; init; }

        public Vector3 Muzzle { get; init; }

        public float TurnSpeed { get; init; } = 150;

        /// <summary>
        /// Decides more than what is fired: with null the tower also aims at flyers and its shots
        /// can be blocked as the weapon's default says.
        /// </summary>
        public Template? Shell { get; init; }

        public float Loudness { get; init; } = 1;

        public float FiringTime { get; init; } = 0.12f;
    }
}
