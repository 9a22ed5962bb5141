/*
 * Draws one large gas picture with a fixed crowd of stars in front. onCreated rolls each star's
 * place, size and colour once into a shared array; draw rebuilds the corners from it on each pass,
 * handing over the gas and then the star quads, which face the camera. The gas moves with the
 * viewer completely, the stars only in part, and that gives the parallax. Both are laid out toward
 * +Z of the world within the slopes of reach, so the sky doesn't turn with the camera.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Stars before faint gas, around the viewer. As he travels, the nearer stars stay behind a little.</summary>
public sealed class StarSky : Renderer
{
    private const int Stars = 2300;
    private const float GasDistance = 100;

    /// <summary>Of the colours in its picture.</summary>
    public const float GasBrightness = 1 / 8f;

    /// <summary>How much of the viewer's way the stars go with him.</summary>
    private const float Following = 0.94f;

    /// <summary>Of the sky that is filled, by its slope to the sides and upward.</summary>
    private static readonly Vector2 reach = new(1.9f, 0.75f);

    /// <summary>Radians to either side.</summary>
    public static float Width => MathF.Atan(reach.X);

    /// <summary>
    /// Here distance is the squared distance from the middle: 0 there, 1 at the middle of an edge
    /// and 2 in a corner. The faint halo reaches zero at 1 and turns negative beyond it, which is
    /// why the light is clipped at 0.
    /// </summary>
    private static readonly Shader starShader = new("Star",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            vec2 place = texturePlace * 2.0 - 1.0;
            float distance = dot(place, place);
            float light = exp(-distance * 14.0) + 0.06 * exp(-distance * 3.0) * (1.0 - distance);
            return vec4(tint.rgb * max(light, 0.0), 0.0);
        }
        """);

    // Soft shades would lie in steps.
    private static readonly Shader gasShader = new("Gas",
        """
        vec4 surface(vec4 texel, vec4 tint) { return vec4(texel.rgb * tint.rgb + (hash(gl_FragCoord.xy) - 0.5) / 255.0, 1.0); }
        """);

    /// <summary>
    /// One step after the gas, whose Replace blending would wipe out stars drawn before it.
    /// </summary>
    private readonly Material stars = new(starShader) { RenderQueue = Material.GeometryQueue + 1 };
    private readonly Material gas = new(gasShader) { RenderQueue = Material.GeometryQueue, Blend = BlendMode.Replace };
    private readonly Star[] all = new Star[Stars];

    public Texture Gas { get; set; } = null!;

    /// <summary>Always around the viewer.</summary>
    public override Bounds Bounds => new(new(-1e6f), new(1e6f));

    protected override void onCreated()
    {
        SharedMaterial = stars;
        // The fixed seed gives the same sky each time. Another order or number of calls to chance
        // in the loop would move all the stars.
        var chance = new Random(8);
        for (var i = 0; i < Stars; i++)
        {
            var side = new Vector2(chance.NextSingle() * 2 - 1, chance.NextSingle() * 2 - 1) * reach;
            // Most are faint.
            var brightness = MathF.Pow(chance.NextSingle(), 7);
            // A roll of 0.5 gives a brightness of about 0.008, hence a size near 1.85 and a
            // quarter of the full colour; only rolls close to 1 come near 7.8 and full colour.
            var colour = Vector3.Lerp(new(1, 0.78f, 0.58f), new(0.7f, 0.86f, 1), chance.NextSingle()) * (0.18f + 0.82f * MathF.Sqrt(brightness));
            // Scaling the whole vector keeps the slope, so depths from 40 to 110 change the
            // parallax but not where a star first stands.
            all[i] = new(new Vector3(side, 1) * (40 + 70 * chance.NextSingle()), 1.8f + 6 * brightness, new Colour(colour.X, colour.Y, colour.Z));
        }
    }

    protected override void draw(DrawPass pass)
    {
        var viewer = pass.Camera!.Transform;
        drawGas(pass, viewer.Position);

        Vector3 right = viewer.Right, up = viewer.Up;
        // Measured one unit ahead, so that multiplying by a star's distance below keeps its size
        // on the screen the same at any depth.
        var unitsPerPixel = pass.unitsPerPixel(viewer.Position + viewer.Forward);
        // Stars are points: on a finer screen they get finer, yet no fainter.
        var scale = unitsPerPixel * MathF.Max(1, pass.PixelSize.Y / 1080);
        var corners = pass.Queue.addQuads(stateFor(pass, stars), Stars);
        for (var i = 0; i < Stars; i++)
        {
            ref readonly var star = ref all[i];
            // After 100 units of travel a star lags 6 behind the viewer, a larger angle for one at
            // depth 40 than for one at 110.
            var place = viewer.Position * Following + star.Place;
            var size = star.Size * scale * pass.distanceTo(place);
            Vector3 x = right * size, y = up * size;
            corners[i * 4] = new(place - x - y, new(0, 1), star.Colour);
            corners[i * 4 + 1] = new(place + x - y, new(1, 1), star.Colour);
            corners[i * 4 + 2] = new(place + x + y, new(1, 0), star.Colour);
            corners[i * 4 + 3] = new(place - x + y, new(0, 0), star.Colour);
        }
    }

    private void drawGas(DrawPass pass, Vector3 viewer)
    {
        var state = stateFor(pass, gas);
        (state.Texture, state.Queue) = (Gas, gas.RenderQueue);
        // Half the width and height, 190 and 75 at distance 100: the same slopes that bound the
        // stars.
        var (x, y) = (reach.X * GasDistance, reach.Y * GasDistance);
        Colour32 colour = new Colour(GasBrightness, GasBrightness, GasBrightness);
        var corners = pass.Queue.addQuads(state, 1);
        corners[0] = new(viewer + new Vector3(-x, -y, GasDistance), new(0, 1), colour);
        corners[1] = new(viewer + new Vector3(x, -y, GasDistance), new(1, 1), colour);
        corners[2] = new(viewer + new Vector3(x, y, GasDistance), new(1, 0), colour);
        corners[3] = new(viewer + new Vector3(-x, y, GasDistance), new(0, 0), colour);
    }

    /// <param name="Size">In pixels.</param>
    private readonly record struct Star(Vector3 Place, float Size, Colour32 Colour);
}
