using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How the things that lie on a battlefield are seen.</summary>
internal static class PropLooks
{
    /// <summary>Flat things lie below everything that moves.</summary>
    private const int FlatOrder = -5;

    public static void addProp(this SceneObject holder, GroundPlan.Prop prop)
    {
        var sprite = sheetOf(prop.Kind).at(prop.Angle, 0);
        var body = holder.add<SpriteRenderer>(renderer => renderer.Sprite = sprite);
        if (prop.Kind is PropKind.LandingPad or PropKind.Cables)
            (body.SortingLayerId, body.SortingOrder) = (GlobalSortingsLayers.behindDefault, FlatOrder + 1);
        holder.addChild("Shadow").add<SpriteRenderer>(shadow =>
        {
            shadow.Sprite = sprite.Shadow;
            shadow.SortingLayerId = GlobalSortingsLayers.behindDefault;
            shadow.SortingOrder = FlatOrder;
        });
    }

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
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };
}
