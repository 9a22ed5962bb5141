/*
 * Builds the ship that brings tower capsules, and the radio object whose CargoShipManager receives
 * the ship template, the air space and the hover offset. Once the ship's Animator gets
 * triggerEvent1, the graph from createGraph runs by itself: the capsule goes down, the ropes are
 * wound up and the ship plays its leaving loop. Clips reach their targets by child name, so
 * "Body", "Shadow", "Load" and both rope names must read the same in the template and in the
 * graph. The shadow, the rope length and the dust are all worked out from Art.CargoShip.Altitude,
 * so a ship at another height would miss the deck and the ground.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What brings new towers.</summary>
internal static class CargoShips
{
    /// <summary>
    /// Both the length of the lowering clip and the time of the last key in its curves, so the
    /// capsule touches down just as the graph moves on to winding.
    /// </summary>
    private const float LoweringTime = 1.9f;
    private const float WinchTime = 0.9f;

    /// <summary>Of the ropes from the capsule's middle, and of their ends above its foot.</summary>
    private const float RopeDistance = 0.2f, CapsuleHeight = 0.3f;

    /// <summary>
    /// Static fields are filled from top to bottom, so this and the graph stay above Ship, whose
    /// recipe reads them.
    /// </summary>
    private static readonly Sprite rope = makeRope();

    private static readonly AnimatorGraph unloading = createGraph();

    /// <summary>Blown away below the engines while the ship hovers.</summary>
    private static readonly Template downwash = Template.define("Effects/Downwash", wash =>
    {
        wash.Transform.Rotation = BattleGround.Rotation;
        wash.addDust(1.7f);
        wash.add<ParticleSystemController>();
        wash.add<ParticleSystemRecycler>();
    });

    public static readonly Template Ship = Template.define("Units/Cargo ship", ship =>
    {
        ship.add<UpdateManager>();
        ship.addChild("Body").add<SpriteRenderer>(body =>
        {
            body.Sprite = Art.CargoShip.Fly.First;
            body.SortingLayerId = GlobalSortingsLayers.air;
            body.SortingOrder = 2;
        });
        ship.addChild("Shadow", shadow =>
        {
            // The ship's own position is up in the air; going down by the same altitude puts the
            // shadow on the ground below it. Its picture comes from the clips, which choose it by
            // facing.
            shadow.Transform.LocalPosition = -BattleGround.at(default, Art.CargoShip.Altitude.Y);
            shadow.add<SpriteRenderer>(renderer => renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault);
        });
        ship.addChild("Load").add<SpriteRenderer>(load =>
        {
            // Has no sorting order of its own, while the ropes have 1 and the body 2, so the
            // capsule hangs behind both.
            load.Sprite = Art.Capsule.Closed;
            load.SortingLayerId = GlobalSortingsLayers.air;
        });
        ship.addRope("Left rope", -RopeDistance);
        ship.addRope("Right rope", RopeDistance);
        ship.addReadout();
        ship.add<Animator>(animator => animator.Graph = unloading);
        ship.add<UnitSingleAnimationManager>();
        ship.add<SfxAudioSourceController>();
        ship.add<CargoShipUnit>(unit => (unit.ArriveEngineNoiseClip, unit.LeaveEngineNoiseClip) = (Sounds.ShipArriving, Sounds.ShipLeaving));
        ship.add<CargoShipPrimaryStateManager>();
    });

    public static void addTo(SceneObject managers, Collider airSpace)
    {
        var radio = managers.addChild("Radio", holder => holder.add<VoiceAudioSourceController>());
        radio.add<CargoShipManager>(manager =>
        {
            manager.cargoShipTemplate = Ship;
            manager.pathBoundingCollider = airSpace;
            // Pilots let each other finish.
            manager.upgradeRequestReceivedAudio = new()
            {
                audioClipList = Sounds.RadioAcknowledgement,
                audioPlayBackChannel = AudioChannel.Voice,
                globalAudioPlaybackRules = new(AudioClass.InGameVoice) { SuppressUntilComplete = true },
            };
            // It hovers as low as its shadow was baked.
            manager.towerToDeployPositionOffset = BattleGround.at(default, Art.CargoShip.Altitude.Y - CargoShipManager.HoverHeight);
        });
    }

    /// <summary>Lets the capsule down to the platform, which takes it over, and winds up the rope.</summary>
    private static AnimatorGraph createGraph()
    {
        // Takes the baked shadow of frame 0 for each facing, in the order of the facings, so the
        // shadow turns with the ship but stays still while the body's frames play. Each of those
        // frames must have a shadow.
        var shadows = new SpriteSheet("Cargo ship's shadow", Art.CargoShip.Fly.Facings, 1, 1, false,
            [.. Enumerable.Range(0, Art.CargoShip.Fly.Facings).Select(facing => Art.CargoShip.Fly[facing, 0].Shadow!)]);
        // Every state starts from this clip, so the body and its shadow stay animated whatever the
        // load and ropes do.
        AnimationClip show(string name, float length, bool loops = false) =>
            new AnimationClip(name, length, loops).sprites("Body", Art.CargoShip.Fly).sprites("Shadow", shadows);

        AnimationClip pull(AnimationClip clip, float length, float from, float to)
        {
            // The rope picture is one unit long and hangs from its upper end, so its vertical
            // scale is simply the rope's length in units.
            var reach = Curve.smooth((0, from), (length, to));
            return clip.scale("Left rope", y: reach).scale("Right rope", y: reach);
        }

        // From the hovering ship to the platform's deck. The deck is lower than the ship, so Y is
        // negative; Z changes too, because height on the tilted battle ground also moves things in
        // depth.
        var way = BattleGround.at(default, Art.Platform.Deck.Y - Art.CargoShip.Altitude.Y);
        var graph = new AnimatorGraph("Cargo ship").withTrigger(nameof(AnimatorParameters.triggerEvent1));
        // Switches the load on, because the last two states switch it off.
        var flying = graph.addState("Flying", show("Fly", 1, loops: true).active("Load", (0, true)));
        // The ropes end above the capsule's foot, so they are shorter than the way down: for a way
        // of 3 units they reach 3 - 0.3 = 2.7.
        var length = -way.Y - CapsuleHeight;
        // Rope and load use the same smooth curve over the same time, which keeps the rope ends at
        // the capsule all the way down. The dust is blown at time 0, when the ship has come to
        // hover.
        var lowering = graph.addState("Lowering", pull(show("Lower", LoweringTime), LoweringTime, 0, length)
            .position("Load", y: Curve.smooth((0, 0), (LoweringTime, way.Y)), z: Curve.smooth((0, 0), (LoweringTime, way.Z)))
            .call(0, blowDust), nameof(AnimatorStateTags.Activating));
        // The load vanishes in the first moment of this clip, when the platform shows its own
        // capsule; the ropes then shrink from their full length back to 0.
        var winding = graph.addState("Winding", pull(show("Wind", WinchTime), WinchTime, length, 0).active("Load", (0, false)), nameof(AnimatorStateTags.Complete));
        // No transition leads out of this state, so it loops until the ship is taken away from
        // outside.
        var leaving = graph.addState("Leaving", show("Leave", 1, loops: true).active("Load", (0, false)));
        foreach (var state in new[] { lowering, winding }) state.with(UnitStateMachineEventDispatcher.Instance);
        flying.to(lowering).when(nameof(AnimatorParameters.triggerEvent1));
        lowering.to(winding).atClipEnd();
        winding.to(leaving).atClipEnd();
        return graph;
    }

    private static void addRope(this SceneObject ship, string name, float x) => ship.addChild(name, holder =>
    {
        holder.Transform.LocalPosition = new(x, 0, 0);
        // With a height of 0 nothing is seen of the rope until the lowering clip stretches it.
        holder.Transform.LocalScale = new(1, 0, 1);
        holder.add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = rope;
            renderer.SortingLayerId = GlobalSortingsLayers.air;
            renderer.SortingOrder = 1;
        });
    });

    private static void addReadout(this SceneObject ship)
    {
        var screen = ship.addChild("Readout");
        screen.Transform.LocalPosition = new(1.85f, 0.3f, 0);
        // The texts are laid out in points, and this scale turns them into world units.
        screen.Transform.LocalScale = new(1 / FloatingTexts.PointsPerUnit);
        screen.add<Canvas>(canvas => (canvas.Mode, canvas.SortingLayerId, canvas.SortingOrder) = (CanvasMode.InWorld, GlobalSortingsLayers.air, 3));
        screen.add<RectTransform>();
        ship.add<ShipReadout>(readout =>
        {
            readout.Figures = screen.add<CanvasGroup>();
            readout.Place = screen.addText("", Lettering.Tag, 0, 0, 0, 0, Palette.Cyan);
            readout.Load = screen.addText("", Lettering.Tag, 0, 20, 0, 0, Palette.Cyan);
        });
    }

    /// <summary>One unit long, hanging from its upper end.</summary>
    private static Sprite makeRope()
    {
        // At 100 pixels to the unit, the picture is exactly 1 unit long and 0.05 wide. The clips
        // rely on that length when they use the scale as a distance.
        const int width = 5, height = 100;
        byte[] shades = [10, 60, 130, 60, 10], alphas = [110, 255, 255, 255, 110];
        // Row by row, four bytes a pixel: the shade three times for a grey, then the alpha. The
        // leftmost pixel of each row is 10, 10, 10, 110, which gives the rope dark, soft edges
        // around a bright core.
        byte[] paint() => [.. from y in Enumerable.Range(0, height) from x in Enumerable.Range(0, width)
            from value in new[] { shades[x], shades[x], shades[x], alphas[x] } select value];
        return new("Rope", new Picture("Rope", width, height, paint), 0, 0, width, height, new(width / 2f, 0), height);
    }

    /// <summary>
    /// Called by the lowering clip. The dust is placed at the ground below the ship and not as its
    /// child, so it stays there when the ship leaves.
    /// </summary>
    private static void blowDust(Animator ship) =>
        ResourceManager.Instance.loadInstance(downwash,
            ship.Transform.Position - BattleGround.at(default, Art.CargoShip.Altitude.Y));
}
