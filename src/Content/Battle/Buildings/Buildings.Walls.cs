/*
 * Makes the wall bases of a level and the wall that rises from them. A base is placed with its
 * lamps, its charge and a menu whose step raises the wall template. The wall's body is driven by
 * an animation graph that reads health, dying and blocked from its parameters, and its states call
 * back into the wall to raise dust, block the road, change the drawing order and play explosions.
 * Those callbacks start from the animator, so the components they look for must stay on the body,
 * and the dust below the wall.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The walls across the roads, and the bases that they rise from.</summary>
internal static partial class Buildings
{
    /// <summary>Frames of the rising wall: as far as it comes while somebody stands over it, and what is left of it when it is hurt.</summary>
    private const int Held = 4, HalfSunk = 4, NearlySunk = 3;

    /// <summary>
    /// Shared by the obstruction, the gap in the navigation and the collider of the base, so that
    /// they change together.
    /// </summary>
    private const float Length = 1.8f;

    /// <summary>Seconds until the back of who crossed last is clear of a wall that stands.</summary>
    private const float TimeToClear = 1.3f;

    /// <summary>
    /// One graph serves all walls. Its callbacks therefore hold no wall of their own and find it
    /// through the animator that they are given.
    /// </summary>
    private static readonly AnimatorGraph wallGraph = createWallGraph();

    public static readonly Template Wall = Template.define("Buildings/Wall", wall =>
    {
        wall.Layer = GlobalLayers.playerTowerUnit;
        wall.add<BoxCollider>(box => box.Size = new(1.5f, 0.6f, 1.5f));
        wall.add<UpdateManager>();
        var body = wall.addChild("Body", picture => picture.Layer = wall.Layer);
        // Starts at -1, behind units in the default order, since somebody may still stand over the
        // wall. The render helper has 0 for the time when it blocks.
        var renderer = body.add<SpriteRenderer>(sprite => (sprite.Sprite, sprite.SortingOrder) = (Art.Wall.Rise.First, -1));
        body.add<Animator>(animator => animator.Graph = wallGraph);
        // Belongs on the body, beside the animator: the graph's callback looks for it on that same
        // object.
        body.add<UnitBlockingObstacleRedirector>();
        var shadow = body.addChild("Shadow").add<SpriteRenderer>(sprite => sprite.SortingLayerId = GlobalSortingsLayers.behindDefault);
        shadow.SceneObject.add<BodyShadow>(follower => (follower.body, follower.takesSprite) = (renderer, true));
        wall.add<UnitSingleAnimationManager>();

        // Holds what has to be turned towards the enemy. The body stays outside, because its sheet
        // has pictures for each facing and would otherwise be turned twice.
        var turning = wall.addChild("Turning");
        turning.addChild("Obstruction", box =>
        {
            box.Layer = GlobalLayers.obstruction;
            // Low enough that guns behind it see who tears it down.
            // Even a wall that has sunk to a quarter still reaches above the ground, or nobody would stop for it.
            box.add<BoxCollider>(collider => (collider.Size, collider.Centre) = (new(Length, 0.3f, 0.35f), new(0, 0.1f, 0)));
            box.add<MovableObstruction>();
            box.add<AttackableUnitBlockingObstacle>();
        });
        // 0.2 longer than the wall, 2 in all, so that no path squeezes past its ends.
        var carving = turning.addChild("Carving").add<NavigationModifierVolume>(volume => volume.Size = new(Length + 0.2f, 1, 0.35f));
        turning.addChild("Dust", dust => dust.addWallDust());
        var explosions = turning.addChild("Explosions").add<SimpleSpriteAnimationGroupController>();
        // Three blasts, at -0.55, 0 and 0.55 along the wall.
        for (var i = -1; i <= 1; i++) addExplosion(explosions.SceneObject, new(i * 0.55f, 0.3f, 0), i);

        // On the body for the same reason as the redirector: the callbacks search there.
        body.add<FortificationWallRenderHelper>(helper =>
        {
            helper.rendererOrderInLayerWhenBlockingUnits = 0;
            helper.explosionAnimationGroupController = explosions;
        });
        // Both the direction and the gap in the navigation come from the turning part, so they
        // can't disagree.
        wall.add<DynamicUnitBlockingObstacle>(obstacle =>
            (obstacle.BlockingDirectionTransform, obstacle.NavMeshCarvingVolume) = (turning.Transform, carving));
        wall.add<FortificationPlatformWall>(unit =>
        {
            unit.UnitClass = UnitClass.FortificationWall;
            unit.turningParts = turning.Transform;
            unit.raiseAudio = new() { audioClipList = Sounds.WallRising, audioPlayBackChannel = AudioChannel.SoundFx };
            unit.activeAudio = new() { audioClipList = Sounds.WallLocked, audioPlayBackChannel = AudioChannel.SoundFx };
        });
        wall.add<SfxAudioSourceController>();
        wall.add<TargetOfEnemyUnit>(target =>
        {
            target.baseHealth = 400;
            target.ArmourClass = ArmourClass.Reinforced;
            target.deathAudio = new() { audioClipList = Sounds.WallSinking, audioPlayBackChannel = AudioChannel.SoundFx };
            target.healthBarTemplateInstance = createBar(new(0, 0.3f, 0));
        });
        wall.add<DamageSound>(sound => sound.audio = createHitAudio(Sounds.WallHit));
        // Its metal gives way: the last chance to help it.
        wall.add<HealthLevelTriggeredAudio>(warning =>
            warning.audioToPlay = new() { audioClipList = Sounds.WreckTearing, audioPlayBackChannel = AudioChannel.SoundFx });
        wall.add<FortificationWallPrimaryStateManager>();
        wall.addSelector(new(1.9f, 1.7f), middle: 0.15f);
        wall.addProximity(2.6f);
    });

    private static readonly Template raiseWall = Template.define("Buildings/Wall/Raise", step => step.add<TowerUpgrade>(upgrade =>
    {
        upgrade.UpgradeTemplate = Wall;
        upgrade.showAs(Icons.Wall, UnitMenus.RaiseButton);
        upgrade.ButtonImage = new RoundIconPainting(Icons.Wall, RoundButtonState.Charging);
    }));

    /// <param name="holder">Still asleep.</param>
    /// <param name="angle">The side from which enemies come.</param>
    public static void placeWallBase(SceneObject holder, Vector2 place, float angle, float chargeTime, float health) =>
        holder.addChild("Wall base", wallBase =>
        {
            wallBase.Transform.LocalPosition = BattleGround.at(place);
            wallBase.Layer = GlobalLayers.playerTowerUnit;
            wallBase.add<BoxCollider>(box => box.Size = new(Length, 0.2f, Length));
            wallBase.addChild("Picture", picture => addLamps(picture, Art.Wall.Base.at(angle, 0), Art.Wall.BaseCharged.at(angle, 0)));
            // The selector made below is moved under this menu. Its area follows the road: 2.1 by
            // 0.9 for the angles 0 and 180, and 0.9 by 1.8 for 90 and 270.
            var menu = wallBase.addChild("Menu");
            menu.add<RectTransform>(area => area.Size = new(1.9f, 1.5f));
            menu.add<UnitMenuController>(controller => controller.StartMenuActionTemplates.Add(raiseWall));
            wallBase.add<FortificationPlatformBase>(unit =>
            {
                unit.CurrentAngleAroundYAxis = angle;
                unit.chargeTime = chargeTime;
                unit.wallHealth = health;
                // An empty child at the centre of the base, as the place for the wall.
                unit.wallAttachPoint = wallBase.addChild("Wall").Transform;
                // The controller must have been added to the menu before this, or null would be
                // stored.
                unit.menuController = menu.getComponent<UnitMenuController>()!;
                unit.fullyChargedEffect = addReadySign(wallBase);
            });
            // The tap belongs to the wall as long as one stands.
            wallBase.addSelector(angle % 180 == 0 ? new(2.1f, 0.9f) : new(0.9f, 1.8f), middle: 0).setParent(menu, keepWorldPlace: false);
            // Comes last, when the selector already lies below the menu, so the two go to sleep
            // and wake together.
            menu.Active = false;
        });

    /// <summary>Dark; a slow wink when a wall is ready; quick blinking while it rises; lit while it stands.</summary>
    private static void addLamps(SceneObject picture, Sprite dark, Sprite lit)
    {
        picture.add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = dark;
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            renderer.SortingOrder = BuildingLooks.PlatformOrder;
        });
        picture.add<UpdateManager>();
        picture.add<FortificationWallBaseDependentRenderLayerController>();
        picture.add<FortificationWallLightSpriteAnimationManager>(lamps =>
        {
            lamps.inactiveAnimation = blink(1, dark);
            // Five lit frames and a dark one at three a second: a wink of a third of a second
            // every two seconds.
            lamps.chargedAnimation = blink(3, lit, lit, lit, lit, lit, dark);
            // Two frames at eight a second, so four blinks in each second.
            lamps.raisingAnimation = blink(8, lit, dark);
            lamps.raisedAnimation = blink(1, lit);
        });
    }

    /// <summary>
    /// A looping sheet with a single facing: the lamps' sprites were already chosen for the angle
    /// of the base. A single frame gives a steady light.
    /// </summary>
    private static SpriteAnimation blink(float framesPerSecond, params Sprite[] frames) =>
        new(new SpriteSheet("Wall lamps", 1, frames.Length, framesPerSecond, loops: true, frames));

    /// <summary>
    /// Placed asleep, and handed to the base as the effect for the moment when it is fully charged.
    /// </summary>
    private static Effect addReadySign(SceneObject wallBase)
    {
        var sign = Highlights.WallReady.place(wallBase);
        sign.Active = false;
        return sign.getComponent<SpriteHighlightWithTextLabelEffect>()!;
    }

    private static void addExplosion(SceneObject group, Vector3 place, int number) => group.addChild("Explosion", blast =>
    {
        blast.Transform.LocalPosition = place;
        // From -1 to 1 the number gives the scales 0.55, 0.7 and 0.85, so that the blasts don't
        // look alike.
        blast.Transform.LocalScale = new(0.7f + 0.15f * number);
        var picture = blast.add<SpriteRenderer>(renderer => renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault);
        blast.add<UpdateManager>();
        blast.add<Upright>();
        blast.add<SimpleSpriteAnimationManager>(animation =>
        {
            animation.SpriteRenderer = picture;
            // The one in the middle, number 0, is the high explosion.
            animation.spriteAnimation = new(number == 0 ? Art.Effects.ExplosionHigh : Art.Effects.Explosion);
            // Otherwise they would go off as soon as the wall is made. They wait for the graph's
            // dying states.
            animation.playOnStart = false;
        });
    });

    /// <summary>Rises, waits below the feet of who still crosses it, stands, and sinks a step at half and at a quarter of its health.</summary>
    private static AnimatorGraph createWallGraph()
    {
        const string health = nameof(AnimatorParameters.healthFraction), dying = nameof(AnimatorParameters.dying);
        var top = Art.Wall.Rise.Frames - 1;
        // Health starts at 1: from 0, a new wall would sink as soon as it stood, before its true
        // health is known.
        var graph = new AnimatorGraph("Wall").withFloat(health, 1).withBool(dying).withBool(nameof(AnimatorParameters.isBlocked));
        var emerging = graph.addState("Emerging", move(0, Held).call(0, raiseDust));
        var rising = graph.addState("Rising", move(Held, top).call(0, blockAll), nameof(AnimatorStateTags.Activating));
        // The same frame from first to last, stretched to 1.3 seconds. The wall comes to the front
        // at the end of that time, when whoever crossed last no longer overlaps it.
        var standing = graph.addState("Standing", move(top, top, TimeToClear).call(TimeToClear, bringForward));
        // Brings the wall forward once more, because a wall that loses half its health within
        // those 1.3 seconds leaves the standing state before its call is due.
        var half = graph.addState("Half sunk", move(top, HalfSunk).call(0, bringForward).call(0, raiseDust));
        var low = graph.addState("Nearly sunk", move(HalfSunk, NearlySunk).call(0, raiseDust));
        // Pairs each state with the frame at which it ends. A wall that dies sinks from there, so
        // its picture doesn't jump when the state had run its course.
        foreach (var (state, frame) in new[] { (emerging, Held), (rising, Held), (standing, top), (half, HalfSunk), (low, NearlySunk) })
        {
            state.with(UnitStateMachineEventDispatcher.Instance);
            var end = graph.addState($"Dying {state.Name}", move(frame, 0).call(0, explode), nameof(AnimatorStateTags.Dying));
            end.with(UnitStateMachineEventDispatcher.Instance);
            // Doesn't wait for the clip to end: a wall can die at any moment.
            state.to(end).when(dying);
            end.to(gone()).atClipEnd();
        }

        // Both must hold. While somebody stands over the wall it keeps still at frame 4, and rises
        // when the way is free.
        emerging.to(rising).atClipEnd().whenNot(nameof(AnimatorParameters.isBlocked));
        rising.to(standing).atClipEnd();
        standing.to(half).whenBelow(health, 0.5f);
        // One heavy blow from 0.6 to 0.2 still passes through the half sunk state, and sinks
        // further when that clip is over. No transition leads back up, so a wall that is repaired
        // keeps its sunken picture.
        half.to(low).atClipEnd().whenBelow(health, 0.25f);
        return graph;

        // Made by the first of the five dying states and found again by the others, so that all
        // end in the same one.
        AnimatorState gone() => graph.findState("Gone") ?? graph.addState("Gone");
    }

    /// <summary>From one frame of the rising wall to another, up or down.</summary>
    private static AnimationClip move(int first, int last, float atLeast = 0)
    {
        var sheet = Art.Wall.Rise;
        // Both ends count: 4 to 3 gives two frames, and a frame to itself gives one.
        var frames = Math.Abs(last - first) + 1;
        // The frames of one facing stay together, as the sheet expects them. The sign sets the
        // direction: from 4 to 0 it is -1, which gives 4, 3, 2, 1, 0. For equal ends it is 0, and
        // the one frame is the first.
        var sprites = from facing in Enumerable.Range(0, sheet.Facings)
                      from frame in Enumerable.Range(0, frames)
                      select sheet[facing, first + Math.Sign(last - first) * frame];
        var part = new SpriteSheet("Wall", sheet.Facings, frames, sheet.FramesPerSecond, loops: false, [.. sprites]);
        // A film shorter than the least time doesn't shorten the clip, which matters for the
        // standing wall with its single frame.
        return new AnimationClip($"{first} to {last}", MathF.Max(part.Duration, atLeast)).sprites("", part);
    }

    /// <summary>
    /// The animator sits on the body and the dust below the turning part, so the search starts one
    /// step up, at the wall. Inactive dust is not found, and then nothing happens.
    /// </summary>
    private static void raiseDust(Animator animator) =>
        animator.SceneObject.Parent!.getComponentInChildren<ParticleSystemController>(includeInactive: false)?.play();

    /// <summary>
    /// Called as the rising begins, which the graph allows only when nobody is in the way, so no
    /// unit is shut in above the wall.
    /// </summary>
    private static void blockAll(Animator animator) =>
        animator.SceneObject.getComponent<UnitBlockingObstacleRedirector>()!.blockAllUnitsFromPassing();

    private static void bringForward(Animator animator) => helperOf(animator).renderWallInFrontOfBlockedUnits();

    /// <summary>
    /// Called at the start of all dying states, whatever height the wall had reached.
    /// </summary>
    private static void explode(Animator animator)
    {
        raiseDust(animator);
        helperOf(animator).playExplosions();
    }

    /// <summary>
    /// The helper must be on the animator's own object; a wall without it fails at the first
    /// callback that needs it.
    /// </summary>
    private static FortificationWallRenderHelper helperOf(Animator animator) =>
        animator.SceneObject.getComponent<FortificationWallRenderHelper>()!;
}
