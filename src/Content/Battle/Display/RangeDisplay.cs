/*
 * Builds the display of what a tower can hit, from two FieldOfView areas, a hatched square and a
 * turning sweep, which the template hands to TowerRangeVisualisation. The renderers share one
 * sorting layer and order, so the materials' render queue, 1 to 5, decides who draws first: the
 * stencil ids must be written before the hatching and the sweep test them. Static fields are set
 * from top to bottom, so the shaders have to stand above the materials made from them.
 * BarrageDisplay borrows the flat renderer and the square.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// How a tower's range looks: radar glass where it hits, red hatching where rocks cover an enemy or where he is too near.
/// What the tower reaches leaves a stencil id in the picture, and everything else is drawn only inside or outside of that.
/// </summary>
internal static class RangeDisplay
{
    /// <summary>Above the stains on the ground, below platforms, shadows and units.</summary>
    public const int Order = -8;

    private const int InReach = 1;
    private const int TooNear = 2;

    /// <summary>
    /// Values for the shader's stencil comparison; 0 stands for none in createMaterial.
    /// </summary>
    private const int Equal = 3;
    private const int NotEqual = 6;

    private const float SweepRadius = 10;

    /// <summary>Degrees that the sweep's light takes to fade.</summary>
    private const int AfterglowAngle = 54;

    private static readonly Colour rim = Colour.parse("#A8ECFA");
    private static readonly Colour blockedRim = Colour.parse("#E5483A");

    // Both cover the middle of their texture's space out to a distance of 1.
    private static readonly Shader glass = new("Range",
        """
        // How much of the pixel a line covers that runs this far beside it, given as a way in the texture's space.
        float cover(vec2 way, float pixels) { return clamp(pixels * 0.5 + 0.5 - length(way / fwidth(texturePlace)), 0.0, 1.0); }

        vec4 surface(vec4 texel, vec4 tint)
        {
            float far = length(texturePlace);
            vec2 outward = texturePlace / max(far, 0.001);
            float glow = 0.05 + 0.10 * far * far + 0.13 * smoothstep(0.75, 1.0, far);
            float rings = max(cover(outward * (far - 0.33333), 1.3), cover(outward * (far - 0.66667), 1.3));
            rings = max(rings, max(cover(vec2(texturePlace.x, 0.0), 1.3), cover(vec2(0.0, texturePlace.y), 1.3)) * 0.6);
            float number = atan(texturePlace.x, texturePlace.y) / 0.08726646;
            float aside = (number - floor(number + 0.5)) * 0.08726646 * far;
            bool isLong = mod(floor(number + 0.5), 6.0) < 0.5;
            float tick = cover(vec2(outward.y, -outward.x) * aside, 2.0) * step(isLong ? 0.93 : 0.965, far);
            float alpha = min(glow + rings * 0.22 + tick * 0.5, 1.0);
            return vec4(vec3(0.373, 0.831, 0.910) * alpha, alpha) * tint.a;
        }
        """);

    /// <summary>
    /// The angle times 19.098593 (60 / pi) gives 120 dashes around the rim, one every 3 degrees,
    /// each drawn for 0.6 of that. The rim lies just inside a distance of 1, and beyond it alpha
    /// falls to 0, so the square's corners stay empty.
    /// </summary>
    private static readonly Shader hatching = new("Out of reach",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            float far = length(texturePlace);
            float pixel = fwidth(far);
            float across = (texturePlace.x - texturePlace.y) * 22.0;
            float wide = fwidth(across);
            float stripe = clamp((0.16 - abs(fract(across) - 0.5)) / wide + 0.5, 0.0, 1.0);
            float dash = step(fract(atan(texturePlace.x, texturePlace.y) * 19.098593), 0.6);
            float edge = clamp((far - 1.0) / pixel + 2.6, 0.0, 1.0) * dash;
            float inside = clamp((1.0 - far) / pixel + 0.5, 0.0, 1.0);
            float alpha = max(0.10 + stripe * 0.42, edge * 0.9) * inside;
            return vec4(vec3(0.898, 0.282, 0.227) * alpha, alpha) * tint.a;
        }
        """);

    // The order of drawing.
    private static readonly Material inReach = createMaterial(glass, 1, InReach);
    /// <summary>
    /// Invisible, as its colour is clear: it only replaces id 1 with 2 near the tower. Materials
    /// that ask for 1 then leave this area out, and the hatching, which asks for anything but 1,
    /// fills it.
    /// </summary>
    private static readonly Material tooNear = createMaterial(Shader.Sprite, 2, TooNear, colour: Colour.Clear);
    /// <summary>
    /// Passes where the id is 0, which neither area has covered, and where it is 2.
    /// </summary>
    private static readonly Material outOfReach = createMaterial(hatching, 3, InReach, NotEqual);
    private static readonly Material light = createMaterial(Shader.Sprite, 4, InReach, Equal);
    /// <summary>
    /// Neither writes nor compares an id, and comes last so that the rims lie over the fills.
    /// </summary>
    private static readonly Material outline = createMaterial(Shader.Sprite, 5);

    public static readonly Template Template = Template.define("Interface/Tower range", display =>
    {
        display.Layer = GlobalLayers.towerRangeVisualisationOccluder;
        var furthest = addArea(display, "Furthest", inReach, rim, 0.032f);
        var nearest = addArea(display, "Nearest", tooNear, blockedRim, 0.028f);
        nearest.fieldOfViewToOverlay = furthest;
        // Reaches from -1 to 1, so the hatched disc has a radius of 1 before its transform, handed
        // over below, is scaled.
        var beyond = display.addChild("Out of reach", child => addFlat(child, outOfReach, createSquare()));
        var sweep = display.addChild("Sweep", addSweep);
        display.add<TowerRangeVisualisation>(view =>
        {
            view.maxRangeFieldOfView = furthest;
            view.minRangeFieldOfView = nearest;
            view.triggerRangeVolume = display.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 0));
            view.outOfReach = beyond.Transform;
            view.radarSweepVisualisation = sweep.Transform;
            view.group = display.add<CanvasGroup>();
        });
    });

    /// <summary>A copy that is drawn only where a tower hits.</summary>
    public static Material createMasked(Material material)
    {
        // The given material stays unchanged. The copy has to be drawn after inReach and tooNear
        // have left their ids, or it tests a picture without them.
        var masked = new Material(material);
        masked.setInt(ShaderProperty.StencilValue, InReach);
        masked.setInt(ShaderProperty.StencilComparison, Equal);
        return masked;
    }

    /// <summary>
    /// Lays a mesh on the ground below units. All callers get the same sorting, so overlapping
    /// meshes need different render queues to keep a fixed order.
    /// </summary>
    public static MeshRenderer addFlat(SceneObject holder, Material material, Mesh mesh) => holder.add<MeshRenderer>(renderer =>
    {
        renderer.SharedMaterial = material;
        renderer.Mesh = mesh;
        renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
        renderer.SortingOrder = Order;
    });

    private static FieldOfView addArea(SceneObject display, string name, Material material, Colour edge, float width)
    {
        var area = display.addChild(name);
        return area.add<FieldOfView>(view =>
        {
            (view.fovAngle, view.requestedAngleBetweenRays) = (360, 5);
            // Each area needs a mesh of its own, empty at first, because the two have different
            // shapes.
            view.area = addFlat(area, material, new());
            view.perimeterLine = addLine(area, outline, edge, width);
        });
    }

    private static LineRenderer addLine(SceneObject holder, Material material, Colour colour, float width) =>
        holder.add<LineRenderer>(line =>
        {
            // Points count from the holder, so the line moves and turns with it.
            line.UsesWorldSpace = false;
            line.SharedMaterial = material;
            (line.Colour, line.Width) = (colour, width);
            line.SortingLayerId = GlobalSortingsLayers.behindDefault;
            line.SortingOrder = Order;
        });

    private static void addSweep(SceneObject sweep)
    {
        // Has to divide AfterglowAngle, or the fan ends before its light has faded to 0. Here 54 /
        // 3 gives 18 slices between 19 spokes.
        const int step = 3;
        var mesh = new Mesh();
        for (var angle = 0; angle <= AfterglowAngle; angle += step)
        {
            // The minus sign makes the fan trail from +Z towards -X, behind the bright line that
            // addLine puts at angle 0.
            var (sine, cosine) = MathF.SinCos(-float.DegreesToRadians(angle));
            // Squared below for a soft end: alpha is 0.5 at 0 degrees, 0.125 at 27 and 0 at 54.
            var rest = 1 - angle / (float)AfterglowAngle;
            var colour = rim.withAlpha(0.5f * rest * rest);
            // The centre is added anew for each spoke, as every spoke has its own alpha.
            var middle = mesh.addVertex(default, default, colour);
            mesh.addVertex(new Vector3(sine, 0, cosine) * SweepRadius, default, colour);
            if (angle == 0) continue;
            // Joins this spoke to the one before, which is why angle 0 is skipped. At the second
            // spoke middle is 2, so the slice is 0, 1, 3 and 0, 3, 2.
            mesh.addTriangle(middle - 2, middle - 1, middle + 1);
            mesh.addTriangle(middle - 2, middle + 1, middle);
        }

        addFlat(sweep, light, mesh);
        addLine(sweep, light, Colour.parse("#E6FBFF").withAlpha(0.85f), 0.03f).setPoints(default, new(0, 0, SweepRadius));
    }

    /// <summary>
    /// Lies in the XZ plane, two units wide. Texture coordinates equal the corners, which puts 0 in
    /// the middle as the range and barrage shaders expect.
    /// </summary>
    public static Mesh createSquare()
    {
        var mesh = new Mesh();
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)])
            mesh.addVertex(new(corner.X, 0, corner.Y), corner, Colour32.White);
        mesh.addTriangle(0, 1, 2);
        mesh.addTriangle(0, 2, 3);
        return mesh;
    }

    /// <param name="comparison">0 to leave the id in the picture.</param>
    private static Material createMaterial(Shader shader, int queue, int stencil = 0, int comparison = 0, Colour? colour = null)
    {
        var material = new Material(shader, "Range") { RenderQueue = queue };
        material.setColour(ShaderProperty.Colour, colour ?? Colour.White);
        material.setInt(ShaderProperty.StencilValue, stencil);
        material.setInt(ShaderProperty.StencilComparison, comparison);
        // Only an id without a comparison is written: inReach and tooNear write, while outOfReach
        // and light just test.
        material.setInt(ShaderProperty.StencilWrite, stencil > 0 && comparison == 0 ? 1 : 0);
        return material;
    }
}
