/*
 * Defines the platform on which towers are ordered, delivered and exchanged, and places it in a
 * level. The template builds the picture, shaft mask, lift, menu, lights and delivery sign first
 * and then hands them to TowerPlatform, which works with these references. What stands on the
 * platform is a child of the lift's "Load", so the Exchange clip carries it down and up in time
 * with the film of the shaft. The mask marks the shaft in the stencil, so that what has sunk can
 * be hidden there.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The building sites of towers, with the lift on which towers come and go.</summary>
internal static class TowerPlatforms
{
    /// <summary>Steps of the lift's way; the film of the shaft goes the same way.</summary>
    private const int LiftSteps = 32;

    /// <summary>How much of the screen a tower takes with its platform, and how far above the platform's middle that lies.</summary>
    private static readonly Vector2 sizeWithTower = new(1.8f, 1.7f);

    private const float MiddleWithTower = 0.15f;

    /// <summary>
    /// This and the marking material have to stay above Platform, whose recipe reads them: static
    /// fields are filled in the order they are written.
    /// </summary>
    private static readonly AnimatorGraph liftGraph = createLiftGraph();

    private static readonly Material marking = createMarking();

    public static readonly Template Capsule = Template.define("Buildings/Capsule", capsule =>
    {
        capsule.add<SpriteRenderer>(body => body.Sprite = Art.Capsule.Closed);
        capsule.add<MaterialGroupStencilValueController>();
    });

    public static readonly Template Platform = Template.define("Buildings/Platform", platform =>
    {
        platform.Layer = GlobalLayers.noCollision;
        platform.add<BoxCollider>(box => box.Size = new(1.6f, 0.2f, 1.6f));
        platform.add<UpdateManager>();
        var picture = addPicture(platform).getComponent<SpriteRenderer>()!;
        platform.add<MaterialReplacementHighlightEffectController>(parts => parts.primaryRenderers.Add(picture));
        // With alpha 0 the mask adds no colour; it is there for what its material writes to the
        // stencil. It is sorted one step after the platform's picture and starts disabled.
        var mask = platform.addChild("Mask").add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = Art.Platform.Mask;
            renderer.SharedMaterial = marking;
            renderer.Alpha = 0;
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            renderer.SortingOrder = BuildingLooks.PlatformOrder + 1;
            renderer.Enabled = false;
        });
        var lift = platform.addChild("Lift");
        // Rests at depth 0, which is also where the Exchange clip begins and ends, so nothing
        // jumps when the clip takes over. The clip finds this child by its name.
        var load = lift.addChild("Load", holder => holder.Transform.LocalPosition = getDeckPlace(0));
        var animator = lift.add<Animator>(player => (player.Graph, player.Enabled) = (liftGraph, false));
        var menu = platform.addChild("Menu", holder =>
        {
            // The same area as the selector gets below, so the menu and the touch area both
            // enclose the tower together with its platform.
            holder.add<RectTransform>(area => area.Size = sizeWithTower);
            holder.Transform.LocalPosition = new(0, MiddleWithTower, 0);
        }).add<TowerPlatformMenuController>();
        platform.add<TowerRangeVisualisationController>(range => range.TowerRangeVisualisationTemplate = RangeDisplay.Template);
        platform.add<TowerPlatformMultiAnimationManager>();
        platform.add<SfxAudioSourceController>();
        var lights = platform.addLightBar();
        var sign = addDeliverySign(platform);
        // Added after the children above because it needs the references to them.
        platform.add<TowerPlatform>(unit =>
        {
            unit.SpecialAbilityLightProgressBar = lights;
            unit.DeliverySign = sign;
            unit.TowerMenuController = menu;
            unit.TowerDeploymentCapsuleTemplate = Capsule;
            unit.AnimatedTowerProxyParent = load.Transform;
            unit.ObjectOnPlatformAnimator = animator;
            unit.SpriteMask = mask;
            unit.TowerSoldAudio = new() { audioClipList = Sounds.TowerSold, audioPlayBackChannel = AudioChannel.SoundFx };
            unit.RefundTemplate = FloatingTexts.Boost;
            unit.TowerKilledAudio = new() { audioClipList = Sounds.TowerLost, audioPlayBackChannel = AudioChannel.SoundFx };
        });
        // Looks up the TowerPlatform on its own object, so the two belong on the same one.
        platform.add<BurningRemains>();
        platform.add<TowerPlatformPrimaryStateManager>();
        platform.addSelector(sizeWithTower, MiddleWithTower);
    });

    /// <summary>Offers the first level of each family that the mission allows.</summary>
    /// <param name="holder">Still asleep.</param>
    /// <param name="tower">Stands there from the start.</param>
    public static void place(SceneObject holder, Level level, Vector2 site, TowerLevel? tower)
    {
        // The holder must still be asleep, so that the menu is filled and the first tower stands
        // there before the platform wakes.
        var platform = Platform.place(holder, BattleGround.at(site)).getComponent<TowerPlatform>()!;
        // A family whose highest level in this mission is 0 is left out; the others appear in the
        // order of Towers.Buildable, each with its first level only.
        platform.TowerMenuController!.StartMenuActionTemplates.AddRange(
            from family in Towers.Buildable
            let first = family.Levels[0]
            where level.HighestTowers[first.Values.UnitClass] > 0
            select first.Step);
        // Goes under the lift's load like a delivered tower, so the first exchange can carry it
        // down. Without a tower the platform starts empty.
        tower?.Template.place(platform.AnimatedTowerProxyParent.SceneObject);
    }

    /// <summary>On the deck, below the ship and what it lets down.</summary>
    private static DeliverySign addDeliverySign(SceneObject platform)
    {
        var screen = platform.addChild("Delivery", holder => holder.Active = false);
        screen.Transform.LocalPosition = getDeckPlace(0);
        screen.Transform.LocalScale = new(1 / FloatingTexts.PointsPerUnit);
        screen.add<Canvas>(canvas => (canvas.Mode, canvas.SortingLayerId) = (CanvasMode.InWorld, GlobalSortingsLayers.inFrontOfDefault));
        screen.add<RectTransform>();
        // The frame of 124 by 96 leaves room around the icon of 72 by 72. Neither takes touches,
        // so the sign doesn't catch those meant for the platform beneath.
        var frame = screen.addPainting(new BracketsPainting(26, Width: 6), 0, 0, 124, 96).at(Place.Middle);
        (frame.Colour, frame.WantsTouches) = (Palette.Cyan, false);
        var icon = screen.addPainting(new RoundIconPainting(Icons.GunTower), 0, 0, 72, 72).at(Place.Middle);
        icon.WantsTouches = false;
        return screen.add<DeliverySign>(sign => (sign.Frame, sign.Icon) = (frame, icon));
    }

    private static SceneObject addPicture(SceneObject platform) => platform.addChild("Picture", picture =>
    {
        picture.addPlatformPicture(Art.Platform.Inactive);
        // Relies on addPlatformPicture having made the shadow the picture's first child; another
        // child in front of it would be animated as the shadow instead.
        var shadow = picture.Children[0].getComponent<SpriteRenderer>()!;
        picture.add<TowerPlatformSpriteAnimationManager>(animation =>
        {
            animation.SpriteRenderer = picture.getComponent<SpriteRenderer>();
            animation.ShadowRenderer = shadow;
            animation.inActiveAnimation = still(Art.Platform.Inactive);
            animation.activatedAnimation = new(Art.Platform.Waiting);
            animation.upgradeAnimation = new(Art.Platform.Install);
            animation.activeAnimation = still(Art.Platform.Active);
        });
    });

    /// <summary>
    /// The animation manager expects animations, so a single picture is wrapped as a sheet with one
    /// frame.
    /// </summary>
    private static SpriteAnimation still(Sprite picture) => new(new SpriteSheet("Platform", 1, 1, 1, false, [picture]));

    /// <summary>Down, where what stands on the lift is exchanged, and up again.</summary>
    private static AnimatorGraph createLiftGraph()
    {
        // Taken from the film of the shaft, so a longer or shorter film changes the lift's timing
        // with it.
        var length = Art.Platform.Install.Duration;
        // The event comes at half time, in the middle of the lift's rest at the bottom, so the
        // exchange happens while the load is fully lowered.
        var clip = new AnimationClip("Exchange", length)
            .position("Load", y: trace(length, place => place.Y), z: trace(length, place => place.Z))
            .call(length / 2, UnitStateMachineEventDispatcher.onClipEvent);
        var graph = new AnimatorGraph("Lift").withTrigger(nameof(AnimatorParameters.upgradeBeingInstalled));
        // Has no clip, so the load stays where it is until an upgrade is installed.
        graph.addState("Still");
        var exchange = graph.addState("Exchange", clip);
        var complete = graph.addState("Complete", tag: nameof(AnimatorStateTags.Complete)).with(UnitStateMachineEventDispatcher.Instance);
        // Starting from any state lets the next exchange follow from Complete as well as from
        // Still.
        graph.AnyState.to(exchange).when(nameof(AnimatorParameters.upgradeBeingInstalled));
        exchange.to(complete).atClipEnd();
        return graph;
    }

    /// <summary>
    /// Samples the lift's way for one coordinate. Y and Z are read from the same places at the same
    /// times, so the two curves together keep the load on the straight line down the shaft.
    /// </summary>
    private static Curve trace(float length, Func<Vector3, float> read)
    {
        // One more point than steps, so that both the start and the end of the clip have a key.
        var points = new (float, float)[LiftSteps + 1];
        for (var i = 0; i <= LiftSteps; i++)
        {
            // Without the cast this would be a division of whole numbers, 0 for every step but the
            // last.
            var part = i / (float)LiftSteps;
            // Taking the smaller of the time gone and the time left mirrors the way down into the
            // way up. The lift waits for the first 0.03 of the time, is halfway at 0.235 and rests
            // at the bottom from 0.44 to 0.56, where the clamp holds it at 1.
            var way = Math.Clamp((MathF.Min(part, 1 - part) - 0.03f) / 0.41f, 0, 1);
            // The polynomial eases the lift in and out: a quarter of the way in time, 0.25, gives
            // a depth of 0.0625 * 2.5 = 0.16, while 0, 0.5 and 1 stay as they are.
            points[i] = (part * length, read(getDeckPlace(way * way * (3 - 2 * way))));
        }

        return Curve.linear(points);
    }

    /// <param name="depth">0 up on the platform, 1 all the way down.</param>
    private static Vector3 getDeckPlace(float depth) =>
        Vector3.Transform(Vector3.Lerp(Art.Platform.Deck, Art.Platform.Lowered, depth), BattleGround.Rotation);

    /// <summary>Leaves the platform's own number in the picture, wherever the shaft hides what has sunk.</summary>
    private static Material createMarking()
    {
        // A material of its own, so that the stencil setting stays with the masks and doesn't
        // reach other sprites drawn with the same shader.
        var material = new Material(Shader.Sprite, "Shaft");
        material.setInt(ShaderProperty.StencilWrite, 1);
        return material;
    }
}
