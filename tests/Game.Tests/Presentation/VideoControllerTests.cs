/*
 * Writes an animated WebP of four frames to a temporary file, plays it on a screen with two intro
 * frames, and checks that frames 0 and 1 come once while 2 and 3 repeat.
 */
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Tests.Presentation;

public sealed class VideoControllerTests : GameTest
{
    [Fact]
    public void theBeginningPlaysOnceAndTheRestForEver()
    {
        var path = Path.GetTempFileName();
        var colours = (SKColor[])[SKColors.Red, SKColors.Green, SKColors.Blue, SKColors.White];
        // The block closes the file before the player opens it.
        using (var file = File.Create(path))
            SKWebpEncoder.EncodeAnimated(file, [.. colours.Select(draw)], SKWebpEncoderOptions.Default);
        var screen = new SceneObject("Screen", active: false);
        screen.add<RawImage>();
        var player = screen.add<VideoPlayer>(player => player.File = path);
        screen.add<VideoController>(film => film.introFrames = 2);
        screen.Active = true;

        var seen = new List<int> { player.Frame };
        for (var i = 0; i < 100; i++)
        {
            runFrames();
            // Only changes are noted, so the list holds the order of the frames and not how long
            // each of them stayed.
            if (player.Frame != seen[^1]) seen.Add(player.Frame);
        }

        screen.destroy();
        File.Delete(path);
        Assert.Equal([0, 1, 2, 3, 2, 3, 2, 3], seen.Take(8));
        // The first eight entries can't rule out a later return to the intro; counting over the
        // whole run does.
        Assert.Equal(2, seen.Count(frame => frame < 2));
    }

    private static SKWebpEncoderFrame draw(SKColor colour)
    {
        var picture = new SKBitmap(8, 8);
        picture.Erase(colour);
        return new(picture, TimeSpan.FromSeconds(0.1));
    }
}
