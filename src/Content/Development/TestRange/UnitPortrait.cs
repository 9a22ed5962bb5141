/*
 * Draws a live picture of a unit inside a glass frame, with a platform as well if it is a tower.
 * build makes the window and its two images; show picks the unit's renderer, fixes the scale and
 * places the platform. After each frame the renderer's current sprite goes into Body at that same
 * scale, so the picture follows the animation without changing its zoom.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A unit as it looks right now, behind glass.</summary>
internal sealed class UnitPortrait : Component
{
    private const float Margin = 14;
    private const float LargestScale = 130;

    /// <summary>How far above the lower edge the unit stands, in parts of the picture.</summary>
    private const float Ground = 0.43f;

    private float pixelsPerUnit;
    private SpriteRenderer? body;

    public Image Body { get; set; } = null!;

    public Image Platform { get; set; } = null!;

    public static UnitPortrait build(SceneObject plate, float x, float y, float size)
    {
        var glass = plate.addGlass(x, y, size, size).SceneObject;
        var window = glass.addBox("Window", 3, 3, size - 6, size - 6);
        window.add<ViewWindow>();
        var (platform, body) = (addPicture(), addPicture());
        var brackets = glass.addPainting(new BracketsPainting(), 9, 9, size - 18, size - 18);
        brackets.Colour = Palette.Cyan.withAlpha(0.7f);
        return glass.add<UnitPortrait>(portrait => (portrait.Platform, portrait.Body) = (platform, body));

        Image addPicture()
        {
            var image = window.addBox("Picture", 0, 0, 10, 10).add<Image>();
            image.Rectangle.pin(new(0.5f, Ground), default, new(10));
            return image;
        }
    }

    public void show(Unit? unit)
    {
        body = unit?.getComponent<SpriteRenderer>()
            ?? unit?.SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: false);
        if (body?.Sprite is not { } sprite) return;
        var isTower = unit is TowerUnit;
        Platform.Enabled = isTower;
        var size = isTower ? Art.Platform.Active.Size : sprite.Size;
        // With a parent 162 wide, a sprite 2 units across gets 148 / 2 = 74 pixels per unit; one
        // of 1 unit would get 148 and is held at 130.
        pixelsPerUnit = MathF.Min(LargestScale, (Body.Rectangle.Parent!.Width - Margin) / MathF.Max(size.X, size.Y));
        if (isTower) place(Platform, Art.Platform.Active, -BattleGround.at(default, Art.Platform.Deck.Y).Y);
        onAfterFrame();
    }

    protected override void onAfterFrame()
    {
        // The unit may be gone while its portrait is still up.
        if (body.exists() && body.Sprite is { } sprite) place(Body, sprite, 0);
    }

    private void place(Image image, Sprite sprite, float height)
    {
        image.Sprite = sprite;
        var size = new Vector2(sprite.PixelWidth, sprite.PixelHeight);
        // The sprite's pivot becomes a fraction of its size and is flipped vertically: (50, 20) in
        // a sprite of 100 by 80 gives (0.5, 0.75).
        image.Rectangle.Pivot = new Vector2(sprite.PivotPixels.X, size.Y - sprite.PivotPixels.Y) / size;
        image.Rectangle.Size = sprite.Size * pixelsPerUnit;
        image.Rectangle.AnchoredPosition = new(0, height * pixelsPerUnit);
    }
}
