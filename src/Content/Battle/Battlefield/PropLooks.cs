/*
 * Gives a prop its picture and shadow, and eggs a twitch now and then. Callers place the holder
 * first and then call addProp, which picks the picture by kind and angle and sets material and
 * sorting to suit the kind. The material and the animator graph are shared among props.
 */
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How the things that lie on a battlefield are seen.</summary>
internal static class PropLooks
{
    /// <summary>Flat things lie below everything that moves.</summary>
    private const int FlatOrder = -5;

    /// <summary>As bright as the level.</summary>
    public static readonly Material Lifeless = new(Shader.Sprite, "Lifeless things");

    private static readonly AnimatorGraph stirring = createStirring();

    public static void addProp(this SceneObject holder, GroundPlan.Prop prop)
    {
        // These two have one picture whatever their angle. The rest turn by choosing another
        // picture of their sheet, as the holder itself isn't rotated.
        var sprite = prop.Kind switch
        {
            PropKind.Burrow => Art.Props.Burrow,
            PropKind.Campfire => Art.Props.Campfire,
            _ => sheetOf(prop.Kind).at(prop.Angle, 0),
        };
        var body = holder.add<SpriteRenderer>(renderer => renderer.Sprite = sprite);
        // In the dark only lamps and what has light of its own keep their colours.
        if (prop.Kind is not (PropKind.Lamp or PropKind.Crystals or PropKind.Spire or PropKind.PitFrame)) body.SharedMaterial = Lifeless;
        // One above the shadows, so at -4 a flat thing covers its own shadow at -5 and still lies
        // over the ground tiles at -100. Other kinds keep the renderer's default sorting.
        if (prop.Kind is PropKind.LandingPad or PropKind.Cables or PropKind.Campfire)
            (body.SortingLayerId, body.SortingOrder) = (GlobalSortingsLayers.behindDefault, FlatOrder + 1);
        if (prop.Kind == PropKind.Eggs) holder.addStirring();
        holder.addChild("Shadow").add<SpriteRenderer>(shadow =>
        {
            shadow.Sprite = sprite.Shadow;
            shadow.SortingLayerId = GlobalSortingsLayers.behindDefault;
            shadow.SortingOrder = FlatOrder;
        });
    }

    /// <summary>Something in there is alive.</summary>
    private static void addStirring(this SceneObject eggs)
    {
        eggs.add<Animator>(animator => animator.Graph = stirring);
        // Even the shortest period, 3, is longer than the clip of 0.9, so a twitch can end before
        // the next begins.
        eggs.add<RandomAnimatorTriggerEvent1>(unrest => unrest.eventTriggerPeriod = new(3, 16));
    }

    private static AnimatorGraph createStirring()
    {
        // Taken from the member's name, so that renaming it there reaches the graph too.
        const string trigger = nameof(AnimatorParameters.triggerEvent1);
        var graph = new AnimatorGraph("Eggs").withTrigger(trigger);
        var rest = graph.addState("Rest");
        // Width and height move against each other, as if the volume stayed the same: at 0.1 the
        // eggs are 1.05 wide and 0.95 high, at 0.25 they are 0.97 and 1.06. Both curves start and
        // end at 1, so nothing jumps on the way from or to rest.
        var stir = graph.addState("Stir", new AnimationClip("Stir", 0.9f).scale("",
            x: Curve.smooth((0, 1), (0.1f, 1.05f), (0.25f, 0.97f), (0.4f, 1.04f), (0.6f, 0.99f), (0.9f, 1)),
            y: Curve.smooth((0, 1), (0.1f, 0.95f), (0.25f, 1.06f), (0.4f, 0.97f), (0.6f, 1.02f), (0.9f, 1))));
        rest.to(stir).when(trigger);
        stir.to(rest).atClipEnd();
        return graph;
    }

    /// <summary>
    /// Burrow and Campfire are absent because addProp deals with them before it gets here. A new
    /// kind needs an entry here or there, or placing it throws.
    /// </summary>
    private static SpriteSheet sheetOf(PropKind kind) => kind switch
    {
        PropKind.Crates => Art.Props.Crates,
        PropKind.Barrels => Art.Props.Barrels,
        PropKind.Lamp => Art.Props.Lamp,
        PropKind.Sandbags => Art.Props.Sandbags,
        PropKind.Barrier => Art.Props.Barrier,
        PropKind.Wreck => Art.Props.Wreck,
        PropKind.Antenna => Art.Props.Antenna,
        PropKind.Cables => Art.Props.Cables,
        PropKind.LandingPad => Art.Props.LandingPad,
        PropKind.Bones => Art.Props.Bones,
        PropKind.Ribs => Art.Props.Ribs,
        PropKind.Skull => Art.Props.Skull,
        PropKind.Growth => Art.Props.Growth,
        PropKind.Eggs => Art.Props.Eggs,
        PropKind.Container => Art.Props.Container,
        PropKind.Pump => Art.Props.Pump,
        PropKind.Cart => Art.Props.Cart,
        PropKind.Crystals => Art.Props.Crystals,
        PropKind.Spire => Art.Props.Spire,
        PropKind.Pipeline => Art.Props.Pipeline,
        PropKind.PitFrame => Art.Props.PitFrame,
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };
}
