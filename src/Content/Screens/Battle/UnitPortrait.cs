using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Puts whatever picture it is given on its feet behind glass; towers stand on a platform.</summary>
internal sealed class UnitPortrait : Component
{
    private const float Margin = 14;
    private const float LargestScale = 130;

    /// <summary>How far above the lower edge the unit stands, in parts of the picture.</summary>
    private const float Ground = 0.43f;

    private Sprite? placedSprite;

    public Image Body { get; set; } = null!;

    public Image? Platform { get; set; }

    public static Image build(SceneObject plate, float x, float y, Vector2 size, bool hasPlatform)
    {
        const float frame = 3, inset = 9;
        var glass = plate.addGlass(x, y, size.X, size.Y).SceneObject;
        var window = glass.addBox("Window", frame, frame, size.X - frame * 2, size.Y - frame * 2);
        window.add<ViewWindow>();
        var platform = hasPlatform ? addPicture() : null;
        var body = addPicture();
        glass.addPainting(new BracketsPainting(), inset, inset, size.X - inset * 2, size.Y - inset * 2).Colour = Palette.Cyan.withAlpha(0.7f);
        glass.add<UnitPortrait>(portrait => (portrait.Platform, portrait.Body) = (platform, body));
        return body;

        Image addPicture()
        {
            var image = window.addBox("Picture", 0, 0, 10, 10).add<Image>();
            image.Rectangle.pin(new(0.5f, Ground), default, new(10));
            return image;
        }
    }

    protected override void onAfterFrame()
    {
        if (Body.Sprite is not { } sprite || sprite == placedSprite) return;
        placedSprite = sprite;
        var size = Platform is null ? sprite.Size : Art.Platform.Active.Size;
        var room = Body.Rectangle.Parent!.Size - new Vector2(Margin);
        var pixelsPerUnit = MathF.Min(LargestScale, MathF.Min(room.X / size.X, room.Y / size.Y));
        place(Body, sprite, pixelsPerUnit, 0);
        if (Platform is not null) place(Platform, Art.Platform.Active, pixelsPerUnit, -BattleGround.at(default, Art.Platform.Deck.Y).Y);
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
