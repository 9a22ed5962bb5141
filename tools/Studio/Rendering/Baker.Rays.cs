using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Rendering;

// What a ray meets on its way to the model or to the light.
public sealed partial class Baker
{
    /// <summary>How far a bundle of rays, so many pixels thick, can go before any of them may hit.</summary>
    private float beam(Vector3 start, float from, float to, float pixels, ReadOnlySpan<int> groups)
    {
        float t = from, thick = pixels / pixelsPerUnit;
        while (t < to)
        {
            var free = model.distance(start + Scene.View * t, groups) - thick;
            if (free < 0.002f) return t;
            t += free * 0.92f;
        }
        return t;
    }

    private float march(Vector3 start, float from, float to, ReadOnlySpan<int> groups)
    {
        float t = from, close = 0.25f / pixelsPerUnit;
        for (var step = 0; step < 90 && t < to; step++)
        {
            var d = model.distance(start + Scene.View * t, groups);
            if (d < close) return visible(start + Scene.View * t) ? t : Missed;
            t += d * 0.92f;
        }
        return Missed;
    }

    private bool visible(Vector3 p)
    {
        if (p.Y >= Floor) return true;
        if (model.ShaftRadius <= 0) return false;
        var entry = p + Scene.View * (p.Y / Scene.Depth);
        return entry.X * entry.X + entry.Z * entry.Z < model.ShaftRadius * model.ShaftRadius;
    }

    /// <summary>Lists the groups that can darken a place: those close by, and those toward the key light.</summary>
    private void gather(Vector3 centre, float radius, float contact)
    {
        nearCount = shadingCount = 0;
        for (var i = 0; i < model.Groups.Length; i++)
        {
            ref var group = ref model.Groups[i];
            var offset = group.centre - centre;
            if (offset.Length() < group.radius + radius + contact) near[nearCount++] = i;
            float along = Vector3.Dot(offset, Scene.Key), spread = group.radius + radius + 0.05f + MathF.Max(0, along + group.radius + radius) * 0.13f;
            if (along > -group.radius - radius && (offset - Scene.Key * along).Length() < spread) shading[shadingCount++] = i;
        }
    }

    private float softShadow(Vector3 p, float hardness)
    {
        var groups = shading.AsSpan(0, shadingCount);
        float t = 0.015f, lit = 1;
        for (var i = 0; i < 40 && t < 4; i++)
        {
            var d = model.distance(p + Scene.Key * t, groups);
            if (d < 0.0008f) return 0;
            lit = MathF.Min(lit, hardness * d / t);
            t += Math.Clamp(d * 0.9f, 0.008f, 0.3f);
            if (d > 3) break;
        }
        return smooth(0, 1, lit);
    }
}
