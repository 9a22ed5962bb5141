/*
 * Composes sprites and painted pictures on one Skia surface and writes the result to an image
 * file. toScreen flattens a ground point and its height into screen units with y up; the draw
 * methods subtract the middle, multiply by pixelsPerUnit and flip y, since canvas rows run
 * downward. Later draws cover earlier ones, so the caller decides the layering. The board owns the
 * surface and the cached sprite images until Dispose.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Studio.Rendering;
using Scene = Redoubt.Studio.Rendering.Scene;
using SkiaSharp;

namespace Redoubt.Studio.Compositions;

/// <summary>A picture put together from baked sprites, as the game would show them.</summary>
public sealed class Board : IDisposable
{
    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKSurface surface;
    /// <summary>
    /// One image for each atlas picture, made at its first use, so that sprites cut from the same
    /// picture share it.
    /// </summary>
    private readonly Dictionary<Picture, SKImage> images = [];
    private readonly Vector2 middle, size;
    private readonly float pixelsPerUnit;

    /// <param name="middle">The ground point in the middle of the picture.</param>
    public Board(int width, int height, Vector2 middle, float pixelsPerUnit)
    {
        surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        // The parameter is a ground point, but the field holds it in screen units, ready to be
        // subtracted from other toScreen results.
        this.middle = toScreen(middle);
        this.pixelsPerUnit = pixelsPerUnit;
        size = new(width, height);
    }

    public static Vector2 toScreen(Vector2 ground, float height = 0) => new(ground.X, ground.Y * Scene.Depth + height * Scene.Upright);

    /// <summary>Fills the board with a picture of its own size.</summary>
    public void draw(FloatImage background)
    {
        using var image = imageOf(background);
        surface.Canvas.DrawImage(image, 0, 0, smooth);
    }

    /// <summary>A piece that was just painted at the board's own scale.</summary>
    public void draw(BakedPicture piece, Vector2 ground)
    {
        using var image = imageOf(piece.Image);
        var place = (toScreen(ground) - middle) * pixelsPerUnit;
        // Whole pixels keep linear sampling from blurring a piece that is already at the right
        // scale: 960 + 10.4 - 20 = 950.4 becomes 950.
        surface.Canvas.DrawImage(image, MathF.Round(size.X / 2 + place.X - piece.Pivot.X), MathF.Round(size.Y / 2 - place.Y - piece.Pivot.Y), smooth);
    }

    public void draw(Sprite sprite, Vector2 ground, float height = 0, float scale = 1)
    {
        if (!images.TryGetValue(sprite.Picture, out var image))
        {
            var info = new SKImageInfo(sprite.Picture.Width, sprite.Picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            images.Add(sprite.Picture, image = SKImage.FromPixelCopy(info, sprite.Picture.pixels()));
        }
        var place = (toScreen(ground, height) - middle) * pixelsPerUnit;
        var canvas = surface.Canvas;
        // Skia applies the last transform first: the pivot moves to the origin, the sprite is
        // scaled around it, then it goes to its place. A sprite baked at 100 pixels per unit
        // shrinks to 0.4 on a board of 40. Without Restore, the transforms would pile up on later
        // draws.
        canvas.Save();
        canvas.Translate(size.X / 2 + place.X, size.Y / 2 - place.Y);
        canvas.Scale(scale * pixelsPerUnit / sprite.PixelsPerUnit);
        canvas.Translate(-sprite.PivotPixels.X, -sprite.PivotPixels.Y);
        canvas.DrawImage(image, SKRect.Create(sprite.PixelX, sprite.PixelY, sprite.PixelWidth, sprite.PixelHeight),
            SKRect.Create(sprite.PixelWidth, sprite.PixelHeight), smooth);
        canvas.Restore();
    }

    public void save(string path)
    {
        using var image = surface.Snapshot();
        // The ending alone picks the format, and anything but a lower-case .webp becomes PNG. The
        // 90 matters to WebP, as PNG is lossless.
        using var data = image.Encode(path.EndsWith(".webp") ? SKEncodedImageFormat.Webp : SKEncodedImageFormat.Png, 90)!;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    /// <summary>
    /// The pixels are copied, so the result does not depend on the source; the caller must dispose
    /// of it.
    /// </summary>
    private static SKImage imageOf(FloatImage picture) =>
        SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), picture.toBytes());

    public void Dispose()
    {
        foreach (var image in images.Values) image.Dispose();
        surface.Dispose();
    }
}
