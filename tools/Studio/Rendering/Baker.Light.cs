/*
 * Colours one point where a ray met the model. look finds the normal, measures how open the place
 * is, asks Surface for the material and passes all on to lit, which adds up key, fill, sky and
 * dust light, then reflections, highlight and rim. Both rely on the lists tight, near and shading,
 * which bodyTile must have filled for the tile of this point.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Rendering;

// The colour of a place on the surface.
public sealed partial class Baker
{
    private Vector3 look(Vector3 p, out Vector3 light)
    {
        var groups = tight.AsSpan(0, tightCount);
        var h = 0.45f / pixelsPerUnit;
        // Four points at the corners of a tetrahedron give the slope with four calls, where pairs
        // along three axes would take six.
        float a = model.distance(p + new Vector3(h, -h, -h), groups), b = model.distance(p + new Vector3(-h, -h, h), groups);
        float c = model.distance(p + new Vector3(-h, h, -h), groups), d = model.distance(p + new Vector3(h, h, h), groups);
        var slope = new Vector3(a - b - c + d, -a - b + c + d, -a + b - c + d);
        var normal = slope.LengthSquared() > 1e-14f ? Vector3.Normalize(slope) : -Scene.View;

        const float within = 0.018f;
        // In the open the distance 0.03 out is 0.03, which gives 1; a wall that halves it gives
        // 0.5. tight is enough here, as its margin is 0.035, but the next line looks 0.12 out and
        // needs near.
        var nearOpen = saturate(model.distance(p + normal * 0.03f, groups) / 0.03f);
        var farOpen = saturate(model.distance(p + normal * 0.12f, near.AsSpan(0, nearCount)) / 0.12f);
        var open = (0.35f + 0.65f * nearOpen) * (0.35f + 0.65f * farOpen) * (0.72f + 0.28f * saturate(p.Y / 0.25f + 0.2f));

        model.owners(p, groups, out var main, out var second, out var share);
        var own = p - model.Root.origin;
        // edge looks a little way under the surface: below a flat face it comes out as 0, and it
        // grows where a ridge leaves less depth.
        var place = new Surface.Place
        {
            model = new(Vector3.Dot(own, model.Root.x), own.Y, Vector3.Dot(own, model.Root.z)),
            world = p,
            normal = normal,
            edge = saturate((model.distance(p - normal * within, groups) + within) / within * 1.1f),
            open = nearOpen,
        };
        var surface = Surface.of(model.Parts[main], place);
        if (share > 0.02f && model.Parts[second].material != model.Parts[main].material)
            surface = Surface.mix(surface, Surface.of(model.Parts[second], place), share);
        light = surface.light;
        // Only the light sees the bump; openness was measured with the plain normal.
        if (surface.bump != Vector3.Zero) normal = Vector3.Normalize(normal + surface.bump);
        return lit(p, normal, surface, open, farOpen);
    }

    private Vector3 lit(Vector3 p, Vector3 normal, in Surface surface, float open, float farOpen)
    {
        float soft = surface.softness, toKey = Vector3.Dot(normal, Scene.Key);
        // Shadow rays are costly, so places turned away from the key skip them. Soft matter lets
        // light round to −0.3, and the start is lifted off the surface so that it does not shadow
        // itself.
        var sun = toKey > (soft > 0 ? -0.3f : 0) ? softShadow(p + normal * 0.006f, 10f) : 0;
        var diffuse = soft > 0 ? saturate((toKey + 0.45f * soft) / (1 + 0.45f * soft)) : saturate(toKey);
        var light = Scene.KeyLight * diffuse * (soft > 0 ? lerp(sun, 1, 0.18f * soft) : sun);
        light += Scene.FillLight * saturate(Vector3.Dot(normal, Scene.Fill) * 0.8f + 0.2f) * open;
        light += Scene.SkyLight * (0.55f + 0.45f * normal.Y) * open;
        light += Scene.Dust * (0.5f - 0.5f * normal.Y) * open * 0.55f * MathF.Exp(-MathF.Max(0, p.Y) * 1.2f);

        float facing = saturate(-Vector3.Dot(normal, Scene.View)), grazing = 1 - facing, rough = surface.roughness;
        var shine = Vector3.Lerp(new(0.04f), surface.colour, surface.metal);
        shine += (Vector3.One - shine) * grazing * grazing * grazing * grazing * (1 - rough) * (soft > 0 ? 0.4f : 0.8f);
        var half = Vector3.Normalize(Scene.Key - Scene.View);
        // g is kept away from 0 and the highlight capped at 12, or polished matter would give
        // single glaring samples.
        float g = MathF.Max(0.03f, rough * rough), nh = saturate(Vector3.Dot(normal, half)), spread = nh * nh * (g * g - 1) + 1;
        var spot = MathF.Min(12, g * g / (spread * spread) * 0.32f / MathF.Max(0.12f, g * 0.9f + 0.12f));

        var colour = surface.colour * light * (1 - surface.metal * 0.85f);
        colour += shine * Scene.mirrored(Vector3.Reflect(Scene.View, normal), rough) * (0.3f + 0.7f * open) * (soft > 0 ? 0.45f : surface.metal > 0.4f ? 1.1f : 0.9f);
        colour += shine * Scene.KeyLight * spot * sun * saturate(toKey * 3) * (soft > 0 ? 0.7f : 1);
        var rim = MathF.Pow(grazing, 2.2f) * saturate(Vector3.Dot(normal, Scene.Rim) * 1.1f + 0.05f);
        colour += Scene.RimLight * rim * (new Vector3(soft > 0 ? 0.05f : 0.10f) + 0.5f * surface.colour) * (0.4f + 0.6f * farOpen);
        if (soft > 0) colour += surface.colour * new Vector3(1.0f, 0.35f, 0.5f) * grazing * grazing * 0.5f * soft * open;
        return colour;
    }
}
