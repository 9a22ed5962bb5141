/*
 * Gives a StatefulButton its two looks, chosen and usual, as ready sprites with a text colour for
 * each.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Buttons of which one is chosen.</summary>
internal static class Choices
{
    public static void showAs(this StatefulButton button, IPainting chosen, IPainting usual)
    {
        // Both sprites are painted once, for this size, so the button needs its final size before.
        var size = button.getComponent<RectTransform>()!.Size;
        button.ButtonImage!.Painting = null;
        (button.activeImage, button.inActiveImage) = (asSprite(chosen, size), asSprite(usual, size));
        (button.activeTextColour, button.inactiveTextColor) = (Palette.Bone, Palette.LightGrey);
    }

    private static Sprite asSprite(IPainting painting, Vector2 size) => PaintedSprite.make("Choice", painting, size);
}
