using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Shows an entry of the database as large as its rectangle allows: a unit alive, on its ground and with its shadow. The pictures
/// are on the graphics device only while they are shown.
/// </summary>
public sealed class LivingPicture : EnhancedBehaviour
{
    private const float LargestStill = 230;

    /// <summary>Units of the interface for one of the battlefield, at most: small aliens look smaller than large ones.</summary>
    private const float LargestScale = 320;

    private readonly List<PictureLoan> loans = [];
    private UnitFilm? film;
    private Sprite? still;
    private Sprite? shown;
    private float time;

    public Image ground = null!;
    public Image shadow = null!;
    public Image body = null!;

    /// <summary>Of the icons of what has no unit.</summary>
    public Colour stillColour = Colour.White;

    /// <summary>For small pictures that shall not distract: the unit alone, as large as it fits.</summary>
    public bool isStill;

    /// <summary>Of what the player may only guess.</summary>
    public Colour silhouetteColour = Colour.Black;

    /// <summary>Holds from the next entry on.</summary>
    public bool IsSilhouette { get; set; }

    public void show(TacticalDatabaseInfo? entry)
    {
        giveBack();
        film = entry?.Film?.Invoke();
        still = film is null ? entry?.TacticalDatabaseSprite : null;
        (time, shown) = (0, null);
        place();
        if (SceneObject.ActiveInHierarchy) borrow();
    }

    protected override void onEnabled()
    {
        place();
        borrow();
    }

    protected override void onDisabled() => giveBack();

    protected override void onFrame()
    {
        // A paused battle's units move here as well.
        if (isStill || IsSilhouette || film is null) return;
        time = (time + Time.RealDeltaTime) % film.Duration;
        place();
    }

    private void place()
    {
        var sprite = film?.at(time) ?? still;
        if (sprite == shown && sprite is not null) return;
        shown = sprite;
        body.Material = film?.Skin;
        if (film is null)
        {
            show(ground, null, default, 0);
            show(shadow, null, default, 0);
            showStill(sprite);
            return;
        }

        body.Colour = ground.Colour = IsSilhouette ? silhouetteColour : Colour.White;
        var area = isStill ? Rect.between(sprite!.BoundsMin + film.Place, sprite.BoundsMax + film.Place) : film.Area;
        var room = body.Rectangle.Parent!.Size;
        var scale = Math.Min(LargestScale, Math.Min(room.X / area.Width, room.Y / area.Height));
        var origin = -area.Centre * scale;
        sprite = closeUp(sprite, scale);
        show(ground, closeUp(film.Ground, scale), origin, scale);
        show(shadow, IsSilhouette || isStill ? null : sprite!.Shadow, origin + (film.Place + film.ShadowOffset) * scale, scale);
        show(body, sprite, origin + film.Place * scale, scale);
    }

    /// <summary>Only in place of what would be enlarged: its neighbours in the atlas would bleed into a much smaller picture.</summary>
    private static Sprite? closeUp(Sprite? sprite, float scale) => sprite?.PixelsPerUnit < scale ? sprite.CloseUp ?? sprite : sprite;

    private void showStill(Sprite? sprite)
    {
        body.Colour = stillColour;
        body.Sprite = sprite;
        body.Enabled = sprite is not null;
        body.Rectangle.Pivot = new(0.5f);
        body.Rectangle.AnchoredPosition = default;
        body.Rectangle.Size = Vector2.Min(body.Rectangle.Parent!.Size, new(LargestStill));
    }

    private static void show(Image image, Sprite? sprite, Vector2 place, float scale)
    {
        image.Sprite = sprite;
        image.Enabled = sprite is not null;
        if (sprite is null) return;
        var size = new Vector2(sprite.PixelWidth, sprite.PixelHeight);
        image.Rectangle.Pivot = new Vector2(sprite.PivotPixels.X, size.Y - sprite.PivotPixels.Y) / size;
        image.Rectangle.Size = sprite.Size * scale;
        image.Rectangle.AnchoredPosition = place;
    }

    private void borrow()
    {
        giveBack();
        if (ground.Sprite is { } platform) loans.Add(new(platform));
        if (shadow.Sprite is { } cast) loans.Add(new(cast));
        if (body.Sprite is { } sprite) loans.Add(new(sprite));
    }

    private void giveBack()
    {
        foreach (var loan in loans) loan.Dispose();
        loans.Clear();
    }
}
