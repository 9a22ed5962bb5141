using System.Numerics;
using System.Runtime.CompilerServices;

namespace Redoubt.Engine;

public enum ParticleAlignment
{
    /// <summary>Turned to the viewer.</summary>
    View,

    /// <summary>Turned to the viewer, with the sprite's x axis along the flight.</summary>
    Velocity,

    /// <summary>In the x-y plane of the object.</summary>
    Upright,

    /// <summary>In the x-z plane of the object, as rings on the ground are.</summary>
    Flat,
}

public enum ParticleFrames
{
    /// <summary>The sprites one after the other over each particle's life.</summary>
    OverLife,

    /// <summary>In a loop, see <see cref="ParticleRenderer.FramesPerSecond"/>, beginning anywhere.</summary>
    Looping,

    /// <summary>Each particle keeps one of the sprites.</summary>
    Random,
}

/// <summary>Draws the particles of the <see cref="ParticleSystem"/> on the same object, the newest on top.</summary>
public sealed partial class ParticleRenderer : Renderer, IPictureUser
{
    private const float FramesPerSecond = 24;

    private ParticleSystem? system;
    private Sprite[] sprites = [];
    private Frame[] frames = [];
    private bool sharesTexture;

    /// <summary>None for a plain square, or for the texture of the material.</summary>
    public Sprite[] Sprites
    {
        get => sprites;
        set
        {
            sprites = value;
            frames = [];
        }
    }

    public ParticleFrames Frames { get; set; }

    public ParticleAlignment Alignment { get; set; }

    /// <summary>With <see cref="ParticleAlignment.Velocity"/>: length as a multiple of the width.</summary>
    public float Length { get; set; } = 1;

    /// <summary>With <see cref="ParticleAlignment.Velocity"/>: further length in units for each unit per second.</summary>
    public float LengthBySpeed { get; set; }

    /// <summary>From 0 (covers what is behind) to 1 (adds its light to it).</summary>
    public float Glow { get; set; }

    /// <summary>For the trails; the particles' own unless set.</summary>
    public Material? TrailMaterial { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var all = new Bounds(Transform.Position, Transform.Position);
            if (System is not { Store.Count: > 0 } system) return all;
            all = system.computeBounds();
            var reach = new Vector3(system.largestSize() * Math.Max(Length, 1) + LengthBySpeed * system.largestSpeed());
            return new(all.Min - reach, all.Max + reach);
        }
    }

    private ParticleSystem? System => system ??= getComponent<ParticleSystem>();

    void IPictureUser.preparePictures()
    {
        foreach (var sprite in sprites) SpriteShape.preparePictures(sprite);
    }

    protected internal override void draw(DrawPass pass)
    {
        if (System is not { Store.Count: > 0 } system || SharedMaterial is null || GroupAlpha <= 0) return;
        if (frames.Length == 0) prepareFrames();
        if (system.Trails is { } trails && system.Store.TrailPoints > 0) drawTrails(pass, system, trails);
        drawParticles(pass, system, SharedMaterial);
        if (SecondMaterial is not null) drawParticles(pass, system, SecondMaterial);
    }

    private void prepareFrames()
    {
        if (sprites.Length == 0)
        {
            frames = [new Frame(null, new(-0.5f, -0.5f, 0.5f, 0.5f), new(0, 1, 1, 0))];
            sharesTexture = true;
            return;
        }

        // One scale for all frames, so that a flip-book doesn't pump: the furthest edge lies half a size from the middle.
        var reach = 0f;
        foreach (var sprite in sprites)
        {
            var edges = Vector2.Max(Vector2.Abs(sprite.BoundsMin), Vector2.Abs(sprite.BoundsMax));
            reach = Math.Max(reach, Math.Max(edges.X, edges.Y));
        }

        frames = new Frame[sprites.Length];
        sharesTexture = true;
        for (var i = 0; i < frames.Length; i++)
        {
            var shape = SpriteShape.of(sprites[i]);
            frames[i] = new(shape.Texture, shape.Edges / (reach * 2), shape.UvEdges);
            sharesTexture &= frames[i].Texture == frames[0].Texture;
        }
    }

    private void drawParticles(DrawPass pass, ParticleSystem system, Material material)
    {
        var store = system.Store;
        var state = stateFor(pass, material);
        state.Texture = frames[0].Texture;
        var vertices = sharesTexture ? pass.Queue.addQuads(state, store.Count) : default;

        Span<float> x = store[ParticleStore.X], y = store[ParticleStore.Y], z = store[ParticleStore.Z];
        Span<float> ages = store[ParticleStore.Age], lifetimes = store[ParticleStore.Lifetime], sizes = store[ParticleStore.Size];
        Span<float> angles = store[ParticleStore.Angle], chances = store[ParticleStore.Chance];
        Span<float> red = store[ParticleStore.Red], green = store[ParticleStore.Green];
        Span<float> blue = store[ParticleStore.Blue], alpha = store[ParticleStore.Alpha];
        var (sizeOverLife, colourOverLife) = (system.SizeOverLife, system.ColourOverLife);
        var changesColour = colourOverLife != new ParticleColour(Colour.White);

        var isLocal = system.Space == ParticleSpace.Local;
        var toWorld = isLocal ? Transform.LocalToWorld : Matrix4x4.Identity;
        var scale = isLocal ? system.sizeScale() : 1;
        findAxes(pass, out var right, out var up);
        var alphaMask = (uint)(byte)Math.Clamp((1 - Glow) * 255 + 0.5f, 0, 255);

        for (var i = 0; i < x.Length; i++)
        {
            var life = Math.Min(ages[i] / lifetimes[i], 1);
            var size = sizes[i] * sizeOverLife.evaluate(life, chances[i]) * scale;
            var colour = new Vector4(red[i], green[i], blue[i], alpha[i]);
            if (changesColour) colour *= colourOverLife.evaluate(life, chances[i]);
            colour.W *= GroupAlpha;

            var centre = new Vector3(x[i], y[i], z[i]);
            if (isLocal) centre = Vector3.Transform(centre, toWorld);
            var (along, across) = (right * size, up * size);
            if (Alignment == ParticleAlignment.Velocity)
            {
                stretch(pass, system, i, size, centre, ref along, ref across);
            }
            else if (angles[i] != 0)
            {
                var (sin, cos) = MathF.SinCos(angles[i]);
                (along, across) = (along * cos + across * sin, across * cos - along * sin);
            }

            ref readonly var frame = ref frames[frames.Length == 1 ? 0 : frameOf(life, ages[i], chances[i])];
            if (!sharesTexture)
            {
                state.Texture = frame.Texture;
                vertices = pass.Queue.addQuads(state, 1);
            }

            write(vertices.Slice(sharesTexture ? i * 4 : 0, 4), frame, centre, along, across, dim(Colour32.from(colour), alphaMask));
        }
    }

    /// <summary>Takes alpha away, but not the light.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Colour32 dim(Colour32 colour, uint alphaMask) => alphaMask switch
    {
        255 => colour,
        0 => new(colour.Bits & 0x00FFFFFF),
        _ => new((colour.Bits & 0x00FFFFFF) | (colour.Bits >> 24) * alphaMask / 255 << 24),
    };

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void write(Span<Vertex> corners, in Frame frame, Vector3 centre, Vector3 along, Vector3 across, Colour32 colour)
    {
        var (edges, uv) = (frame.Edges, frame.UvEdges);
        var (left, right) = (centre + along * edges.X, centre + along * edges.Z);
        var (bottom, top) = (across * edges.Y, across * edges.W);
        corners[3] = new(left + top, new(uv.X, uv.W), colour);
        corners[0] = new(left + bottom, new(uv.X, uv.Y), colour);
        corners[1] = new(right + bottom, new(uv.Z, uv.Y), colour);
        corners[2] = new(right + top, new(uv.Z, uv.W), colour);
    }

    private int frameOf(float life, float age, float chance) => Frames switch
    {
        ParticleFrames.OverLife => Math.Min((int)(life * frames.Length), frames.Length - 1),
        ParticleFrames.Looping => (int)(age * FramesPerSecond + chance * frames.Length) % frames.Length,
        _ => (int)(chance * frames.Length),
    };

    private void findAxes(DrawPass pass, out Vector3 right, out Vector3 up)
    {
        var plane = Alignment is ParticleAlignment.Upright or ParticleAlignment.Flat ? Transform : pass.Camera?.Transform;
        right = plane?.Right ?? Vector3.UnitX;
        up = plane is null ? Vector3.UnitY : Alignment == ParticleAlignment.Flat ? plane.Forward : plane.Up;
    }

    private void stretch(DrawPass pass, ParticleSystem system, int i, float size, Vector3 centre, ref Vector3 along,
        ref Vector3 across)
    {
        var speed = system.worldSpeed(i);
        var view = pass.directionTo(centre);
        // Only the part of the flight that the viewer sees makes it long.
        var seen = speed - view * Vector3.Dot(speed, view);
        var length = seen.Length();
        if (length < 1e-5f) return;
        var way = seen / length;
        along = way * (size * Length + length * LengthBySpeed);
        across = Vector3.Cross(view, way) * size;
    }

    private readonly record struct Frame(Texture? Texture, Vector4 Edges, Vector4 UvEdges);
}
