/*
 * Lays the pieces of the dressing over the painted ground, as the last step of the constructor.
 * The pieces near the window are baked in parallel, each into its own slot, and then laid one
 * after the other, because they overlap and their order shows. The samples' owners, filled in
 * while the ground was painted, decide which pixels a nearer rock keeps.
 */
using System.Numerics;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Grounds;

// What lies on the ground for good: shadows first, then from the farthest to the nearest, and behind the rocks before it.
public sealed partial class GroundPainter
{
    private void dress()
    {
        // Bounds on the screen, four units wider than the window on each side, since a piece whose
        // foot lies outside may still reach in.
        var low = upperLeft - new Vector2(4, Picture.Height / pixelsPerUnit + 4);
        var high = upperLeft + new Vector2(Picture.Width / pixelsPerUnit + 4, 4);
        var pieces = surface.Dressing.Pieces.Where(piece => isBetween(new(piece.Place.X, piece.Place.Y * Scene.Depth), low, high))
            .OrderByDescending(piece => piece.Place.Y).ToArray();
        var pictures = new (BakedPicture Body, BakedPicture Shadow)[pieces.Length];
        Parallel.For(0, pieces.Length, new ParallelOptions { MaxDegreeOfParallelism = SetBaker.Threads }, Progress.of("pieces", pieces.Length, i =>
        {
            var model = pieces[i].Build().finish();
            var scale = pixelsPerUnit * pieces[i].Scale;
            pictures[i] = (new Baker(model, scale) { Outline = false }.body(), new Baker(model, scale, 1) { Blur = 0.02f }.shadow());
        }));
        for (var i = 0; i < pieces.Length; i++)
            if (!pieces[i].IsBelowIce) lay(pictures[i].Shadow, pieces[i], 1, Vector3.One);
        // What lies below the ice throws no shadow and takes a fixed cold tint; the others follow
        // the daylight: 0.81 with a brightness of 0.9 gives 0.9 * 0.9 = 0.81.
        for (var i = 0; i < pieces.Length; i++)
            if (pieces[i].IsBelowIce) lay(pictures[i].Body, pieces[i], 0.6f, new(0.78f, 1.12f, 1.28f));
            else lay(pictures[i].Body, pieces[i], 1, new(MathF.Sqrt(layout.Plan.Daylight) * pieces[i].Brightness));
    }

    private static bool isBetween(Vector2 place, Vector2 low, Vector2 high) => place.X > low.X && place.Y > low.Y && place.X < high.X && place.Y < high.Y;

    private void lay(BakedPicture top, Dressing.Piece piece, float strength, Vector3 tint)
    {
        // The pivot is the pixel of the baked picture that has to land on the piece's place.
        var foot = new Vector2(piece.Place.X - upperLeft.X, upperLeft.Y - piece.Place.Y * Scene.Depth) * pixelsPerUnit - top.Pivot;
        int left = (int)MathF.Round(foot.X), upper = (int)MathF.Round(foot.Y), wide = Picture.Width * Samples;
        for (var y = Math.Max(0, -upper); y < Math.Min(top.Image.Height, Picture.Height - upper); y++)
            for (var x = Math.Max(0, -left); x < Math.Min(top.Image.Width, Picture.Width - left); x++)
            {
                var pixel = new Vector4(top.Image.Data.AsSpan((y * top.Image.Width + x) * 4));
                if (pixel == Vector4.Zero) continue;
                var owner = owners[(y + upper) * Samples * wide + (x + left) * Samples];
                // Owners count from 1, and a smaller Z is nearer to the viewer, so such a rock
                // hides this pixel.
                if (owner > 0 && layout.Owners[owner - 1].Z < piece.Place.Y) continue;
                var to = Picture.Data.AsSpan(((y + upper) * Picture.Width + x + left) * 4, 4);
                // Snow and cracks lie above what is frozen in.
                var seen = piece.IsBelowIce ? strength * Noise.smooth(0.68f, 0.48f, to[0]) : strength;
                var colour = new Vector4(new Vector3(pixel.X, pixel.Y, pixel.Z) * tint, pixel.W) * seen;
                // Colours are already multiplied by their alpha. A tint above 1 can push the sum
                // over the top, hence the limit.
                var mixed = Vector4.Min(Vector4.One, new Vector4(to) * (1 - colour.W) + colour);
                mixed.CopyTo(to);
            }
    }
}
