/*
 * Turns clips into body and shadow pictures, and hashes what those pictures depend on. Baking a
 * whole clip lists its facings and frames, baking a list spreads the work over threads, and baking
 * a single frame does the drawing: build the model, draw the body, take away what lies behind,
 * move the pivot, draw the shadow. The threads share only the dictionary of background pictures,
 * which is kept as long as the program runs. The hash goes through the same single-frame path for
 * its sample pictures.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Security.Cryptography;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Packing;

/// <summary>One frame of a clip as it was baked.</summary>
public sealed record BakedFrame(BakedPicture Body, BakedPicture? Shadow);

/// <summary>Bakes the clips of a set, several frames at once.</summary>
public static class SetBaker
{
    /// <summary>The rest of the machine stays usable.</summary>
    public static int Threads { get; set; } = 4;

    /// <summary>Shadows are soft and need few pixels.</summary>
    private const float ShadowScale = 0.4f;

    /// <summary>All frames of a clip share what lies behind them.</summary>
    private static readonly ConcurrentDictionary<(MethodInfo, float, float, int), Lazy<BakedPicture>> backgrounds = [];

    /// <summary>
    /// Zero facings means all of the clip's own. A smaller number picks evenly spaced ones: 4 out
    /// of 16 gives a step of 4 and the facings 0, 4, 8 and 12. Results are ordered by facing, then
    /// by frame.
    /// </summary>
    public static BakedFrame[] bake(Clip clip, float pixelsPerUnit, int samples, int facings = 0)
    {
        if (facings == 0) facings = clip.Facings;
        var step = clip.Facings / facings;
        return bake([.. Enumerable.Range(0, facings * clip.Frames).Select(i => (clip, i / clip.Frames * step, i % clip.Frames))], pixelsPerUnit, samples);
    }

    /// <summary>
    /// Results keep the order of the list, whichever thread finishes first, because each frame is
    /// written to its own slot. The list must not be empty, since its first clip names the
    /// progress.
    /// </summary>
    public static BakedFrame[] bake(IReadOnlyList<(Clip Clip, int Facing, int Number)> chosen, float pixelsPerUnit, int samples)
    {
        var frames = new BakedFrame[chosen.Count];
        Parallel.For(0, frames.Length, new ParallelOptions { MaxDegreeOfParallelism = Threads }, Progress.of(chosen[0].Clip.Name, frames.Length, i =>
            frames[i] = bake(chosen[i].Clip, chosen[i].Facing, chosen[i].Number, pixelsPerUnit, samples)));
        return frames;
    }

    public static BakedFrame bake(Clip clip, int facing, int frame, float pixelsPerUnit, int samples)
    {
        var moment = clip.moment(frame);
        // A painted clip ignores its facing and has no separate shadow.
        if (clip.Paint is not null) return new(clip.Paint(frame, pixelsPerUnit), null);
        var angle = clip.angle(facing);
        var model = clip.Build!(angle, moment).finish();
        var body = new Baker(model, pixelsPerUnit, samples) { Outline = clip.HasOutline }.body();
        if (clip.Behind is not null) body = difference(body, background(clip, angle, pixelsPerUnit, samples));
        // This has to follow the subtraction, which lines both pictures up by their unshifted
        // pivots. Rounding moves the pivot by whole pixels.
        if (clip.Height > 0)
            body = body with { Pivot = body.Pivot - new Vector2(0, MathF.Round(clip.Height * Scene.Upright * pixelsPerUnit)) };
        if (!clip.HasShadow) return new(body, null);
        var caster = clip.Cast is null ? model : clip.Cast(angle, moment).finish();
        // The higher the body flies, the softer its shadow: a height of 2 gives a blur of 0.014 +
        // 0.022 = 0.036.
        return new(body, new Baker(caster, pixelsPerUnit * ShadowScale, 1) { Blur = 0.014f + clip.Height * 0.011f }.shadow());
    }

    /// <summary>
    /// The key holds the method of Behind rather than the clip, so clips that use the same method
    /// share a picture, and it must give the same model for the same angle. GetOrAdd may run its
    /// factory on several threads at once, but only the stored Lazy is asked for its value, so each
    /// background is drawn once.
    /// </summary>
    private static BakedPicture background(Clip clip, float angle, float pixelsPerUnit, int samples) =>
        backgrounds.GetOrAdd((clip.Behind!.Method, angle, pixelsPerUnit, samples),
            _ => new(() => new Baker(clip.Behind(angle).finish(), pixelsPerUnit, samples).body())).Value;

    /// <summary>
    /// Changes when the models, the materials or the way of drawing change: the solids of every frame count,
    /// and a tiny picture of each clip stands for all that shading does.
    /// </summary>
    public static byte[] fingerprint(ArtSet set)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        void add(string text) => hash.AppendData(System.Text.Encoding.UTF8.GetBytes(text));
        add($"{set.Name} {set.PixelsPerUnit} {set.Quality} {string.Join(' ', set.Points.Select(point => $"{point.Key}{point.Value}"))}");
        foreach (var clip in set.Clips)
        {
            add($"{clip.Name} {clip.Facings} {clip.Frames} {clip.FramesPerSecond} {clip.Loops} {clip.HasShadow} {clip.Reversed}");
            // A reversed clip adds only its header, as its frames belong to another clip.
            if (clip.Reversed is not null) continue;
            for (var i = 0; i < clip.Facings * clip.Frames && clip.Build is not null; i++)
                foreach (var part in clip.Build(clip.angle(i / clip.Frames), clip.moment(i % clip.Frames)).finish().Parts)
                {
                    var frame = part.frame;
                    // Fixed decimals in the invariant culture give the same text on every machine,
                    // and differences that round away don't change the hash.
                    add(FormattableString.Invariant($"{part.shape}{part.join}{frame.origin:f3}{frame.x:f3}{frame.y:f3}{part.size:f4}"));
                    add(FormattableString.Invariant($"{part.rounding:f4}{part.blend:f4}{part.topX:f4}{part.topZ:f4}{part.shift:f4}{part.sides}"));
                }
            // Without a proof of its own, a clip is sampled a third of the way round and halfway
            // through: facing 5 and frame 6 for 16 facings and 12 frames.
            var proof = clip.Proof is not null ? new(clip.Proof(), null)
                : bake(clip, clip.Facings / 3, clip.Frames / 2, clip.Build is null ? set.PixelsPerUnit / 3 : 24, 1);
            hash.AppendData(proof.Body.Image.toBytes());
            if (proof.Shadow is not null) hash.AppendData(proof.Shadow.Image.toBytes());
        }
        return hash.GetHashAndReset();
    }

    /// <summary>Keeps only the pixels that a background picture doesn't show already.</summary>
    private static BakedPicture difference(BakedPicture whole, BakedPicture behind)
    {
        var kept = new FloatImage(whole.Image.Width, whole.Image.Height);
        // Both pivots mark the same point of the model. With pivots at (40, 50) behind and (30,
        // 45) in the whole, pixel (0, 0) is compared with (10, 5) of the background.
        var offset = behind.Pivot - whole.Pivot;
        var below = behind.Image.crop((int)offset.X, (int)offset.Y, kept.Width, kept.Height);
        for (var i = 0; i < kept.Data.Length; i += 4)
        {
            var pixel = new Vector4(whole.Image.Data.AsSpan(i));
            var old = new Vector4(below.Data.AsSpan(i));
            var change = Vector4.Abs(pixel - old);
            // A change of about 3/255 in any one channel keeps the whole pixel, not the
            // difference; the others stay empty.
            if (MathF.Max(MathF.Max(change.X, change.Y), MathF.Max(change.Z, change.W)) > 0.012f) pixel.CopyTo(kept.Data, i);
        }
        return whole with { Image = kept };
    }
}
