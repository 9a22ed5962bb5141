using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Puts whatever tower its picture shows on a platform.</summary>
internal sealed class TowerPortrait : Component
{
    private const float Margin = 14;

    /// <summary>How far above the lower edge the tower stands, in parts of the picture.</summary>
    private const float Ground = 0.43f;

    private Image body = null!;
    private Image platform = null!;
    private Sprite? placedSprite;

    public static Image build(SceneObject window)
    {
        var portrait = window.add<TowerPortrait>(portrait => (portrait.platform, portrait.body) = (addPicture(), addPicture()));
        return portrait.body;

        Image addPicture()
        {
            var image = window.addBox("Picture", 0, 0, 10, 10).add<Image>();
            image.Rectangle.pin(new(0.5f, Ground), default, new(10));
            return image;
        }
    }

    protected override void onAfterFrame()
    {
        if (body.Sprite is not { } sprite || sprite == placedSprite) return;
        placedSprite = sprite;
        var pixelsPerUnit = (body.Rectangle.Parent!.Width - Margin) / Art.Platform.Active.Size.X;
        place(body, sprite, pixelsPerUnit, 0);
        place(platform, Art.Platform.Active, pixelsPerUnit, -BattleGround.at(default, Art.Platform.Deck.Y).Y);
    }

    private static void place(Image image, Sprite sprite, float pixelsPerUnit, float height)
    {
        image.Sprite = sprite;
        var size = new Vector2(sprite.PixelWidth, sprite.PixelHeight);
        image.Rectangle.Pivot = new Vector2(sprite.PivotPixels.X, size.Y - sprite.PivotPixels.Y) / size;
        image.Rectangle.Size = sprite.Size * pixelsPerUnit;
        image.Rectangle.AnchoredPosition = new(0, height * pixelsPerUnit);
    }
}
