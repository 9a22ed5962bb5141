using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How the things that lie on a battlefield are seen.</summary>
internal static class PropLooks
{
    /// <summary>Flat things lie below everything that moves.</summary>
    private const int FlatOrder = -5;

    public static void addProp(this SceneObject holder, GroundPlan.Prop prop, float daylight = 1)
    {
        var sprite = prop.Kind switch
        {
            PropKind.Mast => Art.Props.Mast,
            PropKind.Kiln => Art.Props.Kiln,
            _ => sheetOf(prop.Kind).at(prop.Angle, 0),
        };
        var body = holder.add<SpriteRenderer>(renderer => renderer.Sprite = sprite);
        // In the dark only lamps and what shines by itself keep their colours.
        var light = 0.45f + 0.55f * daylight;
        if (prop.Kind is not (PropKind.Lamp or PropKind.Crystals or PropKind.Spire or PropKind.Kiln)) body.Colour = new(light, light, light);
        if (prop.Kind is PropKind.LandingPad or PropKind.Cables or PropKind.Rails)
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
        PropKind.Cart => Art.Props.Cart,
        PropKind.Rails => Art.Props.Rails,
        PropKind.Crystals => Art.Props.Crystals,
        PropKind.Spire => Art.Props.Spire,
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };
}
