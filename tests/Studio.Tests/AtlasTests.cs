/*
 * Checks the way of art from painted or modelled pictures to sprites. One test bakes small clips,
 * writes them as an atlas to a temporary folder and reads them back, comparing place, colour and
 * alpha. The other turns a model and finds out from its silhouette where its front points in the
 * picture.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Tests;

public sealed class AtlasTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each has its own folder, which Dispose
    /// deletes.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("atlas").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void writtenSpritesAreReadWithTheirPlaceColourAndLight()
    {
        var set = new ArtSet("Probe")
        {
            PixelsPerUnit = 10,
            Quality = 100,
            Clips =
            [
                new() { Name = "Blink", Facings = 1, Frames = 3, Paint = (frame, _) => square(frame == 1 ? 0.25f : 0.75f, alpha: 1) },
                new() { Name = "Back", Reversed = "Blink" },
                new() { Name = "Glow", Facings = 1, Paint = (_, _) => square(0.5f, alpha: 0) },
            ],
        };
        var writer = new AtlasWriter(set);
        foreach (var clip in set.Clips)
            if (clip.Reversed is null) writer.add(clip, SetBaker.bake(clip, 10, 1));
            else writer.addReversed(clip);
        writer.write(folder, [1, 2, 3]);

        var atlas = SpriteAtlas.open(Path.Combine(folder, "Probe.atlas"));
        SpriteSheet blink = atlas.sheet("Blink"), back = atlas.sheet("Back");
        // Frames 0 and 2 are painted alike and must share one sprite.
        Assert.Same(blink[0, 0], blink[0, 2]);
        // Played backwards, the middle one of three frames stays in the middle, so both clips must
        // use the same sprite for it.
        Assert.Same(blink[0, 1], back[0, 1]);
        // The square covers 8 by 8 pixels from 4 right of and 2 above the pivot; clear space around it is gone.
        Assert.Equal((new Vector2(0.4f, 0.2f), new Vector2(1.2f, 1f)), (blink.First.BoundsMin, blink.First.BoundsMax));
        // Light 0.25 becomes 0.25 * 255 = 64 and 0.75 becomes 191. The 4 steps on either side
        // allow for loss in compression.
        Assert.InRange(middle(blink[0, 1]).Red, 60, 68);
        Assert.InRange(middle(blink[0, 0]).Red, 187, 195);
        // Light has colour but hardly any alpha.
        var (red, alpha) = middle(atlas.sprite("Glow"));
        Assert.InRange(red, 120, 135);
        Assert.InRange(alpha, 0, 1);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(90, 1, 0)]
    [InlineData(180, 0, -1)]
    [InlineData(270, -1, 0)]
    public void facingsTurnFromAwayTowardRight(float facing, int right, int up)
    {
        var model = new Model(facing);
        // The ball lies one unit ahead of the model's origin, so its place in the picture tells
        // the direction.
        model.ball(Materials.Steel, 0, 0.1f, 1, 0.1f);
        var picture = new Baker(model.finish(), 20, 1).body();
        var (x, y, width, height) = Silhouette.trim(picture.Image);
        var centre = (new Vector2(x + width / 2f, y + height / 2f) - picture.Pivot) / 20;
        // Picture rows count downward, hence the minus sign, and dividing by Depth undoes the
        // foreshortening of the ground. Rounding swallows the small shift that comes from the
        // ball's height.
        Assert.Equal((right, up), ((int)MathF.Round(centre.X), (int)MathF.Round(-centre.Y / Rendering.Scene.Depth)));
    }

    private static BakedPicture square(float light, float alpha)
    {
        var image = new FloatImage(20, 20);
        // Columns 8 to 15 and rows 4 to 11 are filled, four floats to a pixel. With the pivot at
        // (4, 14) and 10 pixels per unit, the left edge lies at (8 - 4) / 10 = 0.4 and the lower
        // one at (14 - 12) / 10 = 0.2.
        for (var y = 4; y < 12; y++)
            for (var x = 8; x < 16; x++) new Vector4(light, light, light, alpha).CopyTo(image.Data, (y * 20 + x) * 4);
        return new(image, new(4, 14), 10);
    }

    private static (int Red, int Alpha) middle(Sprite sprite)
    {
        // The sprite is only a part of its picture, so its own corner is added before the index is
        // turned into bytes, four to a pixel.
        var pixel = ((sprite.PixelY + sprite.PixelHeight / 2) * sprite.Picture.Width + sprite.PixelX + sprite.PixelWidth / 2) * 4;
        var pixels = sprite.Picture.pixels();
        return (pixels[pixel], pixels[pixel + 3]);
    }
}
