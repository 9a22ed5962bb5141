/*
 * Defines the arrow's template: a sprite, painted once and shared, and the OffScreenUnitTracker
 * that gets its size.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Arrows at the edge of the screen that point to enemies out of view.</summary>
internal static class EnemyArrows
{
    private const float Size = 56;

    /// <summary>
    /// Size is also the number of pixels per unit, so the unscaled sprite measures one unit, while
    /// the tracker is given 56.
    /// </summary>
    private static readonly Sprite picture = PaintedSprite.make("Enemy arrow",
        new PointerPainting(Colour.lerp(Palette.Pink, Palette.Ink, 0.35f), Colour.lerp(Palette.Pink, Colour.White, 0.25f)), new(Size),
        pixelsPerUnit: Size);

    public static readonly Template Arrow = Template.define("Interface/Enemy arrow", arrow =>
    {
        arrow.add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.SortingLayerId, renderer.SortingOrder) =
            (picture, GlobalSortingsLayers.UI, -1));
        arrow.add<OffScreenUnitTracker>(tracker => (tracker.size, tracker.upperMargin) = (Size, BattleCounters.LowerEdge));
    });
}
