using System.Numerics;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Effects;

/// <summary>A jet out of a burst pipe, up and to the right: it shoots out, blows, and dies away when the pressure is gone.</summary>
public static class Steam
{
    private const int Size = 150;
    private const int FramesOfChange = 8, FramesOfLoop = 14;
    private const float FramesPerSecond = 16;

    /// <summary>How far the steam drifts while the loop runs once.</summary>
    private const float Drift = 1.3f;

    private static readonly Vector3 colour = new(0.82f, 0.85f, 0.88f);
    private static readonly Vector3 source = new(-0.85f, -0.78f, 0);
    private static readonly Vector3 direction = Vector3.Normalize(new(0.85f, 0.6f, 0));

    public static IEnumerable<Clip> clips(string name) =>
    [
        clip($"{name}Starts", FramesOfChange, loops: false, frame => (frame - FramesOfChange, 0, (frame + 1f) / FramesOfChange)),
        clip(name, FramesOfLoop, loops: true, frame => (frame, 0, 1)),
        clip($"{name}Ends", FramesOfChange, loops: false, frame => (frame, (frame + 1f) / FramesOfChange, 1)),
    ];

    /// <param name="partAt">The moment of the loop, and from where to where the jet reaches, as parts of its length.</param>
    private static Clip clip(string name, int frames, bool loops, Func<int, (int Moment, float From, float To)> partAt) => new()
    {
        Name = name,
        Facings = 1,
        Frames = frames,
        FramesPerSecond = FramesPerSecond,
        Loops = loops,
        HasShadow = false,
        Paint = (frame, pixelsPerUnit) =>
        {
            var (moment, from, to) = partAt(frame);
            var time = (float)(moment + FramesOfLoop) % FramesOfLoop / FramesOfLoop;
            var pivot = new Vector2(source.X + 1, 1 - source.Y) * Size / 2;
            return new(new Cloud(place => matterAt(place, time, from, to), 5).paint(Size, colour), pivot, pixelsPerUnit);
        },
    };

    private static Matter matterAt(Vector3 place, float time, float from, float to)
    {
        var p = place - source;
        // It rises where it has slowed down.
        p.Y -= 0.2f * p.X * p.X;
        var way = Vector3.Dot(p, direction) / 1.95f;
        if (way <= 0 || way < from - 0.25f || way > to) return default;
        var width = 0.035f + 0.42f * way;
        var aside = (p - direction * (way * 1.95f)).Length() / width;
        if (aside > 1.3f) return default;
        // Two flows that take turns, so that the end meets the beginning.
        var puffs = Noise.lerp(puffsAt(time), puffsAt(time - 1), time);
        var body = Noise.smooth(0, 0.5f, 0.62f + 0.9f * (puffs - 0.4f) * MathF.Min(way * 4, 1) - aside * 0.75f);
        var ends = Noise.smooth(from - 0.25f, from, way) * Noise.smooth(to, to - 0.3f, way);
        return new(body * ends * MathF.Pow(1 - way, 1.2f) * 1.3f, 0);

        float puffsAt(float moment) => Fire.puffs((p - direction * (moment * Drift)) * 2.2f + new Vector3(7, 3, 40), 31);
    }
}
