/*
 * Defines two selection templates, alike but for their names, that share one painted sprite and
 * leave the behaviour to UnitSelectionReticle.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Four amber corners around the selected unit.</summary>
internal static class SelectionReticles
{
    private const float CornerLength = 13;
    private const float Inset = 4;

    /// <summary>Painted units for each one of the world.</summary>
    private const float Scale = 45;

    /// <summary>
    /// The border is 13 + 4 + 2 = 19 of the 44 painted units on each side, so a whole corner with
    /// its inset fits inside it and 6 units remain between.
    /// </summary>
    private static readonly Sprite brackets = PaintedSprite.make("Selection", new BracketsPainting(CornerLength, Width: 3, Inset), new(44),
        density: 4, pixelsPerUnit: Scale, border: CornerLength + Inset + 2);

    public static readonly Template Enemy = define("Enemy");

    public static readonly Template PlayerUnit = define("Player unit");

    private static Template define(string name) => Template.define($"Interface/Selection/{name}", reticle =>
    {
        reticle.add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = brackets;
            renderer.Colour = Palette.Amber;
        });
        reticle.add<UnitSelectionReticle>();
    });
}
