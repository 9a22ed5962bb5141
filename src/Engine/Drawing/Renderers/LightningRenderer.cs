using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Lightning that never keeps still: a branching bolt between two places, or arcs that crawl over a body. Its shape follows
/// from the time alone, so it costs nothing while nobody sees it. The texture must be a round spot of light.
/// </summary>
public sealed class LightningRenderer : Renderer
{
    private const int MostPoints = 48;
    private const float PointDistance = 0.1f;

    /// <summary>The bolt takes another course so many times a second.</summary>
    private const float StrikesPerSecond = 15;

    private const int CrawlingArcs = 5;
    private const float CrawlingArcTime = 0.13f;

    /// <summary>From the light around a bolt to its hot core. Wide light can't follow every corner, so it leaves out points.</summary>
    private static readonly (float Width, int Step, Vector3 Light)[] layers =
    [
        (0.62f, 4, new(0.05f, 0.2f, 0.42f)),
        (0.24f, 2, new(0.12f, 0.55f, 0.95f)),
        (0.085f, 1, new(0.85f, 1, 1)),
    ];

    // Shared, as renderers are drawn one after the other.
    private static readonly Vector3[] points = new Vector3[MostPoints];
    private static readonly Vector3[] branchPoints = new Vector3[MostPoints];

    private readonly int seed = GameRandom.Looks.Next(1 << 20);
    private RenderQueue queue = null!;
    private DrawState state;
    private Vector3 view;

    public Vector3 Start { get; set; }

    public Vector3 End { get; set; }

    /// <summary>Width and height of a body around the start that arcs crawl over; none for a bolt.</summary>
    public Vector2? Body { get; set; }

    /// <summary>1 is a full bolt; it may flash up to twice as much.</summary>
    public float Strength { get; set; } = 1;

    /// <summary>In parts of a full bolt's width.</summary>
    public float Thickness { get; set; } = 1;

    public LightningColour Colour { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var margin = new Vector3(Body is { } size ? MathF.Max(size.X, size.Y) / 2 + 0.3f : 0.6f);
            var end = Body is null ? End : Start;
            return new(Vector3.Min(Start, end) - margin, Vector3.Max(Start, end) + margin);
        }
    }

    protected internal override void draw(DrawPass pass)
    {
        if (SharedMaterial is null || Strength * GroupAlpha <= 0) return;
        (queue, view) = (pass.Queue, pass.directionTo(Start));
        state = stateAt(pass, SharedMaterial, Body is not null || pass.distanceTo(Start) < pass.distanceTo(End) ? Start : End);
        var time = (float)(Time.Scaled % 1000);
        if (Body is { } body) drawArcs(body, time);
        else drawBolt(time);
    }

    private void drawBolt(float time)
    {
        var strikes = time * StrikesPerSecond;
        var strike = seed + (int)strikes;
        // Each strike flares up and fades until the next one.
        var light = Strength * GroupAlpha * (1.1f - 0.35f * (strikes - MathF.Floor(strikes))) * (0.88f + 0.12f * noise(strike, 1));
        var way = End - Start;
        var length = way.Length();
        addSpot((Start + End) / 2, way * 0.62f, sideOf(way) * 0.85f, new Vector3(0.03f, 0.11f, 0.2f) * light);

        var main = course(points, Start, End, strike, time, 0.1f + 0.07f * MathF.Min(length, 4));
        addLine(main, Thickness, 1, light);
        var branches = 1 + (int)MathF.Min(length * 1.3f, 4);
        for (var i = 0; i < branches; i++)
        {
            var chance = strike * 31 + i * 7;
            var root = (int)((0.12f + 0.7f * (i + 0.5f + 0.5f * noise(chance, 2)) / branches) * (main.Length - 1));
            var ahead = main[Math.Min(root + 2, main.Length - 1)] - main[root];
            if (ahead.LengthSquared() < 1e-8f) continue;
            ahead = Vector3.Normalize(ahead);
            var turn = (0.45f + 0.35f * MathF.Abs(noise(chance, 3))) * (noise(chance, 4) > 0 ? 1 : -1);
            var reach = MathF.Min(length * 0.45f, 0.85f) * (0.6f + 0.4f * noise(chance, 5));
            var tip = main[root] + (ahead * MathF.Cos(turn) + sideOf(ahead) * MathF.Sin(turn)) * reach;
            addLine(course(branchPoints, main[root], tip, chance, time, 0.12f), Thickness * 0.55f, 0, light * 0.75f);
        }

        addFlare(Start, 0.34f, light);
        addFlare(End, 0.5f, light);
    }

    private void drawArcs(Vector2 body, float time)
    {
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, view));
        var up = Vector3.Cross(view, right);
        for (var i = 0; i < CrawlingArcs; i++)
        {
            var age = time / CrawlingArcTime + (float)i / CrawlingArcs;
            var chance = seed + (int)age * 13 + i * 101;
            age -= MathF.Floor(age);
            var angle = noise(chance, 1) * MathF.PI;
            // Its far end runs on over the body.
            var spread = (0.7f + 0.5f * noise(chance, 2) + age * 0.5f) * (noise(chance, 3) > 0 ? 1 : -1);
            var light = Strength * GroupAlpha * (1 - age * age);
            var arc = course(branchPoints, onBody(angle, 0.55f), onBody(angle + spread, 0.75f), chance, time, 0.16f);
            addLine(arc, Thickness * 0.6f, 0.3f, light);
            addFlare(arc[0], 0.16f, light);
        }

        Vector3 onBody(float angle, float part) =>
            Start + (right * (MathF.Cos(angle) * body.X) + up * (MathF.Sin(angle) * body.Y)) * (part / 2);
    }

    /// <summary>A jagged way. Its large bends crawl, the small ones jump with each strike.</summary>
    private Span<Vector3> course(Vector3[] buffer, Vector3 from, Vector3 to, int strike, float time, float swing)
    {
        var way = to - from;
        var length = way.Length();
        var count = Math.Clamp((int)(length / PointDistance) + 2, 4, MostPoints);
        var side = sideOf(way);
        var crawl = time * 5;
        var (step, part) = (seed + (int)crawl, crawl - MathF.Floor(crawl));
        for (var i = 0; i < count; i++)
        {
            var at = i / (count - 1f);
            var place = at * length;
            var large = float.Lerp(bend(place * 1.3f, step), bend(place * 1.3f, step + 1), part);
            var stray = large * 0.6f + bend(place * 3.3f, strike) * 0.6f + bend(place * 8, strike + 5) * 0.22f;
            // Both ends stay where they are.
            buffer[i] = from + way * at + side * (stray * swing * MathF.Min(1, MathF.Min(at, 1 - at) * 5));
        }

        return buffer.AsSpan(0, count);
    }

    /// <param name="end">How strong the line still is at its end.</param>
    private void addLine(ReadOnlySpan<Vector3> line, float thickness, float end, float light)
    {
        var last = line.Length - 1;
        foreach (var (width, step, layerLight) in layers)
        {
            var quads = queue.addQuads(state, (last + step - 1) / step);
            var half = width * thickness / 2;
            var (from, fromEdge) = (line[0], sideOf(line[Math.Min(step, last)] - line[0]) * half);
            // Wide light fades in and out, as its ends would be seen.
            var fromColour = toLight(step > 1 ? default : layerLight * light);
            for (var (i, quad) = (step, 0); quad < quads.Length; i += step, quad += 4)
            {
                var at = Math.Min(i, last);
                var part = float.Lerp(1, end, (float)at / last);
                var colour = toLight(at == last && step > 1 ? default : layerLight * (light * part));
                var edge = sideOf(line[Math.Min(at + step, last)] - from) * (half * (0.4f + 0.6f * part));
                quads[quad] = new(from - fromEdge, new(0.5f, 0), fromColour);
                quads[quad + 1] = new(from + fromEdge, new(0.5f, 1), fromColour);
                quads[quad + 2] = new(line[at] + edge, new(0.5f, 1), colour);
                quads[quad + 3] = new(line[at] - edge, new(0.5f, 0), colour);
                (from, fromEdge, fromColour) = (line[at], edge, colour);
            }
        }
    }

    private void addFlare(Vector3 centre, float size, float light)
    {
        var right = sideOf(Vector3.UnitY) * (size * Thickness);
        var up = sideOf(right) * (size * Thickness);
        addSpot(centre, right, up, new Vector3(0.1f, 0.42f, 0.75f) * light);
        addSpot(centre, right * 0.4f, up * 0.4f, new Vector3(0.7f, 0.9f, 1) * light);
    }

    private void addSpot(Vector3 centre, Vector3 right, Vector3 up, Vector3 light)
    {
        var colour = toLight(light);
        var quad = queue.addQuads(state, 1);
        quad[0] = new(centre - right - up, new(0, 1), colour);
        quad[1] = new(centre + right - up, new(1, 1), colour);
        quad[2] = new(centre + right + up, new(1, 0), colour);
        quad[3] = new(centre - right + up, new(0, 0), colour);
    }

    /// <summary>At right angles to a direction, as the viewer sees it, and one unit long.</summary>
    private Vector3 sideOf(Vector3 direction)
    {
        var side = Vector3.Cross(view, direction);
        return side.LengthSquared() < 1e-12f ? Vector3.UnitX : Vector3.Normalize(side);
    }

    private Colour32 toLight(Vector3 light) => Colour32.from(new(Colour switch
    {
        LightningColour.Violet => new Vector3(light.Y, light.X, light.Z),
        LightningColour.Gold => new Vector3(light.Z, light.Y, light.X),
        _ => light,
    }, 1));

    /// <summary>From -1 to 1, with corners.</summary>
    private static float bend(float place, int chance)
    {
        var whole = (int)place;
        return float.Lerp(noise(chance, whole + 10), noise(chance, whole + 11), place - whole);
    }

    /// <summary>From -1 to 1, always the same for the same two numbers.</summary>
    private static float noise(int a, int b)
    {
        var bits = (uint)a * 0x9E3779B1u ^ (uint)b * 0x85EBCA77u;
        bits = (bits ^ bits >> 15) * 0x2C1B3C6Du;
        bits = (bits ^ bits >> 12) * 0x297A2D39u;
        return (bits ^ bits >> 15) / (float)uint.MaxValue * 2 - 1;
    }
}

public enum LightningColour
{
    Blue,
    Violet,
    Gold,
}
