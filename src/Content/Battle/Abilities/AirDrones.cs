/*
 * Defines the air drone as a chain of templates and hands them to an AirDroneManager. BattleScene
 * calls addTo while it builds a level; that adds the manager and gives it Drone, the box that
 * bounds its paths, the shield effect and the flying height. Drone carries the launcher, which
 * fires the missile, and the trigger volume that looks for towers in range. Static fields are set
 * from top to bottom, so each template stands below those it names.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What circles a tower and helps all around it.</summary>
internal static class AirDrones
{
    /// <summary>World units a second.</summary>
    private const float FlightSpeed = 15, CirclingSpeed = 3;

    private const float SupportRange = 3;

    /// <summary>So far a tower's body reaches out of its middle, by which its distance counts.</summary>
    private const float TowerRadius = 0.35f;

    /// <summary>
    /// Before armour: the launcher turns it into one value for each percentage in
    /// Towers.ShellPenetration.
    /// </summary>
    private const float MissileDamage = 150;

    private static readonly RotationSpriteAnimations flying = new(Art.AirDrone.Fly), circling = new(Art.AirDrone.Circle);

    private static readonly Template supportTrigger = Template.define("Units/Air drone/Support", trigger =>
    {
        trigger.Layer = GlobalLayers.playerTowerUnitCollisionOnly;
        // The volume already touches a tower at its edge, so the tower's own radius is taken off:
        // 3 - 0.35 = 2.65 just reaches a tower whose middle is 3 away.
        trigger.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, SupportRange - TowerRadius));
        trigger.add<ISupportableByAirDroneTriggerEventRedirector>(redirector =>
            redirector.primaryLayerMask = Layers.mask(GlobalLayers.playerTowerUnit));
    });

    private static readonly Template missile = Template.define("Units/Air drone/Missile", shot =>
        shot.addMissile<AirDroneMissile>(Art.Munitions.DroneMissile, blastRadius: 1, BattleEffects.ShellExplodes, missile =>
        {
            (missile.Speed, missile.flightAudioClip) = (9, Sounds.RocketFlight);
            // Relies on what addMissile has built: a child named Body whose first child holds the
            // flame's renderer. Without Body this ends in a null reference.
            missile.engineFire = missile.SceneObject.findChild("Body")!.Children[0].getComponent<SpriteRenderer>();
        }));

    private static readonly Template launcher = Template.define("Units/Air drone/Missile launcher", holder =>
    {
        holder.add<SfxAudioSourceController>();
        holder.add<AirDroneMissileLauncher>(weapon =>
        {
            weapon.Projectile = missile;
            // The damage is a float, so nothing is cut to whole numbers: a percentage of 50 gives
            // 75. The results keep the order of ShellPenetration.
            weapon.damageByArmourClass = [.. Towers.ShellPenetration.Select(percent => MissileDamage * percent / 100)];
            weapon.fireAudioClips = Sounds.DroneMissile;
            weapon.missileLaunchParent = holder.addChild("Rack", rack =>
            {
                // Turned like the battlefield, so the two places below are offsets along its axes
                // and not along the screen's.
                rack.Transform.LocalRotation = BattleGround.Rotation;
                var place = Art.AirDrone.Missiles;
                // Only one place is baked; the left one mirrors it in X, so 0.3 on the right
                // becomes -0.3 here.
                rack.addChild("Left", left => left.Transform.LocalPosition = place with { X = -place.X });
                rack.addChild("Right", right => right.Transform.LocalPosition = place);
            }).Transform;
        });
    });

    public static readonly Template Drone = Template.define("Units/Air drone", drone =>
    {
        drone.Layer = GlobalLayers.noCollision;
        drone.add<SphereCollider>(body => body.Radius = 0.7f);
        drone.add<UpdateManager>();
        var picture = drone.add<SpriteRenderer>(body =>
            (body.Sprite, body.SortingLayerId) = (Art.AirDrone.Fly.First, GlobalSortingsLayers.air));
        // As far down as the drone flies high, so the shadow lies on the ground. setUp takes the
        // manager's height from the same altitude; if only one of them changed, the shadow would
        // leave the ground.
        var shadow = drone.addChild("Shadow", holder => holder.Transform.LocalPosition = -BattleGround.at(default, Art.AirDrone.Altitude.Y))
            .add<SpriteRenderer>(renderer => renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault);
        drone.add<AirDroneUnitSpriteAnimationManager>(animation =>
        {
            (animation.SpriteRenderer, animation.ShadowRenderer) = (picture, shadow);
            (animation.MoveAnimations, animation.CircleAnimations) = (flying, circling);
        });
        drone.addChild("Lamps", lamps =>
        {
            // In the layer of the body but with a higher order, so the lamps are drawn over it.
            lamps.add<SpriteRenderer>(renderer => (renderer.SortingLayerId, renderer.SortingOrder) = (GlobalSortingsLayers.air, 1));
            lamps.add<AirDroneLightSpriteAnimationManager>(animation =>
            {
                animation.stateTypeToRotationAnimationMappings = show(Art.AirDrone.FlyRed, Art.AirDrone.CircleRed);
                animation.greenLightStateTypeToRotationAnimationMappings = show(Art.AirDrone.FlyGreen, Art.AirDrone.CircleGreen);
            });
        });
        drone.addExhaust(0.5f);
        drone.add<SfxAudioSourceController>();
        drone.add<AirDroneUnit>(unit =>
        {
            (unit.entryAndExitSpeed, unit.circlingSpeed) = (FlightSpeed, CirclingSpeed);
            // It begins and ends its circles without a jolt.
            const float slow = CirclingSpeed / FlightSpeed, fast = 1.8f;
            // Each key holds time, fraction of the path, and the slope before and after. Slope 1
            // is the average speed, so at 15 units a second the 0.2 at the end means 3, which is
            // the circling speed, and the 1.8 at the start means 27. The way out runs the same
            // curve backwards.
            unit.entryPathFractionTravelledOverTime = new(new CurveKey(0, 0, fast, fast), new CurveKey(1, 1, slow, slow));
            unit.exitPathFractionTravelledOverTime = new(new CurveKey(0, 0, slow, slow), new CurveKey(1, 1, fast, fast));
            unit.airDroneEnterSfx = createAudio(Sounds.DroneArriving);
            unit.airDroneFlyingSfx = createAudio(Sounds.DroneFlying);
            unit.airDroneExitSfx = createAudio(Sounds.DroneLeaving);
            unit.powerUpVisualisationControllerTemplate = FloatingTexts.Boost;
            unit.missileLauncher = launcher;
            unit.unitTriggerEventRedirectorTemplateInstance = supportTrigger;
        });
        drone.add<AirDronePrimaryStateManager>();
    });

    public static void addTo(SceneObject managers, Collider airSpace)
    {
        var holder = managers.addChild("Air drone");
        // Shields are heard from wherever the player looks.
        holder.add<SfxAudioSourceController>(sound => sound.SpatialBlend = 0);
        holder.add<AirDroneManager>(manager => setUp(manager, airSpace));
    }

    private static void setUp(AirDroneManager manager, Collider airSpace)
    {
        manager.airDroneTemplate = Drone;
        manager.pathBoundingBox = airSpace;
        manager.ShieldEffectTemplate = BattleEffects.Shield;
        // It flies as low as its shadow was baked.
        manager.height = Art.AirDrone.Altitude.Y;
        (manager.shieldStartAudio, manager.shieldEndAudio) = (createAudio(Sounds.ShieldOn), createAudio(Sounds.ShieldOff));
    }

    private static StateTypeToRotationAnimationMapping[] show(SpriteSheet onTheWay, SpriteSheet inCircles)
    {
        // Both states of travel share one set of animations; only circling has its own.
        var moving = new RotationSpriteAnimations(onTheWay);
        return
        [
            new(typeof(MovingToPositionState), moving), new(typeof(MovingAlongSplinePathState), moving),
            new(typeof(AirDroneCirclingUnitState), new(inCircles)),
        ];
    }

    /// <summary>
    /// Makes a new Audio at each call, so a change to one sound's settings leaves the others alone.
    /// </summary>
    private static Audio createAudio(AudioClip clip) => new() { audioClipList = clip, audioPlayBackChannel = AudioChannel.SoundFx, suppressLocalPlaybackBeforeSeconds = 0.1f };
}
